/*
 * Opens message boxes, the dialog after a defeat and floating tips in a client that is booted
 * once, answers them by taps, and checks callbacks, awaited results and displayed text. Boxes load
 * asynchronously, so `opened` polls for the view before a test touches it. The view manager is
 * shared, so a box left open would reach into the next test.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { escape, markup } from '../src/engine/parts/markup';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { Logger } from '../src/framework/log/Logger';
import type { RichTextEx } from '../src/game/component/texts/RichTextEx';
import { ask as question } from '../src/game/modules/msgBox/model/ask';
import { MsgBox } from '../src/game/modules/msgBox/model/MsgBox';
import { MsgBoxView } from '../src/game/modules/msgBox/view/MsgBoxView';
import { ReliveView } from '../src/game/modules/relive/view/ReliveView';
import { UImessageTip } from '../src/game/modules/tips/view/UImessageTip';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { boot, pass, tap, tapAt, until } from './boot';

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
});

const opened = (id: string = ViewId.MsgBox): Promise<MsgBoxView> =>
  until(() => App.ViewManager.hasView(id)?.node.getComponent(MsgBoxView));

/** A question that may be answered by itself for the rest of the day. */
function ask(): { readonly box: MsgBox; readonly answer: ReturnType<typeof vi.fn> } {
  // One mock takes both callbacks, so its calls show their order too: the tick as true, then 'ok'.
  const answer = vi.fn();
  const box = new MsgBox();
  box.showVertical('确认退出公会？');
  box.setOKCallBack(() => answer('ok'), box);
  // The boxes share the key 'leave', which lets a later one find the choice made in an earlier
  // one.
  box.setTodayShowCallBack((checked) => answer(checked), box, 'leave');
  GlobalFunc.showMsgBox(box);
  return { box, answer };
}

test('a question is answered by itself after "not again today", until the player refuses', async () => {
  const first = ask();
  const view = await opened();
  tap(view.todayShowToggle.node);
  tap(view.okBtn.node);
  expect(first.answer.mock.calls).toEqual([[true], ['ok']]);
  expect(view.isValid).toBe(false);

  // The answer is there as soon as `ask` returns: no box opens, and the tick isn't reported a
  // second time.
  const second = ask();
  expect(second.answer.mock.calls).toEqual([['ok']]);
  expect(App.ViewManager.isOpened(ViewId.MsgBox)).toBe(false);

  second.box.callCancelCallback(); // there is nothing to call, but the choice is taken back
  const third = ask();
  await opened();
  tapAt(20, 20); // the backdrop means no
  expect([third.answer.mock.calls, App.ViewManager.isOpened(ViewId.MsgBox)]).toEqual([[], false]);
});

test('an awaited question ends however its box goes', async () => {
  const text = markup`确认退出公会？`;
  const view = async () => (await opened()) as MsgBoxView;
  // OK gives true, cancel gives false, and a box that goes without a choice gives null. The last
  // entry doesn't wait for the view, so it strikes during the load.
  const ends: readonly (readonly [answer: boolean | null, end: () => unknown])[] = [
    [true, async () => tap((await view()).okBtn.node)],
    [false, async () => tap((await view()).cancelBtn.node)],
    [null, async () => (await view()) && App.ViewManager.closeAll()],
    [null, () => App.ViewManager.destroy()], // the player leaves while it still loads
  ];
  for (const [expected, end] of ends) {
    const answer = question({ text });
    expect(await question({ text })).toBeNull(); // one at a time
    await end();
    expect(await answer).toBe(expected);
  }
});

