import type { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import type { Component, ComponentClass } from '#src/engine/node/Component';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { Slots, SlotsOf, Tree } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CellRow } from '#src/game/component/lists/CellRow';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { bagItem as BagItem } from '#src/game/modules/commonComp/cells/bagItem';
import type { MarkedCell } from '#src/game/modules/commonComp/cells/MarkedCell';
import { EquipmentItem } from '#src/game/modules/equipment/view/EquipmentItem';
import { Picture, type Place, Text } from './basics';
import { CornerTag } from './panels';

const cell = slots(BagItem);
const worn = slots(EquipmentItem);
const row = slots(CellRow);

/** The size in which the frames are drawn. Other sizes scale the whole cell. */
const SIZE = 88;
const EDGE = 38;
const CORNER = 30;
const TAG = { x: -24, y: 34, active: false } as const;

/**
 * A picture that is chosen while the game runs. It fills its node, in its own proportions. One that is known before comes with
 * its window.
 */
export const PathPicture = ({
  picture = '',
  slot,
  nodeSlot,
  ...place
}: Place & { readonly picture?: string; readonly slot?: SlotsOf<ResSprite> | undefined }) => (
  <node {...place} slot={nodeSlot}>
    <Sprite picture={picture} />
    <ResSprite sizeType={ResSpriteSize.FIT} slot={slot} />
  </node>
);

/** A number on the corner of a cell. */
const Mark = ({ x = EDGE, y = CORNER, color = 'name', ...rest }: Parameters<typeof Text>[0]) => (
  <Text look="field" x={x} y={y} anchor={[x > 0 ? 1 : 0, 0.5]} maxWidth={SIZE - 12} color={color} {...rest} />
);

/** The number and the node that hides it are one. */
const Badge = ({
  label,
  node,
  ...place
}: Parameters<typeof Text>[0] & { readonly label: SlotsOf<Label>; readonly node: Place['nodeSlot'] }) => (
  <Mark {...place} slot={label} nodeSlot={node} active={false} />
);

type CellProperties = Omit<Place, 'size'> & {
  /** 88, 80, 76 or 64. */
  readonly size?: number;
  readonly slot?: SlotsOf<BagItem> | undefined;
};

/** What pieces have in the bag and where they are worn. */
const pieceMarks = <Data,>(
  $: Slots<MarkedCell<Data>>,
  labels: Readonly<Record<'refine' | 'stage' | 'star', SlotsOf<Label>>>,
): Tree[] => [
  <PathPicture name="suit" size={[24, 24]} x={-CORNER} y={CORNER} slot={$.iconSuit} />,
  <PathPicture name="relic" size={[24, 24]} x={-CORNER} y={CORNER} slot={$.blessType} />,
  <Badge name="refine" label={labels.refine} node={$.refineNode} />,
  <Badge name="bless" label={$.blessLv} node={$.blessNode} />,
  <Badge name="stage" x={-EDGE} y={-CORNER} color="level" label={labels.stage} node={$.stageNode} />,
  <node name="star" x={-EDGE} y={-CORNER} active={false} slot={$.starNode}>
    <Picture frame="star-on" size={[21, 20]} x={10} />
    <Mark x={21} y={0} anchor={[0, 0.5]} color="level" slot={labels.star} />
  </node>,
];

/** What is special about an item. Most have none of it, so it is made when it is needed. */
let markedItem: Prefab | null = null;
const itemMarks = (): Prefab =>
  (markedItem ??= prefab(
    <node name="marks" size={[SIZE, SIZE]}>
      {pieceMarks(cell, { refine: cell.lvLab, stage: cell.stageLab, star: cell.starLv })}
      <Badge name="needLevel" x={-EDGE} y={-CORNER} label={cell.needLv} node={cell.needLvNode} />
      <PathPicture name="tab" size={[28, 28]} x={-CORNER} y={CORNER} slot={cell.tab} />
      <Mark name="rune" slot={cell.fuwenType} />
      <Mark name="level" x={-EDGE} y={-CORNER} slot={cell.showLv} />
      <CornerTag name="bound" text="绑定" {...TAG} nodeSlot={cell.imgTag} />
      <CornerTag name="choice" text="自选" {...TAG} nodeSlot={cell.chooseTag} />
      <CornerTag name="prime" text="推荐" {...TAG} nodeSlot={cell.primeNode} />
      <Shade name="mask" slot={cell.maskNode} />
      <Shade name="lockIcon" mark="mark-lock" />
      <Shade name="isGetStaut" mark="mark-check" />
      <Shade name="selected" mark="mark-check" slot={cell.maskSelected} />
      <Picture name="chosen" frame="cell-selected" size={[104, 104]} active={false} nodeSlot={cell.select} />
      <Picture name="dot" frame="red-dot" x={40} y={40} active={false} nodeSlot={cell.itemRed} />
      <Picture name="newDot" frame="red-dot" x={40} y={40} active={false} nodeSlot={cell.newRedPoint} />
    </node>,
  ));

/** How many there are: of pieces, always one. */
let itemNumber: Prefab | null = null;
const numberMark = (): Prefab => (itemNumber ??= prefab(<Mark name="num" y={-CORNER} slot={cell.num} />));

