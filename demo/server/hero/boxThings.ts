import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrEntry, AttrList } from '../../../src/config/struct/cells';
import { BagType, DOT, type ServerPos, toLocal } from '../../../src/game/modules/boxBag/model/grid';
import { type Thing, valueAt } from '../../../src/game/modules/boxBag/model/loot';
import { abyss } from '../../tables/adventure/abyss';
import { weapons } from '../../tables/items/weapons';
import { readJourney } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import type { Source } from './strength';

// What a hero carries through abyss and realm, and how it helps him there.

/** A thing in one of the three bags. */
export interface Found extends ServerPos {
  /** Its own number. */
  readonly series: number;
  readonly id: number;
  readonly quality: number;
  readonly bag: BagType;
  /** The chest that it came from, or lies in. */
  readonly box: number;
  /** The hand that holds a weapon, from 1. */
  readonly slot: number;
}

/** They outlive a lost connection and the server itself, until the run is paid. */
export const boxBagsOf = keep('boxBags', () => ({ last: 0, things: [] as readonly Found[] }));
export const foundIn = (actor: Actor, bag: BagType): readonly Found[] =>
  boxBagsOf(actor).things.filter((thing) => thing.bag === bag);

const ITEMS = new Map(rowsOf(abyss, 'CFG_AbyssItems').map((row) => [row.id, row]));
const SHAPES = new Map(rowsOf(abyss, 'CFG_AbyssItemStyle').map(({ id, idx }) => [id, idx]));
const WEAPONS = new Map(weapons.map((row) => [row.id, row]));
export const boxItem = (id: number) => ITEMS.get(id)!;
/** The weapon that a thing from the boxes is. */
export const boxWeapon = (id?: number | null) => WEAPONS.get(ITEMS.get(id ?? 0)?.item_id ?? 0);

export type Seen = Thing & { readonly found: Found };
/** A thing as it lies in a bag with so many rows. */
export function see(found: Found, rows: number): Seen {
  const row = boxItem(found.id);
  const shape = SHAPES.get(row.style) ?? DOT;
  return {
    ...{ found, row, shape, at: toLocal(shape, found, rows) },
    weapon: WEAPONS.get(row.item_id ?? 0) ?? null,
    grade: row.quality ?? found.quality,
  };
}

// How it helps

/** By whose element, or by whose kind, the bonds count. */
const BONDS = rowsOf(abyss, 'CFG_AbyssBonds');
function bondsOf(actor: Actor, things: readonly Seen[]): AttrList {
  const own = WEAPONS.get(actor.properties.get(Prop.CREATURE_WeaponId) ?? 0);
  const carried = [...things.flatMap(({ weapon }) => weapon ?? []), ...(own ? [own] : [])];
  const reached = new Map<number, AttrEntry>();
  for (const { id, type, count, attr } of BONDS) {
    const same = carried.filter((weapon) => (id === 1 ? weapon.attsType : weapon.sub_type) === type);
    if (same.length >= count) reached.set(attr[0]!.type, attr[0]!);
  }
  return [...reached.values()];
}

/** What the fight bag gives, beside attack, defence and health. */
export function attributesOfBoxBag(actor: Actor): AttrList {
  const found = foundIn(actor, BagType.FIGHT);
  if (!found.length) return [];
  const things = found.map((one) => see(one, 0));
  const own = things.flatMap(({ row, grade }) =>
    // Boosts that strengthen their neighbours give nothing to the hero himself.
    row?.effect_weapontype === undefined
      ? (row?.attrs ?? []).map(({ type, v0, v1 }) => ({ type, value: valueAt({ v0, v1 }, grade) }))
      : [],
  );
  return [...own, ...bondsOf(actor, things)];
}

const LEVELS = readJourney('levels');
const SHARES = {
  attack: [Attr.aAttackPower, 'hero_attack'],
  defence: [Attr.aDefencePower, 'hero_defence'],
  health: [Attr.aMaxHpPower, 'hero_health'],
} as const;
/** Shares of what a hero of his level has. Nobody has any of it outside. */
export const boxBagStrength: Source = {
  has(actor, level) {
    const attributes = attributesOfBoxBag(actor);
    const line = LEVELS[Math.min(LEVELS.length, level) - 1]!;
    const of = (key: keyof typeof SHARES): number => {
      const [attribute, column] = SHARES[key];
      const percent = attributes.reduce((sum, { type, value }) => (type === attribute ? sum + value : sum), 0);
      return Math.round((Number(line[column]) * percent) / 10_000);
    };
    return { attack: of('attack'), defence: of('defence'), health: of('health') };
  },
  usual: () => ({ attack: 0, defence: 0, health: 0 }),
};

/** By slot: how much stronger a weapon is for what lies beside it, in ten-thousandths. */
export const boosts = new WeakMap<Actor, ReadonlyMap<number, number>>();
