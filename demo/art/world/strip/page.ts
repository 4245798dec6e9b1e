/*
 * Shows clips of a skeleton as rows of still figures, ten moments to a clip. The skeleton's path,
 * the figures' scale and the clips come in this order from repeated `word` parameters of the
 * address; with no clips named, each animation of the skeleton gets a row. Half a second after the
 * rows are built, a global `ready` is set.
 */
import { assets } from '../../../../src/engine/assets/Assets';
import { Canvas } from '../../../../src/engine/components/Canvas';
import { Graphics } from '../../../../src/engine/components/Graphics';
import { Label } from '../../../../src/engine/components/Label';
import { Skeleton } from '../../../../src/engine/components/Skeleton';
import { Node } from '../../../../src/engine/node/Node';
import { stage } from '../../../../src/engine/node/Stage';
import { openPage } from '../../../../src/platform/page';

/** Moments of a clip in a row. */
const MOMENTS = 10;
const [WIDTH, HEIGHT] = [1366, 768];
const MEADOW = 0x95d365;
const INK = 0x37213f;

const [path = '', size, ...wanted] = new URLSearchParams(location.search).getAll('word');
await openPage({});
const scene = new Node('strip');
scene.addComponent(Canvas);
stage.run(scene);
scene.addComponent(Graphics).rectangle(-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT, MEADOW);

const data = await assets.load('skeleton', path);
const clips = wanted.length ? wanted : data.animations.map(({ name }) => name);
clips.forEach((clip, row) => {
  const ground = HEIGHT / 2 - (HEIGHT / clips.length) * (row + 0.85);
  const name = scene.addChild(new Node());
  name.color = INK;
  name.setAnchor(0, 0);
  name.setPosition(10 - WIDTH / 2, ground - 20);
  name.addComponent(Label).string = clip;
  for (let i = 0; i < MOMENTS; i++) {
    const moment = scene.addChild(new Node());
    moment.setPosition((WIDTH / MOMENTS) * (i + 0.5) - WIDTH / 2, ground);
    moment.scale = Number(size);
    const figure = moment.addComponent(Skeleton);
    figure.data = data;
    figure.play(clip);
    // Dividing by `MOMENTS - 1` puts the first figure at the start and the last at the very end: a
    // clip of 1.8 gives steps of 0.2.
    figure.time = (figure.durationOf(clip) * i) / (MOMENTS - 1);
    figure.speed = 0;
  }
});
setTimeout(() => Object.assign(globalThis, { ready: true }), 500);
