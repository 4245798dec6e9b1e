import type { BadgeReward, ConditionList, CostEntry, CostList, Ref, RewardList } from '../../struct/cells';

// Rows of arena, bosses and the campaign.

/** Rules of the arena. */
export interface ArenaSettings {
  /** function of the arena, an id that the code does not name */
  func_id: Ref<'CFG_Function'>;
  /** challenges that refill */
  count: number;
  /** challenges to buy a day */
  maxbuycount: number;
  /** price of the 1st, 2nd, ... purchase, one entry each */
  buycountconsume: CostList;
  /** shown after a win */
  win_awards: RewardList;
  /** shown after a loss */
  fail_awards: RewardList;
  /** seconds of a fight */
  battle_time: number;
  /** seconds before it */
  prepare_time: number;
  /** rules (rich text) */
  rule_desc: string;
}

/** A reward for a number of battles. */
export interface ArenaBattleCountAwardRow {
  /** weekly box 1 to N in order */
  id: number;
  /** fights this week, rising */
  count: number;
  /** rewards */
  awards: RewardList;
}

/** Points won and lost by the difference in score. */
export interface ArenaScoreRow {
  /** row id */
  id: number;
  /** opponent's score minus own, lowest and highest; cover every difference */
  dist: readonly number[];
  /** score of a win */
  add: number;
}

/** Rewards of the daily ranking. */
export interface ArenaDailyRankAwardRow {
  /** row id */
  id: number;
  /** best rank of the row, bands without gaps */
  minRank: number;
  /** last rank of the row */
  maxRank: number;
  /** rewards */
  awards: RewardList;
}

/** Rewards of the weekly ranking. */
export interface ArenaWeekRankAwardRow {
  /** row id */
  id: number;
  /** best rank of the row, bands without gaps */
  minRank: number;
  /** last rank of the row */
  maxRank: number;
  /** rewards */
  awards: RewardList;
}

/** A group of bosses. */
export interface BossGroupRow {
  /** lobby tab in order: 1 field, 2 soul card */
  id: number;
  /** name */
  name: string;
  /** opens the tab */
  conds: ConditionList;
  /** icon in ui/bossSys/bossSys */
  img_normal: string;
  /** icon when chosen */
  img_select: string;
}

/** A place with bosses. */
export interface BossArrRow {
  /** boss type: 1 field, 2 soul card, first key */
  id: number;
  /** place from 1 without gaps, second key */
  group: number;
  /** name */
  name: string;
  /** level range */
  show_level: string;
  /** number of the place's button picture */
  button: number;
  /** opens the place */
  conds: ConditionList;
  /** background picture */
  bg: string;
}

/** A boss. */
export interface BossInfoRow {
  /** boss type 1 or 2 */
  id: number;
  /** place of CFG_BossArr */
  group: number;
  /** boss monster, once in the table */
  mid: Ref<'CFG_Monster_Int'>;
  /** drops, tabType = corner mark */
  awards: readonly (CostEntry & { tabType?: number })[];
  /** scene of each line */
  scene: readonly Ref<'CFG_Scene'>[];
  /** teleport to each line, same length as scene */
  tp: readonly Ref<'CFG_Teleport'>[];
}

/** Rewards for the first kill of a boss. */
export interface BossFirstKillRow {
  /** boss type 1 or 2, first key */
  id: number;
  /** place in the type from 1, second key */
  idx: number;
  /** boss monster */
  boss_id: Ref<'CFG_Monster_Int'>;
  /** for the first slayer */
  owner_award: RewardList;
  /** for everybody afterwards */
  everyone_award: RewardList;
}

/** A reward for a number of kills. */
export interface BossKillTimesRow {
  /** boss monster, first key */
  id: Ref<'CFG_Monster_Int'>;
  /** step = claim bit from 1, second key */
  idx: number;
  /** kills needed, rising */
  times: number;
  /** rewards */
  awards: RewardList;
}

/** A reward for boss kills that count like a purchase. */
export interface FakeRechargeRow {
  /** tier 1 to N = claim bit, at most 32 */
  id: number;
  /** first value = yuan recharged in all, rising */
  condition: ConditionList;
  /** rewards */
  awards: RewardList;
}

/** Rules of those rewards. */
export interface FakeRechargeSettings {
  /** [hero id, weapon id] shown on the page; [] = hero 24 with the player's weapon */
  modes: readonly number[];
}

/** Rules of the element bosses. */
export interface ElementBossSettings {
  /** emblem level to take part */
  emblem_lv: number;
  /** server day of the start */
  open_day: number;
  /** hours of the day, rising */
  big_refresh_hours: readonly number[];
  /** days a theme; the countdown is written for 3 */
  theme_rotate_days: number;
  /** most boss claims held */
  def_vest_tms: number;
}

/** A theme of the element bosses. */
export interface ElementBossThemeRow {
  /** theme 1 to 5: physical, fire, frost, holy, light */
  id: number;
  /** monster shown */
  bossId: Ref<'CFG_Monster_Int'>;
  /** text; \n inside the text breaks the line */
  descLab: string;
  /** name of the small map */
  small_name: string;
  /** preview */
  awards: RewardList;
  /** scene of the big map (type 15) */
  big_scene: Ref<'CFG_Scene'>;
  /** icon of the main screen's button */
  theme_icon: string;
}

