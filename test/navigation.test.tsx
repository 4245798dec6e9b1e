/*
 * Builds page stacks, tab bars, drop-downs and a range picker from the kit's prefabs, taps them,
 * and compares what they announce with what they show. The client is booted once, and each test
 * starts with an empty UI layer and an empty record of tips. Announcements are gathered in `told`
 * arrays, which `splice(0)` reads and empties in one go. Lists are drawn and scrolled over time,
 * so a `pass` often has to come before the next tap or look.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AttackMode, DropDown, LongTabs, PageStack, RangePicker, Tabs } from '#kit';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { FuncId } from '../src/config/newCfg/core/FuncId';
import type { ConditionList } from '../src/config/struct/cells';
import type { Component, ComponentClass } from '../src/engine/node/Component';
import { instantiate, type Prefab, prefab } from '../src/engine/prefab/prefab';
import { Logger } from '../src/framework/log/Logger';
import { BasePage } from '../src/game/component/base/BasePage';
import { BaseView } from '../src/game/component/base/BaseView';
import { UIButton } from '../src/game/component/buttons/UIButton';
import { TabCom } from '../src/game/component/lists/dropDown/TabCom';
import { TabListItemType, type TabRecord } from '../src/game/component/lists/dropDown/TabDataDefind';
import { NavBtnBar } from '../src/game/component/lists/navigation/NavBtnBar';
import { NavBtnBarVir } from '../src/game/component/lists/navigation/NavBtnBarVir';
import { ViewStack } from '../src/game/component/lists/ViewStack';
import { RangeSelector } from '../src/game/component/numbers/RangeSelector';
import { PK_MODES } from '../src/game/modules/main/model/pkModes';
import { TabPKCom } from '../src/game/modules/main/view/TabPKCom';
import { Achieve6 } from '../src/game/net/protocol/Achieve6';
import { RedPointManager } from '../src/manager/redPoint/RedPointManager';
import { boot, pass, tap } from './boot';

const tips = vi.fn();

beforeAll(async () => {
  Logger.setTags(0);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
  // Takes the place of the real tip manager, so that the text of a tip lands in the mock instead
  // of on screen.
  App.register({ MessageTipManager: () => ({ showTip: ({ text }) => tips(text) }) });
});
beforeEach(() => {
  App.gameScene!.UILayer.destroyChildren();
  tips.mockReset();
});

const show = <T extends Component>(piece: Prefab, type: ComponentClass<T>): T =>
  App.gameScene!.UILayer.addChild(instantiate(piece)).getComponentInChildren(type)!;

// Pages

class Page extends BasePage {
  told: unknown[] = [];
  override onPage(): void {
    // Noting `active` shows whether the page is told its data before or after it becomes visible.
    this.told.push([this.viewId, this.viewData, this.index, this.node.active]);
  }
}
const page = prefab(
  <node>
    <Page />
  </node>,
);

/** A window whose pages arrive when the test says so. */
function pagesOf(count: number) {
  const window = prefab(
    <node>
      <BaseView url="ui/shop" viewData="gems" />
      <PageStack paths={Array.from({ length: count }, (_, i) => `page${i}`)} />
    </node>,
  );
  const stack = show(window, ViewStack);
  const waiting: Record<string, { resolve: (prefab: Prefab) => void; reject: (error: unknown) => void }> = {};
  // A request hangs until the test settles it by its path. A second request for the same path
  // would overwrite the first, which could then never be settled.
  vi.spyOn(stack, 'getPrefab').mockImplementation(
    (path) => new Promise((resolve, reject) => Object.assign(waiting, { [path]: { resolve, reject } })),
  );
  const settle = (index: number, how: 'resolve' | 'reject'): Promise<void> => {
    waiting[`page${index}`]![how](page);
    // A timer runs after the pending promise callbacks, so the stack has dealt with the page by
    // then.
    return new Promise((resolve) => setTimeout(resolve));
  };
  return {
    stack,
    arrive: (index: number) => settle(index, 'resolve'),
    fail: (index: number) => settle(index, 'reject'),
    visible: () => stack.node.children.filter(({ active }) => active).map((node) => node.getComponent(Page)!.index),
  };
}

