/*
 * Previews the contents of a box and sends nothing to the server. The opener passes the rewards, a
 * title and whether they were received, and the start method chooses between a received mark and a
 * button that merely answers with a tip. The module declaration adds this data shape to ViewData
 * under the view's id.
 */
import { App } from '../../../../App';
import type { RewardList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showReward } from '../../commonComp/rewards/showReward';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_BOSS_REWARD_VIEW]: Opened;
  }
}
interface Opened {
  readonly rewardList: RewardList;
  readonly title: string;
  readonly isReceived: boolean;
}

/** What is in a box that the player can't open now: he has done so already, or hasn't come so far. */
export class GuildBossRewardView extends BaseView<Opened> {
  titleLab!: Label;
  list!: VirtualViewList<VoItemData>;
  received!: Node;
  notYetBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { rewardList, title, isReceived } = this.viewData;
    // Mark and button exclude each other, and an empty reward list hides both.
    this.received.active = isReceived && rewardList.length > 0;
    this.notYetBtn.node.active = !isReceived && rewardList.length > 0;
    this.notYetBtn.setOnClick(() => App.showTip('奖励暂未达成'), this);
    if (!rewardList.length) return;
    this.list.SetCallbacks({ onItemUpdate: showReward });
    this.titleLab.string = title;
    // Entries that parse to null are dropped, since the list's cells expect real items.
    this.list.ShowData(GlobalFunc.parseItems(rewardList).filter((item) => item !== null));
  }
}
