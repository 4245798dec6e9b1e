// What all effects are made of: stars, rings, flames and flakes, and bones that start at the middle.
// A dark seam lies under everything bright, so that it can be read on snow as well as in a cave.
import { darker, fade, fill, halo, mix, oval, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';

const tenth = (n: number): number => Math.round(n * 10) / 10;
export function polar(degrees: number, r: number): [x: number, y: number] {
  const angle = (degrees * Math.PI) / 180;
  return [tenth(Math.cos(angle) * r), tenth(Math.sin(angle) * r)];
}
export const both = (keys: string): string => `sx ${keys} | sy ${keys}`;

export const star = (r: number, thin = 0.16, points = 4) =>
  `M${Array.from({ length: points * 2 }, (_, i) => polar((i * 180) / points - 90, i % 2 ? r * thin : r).join(' ')).join('L')}Z`;
export const ring = (r: number, color: string, width: number) =>
  stroke(oval(0, 0, r), darker(color, 0.45), width * 2, 0.5) +
  stroke(oval(0, 0, r), color, width * 1.3) +
  stroke(oval(0, 0, r), '#ffffff', width * 0.4, 0.9);
export const column = (id: string, color: string, w: number, h: number) =>
  `${fade(id, [
    [0, color, 0],
    [1, color, 0.85],
  ])}<path d="M${-w} ${-h}L${w} ${-h}L${w * 0.8} 0Q0 ${w * 0.4} ${-w * 0.8} 0Z" ` + `fill="url(#${id})"/>`;
export const glint = (color: string, r: number) =>
  halo(0, 0, r * 1.1) + fill(star(r), color) + fill(star(r * 0.6, 0.22), '#ffffff');
/** A star that is a thing, with a line round it. */
export const medal = (r: number, color: string, points = 5) =>
  shape(star(r, 0.52, points), color, { line: 2.2, shade: r * 0.16, rim: 2 });

/** Copies of a picture round the middle, `far` from it. */
export const wreath = (count: number, art: string, far = 0) =>
  Array.from(
    { length: count },
    (_, i) => `<g transform="rotate(${(i * 360) / count}) translate(0 ${-far})">${art}</g>`,
  ).join('');

/** A tongue of fire that stands on (0,0); `colors` go from its edge to its heart. */
export function flame(w: number, h: number, [outer, inner, core]: readonly string[]): string {
  const tongue = (s: number, y: number) =>
    `0,${y + 2} ${-w * 0.4 * s},${y - h * 0.06 * s} ${-w * 0.5 * s},${y - h * 0.34 * s} ` +
    `${-w * 0.24 * s},${y - h * 0.62 * s} ${w * 0.06 * s},${y - h * s}! ${w * 0.12 * s},${y - h * 0.7 * s} ` +
    `${w * 0.4 * s},${y - h * 0.52 * s} ${w * 0.5 * s},${y - h * 0.28 * s} ${w * 0.38 * s},${y - h * 0.05 * s}`;
  return (
    shape(tongue(1, 0), outer, { line: 2.2, shade: 0, rim: 2 }) +
    fill(tongue(0.66, -h * 0.03), inner) +
    fill(tongue(0.34, -h * 0.05), core)
  );
}

/** A cloud of smoke or dust. */
export function puff(tint: string, r = 30) {
  const dents = Array.from({ length: 7 }, (_, i) => polar((i * 360) / 7 + 10, r * 0.9)),
    bulge = r * 0.46;
  const d = `M${dents[6].join(' ')}${dents.map((dent) => `A${bulge} ${bulge} 0 0 1 ${dent.join(' ')}`).join('')}Z`;
  return shape(d, tint, { line: 2.4, shade: r * 0.3, rim: r * 0.13 });
}

/** A splinter that points to the right. */
export const shard = (length: number, width: number, color: string) =>
  shape(`! ${-length * 0.4},0 ${-length * 0.1},${-width} ${length * 0.6},0 ` + `${-length * 0.1},${width}`, color, {
    line: 2.2,
    shade: 2,
    rim: 0,
    inside: fill(`! ${-length * 0.4},0 ${-length * 0.1},${-width} ${length * 0.6},0`, mix(color, '#ffffff', 0.65)),
  });

export function flake(r: number, color: string, width: number) {
  const barb = (y: number, w: number) => `M${-r * w} ${-r * (y + 0.26)}L0 ${-r * y}L${r * w} ${-r * (y + 0.26)}`;
  const arm = stroke(`M0 0V${-r}${barb(0.6, 0.3)}${barb(0.34, 0.2)}`, color, width);
  return wreath(6, arm);
}

/** A feather that hangs from (0,0). */
export const feather = (h: number, color = '#ffffff') =>
  shape(
    `0,0! ${h * 0.2},${h * 0.3} ${h * 0.16},${h * 0.76} 0,${h}! ` + `${-h * 0.18},${h * 0.72} ${-h * 0.16},${h * 0.26}`,
    color,
    { line: 2, shade: 2, rim: 1.4, inside: stroke(`M0 4V${h * 0.8}`, '#e0c890', 1.8) },
  );

/** A wing that opens to the right from its shoulder at (0,0). */
export function wing(r: number, vein = '#f0c860') {
  const plume = (angle: number, length: number, w: number) => {
    const points =
      `0,${-w * 0.5}! ${length * 0.5},${-w} ${length * 0.88},${-w * 0.8} ${length},0 ${length * 0.86},${w * 0.7} ` +
      `${length * 0.4},${w * 0.7}`;
    const quill = stroke(`M${length * 0.42} 0H${length * 0.8}`, vein, 2);
    return `<g transform="rotate(${angle})">${shape(points, '#fffdf4', { line: 2.2, shade: 2.4, rim: 2, inside: quill })}</g>`;
  };
  return (
    [
      [24, 0.56],
      [4, 0.74],
      [-15, 0.9],
      [-33, 1],
      [-51, 0.98],
    ]
      .map(([angle, length]) => plume(angle, r * length, r * 0.13))
      .join('') +
    [
      [2, 0.42],
      [-24, 0.5],
      [-48, 0.54],
    ]
      .map(([angle, length]) => plume(angle, r * length, r * 0.12))
      .join('')
  );
}

/** Keys of a life as long as the loop that begins at frame `born` and runs on past the loop's end. */
export function around(frames: number, born: number, keys: readonly (readonly number[])[]): string {
  if (!born) return keys.map((key) => key.join(':')).join(' ');
  const next = keys.findIndex(([time]) => time + born > frames),
    [t0, v0] = keys[next - 1],
    [t1, v1] = keys[next];
  const seam = v0 + ((v1 - v0) * (frames - born - t0)) / (t1 - t0);
  const late = keys.slice(next).map(([time, value]) => [time + born - frames - (time === frames ? 0.01 : 0), value]);
  const early = keys.slice(0, next).map(([time, value]) => [time + born, value]);
  return [[0, seam], ...late, ...early, [frames, seam]].map((key) => key.join(':')).join(' ');
}

/** A path round the middle, `late` frames behind; what is at the back is fainter. Gives motion and fade. */
export const orbit = (frames: number, late: number, w: number, h: number, up = 0): [motion: string, fade: string] => [
  `x ~${w}@${late} | y ~${h}@${late + frames / 4}+${up}`,
  `~0.3@${late - frames / 4}+0.7`,
];

interface SpriteOptions {
  /** A name for a picture that several sprites share. */
  readonly picture?: string;
  readonly blend?: string;
  readonly parent?: string;
  readonly color?: string;
  readonly dark?: string;
}

export interface Glow {
  readonly color: string;
  /** Quality of what has dropped. */
  readonly grade?: number;
  /** The drawing that it shares with others. */
  readonly form?: string;
  /** What the game calls its clip, if not "animation". */
  readonly clip?: string;
}
/** Draws one effect. What has no colours of its own is painted in those of its element. */
export type Spell = (fx: Effect, look: Glow) => void;

export class Effect extends Rig {
  readonly moves: Record<string, string> = {};
  /** One sprite with its own bone: `motion` and `fade` are clip texts. */
  sprite(name: string, art: string, motion: string, fade?: string, options: SpriteOptions = {}): this {
    const { picture, blend = 'normal', parent = 'root', color, dark } = options;
    this.bone(name, parent, 0, 0).part(name, name, art, { picture, blend, color, dark });
    this.moves[name] = motion;
    if (fade) this.moves[`@${name}`] = `o ${fade}`;
    return this;
  }
  /** Many sprites with one picture; `life(i)` gives [motion, fade] of each. */
  swarm(
    name: string,
    count: number,
    art: string,
    life: (i: number) => readonly [motion: string, fade?: string],
    options?: SpriteOptions,
  ): this {
    for (let i = 0; i < count; i++) {
      const [motion, fade] = life(i);
      this.sprite(`${name}${i}`, art, motion, fade, { picture: name, ...options });
    }
    return this;
  }
  /** The ground seen at a slant: what lies on it hangs on the bone "floor". */
  floor(): this {
    return this.bone('floor', 'root', 0, 0, { scaleY: 0.42 });
  }
  /** A light that flares up at the middle and is gone. */
  flash(r: number, last: number, tint = 'glow', y = 0): this {
    return this.sprite(
      'flash',
      halo(0, y, r, tint),
      both(`0:0.4 2:1.2 ${last}:0.6`),
      `0:1 ${last * 0.4}:0.9 ${last}:0`,
      { blend: 'additive' },
    );
  }
  run(frames: number): this {
    return this.clip('animation', frames, this.moves);
  }
}
