import { distance, type Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { walkTo } from '../../commonComp/fights/walkTo';

const WAIT_MS = 1000;
/** Pixels from it: others may stand in his way. */
const REACH = 200;

/** The hero walks to something and is busy there for a second. Nothing if he can't go there, or is busy already. */
export function goAndWait(
  place: Point | undefined,
  onDone: () => void,
  onStopped: () => unknown = () => {},
  onBegin: () => unknown = () => {},
): void {
  const hero = MapManager.curMap?.mainPlayer;
  if (!place || !hero || hero.isRunningPro()) return;
  walkTo(place, (end) => {
    const isThere = !!end && distance(end, place) <= REACH;
    if (!isThere || !hero.isValidUnit() || hero.isDie()) return;
    hero.beginPro(WAIT_MS, onDone, onStopped);
    onBegin();
  });
}
