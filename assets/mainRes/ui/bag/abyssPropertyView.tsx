/*
 * Shows the summed-up bonuses in a dialog: a heading filled in by AbyssPropertyView over a list of
 * attribute rows in two columns, with a line of text for when the list is empty.
 */
import { AttrRow, Dialog, Heading, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssPropertyView } from '#src/game/modules/boxBag/view/tips/AbyssPropertyView';
import { AttrCell } from '#src/game/modules/commonComp/attributes/AttrCell';

const $ = slots(AbyssPropertyView);
const WIDTH = 690;
/**
 * (690 - 14) / 2 = 338, so two rows with a gap of 12 take 688 of the 690.
 */
const row = prefab(<AttrRow width={(WIDTH - 14) / 2} />, AttrCell);

export default prefab(
  <node name="abyssPropertyView" size={[1366, 768]}>
    <AbyssPropertyView />
    <Dialog size={[760, 520]} title="加成总览" closes>
      <Heading text="" width={WIDTH} x={-WIDTH / 2} y={164} slot={$.titleLab} />
      <List
        size={[WIDTH, 372]}
        y={-52}
        cell={row}
        gap={12}
        columns={2}
        thumb
        empty="作战背包里还没有会帮忙的东西"
        slot={$.list}
      />
    </Dialog>
  </node>,
);
