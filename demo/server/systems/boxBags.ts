/*
 * Keeps what a hero has found in chests (TEMP) and in two bags with a grid, FIGHT and SAFE, as one
 * list per actor in which a thing carries its own bag, chest, hand slot and place. Loot enters
 * through fillChest and layIn; requests enter through moveThings and mergeThings, which look
 * things up by series, let roomFor judge the place and only then write. put and drop write single
 * things, and both replace the list instead of changing it. equip reads the finished list, so it
 * has to run after the writing to bring weapons and bonuses into line.
 */
import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import {
  BagType,
  Board,
  fitsIntoChest,
  isOn,
  isOnBoard,
  type ServerPos,
  toServer,
  WIDTHS,
} from '../../../src/game/modules/boxBag/model/grid';
import { isBeside, isWeapon, merge, strengthens, valueAt } from '../../../src/game/modules/boxBag/model/loot';
import { abyss } from '../../tables/adventure/abyss';
import { rowsOf, rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { propertyOf, strengthen } from '../hero/body';
import type { Loot } from '../hero/boxLoot';
import { boosts, boxBagsOf, boxItem, type Found, foundIn, type Seen, see } from '../hero/boxThings';
import { arm } from '../hero/bullets';
import { meets } from '../hero/meets';
import { playerOf, tell } from '../hero/presence';
import { sortOut } from './sortOut';

// The bags of abyss and realm. The player's page reckons with the same rules and lays things down at once, so it learns
// everything that comes out different here: whatever a request changes is told, and after a refusal all bags are.

const { TEMP, FIGHT, SAFE } = BagType;
const SETTINGS = rulesIn(abyss, 'CFG_AbyssBase');
const CELLS = rowsOf(abyss, 'CFG_AbyssGridUnlock');

type Move = Fields<gameProto.AbyssItemMove>;
type Series = Move['series'];

/**
 * Chests share one ready board. The others are built from the cells whose unlock condition the
 * actor meets now, so a board kept for later could be out of date.
 */
const boardOf = (actor: Actor, bag: BagType): Board =>
  bag === TEMP
    ? Board.TEMP
    : Board.of(
        CELLS.filter(({ id, unlock }) => id === bag && meets(actor, unlock)).map(({ idx }) => idx),
        WIDTHS[bag],
      );
const seenIn = (actor: Actor, bag: BagType, { rows } = boardOf(actor, bag)): Seen[] =>
  foundIn(actor, bag).map((found) => see(found, rows));

/**
 * A request without a series gives Number(undefined), which is NaN and equals nothing, so the
 * result is undefined as for an unknown thing.
 */
const find = (actor: Actor, series: Series): Found | undefined =>
  boxBagsOf(actor).things.find((thing) => thing.series === Number(series?.series));

/**
 * Replaces by series, so putting a changed copy moves a thing and can't double it. A thing not yet
 * in the list is simply added.
 */
function put(actor: Actor, thing: Found): void {
  const state = boxBagsOf(actor);
  state.things = [...state.things.filter(({ series }) => series !== thing.series), thing];
}
const drop = (actor: Actor, { series }: Found): void => {
  const state = boxBagsOf(actor);
  state.things = state.things.filter((thing) => thing.series !== series);
};

// Telling

const seriesOf = ({ server }: Actor, { series }: Found) => ({ time: 0, series, server });
/**
 * On the wire bag_idx is the number of the chest and take_idx the hand slot; the bag itself isn't
 * part of it.
 */
const asItem = (actor: Actor, thing: Found): Fields<gameProto.AbyssItem> => ({
  ...{ series: seriesOf(actor, thing), id: thing.id, quality: thing.quality },
  ...{ bag_idx: thing.box, take_idx: thing.slot, bullets: 0 },
});
const asGrid = (actor: Actor, thing: Found) => ({ item: asItem(actor, thing), x: thing.x, y: thing.y });

export function tellBags(actor: Actor): void {
  const of = (bag: BagType) => foundIn(actor, bag);
  tell(actor, gameProto.s_abyss_init_bag_1, {
    caches: of(TEMP).map((thing) => asItem(actor, thing)),
    fights: of(FIGHT).map((thing) => asGrid(actor, thing)),
    safes: of(SAFE).map((thing) => asGrid(actor, thing)),
  });
}
const tellNew = (actor: Actor, things: readonly Found[], new_item = false): void =>
  tell(actor, gameProto.s_bayss_cache_bag_item_2, { item: things.map((thing) => asItem(actor, thing)), new_item });
const tellGone = (actor: Actor, thing: Found): void =>
  tell(actor, gameProto.s_abyss_delete_item_3, { series: seriesOf(actor, thing) });
const tellMove = (actor: Actor, from_bag: BagType, thing: Found): void =>
  tell(actor, gameProto.s_abyss_item_move_4, {
    items: [
      {
        move_result: true,
        items: {
          ...{ from_bag, to_bag: thing.bag, take_idx: thing.slot, x: thing.x, y: thing.y },
          ...{ series: seriesOf(actor, thing), bag_idx: thing.box },
        },
      },
    ],
  });

// In the fight

const { emAC_AbyssTakeWeaponCnt } = gameProto.enum_def.ActorCondition;
/** How much stronger each weapon is for what lies beside it. */
function boostsOf(actor: Actor): ReadonlyMap<number, number> {
  const board = boardOf(actor, FIGHT);
  const things = seenIn(actor, FIGHT, board);
  const armed = things.filter(isWeapon);
  // Without a condition type a helper counts. For the weapon count, value is an upper limit: with
  // 2 it holds for two weapons and fails for three. For other types the range_type of each weapon
  // in the bag has to equal value, so one odd weapon switches the helper off.
  const holds = ({ row }: Seen): boolean => {
    const { type, value = 0 } = row?.condition ?? {};
    if (type === emAC_AbyssTakeWeaponCnt) return armed.length <= value;
    return type === undefined || armed.every(({ weapon }) => weapon?.range_type === value);
  };
  const helpers = things.filter((one) => one.row?.effect_weapontype !== undefined && holds(one));
  // Only the first attribute of a helper counts, at the helper's own grade. Two fitting neighbours
  // worth 5 and 8 give 13; a weapon without any still gets an entry, of 0.
  const boostOf = (weapon: Seen): number =>
    helpers
      .filter(({ row }) => strengthens(row!.effect_weapontype!, weapon.weapon))
      .filter((one) => isBeside(one, weapon, board))
      .reduce((sum, { row, grade }) => sum + valueAt(row!.attrs![0]!, grade), 0);
  return new Map(armed.map((weapon) => [weapon.found.slot, boostOf(weapon)]));
}

/** What is in his hands floats around the hero, and what he carries helps him. */
function equip(actor: Actor): void {
  // Without a player there are no slots to go through, which is why player! holds inside the loop.
  // The boosts and strengthen are still brought up to date.
  const player = playerOf(actor);
  const held = new Map(foundIn(actor, FIGHT).map((thing) => [thing.slot, thing]));
  // Slots armed so far and slots held in the bag are joined, so that a weapon taken away is
  // noticed as well as a new one.
  const slots = player ? new Set([...player.hero.slots.keys(), ...held.keys()]) : [];
  for (const slot of slots) {
    const thing = held.get(slot);
    const before = player!.hero.slots.get(slot);
    // Arms only where the series differs, with 0 for an empty side: 7 before and 7 now stays
    // untouched, 7 before and nothing now passes null. Things that need no hand have slot 0 and
    // are left out.
    if (slot > 0 && Number(before?.series?.series ?? 0) !== (thing?.series ?? 0))
      arm(player!, slot, thing ? asItem(actor, thing) : null);
  }
  boosts.set(actor, boostsOf(actor));
  strengthen(actor);
}

// What is found

const handsOf = (actor: Actor): number => SETTINGS.max_weapon + propertyOf(actor, Prop.ACTOR_ShowAttr85);
/**
 * The wanted hand is given if it exists and is free, otherwise the lowest free one. With three
 * hands, 1 and 3 held and 3 wanted, the result is 2; 0 means that no hand is free.
 */
function freeHand(actor: Actor, wanted = 0): number {
  const held = new Set(foundIn(actor, FIGHT).map(({ slot }) => slot));
  const most = handsOf(actor);
  if (wanted > 0 && wanted <= most && !held.has(wanted)) return wanted;
  for (let slot = 1; slot <= most; slot++) if (!held.has(slot)) return slot;
  return 0;
}

/**
 * Uses up the next series number but doesn't store the thing, so the caller has to put it. A
 * quality fixed for the item goes before the one that came with the loot.
 */
const make = (actor: Actor, { id, quality }: Loot, box: number): Found => ({
  ...{ series: ++boxBagsOf(actor).last, id, quality: boxItem(id).quality ?? quality },
  ...{ bag: TEMP, box, slot: 0, x: 0, y: 0 },
});

/** Into a chest: the player sorts it. */
export function fillChest(actor: Actor, box: number, loot: readonly Loot[]): void {
  const things = loot.map((one) => make(actor, one, box));
  for (const thing of things) put(actor, thing);
  tellNew(actor, things);
}

/** Out of the chests into the two bags, as far as it fits. */
export function layIn(actor: Actor): void {
  const things = seenIn(actor, TEMP);
  if (!things.length) return;
  const bag = (type: BagType) => {
    const board = boardOf(actor, type);
    return { board, things: seenIn(actor, type, board) };
  };
  const [fight, safe] = [bag(FIGHT), bag(SAFE)];
  // Weapons already in the bag take up a hand each, so sortOut learns how many more it may lay
  // there.
  const hands = handsOf(actor) - fight.things.filter(isWeapon).length;
  for (const { thing, isSafe, at } of sortOut(things, fight, safe, hands)) {
    const { board } = isSafe ? safe : fight;
    // freeHand reads the list anew, so each weapon finds the hands taken that earlier rounds have
    // filled through put.
    const slot = !isSafe && isWeapon(thing) ? freeHand(actor) : 0;
    put(actor, { ...thing.found, ...toServer(thing.shape, at, board.rows), bag: isSafe ? SAFE : FIGHT, slot });
  }
  equip(actor);
  tellBags(actor);
}

/**
 * With the list empty, equip finds nothing held and disarms each slot that had a weapon. Bags that
 * were empty before cause no message.
 */
export function emptyBags(actor: Actor): void {
  if (!boxBagsOf(actor).things.length) return;
  boxBagsOf(actor).things = [];
  equip(actor);
  tellBags(actor);
}

// What he does with it

interface Room {
  readonly place: ServerPos;
  /** What lies there now. It goes back into the chest. */
  readonly under: readonly Found[];
}
/** Where a thing would lie in a bag, beside this chest; 0 for none. Null if it can't. */
function roomFor(
  actor: Actor,
  thing: Found,
  bag: BagType,
  { x, y }: ServerPos,
  box: number,
  besides: readonly Found[] = [],
): Room | null {
  const place = { x, y };
  // Nothing is pushed out in a chest; the thing just needs a chest number above 0.
  if (bag === TEMP) return box > 0 ? { place, under: [] } : null;
  const board = boardOf(actor, bag);
  const { shape, at } = see({ ...thing, ...place }, board.rows);
  if (!at || !isOnBoard(board, shape, at.row, at.col)) return null;
  // The thing's own old place doesn't block it, so it can be shifted by one cell over itself.
  // mergeThings names both halves too, as they are about to vanish.
  const gone = [thing, ...besides].map(({ series }) => series);
  const under = seenIn(actor, bag, board).filter(
    (other) => !gone.includes(other.found.series) && isOn(shape, at.row, at.col, other),
  );
  // Whatever is covered needs a chest to go back to: with box 0 only free cells will do.
  const isRoom = !under.length || (box > 0 && fitsIntoChest(under));
  return isRoom ? { place, under: under.map(({ found }) => found) } : null;
}
function clear(actor: Actor, { under }: Room, box: number): void {
  // The page hears of each one as gone and then as new under the same series, now without a hand.
  for (const thing of under) {
    const back = { ...thing, bag: TEMP, box, slot: 0 };
    put(actor, back);
    tellGone(actor, thing);
    tellNew(actor, [back]);
  }
}

/** False if it can't lie there, or if no hand is free for it. */
function move(actor: Actor, { series, to_bag, take_idx, bag_idx, x, y }: Move): boolean {
  const thing = find(actor, series);
  const bag = to_bag ?? TEMP;
  const box = bag_idx ?? 0;
  if (!thing || !(bag in BagType)) return false;
  const needsHand = bag === FIGHT && isWeapon({ row: boxItem(thing.id) });
  // A weapon that already has a hand keeps it, even if the request names another.
  const slot = needsHand ? thing.slot || freeHand(actor, take_idx ?? 0) : 0;
  const room = roomFor(actor, thing, bag, { x: x ?? 0, y: y ?? 0 }, box);
  // Room and hand are both settled before clear writes anything, so a refusal leaves the bags as
  // they were.
  if (!room || (needsHand && !slot)) return false;
  clear(actor, room, box);
  const moved = { ...thing, ...room.place, bag, box, slot };
  put(actor, moved);
  // thing is still the old record here, and so names the bag it came from.
  tellMove(actor, thing.bag, moved);
  return true;
}

/** Which thing lies where. */
export const layoutOf = (actor: Actor): string =>
  boxBagsOf(actor)
    .things.map(({ series, bag, box, slot, x, y }) => [series, bag, box, slot, x, y].join())
    .sort()
    .join(' ');

export function moveThings(actor: Actor, moves: readonly Move[]): void {
  const before = foundIn(actor, FIGHT);
  // map carries out each move before the results are looked at, so one refusal doesn't keep the
  // later moves from being tried.
  const isDone = moves.map((one) => move(actor, one)).every(Boolean);
  const after = foundIn(actor, FIGHT);
  // put stores a new object, so comparing by identity also notices a thing that was only shifted
  // within the bag, which can change who lies beside whom.
  if (after.length !== before.length || after.some((thing) => !before.includes(thing))) equip(actor);
  if (!isDone) tellBags(actor);
}

/** Two become one, which lies where the second was. */
export function mergeThings(
  actor: Actor,
  { to_series, from_series, to_bag, bag_idx, x, y }: Fields<gameProto.c_abyss_item_merge_5>,
): void {
  const [target, dragged] = [find(actor, to_series), find(actor, from_series)];
  // The same series sent twice finds the same object, and a thing can't be merged with itself.
  const merged = target && dragged && target !== dragged ? merge(see(dragged, 0), see(target, 0)) : null;
  const bag = to_bag ?? TEMP;
  const box = bag_idx ?? 0;
  if (!merged || target!.bag !== bag) return tellBags(actor);
  const made = make(actor, merged, box);
  const room = roomFor(actor, made, bag, { x: x ?? 0, y: y ?? 0 }, box, [target!, dragged!]);
  const needsHand = bag === FIGHT && isWeapon({ row: boxItem(made.id) });
  if (!room) return tellBags(actor);
  // Nothing is refused from here on. Both halves go first, so that freeHand no longer counts their
  // hands as held.
  for (const thing of [target!, dragged!]) {
    drop(actor, thing);
    tellGone(actor, thing);
  }
  // The merged thing is stored in TEMP and told as new before it is laid down, so the page sees an
  // ordinary move out of TEMP afterwards.
  put(actor, made);
  tellNew(actor, [made], true);
  clear(actor, room, box);
  // In the fight the target's hand passes to the merged weapon. Its series is new, so equip arms
  // that slot again.
  const laid = { ...made, ...room.place, bag, slot: needsHand ? target!.slot || freeHand(actor) : 0 };
  put(actor, laid);
  tellMove(actor, TEMP, laid);
  equip(actor);
}
