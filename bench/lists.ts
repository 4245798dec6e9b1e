import { Label } from '../src/engine/components/Label';
import { ScrollView } from '../src/engine/components/ScrollView';
import { Component } from '../src/engine/node/Component';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { VirtualViewList } from '../src/framework/game/VirtualList/VirtualViewList';

const ROUNDS = 400;
const STEPS = 10;
/** Of a row, which has about as many nodes in the game. */
const LABELS = 8;

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

function time(action: () => void): number {
  const start = performance.now();
  action();
  return performance.now() - start;
}

class Row extends Component {
  UpdateItem(name: string): void {
    for (const { components } of this.node.children) (components[0] as Label).string = name;
  }
}

function makeRow(): Node {
  const node = new Node('row');
  node.setSize(300, 60);
  for (let i = 0; i < LABELS; i++) node.addChild(new Node()).addComponent(Label);
  node.addComponent(Row);
  return node;
}

interface Opened {
  readonly node: Node;
  readonly scrollView: ScrollView;
}

/** Makes a list and waits until its rows stand. */
function open(names: readonly string[]): Opened {
  const node = stage.root.addChild(new Node('list'));
  const view = node.addChild(new Node('view'));
  for (const each of [node, view]) each.setSize(300, 600);
  const scrollView = new ScrollView();
  scrollView.content = view.addChild(new Node('content'));
  node.join(scrollView);
  const list = Object.assign(new VirtualViewList<string>(), { scrollView });
  node.join(list);
  list.RegisterTemplate('row', makeRow, true);
  list.ShowData(names);
  while (list.GetVisibleItems().size < 10) stage.step(1 / 60);
  return { node, scrollView };
}

/** To and fro over rows that both lists have. */
function scroll({ scrollView }: Opened, round: number): void {
  for (let i = 0; i < STEPS; i++) {
    const place = (round * STEPS + i) % 200;
    scrollView.scrollTo({ y: 500 + 20 * Math.min(place, 200 - place) });
    stage.step(1 / 60);
  }
}

/** How much longer the second action takes. In turn, so that a busy machine slows both. */
function compare(...actions: readonly [(round: number) => void, (round: number) => void]): number {
  const times: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++)
    actions.forEach((action, i) => {
      const passed = time(() => action(round));
      if (round > ROUNDS / 4) times[i]!.push(passed);
    });
  return median(times[1]) / median(times[0]);
}

/** What a list of 10,000 rows costs against one of 100: a frame of scrolling, and opening it until its rows stand. */
export async function lists(): Promise<Record<string, number>> {
  const [few, many] = [100, 10_000].map((count) => Array.from({ length: count }, (_, i) => `旅人${i}`)) as [
    string[],
    string[],
  ];
  const opening = compare(
    () => open(few).node.destroy(),
    () => open(many).node.destroy(),
  );
  const [short, long] = [open(few), open(many)];
  const scrolling = compare(
    (round) => scroll(short, round),
    (round) => scroll(long, round),
  );
  stage.clear();
  return { 'list-scroll': scrolling, 'list-open': opening };
}
