/*
 * Holds an item cell, a collectible card and a skill card in one place, with a line of text below.
 * Their node has no height, so each is lowered by half its own: a card of 158 by 79, the item cell
 * by 44. The text sticks to the bottom edge.
 */
import { ItemCell, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { bagItemByDesc as BagItemByDesc } from '#src/game/modules/commonComp/cells/bagItemByDesc';
import { CARD, CollectibleCard, SkillCard } from './cards';

const $ = slots(BagItemByDesc);

/** The picture stays at the top when the cell grows for its line. */
export default prefab(
  <node name="bagItemByDesc" size={[88, 88]}>
    <BagItemByDesc />
    <node name="top" size={[0, 0]}>
      <Widget margins={{ top: 0 }} />
      <ItemCell y={-44} slot={$.bagItem} />
      <CollectibleCard y={-CARD[1] / 2} slot={$.bagCollectItem} />
      <SkillCard y={-CARD[1] / 2} slot={$.bagSkillItem} />
    </node>
    <node name="desc" size={[0, 22]}>
      <Widget margins={{ bottom: 0 }} />
      <Text look="small" maxWidth={120} slot={$.labDesc} />
    </node>
  </node>,
);
