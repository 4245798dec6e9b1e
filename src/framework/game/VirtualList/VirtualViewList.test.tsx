/*
 * Drives a virtual list and its scroll view on the stage, stepping frames by hand, and checks what
 * a player would see and what the list reports. `listOf` builds a list and lets it settle, `run`
 * moves the clock, `tap` sends touches, and `seen` reads back the names of the cells in view.
 * Edits usually change the `names` array first and then tell the list, which has to end up in step
 * with it. The stage and the console spy start fresh for each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ScrollView } from '../../../engine/components/ScrollView';
import { Component } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { toWorld } from '../../../engine/node/space';
import { prefab } from '../../../engine/prefab/prefab';
import { CellStore } from './CellStore';
import {
  GridCenterMode,
  HorizontalAlignment,
  HorizontalRenderDirection,
  ItemAnimPlayMode,
  ItemAppearAnimType,
  type ListCell,
  ScrollDirection,
  SelectionMode,
  VerticalAlignment,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';
import { VirtualViewList } from './VirtualViewList';

const { GRID, HORIZONTAL } = ViewLayoutType;

/**
 * Keeps its record in `mData`, which `seen` and the tests read to tell which item a cell shows.
 * `isSelected` holds what the list last told the cell.
 */
class Row extends Component implements ListCell<string> {
  mData = '';
  isSelected = false;
  bound = 0;

  UpdateItem(name: string): void {
    this.mData = name;
    this.bound++;
  }
  SetSelected(selected: boolean): void {
    this.isSelected = selected;
  }
}

/**
 * With the gap of 10 a row takes up 50, so four fit the view, and item n begins at offset 50 × n.
 */
const row = prefab(
  <node size={[100, 40]}>
    <Row />
  </node>,
);

const namesOf = (count: number): string[] => Array.from({ length: count }, (_, i) => `item ${i}`);

/** A list of rows of 40, 10 apart, in a view of 200 × 200. */
function listOf(count: number, settings: Partial<VirtualViewList<string>> = {}) {
  const node = stage.root.addChild(new Node('list'));
  node.setPosition(500, 400);
  const view = node.addChild(new Node('view'));
  for (const each of [node, view]) each.setSize(200, 200);
  const scroll = new ScrollView();
  scroll.content = view.addChild(new Node('content'));
  const list = Object.assign(new VirtualViewList<string>(), { scrollView: scroll, cell: row }, settings);
  node.join(scroll);
  node.join(list);
  // The list reads from this very array, so a test that splices it has changed the records before
  // the list hears of it.
  const names = namesOf(count);
  list.ShowData(names);
  // Thirty frames, enough for a reload that binds its cells over several frames.
  run(0.5);
  return { list, scroll, names, content: scroll.content };
}

function run(seconds: number): void {
  for (let i = 0; i < Math.round(seconds * 60); i++) stage.step(1 / 60);
}

const rowAt = (list: VirtualViewList<string>, index: number): Row => list.GetItemNode(index)!.getComponent(Row)!;
/** What the player sees, from top to bottom and from left to right. */
function seen(list: VirtualViewList<string>): string[] {
  const { x, y } = toWorld(list.node, { x: 0, y: 0 });
  const cells = list.getScrollViewContentNode()!.children.map((cell) => ({
    ...toWorld(cell, { x: 0, y: 0 }),
    name: cell.getComponent(Row)!.mData.replace('item ', ''),
  }));
  // Cells in the buffer hang in the content too, so those whose centre is outside the view are
  // dropped. Unscrolled, the centres lie at 80, 30, -20, -70 and -120 from the middle, which
  // leaves four. The order of children says nothing about places, hence the sorting.
  return cells
    .filter((cell) => Math.abs(cell.x - x) < 100 && Math.abs(cell.y - y) < 100)
    .sort((a, b) => b.y - a.y || a.x - b.x)
    .map(({ name }) => name);
}

