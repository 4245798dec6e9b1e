import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { LEARNT } from '../../tables/fight/buffs';
import { heroes } from '../../tables/world/heroes';
import type { Actor } from '../accounts/Accounts';
import { rowsOf } from '../world/rowsOf';
import { attributesOfArtifacts } from './artifacts';
import { attributesOfBoxBag } from './boxThings';
import { attributesOfCompanions } from './companions';
import { attributesOfElements } from './elements';
import { attributesOfGear } from './gear';
import { attributesOfPets } from './pets';
import { attributesOfSkills } from './skillBook';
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
  attributesOfBoxBag,
];

/** What a trait gives that a thing has taught. */
const TRAITS = new Map<number, (typeof LEARNT)[number]>(LEARNT.map((trait) => [trait.id, trait]));
const taught = (id: number, attribute: Attr): number => {
  const trait = TRAITS.get(id);
  return trait?.type === attribute ? trait.percent * 100 : 0;
};

/** A chance or a share, from 0 on. Tables count it in ten-thousandths. */
export function rateOf(actor: Actor, attribute: Attr): number {
  let sum = 0;
  for (const listOf of SOURCES)
    for (const { type, value } of listOf(actor) ?? []) {
      if (type === attribute) sum += value;
      else if (type === Attr.aLearnPassiveSkill) sum += taught(value, attribute);
    }
  return sum / 10_000;
}
