import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isClosed, priceLimits, priceRows, raiseStep } from '../../../src/config/newCfg/equipment/auctionPrice';
import { accountOf, CAST, isResident } from '../../residents/cast';
import { rowsOf, rulesIn } from '../../tables/table';
import { tables } from '../../tables/tables';
import { TIMES } from '../../tables/town/rules';
import { type Accounts, type Actor, keep, save } from '../accounts/Accounts';
import { heirloom } from '../accounts/heirlooms';
import { register } from '../accounts/registers';
import { joinFrame, writeFrame } from '../accounts/writeFrame';
import { serverSeconds } from '../clock';
import { inTurns } from '../inTurns';
import { bagOf, bagsOf, type Item, isSame, type Series } from './bags';
import { propertyOf } from './body';
import type { Player } from './Player';
import { bagTypeOf, findItem, layPiece, roomIn, setCount } from './piles';
import { change, partsOf, playersOf, tellList } from './presence';
import { tipTo } from './tip';

// What heroes sell each other. Neither things nor money are paid or gained here, they only change hands: nobody shall fill
// his feasts by bidding in circles.

const { Acution_Holding, Acution_Fail } = gameProto.AuctionState;
const { Acution_BidReturn, Acution_SellDone, Acution_BuyDone, Acution_Return } = gameProto.AuctionRecordType;
const { enBag_Relic } = gameProto.enum_def.BagType;

const RULES = rulesIn(tables, 'CFG_AuctionBase');
const PRICES = new Map(rowsOf(tables, 'CFG_AuctionPrice').map(({ id, price }) => [id, price]));
const LEVELS = new Map(rowsOf(tables, 'CFG_Item_Int').map(({ id, conds }) => [id, conds?.[0]?.value ?? 0]));
const CURRENCIES: Readonly<Record<number, string>> = { [Prop.StarCoin]: '星币', [Prop.Doamin]: '钻石' };

export const BUY_OUT = -1;
const TAX = 0.1;
const RECORD_SECONDS = 7 * 86_400;
/** So many records of what he has fetched are kept: his page shows no more. */
const MOST_FETCHED = 50;
/** After a pause the residents come first: what they would have bid meanwhile counts. */
const GRACE_SECONDS = 3;

export interface Terms {
  /** Place of the currency. */
  readonly currency: number;
  readonly start: number;
  readonly final: number;
}

export interface Listing {
  /** Its key is that of the listing: nothing else on the market has it. */
  readonly item: Item;
  readonly money: Prop;
  /** The start price, or the highest bid. That lies here until it is overtaken. */
  price: number;
  readonly final: number;
  readonly since: number;
  readonly ends: number;
  isOver: boolean;
  /** Whose bid is the highest; 0 for nobody. */
  leader: number;
  bidders: readonly number[];
  bidAt: number;
  /** A resident has already taken the lead from a player. */
  isContested: boolean;
}
export interface Offer {
  readonly seller: Actor;
  readonly listing: Listing;
}

/** What has come of an offer or a bid. The thing or the money lies here until he fetches it. */
interface Trade {
  readonly id: number;
  readonly type: gameProto.AuctionRecordType;
  readonly about: Pick<Item, 'id' | 'quality' | 'strong'>;
  readonly item: Item | null;
  readonly money: Prop;
  readonly price: number;
  readonly at: number;
  readonly isBuyOut: boolean;
  readonly isFetched: boolean;
}
export const tradesOf = keep('trades', () => ({ last: 0, list: [] as readonly Trade[] }));

/** With a seller who is deleted his offers end, and whoever leads gets his money back. */
const stalls = heirloom<{ listings: readonly Listing[] }>('stall', ({ listings }, seller) => {
  const { accounts } = seller.account;
  renew(accounts);
  for (const listing of listings) {
    offers(accounts).delete(listing);
    const leader = accounts.actorOf(listing.leader);
    if (leader) {
      note(leader, Acution_BidReturn, listing);
      save(leader, walletOf(leader));
    }
    shout(accounts, gameProto.s_send_auction_delete_23, listing);
  }
  return null;
});

