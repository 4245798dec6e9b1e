/*
 * Pins down when the methods of a component run as its node joins, hides, moves, fails or is
 * destroyed, and how places and draw order come out. `Witness` writes the node's name and the step
 * into one shared log; `told` empties that log, so an expectation covers only what happened since
 * the call before it. The tests also share the one `stage`, which is cleared before each of them.
 * No frame runs by itself: `start` and `update` show up only after `stage.step`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { guard } from '../guard';
import { Component } from './Component';
import { Node } from './Node';
import { stage } from './Stage';
import { fromWorld, type Point, toWorld, worldBox } from './space';

const log: string[] = [];

/** Writes down which of its methods run. */
class Witness extends Component {
  override onLoad(): void {
    this.note('load');
  }
  override onEnable(): void {
    this.note('enable');
  }
  override start(): void {
    this.note('start');
  }
  override update(): void {
    this.note('update');
  }
  override onDisable(): void {
    this.note('disable');
  }
  override onDestroy(): void {
    this.note('destroy');
  }
  protected note(what: string): void {
    log.push(`${this.node.name} ${what}`);
  }
}

/** What was logged since the last call. */
const told = (): string => log.splice(0).join(', ');

/**
 * The component is added while the node is still loose, so nothing is logged until the node, or
 * the parent it was given, hangs in the stage.
 */
function witness(name: string, parent?: Node): Node {
  const node = new Node(name);
  node.addComponent(Witness);
  return parent ? parent.addChild(node) : node;
}

beforeEach(() => {
  // Witnesses left by the last test log their end here, so the log has to be emptied after this
  // call, not before it.
  stage.clear();
  told();
});

test('a component loads within the call that shows it, starts later, and ends within destroy', () => {
  const parent = witness('a');
  witness('b', parent);
  expect(told()).toBe('');

  stage.root.addChild(parent);
  expect(told()).toBe('a load, a enable, b load, b enable');
  // `step` works off all waiting starts before the first update, hence both starts come first.
  stage.step(0.02);
  expect(told()).toBe('a start, b start, a update, b update');

  // Hiding and showing again repeats neither `onLoad` nor `start`.
  parent.active = false;
  parent.active = true;
  expect(told()).toBe('a disable, b disable, a enable, b enable');

  const [child] = parent.children;
  // The whole subtree is disabled before any of it is destroyed, and the second call adds nothing
  // to the log.
  parent.destroy();
  parent.destroy();
  expect(told()).toBe('a disable, b disable, a destroy, b destroy');
  expect([parent, child!, child!.components[0]!].map(({ isValid }) => isValid)).toEqual([false, false, false]);
  expect(child!.parent).toBe(parent); // fields stay readable
  stage.step(0.02);
  expect(told()).toBe('');
});

test('what a parent adds to its children while it loads is loaded at once', () => {
  class Screen extends Witness {
    override onLoad(): void {
      // The child loads and is enabled inside this call, which is why both its entries come before
      // `screen enable`.
      this.node.children[0]!.addComponent(Witness);
    }
  }
  const screen = new Node('screen');
  screen.addChild(new Node('child'));
  screen.addComponent(Screen);
  stage.root.addChild(screen);
  expect(told()).toBe('screen load, child load, child enable, screen enable');
});

test('each class does its own part: the base begins first and ends last, also if a part fails', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  class Screen extends Witness {
    override onLoad(): void {
      this.note('load screen');
    }
    override start(): void {
      this.note('start screen');
    }
    override onDestroy(): void {
      // Throws between the part of `Dialog` and that of `Witness`; both still log. The report
      // names the class of the component, `Dialog`, not the one whose part failed.
      throw new Error('oops');
    }
    override ended(): void {
      this.note('end screen');
    }
  }
  class Dialog extends Screen {
    override onDestroy(): void {
      this.note('destroy dialog');
    }
  }
  const node = stage.root.addChild(new Node('a'));
  node.addComponent(Dialog);
  stage.step(0.02);
  node.destroy();
  expect(told()).toBe(
    'a load, a load screen, a enable, a start, a start screen, a update, ' +
      'a disable, a destroy dialog, a destroy, a end screen',
  );
  expect(report).toHaveBeenCalledExactlyOnceWith(expect.any(Error), 'Dialog.onDestroy');

  // This node never loaded, so its `onDestroy` parts are skipped and only `ended` runs.
  new Node('unseen').addComponent(Dialog).node.destroy();
  expect(told()).toBe('unseen end screen');
});

test('a call of the base, which runs by itself, fails before it does its work twice', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  class Old extends Witness {
    override onLoad(): void {
      // `take` has already put a throwing function in this place on the prototype of `Witness`, so
      // `old load` is logged once and the component is still enabled.
      super.onLoad();
    }
  }
  stage.root.addChild(new Node('old')).addComponent(Old);
  expect(told()).toBe('old load, old enable');
  const [error, source] = report.mock.lastCall!;
  expect(`${source}: ${error}`).toBe('Old.onLoad: Error: Witness.onLoad runs by itself. Leave out the call of it.');
});

