import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { shops } from '../../tables/town/shops';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../door/opening';
import { useAd } from '../hero/ads';
import { meets } from '../hero/meets';
import { boughtTimes, RULES } from '../hero/orders';
import type { Player } from '../hero/Player';
import { change } from '../hero/presence';
import { setRow } from '../hero/records';
import { tip } from '../hero/tip';
import { rowsOf } from '../world/rowsOf';
import { propertyOf } from './Property2';
import { isAlive, system } from './system';

// Gifts and rewards that change with the days of the server, and are counted anew each day.

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const GIFTS = rowsOf(shops, 'CFG_SeckillGift');
const TIERS = rowsOf(shops, 'CFG_DailyTotalRecharge');
const FREE = 1;
const dayOf = ({ id }: { readonly id: number }): number => Math.floor(id / 10);
const DAYS = Math.max(...TIERS.map(dayOf));

const daysOf = keep('dailyOffers', () => ({ day: 0 }));

const giftsOn = (day: number) =>
  GIFTS.filter(({ id }) => id === RULES.seckill_openserver[(day - 1) % RULES.seckill_openserver.length]);
const tiersOn = (day: number) => TIERS.filter((tier) => dayOf(tier) === ((day - 1) % DAYS) + 1);

/** Both kinds are counted by a bit each. */
const isTaken = (actor: Actor, flags: Prop, place: number): boolean =>
  Math.floor(propertyOf(actor, flags) / 2 ** (place - 1)) % 2 === 1;
const take = (actor: Actor, flags: Prop, place: number): void =>
  change(actor, { [flags]: propertyOf(actor, flags) + 2 ** (place - 1) });

const giftsDue = (actor: Actor, day: number) =>
  giftsOn(day).filter(({ idx, condition }) => !isTaken(actor, Prop.SeckillGiftFlag, idx) && meets(actor, condition));
const tiersDue = (actor: Actor, day: number) =>
  tiersOn(day).filter(
    ({ type, index, total_rmb }) =>
      type !== FREE &&
      !isTaken(actor, Prop.DailyTotalRechargeStatus, index) &&
      total_rmb <= propertyOf(actor, Prop.DailyTotalRecharge),
  );

function give(player: Player, awards: RewardList): void {
  player.gain(awards);
  player.send(gameProto.s_common_show_awards_7, { awards });
}

/** What he had paid for by midnight and not fetched comes by itself. */
function beginDay(player: Player): void {
  const { actor } = player;
  const days = daysOf(actor);
  if (days.day === openDay()) return;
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
  give(player, left);
  tip(player, '昨天没领的礼包已经放进行囊');
}

export const dailyGifts4 = system(
  4,
  {
    c_get_seckill_gift_5(player, { idx }) {
      beginDay(player);
      const gift = giftsDue(player.actor, openDay()).find((one) => one.idx === idx);
      if (!gift) return;
      take(player.actor, Prop.SeckillGiftFlag, idx);
      give(player, gift.awards);
    },
  },
  { check: isAlive, enter: beginDay, hour: beginDay },
);

export const dailyRecharge15 = system(
  15,
  {
    c_daily_total_recharge_23(player, { id }) {
      beginDay(player);
      const { actor } = player;
      const free = tiersOn(openDay()).find(({ type, index }) => type === FREE && index === id);
      const isFree = free && !isTaken(actor, Prop.DailyTotalRechargeStatus, id) && useAd(player, free.ads_id);
      const tier = isFree ? free : tiersDue(actor, openDay()).find(({ index }) => index === id);
      if (!tier) return;
      take(actor, Prop.DailyTotalRechargeStatus, id);
      give(player, tier.reward);
    },
  },
  { check: isAlive },
);
