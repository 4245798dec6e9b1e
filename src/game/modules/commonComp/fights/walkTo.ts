import { App } from '../../../../App';
import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';

/** The hero walks to something in a dungeon, as near as he can. Whoever can't obey fights on. */
export function walkTo(place: Point, onArrival: ((end: Point | null) => void) | null = null): void {
  const hero = MapManager.curMap?.mainPlayer;
  if (!hero?.isValidUnit() || !hero.canObey) return;
  const beside = MapHelper.findNearPos(place, hero.position);
  if (!beside) return;
  App.showGuide = false;
  AutoAttackController.instance.takeOver(false); // or he would turn to the next enemy
  hero.sendTo(beside, onArrival, 'way');
}