test('nodes may leave, end or hide while they load, and their siblings still load', () => {
  const acts: Record<string, (node: Node) => void> = {
    detach: (node) => node.detach(),
    destroy: (node) => node.destroy(),
    hide: (node) => (node.active = false),
    remove: (node) => node.components[0]!.destroy(),
  };
  class Restless extends Witness {
    /**
     * Runs between the parts of `Witness` and `Dialog`. After `detach` or `hide` the part of
     * `Dialog` still runs, but no enable follows; after `destroy` or `remove` it is skipped.
     */
    override onLoad(): void {
      acts[this.node.name]!(this.node);
    }
  }
  class Dialog extends Restless {
    override onLoad(): void {
      this.note('load dialog');
    }
  }
  const list = new Node();
  for (const name of Object.keys(acts)) list.addChild(new Node(name)).addComponent(Dialog);
  witness('last', list);
  stage.root.addChild(list);
  expect(told()).toBe(
    'detach load, detach load dialog, destroy load, destroy destroy, hide load, hide load dialog, ' +
      'remove load, remove destroy, last load, last enable',
  );
});

test('a live node moves to another parent without a call; a component removed before the scene never runs', () => {
  const [from, to] = [stage.root.addChild(new Node()), stage.root.addChild(new Node())];
  const node = witness('a', from);
  node.setPosition(3, 4);
  told();
  to.addChild(node);
  expect([told(), node.x, node.y, from.children.length, node.isValid]).toEqual(['', 3, 4, 0, true]);

  const copy = witness('copy');
  // Ended before it ever loaded, so not even `destroy` is logged.
  copy.components[0]!.destroy();
  stage.root.addChild(copy);
  expect(told()).toBe('');
});

test('the old scene ends before the new one loads', () => {
  stage.run(witness('old'));
  told();
  stage.run(witness('new'));
  expect(told()).toBe('old disable, old destroy, new load, new enable');
});

test('a component of a higher order is updated after those that join later', () => {
  class Camera extends Witness {
    static override order = 1;
  }
  stage.root.addChild(new Node('camera')).addComponent(Camera);
  stage.step(0.02);
  // Joins behind the camera, yet is updated before it, and gets its start and first update in the
  // same frame.
  witness('unit', stage.root);
  told();
  stage.step(0.02);
  expect(told()).toBe('unit start, unit update, camera update');
});

test('an error is reported with its source and stops nobody else', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  class Broken extends Component {
    override update(): void {
      throw new Error('oops');
    }
  }
  // Joins before the witness, so `a update` shows that the loop goes on after the throw.
  stage.root.addComponent(Broken);
  witness('a', stage.root);
  stage.step(0.02);
  expect(told()).toContain('a update');
  expect(report).toHaveBeenCalledWith(expect.any(Error), 'Broken.update');
});

test('children hang on the anchor point, and places are known at once in every space', () => {
  const parent = stage.root.addChild(new Node());
  parent.setSize(200, 100);
  parent.setAnchor(0, 1);
  parent.setPosition(100, 50);
  parent.angle = 90;
  parent.scaleX = parent.scaleY = 2;
  const child = parent.addChild(new Node());
  // Scaled by 2 this is (20, 0), turned by 90 degrees (0, 20), and moved by (100, 50) it is (100,
  // 70).
  child.setPosition(10, 0);
  const rounded = ({ x, y }: Point) => [Math.round(x), Math.round(y)];
  expect(rounded(toWorld(child, { x: 0, y: 0 }))).toEqual([100, 70]);
  expect(rounded(fromWorld(child, { x: 100, y: 70 }))).toEqual([0, 0]);
  // With anchor (0, 1) the box spans x 0 to 200 and y -100 to 0. Scaling and turning make it 200
  // wide and 400 high, with its corner on the parent's position.
  const { width, height, ...corner } = worldBox(parent);
  expect([...rounded(corner), Math.round(width), Math.round(height)]).toEqual([100, 50, 200, 400]);
});

test('zIndex beats the order of siblings without losing it', () => {
  const names = () => stage.root.drawOrder.map(({ name }) => name).join('');
  const [a, b] = ['a', 'b', 'c'].map((name) => stage.root.addChild(new Node(name))) as [Node, Node];
  a.zIndex = 1;
  expect(names()).toBe('bca');
  // Now `a` and `b` tie at 1, so their order as siblings decides, and `c` at 0 lies below both.
  b.zIndex = 1;
  expect(names()).toBe('cab');
  a.zIndex = b.zIndex = 0;
  expect(names()).toBe('abc');
});
