/*
 * Puts Pixi's batching of render groups to work without a renderer, and reads from the batch's own
 * floats where each square has ended up. Each test changes some nodes, has `draw` make a frame,
 * and mostly checks how often a batch was built: 0 means that the old one was kept and only
 * written to. The root view, the pipes and the texture are shared by the tests, while the nodes
 * are new for each.
 */
import { type Batch, BatcherPipe, DOMAdapter, RenderGroupSystem, Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { Quads } from '../parts/Quads';
import type { EngineBatcher } from './EngineBatcher';
import { moves, NodeView, rebuild } from './NodeView';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

// Pixi's own work before each frame, without a graphics card.
DOMAdapter.set({ createCanvas: () => ({ getContext: () => null }) } as never);
views.create = (node) => new NodeView(node);
const root = new NodeView(stage.root);
stage.root.view = root;
root.isRenderGroup = true;
const idle = { buildStart() {}, buildEnd() {} };
const renderer = { limits: { maxBatchableTextures: 16 } };
const batch = new BatcherPipe(renderer as never, {} as never);
/**
 * Answers as the pipe in NodeView does: a stale view makes Pixi build the batch again, any other
 * only writes its vertices.
 */
const node = {
  validateRenderable: (view: NodeView) => view.stale,
  updateRenderable: (view: NodeView) => view.writeParts(),
};
const renderGroup = { addRenderGroup() {} };
Object.assign(renderer, { renderPipes: { batch, node, renderGroup, blendMode: idle, colorMask: idle } });
const system = new RenderGroupSystem(renderer as never) as unknown as { _updateRenderGroups(group: unknown): void };

let batches = 0;
const { buildStart } = batch;
// Pixi calls this at the start of each build, so counting here tells a build from a mere update.
// The original was taken off its object and needs `batch` as its `this`.
batch.buildStart = (set) => {
  batches++;
  buildStart.call(batch, set);
};
/** How often the batch was built for this frame. */
function draw(): number {
  const before = batches;
  stage.step(0);
  // Has to come before Pixi's turn: views that only moved are kept from Pixi and wait in a list
  // until this shifts their matrices and their pieces of the batch.
  moves.prerender();
  system._updateRenderGroups(root.renderGroup);
  return batches - before;
}

const texture = new Texture({ source: new TextureSource({ width: 8, height: 8 }) });
class Square extends Node {
  readonly part = new Quads(this.view);

  constructor(x: number, parent: Node) {
    super();
    this.x = x;
    this.part.reset(1, null);
    this.part.setTexture(texture);
    this.part.add(0, 0, 10, 10, 0, 0, 1, 1);
    this.view.parts = [this.part];
    // Comes after `parts` is set, because a view gets its pipe, and its place in Pixi's tree, only
    // if it has parts by then.
    this.view.rebuilt();
    parent.addChild(this);
  }

  /** Left and right edge, as the graphics card gets them. */
  get edges(): readonly number[] {
    // Works only after a first `draw`, which gives the part its batcher and its start in the
    // buffer. Corners lie there as pairs of x and y, so the right edge is two floats on. What is
    // no longer written keeps its last numbers.
    const { _batcher, _attributeStart: at } = this.part as unknown as {
      _batcher: EngineBatcher;
      _attributeStart: number;
    };
    const { float32View } = _batcher.attributeBuffer;
    return [float32View[at]!, float32View[at + 2]!];
  }
}

let crowd: Node;
beforeEach(() => {
  stage.clear();
  crowd = stage.root.addChild(new Node('crowd'));
});

test('who leaves a crowd leaves a gap in the batch, with all that hung on him; who comes has it built anew', () => {
  const [first, leaver, last] = [0, 100, 200].map((x) => new Square(x, crowd));
  const name = new Square(5, leaver!);
  expect(draw()).toBe(1);
  expect([first, leaver, name, last].map((square) => square!.edges)).toEqual([
    [0, 10],
    [100, 110],
    [105, 115],
    [200, 210],
  ]);

  // Both the leaver and the name below him are cleared to zeros, and their display status is set
  // to 0, so that the changes that follow can't fill the gap again.
  leaver!.detach();
  leaver!.x = 150; // nothing is written for him while he is away
  name.view.changed();
  last!.x = 220;
  expect(draw()).toBe(0);
  expect([first, leaver, name, last].map((square) => square!.edges)).toEqual([
    [0, 10],
    [0, 0],
    [0, 0],
    [220, 230],
  ]);

  crowd.addChild(leaver!);
  expect(draw()).toBe(1);
  expect([leaver!.edges, name.edges, last!.edges]).toEqual([
    [150, 160],
    [155, 165],
    [220, 230],
  ]);
  last!.destroy();
  // The source has been watched since the leaver vanished with it; its end asks for a new build of
  // all groups.
  texture.source.destroy(); // a batch with gaps would still draw with it
  expect(draw()).toBe(1);
});

test('whoever moves takes along what hangs on him, and what was hidden meanwhile lies right when it is shown', () => {
  const walker = new Square(0, crowd);
  const [name, badge] = [5, 20].map((x) => new Square(x, walker));
  draw();
  badge!.active = false;
  draw();
  const edges = () => [walker, name, badge].map((square) => square!.edges[0]);

  // The name gets 30 from the walker and 1 of its own: 5 + 30 + 1 = 36, whichever of the two
  // catches up first. The hidden badge keeps its old 20.
  walker.x = 30;
  name!.x = 6;
  expect([draw(), ...edges()]).toEqual([0, 30, 36, 20]);
  crowd.scaleX = 2;
  walker.x = 40;
  expect([draw(), ...edges()]).toEqual([0, 80, 92, 20]);
  // Ten more within a crowd of scale 2 shift the pieces by 20: 80 becomes 100, and 92 becomes 112.
  walker.x = 50;
  expect([draw(), ...edges()]).toEqual([0, 100, 112, 20]);
  badge!.active = true;
  // Shown again, the badge must have caught up with all it missed: (51 + 20) * 2 = 142.
  walker.x = 51;
  expect([draw(), ...edges()]).toEqual([1, 102, 114, 142]);
});

test('however a crowd moves, leaves and hides, it lies where a batch built anew has it', () => {
  const walkers = [0, 1, 2].map((i) => new Square(i * 100, crowd));
  const arms = walkers.map((walker) => new Square(10, walker));
  const hands = arms.map((arm) => new Square(3, arm));
  const all = [...walkers, ...arms, ...hands];
  const steps: readonly (() => void)[] = [
    () => arms[1]!.detach(),
    () => walkers[2]!.setPosition(7, 7),
    () => walkers[1]!.addChild(arms[1]!),
    () => void (arms[0]!.active = false),
    () => void (arms[2]!.scaleX = 3),
    () => void (arms[0]!.active = true),
    () => hands[2]!.view.changed(),
  ];
  draw();
  for (const step of steps) {
    step();
    // This frame has to cope with the step and the moves together, the next with moves alone,
    // where a train that wasn't forgotten would show. Each square moves by itself and with those
    // above it: an unscaled hand goes 5 + 5 + 5 = 15.
    for (const square of all) square.x += 5;
    draw();
    for (const square of all) square.x += 1;
    draw();
    const shown = all.filter((square) => square.activeInHierarchy);
    const edges = shown.map((square) => square.edges);
    // The forced build writes all places from the matrices, so a vertex that was shifted wrongly
    // differs from it.
    rebuild(root.renderGroup);
    draw();
    expect(edges).toEqual(shown.map((square) => square.edges));
  }
});

test('who fades away leaves a gap and takes it again, unless the batch was built without him or he has changed', () => {
  const [star, last] = [0, 100].map((x) => new Square(x, crowd));
  const [ray, dark] = [5, 8].map((x) => new Square(x, star));
  dark!.opacity = 0;
  draw();
  const edges = () => [star, ray, last].map((square) => square!.edges[1]);

  star!.opacity = 0;
  star!.x = 20;
  expect([draw(), ...edges()]).toEqual([0, 0, 0, 110]);
  // The gap is still there, because star and ray carry the number of the present batch. The dark
  // one doesn't count, as it wouldn't be seen anyway.
  star!.opacity = 90;
  expect([draw(), ...edges()]).toEqual([0, 30, 35, 110]);
  ray!.opacity = 0;
  star!.x = 19;
  draw();
  ray!.opacity = 90;
  star!.x = 20;
  draw();
  star!.x = 21;
  expect([draw(), ...edges()]).toEqual([0, 31, 36, 110]); // the ray comes along again
  star!.x = 20;
  dark!.opacity = 90; // it never was in the batch
  expect([draw(), dark!.edges[1]]).toEqual([1, 38]);

  star!.opacity = 0;
  // This build passes over the star, whose number is then older than the batch's, so coming back
  // costs another build.
  last!.view.rebuilt();
  expect([draw(), draw()]).toEqual([1, 0]);
  star!.opacity = 255;
  expect([draw(), ...edges()]).toEqual([1, 30, 35, 110]);

  star!.opacity = 0;
  draw();
  // A stale ray no longer fits its gap, though the batch is still the one that it was built into.
  ray!.view.rebuilt();
  star!.opacity = 255;
  expect(draw()).toBe(1);

  // Nobody has vanished with this texture yet, so its source isn't watched. The build must come
  // from `vanish`, which refuses a destroyed texture.
  const old = new Texture({ source: new TextureSource({ width: 8, height: 8 }) });
  ray!.part.setTexture(old);
  ray!.view.rebuilt();
  draw();
  old.destroy(true); // its next picture is painted only at the end of the frame
  star!.opacity = 0;
  expect(draw()).toBe(1);
});

test('who has gone over to another batch no longer moves with those he left', () => {
  const other = stage.root.addChild(new Node('other'));
  other.view.isRenderGroup = true;
  // Gives the other group something to draw; without that its view wouldn't hang in Pixi's tree.
  new Square(0, other);
  const guide = new Square(0, crowd);
  const guest = new Square(5, guide);
  draw();
  // This move makes the guide's train, with the guest's matrix and piece in it.
  guide.x = 1;
  draw();
  other.addChild(guest);
  draw();
  guide.x = 50;
  draw();
  // Has the guest written from its matrix. A train that still held it would have added 50 - 1 = 49
  // and put its left edge at 54.
  guest.view.changed();
  draw();
  expect(guest.edges).toEqual([5, 15]);
});

test('a batch forgets the pictures that it no longer shows', () => {
  const square = new Square(0, crowd);
  for (let i = 0; i < 3; i++) {
    square.part.setTexture(new Texture({ source: new TextureSource({ width: 8, height: 8 }) }));
    square.view.rebuilt();
    draw();
  }
  const { textures } = (square.part as unknown as { readonly _batch: Batch })._batch;
  // Of the three sources that went through the batch, only the last may be left.
  expect(Object.keys(textures.ids)).toEqual([`${square.part.texture!.source.uid}`]);
});
