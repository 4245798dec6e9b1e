/*
 * Lays out the result of a fight, with the hero on the left and the boss, two lines of text and
 * the awards on the right. ElementalResultView fills it through its slots, and Cells takes the
 * award prefab for its ElementalAwardItem entries. The hero, the shade and the TapArea stand
 * outside resultNode, so hiding that node leaves them in place.
 */
import { Cells, Divider, GoOn, ItemCell, PathPicture, Picture, Rich, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { ElementalAwardItem } from '#src/game/modules/elementalBoss/view/ElementalAwardItem';
import { ElementalResultView } from '#src/game/modules/elementalBoss/view/ElementalResultView';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(ElementalResultView);
const cell = slots(ElementalAwardItem);
/** Beyond the edges of any window. */
const WIDE = 2400;

/**
 * One award is 88 wide. Eight of them with gaps of 9 take 8 * 88 + 7 * 9 = 767, which just fits
 * the 770 of Cells.
 */
const award = prefab(
  <node name="award" size={[88, 88]}>
    <ElementalAwardItem />
    <ItemCell slot={cell.item} />
    <PathPicture name="badge" size={[62, 27]} x={-13} y={42} slot={cell.tipsbg} />
    <Text look="fieldSmall" color="name" x={-17} y={42} slot={cell.tipsLab} />
  </node>,
);

/**
 * The two labels start and end with the divider: 222 - 385 = -163 and 222 + 385 = 607. The
 * negative scaleX mirrors the boss, so anything added under that node is mirrored too.
 */
export default prefab(
  <node name="ElementalResultView" size={[1366, 768]}>
    <ElementalResultView />
    <node name="shade" size={[1366, 768]} opacity={190}>
      <FillWindow />
      <Shade fillColor={0x0a0d15} />
    </node>
    <Picture frame="lamp-rays" size={[1240, 1240]} x={-391} y={-20} opacity={170} tint={0xffd08a} />
    <node name="resultNode" slot={$.resultNode}>
      <Picture frame="reward-band" size={[WIDE, 260]} y={-156} />
      <node name="boss" x={350} y={-26} scaleX={-1}>
        <MonsterCom room={330} slot={$.mon} />
      </node>
      <Rich look="amount" color="name" x={-163} y={-68} anchor={[0, 0.5]} slot={$.lab1} />
      <Rich look="itemName" color="name" x={607} y={-68} anchor={[1, 0.5]} slot={$.lab2} />
      <Divider width={770} x={222} y={-102} />
      <Cells
        of={ElementalAwardItem}
        cell={award}
        size={[770, 122]}
        gap={9}
        align={0}
        x={222}
        y={-182}
        slot={$.awards}
      />
      <GoOn y={-344} />
    </node>
    <Picture frame="pedestal" size={[350, 104]} x={-421} y={-254} />
    <node name="hero" x={-421} y={-262} scale={2.4}>
      <HeroCom slot={$.heroCom} />
    </node>
    <TapArea slot={$.closeMaskBtn} />
  </node>,
);
