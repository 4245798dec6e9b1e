import { CFG_LotterySys, CFG_SkillBase } from '../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../config/newCfg/canPay';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** Draws of skills, weapons and collectibles. */
export const draw = {
  dots: () => [
    group('DRAW_ACTIVITY'),
    dot('SKILL_DRAW', 'DRAW_ACTIVITY', () => canPay(CFG_SkillBase.getOrign()?.consumes), ['ITEM_CHANGE']),
    dot('WEAPON_DRAW', 'DRAW_ACTIVITY', () => canPay(CFG_LotterySys.getOrNull(1)?.conusmes[0]), ['ITEM_CHANGE']),
    dot('COLLECTION_DRAW', 'DRAW_ACTIVITY', () => canPay(CFG_LotterySys.getOrNull(2)?.conusmes[0]), ['ITEM_CHANGE']),
  ],
} satisfies Feature;
