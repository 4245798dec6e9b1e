import { UnitAnim } from '../../../../config/GameDefine';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import { BagType } from '../model/grid';
import { RunResultView } from './RunResultView';

interface Opening {
  readonly isDead: boolean;
  /** Its time was over, or he gave up. */
  readonly isCut?: boolean;
}

const CUT_OFF = 2;
const LOST = 3;
/** Seconds in which the server notes how it ended. */
const SETTLE_AFTER = 0.5;
const RELIVE = 0.5;

/** The hero didn't come through. What lay in the safe box is his all the same. */
export class AbyssFailView extends RunResultView<Opening> {
  protected override readonly pose = [UnitAnim.dead, false] as const;
  protected override readonly opened = [BagType.SAFE] as const;

  protected override start(): void {
    const { isDead = false, isCut = false } = this.viewData ?? {};
    if (isDead) Property2.sendRelive2(ReliveType.AfterFight);
    if (!this.bags.isSettled) this.scheduleOnce(() => this.settle(isCut ? CUT_OFF : LOST), SETTLE_AFTER);
  }

  protected override leave(): void {
    if (!this.isHeroDead) return super.leave();
    Property2.sendRelive2(ReliveType.AfterFight);
    this.closeMaskBtn.touchEnable = false;
    this.scheduleOnce(() => super.leave(), RELIVE);
  }
}
