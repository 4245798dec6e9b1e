import type { ConditionList, CostEntry, CostList, Ref, RewardList } from '../../struct/cells';

// Rows of the cyclic activity: six themes share these tables.

/** A tab of the cyclic activity. */
export interface CyclicResRow {
  /** tab in this order: 1 ranking, 2 prayer, 3 gifts, 4 consumption, 5 recharge; five rows */
  id: number;
  /** caption */
  text: string;
  /** frame in ui/common/common */
  icon: string;
  /** red dot id */
  red: string;
  /** window background */
  bg: string;
  /** text in the window (rich text) */
  desc: string;
  /** ranking: functions of the go buttons; consumption: title picture */
  params: { funId?: readonly Ref<'CFG_Function'>[]; title?: string };
  /** title picture of the ranking, banner of the gifts */
  titleBg: string;
  /** model on the ranking and prayer tabs; 0 = none */
  resId: number;
}

/** Rules and texts of a theme. */
export interface CyclicSettings {
  /** title */
  act_name: string;
  /** icon on the main screen */
  act_icon: string;
  /** title bar background */
  act_title_bg: string;
  /** how points are earned (rich text) */
  rank_desc: string;
  /** points per item */
  rank_item_list_show: readonly { id: number; type: number; score: number }[];
  /** item counted by the consumption tab, first entry */
  consume_item_list_show: readonly { id: number; type: number }[];
  /** price of a prayer */
  pray_consume: CostList;
  /** grand prize of the luck bag, first entry */
  pray_awards: RewardList;
  /** luck for one bag, above 0 */
  pray_award_score: number;
  /** name of the prayer points */
  act_pray_name: string;
  /** model beside the grand prize */
  act_pray_big_model: number;
  /** prizes of each chance cell, ids in the prayer library of the theme */
  act_pray_rate_arr: readonly (readonly number[])[];
  /** prizes shown: how large (0.7), the grade of the frame (1), and whether it has a badge */
  show_items: readonly (CostEntry & { scale?: number; bgType?: number; big?: number })[];
}

/** Rewards of the ranking. */
export interface CyclicRankRow {
  /** row id */
  id: number;
  /** first and last rank, no gaps; the last band ends the ranking */
  range: readonly number[];
  /** points needed to hold a rank of the band */
  rank_min_score: number;
  /** rewards */
  awards: RewardList;
}

/** Rewards of the prayer ranking. */
export interface CyclicPrayRankRow {
  /** row id */
  id: number;
  /** first and last rank, no gaps; the last band ends the ranking */
  range: readonly number[];
  /** prayer points needed to hold a rank of the band */
  rank_min_score: number;
  /** rewards */
  awards: RewardList;
}

/** A reward for points. */
export interface CyclicReachRow {
  /** step 1 to N in order */
  id: number;
  /** points needed, rising */
  score: number;
  /** rewards */
  awards: RewardList;
}

/** A reward for prayer points. */
export interface CyclicPrayReachRow {
  /** step 1 to N in order */
  id: number;
  /** prayer points needed, rising */
  score: number;
  /** rewards */
  awards: RewardList;
}

/** A prize of the prayer. */
export interface CyclicPrayLibRow {
  /** number of the prize */
  id: number;
  /** prize */
  award: CostEntry;
  /** chance in 1/10000, sum 10000 */
  weight: number;
}

/** A gift on sale. */
export interface CyclicGiftRow {
  /** gift */
  id: number;
  /** name */
  title: string;
  /** background picture */
  bg: string;
  /** paid offer; 0 = sold for items */
  rmb: Ref<'CFG_StoreRmbItem'>;
  /** price in items, first entry */
  consume: CostList;
  /** price struck through */
  old_price: number;
  /** discount shown */
  discount: number | string;
  /** content */
  awards: RewardList;
  /** needed to buy */
  cond: ConditionList;
  /** purchase limit */
  count: number;
}

/** A reward for materials used up. */
export interface CyclicConsumeRow {
  /** step 1 to N in order */
  id: number;
  /** amount used up, rising */
  count: number;
  /** rewards */
  awards: RewardList;
  /** functions of the go button */
  funId: readonly Ref<'CFG_Function'>[];
}

/** A reward for money spent. */
export interface CyclicRechargeRow {
  /** step 1 to N in order */
  id: number;
  /** yuan recharged, rising */
  money: number;
  /** rewards */
  awards: RewardList;
  /** functions of the go button */
  funId: readonly Ref<'CFG_Function'>[];
}
