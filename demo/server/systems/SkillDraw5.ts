import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { fight } from '../../tables/fight';
import { skillBook } from '../../tables/fight/skills';
import { rowsOf, rulesIn } from '../../tables/table';
import { useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { bookOf, type LearntSkill, learn } from '../hero/skillBook';
import { pick, pickByShare } from '../luck';
import { fillBar, tellSkills } from './SkillGrowth5';
import { system } from './system';

const { AST_SkillDraw } = gameProto.enum_def.AwardShowType;
const { achieve_Lottery } = gameProto.enum_def.AchieveEventID;
/** Among the kinds of draws. */
const SKILLS = 1;
const AD = 4;
/** By the number that the request gives. */
const DRAWS = [1, 10];
/** Each draw teaches something about drawing. */
const EXPERIENCE = 10;

const { consumes, bd_times: PITY } = rulesIn(fight, 'CFG_SkillBase');
const TICKET = consumes.slice(0, 1);
const LEVELS = rowsOf(fight, 'CFG_SkillDrawLibLv');
const DUPLICATES = new Map(rowsOf(fight, 'CFG_SkillBreak').map((row) => [`${row.id} ${row.quality}`, row.award]));

/** A better copy waits for him to take it; any other falls apart. */
function give(player: Player, id: number, quality: number): LearntSkill | null {
  const { skills } = bookOf(player.actor);
  const own = skills.find((skill) => skill.id === id);
  if (!own) {
    const skill = learn(id, quality);
    skills.push(skill);
    return skill;
  }
  if (quality > Math.max(own.quality, own.max_quality ?? 0)) {
    own.max_quality = quality;
    return own;
  }
  player.gain((DUPLICATES.get(`${id} ${quality}`) ?? []).slice(0, 1));
  return null;
}

/** Numbers of the hero that a draw changes: how often he has drawn, and how good he is at it. */
function advance({ actor, hero }: Player): void {
  let level = propertyOf(actor, Prop.SkillLibLv);
  let experience = propertyOf(actor, Prop.SkillLibExp) + EXPERIENCE;
  const needed = LEVELS[level]?.consume[0]?.count ?? Infinity;
  if (level < LEVELS.length - 1 && experience >= needed) {
    experience -= needed;
    level++;
  }
  const times = propertyOf(actor, Prop.SkillDrawTimes) + 1;
  hero.change({ [Prop.SkillLibExp]: experience, [Prop.SkillLibLv]: level, [Prop.SkillDrawTimes]: times });
}

/** By the odds that the player reads; the last draw of each round brings the best that his level has. */
export function qualityOf({ desc2, quality2 }: (typeof LEVELS)[number], draw: number): number {
  return draw % PITY ? pickByShare(desc2, ({ desc }) => desc).quality : quality2;
}

/** Skills that are never found so plain aren't found at all. */
const foundAt = (quality: number) => skillBook.filter((skill) => skill.quality <= quality);

export const skillDraw5 = system(5, FuncId.SkillComprehend, {
  c_skill_draw_105(player, { idx, is_ad }) {
    const times = is_ad ? 1 : DRAWS[idx];
    if (!times || !(is_ad ? useAd(player, AD) : player.pay(TICKET, times))) return;
    const changed = new Set<LearntSkill>();
    const awards = Array.from({ length: times }, () => {
      const level = LEVELS[Math.min(propertyOf(player.actor, Prop.SkillLibLv), LEVELS.length - 1)]!;
      const quality = qualityOf(level, propertyOf(player.actor, Prop.SkillDrawTimes) + 1);
      const { id } = pick(foundAt(quality));
      const skill = give(player, id, quality);
      if (skill) changed.add(skill);
      advance(player);
      return { type: Prop.Skill, id, count: 1, quality };
    });
    if (changed.size) tellSkills(player, [...changed]);
    fillBar(player);
    player.send(gameProto.s_common_show_awards_7, { awards, show_type: AST_SkillDraw });
    count(player.actor, achieve_Lottery, SKILLS, times);
  },
});
