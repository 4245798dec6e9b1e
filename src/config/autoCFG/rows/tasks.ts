import type { ConditionList, Ref, RewardList } from '../../struct/cells';

// Rows of tasks, achievements and teams.

/** Rules of teams. */
export interface TeamSettings {
  /** recruit message */
  invite_msg: string;
  /** lowest level to choose */
  limit_min_lv: number;
  /** highest level to choose */
  limit_max_lv: number;
}

/** A task of the limited activities. */
export interface LimitActTaskRow {
  /** task */
  id: number;
  /** title */
  name: string;
  /** text (rich text) */
  desc: string;
  /** 1 = go button */
  showNav: number;
  /** function of the go button */
  funId: Ref<'CFG_Function'>;
  /** listed while met */
  condition: ConditionList;
}

/** A quest of the main story. */
export interface QuestRow {
  /** main quest, rising along the chain, first = 1 */
  id: number;
  /** title */
  name: string;
  /** achievement that measures it */
  achieve: Ref<'CFG_Achieve'>;
  /** next quest; 0 = last */
  next: Ref<'CFG_Quest'>;
  /** only kinds 0 (level) and 3 (server day) are named to the player */
  condition: ConditionList;
  /** 1 = direction button */
  showNav: number;
  /** who gives it; 0 = none */
  npcId: Ref<'CFG_SceneNpc_Int'>;
  /** 1 = accepted by itself */
  autoAccept: number;
  /** text before accepting */
  canAcceptDesc: string;
  /** who takes it back; 0 = none */
  commitNpc: Ref<'CFG_SceneNpc_Int'>;
  /** 1 = handed in by itself */
  autoCommit: number;
  /** text before handing in */
  commitDesc: string;
  /** 1 = shows (done/total) */
  showProgress: number;
  /** opened for accepting at an NPC, for handing in */
  funId: readonly Ref<'CFG_Function'>[];
  /** dialogue on accepting */
  talkId: Ref<'CFG_TaskDialog'>;
  /** dialogue on handing in */
  commitTalk: Ref<'CFG_TaskDialog'>;
}

/** A line of a dialogue. */
export interface TaskDialogRow {
  /** dialogue, first key; second key = line from 1 */
  id: number;
  /** what is said */
  detail: string;
  /** speaker; 0 = the player's hero */
  npcId: Ref<'CFG_SceneNpc_Int'>;
}

/** An achievement: an event to be counted, with its reward. */
export interface AchieveRow {
  /** achievement; 66 opening the guild and 123 opening the attack modes are reported by the client */
  id: number;
  /** event 0 to 58; 0 = reported by the client, 1 level, 3 kills, 22 entering a scene */
  type: number;
  /** name */
  name: string;
  /** text (rich text) */
  desc: string;
  /** text of the detail box */
  detail: string;
  /** target */
  count: number;
  /** rewards */
  award: RewardList;
  /** details of the event, may choose between the two functions */
  params: readonly number[];
  /** go button; 0 = none */
  funcId: Ref<'CFG_Function'>;
  /** other go button; 0 = none */
  funcId2: Ref<'CFG_Function'>;
  /** guide started by the go button while cond is met */
  guideId: readonly { cond: ConditionList; gId: number }[];
  /** 1 = points at the skill bar on arrival */
  showGuide: number;
  /** 1 = counts for pop-ups only once its reward is taken */
  isTask: number;
}
