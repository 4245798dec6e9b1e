/*
 * Wraps the task component in the shared event task window, adding just the title and the note
 * about the daily reset.
 */
import { EventTasks } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { DiceTaskPage } from '#src/game/modules/openServerLaunch/view/DiceTaskPage';

export default prefab(
  <EventTasks name="DiceTaskPage" title="冒险任务" note="冒险任务每天0点重置">
    <DiceTaskPage />
  </EventTasks>,
);
