import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import type { SecretAwardItem } from '../../commonComp/SecretAwardItem';
import { BagType } from '../model/grid';
import { RunResultView } from './RunResultView';

const WON = 1;

/** The hero is out, with everything that he carried. */
export class AbyssWinView extends RunResultView {
  /** What the clear itself gives. */
  awardContent: SecretAwardItem[] = [];
  protected override readonly pose = [UnitAnim.idle2, true] as const;
  protected override readonly opened = [BagType.FIGHT, BagType.SAFE] as const;

  protected override start(): void {
    this.showItems(this.awardContent, []);
    this.listen(GameEvent.ABYSS_AWARD_STATUS, (items) => this.showItems(this.awardContent, items));
    this.settle(WON);
  }
}
