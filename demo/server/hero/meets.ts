import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { ConditionList } from '../../../src/config/struct/cells';
import { quests } from '../../tables/adventure/story';
import { isAwarded } from '../systems/deeds';
import { propertyOf } from '../systems/Property2';
import type { Player } from './Player';
import { rowsOfKind } from './records';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
const { emAC_Level, emAc_LtLevel, emAC_FinishedQuest, emAC_ArtifactCnt, emAC_NeedInCross, emAC_NotInCross } =
  gameProto.enum_def.ActorCondition;

/** By the kind of the condition. One that nobody answers is never met. */
const ANSWERS: Readonly<Record<number, (player: Player, value: number) => boolean>> = {
  [emAC_Level]: ({ actor }, value) => propertyOf(actor, Prop.CREATURE_LEVEL) >= value,
  [emAc_LtLevel]: ({ actor }, value) => propertyOf(actor, Prop.CREATURE_LEVEL) < value,
  [emAC_FinishedQuest]: ({ actor }, value) => {
    const held = propertyOf(actor, Prop.QuestId);
    return held > value || (held === value && isAwarded(actor, quests[held - 1]!.achieve));
  },
  [emAC_ArtifactCnt]: ({ actor }, value) => rowsOfKind(actor, ADT_Artifact).length >= value,
  [emAC_NeedInCross]: ({ server }) => !server.crossServer,
  [emAC_NotInCross]: ({ server }) => !!server.crossServer,
};

/** From here on a kind is the property that must reach the value. */
const FIRST_PROPERTY = 1000;
const hasReached = ({ actor }: Player, type: number, value: number): boolean =>
  type >= FIRST_PROPERTY && propertyOf(actor, type) >= value;

/** Whether a hero may do what the tables put conditions before. His client asks the same, but it may lie. */
export const meets = (player: Player, conditions: ConditionList): boolean =>
  conditions.every(({ type, value = 0 }) => ANSWERS[type]?.(player, value) ?? hasReached(player, type, value));
