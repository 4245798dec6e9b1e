/*
 * Lays out a dialog for recycling elements, with tabs and the grid on the left and the rewards and
 * buttons on the right. ElementRecycleView sits on the root and receives its controls through the
 * slots of $. The grid runs in the recyle mode instead of the default of Pieces.
 */
import { Button, Dialog, Heading, List, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BagItemType } from '#src/game/modules/commonComp/cells/bagItem';
import { ElementRecycleView } from '#src/game/modules/elementEquip/view/ElementRecycleView';
import { reward } from '../bag/cells';
import { Pieces } from './pieces';

const $ = slots(ElementRecycleView);
/**
 * The position of a label is also its index in $.tabs, so a new order here changes which slot it
 * fills.
 */
const TABS = ['物理', '冰霜', '火焰', '神圣', '黑暗'];
/**
 * Width of the right column. The two buttons fill it exactly: -118 - 65 = -183 and 72 + 111 = 183,
 * half of 366.
 */
const SIDE = 366;

export default prefab(
  <node name="elementRecyleView" size={[1366, 768]}>
    <ElementRecycleView />
    <Dialog size={[1220, 670]} title="元素回收" closes>
      <node name="tabs" x={-530} y={242}>
        {TABS.map((label, i) => (
          <Tab label={label} size={[112, 50]} x={i * 118} slot={$.tabs[i]} />
        ))}
      </node>
      <Pieces size={[774, 520]} x={-200} y={-48} columns={8} mode={BagItemType.recyle} slot={$.grid} />
      <node name="side" x={396} y={-48}>
        <Heading text="回收获得：" x={-SIDE / 2} y={236} width={SIDE} />
        <List size={[SIDE, 370]} y={24} columns={4} gap={12} cell={reward} slot={$.rewards} />
        <Button name="btnSet" label="设置" size={[130, 58]} x={-118} y={-230} slot={$.btnSet} />
        <Button name="btn" kind="gold" label="回 收" size={[222, 58]} x={72} y={-230} slot={$.btn} />
      </node>
    </Dialog>
  </node>,
);
