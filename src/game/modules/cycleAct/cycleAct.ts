import type { CostList } from '../../../config/struct/cells';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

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

const newcomer = { getActBaseCfg: () => null };

/** Feasts that come round again and again. */
export const cycleAct = {
  isPlot: true,
  managers: { CycleActMgr: () => newcomer },
  // biome-ignore format: a table
  dots: () => [
    group('LOOP_ACT_SYSTEM'),
    dot('LOOP_ACT_RANK_PAGE', 'LOOP_ACT_SYSTEM', () => false,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RANK_CHANGE', 'LOOP_ACT_RANK_REACH']),
    dot('LOOP_ACT_PRAY_PAGE', 'LOOP_ACT_SYSTEM', () => false,
      ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_PRAY_CHANGE', 'LOOP_ACT_RANK_REACH']),
    dot('LOOP_ACT_CONSUME_PAGE', 'LOOP_ACT_SYSTEM', () => false, ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_CONSUME_CHANGE']),
    dot('LOOP_ACT_REBATE_PAGE', 'LOOP_ACT_SYSTEM', () => false, ['LOOP_ACT_ID_CHANGE', 'LOOP_ACT_RECHARGE_CHANGE']),
  ],
} satisfies Feature;
