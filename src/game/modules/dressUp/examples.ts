/*
 * Sample data for opening the dress-up views without a real account. Examples of the main page
 * first fill the player's data through the same strategies that take in lists of actor data, then
 * return the view's parameters. Those for a single gained look only build the row they show and
 * leave the player's data alone.
 */
import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, type ViewData, ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';

const { ADT_DressUpData, ADT_HeroList, ADT_WeaponDress } = gameProto.enum_def.ActorDataType;
/** With their stars. */
const LOOKS = [
  [1, 1],
  [2, 2],
  [11, 1],
  [13, 3],
  [31, 2],
  [41, 6 - 1],
  [48, 2],
  [55, 1],
  [57, 4],
] as const;

/**
 * Fields that a row leaves out become 0; those it names win, since they are spread last. A type
 * without a strategy is skipped.
 */
const tell = (type: number, rows: readonly Fields<gameProto.actor_list_data_info>[]): void =>
  ActorDataStrategyFactory.getStrategy(type)?.handleInit({
    type,
    list: rows.map((row) => ({ type, id: 0, idx: 0, lv: 0, val: 0, ...row })) as never,
  });

/** Three heroes, some looks, and money for more. */
function fill(): void {
  tell(
    ADT_HeroList,
    [1, 2, 3].map((id) => ({ id, lv: 1 })),
  );
  tell(
    ADT_DressUpData,
    LOOKS.map(([id, lv]) => ({ id, lv })),
  );
  // The value is the id of the look that this weapon wears: 31, which is among the owned ones
  // above.
  tell(ADT_WeaponDress, [{ id: 1013, val: 31 }]);
  // The looks worn here, 13, 55 and 48, are owned above too, and the weapon in hand is the one
  // dressed in look 31.
  const numbers = { DressUpHero: 13, DressUpHead: 55, TitleId: 48, CREATURE_WeaponId: 1013, BindDomain: 300 } as const;
  for (const [name, value] of Object.entries(numbers))
    App.acModel?.setPropValue(Prop[name as keyof typeof numbers], value);
}
/**
 * Returns a function, so that the data is filled when an example is asked for and not when this
 * module loads.
 */
const filled =
  <Id extends keyof ViewData>(data: () => ViewData[Id]) =>
  () => {
    fill();
    return data();
  };
const gained = (id: number, lv: number) => () => ({
  data: { type: ADT_DressUpData, id, idx: 0, lv, val: 0 } as gameProto.actor_list_data_info,
});

/**
 * A suffix after # names a further example of the same view. The index chooses the page: 0 heroes,
 * 1 weapons, 2 hangings, 3 titles.
 */
export const examples: Examples = {
  [ViewId.DRESSUP_PAGE]: filled<typeof ViewId.DRESSUP_PAGE>(() => ({ index: 0, enterId: 1 })),
  [`${ViewId.DRESSUP_PAGE}#weapons` as const]: filled<typeof ViewId.DRESSUP_PAGE>(() => ({ index: 1 })),
  [`${ViewId.DRESSUP_PAGE}#followers` as const]: filled<typeof ViewId.DRESSUP_PAGE>(() => ({ index: 2, enterId: 57 })),
  [`${ViewId.DRESSUP_PAGE}#titles` as const]: filled<typeof ViewId.DRESSUP_PAGE>(() => ({ index: 3 })),
  [ViewId.DRESSUPPREVIEW_VIEW]: gained(13, 4),
  [ViewId.DRESSUP_GET_VIEW]: gained(13, 1),
  [`${ViewId.DRESSUP_GET_VIEW}#weapon` as const]: gained(32, 1),
  [`${ViewId.DRESSUP_GET_VIEW}#follower` as const]: gained(57, 1),
};
