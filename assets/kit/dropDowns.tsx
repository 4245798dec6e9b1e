/*
 * Builds the node trees of three controls that open a list: a filter, the choice of an attack
 * mode, and a range of two numbers. Each root node holds its component first, then an inactive
 * catcher, then chips and inactive panels with a list. The code here only lays things out: handing
 * a slot of a component to an element ties that element to the component's field, and opening,
 * closing and filling are left to the component. Sizes depend on each other from chip to panel to
 * row, so a change to one has to be carried to the others.
 */
import { Label } from '#src/engine/components/Label';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { Slots, SlotsOf, Tree } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { DropDown as AnyDropDown } from '#src/game/component/lists/dropDown/DropDown';
import { TabCom } from '#src/game/component/lists/dropDown/TabCom';
import type { TabRecord } from '#src/game/component/lists/dropDown/TabDataDefind';
import { TabIconItem } from '#src/game/component/lists/dropDown/TabIconItem';
import { TabItem } from '#src/game/component/lists/dropDown/TabItem';
import { RangeSelector } from '#src/game/component/numbers/RangeSelector';
import { RangeSelectorItem } from '#src/game/component/numbers/RangeSelectorItem';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { TabPKCom } from '#src/game/modules/main/view/TabPKCom';
import { TabPKItem } from '#src/game/modules/main/view/TabPKItem';
import { Picture, type Place, Text } from './basics';
import { PathPicture } from './items';
import { List } from './lists';
import { LOOKS } from './looks';
import { Rich } from './texts';

/**
 * Each set of slots is made once, when the module loads, and serves every tree that is built from
 * it.
 */
const filter = slots(TabCom);
const name = slots(TabItem);
const named = slots(TabIconItem);
const attack = slots(TabPKCom);
const mode = slots(TabPKItem);
const range = slots(RangeSelector);
const step = slots(RangeSelectorItem);

/** Around the list in its panel. */
const BORDER = 10;
/**
 * Height of a filter's row. The rows are built with it and the panel's height is counted from it,
 * so both must take it from here.
 */
const ROW = 44;
/** Between the label of a filter and what is chosen. */
const GAP = 12;
/** Larger than any window, wherever the drop-down stands. */
const EVERYWHERE = [6000, 6000] as const;
/** Over its siblings. */
const ABOVE = 50;

type Size = readonly [width: number, height: number];

/** The entry that is chosen is lit. */
const mark = (size: Size, slot: Place['nodeSlot']): Tree => (
  <Picture name="selected" frame="row-selected" size={size} active={false} nodeSlot={slot} />
);

/**
 * It comes before the chips and panels among its siblings, so that they lie over it and keep their
 * own taps. It starts inactive because at this size it would take the taps meant for the rest of
 * the window.
 */
const Catcher = ({ slot }: { readonly slot: SlotsOf<UIButton> }) => (
  <node name="catcher" size={EVERYWHERE} active={false}>
    <UIButton scaleMin={1} scaleMax={1} touchSoundEnable_={false} slot={slot} />
  </node>
);

/** The part that is always there. */
const Chip = ({
  size,
  slot,
  arrow,
  children,
  ...place
}: Place & {
  readonly size: Size;
  readonly slot: SlotsOf<UIButton>;
  /**
   * The arrow is drawn without it too, as in the range, but then no component holds it.
   */
  readonly arrow?: Place['nodeSlot'];
  readonly children: readonly Tree[];
}) => (
  <node {...place} size={size}>
    <UIButton slot={slot} />
    <Picture frame="chip" size={size} />
    <Picture name="arrow" frame="arrow-down" x={size[0] / 2 - 18} nodeSlot={arrow} />
    {children}
  </node>
);

/** The panel hangs below the chip, or stands above it. */
const Panel = ({
  size,
  chip,
  upward = false,
  list,
  ...place
}: Place & { readonly size: Size; readonly chip: Size; readonly upward?: boolean; readonly list: Tree }) => {
  // Distance between the middles of chip and panel that leaves 4 between their edges. For a chip
  // 38 high and a panel 256 high it is 151: the panel's upper edge lies at -23, the chip's lower
  // edge at -19.
  const way = (chip[1] + size[1]) / 2 + 4;
  return (
    <Picture frame="panel-tip" {...place} size={size} y={upward ? way : -way} active={false}>
      <TouchBlock />
      {list}
    </Picture>
  );
};

