/*
 * Lays out the page where a player picks the offers to be told about. Two bars at the top hold the
 * general conditions, the list below has a row of eight check boxes for each kind of thing, and
 * the buttons at the foot reset or save. The page ties its controls to AuctionMyConcern, while a
 * row ties its boxes to AuctionSettingCell in the order of their index.
 */
import { Button, Choice, Divider, DropDown, List, PathPicture, Picture, RangePicker, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { AuctionMyConcern } from '#src/game/modules/auction/view/AuctionMyConcern';
import { AuctionSettingCell } from '#src/game/modules/auction/view/AuctionSettingCell';

const $ = slots(AuctionMyConcern);
const cell = slots(AuctionSettingCell);
const button = slots(UIButton);
const ROW = [1278, 50] as const;
/** Each has a bit in a setting of eight. */
const SUITS = 8;
/**
 * Smaller than the step of 143 between two boxes, which leaves 9 free between neighbours.
 */
const CHIP = [134, 44] as const;

/**
 * Both looks lie in the same place and the selected one starts hidden. The check mark is a child
 * of the selected look, so it comes and goes with it.
 */
const Suit = ({ x, slot }: { readonly x: number; readonly slot: SlotsOf<UIButton> }) => (
  <node name="suit" size={CHIP} x={x}>
    <UIButton buttonType={UIButtonType.CheckBox} selectColor={0xfff3d0} slot={slot} />
    <Picture frame="chip" size={CHIP} nodeSlot={button.normalNode} />
    <Picture frame="chip-selected" size={CHIP} active={false} nodeSlot={button.selectedNode}>
      <Picture frame="mark-check" size={[20, 18]} x={-48} />
    </Picture>
    <Text look="small" color="note" x={12} maxWidth={92} slot={button.buttonTitle} />
  </node>
);

/**
 * The index of a box is also its place in the slots, so the order must not change. The first is
 * centred at -444 and the eighth at -444 + 143 * 7 = 557; its right edge at 624 stays inside the
 * row's 639.
 */
const kindCell = prefab(
  <node name="AuctionSettingCell" size={ROW}>
    <AuctionSettingCell />
    <PathPicture size={[32, 32]} x={-604} slot={cell.icon} />
    <Text look="body" color="name" x={-580} anchor={[0, 0.5]} slot={cell.nameLab} />
    {Array.from({ length: SUITS }, (_, i) => (
      <Suit x={-444 + 143 * i} slot={cell.suits[i]!} />
    ))}
  </node>,
  AuctionSettingCell,
);

/**
 * The list is 332 high because six rows of 50 with five gaps of 6 take 330. The check box for the
 * blessing hides just its ticked picture: the plain one has no slot, stays where it is and is
 * covered when the tick appears.
 */
export const watchPage = prefab(
  <node name="AuctionMyConcern">
    <AuctionMyConcern />
    <Picture frame="row" size={[1278, 58]} y={188} />
    <Picture frame="row" size={[1278, 58]} y={122} />
    <List cell={kindCell} gap={6} size={[1278, 332]} y={-84} slot={$.list} />
    <Divider width={1278} y={-270} />
    <Text
      text="关注的拍卖品会有特殊显示且会收到系统提示，需要点击一下保存才可生效关注信息。"
      look="small"
      color="note"
      x={-635}
      y={-316}
      anchor={[0, 0.5]}
    />
    <Button label="重置" size={[150, 56]} x={339} y={-316} slot={$.resetBtn} />
    <Button kind="gold" label="保存" size={[188, 56]} x={541} y={-316} slot={$.saveBtn} />

    <Text text="筛选类型：" x={-619} y={122} anchor={[0, 0.5]} />
    <node name="ways" y={122}>
      <Choice label="同时满足" width={150} x={-512} slot={$.btnAll} />
      <Choice label="满足任意条件" width={200} x={-338} slot={$.btnAny} />
    </node>
    <Text text="等级：" x={-619} y={188} anchor={[0, 0.5]} />
    <RangePicker x={-422} y={188} slot={$.rangeSelector} />
    <Text text="装备品质：" x={-240} y={188} anchor={[0, 0.5]} />
    <DropDown width={176} x={-46} y={188} slot={$.tabQuality} />
    <node name="blessing" size={[150, 48]} x={216} y={188}>
      <UIButton buttonType={UIButtonType.CheckBox} slot={$.btnZF} />
      <Picture frame="checkbox" size={[36, 36]} x={-55} />
      <Picture frame="checkbox-on" size={[36, 36]} x={-55} active={false} nodeSlot={button.selectedNode} />
      <Text text="装备祝福：" x={-26} anchor={[0, 0.5]} />
    </node>
    <DropDown width={176} x={400} y={188} slot={$.tabBlessedLevel} />
  </node>,
);