test('each tab has one page, and the tab chosen last is shown, in whatever order they arrive', async () => {
  const { stack, arrive, visible } = pagesOf(4);
  const [early, late, other] = [vi.fn(), vi.fn(), vi.fn()];
  expect(stack.showView(2, true, early)).toBeNull();
  stack.preloadViews([2]);
  stack.showView(3, true, other);
  stack.showView(2, true, late);
  // Page 3 arrives first, but tab 2 was chosen last. Page 3 is therefore kept hidden, and there is
  // no current view yet.
  await arrive(3);
  expect([visible(), stack.getCurrentView()]).toEqual([[], null]);
  await arrive(2);
  // Three calls asked for page 2, yet the stack holds only two nodes, pages 2 and 3. Of the
  // callbacks only the latest runs; those of choices given up since are dropped.
  const second = stack.getView(2)!;
  expect([visible(), stack.node.children.length, stack.getCurrentView()]).toEqual([[2], 2, second]);
  expect([early, other, late].map(({ mock }) => mock.calls)).toEqual([[], [], [[2, second]]]);
  expect(second.getComponent(Page)!.told).toEqual([['ui/shop', 'gems', 2, false]]);
  // A page already loaded is returned and shown at once. It has been told twice by now: when it
  // arrived hidden, and here.
  expect(stack.showView(3, true, other)).toBe(stack.getView(3));
  expect([visible(), other.mock.calls.length, stack.getView(3)!.getComponent(Page)!.told.length]).toEqual([[3], 1, 2]);
  stack.hideAll();
  expect([visible(), stack.currentIndex]).toEqual([[], -1]);
});

test('a page that fails leaves the one before it on screen, and is tried again', async () => {
  const { stack, arrive, fail, visible } = pagesOf(2);
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {});
  stack.showView(0);
  await arrive(0);
  stack.showView(1);
  await fail(1);
  // The index has already moved to the failed page, while page 0 is still the visible one.
  expect([visible(), stack.currentIndex]).toEqual([[0], 1]);
  stack.showView(1);
  await arrive(1);
  expect(visible()).toEqual([1]);
  // With two pages, 2 is out of range: the call only warns, and the index stays 1.
  stack.showView(2);
  expect([stack.currentIndex, warnings.mock.lastCall]).toEqual([1, ['ViewStack: 索引 2 超出范围 [0, 1]']]);
  errors.mockRestore();
  warnings.mockRestore();
});

// Bars. The player has level 30.

const level = (value: number): ConditionList => [{ type: 0, value }];
/**
 * Buttons without a title are left out, as `flatMap` drops the empty array.
 */
const namesOf = (bar: Component): string[] =>
  bar.node.getComponentsInChildren(UIButton).flatMap(({ buttonTitle }) => buttonTitle?.string ?? []);
const lit = (bar: Component): string[] =>
  bar.node
    .getComponentsInChildren(UIButton)
    .flatMap(({ checked, buttonTitle }) => (checked && buttonTitle ? buttonTitle.string : []));
const press = (bar: Component, name: string): void =>
  tap(bar.node.getComponentsInChildren(UIButton).find(({ buttonTitle }) => buttonTitle?.string === name)!.node);

test('a bar leaves out what is hidden, says why a tab is locked, and survives that its chosen tab vanishes', async () => {
  const bar = show(
    prefab(
      <node>
        <Tabs />
      </node>,
    ),
    NavBtnBar,
  );
  const told: unknown[] = [];
  // The index counts hidden tabs as well: 'c' is reported as 2, though it is the second button on
  // the bar. Choosing the tab that is already lit is announced again.
  bar.onSelectionChanged = ({ navText }, index) => told.push([navText, index]);
  const tabs = [
    { navText: 'a' },
    { navText: 'hidden', showConds: level(40) },
    { navText: 'c' },
    { navText: 'locked', clickConds: level(50) },
  ];
  bar.setData(tabs);
  await pass(0.05);
  expect([namesOf(bar), lit(bar), told.splice(0)]).toEqual([['a', 'c', 'locked'], ['a'], [['a', 0]]]);
  press(bar, 'c');
  press(bar, 'c');
  expect([lit(bar), told.splice(0)]).toEqual([
    ['c'],
    [
      ['c', 2],
      ['c', 2],
    ],
  ]);
  press(bar, 'locked');
  expect([lit(bar), told, tips.mock.lastCall]).toEqual([['c'], [], ['等级达到50级']]);

  tabs[2] = { navText: 'c', showConds: level(99) };
  bar.setData(tabs, 2); // the window insists on it: its page is shown, and no tab is lit
  await pass(0.05);
  expect([namesOf(bar), lit(bar), told.splice(0)]).toEqual([['a', 'locked'], [], [['c', 2]]]);
  press(bar, 'a');
  expect([lit(bar), told]).toEqual([['a'], [['a', 0]]]);
});

const longBar = (width: number): NavBtnBarVir =>
  show(
    prefab(
      <node>
        <LongTabs size={[width, 50]} />
      </node>,
    ),
    NavBtnBarVir,
  );

