import { Dialog, GrowthRow, Heading, List, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpTipView } from '#src/game/modules/collection/view/CollectionUpTipView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/AttrHaveNextCell';
import { Face, Tiers } from './collectible';

const $ = slots(CollectionUpTipView);
const INSIDE = 580;
const growth = prefab(<GrowthRow width={INSIDE} />, AttrHaveNextCell);

export default prefab(
  <node name="collectionUpTipView" size={[1366, 768]}>
    <CollectionUpTipView />
    <Dialog size={[996, 600]} title="藏品升星" closes>
      <Face x={-325} y={-24} slot={$.face} />
      <Panel kind="window" size={[614, 340]} x={169} y={-20}>
        <Heading text="属性" x={-INSIDE / 2} y={136} />
        <List size={[INSIDE, 130]} y={48} cell={growth} gap={8} slot={$.attrList} />
        <Heading text="星级属性" x={-INSIDE / 2} y={-48} />
        <Tiers y={-114} slot={$.starList} />
      </Panel>
    </Dialog>
  </node>,
);
