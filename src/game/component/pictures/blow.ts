import { assets } from '../../../engine/assets/Assets';
import { Layout } from '../../../engine/components/Layout';
import { Sprite } from '../../../engine/components/Sprite';
import { Node } from '../../../engine/node/Node';
import { setEffect, setFlash } from '../../../engine/parts/effects';
import { calm } from '../../../engine/tween/calm';
import { tween } from '../../../engine/tween/Tween';
import { Passing } from '../../../manager/views/Passing';

/** How much a moment weighs. Lengths are shares of the size of the thing that is struck. */
export interface Weight {
  /** Its scale while it gathers strength, and at the height of the blow. */
  readonly crouch: number;
  readonly jump: number;
  readonly settleSeconds: number;
  /** How white it gets, of 255. */
  readonly white: number;
  readonly glow: number;
  readonly glowSeconds: number;
  readonly rings: number;
  readonly sparks: number;
  readonly reach: number;
  /** Of the beams behind it; 0 has none. */
  readonly rays: number;
}
const LIGHT = { white: 200, rings: 0, rays: 0 };
/** One step. */
export const SMALL: Weight = {
  ...LIGHT,
  crouch: 0.88,
  jump: 1.14,
  settleSeconds: 0.18,
  glow: 2,
  glowSeconds: 0.24,
  sparks: 7,
  reach: 0.85,
};
/** One of many, such as the steps of a held button. It hardly whitens, or the screen would flicker. */
export const BEAT: Weight = { ...SMALL, jump: 1.09, glow: 1.6, sparks: 5, white: 50 };
/** A tenth step, a star, an arrival. */
export const MIDDLE: Weight = {
  ...LIGHT,
  crouch: 0.88,
  jump: 1.22,
  settleSeconds: 0.26,
  glow: 2.6,
  glowSeconds: 0.34,
  rings: 1,
  sparks: 14,
  reach: 1.15,
};
/** What one tells a friend: new, rare, won. One a screen. */
export const GREAT: Weight = {
  ...LIGHT,
  crouch: 0.86,
  jump: 1.32,
  settleSeconds: 0.34,
  glow: 3.4,
  glowSeconds: 0.5,
  rings: 2,
  sparks: 24,
  reach: 1.6,
  rays: 3.4,
};

/** For whoever asked the device for less movement: a soft light, and numbers that change in place. */
const CALM: Weight = { ...SMALL, crouch: 1, jump: 1, white: 0, glow: 1.6, sparks: 0 };

const LAMP = 0xffd98a;
const GAIN = 0x30e57c;
const WHITE = 0xffffff;
/** Of what has no size of its own. */
const USUAL_SIZE = 120;
/** After so long without an answer a thing stands up again. */
const PATIENCE_SECONDS = 0.6;

/** What a thing returns to, however often it is struck on the way. */
interface Motion {
  readonly scale: number;
  color: number;
  movement: { stop(): void } | null;
}
const motions = new WeakMap<Node, Motion>();

/** Ends what moves it now. Movements that others gave it go on. */
function begin(thing: Node): Motion {
  const last = motions.get(thing);
  last?.movement?.stop();
  const { scale, color } = last ?? thing;
  const motion: Motion = { scale, color, movement: null };
  motions.set(thing, motion);
  return motion;
}
const rest = (thing: Node) => (): void => void motions.delete(thing);

/** At the tap. It stays like this until the answer comes, but not for ever: nobody has to tell it of a refusal. */
export function crouch(thing: Node, weight = SMALL): void {
  if (!thing.isValid) return;
  const { crouch: depth } = calm.isOn ? CALM : weight;
  const motion = begin(thing);
  const { scale } = motion;
  motion.movement = tween(thing)
    .to(0.08, { scale: depth * scale }, 'quadOut')
    .delay(PATIENCE_SECONDS - 0.08)
    .to(0.12, { scale }, 'quadOut')
    .call(rest(thing))
    .start();
}

