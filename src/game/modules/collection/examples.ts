/*
 * Supplies sample data with which the collection views can be shown. Each entry is a function that
 * returns the data of one view, and some first run collect, which fills the shared player state
 * and hands its argument back unchanged. A suffix after # gives a further example of the same
 * view.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_CollectionItemsEx } from '../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';

const { ActorCondition, ActorDataType } = gameProto.enum_def;
const { ADT_CollectionData } = ActorDataType;
/**
 * Id, level and val of each owned piece. Stars are val plus one, so [1, 12, 1] is collectible 1 at
 * level 12 with two stars.
 */
const OWN = [
  [1, 12, 1],
  [2, 30, 3],
  [3, 8, 6],
  [4, 3, 0],
  [7, 40, 11],
  [10, 50, 16],
  [13, 60, 19],
] as const;

/** Somebody who has half of them. */
function collect<Data>(data: Data): Data {
  ConditionStd.answer({ met: { [ActorCondition.emAC_FinishedQuest]: () => true } }); // their page is open
  const list = OWN.map(([id, lv, val]) => ({ type: ADT_CollectionData, id, idx: 0, lv, val }));
  ActorDataStrategyFactory.getStrategy(ADT_CollectionData)!.handleInit({ type: ADT_CollectionData, list });
  const set = (id: number, value: number): void => App.acModel!.setPropValue(id, value);
  set(Prop.AbyssMoney, 3420);
  // The piece counts lie under consecutive property ids: 46 goes to CollectionPiece1, 64 to the id
  // after it, and 30 to the one six further.
  [46, 64, 12, 5, 20, 4, 30].forEach((count, i) => set(Prop.CollectionPiece1 + i, count));
  return data;
}
const item = (id: number) => CFG_CollectionItemsEx.getOrThrow(id);

export const examples: Examples = {
  [`${ViewId.TALENT_VIEW}#collection` as const]: () => collect([1]),
  [ViewId.COLLECTIONUP_VIEW]: () => collect({ page: 0, data: item(2) }),
  [`${ViewId.COLLECTIONUP_VIEW}#level` as const]: () => collect({ page: 1, data: item(2) }),
  // Id 5 isn't in OWN, so this shows a collectible that the player doesn't have yet.
  [`${ViewId.COLLECTIONUP_VIEW}#new` as const]: () => collect({ page: 0, data: item(5) }),
  [ViewId.COLLECTIONUP_TIP_VIEW]: () => ({ data: GlobalFunc.parseItem(13, Prop.Collection, 1)! }),
  [ViewId.COLLECTIONUPPREVIEW_VIEW]: () => ({ data: { type: ADT_CollectionData, id: 2, idx: 0, lv: 30, val: 5 } }),
  [ViewId.COLLECTION_GET_VIEW]: () => ({ data: [{ id: 7 }, { id: 13 }] }),
  [ViewId.COLLECTIONPROPERTY_VIEW]: () => collect({ type: 0 }),
};
