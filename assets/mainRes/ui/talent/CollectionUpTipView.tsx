/*
 * Offers the star upgrade of a collectible: its face on the left, and on the right its stars,
 * growing attributes and star tiers, filled by CollectionUpTipView.
 */
import { Dialog, GrowthRow, Heading, List, Panel, Stars } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpTipView } from '#src/game/modules/collection/view/CollectionUpTipView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { Face, Tiers } from './collectible';

const $ = slots(CollectionUpTipView);
/**
 * Width of the content in the 614 wide panel, leaving 17 on each side; headings start at its left
 * edge, -290.
 */
const INSIDE = 580;
const growth = prefab(<GrowthRow width={INSIDE} />, AttrHaveNextCell);

export default prefab(
  <node name="collectionUpTipView" size={[1366, 768]}>
    <CollectionUpTipView />
    <Dialog size={[996, 600]} title="藏品升星" closes>
      <Face x={-325} y={-24} slot={$.face} />
      <Panel kind="window" size={[614, 396]} x={169} y={8}>
        <Stars size={36} y={164} slot={$.stars} />
        <Heading text="属性" x={-INSIDE / 2} y={108} />
        <List size={[INSIDE, 130]} y={20} cell={growth} gap={8} slot={$.attrList} />
        <Heading text="星级属性" x={-INSIDE / 2} y={-76} />
        <Tiers y={-142} slot={$.starList} />
      </Panel>
    </Dialog>
  </node>,
);
