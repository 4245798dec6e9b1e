/*
 * Drives the list widgets through live nodes under the interface layer: virtual lists, endless
 * pages, menus of two levels, a carousel, a ring and a list of friends. Most tests build a small
 * tree, hand data to the component in it and read back names, texts, marks or positions, with a
 * pause where cells or movement need time. The layer is emptied before each test, so nothing shown
 * earlier can be found by a later one. One block of elements is there for the type checker alone.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { List, Menu, Pages, Tabs } from '#kit';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { ViewId } from '../src/config/ViewConst';
import { Label } from '../src/engine/components/Label';
import { Component, type ComponentClass } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { instantiate, type Prefab, prefab, slots } from '../src/engine/prefab/prefab';
import { VirtualViewList } from '../src/framework/game/VirtualList/VirtualViewList';
import { Logger } from '../src/framework/log/Logger';
import { ItemBase } from '../src/game/component/base/ItemBase';
import { CarouselView } from '../src/game/component/lists/CarouselView';
import { DiagonalLayout } from '../src/game/component/lists/DiagonalLayout';
import { ExpandableList } from '../src/game/component/lists/ExpandableList/ExpandableList';
import { ExpandState } from '../src/game/component/lists/ExpandableList/ExpandableListTypes';
import { PageViewEx } from '../src/game/component/lists/PageViewEx';
import type { ResSprite } from '../src/game/component/pictures/ResSprite';
import { EXAMPLE_PEOPLE } from '../src/game/modules/commonComp/examples';
import { receiveFriends } from '../src/game/modules/friend/model/receiveFriends';
import { FriendAddPage } from '../src/game/modules/friend/view/pages';
import { boot, open, pass, tap } from './boot';

const { Expanded, Collapsed } = ExpandState;

beforeAll(async () => {
  Logger.setTags(0);
  await boot();
});
beforeEach(() => App.gameScene!.UILayer.destroyChildren());

/**
 * Adds the tree to the layer first and then looks the component up in it. The `!` only quiets the
 * type checker: a tree without such a component fails at the first use of the result.
 */
function show<T extends Component>(piece: Prefab, type: ComponentClass<T>): T {
  return App.gameScene!.UILayer.addChild(instantiate(piece)).getComponentInChildren(type)!;
}

class Line extends ItemBase<string> {
  override UpdateItem(text: string, index?: number): void {
    super.UpdateItem(text, index);
    // The node takes the text as its name, so a test can tell which record a cell shows without
    // having a label in it.
    this.node.name = text;
  }
}
const line = prefab(
  <node size={[200, 30]}>
    <Line />
  </node>,
  Line,
);

test('a cell is a class, its prefab, and a record for each row', async () => {
  const list = show(
    prefab(
      <node>
        <List size={[200, 100]} cell={line} thumb />
      </node>,
    ),
    VirtualViewList<string>,
  );
  list.ShowData(['a', 'b']);
  // The list gets time to make its cells before they are asked for.
  await pass(0.2);
  expect([0, 1].map((i) => list.GetItemNode(i)!.name)).toEqual(['a', 'b']);
  const turning = prefab(
    <node>
      <Pages size={[200, 100]} page={line} />
    </node>,
  );
  const pages = show(turning, PageViewEx<string>);
  pages.setData(['a', 'b']);
  // Two records give four pages: a copy of the last in front and a copy of the first behind, so
  // that a turn past either end has something to show.
  expect(pages.pageView!.pages.map(({ name }) => name)).toEqual(['b', 'a', 'b', 'a']);
  // The class given as second argument must be in the tree; if it is not, the error names it.
  expect(() => prefab(<node />, Line)).toThrow('Line');
});

/**
 * The fields matter for their types alone: numbers in one, records with a sum in the other, while
 * `line` draws strings.
 */
class Sums extends Component {
  rows!: VirtualViewList<number>;
  pages!: PageViewEx<{ readonly sum: number }>;
}
const $ = slots(Sums);
/** Never called: `tsc` fails if one of these compiles. */
export const mistakes = () => [
  // @ts-expect-error cells that draw texts, in a list of numbers
  <List size={[200, 100]} cell={line} slot={$.rows} />,
  // @ts-expect-error a prefab that draws nothing
  <List size={[200, 100]} cell={prefab(<node />)} slot={$.rows} />,
  // @ts-expect-error cells that draw texts, as the pages of sums
  <Pages size={[200, 100]} page={line} slot={$.pages} />,
  // @ts-expect-error and as the rows of a menu
  <Menu size={[200, 100]} child={line} />,
  // @ts-expect-error and as tabs
  <Tabs tab={line} />,
];

// A menu of two levels

