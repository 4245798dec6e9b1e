/*
 * Uses up things from a player's bags and pays out what they contain. An item is tried as food,
 * then as a deed with an effect of its own, and otherwise opened as a gift or a red packet. The
 * item request takes several stacks and goes through all three; the gift request takes one stack,
 * only opens it, and can carry the player's choices. In both, the stack is reduced before the
 * contents are paid. A result of null means that it can't be opened and nothing is used up, while
 * an empty list means that it was opened and held nothing.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { BUFF } from '../../tables/fight/buffKinds';
import { THING } from '../../tables/items/things';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { LANDS } from '../../tables/world/scenes';
import type { Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { present } from '../hero/goods';
import { countMoney, priceOf } from '../hero/orders';
import type { Player } from '../hero/Player';
import { findItem, setCount } from '../hero/piles';
import { tip } from '../hero/tip';
import { ALWAYS, isAlive, system } from './system';

const { ItemType } = gameProto.enum_def;
const KINDS = new Map(rowsOf(tables, 'CFG_Item_Int').map(({ id, type }) => [id, type]));
const GIFTS = groupBy(rowsOf(tables, 'CFG_Item_Gift'), ({ id }) => id);
const PACKETS = new Map(rowsOf(tables, 'CFG_Item_RedPacket').map((row) => [row.id, row]));
/**
 * Weights of independent gifts are parts of this number: 2500 means a chance of one in four.
 */
const CERTAIN = 10_000;

/** What is drunk and eaten: the share of the health, or of the mana, that one gives back. */
const HEALTH = [Prop.CREATURE_HP, Prop.CREATURE_MAXHP] as const;
const MANA = [Prop.CREATURE_MP, Prop.CREATURE_MAXMP] as const;
const FOOD = new Map<number, readonly [of: typeof HEALTH | typeof MANA, share: number]>([
  [THING.bread, [HEALTH, 0.1]],
  [THING.redPotion, [HEALTH, 0.25]],
  [THING.fish, [HEALTH, 0.4]],
  [THING.cake, [HEALTH, 1]],
  [THING.bluePotion, [MANA, 0.25]],
]);

/** How many of them he takes: no more than do him good. */
function eat(player: Player, id: number, times: number): number {
  const [[now, most], share] = FOOD.get(id)!;
  const [value, full] = [propertyOf(player.actor, now), propertyOf(player.actor, most)];
  const one = Math.ceil(full * share);
  // Rounded up, so the last one may be partly wasted. With 1000 full, 400 left and a share of
  // 0.25, one gives 250 and 600 / 250 = 2.4 makes three; the sum of 1150 is then cut to 1000.
  const taken = Math.min(times, Math.ceil((full - value) / one));
  if (taken) player.hero.change({ [now]: Math.min(full, value + one * taken) });
  else tip(player, '现在用不着');
  return taken;
}

const HASTE_SECONDS = 60;
/** What else does something: one at a time, and none is lost if it can't. */
const DEEDS = new Map<number, (player: Player) => boolean>([
  [
    THING.greenPotion,
    ({ hero, server }) => {
      // False tells consume that nothing was used, so a second potion can't be wasted while the
      // first still works.
      if (hero.buffs.isHasted) return false;
      hero.buffs.add(BUFF.haste, HASTE_SECONDS, 0, hero, server.world.clock());
      return true;
    },
  ],
  [
    THING.townScroll,
    (player) => {
      const { world } = player.server;
      const { scene } = player.hero;
      const town = world.scene(LANDS.village, player.actor);
      // He must stand in a land other than the village; from any other kind of scene the scroll
      // doesn't lead out.
      if (!town || town === scene || !scene!.isLand) return false;
      world.travel(player, town, town.arriveAt());
      return true;
    },
  ],
]);

/** How many of so many he uses up. Null: they are opened. */
function consume(player: Player, id: number, times: number): number | null {
  // Food comes first because eat needs its row in FOOD and tells the player itself when it is of
  // no use.
  if (FOOD.has(id)) return eat(player, id, times);
  const deed = DEEDS.get(id);
  if (!deed) return null;
  if (deed(player)) return 1;
  tip(player, '现在用不着');
  return 0;
}

type GiftRow = ReturnType<typeof rowsOf<'CFG_Item_Gift'>>[number];

