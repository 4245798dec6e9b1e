import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { ConditionList } from '../../../src/config/struct/cells';
import { quests } from '../../tables/adventure/story';
import type { Actor } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { propertyOf } from './body';
import { isAwarded, isFinished } from './deeds';
import { playerOf } from './presence';
import { rowOf, rowsOfKind } from './records';

const { ADT_Artifact, ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const {
  emAC_Level,
  emAc_LtLevel,
  emAC_Achieve,
  emAC_FinishedQuest,
  emAC_ArtifactCnt,
  emAC_NeedInCross,
  emAC_NotInCross,
} = gameProto.enum_def.ActorCondition;
const { emAC_Open, emAC_LtOpenDay, emAC_OpenDay, emAC_RmbLimitIsBuy, emAC_AponsorAct } =
  gameProto.enum_def.ActorCondition;

/** Whom nobody plays is at home. */
function isInCross(actor: Actor): boolean {
  const player = playerOf(actor);
  return !!player && !player.server.crossServer;
}

/** By the kind of the condition. One that nobody answers is never met. */
const ANSWERS: Readonly<Record<number, (actor: Actor, value: number) => boolean>> = {
  [emAC_Level]: (actor, value) => propertyOf(actor, Prop.CREATURE_LEVEL) >= value,
  [emAc_LtLevel]: (actor, value) => propertyOf(actor, Prop.CREATURE_LEVEL) < value,
  [emAC_Achieve]: isFinished,
  [emAC_FinishedQuest]: (actor, value) => {
    const held = propertyOf(actor, Prop.QuestId);
    return held > value || (held === value && isAwarded(actor, quests[held - 1]!.achieve));
  },
  [emAC_ArtifactCnt]: (actor, value) => rowsOfKind(actor, ADT_Artifact).length >= value,
  [emAC_Open]: (_, day) => openDay() >= day,
  [emAC_LtOpenDay]: (_, day) => openDay() < day,
  [emAC_OpenDay]: (_, day) => openDay() === day,
  [emAC_RmbLimitIsBuy]: (actor, offer) => !!rowOf(actor, ADT_RmbBuyRecord, offer)?.val,
  /** A bit for each card. */
  [emAC_AponsorAct]: (actor, card) => Math.floor(propertyOf(actor, Prop.SponsorFlag) / 2 ** card) % 2 === 1,
  [emAC_NeedInCross]: isInCross,
  [emAC_NotInCross]: (actor) => !isInCross(actor),
};

/** From here on a kind is the property that must reach the value. */
const FIRST_PROPERTY = 1000;
const hasReached = (actor: Actor, type: number, value: number): boolean =>
  type >= FIRST_PROPERTY && propertyOf(actor, type) >= value;

/** Whether a hero may do what the tables put conditions before. His client asks the same, but it may lie. */
export const meets = (actor: Actor, conditions: ConditionList): boolean =>
  conditions.every(({ type, value = 0 }) => ANSWERS[type]?.(actor, value) ?? hasReached(actor, type, value));

/** Conditions that held up to some day of the server. */
export const isPast = (conditions: ConditionList): boolean =>
  conditions.some(({ type, value = 0 }) => type === emAC_LtOpenDay && openDay() >= value);
