import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { assets } from '../../../engine/assets/Assets';
import { Bundles } from '../../utils/Bundles';

const TABLES = `${Bundles.CONFIG}config`;

/** The game's tables without a game: for pictures and tests. */
export async function loadTables(): Promise<void> {
  const archive = await assets.load('bytes', TABLES, AppConfig.mainResBundle);
  App.ResManager.addArchive('config', archive);
  assets.release('bytes', TABLES, AppConfig.mainResBundle);
}
