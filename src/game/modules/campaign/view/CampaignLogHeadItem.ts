/*
 * Shows one place among the best: the head, name and score of whoever holds it, or a sign that it
 * is vacant.
 */
import type { gameProto } from '#proto';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';

/** One of the best three of a day. */
export class CampaignLogHeadItem extends BComponent {
  holder!: Node;
  head!: HeadItem;
  nameLab!: Label;
  scoreLab!: Label;
  vacancy!: Node;

  /**
   * Undefined stands for a vacant place. The old name and score are left in the hidden holder and
   * overwritten by the next entry.
   */
  setData(entry: gameProto.spark_exp_rank_calc_info | undefined): void {
    this.holder.active = !!entry;
    this.vacancy.active = !entry;
    if (!entry) return;
    this.head.setInfo(entry.info, false);
    this.nameLab.string = entry.info?.name ?? '';
    this.scoreLab.string = `${entry.score}`;
  }
}
