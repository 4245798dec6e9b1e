/*
 * Sample data for opening the god gear views without a real player. Each entry is a function that
 * first writes parts and items into the player's data and then returns what the view is opened
 * with. The data has to be there first because the views' model reads stars and items from it.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { type Examples, type ViewData, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { GodGearTipsState } from './model/GodGearMgr';

const { BagType, ActorDataType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;
const { ADT_SoulGodEquip } = ActorDataType;
const STEEL = 2051;
const STARS = [4, 3, 5, 2, 1, 2, 10];

/** Seven of twelve parts are awake. */
function awaken(): void {
  // Stars stand above the lower 16 bits, so 4 stars are stored as 262144. Parts count from 1: the
  // third entry gives part 3 its five stars.
  const list = STARS.map((star, i) => ({ type: ADT_SoulGodEquip, id: i + 1, idx: 0, lv: 0, val: star * 65536 }));
  ActorDataStrategyFactory.getStrategy(ADT_SoulGodEquip)?.handleInit({ type: ADT_SoulGodEquip, list: list as never });
  const series = new Series({ time: 1, series: 1, server: 1 });
  App.UserController.bagInfo.init({
    type: BagType.enBag_Other,
    list: [new UserItem({ series, id: STEEL, count: 64 })],
  });
}
/**
 * Gives back a function, so the player's data is written when an example is opened and not when
 * this module loads.
 */
const awake =
  <Id extends keyof ViewData>(data: ViewData[Id]) =>
  () => {
    awaken();
    return data;
  };
/**
 * The new level is one above the old: 0 becomes 1.
 */
const news = (type: GodGearTipsState, oldLv: number) =>
  awake<typeof ViewId.GOD_GEAR_STATE_TIPS>({ data: { type, oldLv, currLv: oldLv + 1, partId: 3 } });

export const examples: Examples = {
  [ViewId.GOD_GEAR_VIEW]: awake<typeof ViewId.GOD_GEAR_VIEW>({ partId: 3 }),
  [ViewId.GOD_GEAR_SKILL_VIEW]: () => {
    awaken();
    return undefined;
  },
  [ViewId.GOD_GEAR_SKILL_SUIT_TIPS]: awake<typeof ViewId.GOD_GEAR_SKILL_SUIT_TIPS>(undefined),
  [ViewId.GOD_GEAR_TIPS]: awake<typeof ViewId.GOD_GEAR_TIPS>({ itemId: STEEL }),
  [ViewId.GOD_GEAR_STATE_TIPS]: news(GodGearTipsState.ActiveGear, 0),
  [`${ViewId.GOD_GEAR_STATE_TIPS}#skill` as const]: news(GodGearTipsState.ActiveSkill, 0),
};
