import { framework } from '../../../../framework/Framework';
import { BagManager } from '../../bag/model/BagManager';

/** A draw without an answer was refused. */
const PATIENCE_SECONDS = 5;

/** Offers to wear something new wait from the request of a draw of weapons until its cards lie open: they would give it away. */
export const equipPopups = {
  /** Until a result comes, or none. */
  hold(): void {
    equipPopups.keep();
    framework.timer.once(PATIENCE_SECONDS * 1000, equipPopups, equipPopups.release);
  },
  /** Until `release`. */
  keep(): void {
    framework.timer.clear(equipPopups, equipPopups.release);
    BagManager.instance.setEquipPop(false);
  },
  release(): void {
    framework.timer.clear(equipPopups, equipPopups.release);
    BagManager.instance.setEquipPop(true);
  },
};
