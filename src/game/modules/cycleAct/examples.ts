/*
 * Fills the feast with made-up progress so that its windows can be shown without a server. Each
 * example first plays messages through the protocol object, then returns what the view is opened
 * with: a page number, a list of items or nothing. They all write to the same manager, so the
 * filling has to happen when an example is opened, not when the table is built.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { Activity102 } from '../../net/protocol/Activity102';
import { EXAMPLE_PEOPLE } from '../commonComp/examples';
import { CycleActMgr } from './model/CycleActMgr';

const { LAD_ride, LAD_pet, LAD_diamond } = gameProto.enum_def.LoopActivityDef;
const PLACES = 23;

/** In the middle of the week: some has been fetched, some waits, and not every place is taken. */
function fill(theme: number): undefined {
  const server = new Activity102();
  const say = (sub: number, message: object): void => server.handleMessage(102, sub, message);
  // Ranks run from 2 to 24, so the first place stays empty; scores fall from 6200 to 1140, and the
  // people repeat when they run out.
  const list = Array.from({ length: PLACES }, (_, i) => {
    const { name, icon, lv } = EXAMPLE_PEOPLE[i % EXAMPLE_PEOPLE.length]!;
    return { rank: i + 2, score: 6200 - 230 * i, info: { name, lv, icon } };
  });
  const reach = [1, 0, 0, 0, 0];
  // The theme goes first, because the rankings take their number of places from its tables.
  say(1, { act_id: theme });
  say(2, { rank: 12, score: 3640, list, reach });
  say(4, { rank: 9, score: 4200, list, reach, luck: 250, luck_award: 1 });
  // Gift 1 was bought three times, the other odd ones once and the even ones never.
  say(6, { list: [1, 2, 3, 4, 5, 6].map((id) => ({ id, buyCount: id === 1 ? 3 : id % 2 })) });
  say(8, { count: 1200, list: reach });
  say(10, { money: 36, list: reach });
  App.acModel?.setPropValue(Prop.Doamin, 12_860);
}
/**
 * Returns a function, so that building the table below fills nothing yet.
 */
const open =
  (page: number, theme = LAD_ride) =>
  () => {
    fill(theme);
    return [page] as const;
  };
const dialog = () => fill(LAD_ride);

export const examples: Examples = {
  [ViewId.CYCLE_ACT_VIEW]: open(0),
  [`${ViewId.CYCLE_ACT_VIEW}#pets` as const]: open(0, LAD_pet),
  [`${ViewId.CYCLE_ACT_VIEW}#wishes` as const]: open(1),
  [`${ViewId.CYCLE_ACT_VIEW}#gems` as const]: open(1, LAD_diamond),
  [`${ViewId.CYCLE_ACT_VIEW}#gifts` as const]: open(2),
  [`${ViewId.CYCLE_ACT_VIEW}#used` as const]: open(3),
  [`${ViewId.CYCLE_ACT_VIEW}#paid` as const]: open(4),
  [ViewId.CYCLE_ACT_RANK_DESC_TIP]: dialog,
  [ViewId.CYCLE_ACT_RANK_DETAIL_VIEW]: dialog,
  [ViewId.CYCLE_ACT_PRAY_RANK_VIEW]: dialog,
  [ViewId.CYCLE_ACT_PRAY_RATE_VIEW]: dialog,
  [ViewId.CYCLE_ACT_BIG_AWARD_VIEW]: () => {
    // Needed before the next line, which reads the awards from the theme's settings.
    fill(LAD_ride);
    const awards = CycleActMgr.instance.getActBaseCfg()?.pray_awards ?? [];
    // Awards that can't be parsed drop out of the list.
    return awards.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);
  },
};
