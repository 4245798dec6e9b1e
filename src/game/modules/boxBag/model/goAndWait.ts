import { App } from '../../../../App';
import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';

const WAIT_MS = 1000;

/** The hero walks to something and is busy there for a second. Nothing if he can't go there, or is busy already. */
export function goAndWait(place: Point | undefined, onDone: () => void, onStopped: () => void = () => {}): void {
  const hero = MapManager.curMap?.mainPlayer;
  if (!place || !hero?.isValidUnit() || hero.isDie() || hero.isRunningPro()) return;
  const beside = MapHelper.findNearPos(place, hero.position);
  if (!beside) return;
  App.showGuide = false;
  // Fighting by himself he would turn aside to his loot, and under way already he only tells who has sent him there.
  AutoAttackController.instance.takeOver(false);
  hero.stopNavMove();
  const wait = (end: Point | null): void => {
    if (end && hero.isValidUnit() && !hero.isDie()) hero.beginPro(WAIT_MS, onDone, onStopped);
  };
  hero.navTo(beside, wait, { isOrder: true });
}