export const listingsOf = (actor: Actor): readonly Listing[] => stalls.of(actor)?.listings ?? [];
const offers = register(
  (accounts): Map<Listing, Offer> =>
    new Map(
      [...stalls.keepers(accounts)].flatMap((seller) =>
        listingsOf(seller).map((listing) => [listing, { seller, listing }] as const),
      ),
    ),
);
export const offersIn = (accounts: Accounts): readonly Offer[] => [...offers(accounts).values()];
export const isOffered = ({ seller, listing }: Offer): boolean => offers(seller.account.accounts).has(listing);
function setListings(seller: Actor, listings: readonly Listing[]): void {
  const { accounts } = seller.account;
  const all = offers(accounts);
  renew(accounts);
  for (const listing of listingsOf(seller)) all.delete(listing);
  for (const listing of listings) all.set(listing, { seller, listing });
  if (listings.length) stalls.give(seller, { listings });
  else stalls.drop(seller);
}
export const findOffer = (accounts: Accounts, key: Series | null): Offer | undefined =>
  key ? offersIn(accounts).find(({ listing }) => isSame(listing.item.series, key)) : undefined;

/** The usual price, in star coins and in diamonds. */
export function worthOf({ id, quality = 0, refined_exp = 0, strong = 0 }: Item): readonly number[] {
  const rows = priceRows(LEVELS.get(id) ?? 0, quality, refined_exp, strong);
  return RULES.money_type.map((_, place) => rows.reduce((sum, row) => sum + (PRICES.get(row)?.[place] ?? 0), 0));
}
/** The least that somebody can bid now. */
export const leastBid = ({ leader, price, final }: Listing): number =>
  leader ? price + Math.max(1, raiseStep(final)) : price;

// Money

const TREASURER = accountOf(CAST.find(({ temper }) => temper === 'trader')!);
/** The residents have one purse together. It lies with a trader. */
export const walletOf = (actor: Actor): Actor =>
  (isResident(actor) && actor.account.accounts.find(TREASURER)?.actors[0]) || actor;
export function move(actor: Actor, money: Prop, sum: number): void {
  const wallet = walletOf(actor);
  change(wallet, { [money]: propertyOf(wallet, money) + sum });
}

// What everybody is told

const viewOf = (viewer: number, { seller, listing }: Offer): Fields<gameProto.auction_item_data> => ({
  item: listing.item,
  base: {
    status: listing.isOver ? Acution_Fail : Acution_Holding,
    money_type: listing.money,
    cur_price: listing.price,
    final_price: listing.final,
    limit_time: listing.ends,
  },
  is_owner: seller.id === viewer,
  has_bid: listing.bidders.includes(viewer),
  is_highest_bidder: listing.leader === viewer,
  has_any_bid: !!listing.leader,
});

/** Offers as they look to whoever has nothing to do with them. */
const written = new WeakMap<Listing, Uint8Array>();
const STRANGER = -1;
function write(viewer: number, offer: Offer): Uint8Array {
  const { seller, listing } = offer;
  const isHis = seller.id === viewer || listing.bidders.includes(viewer);
  const known = isHis ? null : written.get(listing);
  if (known) return known;
  const bytes = gameProto.s_send_auction_item_20.encode({ items: [viewOf(viewer, offer)] }).finish();
  if (!isHis) written.set(listing, bytes);
  return bytes;
}
const sheetFor = (viewer: number, offers: readonly Offer[]): Uint8Array =>
  joinFrame(
    gameProto.s_send_auction_item_20,
    offers.map((offer) => write(viewer, offer)),
  );
/** What is over is seen only by whoever has offered it. */
const marketFor = (viewer: number, offers: readonly Offer[]): Uint8Array =>
  sheetFor(
    viewer,
    offers.filter(({ seller, listing }) => !listing.isOver || seller.id === viewer),
  );

interface Sheet {
  readonly offers: readonly Offer[];
  /** Who offers one of them, or bids. For all others the frame is ready. */
  readonly concerned: ReadonlySet<number>;
  readonly frame: Uint8Array;
}
/** The whole market, until an offer comes, changes or goes. */
const sheets = new WeakMap<Accounts, readonly Sheet[]>();
/** However much changes at once, it is ready again a moment later, before the next one asks. */
function renew(accounts: Accounts): void {
  if (sheets.delete(accounts)) setTimeout(() => sheetsOf(accounts), 1000).unref();
}
function sheetsOf(accounts: Accounts): readonly Sheet[] {
  const known = sheets.get(accounts);
  if (known) return known;
  const parts = [...partsOf(offersIn(accounts), (offer) => write(STRANGER, offer).length)];
  const all = parts.map((offers) => ({
    offers,
    concerned: new Set(offers.flatMap(({ seller, listing }) => [seller.id, ...listing.bidders])),
    frame: marketFor(STRANGER, offers),
  }));
  sheets.set(accounts, all);
  return all;
}
// It is ready before the first one asks.
register(sheetsOf);

