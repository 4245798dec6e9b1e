/*
 * Lists the ways to get an item below its icon and name. MaterialGetWin fills the head and the
 * list, whose rows come from GetMaterialCell.
 */
import { Dialog, FILL, ItemCell, List, LOOKS } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { MaterialGetWin } from '#src/game/modules/tips/view/MaterialGetWin';
import cell from './GetMaterialCell';

const $ = slots(MaterialGetWin);

/**
 * The name is anchored at its left, beside the icon, and may take 320 units. A height of 268 shows
 * three rows of 66 and part of a fourth, a hint that the list goes on.
 */
export default prefab(
  <node name="GetMaterialWin" size={[1366, 768]}>
    <MaterialGetWin />
    <Widget margins={FILL} />
    <Dialog title="获取途径" size={[500, 470]} closes>
      <ItemCell x={-172} y={116} slot={$.bagItem} />
      <node x={-112} y={116} anchor={[0, 0.5]}>
        <QualityLabel slot={$.qualityLab} />
        <Label style={LOOKS.itemName} maxWidth={320} />
      </node>
      <List cell={cell} size={[448, 268]} y={-80} gap={6} thumb slot={$.list} />
    </Dialog>
  </node>,
);