const [A, B, C] = [
  { text: 'A', children: [{ text: 'a0' }, { text: 'a1' }, { text: 'a2' }] },
  { text: 'B', children: [{ text: 'b0' }, { text: 'b1' }] },
  { text: 'C' },
];

/**
 * Builds a menu and returns it with helpers that share one log of what its callbacks were told.
 */
function menuOf() {
  const menu = show(
    prefab(
      <node>
        <Menu size={[200, 600]} />
      </node>,
    ),
    ExpandableList,
  );
  // Both callbacks write here, so the order of the entries is the order in which they were called.
  const told: unknown[][] = [];
  menu.onExpandStateChanged = (group, index, state, childIndex, child) =>
    told.push([group.text, index, state, childIndex, child?.text]);
  menu.onChildItemClick = (child, childIndex) => told.push([child.text, childIndex]);
  const list = menu.scrollView!;
  // A row may have no node at the moment, for which the list gives null; such rows are left out.
  const cells = (): Node[] =>
    Array.from({ length: list.GetTotalItemCount() }, (_, i) => list.GetItemNode(i)).filter((cell) => cell !== null);
  const textOf = (cell: Node): string => cell.getComponentInChildren(Label)!.string;
  return {
    menu,
    rows: (): string => cells().map(textOf).join(' '),
    /** Those that look chosen. */
    lit: (): string =>
      cells()
        .filter((cell) => cell.find('selected')!.active)
        .map(textOf)
        .join(' '),
    // The bare `tap` in the body is the imported one, since a property name makes no binding.
    // `splice(0)` returns the log and empties it, so a result also holds whatever was told since
    // the last tap.
    tap: (text: string): unknown[][] => {
      tap(cells().find((cell) => textOf(cell) === text)!);
      return told.splice(0);
    },
  };
}

test('an accordion has one open group, which keeps its chosen child', () => {
  const { menu, rows, lit, tap } = menuOf();
  menu.setData([A, B, C]);
  expect(rows()).toBe('A B C');
  // A group that opens for the first time chooses its first child by itself, without a click being
  // told.
  expect(tap('A')).toEqual([['A', 0, Expanded, 0, 'a0']]);
  expect([rows(), lit()]).toEqual(['A a0 a1 a2 B C', 'A a0']);
  // A tap on a child is told twice: first as a click, then as the state of its group with the new
  // choice.
  expect(tap('a2')).toEqual([
    ['a2', 2],
    ['A', 0, Expanded, 2, 'a2'],
  ]);
  expect(lit()).toBe('A a2');
  expect(tap('B')).toEqual([['B', 1, Expanded, 0, 'b0']]);
  expect(rows()).toBe('A B b0 b1 C');
  // A second tap on the open group folds its rows away, while the listener hears the same as at
  // the opening.
  expect(tap('B')).toEqual([['B', 1, Expanded, 0, 'b0']]);
  expect([rows(), lit()]).toEqual(['A B C', '']);
  // A group without children reports index -1 and no child, and it does not look chosen.
  expect(tap('C')).toEqual([['C', 2, Collapsed, -1, undefined]]);
  expect(lit()).toBe('');
  tap('A');
  // A was closed when B opened, yet it still remembers the third child.
  expect(lit()).toBe('A a2');
  // In an accordion this leaves the open group open.
  menu.collapseAll();
  expect(menu.getGroupState(0)).toBe(Expanded);
});

test('several groups can be open if the screen wants it', () => {
  const { menu, rows, tap } = menuOf();
  menu.setData([A, B, C], { opened: [0], isAccordion: false });
  tap('B');
  // A stands in row 0 and its three children in rows 1 to 3, so B is drawn in row 4.
  expect([rows(), menu.getGroupRenderIndex(1), menu.getExpandedChildCount(0)]).toEqual(['A a0 a1 a2 B b0 b1 C', 4, 3]);
  expect(tap('A')).toEqual([['A', 0, Collapsed, 0, 'a0']]);
  menu.expandAll();
  // All groups were open before. The new data has to replace them wholly, with one group and one
  // child left.
  menu.setData([{ text: 'A', children: [{ text: 'only' }] }], { opened: [0] });
  expect([rows(), tap('only')[1]]).toEqual(['A only', ['A', 0, Expanded, 0, 'only']]);
  // Null is taken as an empty menu.
  menu.setData(null);
  expect(rows()).toBe('');
});

// Things that turn

const page = prefab(
  <node>
    <node>
      <Label />
    </node>
  </node>,
);

