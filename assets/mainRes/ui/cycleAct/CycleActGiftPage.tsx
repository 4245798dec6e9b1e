/*
 * A page of gift packs in three columns below a title ribbon. The page fills the list, and
 * CycleActGiftItem fills the card inside a cell.
 */
import { GiftCard, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActGiftItem } from '#src/game/modules/cycleAct/view/CycleActGiftItem';
import { CycleActGiftPage } from '#src/game/modules/cycleAct/view/CycleActGiftPage';
import { Ribbon } from './parts';

const $ = slots(CycleActGiftPage);
const gift = slots(CycleActGiftItem);

/**
 * The cell carries the logic and the card the looks, joined by one slot.
 */
const giftItem = prefab(
  <node name="CycleActGiftItem" size={[366, 250]}>
    <CycleActGiftItem />
    <GiftCard slot={gift.card} />
  </node>,
  CycleActGiftItem,
);

/**
 * Three cards and two gaps take 3 * 366 + 2 * 18 = 1134 of the 1140 units, so a wider card would
 * no longer fit.
 */
export default prefab(
  <node name="CycleActGiftPage">
    <CycleActGiftPage />
    <Ribbon size={[430, 72]} x={88} y={242} slot={$.titleImg} />
    <List cell={giftItem} columns={3} gap={18} size={[1140, 560]} x={88} y={-98} slot={$.list} />
  </node>,
);
