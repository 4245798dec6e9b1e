/*
 * Handles the blessing level of relics, which is kept in refined_exp. A relic can be blessed at a
 * price with an uncertain outcome, swap levels with another, or be lifted by a card. Each way
 * finds the pieces, checks them, takes its price, writes the new level, answers the client, and
 * lets strengthen follow, since the level has changed by then.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Item, Series } from '../hero/bags';
import { strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import { owned } from '../hero/goods';
import type { Player } from '../hero/Player';
import { findItem, layPiece, setCount } from '../hero/piles';
import { tip } from '../hero/tip';
import { wornOf } from '../hero/worn';
import { system } from './system';

const { enBag_Other, enBag_Relic } = gameProto.enum_def.BagType;
const { achieve_BlessRelic } = gameProto.enum_def.AchieveEventID;
const DAMAGED = 2;

/**
 * Keyed by the level a step leads to: a relic at 4 looks up 5, and finding none means it can't
 * rise further.
 */
const STEPS = new Map(rowsOf(tables, 'CFG_EquipRelicBless').map((row) => [row.id, row]));
const CARDS = new Map(
  rowsOf(tables, 'CFG_Item_Int')
    .filter(({ type }) => type === gameProto.enum_def.ItemType.itRelicBlessUp)
    .map(({ id, staitcAttrs }) => [id, staitcAttrs?.[0]?.value ?? 0]),
);

/** A second tap that is on its way meanwhile doesn't undo an exchange. */
const TAP_MS = 1000;
/**
 * Held weakly by item, so an entry doesn't keep a relic alive that is gone.
 */
const exchanged = new WeakMap<Item, readonly [other: Item, until: number]>();

const blessingOf = ({ refined_exp = 0 }: Item): number => refined_exp;

/** Worn or in the bag. */
function relicOf({ actor }: Player, wanted: Series): Item | undefined {
  // All three parts of the series must agree for two to mean the same piece.
  const isWanted = ({ series }: Item) =>
    series.series === wanted.series && series.time === wanted.time && series.server === wanted.server;
  const worn = StdItemType.GOD_BAG_TYPES.flatMap((slot) => wornOf(actor).pieces.get(slot) ?? []);
  return worn.find(isWanted) ?? findItem(actor, enBag_Relic, wanted);
}

/**
 * Weights needn't add up to a fixed sum. With 60, 30 and 10, a luck of 75 falls to 15, then to
 * -15, and the second outcome wins.
 */
function pick<T extends { readonly prob: number }>(outcomes: readonly T[]): T {
  let luck = Math.random() * outcomes.reduce((sum, { prob }) => sum + prob, 0);
  return outcomes.find(({ prob }) => (luck -= prob) < 0) ?? outcomes[0]!;
}

/** Blessings of relics: they rise, fall, and change places. */
export const relics9 = system(9, FuncId.RelicBless, {
  c_relic_blessing_6(player, { type, ...wanted }) {
    const { pieces } = wornOf(player.actor);
    const relic = StdItemType.isGod(type) ? pieces.get(type) : undefined;
    const level = relic ? blessingOf(relic) : 0;
    const next = STEPS.get(level + 1);
    if (!relic || !next) return;
    // What the player has chosen stays chosen also where there is nothing to protect.
    const lv_protect = wanted.lv_protect && next.lv_protect.length > 0;
    const item_protect = wanted.item_protect && next.item_protect.length > 0;
    const guards = [...(lv_protect ? next.lv_protect : []), ...(item_protect ? next.item_protect : [])];
    if (!player.pay([...next.consume, ...guards])) return;

    const { type: ret_type, value: ret_value } = pick(next.result);
    const isDamaged = ret_type === DAMAGED;
    // Each protection has its own case: item_protect spares a damaged relic altogether, lv_protect
    // a mere loss of levels. With lv_protect alone, a damaged relic keeps its level but still
    // leaves its place.
    const isSpared = isDamaged ? item_protect : ret_value < 0 && lv_protect;
    // Damage costs a level as well, unless that is protected, and the relic falls out of its place.
    const change = isSpared ? 0 : isDamaged ? -Number(!lv_protect) : ret_value;
    relic.refined_exp = Math.max(0, level + change);
    const new_lv = relic.refined_exp;
    player.send(gameProto.s_relic_bless_ret_7, { type, ret_type, ret_value, lv_protect, item_protect, new_lv });
    if (isDamaged && !isSpared) {
      pieces.delete(type);
      player.send(gameProto.s_take_off_equip_3, { pos: type });
      layPiece(player.actor, relic);
      tip(player, relic.refined_exp < level ? '遗物受损，祝福降了1级，已放回背包' : '遗物受损，已放回背包');
    }
    // Looks at what is left after paying: the tip comes when the same guards couldn't be afforded
    // once more.
    if (guards.some((guard) => owned(player.actor, guard) < guard.count)) tip(player, '护佑符不足，保护已取消');
    strengthen(player.actor);
    count(player.actor, achieve_BlessRelic);
  },

  c_relic_blessing_exchange_7(player, { seriesA, seriesB }) {
    const [a, b] = [seriesA, seriesB].map((series) => series && relicOf(player, series));
    if (!a || !b || blessingOf(a) === blessingOf(b)) return;
    const now = player.server.world.clock();
    const [other, until = 0] = exchanged.get(a) ?? [];
    if (other === b && now < until) return;
    // The higher level sets the price: 3 against 7 costs the exchange of step 7. Equal levels were
    // turned away, so the higher is at least 1.
    if (!player.pay(STEPS.get(Math.max(blessingOf(a), blessingOf(b)))!.exchange)) return;
    exchanged.set(a, [b, now + TAP_MS]);
    [a.refined_exp, b.refined_exp] = [blessingOf(b), blessingOf(a)];
    player.send(gameProto.s_relic_bless_exchange_ret_8, { seriesA: a.series, seriesB: b.series });
    strengthen(player.actor);
  },

  c_relic_blessing_up_8(player, { item_serise, relic_serise }) {
    const card = findItem(player.actor, enBag_Other, item_serise);
    const relic = relic_serise && relicOf(player, relic_serise);
    const new_lv = CARDS.get(card?.id ?? 0) ?? 0;
    // A card sets a level rather than adding to it: one for 5 lifts a relic from 2 to 5, and isn't
    // spent on a relic at 5 or above.
    if (!card || !relic || blessingOf(relic) >= new_lv) return;
    setCount(player.actor, enBag_Other, card, card.count - 1);
    relic.refined_exp = new_lv;
    player.send(gameProto.s_relic_blessing_up_ret_9, { serise: relic.series, new_lv });
    strengthen(player.actor);
  },
});
