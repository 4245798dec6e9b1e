/*
 * Describes the red dots of the draws, grouped under one parent. Each dot has a check that asks
 * first whether the feature is open and only then whether its price can be paid, and it names
 * ITEM_CHANGE as its trigger.
 */
import { CFG_LotterySys, CFG_SkillBase } from '../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../config/newCfg/canPay';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import type { CostList } from '../../../config/struct/cells';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** What costs a ticket that he has, once he can go there. */
const ready = (way: FuncId, price: () => CostList | undefined) => (): boolean =>
  CFGFunction.canOpen(way, false) && canPay(price());
/**
 * Returns a function, so the table is read at each check and not while this module loads. Only the
 * first cost of the pool counts.
 */
const ticketOf = (pool: number) => (): CostList | undefined => CFG_LotterySys.getOrNull(pool)?.conusmes[0];

/** Draws of skills, weapons and collectibles. */
export const draw = {
  dots: () => [
    group('DRAW_ACTIVITY'),
    dot(
      'SKILL_DRAW',
      'DRAW_ACTIVITY',
      ready(FuncId.SkillComprehend, () => CFG_SkillBase.getOrign()?.consumes),
      ['ITEM_CHANGE'],
    ),
    dot('WEAPON_DRAW', 'DRAW_ACTIVITY', ready(FuncId.WeaponDraw, ticketOf(1)), ['ITEM_CHANGE']),
    dot('COLLECTION_DRAW', 'DRAW_ACTIVITY', ready(FuncId.CollectionPray, ticketOf(2)), ['ITEM_CHANGE']),
  ],
} satisfies Feature;
