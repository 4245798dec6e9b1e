/*
 * A bare root of 1366 by 768 that carries DefaultCom.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { DefaultCom } from '#src/game/modules/main/view/DefaultCom';

export default prefab(
  <node name="DefaultCom" size={[1366, 768]}>
    <DefaultCom />
  </node>,
);
