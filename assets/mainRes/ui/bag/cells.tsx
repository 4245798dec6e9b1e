/*
 * Keeps the prefabs for the places in a bag, and the smaller cell for rewards. A free place is a
 * mere picture, while a locked one has a button and so can be tapped.
 */
import { ItemCell, Picture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagLockItem } from '#src/game/modules/commonComp/cells/BagLockItem';
import { bagItem } from '#src/game/modules/commonComp/cells/bagItem';

const lock = slots(BagLockItem);

/**
 * The three places share this size, so the grid keeps its shape when one replaces another.
 */
export const CELL = 80;
const SIZE = [CELL, CELL] as const;

// The three kinds of places in a bag.

export const itemSlot = prefab(<ItemCell name="bagItem" size={CELL} />, bagItem);

export const freeSlot = prefab(<Picture name="free" frame="cell-empty" size={SIZE} />);

export const lockedSlot = prefab(
  <node name="locked" size={SIZE}>
    <BagLockItem />
    <UIButton slot={lock.btn} />
    <Picture frame="cell-empty" size={SIZE} />
    <Picture frame="mark-lock" size={[28, 36]} />
  </node>,
);

/** Something that the player will get. */
export const reward = prefab(<ItemCell name="reward" size={76} />, bagItem);