function tap(list: VirtualViewList<string>, index: number, way = 0): void {
  // The place is read before the touch begins. `way` drags the finger sideways by that much before
  // it lifts.
  const { x, y } = toWorld(list.GetItemNode(index)!, { x: 0, y: 0 });
  stage.touches.send('start', 1, x, y);
  if (way) stage.touches.send('move', 1, x + way, y);
  stage.touches.send('end', 1, x + way, y);
}

const errors = vi.spyOn(console, 'error');
// The reset also drops an implementation that a test gave the spy, so silenced errors in one test
// don't hide those of the next.
beforeEach(() => {
  stage.clear();
  errors.mockReset();
});

test('ten thousand rows need as many cells as are in view, wherever it scrolls', () => {
  const { list, scroll, content } = listOf(10_000);
  // 10,000 rows of 50 each: the gap after the last row counts too.
  expect(content.height).toBe(500_000);
  expect(seen(list)).toEqual(['0', '1', '2', '3']);
  // Gathers every node that hangs in the content at the end of a frame. Its final size shows
  // whether cells are used again, which the number of children at one moment couldn't.
  const cells = new Set(content.children);
  scroll.scrollTo({ y: 250_000 }, 1);
  for (let i = 0; i < 90; i++) {
    stage.step(1 / 60);
    for (const cell of content.children) cells.add(cell);
    // Checked in mid-flight, because a fast scroll must not leave the view empty until it ends.
    expect(seen(list).length).toBeGreaterThan(2);
  }
  expect(seen(list)).toEqual(['5000', '5001', '5002', '5003']);
  scroll.scrollTo({ y: 5 }); // without an end of scrolling
  run(0.1);
  expect(seen(list)).toEqual(['0', '1', '2', '3']);
  list.ScrollToBottom(0);
  // The furthest offset is 500,000 - 200 = 499,800, and 499,800 / 50 makes 9996 the first row in
  // view.
  expect(seen(list)).toEqual(['9996', '9997', '9998', '9999']);
  expect(cells.size).toBeLessThan(20);
});

const down = ['0', '1', '2', '3'];
// Names are listed by rows of the screen, from the left. So a list from the bottom reads 3 to 0,
// and the grid that scrolls sideways reads 0, 2, 1, 3, because it fills a column before it begins
// the next. Sideways, an item takes 110, so the third centre lies at 270, beyond the view of 200.
test.each<[string, number, Partial<VirtualViewList<string>>, string[], string[]]>([
  ['from the bottom', 100, { verticalRenderDirection: VerticalRenderDirection.BOTTOM_TO_TOP }, down.toReversed(), []],
  ['sideways', 100, { layoutType: HORIZONTAL }, ['0', '1'], []],
  [
    'from the right',
    100,
    { layoutType: HORIZONTAL, horizontalRenderDirection: HorizontalRenderDirection.RIGHT_TO_LEFT },
    ['1', '0'],
    [],
  ],
  ['with a wide margin', 100, { paddingTop: 400 }, [], []],
  ['grid', 100, { layoutType: GRID, girdVertColsSpacing: -20 }, ['0', '1', '2', '3', '4', '5', '6', '7'], []],
  ['columns', 100, { layoutType: GRID, scrollDirection: ScrollDirection.HORIZONTAL }, ['0', '2', '1', '3'], []],
])('%s: begins and ends where it should', (_, count, settings, first) => {
  const { list } = listOf(count, settings);
  expect(seen(list)).toEqual(first);
  list.ScrollToBottom(0);
  const last = seen(list);
  expect(last).toContain(`${count - 1}`);
  // The end must fill the view at least as well as the beginning. With the wide margin nothing is
  // in view at first, and the check for the last item does the work.
  expect(last.length).toBeGreaterThanOrEqual(first.length);
  list.ScrollToIndex(50);
  run(0.4);
  expect(seen(list)).toContain('50');
});

