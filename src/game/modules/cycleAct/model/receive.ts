/*
 * Turns the server's messages about the feast into changes of the one manager, then emits the
 * event that redraws windows and red dots. The full messages replace what was known, while the
 * short updates change a single entry or the fetched state. The theme has to arrive before the
 * rankings, whose places are counted from its tables.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { CycleActMgr, MilestoneState } from './CycleActMgr';
import { CycleActPrayVo, CycleActRankVo } from './records';

const feast = CycleActMgr.instance;
const tell = (
  event: `LOOP_ACT_${'ID' | 'RANK' | 'PRAY' | 'GIFT' | 'CONSUME' | 'RECHARGE'}_CHANGE` | 'LOOP_ACT_RANK_REACH',
) => App.EventManager.emitEvent(GameEvent[event]);

/** What the server tells of the feast. Whoever listens finds the model changed. */
export const receiveFeast = (): Receivers<102> => ({
  s_loop_act_id_1({ act_id }) {
    feast.actId = act_id;
    tell('LOOP_ACT_ID_CHANGE');
  },

  s_loop_act_rank_2({ rank, score, list, reach }) {
    const data = new CycleActRankVo();
    // The empty places must exist before the entries are placed; otherwise all would be appended
    // and the gaps lost.
    data.initList(feast.getMaxRankRange());
    data.place(list);
    Object.assign(data, { myRank: rank, myScore: score, reach });
    // The first 0 is the next milestone, counted from 1: [1, 0, 0] gives 2. Without a 0 the former
    // state stays.
    const next = reach.indexOf(0);
    if (next >= 0) feast.proAward = { state: MilestoneState.Open, index: next + 1 };
    feast.rankData = data;
    tell('LOOP_ACT_RANK_CHANGE');
  },
  s_loop_act_reach_3({ state, index }) {
    // The lookup stops at the last row, so this fails only for an empty table or a state other
    // than fetched. Past the end the index has no row, and milestoneNow then reports nothing open.
    const goesOn = state === MilestoneState.Fetched && feast.getRankCurAwardCfg(index + 1);
    feast.proAward = goesOn ? { state: MilestoneState.Open, index: index + 1 } : { state, index };
    tell('LOOP_ACT_RANK_REACH');
  },

  s_loop_act_pray_4({ luck, luck_award, list, rank, score, reach }) {
    const data = new CycleActPrayVo();
    data.initList(feast.getPrayMaxRankRange());
    data.place(list);
    feast.prayData = Object.assign(data, { luck, luckAward: luck_award, myRank: rank, myScore: score, reach });
    tell('LOOP_ACT_PRAY_CHANGE');
  },
  s_loop_act_pray_award_5({ luck_award, reach }) {
    // This message brings neither luck nor score, so it can't stand in for the full one.
    if (!feast.prayData) return;
    Object.assign(feast.prayData, { luckAward: luck_award, reach });
    tell('LOOP_ACT_PRAY_CHANGE');
  },

  s_loop_act_gift_6({ list }) {
    feast.giftDataList = [];
    // The id is the index, so the array may have holes.
    for (const { id, buyCount } of list) feast.giftDataList[id] = { id, buyCount };
    tell('LOOP_ACT_GIFT_CHANGE');
  },
  s_loop_act_gfit_update_7({ data }) {
    const gift = data && feast.getGiftVo(data.id);
    if (gift) gift.buyCount = data.buyCount;
    tell('LOOP_ACT_GIFT_CHANGE');
  },

  s_loop_act_consume_8({ count, list }) {
    feast.consumeCount = count;
    // Copied, since single updates write into it later.
    feast.consumeStateList = [...list];
    tell('LOOP_ACT_CONSUME_CHANGE');
  },
  s_loop_act_consume_update_9({ id, state }) {
    // Steps count from 1; an id of 0 would write to index -1, which is no element of the array.
    if (id > 0) feast.consumeStateList[id - 1] = state;
    tell('LOOP_ACT_CONSUME_CHANGE');
  },
  s_loop_act_recharge_10({ money, list }) {
    feast.rechargeCount = money;
    feast.rechargeStateList = [...list];
    tell('LOOP_ACT_RECHARGE_CHANGE');
  },
  s_loop_act_charge_update_11({ id, state }) {
    if (id > 0) feast.rechargeStateList[id - 1] = state;
    tell('LOOP_ACT_RECHARGE_CHANGE');
  },
});
