/*
 * Lists the applicants from the guild data and draws them again when that list changes. The header
 * sends an event when its sorting is switched, and the view then shows either the stored order or
 * one by level.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { GuildApplicantVo } from '../model/GuildData';
import { GuildManager } from '../model/GuildManager';
import { type TopNameNode, TopNameSortType } from './TopNameNode';

/** Those who have asked the guild to take them. */
export class GuildApplyListView extends PlainView {
  topName!: TopNameNode;
  list!: VirtualViewList<GuildApplicantVo>;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.topName.setData(TopNameSortType.LEVEL);
    this.listen(GameEvent.GUILD_MEMBER_APPLY_LIST_CHANGE, this.updateInfo);
    this.listen(GameEvent.GUILD_TOP_NAME_SORT, this.updateListSort);
    // Draws what is already there, without waiting for the first change.
    this.updateInfo();
  }

  private updateInfo(): void {
    this.list.UpdateData(GuildManager.instance.guildData.memberApplyList);
  }
  private updateListSort(type: TopNameSortType, isSorted: boolean): void {
    const { memberApplyList } = GuildManager.instance.guildData;
    // Sorting works on a copy, so the stored order survives and can come back here. Levels 12, 40
    // and 25 show as 40, 25, 12.
    if (!isSorted) this.list.ShowData(memberApplyList);
    else if (type === TopNameSortType.LEVEL)
      this.list.ShowData([...memberApplyList].sort((a, b) => b.info.lv - a.info.lv));
  }
}
