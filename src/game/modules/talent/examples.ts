import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';

const learned = <Data>(level: number, data: Data): Data => {
  App.acModel?.setPropValue(Prop.TalentLv, level);
  App.acModel?.setPropValue(Prop.AbyssMoney, 1240);
  App.acModel?.setPropValue(Prop.AbyssLevel, 3);
  return data;
};

export const examples: Examples = {
  [ViewId.TALENT_VIEW]: () => learned(38, [0]),
  [`${ViewId.TALENT_VIEW}#new` as const]: () => learned(0, [0]),
  [ViewId.TALENT_PROPERTY_VIEW]: () => learned(38, undefined),
  [ViewId.TALENT_EFF_VIEW]: () => ({ data: [1, 1] }),
  [`${ViewId.TALENT_EFF_VIEW}#weapons` as const]: () => ({ data: [4, 2] }),
};
