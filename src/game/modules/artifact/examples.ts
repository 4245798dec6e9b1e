/*
 * Supplies sample data for the artifact views, several of them in more than one state. Most
 * entries go through collect, which first gives the player a fixed collection and then returns the
 * view's data unchanged. The entries are functions, so the player's data changes when one is
 * called and not when the table is built.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArtifactItemsEx } from '../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { type Examples, type ViewData, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { Filter } from './model/listFilter';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
/** Number, star, level, deeds. */
const OWN = [
  [1, 12, 36, 0],
  [2, 9, 24, 0],
  [3, 50, 100, 0],
  [4, 7, 20, 0],
  [5, 4, 12, 0],
  [6, 3, 10, 120],
  [7, 2, 36, 280],
] as const;
/** Of all artifacts, the first ones first. */
const PIECES = [92, 20, 0, 12, 3, 0, 4, 16, 8, 1, 5];

/** Somebody who has half of them. */
function collect<Data>(data: Data): Data {
  // Star and level share one number, the star in the upper part: star 12 with level 36 becomes 12
  // * 65536 + 36 = 786468. ownedOf takes it apart again.
  const list = OWN.map(([id, star, level, lv]) => ({ type: ADT_Artifact, id, idx: 0, lv, val: star * 65536 + level }));
  ActorDataStrategyFactory.getStrategy(ADT_Artifact)!.handleInit({ type: ADT_Artifact, list });
  // A player model must exist by now, since nothing here creates one.
  const set = (id: number, value: number): void => App.acModel!.setPropValue(id, value);
  set(Prop.Coin, 864_500);
  set(Prop.ArtifactGrid1, 1);
  set(Prop.ArtifactGrid2, 4);
  // Counts are assigned by position, which relies on the ids of the piece properties following
  // each other without a gap.
  PIECES.forEach((count, i) => set(Prop.ArtifactPiece1 + i, count));
  return data;
}
const artifact = (id: number) => CFG_ArtifactItemsEx.getOrThrow(id);
/**
 * The outer call only remembers its arguments; the config row is looked up when the example is
 * opened.
 */
const upgrade = (id: number, pageType: Filter) => () => collect({ pageType, data: artifact(id) });
const tip =
  (id: number, more: Partial<ViewData[typeof ViewId.ARTIFACT_TIP_VIEW]> = {}) =>
  () =>
    collect({ cfg: artifact(id), isShowMax: false, margin: 74, position: { x: 0, y: 300 }, isInBag: false, ...more });
const won = (place: number, count: number) => ({
  type: Prop.ArtifactPiece1 + place,
  id: 0,
  count,
  isBigAward: count === 50,
});

export const examples: Examples = {
  [ViewId.ARTIFACT_PAGE]: () => collect([0]),
  [`${ViewId.ARTIFACT_PAGE}#suits` as const]: () => collect([1]),
  [`${ViewId.ARTIFACT_PAGE}#battle` as const]: () => collect([2]),
  [`${ViewId.ARTIFACT_PAGE}#draw` as const]: () => collect([3]),
  [ViewId.ARTIFACT_UPGRADE_VIEW]: upgrade(1, Filter.Star),
  [`${ViewId.ARTIFACT_UPGRADE_VIEW}#level` as const]: upgrade(7, Filter.Level),
  [`${ViewId.ARTIFACT_UPGRADE_VIEW}#new` as const]: upgrade(9, Filter.Star),
  [`${ViewId.ARTIFACT_UPGRADE_VIEW}#done` as const]: upgrade(3, Filter.Star),
  [ViewId.ARTIFACT_TIP_VIEW]: tip(7, { isShowBtn: true }),
  [`${ViewId.ARTIFACT_TIP_VIEW}#best` as const]: tip(10, { isShowMax: true }),
  // This one skips collect, so the player's collection stays as it is.
  [ViewId.ARTIFACTUP_TIP_VIEW]: () => ({ data: artifact(8) }),
  [ViewId.ARTIFACT_PROPERTY_VIEW]: () => collect({ pageType: 0 }),
  [ViewId.ARTIFACT_GET_VIEW]: () => ({ data: [won(7, 50), won(0, 50)] }),
  // Only place 0 gets 50 and with it the big award. The others get 8 more than their place, so
  // place 3 gives 11 and place 12 gives 20.
  [ViewId.ARTIFACT_LOTTERY_RESULT_VIEW]: () =>
    collect({ data: [3, 4, 0, 1, 8, 5, 12, 7, 6, 2].map((place) => won(place, place ? 8 + place : 50)) }),
};
