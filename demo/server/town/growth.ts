/*
 * Turns a resident's role and the server's day into the state of his actor: properties, worn
 * pieces, skills and a pet. `grow` finds the level first, since the journey's row, the weapon's
 * grade, the armour and the title all follow from it, and `form` then scales much of that as a
 * percentage. Choices such as weapon or pet are drawn with the role's id and without the day, so a
 * new day isn't among the things that decide them.
 */
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { HEADS, PETS } from '../../art/world/cast/numbers';
import type { Role } from '../../residents/cast';
import { ARMOUR_KINDS, armourId } from '../../tables/items/armour';
import { gradeAt, WEAPON_KINDS, weaponId } from '../../tables/items/weapons';
import { readJourney, worn } from '../../tables/journey';
import type { Actor } from '../accounts/Accounts';
import { MANA, PACE, powerOf } from '../hero/body';
import { BREEDS, rosterOf } from '../hero/pets';
import { type Rolls, rolled } from '../hero/pieces';
import { chance, levelOf } from '../hero/residents';
import { bookOf } from '../hero/skillBook';
import { levelRow } from '../hero/strength';
import { LOOKS } from '../hero/wardrobe';
import { wornOf } from '../hero/worn';

// What a resident has, is and can at his level: as much as a player who has come so far.

/** By the hero, the weapons that suit him. */
const SUITING = [
  ['剑', '盾牌', '长枪'],
  ['法杖', '魔石', '符咒'],
  ['战斧', '战锤', '棍棒'],
  ['火枪', '火炮', '弩'],
  ['匕首', '暗器', '飞剑'],
  ['长枪', '弓', '机关'],
] as const;
/**
 * Has to be in rising order of level, because `grow` takes the last row that is reached.
 */
const ARMOUR = worn('armour');
/** Levels for each better colour of it. */
const COLOUR = 12;
/**
 * One row for each level, from level 1 at index 0.
 */
const GROWTH = readJourney('growth');
const QUESTS = readJourney('tasks').map(({ level }) => Number(level));
/** What each emblem asks for before the next. */
const EMBLEMS = readJourney('side-tasks').flatMap(({ event, count }) => (event === '1' ? [Number(count)] : []));
const [WEAPON_LOOK, TITLE] = [2, 4];
/**
 * Their order counts: a higher level takes a later one.
 */
const TITLES = [...LOOKS.values()].filter(({ type }) => type === TITLE).map(({ id }) => id);
/** So many levels for each better title. Who has none is content without. */
const TITLED = 12;

/** So many are known by the head of their pet, the others by their clothes. */
const PET_LOVERS = 0.25;
/**
 * Gives a place in `HEADS` counted from 1, and 0 for a model that isn't in it. Who has no `dress`
 * is known by the clothes of his hero.
 */
function headOf({ id, hero, dress }: Role): number {
  const pets = Object.values(PETS);
  const isPet = chance('head', id) < PET_LOVERS;
  const head = isPet ? pets[Math.floor(chance('pet head', id) * pets.length)] : LOOKS.get(dress || hero)?.model;
  return HEADS.indexOf(head!) + 1;
}

/**
 * The series comes from the slot and the actor's creation, so growing again replaces a piece under
 * the same series. Slot 0, the weapon, has series 1.
 */
function put(actor: Actor, slot: number, id: number, rolls: Rolls): void {
  const series = { time: actor.createdAt, series: slot + 1, server: actor.server };
  wornOf(actor).pieces.set(slot, { series, id, count: 1, ...rolls });
}

