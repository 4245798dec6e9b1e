/*
 * Supplies sample arguments for the skill views, keyed by view id. Each entry is a function that
 * calls study, which fills the shared SkillInfoManager with made-up skills, and then returns the
 * data for its view. study has to run first, since some entries read or change the skills it has
 * just put there.
 */
import { gameProto } from '#proto';
import { CFG_SkillLevel } from '../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_Hero } from '../../../config/newCfg/units/CFG_Hero';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { SkillInfo } from './model/SkillInfo';
import { SkillInfoManager } from './model/SkillInfoManager';
import { KINDS } from './model/skillRows';

/** A hero who knows most skills. */
function study(): void {
  const all = KINDS.flatMap(([kind]) => CFG_SkillLevel.getSkillsByFarType(kind));
  all.forEach(({ id, skillSonType, quality }, i) => {
    // The remainders spread the cases over the list: index 5 is not owned, 1 sits on the bar in
    // the place of its own kind, 3 can rise in quality, 9 has no flag set.
    if (i % 7 === 5) return;
    const grid = i % 10 === 1 ? skillSonType : 0;
    const entry = { id, lv: 5 + i, star: i % 9, grid, quality, max_quality: i % 11 === 3 ? quality + 1 : 0 };
    const flag = i % 10 === 9 ? 0 : 1;
    SkillInfoManager.instance.put(new SkillInfo(new gameProto.s_skill_data_100.skill({ ...entry, flag })));
  });
}
const learned =
  <Data>(data: Data) =>
  () => {
    study();
    return data;
  };

export const examples: Examples = {
  [ViewId.SKILL_PAGE]: learned({ page: 0, index: 2 }),
  [`${ViewId.SKILL_PAGE}#book` as const]: learned({ page: 1, index: 0 }),
  [ViewId.ONEKEY_UP_VIEW]: () => {
    study();
    const ids = [201, 202, 203, 204, 209];
    // A new SkillInfo has equal old and new levels, so without this there would be no rise to
    // show: level 7 gets the old level 5.
    for (const skill of SkillInfoManager.instance.allSkills)
      if (ids.includes(skill.skillId)) skill.skillOldLv = skill.skillLv - 2;
    return { type: 0, ids };
  },
  [ViewId.HERO_SKILL_VIEW]: () => {
    study();
    return { data: CFG_SkillLevel.getOrNull(213)!, margin: 0, position: { x: 0, y: 0 }, skillEx: false };
  },
  [ViewId.SKILL_STAR_VIEW]: learned({ id: 213 }),
  [ViewId.SKILL_UP_LEVEL]: learned({ attsType: 2, skillId: 213 }),
  [ViewId.SKILL_UP_QUALITY]: () => {
    study();
    return { data: SkillInfoManager.instance.allSkills.find(({ skillMaxQuality }) => skillMaxQuality)! };
  },
  [ViewId.SKILL_WEAPON_VIEW]: () => {
    study();
    return { skillData: CFG_SkillLevel.getOrNull(213)!, quality: 5, flag: false };
  },
  [ViewId.HEROSKILLTJ_VIEW]: () => {
    study();
    return { data: CFG_Hero.getOrNull(3)! };
  },
};
