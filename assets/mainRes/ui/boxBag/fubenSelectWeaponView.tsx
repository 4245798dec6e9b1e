/*
 * Lays out the screen on which one of five blessings is chosen before a countdown ends. Each card
 * carries its own WeaponSelectItem, which the view reaches through its items, while the button
 * below and the time belong to the view itself. The choice, the lit card and the state of the
 * button are not decided here; the tree only binds the nodes for them.
 */
import { Crest, FILL, LOOKS, Picture, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { FubenSelectWeaponView } from '#src/game/modules/boxBag/view/side/FubenSelectWeaponView';
import { WeaponSelectItem } from '#src/game/modules/boxBag/view/side/WeaponSelectItem';
import { Thing } from './thing';

const $ = slots(FubenSelectWeaponView);
/**
 * These name fields of the class, not of one card. All five cards bind the same ones, and only the
 * slot given to the WeaponSelectItem of a card tells the cards apart.
 */
const item = slots(WeaponSelectItem);
/**
 * The text of the countdown is bound to CustomTimeLab and not to the view, so the view gets at it
 * by way of its time field.
 */
const time = slots(CustomTimeLab);
const SIZE = [232, 428] as const;
/**
 * From middle to middle of two cards: 248 - 232 leaves 16 between them.
 */
const STEP = 248;

const Blessing = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<WeaponSelectItem> }) => (
  <node name="blessing" x={x} y={-2}>
    <WeaponSelectItem slot={slot} />
    <node name="card" size={SIZE} slot={item.card}>
      <UIButton scaleMin={1} scaleMax={1} slot={item.btn} />
      <Picture name="light" frame="lamp-rays" size={[620, 620]} opacity={150} nodeSlot={item.light} />
      <node name="face" size={SIZE}>
        <Sprite picture="ui/common/common/panel-card" slot={item.face} />
      </node>
      <node name="name" y={172}>
        <Label style={LOOKS.itemName} maxWidth={206} />
        <QualityLabel slot={item.nameLab} />
      </node>
      <node name="thing" y={28}>
        <Thing slot={item.cell} />
      </node>
      <Rich look="body" align="center" lineHeight={32} y={-106} slot={item.descLab} />
      {[0, 1, 2].map((i) => (
        <Picture name={`tag${i}`} frame="chip" size={[68, 32]} x={(i - 1) * 71} y={-173}>
          <Text look="small" color="name" maxWidth={58} slot={item.tags[i]} />
        </Picture>
      ))}
      <Picture name="mark" frame="mark-check" size={[36, 33]} x={90} y={188} nodeSlot={item.mark} />
    </node>
  </node>
);

/**
 * The third card stands at x = 0, since (2 - 2) * 248 = 0, and the outer ones at -496 and 496, so
 * the row is 1224 wide on a screen of 1366. A sixth card would need 1472 and another middle than
 * 2. The items of the view must have a slot for each index used here.
 */
export default prefab(
  <node name="fubenSelectWeaponView" size={[1366, 768]}>
    <FubenSelectWeaponView />
    <Widget margins={FILL} />
    <Crest text="选择一个祝福" y={313} />
    <node name="time" y={258}>
      <CustomTimeLab timeFormat={TimeFormat.Seconds} slot={$.time} />
      <Rich look="body" color="name" align="center" slot={time.lab} />
    </node>
    {[0, 1, 2, 3, 4].map((i) => (
      <Blessing x={(i - 2) * STEP} slot={$.items[i]!} />
    ))}
    <node name="ok" size={[318, 64]} y={-290}>
      <Sprite slot={$.okFace} />
      <UIButton slot={$.okBtn} />
      <node y={2} color={0xffffff}>
        <Label style={{ size: 24, outline: [2, 0x1b253b] }} slot={$.okLab} />
      </node>
    </node>
  </node>,
);
