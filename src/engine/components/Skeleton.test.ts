/*
 * Checks animated figures by what reaches their view's parts, what their clocks say and which
 * callbacks run. Two small skeletons are built in memory: a turning leaf, and four leaves with a
 * window among them. The tests put figures on the one shared stage, move time on with `stage.step`
 * and compare with values that follow from the number of frames. They also write to `crowd` and
 * `views.drawing`, which the engine reads, so both are put back after a test.
 */
import { AtlasAttachmentLoader, SkeletonJson, TextureAtlas } from '@esotericsoftware/spine-core';
import { afterEach, expect, test } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { LOOK_SIZE } from '../parts/Part';
import { crowd, Skeleton } from './Skeleton';

const atlas = new TextureAtlas('page.png\nsize:100,100\nfilter:Linear,Linear\nleaf\nbounds:0,0,100,100\n');
const texture = {};
for (const page of atlas.pages) {
  const image = { width: 100, height: 100 };
  page.setTexture({ texture, setFilters() {}, setWraps() {}, getImage: () => image } as never);
}
/** A leaf that turns round once a second. */
const data = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData({
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root' }, { name: 'twig', parent: 'root' }],
  slots: [{ name: 'leaf', bone: 'twig', attachment: 'leaf' }],
  skins: [
    {
      name: 'default',
      attachments: { leaf: { leaf: { width: 100, height: 50 }, bud: { path: 'leaf', width: 20, height: 50 } } },
    },
  ],
  animations: {
    turn: { bones: { root: { rotate: [{ time: 0 }, { time: 1, value: 360 }] } } },
    rest: { bones: { root: { rotate: [{ time: 0 }] } } },
  },
});

/**
 * A copy, since a second name for the same object would change along with it.
 */
const usual = { ...crowd };
afterEach(() => {
  Object.assign(crowd, usual);
  views.drawing = false;
  stage.clear();
});

test('in a crowd a figure stands as it would alone, and hears the end of each round', () => {
  views.drawing = true;
  const figure = stage.root.addChild(new Node()).addComponent(Skeleton);
  figure.data = data;
  let rounds = 0;
  figure.onComplete = () => rounds++;
  const cornersAfter = (frames: number): number[] => {
    for (let i = 0; i < frames; i++) stage.step(1 / 60);
    const places = new Float32Array(8);
    figure.node.view.parts[0]!.writePlaces(places, 0);
    return [...places].map((place) => Math.round(place * 10) / 10);
  };
  const dance = (isCrowd: boolean): unknown[] => {
    // With one figure running, 1 lets it share shapes and Infinity doesn't. A frame that crosses
    // the end of a round is still applied to its own pose, because that is what tells the
    // listeners.
    crowd.sharesFrom = isCrowd ? 1 : Infinity;
    rounds = 0;
    figure.play('turn', true);
    // 15 frames are a quarter of a round, 30 are half, and 140 are two and a third, so the end is
    // passed twice.
    return [cornersAfter(15), cornersAfter(15), cornersAfter(110), rounds];
  };
  const alone = dance(false);
  expect(dance(true)).toEqual(alone);
  expect(alone[3]).toBe(2);

  // Turned by hand, it stands as no other does: here, as far round as it would be a quarter of a second later.
  figure.findBone('twig')!.pose.rotation = 90;
  // The animation keys only the root, so the twig keeps its 90 degrees; 15 frames add 90 more,
  // which makes the 180 of `alone[1]`. `sharesFrom` is still 1, but `findBone` has taken the
  // figure out of sharing.
  figure.play('turn', true);
  expect(cornersAfter(15)).toEqual(alone[1]);
});

test('between their turns, the clocks of a crowd run on', () => {
  crowd.mostAFrame = 1;
  const figures = [1, 2, 3].map(() => stage.root.addChild(new Node()).addComponent(Skeleton));
  const timesAfter = (frames: number): number[] => {
    for (let i = 0; i < frames; i++) stage.step(1 / 60);
    return figures.map(({ time }) => Math.round(time * 60));
  };
  // These frames must not count: a figure's clock starts at the moment its data comes.
  timesAfter(5);
  for (const figure of figures) {
    figure.data = data;
    figure.play('turn', true);
  }
  expect(timesAfter(4)).toEqual([4, 4, 4]);
  figures[1]!.play('turn', true);
  figures[2]!.enabled = false;
  // `play` begins a new track at 0, hence 1. The disabled figure was wound up to 4 as it left.
  expect(timesAfter(1)).toEqual([5, 1, 4]);
  figures[2]!.enabled = true;
  // Enabled again, it goes on from the present moment: 4 and two frames are 6, without the frame
  // it missed.
  expect(timesAfter(2)).toEqual([7, 3, 6]);
  stage.step(1 / 60);
  // The setter first counts the frame just passed at the old speed, so 7, 3 and 6 still become 8,
  // 4 and 7.
  for (const figure of figures) figure.speed = 0;
  expect(timesAfter(2)).toEqual([8, 4, 7]);
});

