/*
 * Lays out a dialog with the artifact's face on the left and a window of attribute lists on the
 * right. The attribute lists share one growth row as their cell, while the effects bring their own
 * through `Effects`. The view component on the root gets the parts through its slots.
 */
import { Dialog, GrowthRow, Heading, List, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactUpTipView } from '#src/game/modules/artifact/view/ArtifactUpTipView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { Effects, Face } from './parts';

const $ = slots(ArtifactUpTipView);
/**
 * `attrLvList` and `lvCellList` have the same size and place under `levelHead`. Rows in both at
 * once would be drawn over each other.
 */
const INSIDE = 480;
const growth = prefab(<GrowthRow width={INSIDE} />, AttrHaveNextCell);

export default prefab(
  <node name="artifactUpTipView" size={[1366, 768]}>
    <ArtifactUpTipView />
    <Dialog size={[974, 616]} title="满级预览" closes>
      <Face x={-264} y={24} slot={$.face} />
      <Panel kind="window" size={[512, 520]} x={210} y={-26}>
        <Heading text="升星属性" x={-INSIDE / 2} y={226} />
        <List size={[INSIDE, 80]} y={166} cell={growth} gap={4} slot={$.attrList} />
        <Heading text="出战属性" x={-INSIDE / 2} y={92} />
        <List size={[INSIDE, 80]} y={32} cell={growth} gap={4} slot={$.starList} />
        <Heading text="" x={-INSIDE / 2} y={-42} slot={$.levelHead} />
        <List size={[INSIDE, 124]} y={-124} cell={growth} gap={4} slot={$.attrLvList} />
        <Effects size={[INSIDE, 124]} y={-124} slot={$.lvCellList} />
      </Panel>
    </Dialog>
  </node>,
);
