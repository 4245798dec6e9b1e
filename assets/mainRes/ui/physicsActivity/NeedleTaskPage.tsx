/*
 * Wraps the NeedleTaskPage component in the shared EventTasks layout, supplying only its title and
 * note.
 */
import { EventTasks } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { NeedleTaskPage } from '#src/game/modules/physicsActivity/view/NeedleTaskPage';

export default prefab(
  <EventTasks name="NeedleTaskPage" title="狂欢任务" note="冒险任务每天0点重置">
    <NeedleTaskPage />
  </EventTasks>,
);