/** The answer was no. */
export function relax(thing: Node): void {
  if (!thing.isValid || !motions.has(thing)) return;
  const motion = begin(thing);
  motion.movement = tween(thing).to(0.12, { scale: motion.scale }, 'quadOut').call(rest(thing)).start();
}

/** Light from around draws together in the thing. */
export function gather(thing: Node, seconds = 0.08, motes = 5): void {
  crouch(thing);
  if (calm.isOn || !thing.activeInHierarchy) return;
  const size = sizeOf(thing);
  const layer = layerAt(thing, 1, seconds + 0.2);
  const glow = light(layer, 'lamp-glow', size * 1.5, LAMP);
  glow.opacity = 0;
  tween(glow).to(seconds, { opacity: 170, scale: 0.4 }, 'quadIn').to(0.1, { opacity: 0 }).start();
  for (let i = 0; i < motes; i++) {
    const mote = light(layer, 'spark', size * 0.13, LAMP);
    const turn = 0.9 + (i / motes) * 2 * Math.PI;
    mote.setPosition(Math.cos(turn) * size * 0.75, Math.sin(turn) * size * 0.75);
    mote.opacity = 0;
    tween(mote)
      .delay((i % 3) * seconds * 0.12)
      .to(seconds * 0.25, { opacity: 230 })
      .to(seconds * 0.5, { x: 0, y: 0, scale: 0.4 }, 'quadIn')
      .set({ opacity: 0 })
      .start();
  }
}

/** With the answer. Sound and the new number belong into the same frame. */
export function blow(thing: Node, weight = SMALL, color = LAMP, size = sizeOf(thing)): void {
  if (!thing.activeInHierarchy) return;
  const { jump, settleSeconds, white, glow, glowSeconds, rings, sparks, reach, rays } = calm.isOn ? CALM : weight;
  const motion = begin(thing);
  const { scale } = motion;
  motion.movement = tween(thing)
    .to(0.05, { scale: jump * scale }, 'quadOut')
    .to(settleSeconds, { scale }, 'backOut')
    .call(rest(thing))
    .start();
  whiten(thing, white);

  const below = layerAt(thing, 0, 1.6);
  const above = layerAt(thing, 1, 1.6);

  if (rays) {
    const beams = light(below, 'lamp-rays', size * rays, color);
    beams.scale = 0.5;
    tween(beams).to(0.16, { scale: 1 }, 'quadOut').to(1.1, { opacity: 0, angle: 16 }, 'quadIn').start();
  }
  for (const layer of [below, above]) {
    const shine = light(layer, 'lamp-glow', size * glow, color);
    shine.scale = 0.7;
    if (layer === above) shine.opacity = 120;
    tween(shine).to(glowSeconds, { opacity: 0, scale: 1.1 }, 'quadOut').start();
  }
  for (let i = 0; i < rings; i++) {
    const ring = light(below, 'blow-ring', size, color);
    ring.scale = 0.55;
    tween(ring)
      .delay(i * 0.08)
      .to(0.38, { scale: 1.35 + reach / 2, opacity: 0 }, 'cubicOut')
      .start();
  }
  for (let i = 0; i < sparks; i++)
    fling(above, size, reach, ((i + Math.random() * 0.35) / sparks) * 2 * Math.PI, i % 3 ? color : WHITE);
}

function whiten(thing: Node, white: number): void {
  if (!white) return;
  setFlash(thing, white);
  tween({ flash: white })
    .delay(0.034)
    .to(0.12, { flash: 0 }, 'quadOut')
    .onUpdate(({ flash }) => thing.isValid && setFlash(thing, Math.round(flash)))
    .start();
}

function fling(layer: Node, size: number, reach: number, turn: number, color: number): void {
  const spark = light(layer, 'spark', size * (0.1 + 0.09 * Math.random()) + 10, color);
  const [x, y] = [Math.cos(turn) * size, Math.sin(turn) * size];
  spark.setPosition(x * 0.3, y * 0.3);
  spark.scale = 0.15;
  const seconds = 0.34 + 0.16 * Math.random();
  const far = reach * (0.75 + 0.35 * Math.random());
  tween(spark)
    .parallel(
      (way) => way.to(seconds, { x: x * far, y: y * far - 12 }, 'cubicOut'),
      (way) => way.to(0.07, { scale: 1 }).to(seconds - 0.07, { scale: 0.2, opacity: 0 }, 'quadIn'),
    )
    .start();
}

