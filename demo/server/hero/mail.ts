import { gameProto } from '#proto';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { isResident } from '../../residents/cast';
import { GLOBALS } from '../../tables/core/constants';
import { type Letter, letterFor } from '../../tables/town/letters';
import { type Actor, keep, save } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import type { Series } from './bags';
import { isSame } from './bags';
import { gain, summed } from './goods';
import { playerOf, tell } from './presence';
import { tellEnd } from './tip';

const { MS_UnRead, MS_GetItem } = gameProto.MailStateDef;
const { ttFlyTip } = gameProto.enum_def.TipmsgType;
const LIFE = GLOBALS.mail_live_time;
const MOST = GLOBALS.max_mail;
const DAY = 86_400;
/** So many piles: somebody with little room fetches them bit by bit. */
export const MOST_GATHERED = 8;

/** What the town sends. The text may have tags, so names in it are escaped. */
export interface Parcel extends Letter {
  readonly items?: RewardList;
  /** More may be laid into it later. */
  readonly gathers?: boolean;
}
export interface Mail {
  readonly series: Series;
  readonly title: string;
  readonly content: string;
  /** In the server's seconds. Its days count from then on. */
  readonly create_time: number;
  /** He has been there since it came. What lies in it waits until then, and only then its days begin. */
  readonly isSeen?: boolean;
  readonly state: gameProto.MailStateDef;
  readonly items: RewardList;
  readonly gathers: boolean;
}

export const mailOf = keep('mail', () => ({
  mails: [] as readonly Mail[],
  /** They come as soon as the box has room: nothing that somebody has won is thrown away for them. */
  waiting: [] as readonly Parcel[],
  last: 0,
}));

export const isEmpty = ({ state, items }: Mail): boolean => state === MS_GetItem || !items.length;
export const isAlive = (mail: Mail): boolean =>
  (!mail.isSeen && !isEmpty(mail)) || serverSeconds() < mail.create_time + LIFE;
/** Nobody comes to fetch what residents have. */
const isThere = (actor: Actor): boolean => !!playerOf(actor) || isResident(actor);

function put(actor: Actor, mail: Mail): void {
  const box = mailOf(actor);
  const others = box.mails.filter(({ series }) => !isSame(series, mail.series));
  box.mails = [...others, { ...mail, isSeen: isThere(actor) }];
  tell(actor, gameProto.s_push_mail_1, { mails: [mail] });
}

export function remove(actor: Actor, gone: readonly Mail[]): void {
  const box = mailOf(actor);
  box.mails = box.mails.filter((mail) => !gone.includes(mail));
  if (gone.length) tell(actor, gameProto.s_del_mail_2, { ids: gone.map(({ series }) => series) });
  // He looks for letters that wait only when some come.
  if (gone.some((mail) => mail.state === MS_UnRead || !isEmpty(mail)))
    tell(actor, gameProto.s_push_mail_1, { mails: [] });
}

/**
 * Old mails end, and what waits comes into the box. If that is full, the oldest one with nothing in it makes room. What still
 * lies in an old one is his: it goes into his bags once he is there, and what they have no room for into another one.
 */
export function sort(actor: Actor): void {
  const box = mailOf(actor);
  const see = (mail: Mail): Mail =>
    mail.isSeen || isEmpty(mail) ? mail : { ...mail, create_time: serverSeconds(), isSeen: true };
  if (isThere(actor)) box.mails = box.mails.map(see);
  const old = box.mails.filter((mail) => !isAlive(mail) && (isEmpty(mail) || isThere(actor)));
  remove(actor, old);
  const left = isResident(actor) ? [] : old.filter((mail) => !isEmpty(mail)).flatMap(({ items }) => items);
  if (left.length) {
    gain(actor, left);
    tellEnd(playerOf(actor)!, '过期邮件里的附件已经替你收好了', summed(left));
  }
  while (box.waiting.length) {
    if (box.mails.length >= MOST) {
      const oldest = box.mails.find(isEmpty);
      if (!oldest) return;
      remove(actor, [oldest]);
    }
    const [{ from, title, text, items = [], gathers = false }, ...waiting] = box.waiting as readonly [
      Parcel,
      ...Parcel[],
    ];
    box.waiting = waiting;
    const now = serverSeconds();
    const series = { time: now, series: ++box.last, server: actor.server };
    const content = `${text}<br/><br/>——${from}`;
    put(actor, { series, title, content, create_time: now, state: MS_UnRead, items: summed(items), gathers });
  }
}

/** Somebody gets letters, whether he plays now or not. */
export function write(to: Actor, ...parcels: readonly Parcel[]): void {
  const box = mailOf(to);
  box.waiting = [...box.waiting, ...parcels];
  sort(to);
  save(to);
}

const isAlike = (a: RewardEntry, b: RewardEntry): boolean =>
  a.type === b.type && a.id === b.id && (a.quality ?? 0) === (b.quality ?? 0) && (a.strong ?? 0) === (b.strong ?? 0);
function add(list: RewardList, reward: RewardEntry, most: number): RewardList {
  const known = list.find((one) => isAlike(one, reward) && one.count + reward.count <= most);
  if (!known) return [...list, reward];
  return list.map((one) => (one === known ? { ...one, count: one.count + reward.count } : one));
}
const canGather = ({ gathers, items = [] }: Parcel | Mail): boolean => !!gathers && items.length < MOST_GATHERED;

/** Until when he needn't be told again: what comes together has one line. */
const toldUntil = new WeakMap<Actor, number>();
const TOLD_MS = 3000;
function tellFull(actor: Actor): void {
  const now = Date.now();
  if (now < (toldUntil.get(actor) ?? 0)) return;
  toldUntil.set(actor, now + TOLD_MS);
  tell(actor, gameProto.s_tipmsg_with_str_2, { type: ttFlyTip, str: '背包满了，放不下的已寄到邮件' });
}

/** Piles that no bag has room for; `most` is how high each may be. Things of one day lie together, as long as he doesn't fetch them. */
export function sendAfter(actor: Actor, piles: RewardList, most: number): void {
  tellFull(actor);
  const box = mailOf(actor);
  const rest = [...piles];
  const fill = (items: RewardList = []): RewardList => {
    while (rest.length && items.length < MOST_GATHERED) items = add(items, rest.shift()!, most);
    return items;
  };
  const isFresh = ({ series }: Mail): boolean => serverSeconds() < series.time + DAY;
  const mail = box.mails.find((one) => canGather(one) && !isEmpty(one) && isFresh(one));
  if (mail) put(actor, { ...mail, items: fill(mail.items) });
  box.waiting = box.waiting.map((one) => (rest.length && canGather(one) ? { ...one, items: fill(one.items) } : one));
  const letters: Parcel[] = [];
  while (rest.length) letters.push({ ...letterFor('full'), items: fill(), gathers: true });
  if (letters.length) write(actor, ...letters);
  else save(actor);
}
