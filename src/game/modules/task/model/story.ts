import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../../config/newCfg/tasks/CFG_QuestEX';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import { TaskStatus } from '../../../control/TaskInfo';
import { TaskMgr, TaskAcceptType as Way } from '../../../data/TaskMgr';
import { Task8 } from '../../../net/protocol/Task8';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';

/** What the player does next for the main story: accept a task, do it, or hand it in. */
export interface StoryStep {
  readonly quest: CFG_QuestEX;
  readonly kind: 'accept' | 'do' | 'commit';
  /** How it is accepted or handed in. */
  readonly way: Way;
  /** Who gives the task or takes it back; 0 for nobody. */
  readonly npcId: number;
  /** What must be reached first. Until then the story rests. */
  readonly gate: Markup;
  /** Changes with each task and each thing that is to be done for it. */
  readonly key: string;
}

const achievements = AchieveMgr.instance();

/** Nothing after the last task. */
function findStep(): StoryStep | null {
  const id = ownNumber(Prop.QuestId);
  const held = CFG_QuestEX.getTaskInfo(id);
  if (id > 0 && !held) return null;
  const status = held ? achievements.getAchieveStatus(held.achieve) : TaskStatus.Received;
  const isDone = status === TaskStatus.Received;
  const quest = isDone ? CFG_QuestEX.getTaskInfo(held ? held.next : CFG_QuestEX.FIRST) : held;
  if (!quest) return null;

  // The first task is the same when he has accepted it.
  const key = held ? `${id} ${status}` : `${quest.id} ${TaskStatus.Unfinished}`;
  const gate = (held ?? quest).getGate();
  if (gate || status === TaskStatus.Unfinished)
    return { quest: held ?? quest, kind: 'do', way: Way.Auto, npcId: 0, gate, key };
  const [isAuto, npcId] = isDone ? [quest.autoAccept, quest.npcId] : [quest.autoCommit, quest.commitNpc];
  const way = isAuto ? Way.Auto : npcId ? Way.Npc : Way.Click;
  return { quest, kind: isDone ? 'accept' : 'commit', way, npcId, gate, key };
}

/**
 * Tells the people on the map what they may talk about, and takes the steps that need no player, but not for the dead.
 * Until the server has answered, each call asks anew for the next task: an answer may have been lost.
 */
export function followStory(): StoryStep | null {
  const step = findStep();
  const task = TaskMgr.instance;
  task.curTask = step?.quest.id ?? 0;
  task.acceptType = step?.kind === 'accept' ? step.way : Way.Auto;
  task.commitType = step?.kind === 'commit' ? step.way : Way.Auto;
  if (step?.way === Way.Auto && (App.acModel?.hp ?? 0) > 0) {
    if (step.kind === 'accept') acceptTask();
    if (step.kind === 'commit') commitTask(step.quest);
  }
  return step;
}

export function acceptTask(): void {
  Task8.sendAcceptTask();
  App.EventManager.emitEvent(GameEvent.TASK_ACCEPT);
}

/** Hands a task in, and takes its reward. The next one then follows by itself, or waits for its giver. */
function commitTask({ achieve }: CFG_QuestEX): void {
  App.EventManager.emitEvent(GameEvent.TASK_FINISH);
  void achievements.requestAchieveAward(achieve);
}
/** The same by the player's own hand. In a row of tasks that need nobody, the next one begins at once. */
export function handIn(quest: CFG_QuestEX): void {
  commitTask(quest);
  if (quest.next && quest.autoAccept) Task8.sendAcceptTask();
}

/** What the tracker says about it. */
export function describe({ quest, kind, way, gate }: StoryStep): Markup {
  if (gate) return HtmlUtils.makeRedHtml(gate);
  if (kind === 'accept' && way !== Way.Auto) return quest.canAcceptDesc;
  if (kind === 'commit' && way !== Way.Auto) return quest.commitDesc;
  const text = CFG_AchieveEx.getOrNull(quest.achieve)?.desc ?? '';
  if (kind !== 'do' || !quest.showProgress) return text;
  const done = achievements.getAchieveDoneCount(quest.achieve);
  const total = achievements.getAchieveTotalCount(quest.achieve);
  return markup`${text} ${HtmlUtils.makeHtmlByBool(done >= total, markup`(${done}/${total})`)}`;
}