// Places are cell centres, measured from the edge where the content begins. A list counts the gap
// after its last item: two rows take 100 of 200, so the first centre lies at 50 + 20 = 70. At the
// bottom, one row lies at 150 + 20 = 170. A grid doesn't count that gap: two lines take 90, so the
// first lies at 55 + 20 = 75.
test.each<[string, number, Partial<VirtualViewList<string>>, [number, number][]]>([
  [
    'a short list in the middle',
    2,
    { verticalAlignment: VerticalAlignment.CENTER },
    [
      [0, -70],
      [0, -120],
    ],
  ],
  ['at the bottom', 1, { verticalAlignment: VerticalAlignment.BOTTOM }, [[0, -170]]],
  [
    'from the bottom, but at the top',
    1,
    { verticalRenderDirection: VerticalRenderDirection.BOTTOM_TO_TOP, verticalAlignment: VerticalAlignment.TOP },
    [[0, 170]],
  ],
  ['to the right', 1, { layoutType: HORIZONTAL, horizontalAlignment: HorizontalAlignment.RIGHT }, [[140, 0]]],
  [
    'a short last line in the middle',
    4,
    { layoutType: GRID, cols: 3, gridCenterAlignment: GridCenterMode.ITEM },
    [
      [-110, -75],
      [0, -75],
      [110, -75],
      [0, -125],
    ],
  ],
  [
    'a single short line in the middle',
    2,
    { layoutType: GRID, cols: 3, gridCenterAlignment: GridCenterMode.CONTAINER },
    [
      [-55, -100],
      [55, -100],
    ],
  ],
])('%s', (_, count, settings, places) => {
  const { list } = listOf(count, settings);
  expect(places.map((_, i) => [list.GetItemNode(i)!.x, list.GetItemNode(i)!.y])).toEqual(places);
});

// A fifth of the four or five rows in view rounds up to one cell a frame, which gives the counts
// 1, 2, 3, 4.
test('a reload binds a few cells a frame and says when they stand', () => {
  const { list, names } = listOf(100, { cacheRatio: 1 });
  const onLoadFinished = vi.fn();
  list.SetCallbacks({ onLoadFinished });
  list.ShowData(names);
  const counts: number[] = [];
  for (let i = 0; i < 6; i++) {
    stage.step(1 / 60);
    counts.push(list.GetVisibleItems().size);
    // Checked after each step, so that the callback comes neither before the tenth cell is bound
    // nor a second time.
    expect(onLoadFinished).toHaveBeenCalledTimes(counts.at(-1) === 10 ? 1 : 0);
  }
  expect(counts.slice(0, 4)).toEqual([1, 2, 3, 4]);
  run(0.3);
  expect(onLoadFinished).toHaveBeenCalledTimes(1);
  list.ReloadData(
    names.map(() => ''),
    [],
    { frameLoading: false },
  );
  // No frame has passed since the call: without `frameLoading` all cells are bound within it.
  expect(list.GetVisibleItems().size).toBe(10);
});

test('a row that fails is reported, and the others are shown', () => {
  errors.mockImplementation(() => {});
  const { list } = listOf(4);
  list.SetCallbacks({
    onItemUpdate: (_, index) => {
      if (index === 1) throw new Error('broken');
    },
  });
  list.Refresh();
  // Row 1 keeps the name it was given before the hook threw. Rows 2 and 3 come after it and must
  // still be updated, and the one failure is reported once.
  expect([seen(list), errors.mock.calls.length]).toEqual([['0', '1', '2', '3'], 1]);
});

// Single items

test('insertions and removals keep each cell with its item', () => {
  const { list, names } = listOf(100, { selectionMode: SelectionMode.SINGLE });
  list.SetItemSelected(2, true);
  const third = list.GetItemNode(2)!;
  names.unshift('new');
  list.InsertItemAt(0);
  // The same node, not just the same name: the cell is renumbered from 2 to 3, and the selection
  // moves along with it.
  expect(list.GetItemNode(3)).toBe(third);
  expect(third.__virtual_list_index__).toBe(3);
  expect([list.GetSingleSelectedIndex(), list.GetSingleSelectedData]).toEqual([3, 'item 2']);
  expect(seen(list)).toEqual(['new', '0', '1', '2']);

  names.splice(1, 2);
  // Twice the same index, because the first removal moves the next item into its place. The
  // selected item goes from 3 to 2 to 1.
  list.RemoveItemAt(1);
  list.RemoveItemAt(1);
  expect(seen(list)).toEqual(['new', '2', '3', '4']);
  expect([list.GetSingleSelectedIndex(), rowAt(list, 1).isSelected, rowAt(list, 2).isSelected]).toEqual([
    1,
    true,
    false,
  ]);
  // Removes the selected item itself: its selection must go, and not pass to the item that takes
  // over index 1.
  list.RemoveItemAt(1);
  expect(list.GetSelectedIndices()).toEqual([]);

  expect(errors).not.toHaveBeenCalled();
  errors.mockImplementation(() => {});
  // With 98 items, an insertion may go up to index 98 and a removal up to 97. Both calls are one
  // too far and must change nothing but the error count.
  list.InsertItemAt(99);
  list.RemoveItemAt(98);
  expect(errors).toHaveBeenCalledTimes(2);
  expect(list.GetTotalItemCount()).toBe(98);
});

