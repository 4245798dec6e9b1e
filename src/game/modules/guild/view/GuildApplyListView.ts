import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { GuildApplicantVo } from '../model/GuildData';
import { GuildManager } from '../model/GuildManager';
import { type TopNameNode, TopNameSortType } from './TopNameNode';

/** Those who have asked the guild to take them. */
export class GuildApplyListView extends BaseView {
  topName!: TopNameNode;
  list!: VirtualViewList<GuildApplicantVo>;

  override showMask = true;
  override canClickBgClose = true;
  private isSorted = false;

  protected override onLoad(): void {
    this.topName.setData(TopNameSortType.LEVEL);
    this.listen(GameEvent.GUILD_MEMBER_APPLY_LIST_CHANGE, this.updateInfo);
    this.listen(GameEvent.GUILD_TOP_NAME_SORT, this.updateListSort);
    this.updateInfo();
  }

  private updateInfo(): void {
    const { memberApplyList } = GuildManager.instance.guildData;
    this.list.UpdateData(this.isSorted ? [...memberApplyList].sort((a, b) => b.info.lv - a.info.lv) : memberApplyList);
  }
  private updateListSort(type: TopNameSortType, isSorted: boolean): void {
    if (type !== TopNameSortType.LEVEL) return;
    this.isSorted = isSorted;
    this.updateInfo();
  }
}
