/*
 * Builds the event window from the shared carnival frame, giving it the dice page as its game and
 * a background name.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { OpenServerLaunchView } from '#src/game/modules/openServerLaunch/view/OpenServerLaunchView';
import { Carnival } from './carnival';

export default prefab(
  <Carnival name="OpenServerLaunchView" game="ui/openServerLaunch/DicePage" back="bg_kfkh_001">
    <OpenServerLaunchView />
  </Carnival>,
);
