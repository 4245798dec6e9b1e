import { SystemManager } from './manager/SystemManager';
import { openPage } from './platform/page';
import { registerManagers } from './registerManagers';

await openPage(import.meta.glob('/assets/*/**/*.tsx'));
registerManagers();
SystemManager.instance.startup();

const view = new URLSearchParams(location.search).get('view') ?? 'gallery';
const { showExample } = await import('./game/modules/gallery/showExample');
await showExample(view === 'gallery' ? 'ui/gallery/gallery' : view);