test('pages go round without an end, by themselves and under the finger', async () => {
  const pages = show(
    prefab(
      <node>
        <Pages size={[100, 50]} page={page} settings={{ autoPlayInterval: 1 }} />
      </node>,
    ),
    PageViewEx<string>,
  );
  // The second child of a mark is the part that is active for the current page.
  const marks = (): number => pages.indicatorContainer!.children.findIndex((mark) => mark.children[1]!.active);
  pages.setData(['a', 'b', 'c']);
  const seen: unknown[] = [];
  // The readings come at about 0, 1.4, 2.8, 4.2 and 5.6 seconds, with one turn between neighbours.
  // Turns exactly one second apart would be one ahead by 4.2, so the pause of 1.4 has to fit the
  // interval and the movement together.
  for (let i = 0; i < 5; i++) {
    seen.push(`${pages.getCurrentData()}${marks()}`);
    await pass(1.4);
  }
  expect(seen).toEqual(['a0', 'b1', 'c2', 'a0', 'b1']);
  pages.stopAutoPlay();
  pages.scrollToPage(0, 0);
  // The inner view counts the copies too: c a b c a. Its page 0 is the copy of the last record, so
  // once it has come to rest the view must have moved on to the real one, page 3, with mark 2 lit.
  pages.pageView!.scrollToPage(0);
  await pass(0.4);
  expect([pages.getCurrentData(), pages.pageView!.currentPage, marks()]).toEqual(['c', 3, 2]);
  pages.setData(['x']);
  // A single record still gets its two copies, and stays the current one however long it runs.
  await pass(3);
  expect([pages.getCurrentData(), pages.pageView!.pages.length]).toEqual(['x', 3]);
});

test('drifting pictures come back at the other end', async () => {
  const view = App.gameScene!.UILayer.addChild(new Node());
  const carousel = new CarouselView();
  const clear = vi.fn();
  carousel.sprites = [0, 1, 2].map((i) => {
    const node = view.addChild(new Node());
    node.setSize(200, 100);
    node.x = i * 200;
    return { node, clear, setSpriteFrame: vi.fn() } as unknown as ResSprite;
  });
  view.join(carousel);
  carousel.initStart(['a', 'b', 'c']);
  await pass(1.55);
  // Everything has drifted about 210 to the left. The first picture would be at -210; moved on by
  // the three widths, 600, it is at 390 and now stands last in `sprites`. Dividing by ten before
  // rounding leaves room for small differences in time.
  expect(carousel.sprites.map(({ node }) => Math.round(node.x / 10))).toEqual([-1, 19, 39]);
  expect(carousel.sprites[2]!.node).toBe(view.children[0]);
  // Stopping hides the view and puts the pictures back at their starting places.
  carousel.stop();
  expect([view.active, carousel.sprites.map(({ node }) => node.x)]).toEqual([false, [0, 200, 400]]);
});

test('what rides in front of a ring is larger and above the rest', () => {
  const ring = App.gameScene!.UILayer.addChild(new Node());
  for (let i = 0; i < 4; i++) ring.addChild(new Node(`${i * 90}`));
  const layout = new DiagonalLayout();
  // Set before the layout joins the ring, so that it does not turn and the angles stay as the
  // names tell them.
  layout.autoRotate = false;
  ring.join(layout);
  // What comes later is drawn above. The children keep their own order; only `drawOrder` is
  // sorted, from the back at 90 to the front at 270.
  expect(ring.drawOrder.map(({ name }) => name)).toEqual(['90', '0', '180', '270']);
  const [back, front] = [ring.children[1]!, ring.children[3]!];
  expect([back.scale < 0.85, front.scale > 0.95, back.opacity < front.opacity]).toEqual([true, true, true]);
});

test('a window that looks for friends shows what it has found itself, and nothing of an earlier one', async () => {
  // Nothing goes out to a server; the answer is handed in below instead.
  vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation(() => {});
  const friends = receiveFriends() as Required<ReturnType<typeof receiveFriends>>;
  const list = EXAMPLE_PEOPLE.slice(0, 2).map((basic) => ({ basic, sid: 1 }));
  const openPage = (): Promise<FriendAddPage> => open(ViewId.FRIEND_MAIN_VIEW, { selectIdx: 2 }, FriendAddPage);
  const first = await openPage();
  friends.s_search_result_3({ list });
  expect(first.list.GetTotalItemCount()).toBe(2);
  const next = await openPage();
  // The second window hears the general update but has not searched itself, so the two people
  // found by the first must not appear in it.
  App.EventManager.emit(GameEvent.FRIEND_LIST_UPDATE);
  await pass(0.1);
  expect(next.list.GetTotalItemCount()).toBe(0);
  App.ViewManager.closeByUri(ViewId.FRIEND_MAIN_VIEW);
});
