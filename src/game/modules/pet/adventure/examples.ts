/*
 * Fills the pet and trip managers with made-up data, so that each pet adventure view can be opened
 * without a server. Each entry is a function that first fills the shared managers and then returns
 * the view's opening data.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import { fillPets } from '../examples';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';

/**
 * In seconds, like the ends of trips.
 */
const HOUR = 3600;
const who = (aid: number, name: string) => ({ aid, name, icon: { icon: aid, icon_frame: 0, icon_url: '' } }) as never;

/** A reward waits, one trip is safe, one is robbed, and three places are empty or closed. */
function travel(): void {
  fillPets();
  // The time passed since 0 is the present in milliseconds; trips count in seconds.
  const now = Math.round(App.TimeManager.getPassTimeBySerEnd(0) / 1000);
  const trip = {
    state: 0,
    lost: 0,
    aid: 0,
    name: '',
    attack: 0,
    acModel: App.acModel!,
    rob_time: 0,
    use_pet_info: [1, 2, 5].map((pid) => ({ pid, id: pid })),
  };
  App.acModel?.setPropValue(Prop.PrimaryTreaMap, 12);
  App.acModel?.setPropValue(Prop.IntermeTreaMap, 4);
  // This end has already passed and is the earliest, so the manager starts no refresh loop and
  // asks the server nothing.
  trips.updateMyData({ ...trip, grid: 0, type: 3, time: now - 5, use_pet_info: [] });
  trips.updateMyData({ ...trip, grid: 1, type: 2, time: now + 1.5 * HOUR, state: 1 });
  const robber = { aid: 3, name: '夜行人', attack: 96_200, rob_time: now + 0.7 * HOUR };
  // The robber must be spread after trip, or the zeros and the empty name of the template would
  // win.
  trips.updateMyData({ ...trip, ...robber, grid: 2, type: 1, time: now + HOUR });
  trips.addAdventrueLog({ type: 2, lost: 1, actorBase: who(3, '夜行人') });
  trips.addAdventrueLog({ type: 1, lost: 0, actorBase: null });
}

/**
 * Puts off travel until the example is opened; run on import, it would read the player and the
 * clock too early.
 */
const travelled =
  <Data>(make: () => Data): (() => Data) =>
  () => {
    travel();
    return make();
  };

const ended = (win: number) => (): undefined => {
  trips.setResultVo({ name: '夜行人', win });
};

export const examples: Examples = {
  [`${ViewId.PET_VIEW}#trips` as const]: travelled(() => [3] as const),
  [ViewId.PET_EXPLORE_VIEW]: travelled(() => ({ grid: 3 })),
  [ViewId.PET_BATTLE_SELECT_VIEW]: travelled(() => ({ pageData: [0, 1] })),
  [ViewId.PET_ACCELERATE_VIEW]: travelled(() => ({ grid: 1 })),
  [ViewId.PET_DISMISS_VIEW]: travelled(() => ({ grid: 2, isSelf: true as const })),
  [ViewId.PET_ADVENTURE_LOG_VIEW]: travelled(() => []),
  [ViewId.PET_WIN_VIEW]: ended(1),
  [ViewId.PET_FAIL_VIEW]: ended(2),
  [ViewId.PET_LOG_VIEW]: travelled(() => {
    // Types run 1, 2, 3, 1 and attacks 0, 90000, 180000, 270000.
    const others = ['雾隐的小刀', '阿梨', 'Moonlight', '岁岁平安'].map((name, i) => ({
      grid: i,
      type: (i % 3) + 1,
      actorBase: who(i + 1, name),
      attack: 90_000 * i,
    }));
    // Sent at once, the event would go out before the view even has its opening data.
    setTimeout(() => App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_OTHER_DATA_CHANGE, others, 0), 300);
    return [];
  }),
  [ViewId.PET_SHOP_VIEW]: travelled(() => []),
};
