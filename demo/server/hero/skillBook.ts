import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { fight } from '../../tables/fight';
import { equipment } from '../../tables/items/equipment';
import { weapons } from '../../tables/items/weapons';
import { rowsOf, rulesIn } from '../../tables/table';
import { heroes } from '../../tables/world/heroes';
import { type Actor, keep } from '../accounts/Accounts';
import { growing } from './growth';
import type { Source } from './strength';
import { wornOf } from './worn';

// What a hero has learnt, how good he is at it, and which of it stands on his bar.

export interface LearntSkill {
  readonly id: number;
  lv: number;
  star: number;
  /** Place on the bar, 0 for none. */
  grid: number;
  quality: number;
  /** A better copy that he has found; 0 without one. */
  max_quality?: number;
  flag: number;
}

export type Skill = RowOf<'CFG_Skill_Int'>;
const SKILLS = new Map(rowsOf(fight, 'CFG_Skill_Int').map((row) => [row.id, row]));
export const skillRow = (id: number): Skill | null => SKILLS.get(id) ?? null;

export const SLOTS = new Map(rowsOf(fight, 'CFG_SkillGrid').map((row) => [row.type, row]));
const CURVES = new Map(rowsOf(fight, 'CFG_SkillUpLevel_Int').map((row) => [row.id, row]));
const { quality_rate: BONUS } = rulesIn(fight, 'CFG_SkillBase');
const ALL = 10_000;

export const heroRowOf = ({ properties }: Actor) =>
  rowsOf(heroes, 'CFG_HeroBaseConfig').find(({ id }) => id === properties.get(Prop.HeroId));
/** Each place takes skills of its kind. */
export const placeOf = (id: number): number => skillRow(id)?.skillSonType ?? 0;
export const curveOf = (id: number) => CURVES.get(skillRow(id)?.attsType ?? 0);

export const learn = (id: number, quality: number): LearntSkill => ({ id, lv: 0, star: 0, grid: 0, quality, flag: 0 });

/** A newcomer knows the skills that suit his hero. They take their places as soon as these open. */
export const bookOf = keep('skillBook', (actor) => ({
  skills: (heroRowOf(actor)?.skillList ?? []).flat().map((id) => learn(id, 1)),
}));

const ADVANCED = 2 ** gameProto.enum_def.SkillDataFlag.SF_SkillEx;

/** The form of a skill that he has. The better his copy, the more it does. */
export function formOf({ id, flag, quality }: LearntSkill): Skill | null {
  const plain = skillRow(id);
  const row = (flag & ADVANCED && plain && skillRow(plain.ex_id)) || plain;
  const bonus = BONUS[quality - 1];
  if (!row || !bonus) return row;
  const grown = Object.entries(row.grow_desc).map(([key, value]) => [key, (value * (ALL + bonus)) / ALL]);
  return { ...row, grow_desc: Object.fromEntries(grown) };
}

const { awake_star_limit: WAKING_STARS } = rulesIn(equipment, 'CFG_EquipBase');
const WAKES = new Map(weapons.map(({ id, skill_ex }) => [id, skill_ex ?? []]));

/** The weapon in his hand awakens some of his skills, more with each few stars. Gives those that have changed. */
export function wakeSkills(actor: Actor): readonly LearntSkill[] {
  const weapon = wornOf(actor).pieces.get(0);
  const wakes = WAKES.get(weapon?.id ?? 0)?.filter((_, i) => (weapon?.strong ?? 0) >= WAKING_STARS[i]!) ?? [];
  return bookOf(actor).skills.filter((skill) => {
    const { id, flag } = skill;
    skill.flag = wakes.includes(id) ? flag | ADVANCED : flag & ~ADVANCED;
    return skill.flag !== flag;
  });
}

const ofBar = (actor: Actor): readonly LearntSkill[] => bookOf(actor).skills.filter(({ grid }) => grid > 0);

/** Only what he fights with makes him stronger. */
export const skillStrength: readonly Source[] = [
  growing('skillLevel', (actor) => ofBar(actor).map(({ lv }) => lv)),
  growing('skillStar', (actor) => ofBar(actor).map(({ star }) => star)),
];

/** Levels teach him the damage type as well. */
export const attributesOfSkills = (actor: Actor): AttrList =>
  ofBar(actor).flatMap(({ id, lv: level }) =>
    level ? evaluateAttrs(curveOf(id)?.attr, { method: 'skills', level, exact: true }) : [],
  );
