/*
 * Keeps the task list and the team tab of the main screen in step with the game. The listeners set
 * up in onLoad put drawing methods into the stale set, and update takes them out and runs them.
 * The list has three sections, two of them filled from task lists by fill, and the middle one
 * switched on or off by updateContent; both ways end in handlerCellCount, which looks at all three
 * together. Heights take another path: when the content is resized or a tab is chosen, fit sizes
 * the list and the panel.
 */
import { App } from '../../../../App';
import { CFG_LimitActTask } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Mask } from '../../../../engine/components/Mask';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CampaignTask } from '../../campaign/model/CampaignMgr';
import type { TeamPanel } from '../../commonComp/fights/TeamPanel';
import type { EmblemTaskCom } from './EmblemTaskCom';
import type { MainTaskCom } from './MainTaskCom';

enum TaskBtnType {
  task = 1,
  team,
}

/** Of the panel above its list, and the list's most. */
const HEAD = 52;
const MOST_HEIGHT = 242;
const FOOT = 4;
/** Of a companion's row, and what lies around them. */
const MEMBER_HEIGHT = 56;
const TEAM_MARGIN = 12;
const MOST_MEMBERS = 4;
const NO_TEAM_HEIGHT = 176;
/** Up to so many entries always fit. */
const UNMASKED = 2;

/**
 * On the main screen: what the player may do next, and his team. What happens only marks what is to be drawn anew; it's
 * drawn with the next frame in which the panel is seen.
 */
export class TaskCom extends BComponent {
  panel!: Node;
  taskBtn!: UIButton;
  teamBtn!: UIButton;

  // Tasks
  taskNode!: Node;
  content!: Node;
  viewMask!: Mask;
  /** What goes on only for some hours, the story and the emblem, and the campaign. */
  zeroNode!: Node;
  firstNode!: Node;
  secondNode!: Node;
  mainTaskCom!: MainTaskCom;
  emblemTaskCom!: EmblemTaskCom;
  LimitActTaskPrefab!: Prefab<CFG_LimitActTask>;
  sparkTaskPrefab!: Prefab<CampaignTask>;

  // Team
  team!: TeamPanel;

  private selectType = TaskBtnType.task;
  /**
   * Holds the methods themselves, so ten events of one kind in a frame still lead to one drawing.
   * Pass the plain method to renew: a fresh arrow function or a bound copy would count as a
   * different entry each time.
   */
  private readonly stale = new Set<() => void>();

  protected override onLoad(): void {
    this.taskBtn.setOnClick(() => this.updateCheck(TaskBtnType.task));
    this.teamBtn.setOnClick(() => this.updateCheck(TaskBtnType.team), null, FuncId.Team);
    this.teamBtn.bindRedType(RedPointType.TEAM_ENTER);
    // Cells change the height of the content after they are drawn, so the panel follows the resize
    // and not the drawing.
    this.content.on('resized', this.fit, this);

    this.listen(GameEvent.ENTER_WORLD_COMP, this.onEnterWorldCompHandler);
    this.listen(GameEvent.ACHIEVE_UPDATE, this.updateAchieve);
    this.listen(GameEvent.EMBLEM_SELECT_TASK, () => this.renew(this.updateContent));
    this.listen(GameEvent.CAMPAIGN_TASK_CHANGE, () => this.renew(this.updateSparkTask));
    this.listen(GameEvent.LIMIT_ACT_TASK_UPDATE, () => this.renew(this.updateLimitActTask));
    this.listen(GameEvent.SYNC_SERVER_TIME, this.updateStory);
    this.listen(GameEvent.TEAM_INFO_UPDATE, () => this.renew(this.updateTeamInfo));
    this.listen(GameEvent.MY_ACMODEL_PROP, this.updateProp);
  }
  /** Now that the buttons know their own colours. */
  protected override start(): void {
    this.taskBtn.checked = true;
  }
  protected override onEnable(): void {
    // Marks everything again whenever the panel comes back, so a list whose conditions were met in
    // the meantime is right even if no event told of it.
    this.onEnterWorldCompHandler();
  }

  // What happens

  private renew(draw: () => void): void {
    this.stale.add(draw);
  }
  private onEnterWorldCompHandler(): void {
    this.updateAchieve();
    for (const draw of [this.updateSparkTask, this.updateLimitActTask, this.updateTeamInfo]) this.renew(draw);
  }
  private updateAchieve(): void {
    if (CFGFunction.canOpen(FuncId.Emblem, false)) neighbours.EmblemMgr.handleEmAchiNone();
    this.updateStory();
  }
  /**
   * The story itself moves on at once, even while the panel is hidden; just the drawing waits.
   * Without a hero nothing is followed or marked.
   */
  private updateStory(): void {
    if (!App.acModel) return;
    this.mainTaskCom.updateContent();
    this.renew(this.updateContent);
  }
  /**
   * The value is the new amount as text, and the change is how far it moved. Health of 100 after a
   * change of 100 was 0 before, so the hero has come back to life; after a change of 30 it was 70,
   * and the story is left alone.
   */
  private updateProp(id: Prop, value: string, change: number): void {
    if (id === Prop.QuestId || id === Prop.CREATURE_LEVEL || id === Prop.EmblemLevel) this.updateAchieve();
    if (id === Prop.TeamId || id === Prop.CREATURE_HP) this.renew(this.updateTeamInfo);
    // He lives again: the story has waited.
    if (id === Prop.CREATURE_HP && change > 0 && change === Number(value)) this.updateStory();
    if (id !== Prop.EmblemLevel) return;
    const before = Number(value) - change;
    // Celebrates a step up from a level he already had: value 3 with change 1 gives 2 before, and
    // the view opens. From 0 to 1 it stays shut, as it does when the level falls.
    if (before > 0 && change > 0) App.ViewManager.show(ViewId.EMBLEM_UNLOCK_VIEW, undefined, { single: true });
  }

