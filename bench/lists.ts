/*
 * Compares the game's virtual list with a minimal one in plain Pixi, once for opening and once for
 * scrolling, over the same ten thousand names. Both keep only about as many rows as fit the window
 * and fill them anew as the offset changes. The plain list is rendered from a container of its
 * own, the game's from the stage through the screen. Opening is measured first and cleared away
 * after each round, then one list of each kind stays to be scrolled.
 */
import { BitmapText, Container } from 'pixi.js';
import { Label } from '../src/engine/components/Label';
import { ScrollView } from '../src/engine/components/ScrollView';
import { Component } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import type { Screen } from '../src/engine/pixi/Screen';
import { VirtualViewList } from '../src/framework/game/VirtualList/VirtualViewList';
import { compare } from './measure';

const NAMES = Array.from({ length: 10_000 }, (_, i) => `生命${i}`);
/** Of a row, which has about as many nodes in the game. */
const LABELS = 8;
/**
 * With rows of 60 and gaps of 10, a window of 600 holds 8.57 rows; rounded up and with one more
 * for those cut off at both ends, that makes ten.
 */
const [WIDTH, HEIGHT] = [300, 600];
const [ROW, GAP] = [60, 10];
/** As many as can be seen at once. */
const ROWS = Math.ceil(HEIGHT / (ROW + GAP)) + 1;
/**
 * Scrolling frames that one side runs before the other has its turn; the first eight of them go
 * untimed.
 */
const AT_ONCE = 20;

/**
 * Writes one name into all labels of a row. It takes the first component of each child for a
 * Label, so the children have to be made as in makeRow.
 */
class Row extends Component {
  UpdateItem(name: string): void {
    for (const { components } of this.node.children) (components[0] as Label).string = name;
  }
}

function makeRow(): Node {
  const node = new Node('row');
  node.setSize(WIDTH, ROW);
  for (let i = 0; i < LABELS; i++) node.addChild(new Node()).addComponent(Label);
  node.addComponent(Row);
  return node;
}

/** Makes the game's list and waits until its rows stand. */
function open({ draw }: { draw(): void }): { readonly node: Node; readonly scrollView: ScrollView } {
  const node = stage.root.addChild(new Node('list'));
  const view = node.addChild(new Node('view'));
  for (const each of [node, view]) each.setSize(WIDTH, HEIGHT);
  const scrollView = new ScrollView();
  scrollView.content = view.addChild(new Node('content'));
  node.join(scrollView);
  const list = Object.assign(new VirtualViewList<string>(), { scrollView, itemSpacing: GAP });
  node.join(list);
  list.RegisterTemplate('row', makeRow, true);
  list.ShowData(NAMES);
  // Rows may take several frames to appear, so opening counts as done only when enough of them
  // stand. The loop has no other end: a list that never shows ROWS items would hang it.
  while (list.GetVisibleItems().size < ROWS) {
    stage.step(1 / 60);
    draw();
  }
  return { node, scrollView };
}

/** The least that shows the same in plain Pixi: a few rows that take turns. */
class PlainList extends Container {
  /**
   * Filled once super() has returned, since addChild needs a finished Container.
   */
  private readonly rows = Array.from({ length: ROWS }, () => this.addChild(new Container()));
  /**
   * Which name each row holds at present. It starts empty, so the first scrollTo fills every row.
   */
  private readonly shown: number[] = [];

  constructor() {
    super();
    // The font hud has to be installed before, which installFont in plain.ts does.
    for (const row of this.rows)
      for (let i = 0; i < LABELS; i++)
        row.addChild(new BitmapText({ text: '', style: { fontFamily: 'hud', fontSize: 20, fill: 0xffffff } }));
    this.scrollTo(0);
  }

  /**
   * Uses the rows as a ring: name number index belongs in row index % ROWS. At offset 500 the
   * names 7 to 16 are shown; at 560 they are 8 to 17, so only row 7 changes, from name 7 to name
   * 17, and moves to y 1190.
   */
  scrollTo(offset: number): void {
    this.y = -offset;
    const first = Math.floor(offset / (ROW + GAP));
    for (let index = first; index < first + ROWS; index++) {
      const place = index % ROWS;
      // Most rows keep their name from one frame to the next, and setting the texts again would
      // cost the plain side time for nothing.
      if (this.shown[place] === index) continue;
      this.shown[place] = index;
      const row = this.rows[place]!;
      row.y = index * (ROW + GAP);
      for (const text of row.children) (text as BitmapText).text = NAMES[index]!;
    }
  }
}

/** A list of 10,000 rows: a frame of scrolling, and opening it until its rows stand. */
export function lists(screen: Screen): Record<string, number> {
  const { renderer } = screen;
  const draw = (): void => void screen.draw();
  const opened: Node[] = [];
  const root = new Container();
  const opening = compare(
    renderer,
    150,
    () => {
      root.addChild(new PlainList());
      renderer.render(root);
    },
    () => opened.push(open({ draw }).node),
    () => {
      // Runs after each round and outside the timing. Both sides are emptied and drawn once more,
      // so that the next round starts from nothing.
      for (const list of root.removeChildren()) list.destroy({ children: true });
      for (const node of opened.splice(0)) node.destroy();
      stage.step(0);
      renderer.render(root);
      draw();
    },
  );

  /** To and fro. */
  const offsetIn = (frame: number): number => 500 + 20 * Math.min(frame % 200, 200 - (frame % 200));
  const plain = root.addChild(new PlainList());
  const { scrollView } = open({ draw });
  // Each side counts its own frames, so both pass through the same offsets: from 500 up to 2500 in
  // a hundred frames and back again. Frame 150 gives 500 + 20 * 50 = 1500.
  let [plainFrame, frame] = [0, 0];
  const scrolling = compare(
    renderer,
    2000,
    () => {
      plain.scrollTo(offsetIn(plainFrame++));
      renderer.render(root);
    },
    () => {
      scrollView.scrollTo({ y: offsetIn(frame++) });
      stage.step(1 / 60);
      draw();
    },
    undefined,
    AT_ONCE,
  );
  stage.clear();
  return { 'list-scroll': scrolling, 'list-open': opening };
}
