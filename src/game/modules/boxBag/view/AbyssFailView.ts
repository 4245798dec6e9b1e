import { UnitAnim } from '../../../../config/GameDefine';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import { RunEnd } from '../model/AbyssRun';
import { BagType } from '../model/grid';
import { RunResultView } from './RunResultView';

/** Seconds in which the server notes how it ended. */
const SETTLE_AFTER = 0.5;
const RELIVE = 0.5;

/** The hero didn't come through. What lay in the safe box is his all the same. */
export class AbyssFailView extends RunResultView<ViewData[typeof ViewId.ABYSS_FAIL_VIEW]> {
  protected override readonly pose = [UnitAnim.dead, false] as const;
  protected override readonly opened = [BagType.SAFE] as const;

  protected override start(): void {
    const { isDead = false, isCut = false } = this.viewData ?? {};
    if (isDead) Property2.sendRelive2(ReliveType.AfterFight);
    if (!this.bags.isSettled)
      this.scheduleOnce(() => Abyss100.sendSettle(isCut ? RunEnd.CutOff : RunEnd.Lost), SETTLE_AFTER);
  }

  protected override leave(): void {
    if (!this.isHeroDead) return super.leave();
    Property2.sendRelive2(ReliveType.AfterFight);
    this.closeMaskBtn.touchEnable = false;
    this.scheduleOnce(() => super.leave(), RELIVE);
  }
}
