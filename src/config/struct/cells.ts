import type { TableName } from '../autoCFG/ConfigTables';

/** The id of a row in another table; 0 means none. */
export type Ref<_Table extends TableName> = number;

/** Arithmetic as text, with a placeholder for the level or the star: "100+20*(#-1)". A plain number counts as 0. */
export type Formula = string;

/** A command that a tap runs: "@@showWin,HEROMANAGE_VIEW", "@@goFunc,7" or "@@tpFunc,33,1". */
export type Link = string;

/** One attribute: a kind of CFG_BuffType with its value in the unit of that kind. */
export interface AttrEntry {
  readonly type: number;
  readonly value: number;
}
export type AttrList = readonly AttrEntry[];

/** An attribute that grows with a level or a star. */
interface AttrFormula {
  readonly type: number;
  readonly value: Formula;
}
export type AttrFormulaList = readonly AttrFormula[];

/** An attribute that grows with the quality: v0 + v1 × (quality − 1). */
export interface QualityAttr {
  readonly type: number;
  readonly v0: number;
  readonly v1: number;
}

/** So many of a property: type 1002 is the item `id`; a currency has id 0. */
export interface CostEntry {
  readonly type: number;
  readonly id: number;
  readonly count: number;
}
export type CostList = readonly CostEntry[];

/** A price that grows with a level. `round` is the step to which the result is rounded. */
interface CostFormula {
  readonly type: number;
  readonly id: number;
  readonly count: Formula;
  readonly round?: number;
}
export type CostFormulaList = readonly CostFormula[];

/** Something that the player gets. `strong` is the suit or the stage of a piece of equipment. */
export interface RewardEntry extends CostEntry {
  readonly quality?: number;
  readonly strong?: number;
}
export type RewardList = readonly RewardEntry[];

/** A reward with a badge: its text and the number of its picture. */
export interface BadgeReward extends RewardEntry {
  readonly desc?: string;
  readonly img?: number;
}

/** A prize of a draw: `book` is its chance in 1/1000 percent; 0 = not shown. */
export interface DrawPrize extends CostEntry {
  readonly book: number;
}

/**
 * One condition. Below 1000 `type` names a kind (0 level, 3 server day), up to 99999 a property that must reach
 * `value`, above that a state of the client.
 */
export interface ConditionEntry {
  readonly type: number;
  readonly value?: number;
  readonly values?: readonly number[];
  /** On the first entry: any one condition of the list is enough. */
  readonly ro?: unknown;
}
export type ConditionList = readonly ConditionEntry[];

/** What stands on a stage: kind, id, scale x, scale y, x, y. */
export type ModelCell = readonly [kind: number, id: number, scaleX: number, scaleY: number, x: number, y: number];

/** Rows and columns of a shape: 1 = filled. */
export type GridShape = readonly (readonly (0 | 1)[])[];

/**
 * Effects of a skill, joined by "|": "slash#1#1#1|boom#6#0#2". Each has its name, its node (1 front, 2 back, 3 body,
 * 4 under the units, 6 above them), its direction (0 none, 1 with the aim) and its seat (0 head, 1 waist, 2 foot).
 */
export type SkillPicture = string;

/** Effects of a buff, joined by "|": "burn#1#1". Name, seat (0 head, 1 waist, 2 foot), layer (1 front, 2 back, 3 body). */
export type BuffPicture = string;

/** Items with their number: "2001#5|2002#1". */
export type ItemPairs = string;

/**
 * What an effect does, as numbers joined by "#". `dmgType` says how they are read:
 * - 1 and 2 hit, 4 buff, and all that are not named here: `picture`, a row of CFG_SkillModel_Int
 * - 7 bullets: `bullet#shape#number#flight#spacing#hits a unit#0#angle mode#degrees`; shape 1 rows, 2 fan; flight 1 line,
 *   2 arc, 3 homing, 6 boomerang; spacing in pixels or degrees
 * - 5 orbit: `bullet#radius#number#ms#buff#most`; 6 hops: `bullet#jumps`; 97 bounces: `bullet#bounces`; 98 returns:
 *   `bullet#degrees#height`; 99 scatters: `bullet`
 * - 14 and 62 dash, 37 leap back: `px#ms`
 * - 27 auras and 34 fires on the ground: `picture#ms#interval`
 * - 8 ticks: `ms#interval`; 15 hits: `picture#ms#hits`; 21 by layers of a buff: `buff#layers#ms`
 * - 10 strikes: `picture#points#width#height#spacing#ms`; 11 points: `points`; 12 chain:
 *   `picture#radius#units#1 = from the target`; 20 units: `units#ms#degrees#buff`
 * - 91 touch: `picture#radius#ms`; 92 beam: `picture#ms#degrees a second#0#ms`; 93 link: `picture#break px#flash px#ms`;
 *   94 shadows: `number#ms to appear#ms to live#colour`; 95 fixed angle: `picture#degrees#px#hits`
 */
export type EffectText = string;
