import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { ArenaFightReadyView } from './view/ArenaFightReadyView';

export const examples: Examples = {
  [ViewId.ARENA_FIGHT_READY_VIEW]: () => {
    const acModel = App.acModel!.clone();
    acModel.setPropValue(Prop.HeroId, 3);
    ArenaFightReadyView.opponentOf.ArenaFightReady = () => ({ acModel, name: '夜行人', value: 1305 });
    return { viewId: 'ArenaFightReady' };
  },
};
