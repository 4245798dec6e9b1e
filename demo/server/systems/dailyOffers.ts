/*
 * Offers the gifts and recharge rewards of the current server day, and starts their counting anew
 * when the day changes. beginDay does the turn: it works out what was still due under the old day,
 * then resets the flags and totals and hands the rest over. Both requests call it first, so a
 * claim right after midnight is never judged by yesterday's flags. The claimed flags and the
 * recharge total live in the actor's properties, and daysOf remembers the day they belong to.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { claim, give, isClaimed } from '../hero/claims';
import { meets } from '../hero/meets';
import { boughtTimes, dayBreaks, RULES } from '../hero/orders';
import { change } from '../hero/presence';
import { setRow } from '../hero/records';
import { tipTo } from '../hero/tip';
import { isAlive, system } from './system';

// Gifts and rewards that change with the days of the server, and are counted anew each day.

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const GIFTS = rowsOf(shops, 'CFG_SeckillGift');
const TIERS = rowsOf(shops, 'CFG_DailyTotalRecharge');
const FREE = 1;
/**
 * The day is the id without its last digit: 23 belongs to day 2.
 */
const dayOf = ({ id }: { readonly id: number }): number => Math.floor(id / 10);
const DAYS = Math.max(...TIERS.map(dayOf));

/**
 * Day 0 means that no day has begun for him yet.
 */
const daysOf = keep('dailyOffers', () => ({ day: 0 }));

const giftsOn = (day: number) =>
  GIFTS.filter(({ id }) => id === RULES.seckill_openserver[(day - 1) % RULES.seckill_openserver.length]);
/**
 * Starts over after the last day of the table: with 7 days, day 8 gives 7 % 7 + 1 = 1.
 */
const tiersOn = (day: number) => TIERS.filter((tier) => dayOf(tier) === ((day - 1) % DAYS) + 1);

const giftsDue = (actor: Actor, day: number) =>
  giftsOn(day).filter(
    ({ idx, condition }) => !isClaimed(actor, Prop.SeckillGiftFlag, idx - 1) && meets(actor, condition),
  );
/**
 * A tier is due once the day's total reaches it: with 30 paid, tiers of 6 and 30 are due and one
 * of 68 isn't. Free ones are left out, as they have to be asked for.
 */
const tiersDue = (actor: Actor, day: number) =>
  tiersOn(day).filter(
    ({ type, index, total_rmb }) =>
      type !== FREE &&
      !isClaimed(actor, Prop.DailyTotalRechargeStatus, index - 1) &&
      total_rmb <= propertyOf(actor, Prop.DailyTotalRecharge),
  );

/** What he had paid for by midnight and not fetched comes by itself. */
function beginDay(actor: Actor): void {
  const days = daysOf(actor);
  if (days.day === openDay()) return;
  // Has to be reckoned before the resets below, as it reads the old flags and total. On the very
  // first day nothing can be left over.
  const left = days.day
    ? [
        ...giftsDue(actor, days.day).flatMap(({ awards }) => awards),
        ...tiersDue(actor, days.day).flatMap(({ reward }) => reward),
      ]
    : [];
  days.day = openDay();
  for (const offer of [...RULES.seckill_rmb, RULES.seckill_once])
    if (boughtTimes(actor, offer)) setRow(actor, ADT_RmbBuyRecord, offer, 0, { val: 0 });
  change(actor, { [Prop.SeckillGiftFlag]: 0, [Prop.DailyTotalRecharge]: 0, [Prop.DailyTotalRechargeStatus]: 0 });
  if (!left.length) return;
  give(actor, left);
  tipTo(actor, '昨天没领的礼包已经放进行囊');
}
dayBreaks.push(beginDay);

export const dailyGifts4 = system(
  4,
  FuncId.DailySeckillGift,
  {
    c_get_seckill_gift_5({ actor }, { idx }) {
      beginDay(actor);
      const gift = giftsDue(actor, openDay()).find((one) => one.idx === idx);
      if (gift) claim(actor, Prop.SeckillGiftFlag, [idx - 1], gift.awards);
    },
  },
  { check: isAlive, enter: ({ actor }) => beginDay(actor), hour: ({ actor }) => beginDay(actor) },
);

export const dailyRecharge15 = system(
  15,
  FuncId.DailyTotalRecharge,
  {
    c_daily_total_recharge_23(player, { id }) {
      const { actor } = player;
      beginDay(actor);
      const free = tiersOn(openDay()).find(({ type, index }) => type === FREE && index === id);
      // useAd comes last, so no ad is used up for a reward that doesn't exist or was already
      // fetched.
      const isFree = free && !isClaimed(actor, Prop.DailyTotalRechargeStatus, id - 1) && useAd(player, free.ads_id);
      const tier = isFree ? free : tiersDue(actor, openDay()).find(({ index }) => index === id);
      if (tier) claim(actor, Prop.DailyTotalRechargeStatus, [id - 1], tier.reward);
    },
  },
  { check: isAlive },
);