test('a long bar keeps its choice when a tab refuses, and counts only the tabs that are open', async () => {
  const bar = longBar(600);
  const told: unknown[] = [];
  bar.onSelectionChanged = ({ navText }, index) => told.push([navText, index]);
  const tabs = [
    { navText: 'closed', funId: FuncId.Guild, showConds: level(99) },
    { navText: 'b', showConds: level(99) },
    { navText: 'c' },
    { navText: 'd', clickConds: level(99) },
    { navText: 'e' },
  ];
  bar.setData(tabs.slice(1));
  // Here hidden tabs don't count. Without 'b' the bar holds 'c', 'd' and 'e' as 0, 1 and 2, so 'e'
  // is reported as 2 below.
  expect([bar.getFilteredDataLength(), told.splice(0)]).toEqual([3, [['c', 0]]]);
  await pass(0.4);
  press(bar, 'e');
  press(bar, 'd');
  await pass(0.1);
  expect([lit(bar), told.splice(0), tips.mock.calls.length]).toEqual([['e'], [['e', 2]], 1]);
  // With -1 nothing is announced at once; the first open tab is chosen a little later.
  bar.setData(tabs.slice(1), -1);
  expect(told).toEqual([]);
  await pass(0.4);
  expect([told.splice(0), lit(bar)]).toEqual([[['c', 0]], ['c']]);
  // The three open tabs end at index 2, so 3 chooses none and announces nothing.
  bar.setData(tabs.slice(1), 3);
  await pass(0.4);
  expect([told, lit(bar)]).toEqual([[], []]);
});

test('a long bar that is filled anew goes on from where it was', async () => {
  const bar = longBar(484);
  const tabs = Array.from({ length: 14 }, (_, i) => ({ navText: `${i}` }));
  const { scroll } = bar.scrollView!;
  const fill = async (index: number): Promise<readonly number[]> => {
    bar.setData(tabs, index);
    // Read before any time passes, this tells whether filling throws the bar back to its start. It
    // doesn't: the second and third fill begin at 1, where the one before ended.
    const begins = scroll.share;
    await pass(0.4);
    return [begins, scroll.share];
  };
  expect([await fill(13), await fill(13), await fill(0)]).toEqual([
    [0, 1],
    [1, 1],
    [1, 0],
  ]);
});

test('marks at the ends of a long bar lead to red dots out of sight', async () => {
  // At first 1 and 2 are in sight while 9 and 13 lie beyond the right end, so only that mark
  // shows. Tapping it leads to 9, the nearest: 13 is still ahead, and 1 and 2 are now out on the
  // left. The left mark leads back to 2.
  const waits = [1, 2, 9, 13];
  const tabs = Array.from({ length: 14 }, (_, i) => ({ navText: `${i}`, redType: 'tab', redParam: i }));
  const paramList = tabs.map(({ redParam }) => redParam);
  const checkFunc = vi.fn((tab: unknown) => waits.includes(tab as number));
  RedPointManager.instance.registerRedPoint({ id: 'tab', paramList, checkFunc });
  const bar = longBar(484);
  bar.setData(tabs);
  await pass(0.4);
  const marks = (): boolean[] => [bar.barRed1!.active, bar.barRed2!.active];
  expect(marks()).toEqual([false, true]);
  tap(bar.barRed2!);
  await pass(0.5);
  expect([marks(), namesOf(bar).includes('9')]).toEqual([[true, true], true]);
  tap(bar.barRed1!);
  await pass(0.5);
  expect([marks(), namesOf(bar).includes('2')]).toEqual([[false, true], true]);

  // No event has told of what follows. However often the bar is drawn in a frame, it asks once.
  const dotOf = (tab: number) => bar.scrollView!.GetItemNode(tab)!.getChildByName('_redPoint_')?.active;
  expect([dotOf(1), dotOf(3)]).toEqual([true, false]);
  // The array is changed in place because `checkFunc` reads this very one. Tab 3 is now the only
  // one that waits.
  waits.splice(0, 4, 3);
  checkFunc.mockClear();
  const asked = (): number => checkFunc.mock.calls.filter(([tab]) => tab === 3).length;
  for (let i = 0; i < 3; i++) bar.refresh();
  expect([dotOf(1), dotOf(3), asked()]).toEqual([false, true, 1]);
  waits.length = 0;
  bar.refresh();
  await pass(0.05);
  // The second question about tab 3 belongs to a later frame, so the answer is kept no longer than
  // its own frame.
  expect([dotOf(3), asked()]).toEqual([false, 2]);
  // These tabs have no red dot of their own, so none may remain from the tabs drawn before. A dot
  // may be hidden or missing, hence the test for true alone.
  bar.setData([{ navText: 'a' }, { navText: 'b' }, { navText: 'c' }, { navText: 'd' }]);
  await pass(0.4);
  expect([dotOf(1), dotOf(3)]).not.toContain(true);
});

