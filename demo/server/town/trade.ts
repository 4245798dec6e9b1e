/*
 * Keeps a market going with residents as sellers and bidders. Once a minute `trade` fills the
 * purse they pay from, replaces wares that ended without a bid, and then goes through the offers,
 * placing the bids that are due. Who bids, how much he would pay and when are drawn from the thing
 * and its listing through `chance`, while new wares and their prices come from Math.random. A
 * player's lead is contested at most once per listing.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isClosed } from '../../../src/config/newCfg/equipment/auctionPrice';
import { accountOf, CAST, isResident, type Role, rule, TEMPERS } from '../../residents/cast';
import { relicId } from '../../tables/items/armour';
import { TIMES } from '../../tables/town/rules';
import { type Accounts, type Actor, keep, save } from '../accounts/Accounts';
import { dayOf, serverSeconds } from '../clock';
import { bagOf, bagsOf, type Item } from '../hero/bags';
import { propertyOf } from '../hero/body';
import {
  BUY_OUT,
  bid,
  bring,
  isOffered,
  leastBid,
  listingsOf,
  move,
  type Offer,
  offer,
  offersIn,
  takeBack,
  walletOf,
  worthOf,
} from '../hero/market';
import { kindOf, rolled } from '../hero/pieces';
import { chance } from '../hero/residents';
import { wornOf } from '../hero/worn';
import { inTurns } from '../inTurns';
import { pick } from '../luck';
import type { Town } from './Town';

// Residents are the market of whoever plays alone: they sell relics, and buy some of his from a purse that fills each day.

const { itRelic1, itRelic6 } = gameProto.enum_def.ItemType;
const { enBag_Relic } = gameProto.enum_def.BagType;
const MINUTE = 60;
const LAST_MINUTES = 10 * MINUTE;

/**
 * A share of 0 gives the least and 1 the most: between([10, 60], 0.5) is 35.
 */
const between = ([least, most]: readonly [number, number], share: number): number => least + share * (most - least);

// The purse

const MONEY = [
  [Prop.StarCoin, rule('stars')],
  [Prop.Doamin, rule('diamonds')],
] as const;
/**
 * Day 0 means that the purse has never been filled.
 */
const purseOf = keep('purse', () => ({ day: 0 }));

/**
 * The first time it is filled to the top, later by one day's income, however many days have
 * passed. With an income of 100 and a top of 500, a purse of 450 gets 50. One that is already
 * above the top gets nothing and loses nothing.
 */
function fillPurse(treasurer: Actor, day: number): void {
  const purse = purseOf(treasurer);
  if (purse.day === day) return;
  for (const [money, [income, most]] of MONEY) {
    const room = Math.max(0, most - propertyOf(treasurer, money));
    move(treasurer, money, purse.day ? Math.min(income, room) : room);
  }
  purse.day = day;
  save(treasurer);
}

// What they sell

const [SHELVES, DEAR] = rule('market');
const SECOND_STEP = 45;
const [LOWEST_GRADE, HIGHEST_GRADE] = [4, 8];
const DIAMONDS = 0.3;

function make(level: number): Omit<Item, 'series'> {
  const kind = itRelic1 + Math.floor(Math.random() * (itRelic6 - itRelic1 + 1));
  // At level 40 this is 4.5 to 6.5, so grade 5 or 6. At level 1 it can come out as 3, which the
  // next line lifts to 4.
  const grade = Math.round(2.5 + level / 20 + 2 * Math.random());
  const quality = Math.min(HIGHEST_GRADE, Math.max(LOWEST_GRADE, grade));
  const id = relicId(kind, level < SECOND_STEP ? 0 : 1);
  // The floor gives -2 to 3, so half of the things have no refined_exp, and 1, 2 and 3 are equally
  // likely.
  return { id, count: 1, ...rolled({ id, quality }), refined_exp: Math.max(0, Math.floor(6 * Math.random()) - 2) };
}

/** Dearer than anybody here would pay for it again. */
function ask(item: Item): Parameters<typeof offer>[2] {
  const currency = Math.random() < DIAMONDS ? 1 : 0;
  const usual = worthOf(item)[currency]!;
  // With a DEAR of 100, a usual worth of 1000 and 0.5 from each roll, start is 1200 and final
  // 1650. Final never exceeds three times the worth.
  const start = Math.ceil((usual * (DEAR + 40 * Math.random())) / 100);
  return { currency, start, final: Math.min(3 * usual, Math.ceil(start * (1.25 + 0.25 * Math.random()))) };
}

/**
 * Undefined if the role has no account or the account has no actor, as on a server without
 * residents.
 */
const actorOf = (accounts: Accounts, role: Role): Actor | undefined => accounts.find(accountOf(role))?.actors[0];

/** Full shelves, with things for heroes of such a level. */
export function restock(accounts: Accounts, level: number): void {
  if (!actorOf(accounts, CAST[0]!)) return;
  const now = serverSeconds();
  const sellers = CAST.flatMap((role) => actorOf(accounts, role) ?? []);
  const theirs = sellers.flatMap((seller) => listingsOf(seller).map((listing) => ({ seller, listing })));
  // A listing that has ended with a leader is not taken back here, and it still fills its shelf in
  // the count below.
  const old = theirs.filter(({ listing }) => !listing.leader && listing.ends <= now);
  for (const { seller, listing } of old) takeBack(seller, listing.item.series);
  for (let n = theirs.length - old.length; n < SHELVES; n++) {
    const seller = actorOf(accounts, pick(CAST))!;
    // What nobody wanted, or he bought himself, he has used up.
    bagsOf(seller).bags.delete(enBag_Relic);
    const thing = bring(seller, make(level));
    // Backdated by up to 80% of the listing time, so that wares made in one go don't all begin
    // together.
    const since = now - Math.floor(0.8 * Math.random() * TIMES.auction.listing);
    // The bag was emptied before the new thing came in, so the first one in it is the thing being
    // offered.
    offer(seller, thing, ask(bagOf(seller, enBag_Relic)[0]!), since);
  }
}

