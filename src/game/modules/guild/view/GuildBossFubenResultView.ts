/*
 * Shows how a boss fight ended: the damage, a mark for a best result and the items won. All of it
 * comes from the data given at opening and is drawn once at the start, and the request to leave
 * the fight goes out when the view ends.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { CellRow } from '../../../component/lists/CellRow';
import { blow, drop, GREAT, gather } from '../../../component/pictures/blow';
import { Guild11 } from '../../../net/protocol/Guild11';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';

interface Ending {
  readonly awardList: VoItemData[];
  readonly isMax: boolean;
  readonly damage: number;
}

/** What a fight with the guild's boss has brought. Whoever closes it leaves the ground. */
export class GuildBossFubenResultView extends BaseView<Ending> {
  damageLab!: Label;
  best!: Node;
  awards!: CellRow<bagItem>;
  nothing!: Node;

  override showMask = true;
  override canClickBgClose = true;
  override shows = 'prizes' as const;

  protected override start(): void {
    const { awardList, isMax, damage } = this.viewData;
    this.damageLab.string = StringUtils.formatCurrencyKM(damage, 2);
    this.best.active = isMax;
    // With a best result the number's blow is handed to drop as a callback, so it belongs to the
    // mark's fall. Otherwise there is no mark to follow and the number gathers directly.
    if (isMax) drop(this.best, () => blow(this.damageLab.node, GREAT), { hangSeconds: 0.3 });
    else gather(this.damageLab.node);
    this.nothing.active = !awardList.length;
    fillCells(this.awards, awardList, false, { isPreview: true });
  }

  protected override ended(): void {
    Guild11.sendLeaveGuildBossFuben();
  }
}
