/*
 * Turns the text runs of the abyss and the realm into configuration rows: chapters, floors, bag
 * cells, box contents, bonds, chance dungeons and the fund. The runs are parsed into constants
 * while the module loads, and the exported list maps those constants, or further runs, into
 * tables. Fields arrive as text, so numbers go through Number() on the way. Position counts as
 * much as content: chapters and floors take their ids from their place in the run, and conditions
 * refer back to those ids.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { things as items } from '../items/things';
import { ELEMENTS, GRADES, gradeAt, WEAPON_KINDS, weaponId, withIron } from '../items/weapons';
import { spoils } from '../journey';
import { list, settings, table } from '../table';
import { things } from '../town/read';
import { Attr, abyssMoney, afterTask, attr, boundDiamonds, item, Prop, reached, some } from '../words';
import { monsterId } from '../world/monsters';
import { fearOf } from './dungeons';
import { CHAPTER, drawingsOf, FLOOR, linesOf, readRuns, rulesOf } from './runs';
import { goal } from './tasks';

/**
 * DONE takes the id of an achievement. The other two take what whenOf gives them: a number of
 * weapons, or a range counted from 1.
 */
const {
  emAC_AbyssTakeWeaponCnt: AT_MOST,
  emAC_AbyssTakeWeaponType: ONLY,
  emAC_Achieve: DONE,
} = gameProto.enum_def.ActorCondition;
const { achieve_FubenIdCnt } = gameProto.enum_def.AchieveEventID;

// Abyss and secret realm: their chapters and floors, and what is sorted into two bags there.

const RULES = rulesOf('rules');
/**
 * Only for rules that are numbers. Where the run has no such name, an undefined value becomes NaN
 * without an error. Text such as time_desc is taken from RULES directly.
 */
const rule = (name: string): number => Number(RULES[name]);
type Line = ReturnType<typeof readRuns>[number];
/**
 * Names in the side-treasure run are cast to this type, so the compiler doesn't notice a misspelt
 * one.
 */
type Figure = Parameters<typeof monsterId>[0];

/**
 * Enough for ten chapters. An eleventh would read NUMERALS[10], which is undefined, and print that
 * word into its id_name.
 */
const NUMERALS = [...'一二三四五六七八九十'];
/**
 * Counts from 0 and gives -1 for an unknown name. Loot adds 1 to it, which would turn -1 into 0,
 * any weapon, so names must match ELEMENTS exactly.
 */
const elementOf = (name: string): number => ELEMENTS.indexOf(name as (typeof ELEMENTS)[number]);
/** What its monsters fear, and what else one should know. */
const about = ({ fears, rule: text }: Line) => [fearOf(elementOf(fears!), '怪物'), { icon: 'type-rule', desc: text! }];
/** Who clears the next one has passed this one quickly. */
const next = (i: number, all: readonly unknown[]): number => (i + 1 < all.length ? i + 2 : 0);

// The bags.

const BAGS = [
  { width: 12, adverts: Prop.AbyssFightGridAdd },
  { width: 8, adverts: Prop.AbyssSafeGridAdd },
] as const;
/**
 * The first entry of each drawing is dropped, the rest are its rows. The order of the drawings
 * must be that of BAGS, because the bag's index picks its width and its advert property.
 */
const [fightBag, safeBox] = drawingsOf('bags').map(([, ...rows]) => rows);
const cells = [fightBag!, safeBox!].flatMap((rows, bag) => {
  // The advert counter starts anew for each bag, so the first plus of the safe box asks for 1
  // again.
  const { width, adverts } = BAGS[bag]!;
  let byAdvert = 0;
  // The nth plus, read row by row, needs the advert property at n. A 0 is open from the start, and
  // another digit is the abyss level that opens the cell. One sign holds one digit, so 9 is the
  // highest level that can be drawn.
  const unlock = (sign: string) =>
    sign === '+' ? reached(adverts, ++byAdvert) : sign === '0' ? [] : reached(Prop.AbyssLevel, Number(sign));
  // Dots make no cell but still use up a number, so idx always tells the place: in the bag of
  // width 12, r = 2 and c = 3 give 2 * 12 + 3 + 1 = 28. A row longer than the width would repeat
  // numbers of the next one.
  return rows.flatMap((row, r) =>
    [...row].flatMap((sign, c) =>
      sign === '.' ? [] : [{ id: bag + 1, idx: r * width + c + 1, unlock: unlock(sign) }],
    ),
  );
});

// What lies in the boxes.

const SHAPES = readRuns('shapes');
/**
 * An unknown shape name throws while the module loads, so it can't end up in a table as NaN.
 */
const shapeOf = (name: string): number => Number(SHAPES.find(({ shape }) => shape === name)!.id);

/**
 * Only the kinds that change how a row is built have a name here. Loot takes its type from the run
 * as it is.
 */
const WEAPON = 1;
const BOOST = 2;
const COLLECTIBLE = 4;
/** Weapons of a kind count down: two equal ones merge into the one before. */
const abyssWeapon = (kind: number, quality: number): number => 100 * kind + 10 - quality;
/**
 * One line gives a row for each grade, with the same shape and attack; only id, quality and
 * item_id follow the grade. Kind 2 of quality 3 is 200 + 10 - 3 = 207, and quality 4 is 206. Loot
 * brings its own ids into the same table, so they must keep clear of these.
 */
