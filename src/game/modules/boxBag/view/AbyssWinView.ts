import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { CellRow } from '../../../component/lists/CellRow';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { SecretAwardItem } from '../../commonComp/rewards/SecretAwardItem';
import { RunEnd } from '../model/AbyssRun';
import { BagType } from '../model/grid';
import { RunResultView } from './RunResultView';

/** Of what the clear gives. Without it, what stands below moves up. */
const HEIGHT = 170;

/** The hero is out, with everything that he carried. */
export class AbyssWinView extends RunResultView {
  /** What the clear itself gives, below its heading. */
  awards!: Node;
  awardContent!: CellRow<SecretAwardItem>;
  /** They may come in parts. */
  private readonly won: VoItemData[] = [];
  protected override readonly pose = [UnitAnim.idle2, true] as const;
  protected override readonly opened = [BagType.FIGHT, BagType.SAFE] as const;

  protected override start(): void {
    this.showAwards([]);
    this.listen(GameEvent.ABYSS_AWARD_STATUS, this.showAwards);
    Abyss100.sendSettle(RunEnd.Won);
  }
  private showAwards(items: readonly VoItemData[]): void {
    this.won.push(...items);
    this.awards.active = this.won.length > 0;
    this.collectNode.y = this.awards.y - (this.awards.active ? HEIGHT : 0);
    this.showItems(this.awardContent, this.won);
  }
}
