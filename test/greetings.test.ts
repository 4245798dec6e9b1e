/*
 * Checks the pages, gifts and funds that the shop puts before the player, by opening the real
 * windows, tapping their nodes and reading their labels. One booted app serves all tests, so what
 * was bought and which properties are set outlives a test unless the setup before each one puts it
 * back. Purchases go in through `own` and properties through `set`. The tests then open a window,
 * tap, let some time pass and compare what is shown.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { CFG_FirstPayGift } from '../src/config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { ActorDataStrategyFactory } from '../src/game/data/ActorDataStrategyFactory';
import { TzTipsCom } from '../src/game/modules/commonComp/notices/TzTipsCom';
import { MountPage } from '../src/game/modules/mount/view/MountPage';
import { abyssActivityPage } from '../src/game/modules/secretRealm/view/abyssActivityPage';
import { firstChargeToShow, offeredFirstCharges } from '../src/game/modules/shop/model/firstRecharge';
import { hasPop } from '../src/game/modules/shop/model/loginOffers';
import { ActivityPopUpView } from '../src/game/modules/shop/view/ActivityPopUpView';
import { examples } from '../src/game/modules/shop/view/examples';
import { InvestPlanPage } from '../src/game/modules/shop/view/InvestPlanPage';
import { OfferFace } from '../src/game/modules/shop/view/OfferFace';
import { OpenDayActivityView } from '../src/game/modules/shop/view/OpenDayActivityView';
import { QuestionnaireView } from '../src/game/modules/shop/view/QuestionnaireView';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { PlatFormUtils } from '../src/platform/PlatFormUtils';
import { boot, open, opened, pass, tap, until } from './boot';

const { ADT_RmbBuyRecord: type } = gameProto.enum_def.ActorDataType;
const DAY = 86_400_000;

// The `void` drops what boot resolves to: Vitest takes a function that comes back from beforeAll
// for a teardown and would call it.
beforeAll(async () => void (await boot()));
beforeEach(() => {
  // This also brings back the real clock after the test that moves it on by a day.
  vi.restoreAllMocks();
  examples[ViewId.FACE_VIEW]!();
  // Comes after the example, so that each test starts without purchases whatever the example has
  // put there.
  own();
  set({ [Prop.SponsorFlag]: 0 });
});
/** All that he has bought. */
function own(...offers: number[]): void {
  // Replaces the purchases instead of adding to them: the old records are deleted before the new
  // list goes in. After own(11, 12), a call of own(11, 21) leaves 11 and 21, and own() leaves
  // none.
  const records = ActorDataStrategyFactory.getStrategy(type)!;
  records.handleDelete({ type, id: -1, idx: -1 });
  records.handleInit({ type, list: offers.map((id) => ({ type, id, idx: 0, val: 1, lv: 0 })) });
}
/**
 * Object.entries makes strings of the numeric ids, so they are turned back into numbers. Otherwise
 * the Map would have the key '5' where 5 is looked up, and the value would not be found.
 */
const set = (values: Readonly<Partial<Record<Prop, number>>>): void =>
  App.acModel!.updateProperties(new Map(Object.entries(values).map(([id, value]) => [Number(id), value])));

/** What he reads, page by page, and which of them he silences. */
async function readPages(silences: (title: string) => boolean = () => false): Promise<string[]> {
  const titles: string[] = [];
  // A window that fails to open counts as one without pages, so the result is an empty list and
  // not an error.
  let view = await open(ViewId.FACE_VIEW, undefined, ActivityPopUpView).catch(() => null);
  while (view?.isValid) {
    titles.push(view.titleLab.string);
    // Silenced before the next button is tapped, because that tap already leads away from this
    // page.
    if (silences(titles.at(-1)!)) tap(view.todayShowToggle.node);
    tap(view.nextBtn.node);
    await pass(0.2);
    // One view object serves all pages and only its title changes, so it is kept for as long as
    // the window is open.
    view = App.ViewManager.isOpened(ViewId.FACE_VIEW) ? view : null;
  }
  return titles;
}

test('a page goes, however fast the window comes that it leads to', async () => {
  own(11, 12, 21, 22);
  set({ [Prop.SponsorFlag]: 1 });
  // Opened and closed once beforehand, so that it comes quickly when the page leads to it later.
  await open(ViewId.OPEN_DAY_ACTIVITY_VIEW, undefined, OpenDayActivityView);
  App.ViewManager.closeByUri(ViewId.OPEN_DAY_ACTIVITY_VIEW);
  const page = await open(ViewId.FACE_VIEW, undefined, ActivityPopUpView);
  tap(page.btnGo.node);
  await vi.waitUntil(() => App.ViewManager.isOpened(ViewId.OPEN_DAY_ACTIVITY_VIEW)); // before the next frame
  await until(() => !App.ViewManager.isOpened(ViewId.FACE_VIEW));
  App.ViewManager.closeByUri(ViewId.OPEN_DAY_ACTIVITY_VIEW);
});

test('a tap on a gift of the first recharge tells about it, and a badge what is special', async () => {
  const page = await open(ViewId.FACE_VIEW, undefined, ActivityPopUpView);
  const [gift] = page.node.getComponentsInChildren(OfferFace);
  const tell = vi.spyOn(GlobalFunc, 'showItemTips').mockReturnValue();
  tap(gift!.btn.node);
  expect([gift!.badgeLab.string, tell.mock.lastCall?.[0]?.getName()]).toEqual(['稀有', '余烬法杖']);
  page.close();
});

