import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { LEARNT } from '../../tables/fight/traits';
import { rowsOf } from '../../tables/table';
import { heroes } from '../../tables/world/heroes';
import type { Actor } from '../accounts/Accounts';
import { attributesOfArtifacts } from './artifacts';
import { attributesOfBoxBag } from './boxThings';
import { attributesOfCompanions } from './companions';
import { attributesOfElements } from './elements';
import { attributesOfGear } from './gear';
import { attributesOfPets } from './pets';
import { attributesOfSkills } from './skillBook';
import { attributesOfStudies } from './studies';
import { learntAttributes } from './treasures';
import { attributesOfWorn } from './worn';

const HEROES = new Map(rowsOf(heroes, 'CFG_HeroBaseConfig').map(({ id, attr }) => [id, attr]));

/** What makes a hero better in another way than attack, defence and health: critical blows, dodging. A new feature adds its line. */
const SOURCES: readonly ((actor: Actor) => AttrList | undefined)[] = [
  ({ properties }) => HEROES.get(properties.get(Prop.HeroId) ?? 0),
  attributesOfWorn,
  attributesOfGear,
  attributesOfElements,
  attributesOfSkills,
  learntAttributes,
  attributesOfArtifacts,
  attributesOfCompanions,
  attributesOfPets,
  attributesOfStudies,
  attributesOfBoxBag,
];

/** What a trait gives that a thing has taught. */
const TRAITS = new Map<number, (typeof LEARNT)[number]>(LEARNT.map((trait) => [trait.id, trait]));

/** All chances and shares, from 0 on. Whoever asks for several reckons them once. Tables count them in ten-thousandths. */
export function ratesOf(actor: Actor): (attribute: Attr) => number {
  const sums = new Map<number, number>();
  const add = (type: number, value: number): unknown => sums.set(type, (sums.get(type) ?? 0) + value);
  for (const listOf of SOURCES)
    for (const { type, value } of listOf(actor) ?? []) {
      const trait = type === Attr.aLearnPassiveSkill ? TRAITS.get(value) : undefined;
      if (trait) add(trait.type, trait.percent * 100);
      else add(type, value);
    }
  return (attribute) => (sums.get(attribute) ?? 0) / 10_000;
}

export const rateOf = (actor: Actor, attribute: Attr): number => ratesOf(actor)(attribute);
