import { AtlasAttachmentLoader, SkeletonJson, TextureAtlas } from '@esotericsoftware/spine-core';
import { afterEach, expect, test } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { crowd, Skeleton } from './Skeleton';

const atlas = new TextureAtlas('page.png\nsize:100,100\nfilter:Linear,Linear\nleaf\nbounds:0,0,100,100\n');
for (const page of atlas.pages) {
  const image = { width: 100, height: 100 };
  page.setTexture({ texture: {}, setFilters() {}, setWraps() {}, getImage: () => image } as never);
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
    crowd.sharesFrom = isCrowd ? 1 : Infinity;
    rounds = 0;
    figure.play('turn', true);
    return [cornersAfter(15), cornersAfter(15), cornersAfter(110), rounds];
  };
  const alone = dance(false);
  expect(dance(true)).toEqual(alone);
  expect(alone[3]).toBe(2);

  // Turned by hand, it stands as no other does: here, as far round as it would be a quarter of a second later.
  figure.findBone('twig')!.pose.rotation = 90;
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
  timesAfter(5);
  for (const figure of figures) {
    figure.data = data;
    figure.play('turn', true);
  }
  expect(timesAfter(4)).toEqual([4, 4, 4]);
  figures[1]!.play('turn', true);
  figures[2]!.enabled = false;
  expect(timesAfter(1)).toEqual([5, 1, 4]);
  figures[2]!.enabled = true;
  expect(timesAfter(2)).toEqual([7, 3, 6]);
  stage.step(1 / 60);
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
    return [figure.animation, figure.loop, figure.time, Math.round(Math.hypot(x3! - x0!, y3! - y0!))];
  };
  expect([
    told((figure) => {
      figure.setAttachment('leaf', 'bud');
      figure.play('turn', false, () => ends.push('turn'));
      figure.time = 0.75;
    }),
    told((figure) => {
      figure.setAttachment('leaf', null);
      figure.play('turn');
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
  for (let i = 0; i < 30; i++) stage.step(1 / 60);
  expect(ends).toEqual(['turn']);
});
