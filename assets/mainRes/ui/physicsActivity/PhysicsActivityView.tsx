/*
 * Wraps the activity's view in the shared Carnival layout. The game page is given as a path, not
 * an import, so it must change whenever NeedlePage moves.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { PhysicsActivityView } from '#src/game/modules/physicsActivity/view/PhysicsActivityView';
import { Carnival } from '../openServerLaunch/carnival';

export default prefab(
  <Carnival name="PhysicsActivityView" game="ui/physicsActivity/NeedlePage" back="bg_wlkh_big_001">
    <PhysicsActivityView />
  </Carnival>,
);