interface ListPanelProperties<Entry> {
  /**
   * Only the two fields that the panel fills, so that the slots of `TabCom` and `TabPKCom` both
   * fit.
   */
  readonly $: Pick<Slots<AnyDropDown<Entry>>, 'scrollView' | 'svNode'>;
  readonly chip: Size;
  readonly width: number;
  readonly rows: number;
  /**
   * Height of one row without its gap. It must equal the height of the component's cell, or the
   * panel no longer ends at a whole row.
   */
  readonly row: number;
  readonly gap?: number;
  /** Above and below the list. */
  readonly border?: number;
  readonly x?: number;
  readonly upward?: boolean;
}
/**
 * The comma after `Entry` is needed: without it a `.tsx` file reads the type parameter as an
 * opening tag.
 */
const ListPanel = <Entry,>(properties: ListPanelProperties<Entry>) => {
  const { $, chip, width, rows, row, gap = 4, border = BORDER, ...place } = properties;
  // The last row has no gap after it, hence the single `- gap`. Five rows of 44 with gaps of 4 and
  // borders of 10 give 5 × 48 - 4 + 20 = 256.
  const size = [width, rows * (row + gap) - gap + 2 * border] as const;
  // `border` changes only the height. At the sides the list keeps `BORDER`, so cells must be 20
  // narrower than the panel.
  const list = <List size={[width - 2 * BORDER, size[1] - 2 * border]} gap={gap} slot={$.scrollView} />;
  return <Panel size={size} chip={chip} list={list} nodeSlot={$.svNode} {...place} />;
};

/**
 * `width` is that of the list, not of the panel. The light comes before the label so that it lies
 * behind the words, which keep 16 free on both sides.
 */
const nameRow = (width: number): Prefab<TabRecord> =>
  prefab(
    <node size={[width, ROW]}>
      <TabItem />
      <Picture frame="row" size={[width, ROW]} />
      {mark([width, ROW], name.selectBg)}
      <node x={16 - width / 2} anchor={[0, 0.5]}>
        <Label style={LOOKS.body} maxWidth={width - 32} />
        <QualityLabel slot={name.qualityLab} />
      </node>
    </node>,
    TabItem,
  );

/**
 * The picture covers 10 to 42 from the left edge and the words begin at 50. They have no greatest
 * width here, so a long name isn't held back by the row.
 */
const iconRow = (width: number): Prefab<TabRecord> =>
  prefab(
    <node size={[width, ROW]}>
      <TabIconItem />
      <Picture frame="row" size={[width, ROW]} />
      {mark([width, ROW], named.selectBg)}
      <PathPicture size={[32, 32]} x={26 - width / 2} slot={named.icon} />
      <Rich color="name" x={50 - width / 2} anchor={[0, 0.5]} slot={named.lab} />
    </node>,
    TabIconItem,
  );

type DropDownProperties = Omit<Place, 'size'> & {
  /**
   * Of the chip and of the panel alike; the rows are 20 narrower.
   */
  readonly width?: number;
  /** Before the chosen entry, such as "品质". */
  readonly label?: string;
  /** Entries that are seen without scrolling. */
  readonly rows?: number;
  /** Entries have pictures. */
  readonly icons?: boolean;
  /** The list opens above the button. */
  readonly upward?: boolean;
  readonly slot?: SlotsOf<TabCom> | undefined;
};

/** A filter: `this.quality.setTabList(records)`. `TAB_LIST_DATA` tells of each choice, and `this.quality.picked` hears of it. */
export const DropDown = ({
  width = 160,
  label = '',
  rows = 5,
  icons = false,
  upward = false,
  slot,
  nodeSlot,
  ...place
}: DropDownProperties) => {
  // The height is fixed, which is why `size` can't be given.
  const chip = [width, 38] as const;
  // Of Chinese labels in their size of 18.
  const start = 16 - width / 2 + (label ? label.length * 18 + GAP : 0) + (icons ? 34 : 0);
  // `start` is where the chosen entry begins. With a width of 160, a label of two characters and
  // no icons it is 16 - 80 + 36 + 12 = -16, and the entry may be 80 - 30 + 16 = 66 wide, so it
  // ends at 50, before the arrow at 62. A long label in a narrow chip uses up that room. `zIndex`
  // stands before `place` and can be replaced by the caller; `size` stands after it and can't.
  return (
    <node zIndex={ABOVE} {...place} size={chip} slot={nodeSlot}>
      <TabCom cellPrefab={(icons ? iconRow : nameRow)(width - 2 * BORDER)} isContainIcon={icons} slot={slot} />
      <Catcher slot={filter.clickNode} />
      <Chip size={chip} slot={filter.btn} arrow={filter.arrImg}>
        {[
          <Text text={label} look="small" color="note" x={16 - width / 2} anchor={[0, 0.5]} />,
          icons ? <PathPicture size={[28, 28]} x={start - 18} slot={filter.icon} /> : <node />,
          <node x={start} anchor={[0, 0.5]}>
            <Label style={LOOKS.small} maxWidth={width / 2 - 30 - start} />
            <QualityLabel slot={filter.qualityLab} />
          </node>,
        ]}
      </Chip>
      <ListPanel $={filter} chip={chip} width={width} rows={rows} row={ROW} upward={upward} />
    </node>
  );
};