const weapons = readRuns('weapons').flatMap((line) =>
  GRADES.map((quality): RowOf<'CFG_AbyssItems'> => {
    const kind = Number(line.kind);
    return {
      id: abyssWeapon(kind, quality),
      name: WEAPON_KINDS[kind - 1]!.name,
      desc: linesOf(line.text!),
      pic: `abyss_${line.icon}`,
      type: WEAPON,
      item_id: weaponId(kind, quality),
      quality,
      style: shapeOf(line.shape!),
      attr_type: 1,
      attrs: [{ type: Attr.aAttackPower, v0: Number(line.attack), v1: Number(line.more) }],
      awards: [{ award: [abyssMoney(1)], vvv: 1 }],
      collection: 0,
      quality_add_award: 0,
    };
  }),
);

/**
 * The order is part of the data: melee becomes 1, middle 2 and far 3. Any other text in the column
 * is read as a number of weapons.
 */
const RANGES = ['melee', 'middle', 'far'];
/** Some help only with so many weapons, or only with weapons of one range. */
const whenOf = (when: string) =>
  RANGES.includes(when) ? { type: ONLY, value: RANGES.indexOf(when) + 1 } : { type: AT_MOST, value: Number(when) };
/**
 * Pictures go by the place in the run, not by id. A line put in between shifts the pictures of
 * those after it.
 */
const loot = readRuns('loot').map((line, i): RowOf<'CFG_AbyssItems'> => {
  const type = Number(line.kind);
  // The last two digits of the id number a collectible, so one that ends in 03 is the third and
  // gives CollectionPiece1 + 2. They must not be 00, since 0 means no collectible and leads to
  // money instead. The piece properties have to follow each other without gaps.
  const collection = type === COLLECTIBLE ? Number(line.id) % 100 : 0;
  const award = collection
    ? some(Prop.CollectionPiece1 + collection - 1, rule('collectible_pieces'))
    : abyssMoney(Number(line.money));
  return {
    id: Number(line.id),
    name: line.name!,
    desc: linesOf(line.text!),
    pic: `abyss_${i + 1}`,
    type,
    style: shapeOf(line.shape!),
    // What strengthens its neighbours gives nothing to the hero himself.
    attr_type: type === BOOST && !line.beside ? 1 : 0,
    ...(line.effect && {
      attrs: [{ type: Attr[line.effect as keyof typeof Attr], v0: Number(line.v0), v1: Number(line.more) }],
    }),
    awards: [{ award: [award], vvv: 1 }],
    collection,
    quality_add_award: Number(line.raise),
    // 0 is any weapon.
    ...(line.beside && { effect_weapontype: elementOf(line.beside) + 1 }),
    ...(line.when && { condition: whenOf(line.when) }),
  };
});

/** What bonds are about, and the first of the attributes that they raise. */
const BONDS = [
  { of: 'element', count: ELEMENTS.length, first: Attr.aPhysicalDamage },
  { of: 'kind', count: WEAPON_KINDS.length, first: Attr.aDmgRateSword },
] as const;
/**
 * Attributes are counted up from the first, so they must stand in the order of ELEMENTS and
 * WEAPON_KINDS: n = 2 raises first + 2 and gets type 3. The step is no column of the row and is
 * kept beside it. The table's last key finds it again by comparing row objects, so a copied row
 * would find nothing.
 */
const bonds = BONDS.flatMap(({ of, count, first }, i) =>
  Array.from({ length: count }, (_, n) =>
    readRuns('bonds')
      .filter((line) => line.of === of)
      .map((line) => ({
        step: Number(line.step),
        row: { id: i + 1, type: n + 1, count: Number(line.count), attr: [attr(first + n, Number(line.effect))] },
      })),
  ).flat(),
);

// Dungeons that open by chance.

const WAVES = readRuns('side-waves');
const wavesOf = (kind: 'pet' | 'mount' | 'rune') => WAVES.map((line) => things(line[kind]!));
/**
 * Throws for an id that no item has, so a potion must exist among the items before a dungeon names
 * it.
 */
const nameOf = (id: number): string => items.find((one) => one.id === id)!.name;
const SUITS = [0, 1, 2, 3];

/** The lanes of the fund: for everybody, and two that are paid. */
const LANES = [
  { column: 'free', rmb: 0 },
  { column: 'yuan30', rmb: 41 },
  { column: 'yuan68', rmb: 42 },
] as const;
const MOUNT = 3;
/** What stands on the stage of the fund: mounts are larger than those who ride them. */
function standing(text: string): number[] {
  // '3,105' becomes [3, 105, 0.6, 0.6, 0, 0]; with another kind both scales are 1.
  const [kind = 0, id = 0] = text.split(',').map(Number);
  const scale = kind === MOUNT ? 0.6 : 1;
  return [kind, id, scale, scale, 0, 0];
}

