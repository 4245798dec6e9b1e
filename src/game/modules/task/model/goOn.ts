import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Function, CFG_Scene, CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { CFG_QuestEX } from '../../../../config/newCfg/tasks/CFG_QuestEX';
import { markup } from '../../../../engine/parts/markup';
import { TaskAcceptType as Way } from '../../../data/TaskMgr';
import { MapManager } from '../../../map/MapManager';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { acceptTask, commitTask, type StoryStep } from './story';

const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;

/** The function that leads to what comes next, or to whoever waits for it. 0 if nobody has to go anywhere. */
export function wayOf({ quest, kind, way }: StoryStep): number {
  if (way === Way.Npc) {
    const [toGiver = 0, toTaker = 0] = quest.funId ?? [];
    return (kind === 'commit' && toTaker) || toGiver;
  }
  return kind === 'do' ? (CFG_AchieveEx.getOrNull(quest.achieve)?.funcId ?? 0) : 0;
}

/** False unless he stands beside the hero. */
const talkTo = (npcId: number): boolean => !!NpcManager.instance.getTaskNpc(npcId)?.compControlFlag?.beginTalk();

/** The player wants to go on: he is led to the task or its person, or what needs nobody is done. */
export function goOn(step: StoryStep): void {
  const { quest, kind, way, npcId } = step;
  if (way === Way.Npc && talkTo(npcId)) return;
  if (way === Way.Click) return kind === 'accept' ? acceptTask() : commitTask(quest);
  const to = wayOf(step);
  const goal = kind === 'do' ? CFG_AchieveEx.getOrNull(quest.achieve) : null;
  // It can be done right here.
  if (!to) return goal ? App.showTip(goal.desc) : undefined;
  // A teleport that counts down would take him somewhere else.
  App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(to, [], goal?.showGuide === 1);
}

const WAY = /^@@tpFunc,(\d+)/;
/** Where a function leads, if it leads to a place. */
export const placeOf = (way: number): CFG_Teleport | null =>
  CFG_Teleport.getOrNull(Number(WAY.exec(CFG_Function.getOrNull(way)?.func ?? '')?.[1]));

/** The last hunt before a task: there he can grow. Nobody practises on a boss, of whom there is only one. */
function huntBefore({ quest }: StoryStep): number {
  for (let id = quest.id - 1; id >= CFG_QuestEX.FIRST; id--) {
    const goal = CFG_AchieveEx.getOrNull(CFG_QuestEX.getTaskInfo(id)?.achieve ?? 0);
    if (goal?.type === achieve_KillMonsterOnId && goal.count > 1 && goal.funcId) return goal.funcId;
  }
  return 0;
}

/** The story waits until he has grown: he hears how long, and is led to where he can practise. */
export function practise(step: StoryStep): void {
  const hunt = huntBefore(step);
  const land = CFG_Scene.getOrNull(placeOf(hunt)?.scene_id ?? 0);
  const advice = land ? markup`，先去${land.name}${CFG_Function.getOrNull(hunt)!.name}` : '';
  App.showTip(markup`任务暂未开启：${step.gate}${advice}`);
  // Whoever hunts there already knows better whom.
  if (!land || land.id === MapManager.curMapId) return;
  App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(hunt, [], true);
}
