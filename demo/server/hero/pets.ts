import type { Fields } from '#proto';
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { companions } from '../../tables/growth/companions';
import { rowsOf, rulesIn } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import { pick } from '../luck';

// The pets that somebody has, and what they are good for.

export interface Talent {
  readonly id: number;
  readonly level: number;
}
/** As messages tell it, but for its skills, which follow from its level. */
export interface OwnPet {
  readonly serise_id: number;
  /** Its kind. */
  readonly id: number;
  readonly level: number;
  readonly star: number;
  readonly talents: readonly Talent[];
  /** Talents that wait for an answer. */
  readonly last_refine: readonly Talent[];
  readonly last_refine_flag: number;
}

export const rosterOf = keep('pets', () => ({ lastNumber: 0, pets: new Map<number, OwnPet>() }));

export const BREEDS = new Map(rowsOf(companions, 'CFG_PetConfig').map((row) => [row.id, row]));
export const QUALITIES = new Map(rowsOf(companions, 'CFG_PetQuality').map((row) => [row.id, row]));
const TALENTS = new Map(rowsOf(companions, 'CFG_PetTalent').map((row) => [row.id, row]));
export const RULES = rulesIn(companions, 'CFG_PetGlobal');

const MOST_TALENTS = 4;
export const PLACES = [Prop.MainBattlePet, Prop.AuxiliaryBattlePet_1, Prop.AuxiliaryBattlePet_2] as const;
const propertyOf = ({ properties }: Actor, property: Prop): number => properties.get(property) ?? 0;

export const petOf = (actor: Actor, number: number): OwnPet | undefined => rosterOf(actor).pets.get(number);
export const qualityOf = ({ id }: Pick<OwnPet, 'id'>) => QUALITIES.get(BREEDS.get(id)!.quality)!;
export const isInFight = (actor: Actor, number: number): boolean =>
  PLACES.some((place) => propertyOf(actor, place) === number);

/** Those in the places of the fight, with the number of the place. */
export const fightingPets = (actor: Actor): readonly { readonly place: number; readonly pet: OwnPet }[] =>
  PLACES.flatMap((property, place) => {
    const pet = petOf(actor, propertyOf(actor, property));
    return pet ? [{ place, pet }] : [];
  });

/** Its skills learn as it grows. */
export const skillLevelOf = ({ level }: Pick<OwnPet, 'level'>): number =>
  Math.min(RULES.max_skill_lv, Math.floor(level / RULES.add_skill_lv_diff));

export function toMessage(pet: OwnPet): Fields<gameProto.PetInfo> {
  return { ...pet, skill_lvs: BREEDS.get(pet.id)!.skills.map(() => skillLevelOf(pet)) };
}

// Talents: as many levels together as the pet has stars.

/** One talent becomes better, or a new one comes. */
export function learn(talents: readonly Talent[]): readonly Talent[] {
  const growing = talents.filter(({ level }) => level < RULES.max_talent_lv);
  const isNew = talents.length < MOST_TALENTS && (!growing.length || Math.random() < 0.5);
  if (!isNew) {
    const one = growing.length ? pick(growing) : null;
    return talents.map((talent) => (talent === one ? { ...talent, level: talent.level + 1 } : talent));
  }
  const known = talents.map(({ id }) => id);
  return [...talents, { id: pick([...TALENTS.keys()].filter((id) => !known.includes(id))), level: 1 }];
}

/** Other talents instead of those that aren't locked. Together they have the same levels. */
export function reroll(talents: readonly Talent[], isLocked: (slot: number) => boolean): readonly Talent[] {
  const taken = talents.filter((_, slot) => isLocked(slot)).map(({ id }) => id);
  const free = talents.filter((_, slot) => !isLocked(slot));
  const levels = free.map(() => 1);
  for (let rest = free.reduce((sum, { level }) => sum + level, 0) - free.length; rest > 0; rest--) {
    const slots = levels.flatMap((level, slot) => (level < RULES.max_talent_lv ? [slot] : []));
    levels[pick(slots)]!++;
  }
  return talents.map((talent, slot) => {
    if (isLocked(slot)) return talent;
    const id = pick([...TALENTS.keys()].filter((one) => !taken.includes(one)));
    taken.push(id);
    return { id, level: levels.shift()! };
  });
}

const talentsOf = (actor: Actor): AttrList =>
  fightingPets(actor).flatMap(({ pet }) =>
    pet.talents.flatMap(({ id, level }) => evaluateAttrs(TALENTS.get(id)?.attr, { method: 'pets', level })),
  );
const sumOf = (attrs: AttrList, wanted: Attr): number =>
  attrs.reduce((sum, { type, value }) => (type === wanted ? sum + value : sum), 0);

/** What the talents of the fighting ones do for their hero. */
export const attributesOfPets = talentsOf;

/** Its own, and the share of its hero's attack that talents lend it. */
export function attackOfPet(actor: Actor, pet: OwnPet): number {
  const { lv_attr, star_attr } = qualityOf(pet);
  const own = [
    ...evaluateAttrs(lv_attr, { method: 'pets', level: pet.level }),
    ...evaluateAttrs(star_attr, { method: 'pets', level: pet.star }),
  ];
  const share = sumOf(talentsOf(actor), Attr.aPetInheritActorAttackRate) / 10_000;
  return sumOf(own, Attr.aPetAttack) + share * propertyOf(actor, Prop.CREATURE_ATTACK);
}

export const { itPet } = gameProto.enum_def.ItemType;
