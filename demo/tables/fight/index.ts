/*
 * Gathers the tables about fighting into one array: attributes and buffs arrive ready made, the
 * rest is built here. The lists of skills.ts flow in two ways: all skills become rows of
 * CFG_Skill_Int, where the weapon_id of 0 is replaced by a lookup among the weapons, while awards
 * and pieces are made for the collected ones alone. Prices and gains of levels and stars come from
 * the journey.
 */
import { whenSlotOpens } from '../core/openings';
import { THING } from '../items/things';
import { weapons } from '../items/weapons';
import { amount, gainFormulas, gains, priceFormulas, stepsOf } from '../journey';
import { list, series, settings, table, upTo } from '../table';
import { Attr, boundDiamonds, coins, item, Prop, some } from '../words';
import { attributes } from './attributes';
import { buffs } from './buffs';
import { bullets, effects, pictures } from './deeds';
import { skillBook, skills } from './skills';

/**
 * These ids are the damage types, PHYSICAL = 1 to DARK = 5. Id 3 gains Attr.aPhysicalDamage + 2,
 * so the attributes have to keep the same order.
 */
const ELEMENTS = upTo(5);
/**
 * A slot's id is also the star that ladderOf() writes into its skills, so one ladder serves a
 * whole slot.
 */
const SLOTS = upTo(4);
const QUALITIES = upTo(10);
const STARS = stepsOf('skillStar');
/** Pages teach all skills alike. So many fragments of one skill come from each page that the journey counts for it. */
const FRAGMENTS = 2;

/** The plainest weapon that awakens a skill; 0 if none does. */
const awakenerOf = (skill: number): number => weapons.find(({ skill_ex }) => skill_ex?.includes(skill))?.id ?? 0;

/**
 * The last draw level, 7, costs 50 * 7 * 7 = 2450 and has quality 7 + 3 = 10. Its desc2 ends with
 * 8, 9 and 10, as a fourth entry would be 11, beyond QUALITIES.
 */
export const fight = [
  ...attributes,
  ...buffs,
  table(
    'CFG_Skill_Int',
    skills.map((skill) => ({ ...skill, weapon_id: awakenerOf(skill.id) })),
    'id',
    'level',
  ),
  table('CFG_SkillEffect_Int', effects),
  table('CFG_SkillModel_Int', pictures),
  table('CFG_SkillBullet_Int', bullets),
  table(
    'CFG_SkillGrid',
    SLOTS.map((id) => ({ id, type: id, condition: whenSlotOpens(id) })),
  ),
  table(
    'CFG_SkillStar_Int',
    SLOTS.flatMap((id) =>
      series(STARS, (level) => ({
        id,
        level,
        attr: gains('skillStar', level),
        consume: [{ id: 0, count: amount('skillStar', level) * FRAGMENTS }],
      })),
    ),
    'id',
    'level',
  ),
  table(
    'CFG_SkillUpLevel_Int',
    ELEMENTS.map((id) => ({
      id,
      max: stepsOf('skillLevel'),
      consume: priceFormulas('skillLevel'),
      attr: [...gainFormulas('skillLevel'), { type: Attr.aPhysicalDamage + id - 1, value: '#' }],
    })),
  ),
  settings('CFG_SkillBase', {
    // Stars don't hold back levels.
    star_lv_limit: 0,
    consumes: [item(THING.skillPage)],
    bd_times: 30,
    quality_rate: [0, 500, 1000, 2000, 3500, 5000, 7000, 9000, 12000, 15000],
  }),
  table(
    'CFG_SkillActAward',
    skillBook.map(({ id, quality }) => ({ id, type: [boundDiamonds(2 * quality)] })),
  ),
  table(
    'CFG_SkillDrawLibLv',
    series(7, (id) => ({
      id,
      consume: [some(Prop.SkillLibExp, 50 * id * id)],
      quality1: id + 3,
      quality2: id + 3,
      quality3: id + 3,
      desc1: `多读一页，就多懂一点。领悟等级${id}`,
      // The last one comes with the next level: the page only compares qualities that stand here.
      desc2: [60, 30, 10, 0].slice(0, id < 7 ? 4 : 3).map((desc, i) => ({ quality: id + i + 1, desc })),
    })),
  ),
  list(
    'CFG_SkillBreak',
    skillBook.flatMap(({ id, skillPiece }) =>
      QUALITIES.map((quality) => ({ id, quality, award: [some(skillPiece, 5 * quality), coins(100 * quality)] })),
    ),
  ),
];
