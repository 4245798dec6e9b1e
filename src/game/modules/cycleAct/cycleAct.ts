import { FuncId } from '../../../config/newCfg/core/FuncId';
import type { CostList } from '../../../config/struct/cells';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { CycleActMgr } from './model/CycleActMgr';
import { receiveFeast } from './model/receive';

declare module '../../../neighbours' {
  interface Neighbours {
    CycleActMgr: {
      /** The feast that runs. */
      getActBaseCfg(): {
        readonly act_icon: string;
        readonly act_name: string;
        /** The first one is the grand prize. */
        readonly pray_awards: CostList;
      } | null;
    };
  }
}

const feast = CycleActMgr.instance;

/** Feasts that come round again and again. */
export const cycleAct = {
  managers: { CycleActMgr: () => feast },
  receives: { Activity102: receiveFeast },
  conditions: { hidden: { [FuncId.CycleAct]: () => feast.actId <= 0 } },
  // biome-ignore format: a table
  dots: () => [
    group('LOOP_ACT_SYSTEM'),
    dot('LOOP_ACT_RANK_PAGE', 'LOOP_ACT_SYSTEM', feast.checkRankRedPoint,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RANK_CHANGE', 'LOOP_ACT_RANK_REACH']),
    dot('LOOP_ACT_PRAY_PAGE', 'LOOP_ACT_SYSTEM', feast.checkPrayRedPoint,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_PRAY_CHANGE', 'LOOP_ACT_RANK_REACH']),
    dot('LOOP_ACT_CONSUME_PAGE', 'LOOP_ACT_SYSTEM', feast.checkConsumeRedPoint,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_CONSUME_CHANGE']),
    dot('LOOP_ACT_REBATE_PAGE', 'LOOP_ACT_SYSTEM', feast.checkRechargeRedPoint,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RECHARGE_CHANGE']),
  ],
  forgets: { 'CycleActMgr.clear': () => feast.clear() },
} satisfies Feature;
