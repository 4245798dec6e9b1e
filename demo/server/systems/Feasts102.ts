/*
 * Keeps what a hero gains in the feast that is running (points, wishes, goods, payments and gifts)
 * and hands out the rewards for it. Requests from the page and the listeners on goods, deeds and
 * orders go through `now`, which ends an older feast before anything is added to the new one.
 * Progress lies in the hero's own record; the rankings are one contest shared by all accounts,
 * computed from those records and kept up to date by `rank`. When the week changes, `turn` swaps
 * the contest, pays the old places and lets `close` empty the records.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry, RewardList } from '../../../src/config/struct/cells';
import { isResident, roleOf } from '../../residents/cast';
import { whenOpen } from '../../tables/core/openings';
import { letterFor } from '../../tables/town/letters';
import { type Accounts, type Actor, keep, save } from '../accounts/Accounts';
import { beforeEnd } from '../accounts/heirlooms';
import { register } from '../accounts/registers';
import { watchers } from '../hero/deeds';
import { gain, spenders, witnesses } from '../hero/goods';
import { summaryOf } from '../hero/heroes';
import { write } from '../hero/mail';
import { meets } from '../hero/meets';
import { giveVouchers, priceOf, sellers } from '../hero/orders';
import type { Player } from '../hero/Player';
import { kindOf } from '../hero/pieces';
import { playerOf, tell } from '../hero/presence';
import { Ranks } from '../hero/Ranks';
import { pickByShare } from '../luck';
import { type Feast, feastOf, gainedBy, type Place, placesOf, rewardOf, themeOf, weekOf } from './feastWeeks';
import { isAlive, system } from './system';

const { AST_Loop_Act } = gameProto.enum_def.AwardShowType;
const { LAD_rune } = gameProto.enum_def.LoopActivityDef;
const { itFuWen } = gameProto.enum_def.ItemType;
const { achieve_DailyRecharge } = gameProto.enum_def.AchieveEventID;
/** What a wish adds, and how many one may make at once. */
const WISH = { points: 100, luck: 2 };
/**
 * A request for another number is refused, so nobody can make zero wishes or fewer.
 */
const TIMES = [1, 10];
/**
 * What the page may ask for as `type` in `c_loop_act_pray_award_5`; another value gets nothing.
 */
const [GOALS, BAG] = [1, 2];

/** What a hero has done in the feast of a week. Lists name what he has fetched. */
const NAME = 'feast';
/**
 * A `week` of 0 means that the record is in no feast. `close` names the fields one by one when it
 * resets them, so a new field has to be added there too, or it is carried into the next feast.
 */
const stateOf = keep(NAME, () => ({
  week: 0,
  score: 0,
  goals: [] as number[],
  wishScore: 0,
  wishGoals: [] as number[],
  /** All of it; `bags` says how much he has got something for. */
  luck: 0,
  bags: 0,
  used: 0,
  uses: [] as number[],
  yuan: 0,
  payments: [] as number[],
  /** How often he has bought a gift. */
  gifts: new Map<number, number>(),
}));
type State = ReturnType<typeof stateOf>;

// Weeks

const scoresIn = (week: number) => (actor: Actor) =>
  roleOf(actor.account.name) ? gainedBy(actor, week, 'score') : stateOf(actor).week === week ? stateOf(actor).score : 0;
/**
 * Residents get their wishes from `gainedBy`, not from a record. For others a record of another
 * week counts as 0, so old points don't appear in a new ranking. The scores above work the same
 * way.
 */
const wishesIn = (week: number) => (actor: Actor) =>
  roleOf(actor.account.name)
    ? gainedBy(actor, week, 'wish')
    : stateOf(actor).week === week
      ? stateOf(actor).wishScore
      : 0;

/**
 * With a bag for every 20 luck, 50 luck and 1 bag fetched, this gives 2 - 1 = 1.
 */
const bagsDue = ({ luck, bags }: State, { base }: Feast): number => Math.floor(luck / base.pray_award_score) - bags;

/** The steps that he has reached and not fetched. */
const due = <Step extends { readonly id: number }>(
  steps: readonly Step[],
  taken: readonly number[],
  isReached: (step: Step) => boolean,
): Step[] => steps.filter((step) => isReached(step) && !taken.includes(step.id));
/**
 * The bound itself counts as reached, here and in the lists below: with 300 points and goals at
 * 100, 300 and 500 the first two are due, less those already in `state.goals`.
 */
