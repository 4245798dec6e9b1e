import type { CostEntry, CostList, ModelCell, Ref, RewardList } from '../../struct/cells';

// Rows of activities of the server opening and the calendar.

/** Rules of the launch event. */
export interface OpenServerSettings {
  /** normal dice */
  normal: Ref<'CFG_Item_Int'>;
  /** dice with a chosen number */
  special: Ref<'CFG_Item_Int'>;
  /** figure on the board, figure in the shop */
  model: readonly ModelCell[];
  /** length in server days */
  days: number;
}

/** A round of the launch event. */
export interface OpenCircleRow {
  /** lap from 1; later laps use the last row */
  id: number;
  /** rewards of the squares = id in CFG_OpenGridLib */
  lib_id: number;
}

/** A field of the launch event's board. */
export interface OpenGridLibRow {
  /** library */
  id: number;
  /** square 1 to 24, all of them */
  idx: number;
  /** reward, first entry */
  awards: RewardList;
  /** 1 = highlighted */
  tag: number;
}

/** A reward for a number of rounds. */
export interface OpenCircleAwardRow {
  /** step 1 to N in order = claim bit (bit id, not id - 1) */
  id: number;
  /** laps needed, rising */
  lib_id: number;
  /** reward, first entry */
  awards: RewardList;
}

/** A task of the launch event. */
export interface OpenTaskRow {
  /** task below 32 = claim bit (bit id, not id - 1) */
  id: number;
  /** 0 abyss, 1 recharge, 2 boss, 3 arena, 4 login, 5 expedition, every type once or more */
  type: number;
  /** target; tasks of a type stand in rising order; 0 = reached at once */
  cnt: number;
  /** rewards (column named prob) */
  prob: RewardList;
  /** text (rich text) */
  desc: string;
  /** function of the go button; 0 = none */
  showwin: Ref<'CFG_Function'>;
}

/** Rules of the physics carnival. */
export interface PhysicSettings {
  /** function of the carnival */
  func_id: Ref<'CFG_Function'>;
  /** knife for one throw, first entry */
  consume: CostList;
  /** figure in the shop */
  model: readonly ModelCell[];
}

/** A reward of the physics carnival. */
export interface PhysicAwardRow {
  /** step 1 to N in order */
  id: number;
  /** score needed, rising */
  score: number;
  /** reward, first entry */
  awards: RewardList;
}

/** A game of the physics carnival. */
export interface PhysicGameRow {
  /** knives in the circle 1 to 25, all of them */
  id: number;
  /** score of the game */
  score: number;
  /** reward, first entry */
  awards: RewardList;
}

/** A task of such a game. */
export interface PhysicGameTaskRow {
  /** task 1 to N in order, below 9900 */
  id: number;
  /** 0, 1, 2, ... without gaps = place in the progress list */
  type: number;
  /** target; tasks of a type stand in rising order; 0 = reached at once */
  cnt: number;
  /** rewards (column named prob) */
  prob: RewardList;
  /** text (rich text) */
  desc: string;
  /** function of the go button; 0 = none */
  showwin: Ref<'CFG_Function'>;
}

/** Rules of the soul celebration. */
export interface SoulCelebrationSettings {
  /** key of one draw */
  consume: CostEntry;
  /** price of a missing key */
  consumeReplace: CostEntry;
  /** prizes shown */
  show_items: readonly { type: number; id: number }[];
  /** function of the celebration */
  func_id: Ref<'CFG_Function'>;
}

/** A prize of the soul celebration. */
export interface SoulCelebrationRow {
  /** own id for the loader; keys: pool (only 1 is read), then row */
  id: number;
  /** 1 the two main prizes, 2 middle row, 3 list */
  show_type: number;
  /** chance in percent, two decimals shown */
  show_pro: number;
  /** prize */
  award: CostEntry;
}

/** A task of the soul celebration. */
export interface SoulCelebrationTaskRow {
  /** task 1 to N in order, below 9900 */
  id: number;
  /** 0, 1, 2, ... without gaps = place in the progress list */
  type: number;
  /** target; tasks of a type stand in rising order; 0 = reached at once */
  cnt: number;
  /** rewards (column named prob) */
  prob: RewardList;
  /** text (rich text) */
  desc: string;
  /** function of the go button; 0 = none */
  showwin: Ref<'CFG_Function'>;
}

/** Rules of the launch boss. */
export interface OpenServerBossSettings {
  /** boss shown */
  monster_id: Ref<'CFG_Monster_Int'>;
  /** reward preview */
  show_reward: RewardList;
  /** teleport of the go button */
  tp_id: Ref<'CFG_Teleport'>;
}