// Drop-downs

test('a drop-down announces its choice, and an entry may refuse', async () => {
  const down = show(
    prefab(
      <node>
        <DropDown />
      </node>,
    ),
    TabCom,
  );
  const told: unknown[] = [];
  App.EventManager.addEventListener(GameEvent.TAB_LIST_DATA, ({ data }) => told.push(data.name), told);
  const entry = (name: string, refuses = false): TabRecord => ({
    type: TabListItemType.TabItem1,
    data: { index: 0, name, quality: 1, clickCheckFunc: () => !refuses },
  });
  down.setTabList([entry('a'), entry('b'), entry('c', true)], 1);
  await pass(0.1);
  // Takes the text from the first component on the node that has a `string`, whichever class that
  // is.
  const header = (): string =>
    down.qualityLab!.node.components.flatMap((one) => ('string' in one ? `${one.string}` : []))[0]!;
  expect([told.splice(0), header(), down.svNode.active]).toEqual([['b'], 'b', false]);
  const choose = async (index: number): Promise<void> => {
    tap(down.btn.node);
    await pass(0.1);
    tap(down.scrollView!.GetItemNode(index)!);
  };
  // Entry 'c' refuses: nothing is announced, the header keeps 'b' and the list stays open. That is
  // why the next tap needs no `choose`.
  await choose(2);
  expect([told, header(), down.svNode.active]).toEqual([[], 'b', true]);
  tap(down.scrollView!.GetItemNode(0)!);
  expect([told.splice(0), header(), down.svNode.active, down.clickNode!.node.active]).toEqual([
    ['a'],
    'a',
    false,
    false,
  ]);
  // Index 5 lies beyond the single entry, so nothing is announced.
  down.setTabList([entry('a')], 5);
  await pass(0.1);
  expect([told, header()]).toEqual([[], 'a']);
});

test('the attack mode says what it is now', async () => {
  const looked = vi.spyOn(Achieve6, 'finishAchieve').mockImplementation(() => {});
  const down = show(
    prefab(
      <node>
        <AttackMode />
      </node>,
    ),
    TabPKCom,
  );
  down.setTabList(PK_MODES.slice(0, 3), 0, true);
  await pass(0.1);
  tap(down.btn.node);
  await pass(0.1);
  tap(down.scrollView!.GetItemNode(2)!);
  expect([down.lab.string, tips.mock.calls, looked.mock.calls]).toEqual(['公会', [['已切换至公会模式']], [[123]]]);
  // The dead find the mode that they have marked, whatever they have tapped.
  vi.spyOn(App.acModel!, 'hp', 'get').mockReturnValueOnce(0);
  tap(down.btn.node);
  // The tap is turned down: the label stays and the list closes. On reopening, entry 2 must still
  // be the selected one.
  tap(down.scrollView!.GetItemNode(0)!);
  expect([down.lab.string, down.svNode.active]).toEqual(['公会', false]);
  tap(down.btn.node);
  expect(down.scrollView!.GetSingleSelectedIndex()).toBe(2);
});

test('a range keeps its ends in order, and a missing end counts as the extreme', async () => {
  const range = show(
    prefab(
      <node>
        <RangePicker />
      </node>,
    ),
    RangeSelector,
  );
  const told: unknown[] = [];
  range.onSelect = (...ends) => told.push(ends);
  const values = [40, 10, 30, 20];
  // The values come unsorted. -1 means no end: [20, -1] reaches up to 40. 15 isn't among the
  // values, so it counts as missing and becomes 10. Ends in the wrong order give [-1, -1], as does
  // having neither.
  const cases: [lower: number, upper: number, range: number[]][] = [
    [20, -1, [20, 40]],
    [-1, 20, [10, 20]],
    [30, 10, [-1, -1]],
    [15, 30, [10, 30]],
    [-1, -1, [-1, -1]],
  ];
  for (const [lower, upper, expected] of cases) {
    range.init(values, lower, upper);
    expect(range.getSelectedData()).toEqual(expected);
  }
  range.init(values, 20, 30);
  tap(range.rightBtn.node);
  await pass(0.5);
  // The right list offers only what isn't below the left end: 20, 30 and 40, so the fourth lookup
  // finds nothing. Tapping the first makes both ends 20, which is allowed, and closes the list.
  const offered = [0, 1, 2, 3].map((i) => range.rightList.GetItemNode(i));
  expect(offered.filter(Boolean).length).toBe(3);
  tap(offered[0]!);
  expect([told, range.getRange(), range.rightNode.active]).toEqual([[[20, 20]], { left: 20, right: 20 }, false]);
});