const goalsDue = (state: State, { goals }: Feast) => due(goals, state.goals, ({ score }) => score <= state.score);
const wishGoalsDue = (state: State, { wishGoals }: Feast) =>
  due(wishGoals, state.wishGoals, ({ score }) => score <= state.wishScore);
const usesDue = (state: State, { uses }: Feast) => due(uses, state.uses, ({ count }) => count <= state.used);
const paymentsDue = (state: State, { payments }: Feast) =>
  due(payments, state.payments, ({ money }) => money <= state.yuan);

/**
 * Copies the entries, so the amounts in the tables stay as they are. An award of 5 given 3 times
 * becomes one entry of 15.
 */
const repeat = (awards: RewardList, times: number): RewardList =>
  times > 0 ? awards.map((award) => ({ ...award, count: award.count * times })) : [];

/** Players by what they have gained in one feast. */
interface Contest {
  /**
   * With 0 there is no old feast, and `turn` pays nobody.
   */
  week: number;
  scores: Ranks;
  wishes: Ranks;
}
/** The last feast that anybody has seen: the places of those before it are paid. */
const contestIn = register((accounts): Contest => {
  const all = accounts.actors.filter(({ memory }) => memory.has(NAME));
  const week = all.reduce((last, one) => Math.max(last, stateOf(one).week), 0);
  // Only records of that week with something gained get in. A hero at 0 has no place, just as
  // `rank` enters nobody at 0.
  const ranksBy = (what: 'score' | 'wishScore'): Ranks =>
    new Ranks(
      all.filter((one) => stateOf(one).week === week && stateOf(one)[what]).map((one) => [one.id, stateOf(one)[what]]),
    );
  return { week, scores: ranksBy('score'), wishes: ranksBy('wishScore') };
});
/** He has gained something. */
function rank(actor: Actor, { score, wishScore }: State): void {
  // Passes on totals, not the gain, so the state has to be raised before this is called. Callers
  // have been through `now`, so the contest is already that of the running week.
  const { scores, wishes } = contestIn(actor.account.accounts);
  if (score) scores.set(actor.id, score);
  if (wishScore) wishes.set(actor.id, wishScore);
}
// The rankings hold ids, not actors: his would stay in them if it weren't taken out here.
beforeEnd((actor) => {
  const { scores, wishes } = contestIn(actor.account.accounts);
  for (const ranks of [scores, wishes]) ranks.delete(actor.id);
});
/**
 * The week comes from the contest and not from `weekOf`, so that `turn` can still ask for the
 * places of a feast that is over.
 */
function placesIn(accounts: Accounts, { week, scores, wishes }: Contest, what: 'scores' | 'wishes'): Place[] {
  const { bands, wishBands } = feastOf(week)!;
  return what === 'scores'
    ? placesOf(accounts, scores, bands, scoresIn(week))
    : placesOf(accounts, wishes, wishBands, wishesIn(week));
}

/** His feast is over: he gets what his places bring, and what he has left lying. Luck stays for the next. */
function close(actor: Actor, place = 0, wishPlace = 0): void {
  const state = stateOf(actor);
  const feast = feastOf(state.week)!;
  const { base, bands, wishBands } = feast;
  // Collected before the reset below, which clears the very numbers that decide what is due.
  const steps = [
    ...goalsDue(state, feast),
    ...wishGoalsDue(state, feast),
    ...usesDue(state, feast),
    ...paymentsDue(state, feast),
  ];
  const bags = bagsDue(state, feast);
  const left = [...steps.flatMap(({ awards }) => awards), ...repeat(base.pray_awards, bags)];
  // Takes off the luck that bags have used up. At 20 a bag, 50 luck with 1 bag fetched and 1 due
  // leaves 50 - 2 * 20 = 10, which fits with `bags` starting again at 0.
  const luck = state.luck - (state.bags + bags) * base.pray_award_score;
  // With `week` at 0, `now` doesn't close the same feast again for somebody whom `turn` has
  // already paid.
  Object.assign(state, { week: 0, score: 0, goals: [], wishScore: 0, wishGoals: [], luck, bags: 0 });
  Object.assign(state, { used: 0, uses: [], yuan: 0, payments: [], gifts: new Map() });
  // Place 0 means none and brings no letter.
  if (place) write(actor, { ...letterFor('feast', base.act_name, place), items: rewardOf(bands, place) });
  if (wishPlace) write(actor, { ...letterFor('feastWish', wishPlace), items: rewardOf(wishBands, wishPlace) });
  if (left.length) write(actor, { ...letterFor('left', base.act_name), items: left });
}