/** A new number comes down on the place of the old one, and stays green until it has been read. */
export function land(text: Node, color = GAIN, restColor = motions.get(text)?.color ?? text.color): void {
  if (!text.activeInHierarchy) return;
  const motion = begin(text);
  const { scale } = motion;
  motion.color = restColor;
  text.color = color;
  text.scale = calm.isOn ? scale : 1.7 * scale;
  motion.movement = tween(text)
    .to(0.11, { scale: calm.isOn ? scale : 0.94 * scale }, 'quadIn')
    .to(0.09, { scale }, 'quadOut')
    .delay(0.7)
    .to(0.2, { color: restColor })
    .call(rest(text))
    .start();
}

/** What the next step would bring comes back when the new number has been read. */
export function returnLater(text: Node): void {
  if (motions.has(text)) return; // steps that follow one another don't hide it again and again
  const motion = begin(text);
  text.opacity = 0;
  motion.movement = tween(text).delay(0.2).to(0.15, { opacity: 255 }).delay(0.5).call(rest(text)).start();
}

/** What news bring slides in when their light has gone. */
export function slideIn(thing: Node, seconds = 0.6): void {
  const { x } = thing;
  thing.opacity = 0;
  if (!calm.isOn) thing.x = x - 30;
  tween(thing).delay(seconds).to(0.18, { x, opacity: 255 }, 'quadOut').start();
}

/** Hangs large in the air and falls into its place: stars, signs, seals, flags. The blow follows, in `landed`. */
export function drop(thing: Node, landed: () => void, { from = 2.5, hangSeconds = 0 } = {}): void {
  if (!thing.isValid) return;
  const motion = begin(thing);
  const { scale } = motion;
  thing.scale = calm.isOn ? scale : from * scale;
  motion.movement = tween(thing)
    .delay(hangSeconds)
    .to(0.11, { scale }, 'quadIn')
    .call(rest(thing))
    .call(landed)
    .start();
}

const sizeOf = ({ width, height }: Node): number => Math.max(width, height) || USUAL_SIZE;

/** Right below or above the thing, for a while. Rows lay out whatever is put into them, so it lies next to the row. */
function layerAt(thing: Node, step: 0 | 1, seconds: number): Node {
  let { x, y } = thing;
  x += (0.5 - thing.anchorX) * thing.width * thing.scaleX;
  y += (0.5 - thing.anchorY) * thing.height * thing.scaleY;
  let top = thing;
  while (top.parent!.getComponent(Layout)) {
    top = top.parent!;
    x = x * top.scaleX + top.x;
    y = y * top.scaleY + top.y;
  }
  const layer = new Node('light');
  layer.addComponent(Passing); // offers beside it stay where they are
  layer.setPosition(x, y);
  top.parent!.addChild(layer, top.siblingIndex + step);
  tween(layer)
    .delay(seconds)
    .call(() => layer.destroy())
    .start();
  return layer;
}

const PICTURES = 'ui/common/common/';

function light(layer: Node, frame: (typeof LIGHTS)[number], size: number, color: number): Node {
  const node = new Node(frame);
  const sprite = node.addComponent(Sprite);
  sprite.size = 'custom';
  sprite.picture = PICTURES + frame;
  node.setSize(size, size);
  node.color = color;
  layer.addChild(node);
  setEffect(node, { light: 255 });
  return node;
}

const LIGHTS = ['lamp-glow', 'lamp-rays', 'blow-ring', 'spark'] as const;
let isKindled = false;

/** Loads the pictures of light, for good: a blow is over before they would come. */
export function kindle(): void {
  if (isKindled) return;
  isKindled = true;
  // One that is missing is asked for again, and told of, by whoever shows it.
  for (const frame of LIGHTS) assets.load('frame', PICTURES + frame).catch(() => {});
}