/** `day` is that of the server. */
export function grow(actor: Actor, role: Role, day: number): void {
  const { id, hero, dress } = role;
  const level = levelOf(role, day);
  const form = role.form / 100;
  const usual = GROWTH[level - 1]!;
  // With a `form` of 80, a usual 7 becomes 5.6 and is rounded to 6.
  const grown = (system: string): number => Math.round(Number(usual[system]) * form);

  // Heroes count from 1. A chance of 0.5 among three kinds gives index 1, the second of them.
  const kinds = SUITING[hero - 1]!;
  const kind = kinds[Math.floor(chance('weapon', id) * kinds.length)]!;
  const weapon = weaponId(WEAPON_KINDS.findIndex(({ name }) => name === kind) + 1, gradeAt(level));
  const look = dress ? [...LOOKS.values()].find(({ type, owner }) => type === WEAPON_LOOK && owner === weapon) : null;
  // Level 30 gives 2, the second title. Below level 12 it is 0, and no title is drawn at all.
  const title = Math.min(TITLES.length, Math.floor(level / TITLED));
  const { hero_attack, hero_defence, hero_health } = levelRow(level);
  // Rounded before the battle power is worked out, so that the power fits the values that are
  // stored.
  const [attack, defence, health] = [hero_attack, hero_defence, hero_health].map((value) => Math.round(value * form));
  // Health and mana start full. The emblem is one further than the needs already met, but at most
  // the last: three met out of ten give 4.
  const values: Readonly<Partial<Record<Prop, number>>> = {
    [Prop.ENTITY_ID]: actor.id,
    [Prop.CREATURE_LEVEL]: level,
    [Prop.CREATURE_ATTACK]: attack!,
    [Prop.CREATURE_DEFENCE]: defence!,
    [Prop.CREATURE_HP]: health!,
    [Prop.CREATURE_MAXHP]: health!,
    [Prop.CREATURE_MP]: MANA,
    [Prop.CREATURE_MAXMP]: MANA,
    [Prop.CREATURE_MovePixel]: PACE,
    [Prop.CREATURE_WeaponId]: weapon,
    [Prop.CurBattle]: Math.round(powerOf({ attack: attack!, defence: defence!, health: health! })),
    [Prop.HeroId]: hero,
    [Prop.Icon]: headOf(role),
    [Prop.DressUpHero]: dress,
    [Prop.DressUpWeapon]: look?.id ?? 0,
    [Prop.TitleId]: title && chance('title', id) < 0.5 ? TITLES[title - 1]! : 0,
    [Prop.EmblemLevel]: Math.min(EMBLEMS.length, EMBLEMS.filter((needed) => needed <= level).length + 1),
    [Prop.QuestId]: QUESTS.filter((needed) => needed <= level).length,
  };
  // `Object.entries` makes strings of the keys, while the properties are kept by number.
  for (const [property, value] of Object.entries(values)) actor.properties.set(Number(property), value);

  put(actor, 0, weapon, rolled({ id: weapon, quality: grown('weaponRefine'), strong: grown('weaponStar') }));
  // The same step serves every slot. Armour fills the slots from 1 on, after the weapon, and at
  // level 30 its quality is 1 + 2 = 3.
  const step = ARMOUR.findLastIndex((one) => one.level <= level);
  for (let slot = 1; slot <= ARMOUR_KINDS.length; slot++)
    put(actor, slot, armourId(slot, step), { quality: 1 + Math.floor(level / COLOUR) });
  // Changes the skills already in the book and puts them on the grid in the book's order, from 1.
  for (const [i, skill] of bookOf(actor).skills.entries())
    Object.assign(skill, { grid: i + 1, lv: grown('skillLevel'), star: grown('skillStar') });

  // A pet level that rounds to 0 means no pet, so this has to stay the last part of `grow`.
  if (!grown('petLevel')) return;
  const breed = [...BREEDS.keys()][Math.floor(chance('pet', id) * BREEDS.size)]!;
  const pet = { serise_id: 1, id: breed, level: grown('petLevel'), star: grown('petStar') };
  // The key, `serise_id` and `MainBattlePet` are all 1 and have to stay the same, or the property
  // would point to no pet.
  rosterOf(actor).pets.set(1, { ...pet, talents: [], last_refine: [], last_refine_flag: 0 });
  actor.properties.set(Prop.MainBattlePet, 1);
}
