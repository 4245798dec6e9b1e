/*
 * Hands out what belongs to purchases and cards, in four small systems. Each request looks up its
 * row in the shop tables, checks the purchase or takes the price, and compares with what the
 * actor's properties say was fetched before. Single gifts are remembered by their place in a flag
 * property, whereas the plans keep a running count of steps. Unknown ids end a request without an
 * answer.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { looks } from '../../tables/growth/looks';
import { rowsOf } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import type { Actor } from '../accounts/Accounts';
import { propertyOf, strengthen } from '../hero/body';
import { claim, give, isClaimed } from '../hero/claims';
import { pay } from '../hero/goods';
import { meets } from '../hero/meets';
import { hasOffer } from '../hero/orders';
import { change } from '../hero/presence';
import { renewPrivileges } from '../hero/privilege';
import { setRow } from '../hero/records';
import { tip } from '../hero/tip';
import { owns } from '../hero/wardrobe';
import { isAlive, system } from './system';

type Plan = RowOf<'CFG_GrowUpFund'>;
const { ADT_DressUpData } = gameProto.enum_def.ActorDataType;

const FIRST_GIFTS = rowsOf(shops, 'CFG_FirstPayGift');
const FIRST_DAYS = rowsOf(shops, 'CFG_FirstPayGiftAwards');
const OPEN_DAY_GIFTS = rowsOf(shops, 'CFG_OpenDayBuyGift');
const PLANS = rowsOf(shops, 'CFG_GrowUpFund');
const STEPS = rowsOf(shops, 'CFG_GrowUpFundAwards');
const CARDS = rowsOf(shops, 'CFG_Sponsor');
const LOOKS = rowsOf(looks, 'CFG_DressUpStar');
const ACTIVATE = 0;

/** How many steps of a plan he has done. They build on one another. */
function stepsDone(actor: Actor, plan: Plan) {
  const steps = STEPS.filter(({ id }) => id === plan.id);
  // Stops at the first step whose condition isn't met: if the first, second and fourth are met but
  // not the third, two are done. Only so can a plain count say which steps were fetched.
  const next = steps.findIndex(({ cond }) => !meets(actor, cond));
  return next < 0 ? steps : steps.slice(0, next);
}

/** Both shares of all steps that he has done, each counted by itself. */
function fetchPlan(actor: Actor, plan: Plan): void {
  const steps = stepsDone(actor, plan);
  // The property holds how many steps were fetched so far. With five done and a count of 3, the
  // slice leaves the fourth and fifth.
  const free = steps.slice(propertyOf(actor, plan.gift_flag)).flatMap(({ awards }) => awards);
  const isBought = hasOffer(actor, plan.rmb);
  // This share has its own count, which stands still until the plan is bought. Whoever buys late
  // therefore gets it for all earlier steps at once.
  const paid = isBought ? steps.slice(propertyOf(actor, plan.ex_gift_flag)).flatMap(({ exAwards }) => exAwards) : [];
  // The counts move on before anything is given, and only if there is something to give.
  if (free.length) change(actor, { [plan.gift_flag]: steps.length });
  if (paid.length) change(actor, { [plan.ex_gift_flag]: steps.length });
  give(actor, [...free, ...paid]);
}

/** A card wakes its privileges, and brings a gift and a title or a follower. */
function activate(actor: Actor, place: number): void {
  const card = CARDS[place];
  // A card works once. Payment comes last, so that one already active isn't paid for again.
  if (!card || isClaimed(actor, Prop.SponsorFlag, place) || !pay(actor, card.consume)) return;
  // For a look that he has already he gets its price.
  const isDouble = !!card.dressId && owns(actor, card.dressId);
  // The price is what the first level of the look costs; a look without such a row adds nothing.
  const price = isDouble ? (LOOKS.find(({ id, lv }) => id === card.dressId && lv === 1)?.consume ?? []) : [];
  claim(actor, Prop.SponsorFlag, [place], [...card.award, ...price]);
  // Only a look that is new to him gets a row. One that he owns keeps its level, which would
  // otherwise fall back to 1.
  if (card.dressId && !isDouble) {
    setRow(actor, ADT_DressUpData, card.dressId, 0, { lv: 1 });
    strengthen(actor);
  }
  renewPrivileges(actor);
}

// What is bought with money: gifts for the first payment and of the opening days, funds, cards.

export const firstRecharge15 = system(
  15,
  FuncId.FirstRecharge,
  {
    c_get_first_recharge_gift_6(player, { gift_idx, award_idx }) {
      const { actor } = player;
      const gift = FIRST_GIFTS.find(({ id }) => id === gift_idx);
      const day = FIRST_DAYS.find(({ id, idx }) => id === gift_idx && idx === award_idx);
      if (!gift || !day || !hasOffer(actor, gift.rmb)) return;
      if (!meets(actor, day.condition)) return tip(player, '还没到领取的日子');
      // Days count from 1 but places in the flag from 0, so day 1 is kept at place 0. A repeated
      // request does nothing.
      if (!isClaimed(actor, gift.gift_flag, day.idx - 1)) claim(actor, gift.gift_flag, [day.idx - 1], day.awards);
    },
  },
  { check: isAlive },
);
export const launchSale15 = system(
  15,
  FuncId.OpenDayBuyGift,
  {
    c_get_open_day_buy_gift_award_30({ actor }, { id }) {
      const gift = OPEN_DAY_GIFTS.find((one) => one.id === id);
      // Gift ids start at 1 like the days above, hence the place id - 1.
      if (!gift || !hasOffer(actor, gift.rmb) || isClaimed(actor, Prop.OpenDayBuyGiftFlag, id - 1)) return;
      claim(actor, Prop.OpenDayBuyGiftFlag, [id - 1], gift.awards);
    },
  },
  { check: isAlive },
);
/** They stand beside the month card as soon as one of them can pay. */
export const growthFunds15 = system(
  15,
  FuncId.Mount,
  {
    c_grow_up_award_35({ actor }, { type }) {
      const plan = PLANS.find(({ id }) => id === type);
      if (plan) fetchPlan(actor, plan);
    },
  },
  { check: isAlive },
);
export const privileges15 = system(
  15,
  FuncId.PrivilegePlan,
  {
    c_sponsor_apply_22({ actor }, { type, idx }) {
      if (type === ACTIVATE) activate(actor, idx);
    },
  },
  { check: isAlive },
);