function pick(rows: readonly GiftRow[]): GiftRow {
  let luck = Math.random() * rows.reduce((sum, { weight }) => sum + weight, 0);
  // Takes weight after weight from the roll until it falls below zero. With weights 10, 30 and 60
  // and a roll of 25, the first leaves 15 and the second -15, so the second is picked. The first
  // row stands in if none matches, as with weights of zero; the list must not be empty.
  return rows.find(({ weight }) => (luck -= weight) < 0) ?? rows[0]!;
}

/** What falls out of so many gifts, perhaps nothing. Null if the player can't open them like that. */
function contentsOf(
  { id }: Item,
  times: number,
  level: number,
  choices: readonly { readonly index: number; readonly cnt: number }[],
): RewardEntry[] | null {
  const rows = (GIFTS.get(id) ?? []).filter((row) => row.level <= level);
  // Opens each gift for itself, so that ten random gifts make ten rolls and not one roll times
  // ten.
  const each = (open: () => readonly GiftRow[]): RewardEntry[] =>
    Array.from({ length: times }, open).flatMap((opened) => opened.map(({ reward }) => reward));
  const packet = PACKETS.get(id);
  // Packets are answered before the rows are looked at, so they need neither gift rows nor a
  // level.
  if (packet) return packet.reward.map((reward) => ({ ...reward, count: reward.count * times }));
  if (!rows.length) return null;
  switch (KINDS.get(id)) {
    case ItemType.itFixedGift:
      return each(() => rows);
    case ItemType.itRandGift:
      return each(() => [pick(rows)]);
    case ItemType.itIndepRateRandGift:
      return each(() => rows.filter(({ weight }) => Math.random() * CERTAIN < weight));
    case ItemType.itOptionalGift: {
      const chosen = choices.map(({ index, cnt }) => ({ row: rows.find((one) => one.index === index), cnt }));
      const isWhole = chosen.every(({ row, cnt }) => row && cnt > 0);
      // The choices have to add up to exactly the number of gifts opened: for 3 gifts, 2 of one
      // and 1 of another will do. Each needs a known row and a positive count, or a negative one
      // could balance one that is too high. Without choices the sum is 0, so such gifts can't be
      // opened by the item request.
      if (!isWhole || chosen.reduce((sum, { cnt }) => sum + cnt, 0) !== times) return null;
      return chosen.map(({ row, cnt }) => ({ ...row!.reward, count: row!.reward.count * cnt }));
    }
    default:
      return null;
  }
}

const open = ({ actor }: Player, item: Item, times: number, choices: Parameters<typeof contentsOf>[3] = []) =>
  contentsOf(item, times, propertyOf(actor, Prop.CREATURE_LEVEL), choices);

/** A red packet counts as if its worth had been paid. */
const countPackets = ({ actor }: Player, { id }: Item, times: number): void =>
  countMoney(actor, times * (priceOf(PACKETS.get(id)?.recharge_id ?? 0) ?? 0));

/**
 * Counts come from the page; zero, negative ones and more than the stack holds are refused.
 */
const isWithin = (times: number, { count }: Item): boolean => times > 0 && times <= count;

/** Eating, drinking, and opening gifts. */
export const using10 = system(
  10,
  ALWAYS,
  {
    c_use_bag_item_2(player, { bag_type, items }) {
      // Gathers the contents of all stacks, so that they are paid together at the end.
      const awards: RewardEntry[] = [];
      for (const { series, use_cnt } of items) {
        const item = findItem(player.actor, bag_type, series);
        if (!item || !isWithin(use_cnt, item)) continue;
        const used = consume(player, item.id, use_cnt);
        const inside = used === null ? open(player, item, use_cnt) : [];
        // Skips only this stack; the others are still used. An empty list goes on, since a gift
        // that held nothing is used up as well.
        if (!inside) continue;
        // A used count of 0 has to stay 0 here, which is why only null falls back to the full
        // number.
        setCount(player.actor, bag_type, item, item.count - (used ?? use_cnt));
        countPackets(player, item, use_cnt);
        awards.push(...inside);
      }
      pay(player, awards);
    },

    c_use_bag_gift_7(player, { bag_type, serise, use_cnt, items }) {
      const item = findItem(player.actor, bag_type, serise);
      const inside = item && isWithin(use_cnt, item) ? open(player, item, use_cnt, items) : null;
      if (!item || !inside) return;
      setCount(player.actor, bag_type, item, item.count - use_cnt);
      countPackets(player, item, use_cnt);
      pay(player, inside);
    },
  },
  { check: isAlive },
);

function pay({ actor }: Player, awards: readonly RewardEntry[]): void {
  if (awards.length) present(actor, awards);
}