/** The first to notice a new week pays the places of the old one, also to those who are away. Others end it when they come. */
function turn(accounts: Accounts): void {
  const contest = contestIn(accounts);
  // A copy, because the shared contest is overwritten below while the old rankings are still
  // needed.
  const over = { ...contest };
  if (over.week === weekOf()) return;
  // Changes the shared object itself, so that the next call sees the new week and returns above.
  // Without this the places would be paid again.
  Object.assign(contest, { week: weekOf(), scores: new Ranks(), wishes: new Ranks() });
  if (!over.week) return;
  // Both lists have to be ready before the first `close`: it sets the hero's `week` to 0, and from
  // then on his score for the old week is read as 0.
  const [places, wishPlaces] = [placesIn(accounts, over, 'scores'), placesIn(accounts, over, 'wishes')];
  // The set lets somebody with a place in both rankings be closed once, with both places together.
  // Residents fill places but are sent nothing.
  for (const actor of new Set([...places, ...wishPlaces].map((one) => one.actor)))
    if (!isResident(actor)) close(actor, rankOf(places, actor), rankOf(wishPlaces, actor));
}

/** What he does in the feast that runs now, if there is one and he knows of it. */
function now(actor: Actor): { readonly state: State; readonly feast: Feast } | null {
  const feast = feastOf(weekOf());
  if (!feast || !meets(actor, whenOpen(FuncId.CycleAct))) return null;
  // Has to come before the hero's own week is looked at. `turn` closes those who have places and
  // gives them their prizes; the `close` below knows of no places, so a winner who got there first
  // would lose his.
  turn(actor.account.accounts);
  const state = stateOf(actor);
  if (state.week !== weekOf()) {
    if (state.week) close(actor);
    state.week = weekOf();
    // Together with what others have got for the old one: nobody pays them again after a crash.
    save(actor);
    // It may have opened to him just now: his page counts only the gifts that it knows.
    tellGifts(actor, state, feast);
  }
  return { state, feast };
}

// What he is told

const flags = (steps: readonly { readonly id: number }[], taken: readonly number[]): number[] =>
  steps.map(({ id }) => (taken.includes(id) ? 1 : 0));
const listOf = (places: readonly Place[]) =>
  places.map(({ actor, rank, score }) => ({ rank, score, info: summaryOf(actor) }));
/**
 * 0 if he has no place, which `close` takes as no prize.
 */
const rankOf = (places: readonly Place[], actor: Actor): number => places.find((one) => one.actor === actor)?.rank ?? 0;

function tellRanks(actor: Actor): void {
  const { state, feast } = now(actor) ?? {};
  if (!state || !feast || !playerOf(actor)) return;
  const { accounts } = actor.account;
  const places = placesIn(accounts, contestIn(accounts), 'scores');
  // `reach` has one flag for each goal in table order: of goals 1, 2 and 3 with only 2 fetched it
  // is 0, 1, 0. A goal that is reached but not fetched is still 0.
  const own = { rank: rankOf(places, actor), score: state.score, reach: flags(feast.goals, state.goals) };
  tell(actor, gameProto.s_loop_act_rank_2, { ...own, list: listOf(places) });
}
function tellWishes(actor: Actor): void {
  const { state, feast } = now(actor) ?? {};
  if (!state || !feast) return;
  const { accounts } = actor.account;
  const places = placesIn(accounts, contestIn(accounts), 'wishes');
  const own = { rank: rankOf(places, actor), score: state.wishScore, reach: flags(feast.wishGoals, state.wishGoals) };
  // Sends all his luck and the bags already fetched, not the number that is due.
  tell(actor, gameProto.s_loop_act_pray_4, { ...own, luck: state.luck, luck_award: state.bags, list: listOf(places) });
}
const tellUses = (actor: Actor, { used, uses }: State, feast: Feast): void =>
  tell(actor, gameProto.s_loop_act_consume_8, { count: used, list: flags(feast.uses, uses) });
