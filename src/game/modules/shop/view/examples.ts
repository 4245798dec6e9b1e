/*
 * Gives a number of views the data and the player's state that they need to be shown as examples.
 * An entry is a function: when called, it first has fill write conditions, purchases and
 * properties, and then returns the view's data. Those go into shared places, so an example holds
 * only until the next one is filled, and none relies on what another left behind.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_GrowUpFund } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const { emAC_FinishedQuest, emAC_Open } = gameProto.enum_def.ActorCondition;
const FIRST_GIFTS = [11, 12];
const MONTH_CARDS = [21, 22];
const FIRST_OPENING_GIFT = 31;

/** A hero on his fourth day. What he has bought and reached is what the screens tell apart. */
interface Owned {
  readonly offers?: readonly number[];
  readonly day?: number;
  /** A bit for each card that is woken. */
  readonly cards?: number;
}
/**
 * Whatever is left out gets a default: no purchases, day 4, and only the lowest bit of cards. A
 * cards value of 5 would set the first and the third bit.
 */
function fill({ offers = [], day = 4, cards = 1 }: Owned = {}): void {
  // Quests count as finished, and an opening condition is met up to the given day: on day 4, a
  // value of 4 passes and 5 doesn't.
  ConditionStd.answer({ met: { [emAC_FinishedQuest]: () => true, [emAC_Open]: ({ value }) => value <= day } });
  const list = offers.map((id) => ({ type: ADT_RmbBuyRecord, id, idx: 0, val: 1, lv: 0 }));
  // Handed over even when the list is empty, so that an example without purchases says so too.
  ActorDataStrategyFactory.getStrategy(ADT_RmbBuyRecord)!.handleInit({ type: ADT_RmbBuyRecord, list });
  const values: Readonly<Partial<Record<Prop, number>>> = {
    [Prop.EmblemLevel]: 2,
    [Prop.LoginDays]: 7,
    [Prop.sevenDayLoginNum]: 3,
    [Prop.sevenDayNomalAwardFlag]: 0b11,
    [Prop.growUpFundVal1]: 64,
    [Prop.growUpFundFlag1]: 2,
    [Prop.SponsorFlag]: cards,
  };
  // Object.entries turns the numeric keys into strings, so they are made numbers again.
  for (const [property, value] of Object.entries(values)) App.acModel?.setPropValue(Number(property), value);
}
const filled =
  <Data>(data: Data, owned?: Owned) =>
  (): Data => {
    // The filling waits for the call. Done while the table below is built, the last entry would
    // decide the state for all.
    fill(owned);
    return data;
  };

/**
 * A part after # names another state of the same view, so one view can have several examples.
 */
export const examples: Examples = {
  [ViewId.FIRST_RECHARGE_VIEW]: filled(undefined),
  [`${ViewId.FIRST_RECHARGE_VIEW}#bought` as const]: filled(undefined, { offers: [FIRST_GIFTS[0]!] }),
  [ViewId.SEVENDAYLOGIN_VIEW]: filled(undefined),
  [`${ViewId.GROWTH_FUND_VIEW}#plans` as const]: filled([2, 0]),
  // Written out because its data comes from a config table, which is read at the call and not when
  // the module loads.
  [ViewId.INVEST_PLAN_RMB_GIFT]: () => {
    fill();
    return { cfg: CFG_GrowUpFund.getList()[0]! };
  },
  [ViewId.OPEN_DAY_ACTIVITY_VIEW]: filled(undefined, { offers: [FIRST_OPENING_GIFT] }),
  [ViewId.SPONSOR_VIEW]: filled(undefined),
  [ViewId.FACE_VIEW]: filled(undefined),
  [`${ViewId.FACE_VIEW}#cards` as const]: filled(undefined, { offers: [...FIRST_GIFTS, ...MONTH_CARDS], cards: 0 }),
  [`${ViewId.FACE_VIEW}#opening` as const]: filled(undefined, { offers: [...FIRST_GIFTS, ...MONTH_CARDS] }),
  [ViewId.QUESTIONNAIRE_VIEW]: filled(undefined),
};