test('animated edits follow each other, and the list can be scrolled again after them', () => {
  const { list, names, scroll } = listOf(6);
  names.splice(1, 1);
  list.RemoveItemAt(1, true);
  names.splice(0, 1);
  list.RemoveItemAt(0, true);
  names.push('last');
  list.InsertItemAt(4, '', true);
  run(0.1);
  // Edits wait for each other: after 0.1 seconds item 1 is shrinking, while item 0, the next to
  // go, still has its full size. Scrolling is off in the meantime.
  expect([list.GetItemNode(1)!.scaleY < 1, list.GetItemNode(0)!.scaleY, scroll.enabled]).toEqual([true, 1, false]);
  run(0.3);
  // The first removal is done, which makes 6 into 5, and the second is under way.
  expect([list.GetTotalItemCount(), list.GetItemNode(0)!.scaleY < 1]).toEqual([5, true]);
  run(1);
  expect([...list.GetVisibleItems().keys()].map((i) => rowAt(list, i).mData)).toEqual(names);
  expect([seen(list), scroll.enabled]).toEqual([['2', '3', '4', '5'], true]);
  // A cell that shrank for its removal may be used again, and must not bring the small scale with
  // it.
  for (const cell of list.GetVisibleItems().values()) expect([cell.scaleX, cell.scaleY]).toEqual([1, 1]);
});

test('whoever works with a list in the middle of an animation finds it in step with the records', () => {
  const { list, names } = listOf(5, { selectionMode: SelectionMode.SINGLE });
  const clicks = vi.fn();
  list.itemClickEvents = [(_, ...values) => clicks(...values)];
  names.splice(0, 1);
  list.RemoveItemAt(0, true);
  run(0.05);
  tap(list, 2);
  // The tap aims at the cell under index 2 while item 0 is still leaving. It is reported under
  // index 1, where the shortened records have that item.
  expect(clicks).toHaveBeenCalledWith(1, false, 'item 2');
  names.splice(0, 1);
  list.RemoveItemAt(0, true);
  names.push('a', 'b');
  list.InsertItemAt(3, '', true);
  // An edit without animation can't wait for those before it: they are finished at once. That is
  // why the next line sees the final order without a single step.
  list.InsertItemAt(4);
  expect(seen(list)).toEqual(['2', '3', '4', 'a']);
  // The tap selected item 2 at index 1, and the second removal moved it to 0.
  expect(list.GetSingleSelectedIndex()).toBe(0);
});

