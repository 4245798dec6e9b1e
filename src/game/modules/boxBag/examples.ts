/*
 * Sets up made-up situations of the abyss so that its windows can be shown without a real run. An
 * entry is a function: when called, it prepares what its window reads, such as the bags, the
 * hero's properties or the record of cleared levels, and then returns the data that the window is
 * opened with. The wrappers filled and running lay out the bags first and ask for the data
 * afterwards. The state lives in the one shared BoxBagMgr, so what an entry sets stays there until
 * another entry replaces it.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { hold, MIDDLE } from '../../component/examples';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { BoxBagItemVo } from './model/BoxBagItemVo';
import { BoxBagMgr } from './model/BoxBagMgr';
import { BagType } from './model/grid';
import { AbyssSystemType } from './model/levels';
import { AbyssTriggerFubenType as Side, TriggerStep } from './model/sideDungeons';

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;
const { emAC_FinishedQuest } = gameProto.enum_def.ActorCondition;
const { TEMP, FIGHT, SAFE } = BagType;
const bags = BoxBagMgr.instance;
const CHEST = 1;
const TREANT = 10052;

/** Id and quality. */
const THINGS: Readonly<Record<BagType, readonly (readonly [id: number, quality: number])[]>> = {
  [TEMP]: [
    [705, 5],
    [2107, 5],
    [2101, 2],
    [2103, 4],
    [2110, 3],
  ],
  [FIGHT]: [
    [106, 4],
    [805, 5],
    [203, 7],
    [406, 4],
    [1707, 3],
    [2006, 3],
    [2010, 4],
    [2104, 2],
    [2206, 10],
    [2102, 6],
  ],
  [SAFE]: [
    [2108, 8],
    [2105, 3],
  ],
};

/** Bags as they are after a few chests. */
function fill(): void {
  // Both entries that need bags and those that don't write this level, so it is set anew on each
  // call.
  App.acModel?.setPropValue(Prop.AbyssLevel, 6);
  // calItemsRate reads this one, in ten-thousandths: 4600 stands for 46 percent more money.
  App.acModel?.setPropValue(Prop.ACTOR_ShowAttr19, 4600);
  // The keys below are the same on each call, and addItemToBag refuses a key that its bag already
  // holds. Emptying a bag doesn't free the weapon slots. The first thing added to the chest does
  // that, so TEMP has to be filled before FIGHT, whose weapons look for free slots.
  for (const bag of [TEMP, FIGHT, SAFE]) bags.clearBagItems(bag);
  bags.curBoxIdx = CHEST;
  // Runs on through all three bags, because getItem searches them all by key: the chest gets 1 to
  // 5, the fight bag 6 to 15, the safe bag 16 and 17.
  let series = 0;
  for (const bag of [TEMP, FIGHT, SAFE])
    for (const [id, quality] of THINGS[bag])
      bags.addItemToBag(bag, new BoxBagItemVo(`0|${++series}|1`, { id, quality, bag_idx: CHEST }, bag));
}
const filled =
  <Data>(dataOf: () => Data) =>
  () => {
    // The data is asked for only now, since the things it may point to are made by this call.
    fill();
    return dataOf();
  };
/**
 * The id must be listed in THINGS under the same bag, or data is undefined in spite of its type.
 */
const first = (bag: BagType, id: number) => ({
  data: bags.getBagItems(bag).find(({ abyssItemId }) => abyssItemId === id)!,
  bagType: bag,
});
/** In the middle of a run. */
const running =
  <Data>(state: Partial<BoxBagMgr>, dataOf: () => Data) =>
  () => {
    fill();
    // The given state comes last and wins over chapter 2 and wave 1. It may name plain fields
    // only: assigning to a getter such as isOutOfTime throws.
    Object.assign(bags, { curChapterId: 2, curRound: 1, ...state });
    return dataOf();
  };

/** The first two chapters are cleared, and one reward waits. */
function clear(): undefined {
  const type = gameProto.enum_def.ActorDataType.ADT_AbyssRecord;
  const row = (id: number, lv: number, val: number) => ({ type, id, idx: 1, lv, val });
  const list = [row(1, 3, 200), row(2, 1, 210)];
  ActorDataStrategyFactory.getStrategy(type)?.handleInit({ type, list });
}