/**
 * The width is the panel's 350 less a border of 10 at each side.
 */
const MODE_ROW = [330, 54] as const;

/**
 * Needs no width from outside, so one prefab serves every `AttackMode`, unlike the rows of a
 * filter, which are built for each width.
 */
const modeRow = prefab(
  <node size={MODE_ROW}>
    <TabPKItem />
    <Picture frame="row" size={MODE_ROW} />
    {mark(MODE_ROW, mode.selectBg)}
    <PathPicture size={[40, 40]} x={30 - MODE_ROW[0] / 2} slot={mode.icon} />
    <Rich look="small" x={58 - MODE_ROW[0] / 2} anchor={[0, 0.5]} slot={mode.lab} />
  </node>,
  TabPKItem,
);

/** Whom the player attacks, beside his portrait on the main screen. */
export const AttackMode = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<TabPKCom> | undefined }) => {
  // The panel is much wider than this chip. Its `x` of 133 puts its left edge at 133 - 175 = -42,
  // flush with the chip's.
  const chip = [84, 32] as const;
  return (
    <node zIndex={ABOVE} {...place} size={chip} slot={nodeSlot}>
      <TabPKCom cellPrefab={modeRow} slot={slot} />
      <Catcher slot={attack.clickNode} />
      <Chip size={chip} slot={attack.btn} arrow={attack.arrImg}>
        {[<Text look="small" x={-10} slot={attack.lab} />]}
      </Chip>
      <ListPanel $={attack} chip={chip} width={350} rows={4} row={MODE_ROW[1]} gap={5} border={7} x={133} />
    </node>
  );
};

const NUMBER = [92, 40] as const;

/**
 * The lit frame lies over the plain one and under the number, so switching it on hides the chip
 * but not the text.
 */
const numberCell = prefab(
  <node size={NUMBER}>
    <RangeSelectorItem />
    <UIButton />
    <Picture frame="chip" size={NUMBER} />
    <Picture frame="chip-selected" size={NUMBER} active={false} nodeSlot={step.selectedBg} />
    <Text color="name" slot={step.label} />
  </node>,
);

const RANGE_CHIP = [112, 38] as const;

/** From which number to which: `this.levels.init([10, 20, 30])`. */
export const RangePicker = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<RangeSelector> | undefined }) => {
  // 216 is five numbers of 40 with four gaps of 4. It has to follow the height of `NUMBER` and the
  // gap.
  const list = (hole: SlotsOf<VirtualViewList>): Tree => <List size={[NUMBER[0], 216]} gap={4} slot={hole} />;
  // 112 wide, the same as a chip, so each panel lines up with the chip above it.
  const size = [NUMBER[0] + 2 * BORDER, 216 + 2 * BORDER] as const;
  // The chips reach from -128 to -16 and from 16 to 128, which fills the 256 and leaves 32 for the
  // word between them. One catcher serves both lists.
  return (
    <node zIndex={ABOVE} {...place} size={[256, 38]} slot={nodeSlot}>
      <RangeSelector itemPrefab={numberCell} slot={slot} />
      <Catcher slot={range.clickBg} />
      <Chip size={RANGE_CHIP} x={-72} slot={range.leftBtn}>
        {[<Text look="small" color="name" x={-12} slot={range.rangeLabel_l} />]}
      </Chip>
      <Text text="至" look="small" />
      <Chip size={RANGE_CHIP} x={72} slot={range.rightBtn}>
        {[<Text look="small" color="name" x={-12} slot={range.rangeLabel_r} />]}
      </Chip>
      <Panel size={size} chip={RANGE_CHIP} x={-72} nodeSlot={range.leftNode} list={list(range.leftList)} />
      <Panel size={size} chip={RANGE_CHIP} x={72} nodeSlot={range.rightNode} list={list(range.rightList)} />
    </node>
  );
};
