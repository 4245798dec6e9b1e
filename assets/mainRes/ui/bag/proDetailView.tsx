/*
 * Builds the item tip: DetailView gets the node for the item and a label wrapped at 336, which
 * leaves 22 on either side of the 380 panel.
 */
import { CloseArea, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { proDetailView as DetailView } from '#src/game/modules/bag/view/proDetailView';

const $ = slots(DetailView);

export default prefab(
  <node name="proDetailView" size={[1366, 768]}>
    <DetailView />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[380, 100]} nodeSlot={$.itemnode}>
      <Text wrap={336} slot={$.lab} />
    </Panel>
  </node>,
);