// What they buy

/** A thing is worth the same to them whenever it is offered. */
const signOf = ({ id, quality, strong, refined_exp, attr = [] }: Item): string =>
  [id, quality, strong, refined_exp, ...attr.map(({ value }) => value)].join();
/**
 * Must not be empty: `admirers` takes its first role from here and reads its id at once.
 */
const TRADERS = CAST.filter(({ temper }) => temper === 'trader');

/** Three who look at it, a trader first, and what each would pay. */
function admirers({ listing: { item, money } }: Offer): readonly { readonly role: Role; readonly most: number }[] {
  const sign = signOf(item);
  const usual = worthOf(item)[money === Prop.Doamin ? 1 : 0]!;
  // The index is part of the draw, so the two draws from the whole cast are separate, though they
  // may hit the same role.
  return [TRADERS, CAST, CAST].map((list, i) => {
    const role = list[Math.floor(chance('admirer', sign, i) * list.length)]!;
    const taste = 0.85 + 0.15 * chance('taste', role.id, sign);
    // With a usual worth of 1000, pays at 80 and a taste of 0.925, he would go up to 740.
    return { role, most: (usual * TEMPERS.get(role.temper)!.pays * taste) / 100 };
  });
}

/**
 * Compares with what he wears of the same kind, by the first worth whatever money the listing
 * asks. With nothing of that kind on, he needs it.
 */
function needs(actor: Actor, item: Item): boolean {
  const worn = [...wornOf(actor).pieces.values()].find(({ id }) => kindOf(id) === kindOf(item.id));
  return !worn || worthOf(item)[0]! > worthOf(worn)[0]!;
}

/** Whether one of them may take the lead from this player: once, in good time, and nothing that he needs. */
function mayContest(player: Actor, { listing }: Offer, at: number): boolean {
  const { isContested, ends, item, final } = listing;
  // LAST_MINUTES is 600 seconds: a listing that ends at 10000 can be contested up to 9399.
  return !isContested && at < ends - LAST_MINUTES && leastBid(listing) < final && !needs(player, item);
}

/** The next of them bids, if it is time. */
function bidNext(accounts: Accounts, found: Offer, now: number): boolean {
  const { seller, listing } = found;
  const { item, final, since, bidAt, leader, price } = listing;
  const isFirst = !leader;
  const share = chance('when', signOf(item), since, price);
  // The draw depends on thing, start and price, so asking again before the next bid gives the same
  // moment. A later bid waits 10 to 60 minutes after the last one, and a share of 0.5 makes that
  // 2100 seconds.
  const at = (isFirst ? since : bidAt) + Math.floor(between(isFirst ? rule('buy') : [10, 60], share) * MINUTE);
  if (at > now || at >= listing.ends || isClosed(listing.price, listing.final)) return false;
  const ahead = accounts.actorOf(leader);
  const rival = ahead && !isResident(ahead) ? ahead : null;
  // Residents don't bid on each other's wares unless a player leads there.
  if (rival ? !mayContest(rival, found, at) : isResident(seller)) return false;
  const least = leastBid(listing);
  const next = admirers(found).find(({ role, most }) => {
    const who = actorOf(accounts, role);
    // Neither the seller nor the leader may bid. On a resident's own ware the limit of what he
    // would pay doesn't count, as the bid is only there to contest the player.
    return who && who !== seller && who.id !== leader && (isResident(seller) || most >= least);
  });
  if (!next) return false;
  const isBargain = !rival && next.most >= final;
  // A truthy answer means that the bid was refused. Returning false then ends the loop in `trade`,
  // which would otherwise try the same bid forever.
  if (bid(actorOf(accounts, next.role)!, found, isBargain ? BUY_OUT : least, at)) return false;
  if (rival) listing.isContested = true;
  return true;
}

/**
 * Held weakly, so that a town that is gone isn't kept alive by its entry.
 */
const visits = new WeakMap<Town, number>();
/** Once a minute while somebody plays. What they missed meanwhile they do at once. */
export function trade(town: Town, now: number): void {
  const { server, players, residents } = town;
  const { accounts } = server;
  const at = serverSeconds(now);
  const minute = Math.floor(at / MINUTE);
  if (visits.get(town) === minute) return;
  visits.set(town, minute);
  fillPurse(walletOf(residents[0]!.actor), dayOf(at));
  const [one] = players;
  // Wares follow the level of the first player alone. With no player the shelves stay as they are.
  if (one) restock(accounts, propertyOf(one.actor, Prop.CREATURE_LEVEL));
  void inTurns('A bid', offersIn(accounts), (found) => {
    // Bids carry the time when they were due, not the present one, so a listing can get several in
    // one visit. It ends as soon as the next isn't due or nobody can make it.
    while (isOffered(found) && !found.listing.isOver && bidNext(accounts, found, at));
  });
}
