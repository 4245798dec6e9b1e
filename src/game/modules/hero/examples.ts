/*
 * Prepares sample data for two hero views. For the managing view, invite first puts heroes and
 * badges into the player's data, and then the level is set; the popup needs only a row from the
 * configuration.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Hero } from '../../../config/newCfg/units/CFG_Hero';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';

const { BagType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;
const { ADT_HeroList } = gameProto.enum_def.ActorDataType;
const BADGE = 2021;

/** Two heroes are there, and badges for the third. */
function invite(): void {
  // Heroes 1 and 2 become owned at level 1. Hero 3 is left out, and it is the one the popup shows.
  const rows = [1, 2].map((id) => ({ type: ADT_HeroList, id, idx: 0, lv: 1, val: 0 }));
  ActorDataStrategyFactory.getStrategy(ADT_HeroList)?.handleInit({ type: ADT_HeroList, list: rows as never });
  const series = new Series({ time: 1, series: 1, server: 1 });
  App.UserController.bagInfo.init({
    type: BagType.enBag_Other,
    list: [new UserItem({ series, id: BADGE, count: 64 })],
  });
}

export const examples: Examples = {
  [ViewId.HEROMANAGE_VIEW]: () => {
    invite();
    App.acModel?.setPropValue(Prop.CREATURE_LEVEL, 35);
    return undefined;
  },
  [ViewId.HERO_POPUP]: () => ({ data: CFG_Hero.getOrThrow(3) }),
};
