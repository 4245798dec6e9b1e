/*
 * Offers a grid of materials for other pages to place, with a list and a text for when it is
 * empty.
 */
import { Empty, List, type Place } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { MaterialGrid } from '#src/game/modules/equipment/upgrade/MaterialGrid';
import { itemSlot } from '../bag/cells';

const grid = slots(MaterialGrid);

type Properties = Omit<Place, 'size'> & {
  readonly size: readonly [width: number, height: number];
  readonly columns: number;
  readonly slot?: SlotsOf<MaterialGrid> | undefined;
};

/**
 * slot goes to the MaterialGrid component and nodeSlot to the node around it. The empty text
 * starts inactive, so it shows only once switched on.
 */
export const Materials = ({ size, columns, slot, nodeSlot, ...place }: Properties) => (
  <node {...place} size={size} slot={nodeSlot}>
    <MaterialGrid slot={slot} />
    <List size={size} columns={columns} gap={12} cell={itemSlot} slot={grid.list} />
    <Empty text="暂无可用材料" active={false} nodeSlot={grid.empty} />
  </node>
);
