import { prefab } from '#src/engine/prefab/prefab';
import { GameManager } from '#src/manager/GameManager';
import { OtherManager } from '#src/manager/OtherManager';
import closeNode from '../../mainRes/ui/mainUI/closeNode';
import { effect } from '../mapThing/figures';
import blackBg from './component/blackBg';
import dropNum from './component/dropNum';
import dropNumBg from './component/dropNumBg';
import flyItem from './component/FlyItemAni';
import redPoint from './component/redPoint';

/** By the grades of items. */
const beams = Array.from({ length: 10 }, (_, i) => effect(`mapThing/other/drop_${i + 1}/ske`));

/** Comes with the first game scene and stays for all later ones. */
export default prefab(
  <node name="GameManager">
    <GameManager />
    <node name="OtherManager">
      <OtherManager
        closeNodePrefab={closeNode}
        blackBgPrefab={blackBg}
        pbRedPoint={redPoint}
        flyItemPrefab={flyItem}
        dropNumRes={dropNum}
        dropNumBgRes={dropNumBg}
        dropBeamPrefabs={beams}
      />
    </node>
  </node>,
);
