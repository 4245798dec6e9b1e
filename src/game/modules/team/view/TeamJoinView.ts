/*
 * Lists the teams that can be joined, sorted by target and floor, and lets the player apply to all
 * of them at once or found his own. The server's list lies whole in TeamManager; a choice on the
 * left only changes the filter and sends no request. That same choice becomes the target of a team
 * he creates.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { Throttle } from '../../../../framework/utils/Decorators';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ExpandableList } from '../../../component/lists/ExpandableList/ExpandableList';
import type { ExpandableGroup, ExpandableItem } from '../../../component/lists/ExpandableList/ExpandableListTypes';
import { Team20 } from '../../../net/protocol/Team20';
import { AutoAccept, TeamJoinBtnType, TeamManager, type TeamSummary } from '../model/TeamManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** Which target, and which of its floors, counted from 0. */
    [ViewId.TEAM_JOIN_VIEW]: { readonly targetIdx: number; readonly subTargetIdx?: number } | undefined;
  }
}

/**
 * Stands for no particular floor, both in the filter and in the settings of a new team.
 */
const NO_FLOOR = -1;
const HIGHEST_LEVEL = 511;
/**
 * Milliseconds within which further clicks on refresh are held back.
 */
const REFRESH_MS = 1000;

/** Teams that the player could join, by what they mean to do. */
export class TeamJoinView extends PlainView<{ targetIdx: number; subTargetIdx?: number }> {
  targets!: ExpandableList;
  list!: VirtualViewList<TeamSummary>;
  btnRefresh!: UIButton;
  btnApplyAll!: UIButton;
  btnCreate!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  private selectIdx = 0;
  private subTargetIdx = NO_FLOOR;

  protected override onLoad(): void {
    this.btnRefresh.setOnClick(this.fetch, this);
    this.btnApplyAll.setOnClick(this.applyToAll, this);
    this.btnCreate.setOnClick(this.createTeam, this);
    this.targets.onExpandStateChanged = (group, _index, _state, _childIndex, child) => this.choose(group, child);
    // Both a new list and a sent application can change the rows, so both redraw them.
    this.redrawOn([GameEvent.TEAM_JOIN_LIST_UPDATE, GameEvent.TEAM_HAS_APPLYED], this.refresh);
  }
  protected override start(): void {
    // Opened without data, the view starts at the first target and its first row.
    const { targetIdx = 0, subTargetIdx = 0 } = this.viewData ?? {};
    this.targets.setData(
      TeamJoinBtnType.map(({ title, type }) => {
        const floors = TeamManager.instance.getTeamSubTargetList(type);
        return {
          text: title,
          id: type,
          children: floors.length ? floors.map(({ name, id }) => ({ text: name, id })) : [{ text: title }],
        };
      }),
    );
    // These are positions in the list, while choose receives the ids of the group and the row. The
    // groups have to be set before one can be expanded.
    this.targets.expandGroup(targetIdx, subTargetIdx);
    Team20.sendGetTeamList();
  }

  /** Those without floors have one row, with their own name and no number. */
  private choose({ id: target = 0 }: ExpandableGroup, floor: ExpandableItem | null): void {
    this.selectIdx = target;
    // Only a missing id becomes NO_FLOOR; a floor with the id 0 is kept, which `||` would not do.
    this.subTargetIdx = floor?.id ?? NO_FLOOR;
    this.refresh();
  }

  private get teamList(): TeamSummary[] {
    const { selectIdx, subTargetIdx } = this;
    // Target 1 with NO_FLOOR lets through all teams of target 1; with floor 3 only those whose
    // sub_target is 3.
    return TeamManager.instance.teamInfoList.filter(
      ({ target, sub_target }) => target === selectIdx && (subTargetIdx === NO_FLOOR || sub_target === subTargetIdx),
    );
  }
  private refresh(): void {
    // The key names the choice, for example "1 3". It stays the same when new data comes for it
    // and changes with another target or floor.
    this.list.ShowData(this.teamList, { of: `${this.selectIdx} ${this.subTargetIdx}` });
  }

  @Throttle(REFRESH_MS)
  private fetch(): void {
    Team20.sendGetTeamList();
  }
  @Throttle()
  private applyToAll(): void {
    const { teamList } = this;
    // An empty list ends here, otherwise the tip below would claim that all teams have been
    // applied to.
    if (!teamList.length) return;
    // Covers the teams of the present choice, not all that the server sent, and skips those
    // already applied to.
    const ids = teamList.filter(({ apply }) => !apply).map(({ id }) => id);
    if (ids.length) Team20.sendApplyTeam(ids);
    else App.showTip('所有队伍已申请');
  }
  @Throttle()
  private createTeam(): void {
    // Whoever is in a team already can't found another.
    if ((App.acModel?.teamId ?? 0) > 0) return;
    // The team has to be created before its settings are sent, since they are meant for it.
    Team20.sendCreateTeam();
    Team20.sendTeamSetting(this.selectIdx, 0, HIGHEST_LEVEL, AutoAccept.On, this.subTargetIdx);
    // Opened without waiting for the answer; the view fills itself on the next TEAM_INFO_UPDATE.
    App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }
}
