import { prefab } from '#src/engine/prefab/prefab';
import { GameManager } from '#src/manager/GameManager';
import { OtherManager } from '#src/manager/OtherManager';
import closeNode from '../../mainRes/ui/mainUI/closeNode';
import blackBg from './component/blackBg';
import flyItem from './component/FlyItemAni';
import redPoint from './component/redPoint';

/** Comes with the first game scene and stays for all later ones. */
export default prefab(
  <node name="GameManager">
    <GameManager />
    <node name="OtherManager">
      <OtherManager closeNodePrefab={closeNode} blackBgPrefab={blackBg} pbRedPoint={redPoint} flyItemPrefab={flyItem} />
    </node>
  </node>,
);