/** Lord or guards of a theme. */
export interface ElementBossBigMapRow {
  /** theme; exactly two rows each: the lord, then eight guards */
  id: Ref<'CFG_ElementBossTheme'>;
  /** monster and map cell [x, y] of 100 px */
  boss_list: readonly { id: number; pos: readonly [x: number, y: number] }[];
  /** for everybody there; desc and img = badge */
  join_awards: readonly BadgeReward[];
  /** for the owner's server */
  server_awards: readonly BadgeReward[];
  /** for the owner */
  owner_awards: readonly BadgeReward[];
}

/** A layer of the small maps. */
export interface ElementBossSmallLayerRow {
  /** layer 1 to N in order */
  id: number;
  /** server day from which it is listed, never falling */
  show_day: number;
  /** server day from which it opens */
  open_day: number;
  /** element power needed, rising */
  power: number;
}

/** What a small map shows. */
export interface ElementBossSmallMapShowRow {
  /** theme */
  id: Ref<'CFG_ElementBossTheme'>;
  /** layer; one row per theme and layer */
  layer: Ref<'CFG_ElementBossSmallLayer'>;
  /** drop preview, strong = stage */
  drops: RewardList;
  /** bosses of the layer in order */
  bosslist: readonly Ref<'CFG_Monster_Int'>[];
}

/** Rules of the campaign. */
export interface SparkExpeditionSettings {
  /** energy cap */
  max_energy: number;
  /** urgent tasks at once */
  max_task_num: number;
  /** energy for exploring or occupying a cell */
  event_consume: number;
  /** energy for invading a building event */
  pvp_consume: number;
  /** energy for a boss event */
  boss_enter_consumes: number;
  /** reward for occupying a cell */
  event_award: RewardList;
  /** text of a building event */
  build_normal_desc: string;
  /** text of a boss event */
  build_boss_desc: string;
  /** text of a main city */
  main_build_desc: string;
  /** text over the daily shares */
  des_1: string;
  /** text over the final shares */
  des_2: string;
  /** text over the daily ranks */
  des_3: string;
  /** text over the final ranks */
  des_4: string;
}

/** A building of the campaign map. */
export interface SparkExpBuildRow {
  /** 1 and 2 = the camps' main cities, first in the table; others are dragon buildings */
  id: number;
  /** anchor cell 0 to 1680 of the 41 x 41 map */
  grid: number;
  /** all cells covered, the anchor too, no cell twice in the table */
  grids: readonly number[];
  /** kind of building = prefab in ui/campaign/building/ */
  model: string;
  /** name */
  name: string;
  /** drops */
  awards: RewardList;
  /** score for the slayer */
  kill_award: number;
  /** energy to enter */
  consume: number;
}

/** An event of the campaign. */
export interface SparkExpEventRow {
  /** 1 urgent task, 2 building event, 3 boss event, first key */
  id: number;
  /** number in the kind, second key; boss event 1 must exist */
  idx: number;
  /** name; tasks: {0} = amount */
  desc: string;
  /** frame in ui/campaign/campaign */
  icon: string;
  /** kind of building drawn on the cell; empty = none */
  model: string;
  /** rewards */
  awards: RewardList;
  /** campaign score */
  score: number;
  /** tasks: function of the go button */
  funId: Ref<'CFG_Function'>;
  /** boss events: monsters covered, each once */
  bossId: readonly Ref<'CFG_Monster_Int'>[];
}

/** A daily reward of the campaign. */
export interface SparkExpDailyAwardRow {
  /** row id */
  id: number;
  /** share of the territory: 1000 + hundredths of a percent (6000 = 50%) */
  rate: number;
  /** rewards */
  awards: RewardList;
}

/** A weekly reward of the campaign. */
export interface SparkExpWeekAwardRow {
  /** row id */
  id: number;
  /** share of the territory: 1000 + hundredths of a percent (6000 = 50%) */
  rate: number;
  /** rewards */
  awards: RewardList;
}

/** Rewards of the daily ranking. */
export interface SparkExpDayRankAwardRow {
  /** row id, bands in order */
  id: number;
  /** first and last rank, no gaps; the last band ends the ranking */
  range: readonly number[];
  /** lowest score to be listed; absent = any */
  condValue?: number;
  /** rewards */
  awards: RewardList;
}

/** Rewards of the weekly ranking. */
export interface SparkExpWeekRankAwardRow {
  /** row id, bands in order */
  id: number;
  /** first and last rank, no gaps; the last band ends the ranking */
  range: readonly number[];
  /** lowest score to be listed; absent = any */
  condValue?: number;
  /** rewards */
  awards: RewardList;
}

/** A content of a treasure box. */
export interface SparkExpTreaLibRow {
  /** box kind 1 to 5 = properties 2021 to 2025 */
  id: number;
  /** one content of the box */
  award: CostEntry;
}

/** A reward for treasure points. */
export interface SparkExpTreaScoreRow {
  /** award 1 to N in order */
  id: number;
  /** first count = box score needed */
  consumes: CostList;
  /** reward */
  award: CostEntry;
}
