import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { TaskAcceptType as Way } from '../../../data/TaskMgr';
import { acceptTask, commitTask, type StoryStep } from './story';

/** The player wants to go on: he is led to the task or its person, or what needs nobody is done. */
export function goOn({ quest, kind, way }: StoryStep): void {
  if (way === Way.Click) return kind === 'accept' ? acceptTask() : commitTask(quest);
  if (way === Way.Npc) {
    const [toGiver = 0, toTaker = 0] = quest.funId ?? [];
    return lead((kind === 'commit' && toTaker) || toGiver);
  }
  if (kind === 'accept') return; // it comes by itself
  const { funcId = 0, showGuide = 0 } = CFG_AchieveEx.getOrNull(quest.achieve) ?? {};
  if (funcId) CFGFunction.openView(funcId, [], showGuide === 1);
}

/** A teleport that counts down would take him somewhere else. */
function lead(way: number): void {
  if (!way) return;
  App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(way);
}
