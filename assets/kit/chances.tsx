/*
 * Puts an item cell above a line of text, both handed to BagItemText, which fills them in.
 */
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BagItemText } from '#src/game/modules/commonComp/cells/BagItemText';
import type { Place } from './basics';
import { Text } from './basics';
import { ItemCell } from './items';

/**
 * With the default size of 78 the node is 118 by 114, the cell reaches from -25 to 53, and the
 * text is centred at -47, below it.
 */
const $ = slots(BagItemText);

/** A thing with a few words under it, such as its chance: `this.prize.init(item, '0.50%')`. */
export const Chance = ({
  size = 78,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size?: number; readonly slot?: SlotsOf<BagItemText> }) => (
  <node {...place} size={[size + 40, size + 36]} slot={nodeSlot}>
    <BagItemText slot={slot} />
    <ItemCell size={size} y={14} slot={$.bagItem} />
    <Text look="field" y={-size / 2 - 8} slot={$.labPro} />
  </node>
);
