import { prefab, slots } from '#src/engine/prefab/prefab';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { ArenaFunNode } from '#src/game/modules/main/view/menu/panels/ArenaFunNode';
import { Line } from './Line';

const $ = slots(ArenaFunNode);
const amount = slots(AssetComp);

export default prefab(
  <node name="arenaFunNode">
    <ArenaFunNode />
    <node y={24}>
      <AssetComp slot={$.scoreComp} />
      <Line y={0} text="积分:" slot={amount.labNum} />
    </node>
    <Line y={0} text="排名:" slot={$.rankLab} />
    <Line y={-24} text="今日可挑战:" slot={$.challengeLab} />
  </node>,
);
