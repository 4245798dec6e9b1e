/*
 * Sample data for opening the talent views without a real hero behind them. An entry may first
 * write numbers into the hero's model, then returns what its view takes as data.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { BranchState, TalentTree } from './tree/branches';

/**
 * Hands the data back untouched, so one expression both prepares the hero and supplies the view.
 */
const learned = <Data>(level: number, data: Data): Data => {
  App.acModel?.setPropValue(Prop.TalentLv, level);
  App.acModel?.setPropValue(Prop.AbyssMoney, 1240);
  App.acModel?.setPropValue(Prop.AbyssLevel, 3);
  return data;
};

/** Numbers that no feature of the game uses. */
const TREE = { tier: 90_101, activity: 90_102, node: 90_103, attr: 90_111 };

export const examples: Examples = {
  [ViewId.TALENT_VIEW]: () => learned(38, [0]),
  [`${ViewId.TALENT_VIEW}#new` as const]: () => learned(0, [0]),
  [ViewId.TALENT_STUDY_VIEW]: () => ({ state: BranchState.CanStudy, studyIndex: -1, selectIndex: 0, cellIndex: 0 }),
  [ViewId.TALENT_UP_VIEW]: () => {
    // Attribute 1 is read at attr + 1 − 1, so this puts it at level 3.
    App.acModel?.setPropValue(TREE.attr, 3);
    return { tree: new TalentTree(TREE), attr: 1, tier: 1, margin: 80, position: { x: 683, y: 560 } };
  },
  [ViewId.TALENT_PROPERTY_VIEW]: () => learned(38, undefined),
  [ViewId.TALENT_EFF_VIEW]: () => ({ data: [1, 1] }),
  // Kind 4 with a count of 2: one weapon lies there already and the second place arrives.
  [`${ViewId.TALENT_EFF_VIEW}#weapons` as const]: () => ({ data: [4, 2] }),
};
