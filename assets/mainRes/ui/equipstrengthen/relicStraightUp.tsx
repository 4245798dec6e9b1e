/*
 * Lays out the dialog that raises a relic's blessing straight to a target level for a card. The
 * left half shows the target, the relic now and later, the price and the button; the right half
 * lists the relics to choose from. `RelicStraightUpView` receives all of these through slots,
 * while the price row has a component of its own, `PriceCell`, with its own slots.
 */
import { AmountIcon, Button, Dialog, Empty, EquipmentCell, GrowthArrow, List, Panel, Plate, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PriceCell } from '#src/game/modules/commonComp/prices/PriceCell';
import { RelicStraightUpView } from '#src/game/modules/equipment/upgrade/RelicStraightUpView';
import { PIECE_PLATES } from './parts';
import { relicCell } from './relics';

const $ = slots(RelicStraightUpView);
/**
 * The count text fills a field of `PriceCell`, not of the view, so it needs these slots. The view
 * only gets hold of the `PriceCell` itself, through `$.price`.
 */
const price = slots(PriceCell);
/**
 * The width fits five relic cells exactly: 5 * 80 + 4 * 10 = 440. The well behind is 20 larger
 * both ways, so a change of cell size, gap or columns has to start from here.
 */
const LIST = [440, 400] as const;

export default prefab(
  <node name="relicStraightUp" size={[1366, 768]}>
    <RelicStraightUpView />
    <Dialog size={[980, 580]} title="祝福直升" closes>
      <Text text="目标等级" look="heading" color="heading" x={-250} y={190} />
      <Text look="title" color="level" x={-250} y={154} slot={$.targetLab} />
      <EquipmentCell size={110} x={-340} y={40} slot={$.now} />
      <GrowthArrow size={40} x={-250} y={40} />
      <EquipmentCell size={110} x={-160} y={40} slot={$.later} />
      {[-340, -160].map((x, i) => (
        <Plate frames={PIECE_PLATES} look="field" width={170} x={x} y={-36} slot={$.names[i]!} />
      ))}
      <Text
        text="消耗祝福直升卡，可直接将遗物祝福等级提升至目标等级！"
        look="small"
        color="note"
        x={-250}
        y={-82}
        wrap={380}
        align="center"
      />
      <node name="price" x={-210} y={-140}>
        <PriceCell slot={$.price} />
        <AmountIcon tells x={-70} />
        <Rich outline="black" color="name" x={-44} anchor={[0, 0.5]} slot={price.countLab} />
      </node>
      <Button name="btn" kind="gold" label="祝福直升" size={[260, 60]} x={-250} y={-220} slot={$.btn} />
      <Rich
        text="选择<color=#EED757>祝福直升</color>的遗物："
        look="heading"
        color="heading"
        x={16}
        y={196}
        anchor={[0, 0.5]}
      />
      <Panel kind="well" size={[LIST[0] + 20, LIST[1] + 20]} x={236} y={-36} />
      <List size={LIST} x={236} y={-36} columns={5} gap={10} cell={relicCell} slot={$.list} />
      <Empty text="击杀BOSS可获得大量遗物" x={236} y={-36} nodeSlot={$.empty} />
    </Dialog>
  </node>,
);
