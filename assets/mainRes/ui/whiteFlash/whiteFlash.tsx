/*
 * Lays a white Shade on a single node, together with FillWindow and the WhiteFlashView that
 * governs it.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { WhiteFlashView } from '#src/game/modules/equipment/view/WhiteFlashView';
import { FillWindow } from '#src/manager/views/FillWindow';

export default prefab(
  <node name="whiteFlash" size={[1366, 768]}>
    <WhiteFlashView />
    <FillWindow />
    <Shade fillColor={0xffffff} />
  </node>,
);
