import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { TaskAcceptType as Way } from '../../../data/TaskMgr';
import { acceptTask, handIn, type StoryStep } from './story';

/** The function that leads to what comes next, or to whoever waits for it. 0 if nobody has to go anywhere. */
function wayOf({ quest, kind, way }: StoryStep): number {
  if (way === Way.Npc) {
    const [toGiver = 0, toTaker = 0] = quest.funId ?? [];
    return (kind === 'commit' && toTaker) || toGiver;
  }
  return kind === 'accept' ? 0 : (CFG_AchieveEx.getOrNull(quest.achieve)?.funcId ?? 0);
}

/** The player wants to go on: he is led to the task or its person, or what needs nobody is done. */
export function goOn(step: StoryStep): void {
  const { quest, kind, way } = step;
  if (way === Way.Click) return kind === 'accept' ? acceptTask() : handIn(quest);
  const to = wayOf(step);
  if (!to) return;
  // A teleport that counts down would take him somewhere else.
  if (way === Way.Npc) App.EventManager.emitEvent(GameEvent.CANCEL_TRANSFER);
  CFGFunction.openView(to, [], way !== Way.Npc && CFG_AchieveEx.getOrNull(quest.achieve)?.showGuide === 1);
}
