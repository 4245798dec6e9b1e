import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { blow, drop, GREAT, gather } from '../../../component/pictures/blow';
import { Guild11 } from '../../../net/protocol/Guild11';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showReward } from '../../commonComp/showReward';

interface Ending {
  readonly awardList: VoItemData[];
  readonly isMax: boolean;
  readonly damage: number;
}

/** What a fight with the guild's boss has brought. Whoever closes it leaves the ground. */
export class GuildBossFubenResultView extends BaseView<Ending> {
  damageLab!: Label;
  best!: Node;
  list!: VirtualViewList<VoItemData>;
  nothing!: Node;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { awardList, isMax, damage } = this.viewData;
    this.damageLab.string = StringUtils.formatCurrencyKM(damage, 2);
    this.best.active = isMax;
    if (isMax) drop(this.best, () => blow(this.damageLab.node, GREAT), { hangSeconds: 0.3 });
    else gather(this.damageLab.node);
    this.nothing.active = !awardList.length;
    this.list.SetCallbacks({ onItemUpdate: showReward });
    this.list.ShowData(awardList);
  }

  protected override ended(): void {
    Guild11.sendLeaveGuildBossFuben();
  }
}
