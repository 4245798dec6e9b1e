import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';

/** With these, functions open: the story, the hero's level, his emblem. Achievements have an event of their own. */
const OPENING: readonly Prop[] = [Prop.QuestId, Prop.CREATURE_LEVEL, Prop.EmblemLevel];

export const opensFunctions = (property: number): boolean => OPENING.includes(property);
