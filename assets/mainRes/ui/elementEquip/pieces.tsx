/*
 * Builds a framed, scrolling grid of pieces that other layouts place and size. PieceGrid takes the
 * two cell prefabs and the mode, and its list and both labels are bound through the slots of grid.
 * The caller's slot leads to the PieceGrid itself, while nodeSlot leads to the node around it.
 */
import { List, Panel, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BagItemType } from '#src/game/modules/commonComp/cells/bagItem';
import { PieceGrid } from '#src/game/modules/elementEquip/view/PieceGrid';
import { freeSlot, itemSlot } from '../bag/cells';

const grid = slots(PieceGrid);

type PiecesProperties = Omit<Place, 'size'> & {
  /**
   * Required as two plain numbers because the insets and label positions are computed from them:
   * 774 by 520 gives a list of 744 by 500 and labels at x 331, y 288.
   */
  readonly size: readonly [width: number, height: number];
  readonly columns: number;
  readonly mode?: BagItemType;
  /**
   * The count is anchored at its right end and the room at its left, both at one x, so they read
   * as one "0/0" however long either grows.
   */
  readonly slot: SlotsOf<PieceGrid>;
};

/** The bag of an element. How full it is stands above its right end. */
export const Pieces = ({
  size: [width, height],
  columns,
  mode = BagItemType.normal,
  slot,
  nodeSlot,
  ...place
}: PiecesProperties) => (
  <node {...place} size={[width, height]} slot={nodeSlot}>
    <PieceGrid itemPrefab={itemSlot} freePrefab={freeSlot} mode={mode} slot={slot} />
    <Panel kind="well" size={[width, height]} />
    <List size={[width - 30, height - 20]} x={-3} columns={columns} gap={12} thumb slot={grid.list} />
    <Text
      text="0"
      look="itemName"
      color="name"
      x={width / 2 - 56}
      y={height / 2 + 28}
      anchor={[1, 0.5]}
      slot={grid.countLab}
    />
    <Text
      text="/0"
      look="itemName"
      x={width / 2 - 56}
      y={height / 2 + 28}
      anchor={[0, 0.5]}
      maxWidth={60}
      slot={grid.roomLab}
    />
  </node>
);
