import { CFG_SkillBase, CFG_SkillBreak } from '../../../../config/autoCFG/ConfigInterface';
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Markup } from '../../../../engine/parts/markup';
import { StringUtils } from '../../../utils/StringUtils';

/** What a skill does. The better the copy, the more its numbers grow. */
export function describeSkill(row: CFG_SkillLevel, quality = row.quality): Markup {
  const { desc, grow_desc } = row;
  const values = Object.values(grow_desc ?? {});
  if (!values.length) return desc;
  const bonus = CFG_SkillBase.getOrign()?.quality_rate[quality - 1] ?? 0;
  const rate = 100 + Math.round(bonus) / 100;
  return StringUtils.replaceLang(
    desc,
    values.map((value) => Number(((value * rate) / 100).toPrecision(12))),
  );
}

/** What a copy falls into that is no better than the player's own. */
export const fragmentsOf = (skill: number, quality: number): RewardEntry | undefined =>
  CFG_SkillBreak.getList().find((row) => row.id === skill && row.quality === quality)?.award[0];
