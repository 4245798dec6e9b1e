/*
 * Tells the rest of the game about the feast as one record: its manager, message receivers, red
 * dots, button and what to forget. Nearly everything in it is a function over the one manager, so
 * answers are worked out when asked and follow the server's messages. The events beside a dot or
 * button say when to ask again, so a check that comes to depend on other data needs that data's
 * event too.
 */
import { FuncId } from '../../../config/newCfg/core/FuncId';
import type { CostList } from '../../../config/struct/cells';
import { escape, type Markup, markup } from '../../../engine/parts/markup';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { CycleActMgr } from './model/CycleActMgr';
import { receiveFeast } from './model/receive';

/**
 * Other modules see this narrow type, not the whole manager; what they need besides must be added
 * here.
 */
declare module '../../../neighbours' {
  interface Neighbours {
    CycleActMgr: {
      /** The feast that runs. The first of its awards is the grand prize. */
      getActBaseCfg(): { readonly pray_awards: CostList } | null;
    };
  }
}

const feast = CycleActMgr.instance;

function nameOnButton(): Markup | undefined {
  const base = feast.getActBaseCfg();
  // The name comes from a table and is put into markup, so it is escaped to keep its characters
  // from being read as tags.
  return base ? markup`<color=#ffde6a>${escape(base.act_name)}</color>` : undefined;
}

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
  buttons: {
    [FuncId.CycleAct]: {
      icon: () => feast.getActBaseCfg()?.act_icon,
      name: nameOnButton,
      updateEvents: ['LOOP_ACT_ID_CHANGE'],
    },
  },
  forgets: { 'CycleActMgr.clear': () => feast.clear() },
} satisfies Feature;