  // What is seen

  protected override update(): void {
    if (!this.stale.size) return;
    // Copied and cleared before anything is drawn. A drawing that marks something again is then
    // kept for the next frame, and is neither lost nor run in this loop.
    const due = [...this.stale];
    this.stale.clear();
    // The set holds unbound methods, so each needs its object back here.
    for (const draw of due) draw.call(this);
  }

  private updateContent(): void {
    // Both calls sit in an array because both must run. Joined with ||, a visible story would keep
    // the emblem from being drawn.
    const isShown = [this.mainTaskCom.show(), this.showEmblem()];
    this.firstNode.active = isShown.includes(true);
    this.handlerCellCount();
  }
  private showEmblem(): boolean {
    const { EmblemMgr } = neighbours;
    const task = EmblemMgr.getEmAchiCfg();
    const isShown = !!task || EmblemMgr.isLevelUpDue();
    this.emblemTaskCom.node.active = isShown;
    // A running emblem task goes before the hint that a level up is due; the hint appears when
    // there is no task.
    if (task) this.emblemTaskCom.updateContent(task.achieve);
    else if (isShown) this.emblemTaskCom.updateTipsContent();
    return isShown;
  }
  private updateSparkTask(): void {
    const isOpen = CFGFunction.canOpen(FuncId.Spark, false);
    // A function that isn't open yet counts as an empty list, which removes its cells and hides
    // the section.
    this.fill(this.secondNode, this.sparkTaskPrefab, isOpen ? neighbours.CampaignMgr.getTaskDataList() : []);
  }
  private updateLimitActTask(): void {
    const tasks = CFG_LimitActTask.getList().filter(({ condition }) => ConditionStd.checkAllMet(condition));
    this.fill(this.zeroNode, this.LimitActTaskPrefab, tasks);
  }

  /** Cells stay as long as there are tasks for them. */
  private fill<Task>(section: Node, cell: Prefab<Task>, tasks: readonly Task[]): void {
    // Cells beyond the number of tasks go, the others are filled anew. With three cells and one
    // task, slice(1) yields the last two, and the first is used again. The slice is a copy, so
    // destroying nodes can't upset the loop.
    for (const spare of section.children.slice(tasks.length)) spare.destroy();
    tasks.forEach((task, i) => {
      const node = section.children[i] ?? section.addChild(instantiate(cell));
      node.getComponent<ItemBase<Task>>(ItemBase)!.UpdateItem(task, i);
    });
    section.active = tasks.length > 0;
    this.handlerCellCount();
  }
  /**
   * Hidden sections and hidden cells don't count. The sections are listed from top to bottom,
   * because the dividing line is left out above the first visible cell, whichever section that is
   * in.
   */
  private handlerCellCount(): void {
    const sections = [this.zeroNode, this.firstNode, this.secondNode].filter(({ active }) => active);
    const cells = sections.flatMap(({ children }) => children.filter(({ active }) => active));
    this.viewMask.enabled = cells.length > UNMASKED;
    cells.forEach((cell, i) => {
      const line = cell.getChildByName('line');
      if (line) line.active = i > 0;
    });
  }
  /** The panel is as high as its entries, and the list scrolls if there are many. */
  private fit(): void {
    // A list of 400 is cut to 242 and the panel becomes 52 + 242 + 4 = 298 high. A list of 100
    // keeps its height, and the panel gets 156.
    const height = Math.min(MOST_HEIGHT, this.content.height);
    this.taskNode.height = this.viewMask.node.height = height;
    const count = Math.min(MOST_MEMBERS, neighbours.TeamManager.memberList.length);
    // Three members need 12 + 56 * 3 = 180, so the panel is 232 high. Without a team the fixed 176
    // makes it 228.
    const teamHeight = this.team.isInTeam ? TEAM_MARGIN + MEMBER_HEIGHT * count : NO_TEAM_HEIGHT;
    this.panel.height = HEAD + (this.selectType === TaskBtnType.task ? height + FOOT : teamHeight);
  }

  // Team

  private updateCheck(type: TaskBtnType): void {
    if (!App.acModel) return;
    // Has to be read before selectType is overwritten: a second tap on the open team tab leads to
    // the team's own view, if he is in one.
    const isAgain = type === this.selectType;
    this.selectType = type;
    this.taskNode.active = type === TaskBtnType.task;
    this.team.node.active = type === TaskBtnType.team;
    // Sizes the panel at once with what is known now; updateTeamInfo does it again after the team
    // is drawn.
    this.fit();
    this.renew(this.updateTeamInfo);
    if (isAgain && type === TaskBtnType.team && this.team.isInTeam) App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }

  private updateTeamInfo(): void {
    // Under the task tab the mark is spent without drawing. Nothing is lost, as updateCheck marks
    // the team again when its tab is chosen.
    if (this.selectType !== TaskBtnType.team) return;
    this.team.showTeam();
    this.fit();
  }
}
