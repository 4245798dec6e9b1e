import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_StoreItem } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { GENERAL_STORE } from './model/wares';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
const { emAC_Level } = gameProto.enum_def.ActorCondition;
const [FREE, HOT, REDUCED, LOCKED, SOLD_OUT] = [0, 1, 2, 3, 4];
const LIMIT = 3;

/** Wares of the general store: free, on sale, reduced, closed for beginners, and sold out. */
export function exampleWares(): CFG_StoreItem[] {
  const price = { type: Prop.BindDomain, id: 0, count: 64 };
  const wares = CFG_StoreItem.getList().filter(({ id }) => id === GENERAL_STORE);
  const list = [{ id: GENERAL_STORE, idx: wares[SOLD_OUT]!.idx, val: LIMIT }];
  ActorDataStrategyFactory.getStrategy(ADT_StoreBuyRecord)!.handleInit({ type: ADT_StoreBuyRecord, list } as never);
  return wares.slice(0, 5).map((ware, i) =>
    Object.assign(new CFG_StoreItem(), ware, {
      ...{ limit_type: 1, limit_cnt: LIMIT, tag: i === HOT ? 1 : 0 },
      price: i === FREE ? [{ ...price, count: 0 }] : [price],
      ...(i === REDUCED ? { show_price: 80, discount: 8 } : {}),
      ...(i === LOCKED ? { buy_condition: [{ type: emAC_Level, value: 60 }] } : {}),
    }),
  );
}

export const examples: Examples = {
  [ViewId.ITEM_BUY_VIEW1]: () => {
    App.acModel?.setPropValue(Prop.BindDomain, 3420);
    return { type: GENERAL_STORE, data: exampleWares()[HOT]! };
  },
};