/** One that has opened for a quarter of an hour. */
const offered =
  (id: Side, rate = 0) =>
  (): undefined => {
    // The clock is read when the window is asked for, not when the module loads. 765 seconds leave
    // 12 minutes and 45 seconds until it closes.
    const time = App.TimeManager.serverTime + 765;
    bags.setTriggerFubenData({ id, time, abyss: 3, monster: id === Side.BOSS ? TREANT : 0, rate, suit: 2 });
  };

/**
 * A key with # and a word after the view's id is a further situation of the same window. The const
 * assertion keeps such a key a literal type instead of a plain string.
 */
export const examples: Examples = {
  [ViewId.ABYSS_BOSS_FUBEN_VIEW]: offered(Side.BOSS),
  [`${ViewId.ABYSS_BOSS_FUBEN_VIEW}#rolled` as const]: offered(Side.BOSS, 12),
  [ViewId.ABYSS_TREASURE_FUBEN_VIEW]: offered(Side.TREASURE, 9),
  [ViewId.ABYSS_MATERIAL_FUBEN_VIEW]: offered(Side.HORSE),
  [`${ViewId.ABYSS_MATERIAL_FUBEN_VIEW}#runes` as const]: offered(Side.FUWEN),
  [ViewId.ABYSS_FUBEN_TOUZI_VIEW]: () => {
    hold(ViewId.ABYSS_FUBEN_TOUZI_VIEW);
    return { point1: 5, point2: 4 };
  },
  [ViewId.ABYSS_FUBEN_WEAPON_SELECT_VIEW]: () => {
    const time = App.TimeManager.serverTime + 12;
    const record = { id: Side.BOSS, rate: 9, lastMonsters: [], idx: 0, bossId: TREANT, win: 0 };
    bags.setTriggerFubenSyncData({ ...record, step: TriggerStep.Preparing, time });
    return [[205, 1706, 904, 1505, 1306]];
  },
  [ViewId.ADYSS_FUBEN_ADS_VIEW]: () => {
    App.acModel?.setPropValue(Prop.AbyssLevel, 4);
    // The answer ignores the value it is given, so it is yes for whichever quest is asked about.
    ConditionStd.answer({ met: { [emAC_FinishedQuest]: () => true } });
  },
  [ViewId.CAMPAIGN_RESULT_WIN]: () => {
    const record = { id: Side.FUWEN, rate: 0, lastMonsters: [], idx: 4, bossId: 0, win: 0, time: 0 };
    bags.setTriggerFubenSyncData({ ...record, step: TriggerStep.Over });
    return { isWin: true, viewIndex: 5, passCount: 4, isMaterialFuben: true };
  },
  [ViewId.BOX_BAG_VIEW]: clear,
  [ViewId.ABYSS_TIME_VIEW]: clear,
  [ViewId.BOX_BAG_AWARD_VIEW]: () => {
    clear();
    return { lv: 1, sysType: AbyssSystemType.ABYSS };
  },
  [ViewId.ABYSS_WIN_VIEW]: running({ isWin: true, totalTime: 278 }, () => undefined),
  [ViewId.ABYSS_FAIL_VIEW]: running({ isWin: false, totalTime: 121 }, () => ({ isDead: false })),
  [ViewId.ABYSS_SETTLE_VIEW]: running({ isWin: true }, () => [GlobalFunc.parseItem(0, Prop.Coin, 660)!]),
  [ViewId.BOX_BAG_REWARD_VIEW]: filled(() => ({ type: AbyssWonderland, idx: CHEST })),
  [`${ViewId.BOX_BAG_REWARD_VIEW}#abyss` as const]: running({ isRoundFinish: true }, () => ({ type: AbyssNormal })),
  [ViewId.ABYSS_ITEM_TIPS_VIEW]: filled(() => first(FIGHT, 805)),
  [`${ViewId.ABYSS_ITEM_TIPS_VIEW}#void` as const]: filled(() => first(FIGHT, 2010)),
  [`${ViewId.ABYSS_ITEM_TIPS_VIEW}#safe` as const]: filled(() => first(SAFE, 2108)),
  [ViewId.ABYSS_BONDS_TIPS_VIEW]: filled(() => bags.bonds[0]!),
  [ViewId.ABYSS_PROPERTY_VIEW]: filled(() => undefined),
  [ViewId.ABYSS_CAL_TIP_VIEW]: filled(() => ({ margin: 35, position: MIDDLE })),
};
