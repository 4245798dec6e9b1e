/*
 * A small tip with two currencies, one above the other, that a tap outside closes.
 */
import { CloseArea, Currency, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { AssetCompView } from '#src/game/modules/commonComp/prices/AssetCompView';

const $ = slots(AssetCompView);

/**
 * The panel and both amounts share the node itemnode, so the tip can be moved as a whole.
 */
export default prefab(
  <node name="AssetCompView" size={[1366, 768]}>
    <AssetCompView />
    <BaseTip />
    <CloseArea />
    <node name="itemnode" size={[244, 124]} slot={$.itemnode}>
      <Panel kind="tip" size={[244, 124]} />
      <Currency y={26} slot={$.comp1} />
      <Currency y={-26} slot={$.comp2} />
    </node>
  </node>,
);
