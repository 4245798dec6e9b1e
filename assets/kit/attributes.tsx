/*
 * Draws attributes as rows of one height, in three kinds: a live value, an entry in a list, and a
 * value with its growth. Each row puts its component on the root node and hands it the icon and
 * texts through that component's slots, so the component fills in what is left blank here.
 * Positions are counted from the row's ends, so a row can be given another width.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { AttrCell } from '#src/game/modules/commonComp/attributes/AttrCell';
import { AttrComp } from '#src/game/modules/commonComp/attributes/AttrComp';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { RowLight } from '#src/game/modules/commonComp/lights/RowLight';
import { Picture, type Place, Text } from './basics';
import { GrowthArrow } from './growth';
import { PathPicture } from './items';
import type { ColorName } from './looks';

const live = slots(AttrComp);
const cell = slots(AttrCell);
/**
 * At the default width of 398 the name may reach from -161 to about -26, and the present value
 * starts at -20 at the earliest, so they don't touch. The texts for the next value and for the
 * last one end at the same point, so showing both would print one over the other.
 */
const growing = slots(AttrHaveNextCell);

/**
 * Shared by the rows, with the component as parameter so that the slot is typed for it. The size
 * is left out because the height is fixed.
 */
type RowProperties<Row> = Omit<Place, 'size'> & {
  /**
   * Each row has its own default: 180, 300 or 398.
   */
  readonly width?: number;
  /**
   * Receives the row's component; the node itself goes to `nodeSlot`.
   */
  readonly slot?: SlotsOf<Row> | undefined;
};

/** What all rows of attributes have in common: picture and name on the left, the value on the right. */
const HEIGHT = 38;
/**
 * Centred 20 from the left end, the icon covers 8 to 32, and the name starts at 38, 6 pixels after
 * it.
 */
const ICON = 24;

/** One of the player's own attributes, which changes with him. A tap explains it. */
export const LiveAttr = ({ width = 180, slot, nodeSlot, ...place }: RowProperties<AttrComp>) => (
  <node {...place} size={[width, HEIGHT]} slot={nodeSlot}>
    <AttrComp slot={slot} />
    <UIButton />
    <Picture frame="row" size={[width, HEIGHT]} />
    <PathPicture name="icon" size={[ICON, ICON]} x={20 - width / 2} slot={live.assetIcon} />
    <Text name="name" x={38 - width / 2} anchor={[0, 0.5]} maxWidth={width * 0.42} slot={live.labName} />
    <Text name="value" color="name" x={width / 2 - 10} anchor={[1, 0.5]} maxWidth={width * 0.4} slot={live.labNum} />
  </node>
);

/** An attribute in a list. */
export const AttrRow = ({
  width = 300,
  valueColor = 'name',
  slot,
  nodeSlot,
  ...place
}: RowProperties<AttrCell> & { readonly valueColor?: ColorName }) => (
  <node {...place} size={[width, HEIGHT]} slot={nodeSlot}>
    <AttrCell slot={slot} />
    <Picture frame="row" size={[width, HEIGHT]} />
    <PathPicture name="icon" size={[ICON, ICON]} x={20 - width / 2} slot={cell.icon} />
    <Text name="name" x={38 - width / 2} anchor={[0, 0.5]} maxWidth={width * 0.5} slot={cell.labName} />
    <Text
      name="value"
      color={valueColor}
      x={width / 2 - 12}
      anchor={[1, 0.5]}
      maxWidth={width * 0.36}
      slot={cell.labNum}
    />
  </node>
);

/** An attribute now and after the next upgrade. With `marksLast`, a value without a next one is green. */
export const GrowthRow = ({
  width = 398,
  marksLast,
  slot,
  nodeSlot,
  ...place
}: RowProperties<AttrHaveNextCell> & { readonly marksLast?: boolean }) => (
  <node {...place} size={[width, HEIGHT]} slot={nodeSlot}>
    <AttrHaveNextCell slot={slot} />
    <Picture frame="row" size={[width, HEIGHT]} />
    <Picture name="flash" frame="row-selected" size={[width, HEIGHT]} active={false}>
      <RowLight slot={growing.saoGuan} />
    </Picture>
    <PathPicture name="icon" size={[ICON, ICON]} x={20 - width / 2} slot={growing.icon} />
    <Text name="name" x={38 - width / 2} anchor={[0, 0.5]} maxWidth={width * 0.34} slot={growing.labName} />
    <Text name="now" color="name" x={width * 0.19} anchor={[1, 0.5]} maxWidth={96} slot={growing.nowAttrValue} />
    <GrowthArrow size={20} x={width * 0.25} nodeSlot={growing.nextImg} />
    <Text name="next" color="gain" x={width / 2 - 12} anchor={[1, 0.5]} maxWidth={90} slot={growing.nextAttrValue} />
    {marksLast ? (
      <Text name="last" color="gain" x={width / 2 - 12} anchor={[1, 0.5]} slot={growing.nowAttrValue1} />
    ) : null}
  </node>
);

/** The same as a cell of a list. */
export const growthRow = prefab(<GrowthRow width={404} />, AttrHaveNextCell);