// Pairs each of seven kinds of work with each of six ways to end it, 42 in all. Whatever is still
// planned, be it a tween, an edit or a batch of cells, must not touch the list afterwards.
test('a list that is emptied, filled again or ended while something is under way forgets that', () => {
  const ends: ((made: ReturnType<typeof listOf>) => void)[] = [
    ({ list }) => list.ShowData([]),
    ({ list }) => list.Clear(),
    ({ list }) => list.ShowData(['x']),
    ({ list }) => list.UpdateData(['x']),
    ({ list }) => list.node.destroy(),
    ({ list }) => list.destroy(),
  ];
  const works: ((made: ReturnType<typeof listOf>) => void)[] = [
    ({ list }) => list.RemoveItemAt(1, true),
    ({ list }) => list.InsertItemAt(1, '', true),
    ({ list, names }) => list.ShowData(names),
    ({ list }) => list.ScrollToBottom(1),
    ({ scroll }) => scroll.scrollTo({ y: 2000 }, 1),
    ({ list }) => {
      list.layoutType = GRID;
      list.UpdateGridCols(3, true, 1, 300);
    },
    ({ list }) => list.SetItemAppearAnimation({ type: ItemAppearAnimType.SlideUpFadeIn, duration: 5 }),
  ];
  for (const work of works) {
    for (const end of ends) {
      const made = listOf(50);
      const { list, scroll, content } = made;
      list.SetDefaultSelectedIndex(0);
      work(made);
      // Puts an animated removal on top of the work, so that edits may be queued as well when the
      // end comes.
      list.RemoveItemAt(0, true);
      run(0.05);
      end(made);
      run(2);
      // A destroyed list has to leave no cells behind, even when its node and content live on.
      const left = list.isValid ? list.GetTotalItemCount() : 0;
      const cells = content.children.filter(({ isValid }) => isValid);
      expect([cells.length, list.GetVisibleItems().size]).toEqual([left, left]);
      if (!list.node.isValid) continue;
      // Animated edits turn scrolling off. Cut short, they must still turn it on again.
      expect(scroll.enabled).toBe(true);
      if (!list.isValid) continue;
      expect(seen(list)).toEqual(left ? ['x'] : []);
      // Shows that the list still works after the interruption, not merely that it is quiet.
      list.ShowData(namesOf(9));
      run(0.5);
      expect(seen(list)).toContain('0');
      stage.clear();
    }
  }
  expect(errors).not.toHaveBeenCalled();
});

test('records can change under the cells: other kinds, other numbers, the same place', () => {
  const { list, scroll } = listOf(50, { verticalAlignment: VerticalAlignment.CENTER });
  const wide = prefab(
    <node name="wide" size={[100, 90]}>
      <Row />
    </node>,
    Row,
  );
  list.RegisterTemplate('wide', wide);
  scroll.scrollTo({ y: 100 });
  const kept = list.GetItemNode(3)!;
  list.UpdateData(
    namesOf(40),
    namesOf(40).map((_, i) => (i === 2 ? 'wide' : '')),
  );
  // Item 2 changes its template and so gets another cell, while item 3 keeps its own. The scroll
  // offset survives.
  expect([list.GetItemNode(3), list.GetItemNode(2)!.name, scroll.offset.y]).toEqual([kept, 'wide', 100]);
  // Half of the wide row, the gap, and half of a usual row: 45 + 10 + 20.
  expect(kept.y).toBe(list.GetItemNode(2)!.y - 45 - 10 - 20);
  list.UpdateData(['a', 'b']);
  expect([list.GetItemNode(0)!.y, list.GetItemNode(1)!.y]).toEqual([-70, -120]);
  // Two rows are shorter than the view, so the old offset of 100 has nothing left to scroll.
  expect(scroll.offset.y).toBe(0);
});

test('something else begins at the top, the same things stay where they are', () => {
  const { list, scroll, content } = listOf(100, { selectionMode: SelectionMode.SINGLE });
  const onItemUpdate = vi.fn();
  list.SetCallbacks({ onItemUpdate });
  // Returns the offset right after the call. `namesOf` makes a new array each time, so it is `of`
  // that tells the list whether these are the same things.
  const show = (count: number, of?: unknown): number => {
    scroll.scrollTo({ y: 1000 });
    list.SetItemSelected(20, true);
    onItemUpdate.mockClear();
    list.ShowData(namesOf(count), { of });
    return scroll.offset.y;
  };
  expect(show(100)).toBe(0);
  expect([onItemUpdate.mock.calls.length, list.GetSingleSelectedIndex()]).toEqual([0, -1]); // a few each frame
  stage.step(1 / 60);
  expect(content.children).toHaveLength(1);
  run(0.5);
  expect(seen(list)).toEqual(['0', '1', '2', '3']);
  // The place is kept when `of` equals that of the call just before, even if the count changes
  // from 100 to 90. Without `of` it goes to the top, and so does the next call, which has nothing
  // to match.
  expect([show(100, 'a'), show(90, 'a'), show(90, 'b'), show(90, 'b'), show(90), show(90, 'b')]).toEqual([
    0, 1000, 0, 1000, 0, 0,
  ]);
  expect([show(90, 'b'), list.GetSingleSelectedIndex(), seen(list)[0]]).toEqual([1000, 20, '20']);
  scroll.scrollTo({ y: 4000 }, 1);
  run(0.1);
  // Comes in the middle of a scroll to 4000. The rest of that scroll must not carry the new
  // records away from the top.
  list.ShowData(namesOf(90));
  run(1);
  expect(scroll.offset.y).toBe(0);
});

