import { MapManager } from '../../map/MapManager';

const sought = { boss: 0, land: 0 };

/** The player has himself brought to a boss: until it falls, or he goes on with his story, his hero fights that one first. */
export function seek(boss = 0, land = 0): void {
  Object.assign(sought, { boss, land });
}
/** Only in the land where that boss lives; 0 for none. */
export const soughtBoss = (): number => (sought.land === MapManager.curMapId ? sought.boss : 0);
