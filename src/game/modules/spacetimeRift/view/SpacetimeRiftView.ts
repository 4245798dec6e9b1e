/*
 * Lets the player choose a floor of the tower, see its rewards, gather a team and enter or search.
 * The chosen floor is the state that the parts share: updatePage picks it and fills the tabs, a
 * selection stores it, and updateContent redraws rewards and buttons and passes it to the heads.
 * Changes of the player's numbers, the team or the search come in as events and redraw the parts
 * they touch. refreshView is the common last step for counter, help switch and match text.
 */
import { App } from '../../../../App';
import { CFG_Teamdungeon, CFG_TeamdungeonBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import { request } from '../../../net/protocol/request';
import { Team20 } from '../../../net/protocol/Team20';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { ask } from '../../msgBox/model/ask';
import { MOST_PLAYERS, SpacetimeFirstRewState, SpacetimePageSate, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';
import type { SpacetimeHeadItem } from './SpacetimeHeadItem';
import type { SpacetimeRewardItem } from './SpacetimeRewardItem';
import type { FloorTab } from './SpacetimeRiftItem';

const rift = SpacetimeRiftMgr.instance;
const { Pass, Unlock, Lock } = SpacetimePageSate;
const { CanGet, HasGet } = SpacetimeFirstRewState;

/** What the team's window has changed although nobody has come or gone. */
const NOT_PEOPLE = ['HP', 'info_3'];

/** The rift: a tower of floors, what each of them brings, and who goes along. */
export class SpacetimeRiftView extends PlainView {
  tabs!: NavBtnBarVir<FloorTab>;
  nameLab!: Label;
  firstRews: bagItem[] = [];
  /**
   * Paired with firstRews by index, so there must be a dot for each cell.
   */
  firstDots: Node[] = [];
  libRews!: VirtualViewList<SpacetimeRewardItem['mData'] & object>;
  /**
   * Needs at least MOST_PLAYERS entries, as updateTeam goes through that many places without a
   * check.
   */
  heads: SpacetimeHeadItem[] = [];
  countLab!: Label;
  helpBtn!: UIButton;
  helpLab!: Label;
  buttons!: Node;
  enterBtn!: UIButton;
  matchBtn!: UIButton;
  matchLab!: Label;
  lock!: Node;
  /** The chosen floor. */
  private floor = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '时空裂缝';
  }
  override getHelpBtn(): number {
    return CFG_Describe_Const.spacetime_rift_desc;
  }

  protected override start(): void {
    // A new level can open a floor, so the choice moves on to it.
    this.listenOwn([Prop.TeamDungeonLevel], () => this.updatePage(true));
    this.listenOwn([Prop.TeamDungeonCount], this.refreshView);
    this.listenOwn([Prop.TeamId], () => this.updateTeam());
    this.listen(GameEvent.TEAM_INFO_UPDATE, this.updateTeam);
    this.redrawOn(
      [GameEvent.SPACETIME_HELP, GameEvent.SPACETIME_MATCH_UPDATE, GameEvent.SPACETIME_MATCH_SUCC],
      this.refreshView,
    );
    this.redrawOn([GameEvent.SPACETIME_FIRST_REW], this.updateFirstRew);
    this.enterBtn.setOnClick(this.enter, this);
    this.matchBtn.setOnClick(() => request(() => rift.match(this.floor), 's_team_dungeon_match_13'), this);
    this.helpBtn.setOnClick(this.switchHelp, this);
    this.libRews.SetItemAppearAnimation(FADE_IN);
    // Assigned before updatePage fills the tabs, so that the first selection reaches updateContent
    // too.
    this.tabs.onSelectionChanged = ({ floor }) => {
      this.floor = floor;
      this.updateContent();
    };
    this.updatePage(true);
    this.updateTeam();
  }

  // Floors

  /** The highest floor stands first. `chooses`: the next one that can be climbed. */
  private updatePage(chooses: boolean): void {
    const floors = CFG_Teamdungeon.getList();
    if (!floors.length) return;
    // The search runs from the end, so among several open floors the last in the table wins.
    const next = floors.findLast(({ id }) => rift.getLevelState(id) === Unlock);
    const passed = ownNumber(Prop.TeamDungeonLevel);
    // Used when no floor is open. The index is held inside the table: with 10 floors, 0 passed
    // gives index 0, 4 gives 3, and 12 gives 9.
    const highest = floors[Math.max(0, Math.min(passed, floors.length) - 1)]!;
    if (chooses) this.floor = (next ?? highest).id;
    // The table is turned round for display, so the index must be sought in the new list: of
    // floors 1 to 3, floor 1 stands at index 2.
    const tabs = floors.toReversed().map(({ id }) => ({ floor: id }));
    this.tabs.setData(
      tabs,
      tabs.findIndex(({ floor }) => floor === this.floor),
    );
  }

  private updateContent(): void {
    const row = CFG_Teamdungeon.getOrNull(this.floor);
    if (!row) return;
    this.nameLab.string = row.id_name;
    this.updateFirstRew();
    // The list gets a copy, so that the table's own array is not handed out.
    this.libRews.ShowData([...row.awards_show]);
    const state = rift.getLevelState(row.id);
    this.buttons.active = state === Pass || state === Unlock;
    // A head needs the floor when a tap on it opens the window for joining a team.
    for (const head of this.heads) head.floor = row.id;
    this.refreshView();
  }

  private updateFirstRew(): void {
    const awards = CFG_Teamdungeon.getOrNull(this.floor)?.first_awards ?? [];
    const state = rift.getFirstState(this.floor);
    // Goes through the cells, not the awards: with 2 awards and 3 cells the third is hidden
    // together with its dot.
    this.firstRews.forEach((cell, i) => {
      const award = awards[i];
      const item = award && GlobalFunc.parseItem(award.id, award.type, award.count, award.quality);
      cell.node.active = !!item;
      this.firstDots[i]!.active = !!item && state === CanGet;
      if (!item) return;
      // Cells are reused from floor to floor, so item, mark and callback are set anew each time.
      cell.initForShow(item, true);
      cell.isGetActive = state === HasGet;
      cell.setSelectCallBack(this.takeFirst, this, state === CanGet);
    });
  }
  private takeFirst(): void {
    // The state is asked again at the tap, since it may have changed after the cell was drawn.
    if (rift.getFirstState(this.floor) === CanGet) Team20.sendGetFirstRew(this.floor);
  }

  private refreshView(): void {
    const left = rift.getRewRemainCount();
    this.countLab.string = `${left}`;
    this.countLab.node.color = left > 0 ? ColorUtils.GREEN : ColorUtils.RED;
    const isHelping = rift.isHelp();
    this.helpBtn.checked = isHelping;
    this.helpLab.string = isHelping ? '协战中' : '开启协战';
    this.helpLab.node.color = isHelping ? ColorUtils.GREEN : ColorUtils.WHITE;
    // Tied to Lock alone; a floor held back by LvLock does not show it.
    this.lock.active = rift.getLevelState(this.floor) === Lock;
    this.matchLab.string = rift.isMatching() ? '匹配中' : '匹配';
  }

  // Who goes along

  private updateTeam(what = ''): void {
    // The listener for the team's id passes nothing, so the empty default lets it through. An
    // update marked HP would only redraw the same people.
    if (NOT_PEOPLE.includes(what)) return;
    for (let i = 0; i < MOST_PLAYERS; i++) this.heads[i]!.refresh(i);
    this.refreshView();
  }

  private enter(): unknown {
    // On a floor that is neither open nor passed this yields false, and enterNow is not called.
    return [Unlock, Pass].includes(rift.getLevelState(this.floor)) && rift.enterNow(this.floor);
  }

  /** The tap has moved the switch already. */
  private async switchHelp(): Promise<void> {
    // This is the state wished for, not the one in the model.
    const isOn = this.helpBtn.checked;
    if (rift.isMatching()) {
      // No switching during a search, so the tap is undone by hand.
      this.helpBtn.checked = !isOn;
      return App.showTip('匹配中无法切换协战状态');
    }
    // Turning help off needs no question. Turning it on goes ahead only after a yes, and the
    // request carries 1 for on and 0 for off.
    if (!isOn || (await this.isSure()))
      await request(() => Team20.sendSpaceTimeHelpSettle(Number(isOn)), 's_team_dungeon_is_help_16');
    // The window may have closed during the wait. If not, the switch is set from the model again,
    // which also takes back a tap that was declined.
    if (this.isValid) this.refreshView();
  }
  /**
   * The result may be null as well as false, and switchHelp takes both as a no. The number in the
   * question is green while helps are left today and red at 0.
   */
  private isSure(): Promise<boolean | null> {
    const left = rift.getRemainHelpCount();
    const color = left > 0 ? ColorUtils.GREEN_STRING : ColorUtils.RED_STRING;
    const text = markup`开启协战后，将不扣除今日奖励次数，协助他人通关后，可获得额外1次翻牌奖励。（今日<color=${color}>${left}</color>/${CFG_TeamdungeonBase.getOrign()?.help_count ?? 0}）`;
    return ask({ text, today: 'bind_spacetime_help' });
  }
}
