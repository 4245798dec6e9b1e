import { join } from './game/Feature';
import { features } from './game/features';
import { registerManagers } from './registerManagers';

/** The whole game, for tests and measurements that do without its scenes. */
export function registerAll(): void {
  registerManagers();
  join(features);
}