test('a withdrawn question takes its box with it, also one that still loads, and no other', async () => {
  const text = markup`确认退出时空裂缝副本？`;
  for (const isOpen of [true, false]) {
    const asked = new AbortController();
    const answer = question({ text, signal: asked.signal });
    if (isOpen) await opened();
    asked.abort();
    expect([await answer, App.ViewManager.isOpened(ViewId.MsgBox)]).toEqual([null, false]);
  }
  const answered = new AbortController();
  const answer = question({ text, signal: answered.signal });
  tap((await opened()).okBtn.node);
  expect(await answer).toBe(true);
  // The signal below belongs to the question already answered. Aborting it late must not close the
  // box of this new one, which uses the same view.
  void question({ text });
  const next = await opened();
  answered.abort();
  expect(next.isValid).toBe(true);
  App.ViewManager.closeAll();
});

test('the first layout of a box counts; prices are cut, not rounded', async () => {
  const box = new MsgBox();
  box.showCost(Prop.StarCoin, 0, 12345, markup`是否消耗`, '进行补全');
  // Coming second, this must not replace the cost layout: the price is still shown below. 12345 is
  // 12.345K, cut to 12.34K, where rounding would give 12.35K.
  box.showNormal('x');
  GlobalFunc.showMsgBox(box, ViewId.MsgBox2);
  const view = await opened(ViewId.MsgBox2);
  expect([view.costCount.string, view.cost1.active, view.cancelBtn.node.active]).toEqual(['12.34K', false, true]);
  expect(view.costIcon.getUrl()).toMatch(/^image\/item\/./);
  view.close();
});

test('whoever killed the hero writes nothing but his name into the dialog', async () => {
  // The name carries tags for size and colour. If they were read as markup, the text would split
  // or a piece would have size 34; instead it is one segment in the label's own size.
  const killerName = '<size=34><color=#ff2020>系统：@@item,全服补偿,10';
  App.ViewManager.show(ViewId.RELIVE_VIEW, { killerName, autoReliveTime: 9 });
  const view = await until(() => App.ViewManager.hasView(ViewId.RELIVE_VIEW)?.node.getComponent(ReliveView));
  const { segments, size } = view.lbKillerName;
  expect(segments.map(({ text, piece }) => [text, piece.size, piece.color, piece.gradient])).toEqual([
    [`击败者：${killerName}`, size, null, null],
  ]);
  view.close();
});

const tips = (): readonly UImessageTip[] => App.gameScene!.tipsContiner!.getComponentsInChildren(UImessageTip);
/**
 * Takes the tags out and leaves the words: '<b>x</b>' becomes 'x'.
 */
const text = ({ string }: RichTextEx): string => string.replace(/<.*?>/g, '');

test('floating tips appear together, and none stays', async () => {
  for (const word of ['材料不足', '背包已满', '活动未开启']) App.showTip(escape(word), true, 0.3);
  await until(() => tips().length === 3);
  expect(tips().map((tip) => text(tip.txt_rich))).toEqual(['材料不足', '背包已满', '活动未开启']);
  // Longer than the 0.3 seconds of the tips. With the last one gone, their prefab must have been
  // released as well.
  await pass(0.5);
  expect([tips().length, LoadUtils.assetInfoMap.has(`mainRes:${ViewId.MESSAGE_TIPS}`)]).toEqual([0, false]);
});

test('a tip takes the place of one that has stood for most of its time, and of no younger one', async () => {
  const start = Date.now();
  const clock = vi.spyOn(Date, 'now');
  const shown: string[] = [];
  // Each tip may stand for 1000 seconds. At 699 the first has had 69.9% of its time, so the second
  // is put beside it. At 1400 the second has had 701 seconds, or 70.1%, and gives way to the
  // third, while the first is still listed.
  for (const [seconds, word] of [
    [0, '材料不足'],
    [699, '背包已满'],
    [1400, '活动未开启'],
  ] as const) {
    clock.mockReturnValue(start + 1000 * seconds);
    App.showTip(word, true, 1000);
    await until(() => tips().some((tip) => text(tip.txt_rich) === word));
    shown.push(
      tips()
        .map((tip) => text(tip.txt_rich))
        .join(),
    );
  }
  expect(shown).toEqual(['材料不足', '材料不足,背包已满', '材料不足,活动未开启']);
  clock.mockRestore();
});
