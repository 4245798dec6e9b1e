import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';

/** With these, functions open: the hero's level, and his emblem. The story is told by the event of achievements. */
const OPENING: readonly Prop[] = [Prop.CREATURE_LEVEL, Prop.EmblemLevel];

export const opensFunctions = (property: number): boolean => OPENING.includes(property);
