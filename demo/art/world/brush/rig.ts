// A rig is a paper figure: bones and the pictures that hang on them, listed from back to front.
// Everything is drawn in place, as the figure stands at rest, so a part's picture needs no pivot of its own.
import { type Animation, animation, type Moves } from './clip';

/** Where a picture lies, in design pixels. */
export interface Area {
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
}

/** Fields of the skeleton format that a bone may have besides its place. */
export interface BoneExtra {
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly inherit?: 'onlyTranslation' | 'noScale';
}
interface Bone {
  readonly name: string;
  readonly parent?: string;
  readonly x: number;
  readonly y: number;
  /** -1 below a mirrored bone. */
  readonly up: number;
  readonly extra?: BoneExtra;
  readonly aim?: { readonly target: string; readonly mix: number };
}

/** Pictures by name. */
export type Pictures = Readonly<Record<string, string>>;

export interface PartOptions {
  /** A name for a picture that several parts share. */
  readonly picture?: string;
  /** Further pictures for the same slot. */
  readonly swap?: Pictures;
  /** The slot is empty at rest. */
  readonly hidden?: boolean;
  /** The picture is drawn round its bone instead of in its place. */
  readonly local?: boolean;
  /** Blend mode of the format. */
  readonly blend?: string;
  /** Where the last of several bones ends. */
  readonly tip?: readonly number[];
  readonly color?: string;
  /** Scenery: seen through a thin haze, as all that stands on the map. */
  readonly hazed?: boolean;
}
export interface Part extends PartOptions {
  readonly name: string;
  /** One bone, or several along which the picture bends. */
  readonly bone: string | readonly string[];
  readonly picture: string;
  readonly pictures: Pictures;
}

/** Whether a part is seen in its place while nothing moves. Lights and shadows don't count. */
export const isSeen = ({ name, hidden, local, color }: Part): boolean =>
  !hidden && !local && !color?.endsWith('00') && name !== 'shadow';

/** Into so many pieces a picture is cut where it bends, … */
const BARS = 4;
/** Pixels. A wider piece needs corners inside. */
const WIDEST = 28;
/** … but into none so short, in pixels. */
const CLOSE = 1;

const round = (n: number): number => Math.round(n * 100) / 100;
const ease = (t: number): number => Math.min(Math.max(t, 0), 1);
const LOOPS = /^(idle|walk|ride|wait|animation)/;

export class Rig {
  readonly bones = new Map<string, Bone>([['root', { name: 'root', x: 0, y: 0, up: 1 }]]);
  readonly parts: Part[] = [];
  clips: Record<string, Animation> = {};

  /** `name` is that of its file. */
  constructor(readonly name = 'ske') {}

  /** A bone at a place of the resting figure. */
  bone(name: string, parent: string, x: number, y: number, extra: BoneExtra = {}): this {
    const up = this.boneOf(parent).up * ((extra.scaleY ?? 1) < 0 ? -1 : 1);
    this.bones.set(name, { name, parent, x, y, up, extra });
    return this;
  }

  /** A bone turns towards another one, by a share of the angle. */
  aim(name: string, target: string, mix: number): this {
    this.bones.set(name, { ...this.boneOf(name), aim: { target, mix } });
    return this;
  }

  /** A picture on a bone, or on a list of bones along which it bends: limbs, tails, capes. */
  part(name: string, bone: string | readonly string[], art: string, options: PartOptions = {}): this {
    const { picture = name, swap, ...rest } = options;
    this.parts.push({ ...rest, name, bone, picture, pictures: { [picture]: art, ...swap } });
    return this;
  }

  /** Takes the lines of `moves` whose bones and slots this rig has. */
  clip(name: string, frames: number, moves: Moves): this {
    const has = (key: string): boolean =>
      key[0] === '@' ? this.parts.some((part) => part.name === key.slice(1)) : this.bones.has(key);
    const known = Object.entries(moves).filter(([key]) => has(key));
    if (known.length) this.clips[name] = animation(frames, Object.fromEntries(known), LOOPS.test(name));
    return this;
  }

  /** The skeleton file. `areas` tells where each picture is drawn. */
  toJSON(areas: Readonly<Record<string, Area>>): object {
    const bones = [...this.bones.values()].map(({ name, parent, x, y, extra }) => {
      if (!parent) return { name };
      const above = this.boneOf(parent);
      return { name, parent, x: round(x - above.x), y: round((above.y - y) * above.up), ...extra };
    });
    const constraints = [...this.bones.values()].flatMap(({ name, aim }) =>
      aim ? { type: 'ik', name, bones: [name], ...aim } : [],
    );
    const slots = this.parts.map(({ name, bone, picture, hidden, blend, color }) => ({
      name,
      bone: typeof bone === 'string' ? bone : bone[0],
      ...(hidden ? {} : { attachment: picture }),
      ...(blend && { blend }),
      ...(color && { color }),
    }));
    const attachments: Record<string, Record<string, object>> = {};
    for (const part of this.parts) {
      attachments[part.name] = {};
      for (const picture of Object.keys(part.pictures)) {
        const { bone } = part;
        attachments[part.name][picture] =
          typeof bone === 'string'
            ? this.stiff(bone, !!part.local, areas[picture])
            : this.bending(bone, part.tip, areas[picture]);
      }
    }
    return {
      skeleton: { spine: '4.3.00', images: './' },
      bones,
      ...(constraints.length && { constraints }),
      slots,
      skins: [{ name: 'default', attachments }],
      animations: this.clips,
    };
  }

