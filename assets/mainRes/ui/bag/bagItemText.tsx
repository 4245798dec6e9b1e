/*
 * Puts a short line of text under an item cell, both tied to BagItemText, which fills them.
 */
import { ItemCell, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagItemText } from '#src/game/modules/commonComp/cells/BagItemText';

const $ = slots(BagItemText);

export default prefab(
  <node name="bagItemText" size={[100, 120]}>
    <BagItemText />
    <ItemCell y={16} slot={$.bagItem} />
    <Text look="small" y={-46} maxWidth={100} slot={$.labPro} />
  </node>,
);
