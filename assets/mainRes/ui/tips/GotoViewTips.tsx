/*
 * Builds an empty tip panel and hands GotoViewTips both the panel and the prefab of its entries;
 * at 360 wide it leaves 12 on either side of an entry.
 */
import { CloseArea, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { GotoViewTips } from '#src/game/modules/tips/view/GotoViewTips';
import entry from './GotoViewTipItem';

const $ = slots(GotoViewTips);

export default prefab(
  <node name="GotoViewTips" size={[1366, 768]}>
    <GotoViewTips itemprefab={entry} />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[360, 115]} nodeSlot={$.itemnode} />
  </node>,
);
