/*
 * Prepares a made-up state of the secret realm and supplies the data with which its views are
 * opened. Each factory goes through with_, which first writes records, conditions and hero
 * properties, and only then builds the view's data. That order lets a factory add to the state, as
 * the first one does with its side dungeon.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { BoxBagMgr } from '../boxBag/model/BoxBagMgr';
import { AbyssTriggerFubenType } from '../boxBag/model/sideDungeons';

const HOUR = 3600;
/**
 * Whole seconds of server time, the unit in which the times below are reckoned.
 */
const now = (): number => Math.floor(App.TimeManager.serverTimeMs / 1000);

/** Four floors are cleared, a reward waits on the last, and a side dungeon is open. */
function clear(): undefined {
  const type = gameProto.enum_def.ActorDataType.ADT_AbyssRecord;
  // Floor 3 gets lv 3 and val 230, floor 4 gets lv 1 and val 240.
  const list = [1, 2, 3, 4].map((id) => ({ type, id, idx: 2, lv: id < 4 ? 3 : 1, val: 200 + 10 * id }));
  ActorDataStrategyFactory.getStrategy(type)?.handleInit({ type, list });
  // Object keys turn into strings, so the loop below converts each id back to a number. The
  // privilege flag is a bit mask: 2 ** 8 + 2 ** 6 = 320 sets bits 8 and 6.
  const values = {
    [Prop.AbyssLevel]: 4,
    [Prop.AbyssMoney]: 2680,
    [Prop.PrivilegeActiveFlag]: 2 ** 8 + 2 ** 6,
    [Prop.CREATURE_LEVEL]: 36,
    [Prop.EmblemLevel]: 60,
    [Prop.LoginDays]: 3,
    [Prop.WonderlandUseTime]: 480,
    [Prop.AbyssFund_1]: 3,
    [Prop.AbyssFund_2]: 2,
    [Prop.hangUpNextCalcInitTime]: now() - 600,
    [Prop.hangUpFinishCount]: 6.5 * HOUR,
    [Prop.hangUpTotalTime]: 10 * HOUR,
    [Prop.hangUpExp]: 8040,
    [Prop.hangUpCoin]: 16_100,
    [Prop.hangUpMoney]: 201,
    [Prop.abyssHangLevel]: 4,
    [Prop.abyssHangSettleRate]: 2,
  };
  ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
  for (const [id, value] of Object.entries(values)) App.acModel?.setPropValue(Number(id), value);
}
/**
 * Returns a function instead of running at once, so the state is written when an example is opened
 * and its times are fresh.
 */
const with_ =
  <Data>(data: () => Data) =>
  (): Data => {
    clear();
    return data();
  };

const item = (id: number, count: number, quality = 0) => ({ type: Prop.Item, id, count, quality, strong: 0, bind: 0 });
/**
 * The first three reuse item with id 0 and then replace its type, which is why type follows the
 * spread. Their counts are 1200, 2400 and 3600; the others run from 6 to 126 in steps of 20.
 */
const gains = [
  ...[Prop.AwardExp, Prop.Coin, Prop.AbyssMoney].map((type, i) => ({ ...item(0, 1200 * (i + 1)), type })),
  ...[2001, 2003, 2004, 2018, 2042, 2048, 2062].map((id, i) => item(id, 6 + 20 * i)),
];

export const examples: Examples = {
  [ViewId.SECRET_REALM_VIEW]: with_(() => {
    // The offer lies 765 seconds ahead, so a countdown to it starts at 12:45.
    const offer = { id: AbyssTriggerFubenType.BOSS, time: now() + 765, abyss: 4, monster: 10052, rate: 0, suit: 0 };
    BoxBagMgr.instance.setTriggerFubenData(offer);
    return undefined;
  }),
  [`${ViewId.SECRET_REALM_VIEW}#locked` as const]: with_(() => undefined),
  [ViewId.SECRET_ATTACH_VIEW]: with_(() => undefined),
  [ViewId.SECRET_ATTACH_REWARD_VIEW]: with_(() => ({ items: gains, time: 2906 })),
  [ViewId.IDLE_VIEW]: with_(() => undefined),
  [ViewId.IDLE_ADD_TIME_VIEW]: with_(() => undefined),
  [ViewId.ABYSS_ACTIVITY_VIEW]: with_(() => undefined),
  // A page of the growth funds.
  'ui/abyssActivity/abyssActivityPage': with_(() => {
    // The page is a prefab rather than a view, so it is added to the layer by hand once loaded.
    // The factory has returned null by then.
    const show = (page: Prefab): unknown => App.gameScene!.UILayer.addChild(instantiate(page));
    void assets.load('prefab', 'ui/abyssActivity/abyssActivityPage').then(show);
    return null;
  }),
};
