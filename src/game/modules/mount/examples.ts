/*
 * Supplies sample data with which the mount and training views can be opened. Each entry is a
 * function that first fills the player's state and then returns the view's own data, because the
 * views read mounts, items and properties from that shared state and not from what they are given.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_HorseConfigEx } from '../../../config/newCfg/growth/mounts';
import { type Examples, type ViewData, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { GrowthPage } from '../commonComp/growth/StarAndLevelView';

const { BagType, ActorDataType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;
const { ADT_RideData } = ActorDataType;
const FOOD = [2041, 2042, 2043, 2044];

/** Three mounts, and something of all that they like. */
function fill(): void {
  // The val carries stage and level in one number, which ownMount takes apart: here 131092, 65546
  // and 0.
  const rows = [
    [1, 6, 2 * 65536 + 20],
    [2, 4, 65536 + 10],
    [3, 1, 0],
  ].map(([id, lv, val]) => ({ type: ADT_RideData, id, idx: 0, lv, val }));
  ActorDataStrategyFactory.getStrategy(ADT_RideData)?.handleInit({ type: ADT_RideData, list: rows as never });
  // Each food gets its own id as series, so the four stacks stay distinct.
  const series = (one: number) => new Series({ time: 1, series: one, server: 1 });
  App.UserController.bagInfo.init({
    type: BagType.enBag_Other,
    list: FOOD.map((id) => new UserItem({ series: series(id), id, count: 64 })),
  });
  // Mount 1 is worn while the examples open mount 2, so the shown one can still be put on.
  App.acModel?.setPropValue(Prop.WearRideID, 1);
  App.acModel?.setPropValue(Prop.RideBlessLevel1, 12);
  App.acModel?.setPropValue(Prop.RideBlessRandProp1, 3);
}
const filled =
  <Id extends keyof ViewData>(data: () => ViewData[Id]) =>
  () => {
    // Runs when the example is opened, not when the table below is built.
    fill();
    return data();
  };

export const examples: Examples = {
  [ViewId.MOUNT_VIEW]: filled<typeof ViewId.MOUNT_VIEW>(() => [2]),
  [ViewId.MOUNTUP_VIEW]: filled<typeof ViewId.MOUNTUP_VIEW>(() => ({ id: 2 })),
  [ViewId.MOUNTUPPREVIEW_VIEW]: filled<typeof ViewId.MOUNTUPPREVIEW_VIEW>(() => ({
    type: GrowthPage.Star,
    data: CFG_HorseConfigEx.getOrThrow(2),
  })),
  [ViewId.MOUNT_BLESS_PAGE]: filled<typeof ViewId.MOUNT_BLESS_PAGE>(() => ({ viewType: 0 })),
  [ViewId.BLESS_PAGE]: filled<typeof ViewId.BLESS_PAGE>(() => ({ viewType: 0 })),
};
