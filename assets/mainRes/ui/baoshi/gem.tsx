/*
 * Draws a gem in two ways, as its full shape for the board and as a list cell for the bag.
 * GemShape gives BaoshiGridLayout a block to repeat and a sprite for the rim; gemCell wraps it for
 * BaoshiItemCell. The list cell takes gemCell as its drag prefab, so a dragged gem is built from
 * the same blocks of 84 as one on the board.
 */
import { ItemCell, PathPicture, Picture, type Place, Text } from '#kit';
import { Graphics } from '#src/engine/components/Graphics';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BaoshiComposeItem } from '#src/game/modules/baoshi/view/cell/BaoshiComposeItem';
import { BaoshiItemCell } from '#src/game/modules/baoshi/view/cell/BaoshiItemCell';
import { BaoshiGridLayout } from '#src/game/modules/commonComp/cells/BaoshiGridLayout';
import { CELL } from '../bag/cells';

const carried = slots(BaoshiItemCell);
const gem = slots(BaoshiGridLayout);
const $ = slots(BaoshiComposeItem);

/** Of the board. */
export const BLOCK = 84;

/**
 * The two pictures have no slots, so their names are the only thing that tells them apart. Keep
 * the names when changing the block.
 */
const block = prefab(
  <node name="block" size={[BLOCK, BLOCK]}>
    <PathPicture name="bg" size={[BLOCK, BLOCK]} />
    <PathPicture name="icon" size={[42, 42]} />
  </node>,
);

/**
 * Takes no size, because the extent depends on the blocks the layout puts in. The rim sprite
 * likewise takes its size from its frame. The rim comes after the layout component as a node of
 * its own, and the caller can reach the whole shape by nodeSlot.
 */
export const GemShape = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<BaoshiGridLayout> }) => (
  <node name="shape" {...place} slot={place.nodeSlot}>
    <BaoshiGridLayout gridEnablePrefab={block} slot={slot} />
    <node name="rim">
      <Sprite size="frame" slot={gem.rim} />
    </node>
  </node>
);

/** A gem in its shape, from its lower left corner. */
export const gemCell = prefab(
  <node name="gem">
    <BaoshiItemCell />
    <GemShape slot={carried.gridLayout} />
  </node>,
);

/**
 * Size of the whole list cell and of its mask, taken from the bag's cells so that gems fit the
 * same lists.
 */
const SIZE = [CELL, CELL] as const;

/** A finger needs half of the cell, however small the sign is. */
const Half = ({
  name,
  frame,
  x,
  slot,
}: {
  readonly name: string;
  readonly frame: string;
  readonly x: number;
  /**
   * The button sits on the node of half the cell, not on the sign of 34. Placed at a quarter of
   * CELL to either side, the two halves meet in the middle and together cover the cell, which
   * leaves no part for a tap on the item while they are shown.
   */
  readonly slot: SlotsOf<UIButton>;
}) => (
  <node name={name} size={[CELL / 2, CELL]} x={x}>
    <UIButton slot={slot} />
    <Picture frame={frame} size={[34, 34]} y={6} />
  </node>
);

/** A gem in a list, with its shape in the corner. */
export const gemSlot = prefab(
  <node name="gemItem" size={SIZE}>
    <BaoshiComposeItem dragCellPrefab={gemCell} />
    <ItemCell name="bagItem" size={CELL} slot={$.item} />
    <node name="pips" x={8 - CELL / 2} y={CELL / 2 - 8}>
      <Graphics slot={$.pips} />
    </node>
    <Picture name="mask" frame="cell-empty" size={SIZE} opacity={170} active={false} nodeSlot={$.maskNode} />
    <node name="picked" active={false} slot={$.controls}>
      <Picture frame="cell-selected" size={[94, 94]} />
      <Text look="field" color="level" y={-28} slot={$.lbCount} />
      <Half name="btnMinus" frame="button-less" x={-CELL / 4} slot={$.btnMinus} />
      <Half name="btnAdd" frame="button-more" x={CELL / 4} slot={$.btnAdd} />
    </node>
  </node>,
);