/** Who has seen the whole market. A page takes what it hears first for all that is there, and makes news of the rest. */
const visitors = new WeakSet<Player>();
const visitorsOf = (accounts: Accounts): readonly Player[] =>
  playersOf(accounts).filter((player) => visitors.has(player));

/** Everybody learns what has come of an offer. */
function show(offer: Offer): void {
  const { accounts } = offer.seller.account;
  written.delete(offer.listing);
  renew(accounts);
  for (const player of visitorsOf(accounts)) player.post(sheetFor(player.actor.id, [offer]));
}
function shout(
  accounts: Accounts,
  type: typeof gameProto.s_send_auction_cancel_21 | typeof gameProto.s_send_auction_delete_23,
  { item: { series } }: Listing,
): void {
  const frame = writeFrame(new type({ series }));
  for (const player of visitorsOf(accounts)) player.post(frame);
}
/** All that is on sale, and what of his own is over. */
export function tellMarket(player: Player): void {
  const { id, account } = player.actor;
  visitors.add(player);
  for (const { offers, concerned, frame } of sheetsOf(account.accounts))
    player.post(concerned.has(id) ? marketFor(id, offers) : frame);
}

export function tellTrades(actor: Actor, list = tradesOf(actor).list): void {
  const records = list.map(({ id, type, about, item, money, price, at, isBuyOut, isFetched }) => ({
    ...{ record_id: id, record_type: type, money_type: money, price, happen_time: at, is_buyout: isBuyOut },
    ...{ item_id: about.id, item_quality: about.quality ?? 0, item_strong: about.strong ?? 0, received: isFetched },
    ...(item && { item_data: item }),
  }));
  tellList(actor, gameProto.s_send_auction_record_22, 'records', records);
}

// What changes hands

/** In the bag it gets a key of its owner's. */
function lay(actor: Actor, item: Item): void {
  const series = { time: serverSeconds(), series: ++bagsOf(actor).lastSeries, server: actor.server };
  layPiece(actor, { ...item, series });
}
const hasRoom = (actor: Actor, { id }: Item): boolean => roomIn(actor, bagTypeOf(id)) > 0;

function note(
  actor: Actor,
  type: gameProto.AuctionRecordType,
  { item, money, price }: Pick<Listing, 'item' | 'money' | 'price'>,
  { at = serverSeconds(), isBuyOut = false } = {},
): void {
  const isThing = type === Acution_BuyDone || type === Acution_Return;
  // Residents look into no records.
  if (isResident(actor)) return isThing ? lay(actor, item) : move(actor, money, price);
  const trades = tradesOf(actor);
  const { id, quality = 0, strong = 0 } = item;
  const trade = {
    ...{ id: ++trades.last, type, about: { id, quality, strong }, item: isThing ? item : null },
    ...{ money, price, at, isBuyOut, isFetched: false },
  };
  const isRecent = (one: Trade): boolean => one.isFetched && one.at > serverSeconds() - RECORD_SECONDS;
  const fetched = trades.list.filter(isRecent).slice(-MOST_FETCHED);
  trades.list = [...trades.list.filter((one) => !one.isFetched || fetched.includes(one)), trade];
  tellTrades(actor, [trade]);
}

/** Which of them he can't have yet is told in a word; '' if he got all. */
export function fetchTrades(actor: Actor, id: number): string {
  const trades = tradesOf(actor);
  const due = trades.list.filter((trade) => !trade.isFetched && (id === -1 || trade.id === id));
  if (!due.length) return '没有物品可领取!';
  const fetched = new Map<Trade, Trade>();
  for (const trade of due) {
    const { type, item, money, price } = trade;
    if (item && !hasRoom(actor, item)) continue;
    if (item) lay(actor, item);
    else if (type === Acution_BidReturn || type === Acution_SellDone) move(actor, money, price);
    fetched.set(trade, { ...trade, item: null, isFetched: true });
  }
  trades.list = trades.list.map((trade) => fetched.get(trade) ?? trade);
  save(actor);
  if (fetched.size) tellTrades(actor, [...fetched.values()]);
  return fetched.size < due.length ? '背包空间不足' : '';
}