  private boneOf(name: string): Bone {
    const bone = this.bones.get(name);
    if (!bone) throw new Error(`${this.name} has no bone ${name}.`);
    return bone;
  }

  private stiff(name: string, local: boolean, { x, y, w, h }: Area): object {
    const at = { ...this.boneOf(name), ...(local && { x: 0, y: 0 }) };
    const place = { x: round(x + w / 2 - at.x), y: round((at.y - y - h / 2) * at.up), width: w, height: h };
    return at.up < 0 ? { ...place, scaleY: -1 } : place;
  }

  /**
   * Bars across the picture, close together where it bends: in between, two corners carry it as well as many. Each corner
   * follows the two bones that are nearest along the chain.
   */
  private bending(names: readonly string[], tip: readonly number[] | undefined, { x, y, w, h }: Area): object {
    const chain = names.map((name) => this.boneOf(name));
    const last = chain[chain.length - 1];
    const before = chain[chain.length - 2];
    const [tipX, tipY] = tip ?? [2 * last.x - before.x, 2 * last.y - before.y];
    const length = Math.hypot(tipX - chain[0].x, tipY - chain[0].y);
    const [alongX, alongY] = [(tipX - chain[0].x) / length, (tipY - chain[0].y) / length];
    const along = (px: number, py: number): number => (px - chain[0].x) * alongX + (py - chain[0].y) * alongY;
    const joints = chain.map((bone) => along(bone.x, bone.y));
    const index = names.map((name) => [...this.bones.keys()].indexOf(name));
    const weigh = (s: number): [number, number][] => {
      const weights = chain.map((_, i) => {
        const enter = i === 0 ? 1 : ease((s - joints[i]) / (joints[i] - joints[i - 1]) + 0.5);
        const leave = i === chain.length - 1 ? 0 : ease((s - joints[i + 1]) / (joints[i + 1] - joints[i]) + 0.5);
        return enter * (1 - leave);
      });
      const total = weights.reduce((a, b) => a + b, 0);
      return weights.map((weight, i): [number, number] => [i, weight / total]).filter(([, weight]) => weight > 0.001);
    };

    const ends = [along(x, y), along(x + w, y), along(x, y + h), along(x + w, y + h)];
    const [start, end] = [Math.min(...ends), Math.max(...ends)];
    const bends = joints.slice(1).flatMap((joint, i) => {
      const reach = (joint - joints[i]) / 2;
      return Array.from({ length: BARS + 1 }, (_, bar) => joint + reach * ((2 * bar) / BARS - 1));
    });
    const inside = bends.filter((s) => s > start + CLOSE && s < end - CLOSE).sort((a, b) => a - b);
    const bars = [start, ...inside.filter((s, i) => !i || s - inside[i - 1] > CLOSE), end];
    const lying = Math.abs(alongX) > Math.abs(alongY);
    const within = (value: number, low: number, size: number): number => Math.min(Math.max(value, low), low + size);
    const wide = Math.max(1, Math.round((lying ? h : w) / WIDEST));
    const corners = bars.flatMap((s) =>
      Array.from({ length: wide + 1 }, (_, i): [number, number] => {
        if (lying) {
          const py = y + (h * i) / wide;
          return [within(chain[0].x + (s - (py - chain[0].y) * alongY) / alongX, x, w), py];
        }
        const px = x + (w * i) / wide;
        return [px, within(chain[0].y + (s - (px - chain[0].x) * alongX) / alongY, y, h)];
      }),
    );
    const uvs = corners.flatMap(([px, py]) => [Number(((px - x) / w).toFixed(4)), Number(((py - y) / h).toFixed(4))]);
    const vertices = corners.flatMap(([px, py]) => {
      const used = weigh(along(px, py));
      const hung = used.flatMap(([i, weight]) => {
        const { x: boneX, y: boneY, up } = chain[i];
        return [index[i], round(px - boneX), round((boneY - py) * up), Number(weight.toFixed(3))];
      });
      return [used.length, ...hung];
    });
    const triangles = corners.slice(0, -wide - 1).flatMap((_, a) => {
      const b = a + wide + 1;
      return b % (wide + 1) === wide ? [] : [a, a + 1, b, a + 1, b + 1, b];
    });
    return { type: 'mesh', uvs, triangles, vertices, hull: 0, width: w, height: h };
  }
}
