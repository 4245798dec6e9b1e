/*
 * Two captioned amounts, each from an AssetComp. Both lines fill the same slot, amount.labNum, so
 * each pair needs a node of its own.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';
import { CampaignFunNode } from '#src/game/modules/main/view/menu/panels/CampaignFunNode';
import { Line } from './Line';

const $ = slots(CampaignFunNode);
const amount = slots(AssetComp);

export default prefab(
  <node name="campaignFunNode">
    <CampaignFunNode />
    <node y={14}>
      <AssetComp slot={$.scoreAw} />
      <Line y={0} text="个人积分:" slot={amount.labNum} />
    </node>
    <node y={-14}>
      <AssetComp slot={$.powerAw} />
      <Line y={0} text="体力:" slot={amount.labNum} />
    </node>
  </node>,
);