// Selling. Each answers why it can't be, or '' if it is done

function refusalOf(actor: Actor, item: Item, { currency, start, final }: Terms): string {
  const usual = worthOf(item)[currency];
  if (usual === undefined) return '不能用这种货币拍卖';
  const [lowest, highest] = priceLimits(usual);
  if (!usual) return '这件物品没有推荐价格，不能上架';
  if (start < lowest || start > highest) return `起拍价应在${lowest}到${highest}之间`;
  if (final < usual || final > highest) return `一口价应在${usual}到${highest}之间`;
  if (start > final) return '起拍价不能高于一口价';
  const isFull = listingsOf(actor).filter(({ isOver }) => !isOver).length >= RULES.cnt_limit;
  return isFull && !isResident(actor) ? `最多同时上架${RULES.cnt_limit}件` : '';
}
const isSaleable = ({ quality = 0, refined_exp = 0 }: Item): boolean =>
  quality >= RULES.min_quality || refined_exp >= RULES.min_blessing;

function put(seller: Actor, item: Item, { currency, start, final }: Terms, since: number): void {
  const listing: Listing = {
    ...{ item, money: RULES.money_type[currency]!, price: start, final, since, ends: since + TIMES.auction.listing },
    ...{ isOver: false, leader: 0, bidders: [], bidAt: 0, isContested: false },
  };
  const others = listingsOf(seller).filter((one) => !isSame(one.item.series, item.series));
  setListings(seller, [...others, listing]);
  save(seller);
  show({ seller, listing });
  watchClock(seller.account.accounts, listing.ends);
}

export function offer(seller: Actor, thing: Series | null, terms: Terms, since = serverSeconds()): string {
  const item = findItem(seller, enBag_Relic, thing);
  if (!item) return '这件物品已经不在背包里';
  if (!isSaleable(item)) return '这件物品不能上架';
  const refusal = refusalOf(seller, item, terms);
  if (refusal) return refusal;
  const series = { time: since, series: seller.account.accounts.takeNumber(), server: seller.server };
  const listed = { ...item, series };
  setCount(seller, enBag_Relic, item, 0);
  put(seller, listed, terms, since);
  return '';
}
export function offerAgain(seller: Actor, key: Series | null, terms: Terms): string {
  const listing = ownListing(seller, key);
  if (!listing?.isOver) return '这件物品现在不能重新上架';
  const refusal = refusalOf(seller, listing.item, terms);
  if (!refusal) put(seller, listing.item, terms, serverSeconds());
  return refusal;
}
const ownListing = (seller: Actor, key: Series | null): Listing | undefined =>
  key ? listingsOf(seller).find(({ item }) => isSame(item.series, key)) : undefined;

const remove = (seller: Actor, listing: Listing): void =>
  setListings(
    seller,
    listingsOf(seller).filter((one) => one !== listing),
  );

/** Into the bag, or into the records when that is full. */
export function takeBack(seller: Actor, key: Series | null): string {
  const listing = ownListing(seller, key);
  if (!listing) return '这件物品已经不在拍卖行';
  if (listing.leader) return '竞拍中物品无法下架';
  const fits = hasRoom(seller, listing.item);
  remove(seller, listing);
  if (fits) lay(seller, listing.item);
  else note(seller, Acution_Return, listing);
  save(seller);
  shout(seller.account.accounts, gameProto.s_send_auction_cancel_21, listing);
  return fits ? '' : '背包空间不足，物品在“交易记录”里等你';
}

// Buying

/** Somebody has bid more than he: his money waits in his records. If the thing is gone by that, he is told. */
function overtake(leader: Actor, listing: Listing, at: number, isGone: boolean): void {
  note(leader, Acution_BidReturn, listing, { at });
  if (isGone) tipTo(leader, '你竞拍的物品被一口价买走了，出价已退到“交易记录”');
}