test('cells of a store wait for the next list, which alone hears of their taps', () => {
  const open = () => {
    const click = vi.fn();
    const { list, names } = listOf(3, { itemClickEvents: [click] });
    // Replaces the plain template, so the cells looked at below come from the store of `row`,
    // which both lists share.
    list.RegisterTemplate('default', CellStore.of(row), true);
    list.ShowData(names);
    run(0.5);
    return { list, click, cells: [0, 1, 2].map((index) => list.GetItemNode(index)!) };
  };
  const first = open();
  first.list.node.destroy();
  const second = open();
  // Same nodes in the same order: the first cell given back would otherwise turn up under another
  // index.
  expect(second.cells.map(({ uuid }) => uuid)).toEqual(first.cells.map(({ uuid }) => uuid));
  tap(second.list, 1);
  // The first list must have taken its listeners off the cells, or it would hear this tap too.
  expect([first.click, second.click].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  expect(seen(second.list)).toEqual(['0', '1', '2']);

  stage.run(new Node('scene'));
  expect(second.cells.every(({ isValid }) => isValid)).toBe(true); // of an open list they are its own
  second.list.node.destroy();
  // After the change of scene the cells aren't kept for a further list. One ended cell is enough
  // to make this false.
  expect(second.cells.every(({ isValid }) => isValid)).toBe(false);
});

test('a grid grows with its view and stays where it was scrolled', () => {
  const { list, scroll, content } = listOf(100, { layoutType: GRID, cols: 1 });
  list.ScrollToBottom(0);
  list.UpdateGridColsWithDirection(1, 4, true, 0.5, 112, 460);
  const left = toWorld(list.view, { x: 0, y: 0 }).x;
  run(0.25);
  expect(list.mViewSize.width).toBeGreaterThan(200);
  expect(list.mViewSize.width).toBeLessThan(460);
  run(0.5);
  // Four columns with three gaps: (460 - 30) / 4 = 107.5. A hundred items make 25 lines, and 25 ×
  // 50 - 10 = 1240.
  expect([list.mViewSize.width, list.GetItemNode(99)!.width, content.height]).toEqual([460, 107.5, 1240]);
  expect(toWorld(list.view, { x: 0, y: 0 }).x).toBe(left);
  // 1240 - 200 = 1040, the end of the shorter content: the grid was at its bottom and still is.
  expect(scroll.offset.y).toBe(1040);
  list.UpdateGridColsWithDirection(4, 1, false, 0, 460, 112);
  // With a duration of 0 everything holds at once, without a step. The single column takes the
  // whole width of 112.
  expect([list.cols, list.mViewSize.width, list.GetItemNode(99)!.width]).toEqual([1, 112, 112]);
});

// Selection

test('taps tell of the item and then select it', () => {
  const { list } = listOf(20, { selectionMode: SelectionMode.SINGLE });
  const told: unknown[][] = [];
  list.itemClickEvents = [(_, ...values) => told.push(['click', ...values])];
  list.selectionChangeEvents = [(...values) => told.push(values)];
  // Takes out what was told so far, so each check sees the events of its own action, in their
  // order.
  const log = (action: () => void): unknown[][] => {
    action();
    return told.splice(0);
  };
  expect(log(() => tap(list, 1))).toEqual([
    ['click', 1, false, 'item 1'],
    [1, true],
  ]);
  // The click carries the selection as it was before the tap. A second tap changes nothing as long
  // as `allowSingleToggle` is off, so no change is told.
  expect(log(() => tap(list, 1))).toEqual([['click', 1, true, 'item 1']]);
  // A finger may wander 30 and still tap, but not 31. Both ends lie on the cell, which reaches 50
  // to each side, so it is the distance that counts. The old selection ends before the new one
  // begins.
  expect(log(() => tap(list, 3, 30))).toEqual([
    ['click', 3, false, 'item 3'],
    [1, false],
    [3, true],
  ]);
  expect(log(() => tap(list, 1, 31))).toEqual([]);
  list.allowSingleToggle = true;
  expect(log(() => tap(list, 3)).slice(1)).toEqual([[3, false]]);

  list.selectionMode = SelectionMode.MULTIPLE;
  expect(log(() => [5, 2].map((i) => list.SetItemSelected(i, true)))).toEqual([
    [5, true],
    [2, true],
  ]);
  expect(rowAt(list, 2).isSelected).toBe(true);
  // Cleared in the order of selecting, 5 before 2, not by index.
  expect(log(() => list.ClearAllSelection())).toEqual([
    [5, false],
    [2, false],
  ]);
  expect(rowAt(list, 2).isSelected).toBe(false);

  list.selectionMode = SelectionMode.SINGLE;
  list.SetDefaultSelectedIndex(2);
  expect(log(() => list.ShowData(namesOf(3)))).toEqual([[2, true]]);
  // Two records have no index 2, so the default selects nothing. That the former selection is gone
  // isn't told either.
  expect(log(() => list.ShowData(namesOf(2)))).toEqual([]);
});

test('a finger on a cell that gets another item meanwhile taps nothing', () => {
  const { list } = listOf(20);
  const click = vi.fn();
  list.itemClickEvents = [click];
  const { x, y } = toWorld(list.GetItemNode(1)!, { x: 0, y: 0 });
  stage.touches.send('start', 1, x, y);
  list.ShowData(namesOf(3));
  run(0.3);
  // The finger lifts where it came down, but its cell was bound anew in between. Taking this for a
  // tap would pick an item that the player never touched.
  stage.touches.send('end', 1, x, y);
  expect(click).not.toHaveBeenCalled();
});

test('a tap on a list within a cell is left to that list', () => {
  const { list } = listOf(3);
  const inner = listOf(3);
  const cell = list.GetItemNode(0)!;
  // Moves the inner list into the middle of the outer cell, so one touch lies on a cell of both.
  cell.addChild(inner.list.node).setPosition(0, 0);
  run(0.1);
  const [outerClick, innerClick] = [vi.fn(), vi.fn()];
  list.itemClickEvents = [outerClick];
  inner.list.itemClickEvents = [innerClick];
  tap(inner.list, 0);
  expect([outerClick.mock.calls.length, innerClick.mock.calls.length]).toEqual([0, 1]);
});

test('cells appear one after the other, and once only if asked for', () => {
  const { list, names } = listOf(100);
  const opacities = (): number[] => [0, 1, 2].map((i) => Math.round(list.GetItemNode(i)!.opacity));
  const type = ItemAppearAnimType.FadeIn;
  list.SetItemAppearAnimation({ type, playMode: ItemAnimPlayMode.FirstTimeOnly, duration: 0.1, staggerDelay: 0.1 });
  list.ReloadData(
    names.map(() => ''),
    [],
    { frameLoading: false },
  );
  run(0.15);
  const [first, second, third] = opacities();
  // After 0.15 seconds the first cell has finished at 0.1, the second is halfway from 0.1 to 0.2,
  // and the third waits until 0.2. It is already at 0, because the start is set before the wait.
  expect([first, second! > 0 && second! < 255, third]).toEqual([255, true, 0]);
  list.ScrollToBottom(0); // in the middle of it
  list.ScrollToTop(0);
  // The half-faded cells were given back and got their full opacity again. Items 0 to 2 count as
  // having appeared, so they don't fade a second time.
  expect(opacities()).toEqual([255, 255, 255]);
});