test('each page after the login comes once, and stays away until tomorrow when it is silenced', async () => {
  const all = ['首充好礼', '灯油管够', '路上的小帮手', '奢华豪礼'];
  // Silences three pages and spares the second, so that one alone must be left for the next
  // reading.
  expect(await readPages((title) => title !== all[1])).toEqual(all);
  expect([hasPop(), await readPages()]).toEqual([true, [all[1]]]);
  own(11, 21); // the second gift has a silence of its own; one of two cards is enough not to be called for it
  expect([hasPop(), await readPages()]).toEqual([true, ['超值好礼', all[1]]]);
  // The second page was never silenced, yet with 21 owned it is no reason to call the player any
  // more. With 12 bought as well, the gift is none either.
  own(11, 12, 21);
  expect(hasPop()).toBe(false);
  own();
  // Read before the clock is mocked: a call of Date.now() inside the mock would call the mock
  // again without end. The silences were set on the day before, so all four pages are back.
  const now = Date.now();
  vi.spyOn(Date, 'now').mockImplementation(() => now + DAY);
  expect(await readPages()).toEqual(all);
});

test('a gift that was paid for stays in the window until all of it is fetched', () => {
  const shown = (...offers: number[]) => {
    own(...offers);
    return [offeredFirstCharges(), firstChargeToShow(), firstChargeToShow(2)];
  };
  // The gift at index i is paid for with 11 + i, which ties the purchases below to the indices
  // that are expected.
  expect(CFG_FirstPayGift.getList().map(({ rmb }) => rmb)).toEqual([11, 12, 13]);
  // Each purchase uncovers the next gift, while those paid for stay. Gift 2, when asked for, is
  // given only once it is offered; until then the answer is the first one offered, 0.
  expect([shown(), shown(11), shown(11, 12)]).toEqual([
    [[0], 0, 0],
    [[0, 1], 0, 0],
    [[0, 1, 2], 0, 2],
  ]);
  // Three set bits mark gift 0 as fetched. It leaves the list although 11 is still bought, and
  // gift 1 becomes the first to show.
  set({ [Prop.FirstRechargeFlag1]: 0b111 });
  expect(shown(11, 12)).toEqual([[1, 2], 1, 2]);
  // The setup before each test does not name this flag itself, so it is put back here.
  set({ [Prop.FirstRechargeFlag1]: 0 });
});

test('a plan recommends itself once a day, when the player reaches one of its steps', async () => {
  set({ [Prop.growUpFundVal1]: 9 });
  const page = await open(ViewId.MOUNT_VIEW, undefined, MountPage);
  const tips = page.node.getComponentInChildren(TzTipsCom)!;
  // Read right after each change, with no time passing between. Going from 9 to 11 skips 10 and
  // brings nothing, exactly 10 brings the tip, and at 25 the same tip is still there.
  const seen = [9, 11, 10, 25].map((total) => {
    set({ [Prop.growUpFundVal1]: total });
    return tips.box.active && tips.titleLab.string;
  });
  expect(seen).toEqual([false, false, '坐骑总等级10级别', '坐骑总等级10级别']);
  tap(tips.viewBtn.node);
  const plans = await opened(ViewId.GROWTH_FUND_VIEW, InvestPlanPage);
  await pass(0.2);
  expect([tips.box.active, plans.titles[0]!.getKey(), plans.tabs[0]!.checked]).toEqual([false, 'txt_tzjh_001', true]);
  App.ViewManager.closeByUri(ViewId.GROWTH_FUND_VIEW);
  App.ViewManager.closeByUri(ViewId.MOUNT_VIEW);
});

test('the great prize beside the abyss fund is the next one ahead, until the last one is in sight', async () => {
  const { list, itemNode, prize } = await open(ViewId.GROWTH_FUND_VIEW, [1], abyssActivityPage);
  const seen: unknown[] = [];
  // Each scroll takes 0.1 and the wait 0.2, so the list has come to rest before the prize is read.
  // At the end of the list the prize is hidden, which gives false in place of a label.
  for (const share of [0, 0.7, 1]) {
    list.scrollView!.scrollToShare(share, 0.1);
    await pass(0.2);
    seen.push(itemNode.active && prize.lab.string);
  }
  expect(seen).toEqual(['第8层', '第10层', false]);
  App.ViewManager.closeByUri(ViewId.GROWTH_FUND_VIEW);
});

test('the survey learns the whole number of whoever answers', async () => {
  const openUrl = vi.spyOn(PlatFormUtils, 'openUrl').mockImplementation(() => {});
  AppConfig.apiUrl = 'http://back.end';
  // This is 2^53 + 1, which a JavaScript number can't hold: it would become 9007199254740992. So
  // it goes in as a string, and below the JSON is compared as text, since parsing it would round
  // the number as well.
  App.acModel!.setPropValue(Prop.ENTITY_ID, '9007199254740993');
  const view = await open(ViewId.QUESTIONNAIRE_VIEW, undefined, QuestionnaireView);
  tap(view.btn.node);
  const [address, ext] = openUrl.mock.calls[0]![0].split('?ext=');
  expect([address, decodeURIComponent(ext!)]).toEqual([
    'http://back.end/s/survey-1',
    '{"id":1,"srv":0,"aid":9007199254740993}',
  ]);
});
