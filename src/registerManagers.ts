import { AppConfig } from './AppConfig';
import { assets } from './engine/assets/Assets';
import { join } from './game/Feature';
import { shell } from './game/shell';
import './sdk/nativeCallbacks';

/** What the page and the login stand on. Comes before any scene; the game scene joins the rest, which travels with it. */
export function registerManagers(): void {
  assets.bundleOf = (path) => AppConfig.getBundleName(path);
  join([shell]);
}
