import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { CellRow } from '../../../component/lists/CellRow';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { SecretAwardItem } from '../../commonComp/SecretAwardItem';
import { BagType } from '../model/grid';
import { RunResultView } from './RunResultView';

const WON = 1;

/** The hero is out, with everything that he carried. */
export class AbyssWinView extends RunResultView {
  /** What the clear itself gives, below its heading. */
  awards!: Node;
  awardContent!: CellRow<SecretAwardItem>;
  protected override readonly pose = [UnitAnim.idle2, true] as const;
  protected override readonly opened = [BagType.FIGHT, BagType.SAFE] as const;

  protected override start(): void {
    this.showAwards([]);
    this.listen(GameEvent.ABYSS_AWARD_STATUS, this.showAwards);
    this.settle(WON);
  }
  private showAwards(items: readonly VoItemData[]): void {
    this.awards.active = items.length > 0;
    this.showItems(this.awardContent, items);
  }
}