/** Nothing is free: a resident pays from the purse of all. `at` may lie a little back for those who weren't looked at. */
export function bid(who: Actor, { seller, listing }: Offer, price: number, at = serverSeconds()): string {
  const { money, final, leader } = listing;
  const isLeader = leader === who.id;
  if (seller === who) return '不能竞拍自己的物品';
  if (listing.isOver || at >= listing.ends) return '竞拍已经结束';
  if (price !== BUY_OUT) {
    if (isLeader) return '您的出价最高';
    if (isClosed(listing.price, listing.final)) return '无法竞价，只能一口价购买';
    if (price < leastBid(listing)) return `出价不得低于${leastBid(listing)}`;
    if (price > final) return '出价金额不得大于一口价';
  }
  const sum = price === BUY_OUT ? final : price;
  // Whoever leads has paid a part of it.
  const due = isLeader ? sum - listing.price : sum;
  if (propertyOf(walletOf(who), money) < due) return `${CURRENCIES[money]}不足`;

  move(who, money, -due);
  const before = isLeader ? null : who.account.accounts.actorOf(leader);
  if (before) overtake(before, listing, at, sum === final);
  Object.assign(listing, { price: sum, leader: who.id, bidAt: at });
  listing.bidders = [...new Set([...listing.bidders, who.id])];
  if (sum === final) sell({ seller, listing }, at, true);
  else show({ seller, listing });
  save(...new Set([who, seller, before ?? who].flatMap((one) => [one, walletOf(one)])));
  return '';
}

/** Whoever leads has it, and the seller the money, less a tenth. */
function sell({ seller, listing }: Offer, at: number, isBuyOut = false): void {
  const { accounts } = seller.account;
  const buyer = accounts.actorOf(listing.leader);
  const price = listing.price - Math.floor(listing.price * TAX);
  remove(seller, listing);
  note(seller, Acution_SellDone, { ...listing, price }, { at, isBuyOut });
  if (buyer) note(buyer, Acution_BuyDone, listing, { at, isBuyOut });
  shout(accounts, gameProto.s_send_auction_delete_23, listing);
}

// The clock

/** Ends what is due. After a long pause that is much. */
export function closeDue(accounts: Accounts): Promise<void> {
  const now = serverSeconds();
  const due = offersIn(accounts).filter(({ listing: { isOver, ends } }) => !isOver && ends <= now);
  return inTurns('An offer that ends', due, (offer) => isOffered(offer) && close(offer));
}
function close({ seller, listing }: Offer): void {
  const buyer = seller.account.accounts.actorOf(listing.leader);
  if (listing.leader) sell({ seller, listing }, listing.ends);
  else if (isResident(seller)) return void takeBack(seller, listing.item.series);
  else {
    listing.isOver = true;
    show({ seller, listing });
  }
  save(...new Set([seller, buyer ?? seller].flatMap((one) => [one, walletOf(one)])));
}

const nextEnd = (accounts: Accounts): number =>
  offersIn(accounts).reduce(
    (first, { listing: { isOver, ends } }) => (isOver ? first : Math.min(first, ends)),
    Number.POSITIVE_INFINITY,
  );
const clocks = new WeakMap<Accounts, { readonly at: number; readonly timer: NodeJS.Timeout }>();
/** While somebody plays, offers end in time. Whoever comes later sees to it then. */
export function watchClock(accounts: Accounts, ends = Number.POSITIVE_INFINITY): void {
  const next = clocks.get(accounts);
  if (next ? ends >= next.at : !playersOf(accounts).length) return;
  // Without a clock, others may end before the one that is new.
  const at = next ? ends : nextEnd(accounts);
  if (at === Number.POSITIVE_INFINITY) return;
  clearTimeout(next?.timer);
  const ring = async (): Promise<void> => {
    clocks.delete(accounts);
    if (!playersOf(accounts).length) return;
    await closeDue(accounts);
    watchClock(accounts);
  };
  const seconds = Math.max(GRACE_SECONDS, at - serverSeconds());
  clocks.set(accounts, { at, timer: setTimeout(ring, seconds * 1000).unref() });
}

/** A thing that nobody had before. */
export function bring(actor: Actor, item: Omit<Item, 'series'>): Series {
  lay(actor, { ...item, series: { time: 0, series: 0, server: 0 } });
  return bagOf(actor, enBag_Relic).at(-1)!.series;
}