const tellPayments = (actor: Actor, { yuan, payments }: State, feast: Feast): void =>
  tell(actor, gameProto.s_loop_act_recharge_10, { money: yuan, list: flags(feast.payments, payments) });

function tellGifts(actor: Actor, { gifts }: State, feast: Feast): void {
  // Gifts that he hasn't bought are listed too, with 0.
  const list = feast.gifts.map(({ id }) => ({ id, buyCount: gifts.get(id) ?? 0 }));
  tell(actor, gameProto.s_loop_act_gift_6, { list });
}

/** The theme comes first: the lists are as long as its tables. */
function tellAll({ actor }: Player): void {
  const { state, feast } = now(actor) ?? {};
  // Told even if `now` finds no feast for him; the lists below are not.
  tell(actor, gameProto.s_loop_act_id_1, { act_id: themeOf(weekOf()) });
  if (!state || !feast) return;
  tellRanks(actor);
  tellWishes(actor);
  tellGifts(actor, state, feast);
  tellUses(actor, state, feast);
  tellPayments(actor, state, feast);
}

function pay(actor: Actor, awards: RewardList, show_type = 0): void {
  gain(actor, awards);
  tell(actor, gameProto.s_common_show_awards_7, { awards, show_type });
}

// What counts

/** Runes are never used up: in their feast those count that somebody finds, whichever they are. */
const isRune = ({ type, id }: CostEntry): boolean => type === Prop.Item && kindOf(id) === itFuWen;
/**
 * The first entry of the list, which is also the one that `add` counts as used. Any rune found is
 * reported as this one, so that it matches there whatever its own id is.
 */
const [RUNE] = feastOf(LAD_rune)!.base.consume_item_list_show;

function add(actor: Actor, goods: CostEntry): void {
  // Has to precede the lookup below, which takes it for granted that there is a feast.
  if (!playerOf(actor) || weekOf() < 1) return;
  const is = (one: { readonly type: number; readonly id: number }) => one.type === goods.type && one.id === goods.id;
  const { base } = feastOf(weekOf())!;
  const scored = base.rank_item_list_show.find(is);
  // Only the first entry counts towards the uses, while each entry of the rank list can bring
  // points. Goods may do either or both.
  const isCounted = base.consume_item_list_show.slice(0, 1).some(is);
  if (!scored && !isCounted) return;
  const { state, feast } = now(actor) ?? {};
  if (!state || !feast) return;
  if (isCounted) {
    state.used += goods.count;
    tellUses(actor, state, feast);
  }
  // Taken before the points are added, to notice a goal being crossed: from 480, 10 pieces at 3
  // points make 510, so a goal at 500 becomes due and the ranks are told.
  const before = goalsDue(state, feast).length;
  state.score += (scored?.score ?? 0) * goods.count;
  rank(actor, state);
  // The page asks for the ranks when it opens. Until then only a prize is worth a word.
  if (goalsDue(state, feast).length > before) tellRanks(actor);
}
// Runes are left out because they count when they are found, in the listener below.
spenders.push((actor, goods) => {
  if (!isRune(goods)) add(actor, goods);
});
witnesses.push((actor, rewards, times) => {
  // `rewards` holds what one round brings, so the count is multiplied: 2 runes found 5 times add
  // 10.
  for (const one of rewards) if (isRune(one)) add(actor, { ...RUNE!, count: one.count * times });
});
watchers.push((actor, event, _, yuan) => {
  // The event is tested first, so that other deeds don't set off `now`, which can end a feast.
  const { state, feast } = (event === achieve_DailyRecharge && now(actor)) || {};
  if (!state || !feast) return;
  state.yuan += yuan;
  tellPayments(actor, state, feast);
});

/**
 * Checks nothing itself: the limit of the gift and its payment are up to the callers, one for
 * goods and one for yuan.
 */
function hand(actor: Actor, state: State, { id, awards }: Feast['gifts'][number]): void {
  const buyCount = (state.gifts.get(id) ?? 0) + 1;
  state.gifts.set(id, buyCount);
  tell(actor, gameProto.s_loop_act_gfit_update_7, { data: { id, buyCount } });
  pay(actor, awards);
}
/**
 * Offers outside this set are ignored by the seller below. Gifts that cost no yuan can put an
 * empty price in it, hence the test of `offer` itself.
 */
