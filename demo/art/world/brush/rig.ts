// A rig is a paper figure: bones and the pictures that hang on them, listed from back to front.
// Everything is drawn in place, as the figure stands at rest, so a part's picture needs no pivot of its own.
import { type Animation, animation, type Moves } from './clip';
import { bend } from './mesh';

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
  /** Instead of black. */
  readonly dark?: string;
  /** Scenery: seen through a thin haze, as all that stands on the map. */
  readonly hazed?: boolean;
}
export interface Part extends PartOptions {
  readonly name: string;
  /** One bone, or several along which the picture bends. */
  readonly bone: string | readonly string[];
  readonly picture: string;
  readonly pictures: Pictures;
  /** Instead of a picture: up to the slot `end`, nothing is seen outside of this polygon. */
  readonly window?: { readonly outline: readonly number[]; readonly end: string };
}

/** Whether a part is seen in its place while nothing moves. Lights and shadows don't count. */
export const isSeen = ({ name, hidden, local, color }: Part): boolean =>
  !hidden && !local && !color?.endsWith('00') && name !== 'shadow';

const round = (n: number): number => Math.round(n * 100) / 100;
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

  /** Cuts off what sticks out of a polygon, from here up to the slot `end`. */
  window(name: string, outline: readonly number[], end: string): this {
    this.parts.push({ name, bone: 'root', picture: name, pictures: {}, window: { outline, end } });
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
    const slots = this.parts.map(({ name, bone, picture, hidden, blend, color, dark }) => ({
      name,
      bone: typeof bone === 'string' ? bone : bone[0],
      ...(hidden ? {} : { attachment: picture }),
      ...(blend && { blend }),
      ...(color && { color }),
      ...(dark && { dark }),
    }));
    const attachments: Record<string, Record<string, object>> = {};
    for (const part of this.parts) {
      attachments[part.name] = {};
      if (part.window) {
        const { outline, end } = part.window;
        const vertices = outline.map((place, i) => (i % 2 ? -place : place));
        attachments[part.name][part.picture] = { type: 'clipping', end, vertexCount: outline.length / 2, vertices };
      }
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

  private bending(names: readonly string[], tip: readonly number[] | undefined, area: Area): object {
    const numbers = [...this.bones.keys()];
    const chain = names.map((name) => ({ ...this.boneOf(name), index: numbers.indexOf(name) }));
    const [before, last] = chain.slice(-2);
    return bend(chain, tip ?? [2 * last.x - before.x, 2 * last.y - before.y], area);
  }
}
