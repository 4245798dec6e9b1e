/*
 * Puts the hero into the state of death before returning sample data, because the page closes
 * itself when he isn't dead.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';

export const examples: Examples = {
  [ViewId.RELIVE_VIEW]: () => {
    App.acModel!.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateDeath, true);
    return { killerName: '歪鼻雪人', autoReliveTime: 27 };
  },
};
