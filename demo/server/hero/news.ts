import { type Fields, gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { rule } from '../../residents/cast';
import { readJourney } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { Prop } from '../../tables/words';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { isBlocked } from './blocks';
import { propertyOf } from './body';
import { summaryOf } from './heroes';
import { ITEMS } from './pieces';
import { playersOf } from './presence';

// What is worth telling everybody, and what the residents have heard of it.

/** What a hero has said or done. `when` stands in the residents' lines. */
export interface Rumour {
  readonly who: Actor;
  readonly when: 'said' | 'felled' | 'found' | 'riftWon' | 'riftLost';
  /** The words, or the name of the boss, the thing or the floor. */
  readonly about: string;
  /** It was said to him alone. */
  readonly to?: Actor;
  /** Where it was said. */
  readonly channel?: gameProto.enum_def.ChatMsgType;
}

/** More than the town can talk about. Without residents nobody takes them. */
const MOST = 20;
const rumours = new WeakMap<Accounts, readonly Rumour[]>();
export function spread(rumour: Rumour): void {
  const { accounts } = rumour.who.account;
  rumours.set(accounts, [...(rumours.get(accounts) ?? []), rumour].slice(-MOST));
}
export function takeRumours(accounts: Accounts): readonly Rumour[] {
  const heard = rumours.get(accounts) ?? [];
  rumours.delete(accounts);
  return heard;
}

function proclaim<T>(who: Actor, type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
  for (const player of playersOf(who.account.accounts)) if (!isBlocked(player.actor, who)) player.send(type, fields);
}

// The notice board

const TEXTS = new Map(rowsOf(tables, 'CFG_LanguageCustomize_Int').map(({ langId, id }) => [langId, id]));
type Notice = Fields<gameProto.single_tips_id>;
/** The latest notices, for those who come later. */
const MOST_NOTICES = 20;
const notices = new WeakMap<Accounts, readonly (readonly [who: Actor, notice: Notice])[]>();
export const noticesFor = (reader: Actor): readonly Notice[] =>
  (notices.get(reader.account.accounts) ?? []).flatMap(([who, notice]) => (isBlocked(reader, who) ? [] : notice));

/** Runs through everybody's picture, and stands in the chat. The text's row says where. */
function announce(who: Actor, key: string, about: string): void {
  const { accounts } = who.account;
  const single = { tip_id: TEXTS.get(key)!, params: [shownName(who), about] };
  const notice = { ...single, tick: serverSeconds() };
  notices.set(accounts, [...(notices.get(accounts) ?? []), [who, notice] as const].slice(-MOST_NOTICES));
  proclaim(who, gameProto.s_tipmsg_with_id_1, { single });
}

function faceOf(actor: Actor) {
  const { name = '', icon } = summaryOf(actor);
  return { actor_name: name, actor_ico: icon?.icon ?? 0, actor_ico_frame: icon?.icon_frame ?? 0 };
}

type Kind = Pick<RowOf<'CFG_Monster_Int'>, 'id' | 'name'>;

/** The banner is for bosses whom everybody can meet. In a dungeon it would hide the notice. */
export function tellKill(killer: Actor, { id, name }: Kind, isFirst = false, isInTheOpen = true): void {
  if (isInTheOpen) proclaim(killer, gameProto.s_boss_banner_6, { ...faceOf(killer), boss_id: id, is_die: true });
  announce(killer, isFirst ? 'tip_first_kill' : 'tip_boss_dead', name);
  spread({ who: killer, when: 'felled', about: name });
}

/** So many milliseconds before a boss is back, as the banner says. */
export const BOSS_SOON_MS =
  1000 * Number(rowsOf(tables, 'CFG_GlobalDefine').find(({ keyCol }) => keyCol === 'boss_after_born_banner')?.valueCol);
export function tellComing(witness: Actor, { id }: Kind): void {
  proclaim(witness, gameProto.s_boss_banner_6, { boss_id: id });
}

// Finds

const GRADES = new Map(rowsOf(tables, 'CFG_EquipQualityAttr').map(({ id, color }) => [id, color]));
const PIECES = rowsOf(tables, 'CFG_DefendName');
/** Of a hundred pieces in a land, so few are worth a word. */
const RARE = 8;
const WEAPON = 0;
const BEST = 10;
const LANDS = readJourney('colours').map((line) => {
  const shareFrom = (grade: number): number =>
    Array.from({ length: BEST + 1 - grade }, (_, i) => Number(line[`c${grade + i}`])).reduce(
      (sum, one) => sum + one,
      0,
    );
  let rare = BEST;
  while (rare > 1 && shareFrom(rare - 1) <= RARE) rare--;
  return { from: Number(line.from_level), rare };
});
const lastFinds = new WeakMap<Actor, number>();

const gradeOf = ({ id, quality = 0 }: RewardEntry): number => {
  const row = ITEMS.get(id);
  return GRADES.get(quality) ?? (row?.type === WEAPON ? row.showColor : 0);
};
/** Where he fights now. */
export function isRareFor(finder: Actor, loot: RewardEntry): boolean {
  const level = propertyOf(finder, Prop.CREATURE_LEVEL);
  return ITEMS.has(loot.id) && gradeOf(loot) >= (LANDS.findLast(({ from }) => from <= level)?.rare ?? BEST);
}

/** Only rare pieces, and not all the time. */
export function tellFind(finder: Actor, loot: RewardEntry, now: number): void {
  const { id, quality = 0, strong = 0 } = loot;
  const row = ITEMS.get(id);
  const grade = gradeOf(loot);
  const last = lastFinds.get(finder) ?? Number.NEGATIVE_INFINITY;
  if (!row || !isRareFor(finder, loot) || now - last < rule('bosses')[0] * 1000) return;
  lastFinds.set(finder, now);
  proclaim(finder, gameProto.s_loot_item_banner_4, { ...faceOf(finder), item_id: id, quality, suit_id: strong });
  // Armour and relics are named by their quality, all else by its colour.
  announce(finder, 'tip_rare_item', `<gr>@@item,${id},${row.type === WEAPON ? grade : quality},${strong}</gr>`);
  // Armour goes by what it is made of.
  const piece = PIECES.find((one) => one.id === row.type && one.quality === grade);
  spread({ who: finder, when: 'found', about: piece?.name ?? row.name });
}