const GIFTS_FOR_YUAN = new Set(feastOf(1)!.gifts.map(({ rmb }) => rmb));
/** What was paid for when the stall had just closed, or once too often, comes back as vouchers. */
sellers.push((actor, offer) => {
  if (!offer || !GIFTS_FOR_YUAN.has(offer)) return;
  const { state, feast } = now(actor) ?? {};
  const gift = feast?.gifts.find(({ rmb }) => rmb === offer);
  if (state && gift && (state.gifts.get(gift.id) ?? 0) < gift.count) hand(actor, state, gift);
  else giveVouchers(actor, priceOf(offer)!);
});

/** Feasts that return: their ranks, wishes and gifts. */
export const feasts102 = system(
  102,
  FuncId.CycleAct,
  {
    c_loop_act_rank_1: ({ actor }) => tellRanks(actor),
    c_loop_act_rank_award_2({ actor }, { index }) {
      const { state, feast } = now(actor) ?? {};
      const goal = state && goalsDue(state, feast!).find(({ id }) => id === index);
      if (!goal) return;
      // Entered as fetched before the awards go out: a second request for the same goal finds
      // nothing due.
      state.goals.push(index);
      tell(actor, gameProto.s_loop_act_reach_3, { state: 1, index });
      pay(actor, goal.awards);
    },

    c_loop_act_pray_3: ({ actor }) => tellWishes(actor),
    c_loop_act_pray_search_4(player, { count }) {
      const { actor } = player;
      const { state, feast } = now(actor) ?? {};
      // Paying stands last because it takes the price; nothing may refuse the wish after it.
      if (!state || !feast || !TIMES.includes(count) || !player.pay(feast.base.pray_consume, count)) return;
      const awards = Array.from({ length: count }, () => pickByShare(feast.wishes, ({ weight }) => weight).award);
      // Ten wishes make 1000 points and 20 luck. Both are added before `tellWishes`, which sends
      // them.
      state.wishScore += WISH.points * count;
      rank(actor, state);
      state.luck += WISH.luck * count;
      tellWishes(actor);
      pay(actor, awards, AST_Loop_Act);
    },
    /** All steps that he has reached come at once. */
    c_loop_act_pray_award_5({ actor }, { type }) {
      const { state, feast } = now(actor) ?? {};
      if (!state || !feast) return;
      const goals = type === GOALS ? wishGoalsDue(state, feast) : [];
      // One bag for each request: whoever has 3 due has to ask three times.
      const bags = type === BAG ? Math.min(1, bagsDue(state, feast)) : 0;
      if (!goals.length && bags < 1) return;
      state.wishGoals.push(...goals.map(({ id }) => id));
      state.bags += bags;
      const reach = flags(feast.wishGoals, state.wishGoals);
      tell(actor, gameProto.s_loop_act_pray_award_5, { luck_award: state.bags, reach });
      pay(actor, [...goals.flatMap(({ awards }) => awards), ...repeat(feast.base.pray_awards, bags)], AST_Loop_Act);
    },

    c_loop_act_gift_6(player, { id }) {
      const { state, feast } = now(player.actor) ?? {};
      const gift = feast?.gifts.find((one) => one.id === id);
      // Gifts with a price in yuan are refused here; they are handed out when their order is paid.
      if (!state || !gift || gift.rmb || (state.gifts.get(id) ?? 0) >= gift.count) return;
      if (meets(player.actor, gift.cond) && player.pay(gift.consume)) hand(player.actor, state, gift);
    },
    c_loop_act_consume_7({ actor }, { id }) {
      const { state, feast } = now(actor) ?? {};
      // An id that is unknown, not reached or already fetched finds no step, and the request ends
      // without an answer.
      const step = state && usesDue(state, feast!).find((one) => one.id === id);
      if (!step) return;
      state.uses.push(id);
      tell(actor, gameProto.s_loop_act_consume_update_9, { id, state: 1 });
      pay(actor, step.awards);
    },
    // Goes by the yuan that the watcher above has added up in this feast.
    c_loop_act_recharge_8({ actor }, { id }) {
      const { state, feast } = now(actor) ?? {};
      const step = state && paymentsDue(state, feast!).find((one) => one.id === id);
      if (!step) return;
      state.payments.push(id);
      tell(actor, gameProto.s_loop_act_charge_update_11, { id, state: 1 });
      pay(actor, step.awards);
    },
  },
  { check: isAlive, enter: tellAll, hour: tellAll },
);
