import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { AttrEntry } from '../../../src/config/struct/cells';
import { armour } from '../../tables/items/armour';
import { equipment } from '../../tables/items/equipment';
import { SOUL_CARD_SUITS } from '../../tables/items/suits';
import { weaponId, weapons } from '../../tables/items/weapons';
import { readJourney, worn as usual } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import type { Item } from './bags';
import { strengthOf } from './growth';
import type { Strength } from './strength';

/** What a hero wears, by its slot. A newcomer has the plain sword, a hero of an older version what he last held. */
export const wornOf = keep('worn', ({ properties, server }) => {
  const id = properties.get(Prop.CREATURE_WeaponId) ?? weaponId(1, 1);
  const weapon: Item = { series: { time: serverSeconds(), series: 0, server }, id, count: 1 };
  return { pieces: new Map<number, Item>([[0, weapon]]) };
});

const FIXED = new Map(
  [...weapons, ...armour].map(({ id, staitcAttrs = [], passiveSkill = [] }) => [
    id,
    [...staitcAttrs, ...passiveSkill.map((value) => ({ type: Attr.aLearnPassiveSkill, value }))],
  ]),
);
const SUIT_LEVELS = new Map(rowsOf(equipment, 'CFG_EquipQualityAttr').map(({ id, suit_level }) => [id, suit_level]));
const SUIT_STEPS = rowsOf(equipment, 'CFG_Suit');
/** Armour and jewellery: suits count in each by itself. */
const GROUPS = [StdItemType.DEFEND_BAG_TYPES.slice(0, 6), StdItemType.DEFEND_BAG_TYPES.slice(6)];

/** Every step of a suit for which there are enough pieces, at the level of the poorest. */
function suitBonus(pieces: ReadonlyMap<number, Item>): AttrEntry[] {
  return GROUPS.flatMap((slots) => {
    const group = slots.flatMap((slot) => pieces.get(slot) ?? []);
    return SUIT_STEPS.filter(({ id, lv, cnt }) => {
      const levels = group
        .filter(({ strong }) => strong === id)
        .map(({ quality }) => SUIT_LEVELS.get(quality ?? 1) ?? 1);
      return levels.length >= Number(cnt) && Math.min(...levels) === lv;
    }).flatMap(({ attr }) => attr);
  });
}

/** Each relic of a suit has the trait of it, alone as well. */
const relicTraits = (pieces: ReadonlyMap<number, Item>): AttrEntry[] =>
  StdItemType.GOD_BAG_TYPES.flatMap((slot) => {
    const suit = pieces.get(slot)?.strong;
    return SUIT_STEPS.find(({ id, lv, idx }) => id === suit && lv === 1 && idx === 1)?.attr ?? [];
  });

const CARDS = new Map(armour.map(({ id, attsType }) => [id, attsType]));
/** Soul cards of the same damage type strengthen each other. */
function bondsOfCards(pieces: ReadonlyMap<number, Item>): AttrEntry[] {
  const types = StdItemType.SOUL_CARD_BAG_TYPES.map((slot) => CARDS.get(pieces.get(slot)?.id ?? 0));
  return SOUL_CARD_SUITS.flatMap((suit, i) => {
    const count = types.filter((type) => type === i + 1).length;
    return SUIT_STEPS.filter(({ id, lv, cnt }) => id === suit && lv === 1 && count >= Number(cnt));
  }).flatMap(({ attr }) => attr);
}

export function attributesOfWorn(actor: Actor): readonly AttrEntry[] {
  const { pieces } = wornOf(actor);
  const own = [...pieces.values()].flatMap(({ id, attr = [] }) => [...(FIXED.get(id) ?? []), ...attr]);
  return [...own, ...suitBonus(pieces), ...relicTraits(pieces), ...bondsOfCards(pieces)];
}
export const strengthOfWorn = (actor: Actor): Strength => strengthOf(attributesOfWorn(actor));

// What heroes of a level usually wear, as the journey reckons with it.

const WEAPONS = usual('weapon');
const ARMOUR = usual('armour');
const [ROLL] = usual('roll');
/** Normal monsters that a hero strikes from each level to the next. */
const KILLS = readJourney('levels').map(({ exp, kill_exp }) => Number(exp) / Number(kill_exp));
/** After so many he has found the weapon that he can hold by now. */
const FINDS_WEAPON = 40;
/** After so many he has changed two thirds of his armour. */
const CHANGES_ARMOUR = 250;

/** The last step that can be worn, and how many monsters have been struck since. */
function bestAt(steps: typeof WEAPONS, level: number): readonly [step: number, kills: number] {
  const step = steps.findLastIndex((one) => one.level <= level);
  return [step, KILLS.slice(steps[step]!.level - 1, level - 1).reduce((total, kills) => total + kills, 0)];
}

export function usuallyWorn(level: number): Strength {
  const [weapon, sinceWeapon] = bestAt(WEAPONS, level);
  const [step, sinceArmour] = bestAt(ARMOUR, level);
  const changed = 1 - Math.exp(-sinceArmour / CHANGES_ARMOUR);
  const grade = step + changed;
  const parts = [
    [WEAPONS[sinceWeapon < FINDS_WEAPON ? Math.max(0, weapon - 1) : weapon]!, 1],
    [ARMOUR[Math.max(0, step - 1)]!, step ? 1 - changed : 0],
    [ARMOUR[step]!, changed],
    // Rolled attributes: three in the end, which grow with the colours.
    [ROLL!, 0.7 * Math.min(3, grade) * Math.max(0, 3 * grade - 1)],
  ] as const;
  const total = (key: keyof Strength): number =>
    Math.round(parts.reduce((amount, [piece, share]) => amount + piece[key] * share, 0));
  return { attack: total('attack'), defence: total('defence'), health: total('health') };
}
