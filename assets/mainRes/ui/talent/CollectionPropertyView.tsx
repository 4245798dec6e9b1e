/*
 * Shows a closable dialog with a scrolling list of attributes, or a fixed message when
 * CollectionPropertyView gives the list nothing.
 */
import { Dialog, List, LiveAttr } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionPropertyView } from '#src/game/modules/collection/view/CollectionPropertyView';

const $ = slots(CollectionPropertyView);
/**
 * Keep this width equal to the list's 440.
 */
const row = prefab(<LiveAttr width={440} />);

export default prefab(
  <node name="collectionPropertyView" size={[1366, 768]}>
    <CollectionPropertyView />
    <Dialog size={[520, 460]} title="属性详情" closes>
      <List size={[440, 370]} y={-30} cell={row} gap={8} thumb empty="暂无属性加成" slot={$.list} />
    </Dialog>
  </node>,
);
