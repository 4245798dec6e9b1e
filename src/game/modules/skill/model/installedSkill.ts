import { gameProto } from '#proto';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { SkillNavData } from './NavTypes';

const { SF_SkillEx } = gameProto.enum_def.SkillDataFlag;

/** The row of the skill in a place: that of its advanced form, if the player has put in this one. */
export function installedSkill(data: SkillNavData['data']): CFG_SkillLevel | null {
  const row = data && CFG_SkillLevel.getOrNull(data.skillId);
  if (!row || !NumberUtils.getIdxState(data.flag, SF_SkillEx)) return row;
  return CFG_SkillLevel.getOrNull(row.ex_id);
}