/**
 * The first chapter and the first floor have no condition. Chapter 3 waits for achievement 2,
 * floor 3 for abyss level 2. With three chapters, quick_level runs 2, 3, 0. Waves are parted by
 * bars and their groups by spaces, and only the number after the colon is kept: '1:3 2:4|5:1'
 * gives [[3, 4], [1]]. The emblems add to CFG_Achieve too, with ids above 2000.
 */
export const abyss = [
  // Each chapter that he clears opens the next one. Their numbers are the same.
  table(
    'CFG_Achieve',
    readRuns('chapters').map(({ name }, i) => goal(i + 1, achieve_FubenIdCnt, name!, '', 1, [i + 1], 0, [])),
  ),
  settings('CFG_AbyssBase', {
    max_weapon: rule('max_weapon'),
    time_prop: [Prop.AbyssUseTime, Prop.WonderlandUseTime],
    day_seconds: rule('day_seconds'),
    fuben_time: rule('fuben_time'),
    collect_monster: [{ id: monsterId('chest') }],
    time_desc: RULES.time_desc!,
    ad_attr: [attr(Attr.aAbyssFightGridAdd, rule('ad_fight')), attr(Attr.aAbyssSafeGridAdd, rule('ad_safe'))],
    auto_funId: FuncId.AbyssHangupReward,
    rate_funId: FuncId.DressUp,
    trigger_suit_list: SUITS,
  }),
  table(
    'CFG_AbyssLevel',
    readRuns('chapters').map((line, i, all) => ({
      id: i + 1,
      type: line.name!,
      id_name: `第${NUMERALS[i]}章`,
      condition: i ? [{ type: DONE, value: i }] : [],
      awards: spoils('abyss', i + 1),
      first_awards: [item(weaponId(1, gradeAt(CHAPTER * (i + 1))))],
      quick_awards: [boundDiamonds(10 * (i + 1))],
      desc_obj: about(line),
      monster_num: line.waves!.split('|').map((wave) => wave.split(' ').map((pair) => Number(pair.split(':')[1]))),
      quick_time: rule('quick_abyss'),
      quick_level: next(i, all),
    })),
  ),
  table(
    'CFG_WonderlandLevel',
    readRuns('floors').map((line, i, all) => ({
      id: i + 1,
      id_name: `第${i + 1}层`,
      type: line.name!,
      bg: `bg_realm_${i + 1}`,
      condition: i ? reached(Prop.AbyssLevel, i) : [],
      awards: [...spoils('realm', i + 1, FLOOR * (i + 1)), ...things(line.also!)],
      desc_obj: about(line),
      first_awards: things(line.first!),
      quick_awards: [boundDiamonds(15 * (i + 1))],
      quick_time: rule('quick_realm'),
      quick_level: next(i, all),
      step_value: [2000, 5000, 8000, 10000],
    })),
  ),
  table('CFG_AbyssGridUnlock', cells, 'id', 'idx'),
  table(
    'CFG_AbyssItemStyle',
    SHAPES.map((line) => ({
      id: Number(line.id),
      idx: line.cells!.split('/').map((row) => [...row].map((sign) => (sign === '1' ? 1 : 0))),
    })),
  ),
  table('CFG_AbyssItems', [...weapons, ...loot]),
  table(
    'CFG_AbyssBonds',
    bonds.map(({ row }) => row),
    'id',
    'type',
    (row) => bonds.find((bond) => bond.row === row)!.step,
  ),
  settings('CFG_AbyssTriggerBase', {
    trigger_suit_list: SUITS,
    coin_monster_list: readRuns('side-treasure').map(({ figure }) => monsterId(figure as Figure)),
    pet_awards_list: wavesOf('pet'),
    ride_awards_list: wavesOf('mount'),
    rune_awards_list: wavesOf('rune'),
  }),
  table(
    'CFG_AbyssTriggerFuben',
    readRuns('side').map(({ kind, name, potion, quest }) => ({
      id: Number(kind),
      name: name!,
      cond: afterTask(Number(quest)),
      ad_id: 8,
      itemId: Number(potion),
      itemName: nameOf(Number(potion)),
      bgRes: `bg_potion_${kind}`,
      icon: `icon_potion_${kind}`,
    })),
  ),
  table(
    'CFG_AbyssFund',
    LANES.map(({ rmb }, i) => ({ id: i + 1, rmb, gift_flag: Prop.AbyssFund_1 + i })),
  ),
  list(
    'CFG_AbyssFundAwards',
    readRuns('fund').flatMap((line) =>
      LANES.map(({ column }, i) => {
        // What stands on the stage is paid for by what lies in its lane.
        const isShown = Number(line.lane) === i + 1;
        // Here id is the lane, as in CFG_AbyssFund, and idx the step. The run's lane column counts
        // from 1 as well, so at most one of the three rows of a step shows a model.
        return {
          id: i + 1,
          idx: Number(line.step),
          condition: reached(Prop.AbyssLevel, Number(line.step)),
          awards: withIron(things(line[column]!), gradeAt(FLOOR * Number(line.step))),
          show_id: isShown ? 1 : 0,
          exhibition: Number(line.big),
          modelNews: isShown ? standing(line.show!) : [],
        };
      }),
    ),
  ),
];