/** An item: its frame tells the grade, its corners what is special about it. A click tells more. */
export const ItemCell = ({ size = SIZE, slot, nodeSlot, ...place }: CellProperties) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <BagItem marks={itemMarks()} number={numberMark()} slot={slot} />
    <UIButton slot={cell.btn} />
    <node name="content" scale={size / SIZE} size={[SIZE, SIZE]} slot={cell.content}>
      <PathPicture name="bg" size={[SIZE, SIZE]} slot={cell.bg} />
      <PathPicture name="icon" size={[72, 72]} slot={cell.imag} />
      <PathPicture name="type" size={[22, 22]} x={-CORNER} y={CORNER} slot={cell.typeSpr} />
      <PathPicture name="better" size={[21, 23]} x={CORNER} y={-CORNER} active={false} slot={cell.dirSpr} />
    </node>
  </node>
);

type RowProperties<Cell extends Component> = Omit<Place, 'size'> & {
  /** The room that the row has. */
  readonly size: readonly [width: number, height: number];
  readonly gap?: number;
  /** Where a row stands that leaves room: 0 begins at the left, 0.5 is the middle. */
  readonly align?: number;
  readonly slot?: SlotsOf<CellRow<Cell>> | undefined;
};

/** A cell for each entry of a short list, side by side: `this.cards.fill(offers, (card, offer) => card.show(offer))`. */
export const Cells = <Cell extends Component>({
  of,
  cell: made,
  size,
  gap = 8,
  align = 0.5,
  slot,
  nodeSlot,
  ...place
}: RowProperties<Cell> & { readonly of: ComponentClass<Cell>; readonly cell: Prefab }) => (
  <node {...place} size={size} slot={nodeSlot}>
    <CellRow of={of} cell={made} gap={gap} align={align} slot={slot as SlotsOf<CellRow> | undefined} />
    <node name="content" size={size} anchor={[0, 0.5]} slot={row.content} />
  </node>
);

/** As many things as there are, as high as the row: `fillCells(this.awards, items)`. */
export const ItemCells = (properties: RowProperties<BagItem>) => (
  <Cells of={BagItem} cell={prefab(<ItemCell size={properties.size[1]} />)} {...properties} />
);

/** What is special about a piece. Empty slots do without. */
let markedPiece: Prefab | null = null;
const wornMarks = (): Prefab =>
  (markedPiece ??= prefab(
    <node name="marks" size={[SIZE, SIZE]}>
      <PathPicture name="type" size={[22, 22]} x={-CORNER} y={CORNER} slot={worn.typeSpr} />
      {pieceMarks(worn, { refine: worn.labLevel, stage: worn.stageLv, star: worn.labStar })}
      <Mark name="strong" y={-CORNER} color="level" slot={worn.labStrong} />
      <Badge name="needLevel" x={-EDGE} y={-CORNER} label={worn.needLv} node={worn.needLvNode} />
      <CornerTag name="worn" text="已装备" size={[60, 24]} {...TAG} x={-19} nodeSlot={worn.equipedNode} />
      <Shade name="selected" mark="mark-check" slot={worn.selectMaskNode} />
      <Picture name="chosen" frame="cell-selected" size={[104, 104]} active={false} nodeSlot={worn.select} />
      <Picture name="dot" frame="red-dot" x={40} y={40} active={false} nodeSlot={worn.redPoint} />
    </node>,
  ));

/** A piece of equipment, or the slot for one: dark, with the outline of what belongs there. */
export const EquipmentCell = ({
  size = SIZE,
  slot,
  nodeSlot,
  showType = 0,
  isLarge = false,
  ...place
}: Omit<CellProperties, 'slot'> & {
  readonly slot?: SlotsOf<EquipmentItem> | undefined;
  /** Larger than any other cell, so that it needs a larger picture. */
  readonly isLarge?: boolean;
  /** Style of the frame. */
  readonly showType?: 0 | 1 | 2;
}) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <EquipmentItem marks={wornMarks()} slot={slot} showType={showType} isLarge={isLarge} />
    <UIButton slot={worn.btn} />
    <node name="content" scale={size / SIZE} size={[SIZE, SIZE]} slot={worn.content}>
      {showType === 2 && (
        <Picture name="ground" frame="cell-empty" size={[SIZE, SIZE]} active={false} nodeSlot={worn.iconBg} />
      )}
      <PathPicture name="frame" size={[SIZE, SIZE]} slot={worn.sprFrame} />
      <node name="shadow" size={[60, 60]} color={0x4e505c} active={false}>
        <Sprite />
        <ResSprite sizeType={ResSpriteSize.FIT} slot={worn.shadowType} />
      </node>
      <PathPicture name="icon" size={[72, 72]} slot={worn.icon} />
    </node>
  </node>
);

/** Darkens the cell, under a mark. */
const Shade = ({
  name,
  mark,
  slot,
}: {
  readonly name: string;
  readonly mark?: string;
  readonly slot?: Place['nodeSlot'];
}) => (
  <node name={name} active={false} slot={slot}>
    <Picture frame="cell-empty" size={[SIZE, SIZE]} opacity={170} />
    {mark ? <Picture name="gou" frame={mark} /> : null}
  </node>
);