test('what it was told before its data came holds when it comes', () => {
  views.drawing = true;
  const ends: string[] = [];
  /** What it then plays, whether over and over, from when on, and how wide the leaf is. */
  const told = (tell: (figure: Skeleton) => void): unknown[] => {
    const figure = stage.root.addChild(new Node()).addComponent(Skeleton);
    figure.animation = 'rest';
    tell(figure);
    figure.data = data;
    const places = new Float32Array(8);
    figure.node.view.parts[0]!.writePlaces(places, 0);
    const [x0, y0, , , , , x3, y3] = places as unknown as number[];
    // The distance between two corners, not the difference in x: at 0.75 the leaf has turned by
    // 270 degrees and stands upright.
    return [figure.animation, figure.loop, figure.time, Math.round(Math.hypot(x3! - x0!, y3! - y0!))];
  };
  expect([
    told((figure) => {
      figure.setAttachment('leaf', 'bud');
      figure.play('turn', false, () => ends.push('turn'));
      // This joins the plan behind `play`. The other way round, `play` would replace the plan and
      // the time with it.
      figure.time = 0.75;
    }),
    told((figure) => {
      figure.setAttachment('leaf', null);
      figure.play('turn');
      // Without data this drops the plan, so `turn` never plays.
      figure.animation = 'rest';
    }),
    // What the data doesn't have leaves the figure as it is.
    told((figure) => {
      figure.setAttachment('leaf', 'flower');
      figure.play('fly');
    }),
  ]).toEqual([
    ['turn', false, 0.75, 20],
    ['rest', true, 0, 0],
    ['rest', true, 0, 100],
  ]);
  // Half a second leads the first figure from 0.75 past its end at 1.
  for (let i = 0; i < 30; i++) stage.step(1 / 60);
  expect(ends).toEqual(['turn']);
});

/** Four leaves, one behind the other, each in a colour of its own. A window cuts the third in half. */
const rich = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData({
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root' }],
  slots: [
    { name: 'a', bone: 'root', attachment: 'leaf', color: '010000ff' },
    { name: 'b', bone: 'root', attachment: 'leaf', color: '020000ff', dark: '0a0b0c' },
    { name: 'window', bone: 'root', attachment: 'window' },
    { name: 'c', bone: 'root', attachment: 'leaf', color: '030000ff' },
    { name: 'd', bone: 'root', attachment: 'leaf', color: '040000ff' },
  ],
  skins: [
    {
      name: 'default',
      attachments: {
        ...Object.fromEntries([...'abcd'].map((slot) => [slot, { leaf: { width: 100, height: 50 } }])),
        window: {
          window: { type: 'clipping', end: 'c', vertexCount: 4, vertices: [-90, -90, 10, -90, 10, 90, -90, 90] },
        },
      },
    },
  ],
});

test('windows, dark colours, a part of the slots and an effect count', () => {
  views.drawing = true;
  const figure = stage.root.addChild(new Node()).addComponent(Skeleton);
  figure.data = rich;
  /** By the red of its light colour: from where to where each leaf reaches, which part of the texture it shows, its dark colour. */
  const draw = (): Record<number, readonly number[]> => {
    stage.step(0);
    const seen: Record<number, readonly number[]> = {};
    for (const part of figure.node.view.parts) {
      const places = new Float32Array(part.attributeSize * 2);
      const looks = new Float32Array(part.attributeSize * LOOK_SIZE);
      const words = new Uint32Array(looks.buffer);
      part.writePlaces(places, 0);
      part.writeLooks(looks, words, 0, 0);
      for (let corner = 0; corner < part.attributeSize; corner++) {
        const at = corner * LOOK_SIZE;
        const [x, u] = [Math.round(places[2 * corner]!), Math.round(looks[at]! * 100) / 100];
        if (!x) continue; // free room
        const red = words[at + 2]! & 255;
        const [left = x, right = x, from = u, to = u] = seen[red] ?? [];
        // The dark colour lies across two words, red lowest, so `0a0b0c` reads as 0x0c0b0a.
        const dark = (words[at + 3]! >>> 24) | (words[at + 4]! << 8);
        seen[red] = [Math.min(left, x), Math.max(right, x), Math.min(from, u), Math.max(to, u), dark];
      }
    }
    return seen;
  };
  const whole = [-50, 50, 0, 1, 0];
  // The window ends at x 10, which leaves 60 of the 100 pixels and u up to 0.6.
  const cut = [-50, 10, 0, 0.6, 0];
  expect(draw()).toEqual({ 1: whole, 2: [-50, 50, 0, 1, 0x0c0b0a], 3: cut, 4: whole });
  figure.slotRange = [2, 3];
  expect(draw()).toEqual({ 3: cut });

  figure.slotRange = [1, 3];
  figure.drawFrom({ origin: texture as never, texture: {} as never, rect: [0.5, 0, 0.25, 1] });
  const calls: string[] = [];
  figure.vertexEffect = {
    begin: () => calls.push('begin'),
    transform(position, uv, light, dark) {
      position.x += 100;
      uv.x *= 2;
      light.r += 10;
      dark.g = 0;
    },
    end: () => calls.push('end'),
  };
  // The rect turns u 0.6 into 0.65, and the effect doubles it to 1.3. Cutting comes before the
  // effect: moved by 100 first, the leaf would begin at 50, outside the window.
  expect(draw()).toEqual({ 12: [50, 150, 1, 1.5, 0x0c000a], 13: [50, 110, 1, 1.3, 0] });
  expect(calls.slice(0, 2)).toEqual(['begin', 'end']);
});
