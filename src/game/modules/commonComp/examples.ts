import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { MIDDLE } from '../../component/examples';

export const examples: Examples = {
  [ViewId.ASSET_COMP_VIEW]: () => ({ proId1: Prop.StarCoin, proId2: Prop.BindStarCoin, margin: 40, position: MIDDLE }),
};
