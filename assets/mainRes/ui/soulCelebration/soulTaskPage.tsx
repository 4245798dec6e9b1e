/*
 * Dresses the kit's ready-made event task page with a title, a reset note and SoulTaskPage.
 */
import { EventTasks } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { SoulTaskPage } from '#src/game/modules/soulCelebration/view/SoulTaskPage';

export default prefab(
  <EventTasks name="soulTaskPage" title="庆典任务" note="庆典任务每天0点重置">
    <SoulTaskPage />
  </EventTasks>,
);
