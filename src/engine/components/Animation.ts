import { assets } from '../assets/Assets';
import { guard } from '../guard';
import { Component } from '../node/Component';
import type { Node } from '../node/Node';
import type { Frame } from '../parts/Frame';
import { type Ease, easings } from '../tween/easing';
import { Sprite } from './Sprite';

declare module '../node/Node' {
  interface NodeEvents {
    /** A clip of the node's animation has reached its end. One that repeats never does. */
    animationFinished: [clip: string];
  }
}

type TrackField = 'x' | 'y' | 'angle' | 'scale' | 'scaleX' | 'scaleY' | 'opacity' | 'width' | 'height';

/** A value at a time in seconds, and how the way from here to the next key begins and ends. */
export type Key = readonly [seconds: number, value: number, ease?: Ease];

/** Plain data, written as a constant beside the prefab that uses it. */
export interface AnimationClip {
  readonly name: string;
  readonly seconds: number;
  readonly repeats?: boolean;
  /** So often a second it changes. Without this it does in each frame, which is too much for what a whole crowd wears. */
  readonly rate?: number;
  /** Paths of the pictures that the node's sprite shows one after the other, each for the same time. */
  readonly pictures?: readonly string[];
  /** Keys by node, as in "body/arm" ("" is the animation's own), and by field. */
  readonly tracks?: Readonly<Record<string, { readonly [Field in TrackField]?: readonly Key[] }>>;
}

interface Track {
  readonly node: Node;
  readonly field: TrackField;
  readonly keys: readonly Key[];
}

/** Plays clips by name. */
export class Animation extends Component {
  static override copied = true;

  #clips: readonly AnimationClip[] = [];
  #playsOnLoad = true;
  #speed = 1;

  #clip: AnimationClip | null = null;
  #time = 0;
  /** Seconds since the last change. */
  #rested = 0;
  #tracks: Track[] = [];
  readonly #frames = new Map<string, Frame | null>();

  get clips(): readonly AnimationClip[] {
    return this.#clips;
  }
  set clips(clips: readonly AnimationClip[]) {
    this.#clips = clips;
    if (this.life.loaded) this.loadPictures();
  }

  get playsOnLoad(): boolean {
    return this.#playsOnLoad;
  }
  set playsOnLoad(plays: boolean) {
    this.#playsOnLoad = plays;
  }

  /** 2 is twice as fast. */
  get speed(): number {
    return this.#speed;
  }
  set speed(speed: number) {
    this.#speed = speed;
  }

  /** Name of the one that plays, or "". */
  get current(): string {
    return this.#clip?.name ?? '';
  }

  /** Without a name, the first one. */
  find(name = ''): AnimationClip | null {
    return this.#clips.find((clip) => !name || clip.name === name) ?? null;
  }

  /** Begins anew, `from` some seconds on. Answers with the clip's length; a missing clip is skipped, and has none. */
  play(name = '', from = 0): number {
    const clip = this.find(name);
    if (!clip) return 0;
    this.#clip = clip;
    this.#time = from;
    this.#tracks = Object.entries(clip.tracks ?? {}).flatMap(([path, fields]) => {
      const node = path ? this.node.getChildByPath(path) : this.node;
      return node
        ? Object.entries(fields).map(([field, keys]) => ({ node, field: field as TrackField, keys: keys! }))
        : [];
    });
    this.show(clip);
    return clip.seconds;
  }

  /** Everything stays as it is. */
  stop(): void {
    this.#clip = null;
  }

  protected override onLoad(): void {
    this.loadPictures();
    if (this.#playsOnLoad && !this.#clip) this.play();
  }

  protected override onDestroy(): void {
    for (const path of this.#frames.keys()) assets.release('frame', path);
    this.#frames.clear();
  }

  protected override update(dt: number): void {
    const clip = this.#clip;
    if (!clip) return;
    this.#time += dt * this.#speed;
    const isOver = this.#time >= clip.seconds - 1e-9;
    if (isOver) this.#time = clip.repeats && clip.seconds ? this.#time % clip.seconds : clip.seconds;
    this.#rested += dt;
    if (isOver || !clip.rate || this.#rested >= 1 / clip.rate - 1e-9) this.show(clip);
    if (!isOver || clip.repeats) return;
    this.#clip = null;
    this.node.emit('animationFinished', clip.name);
  }

  private show({ pictures, seconds }: AnimationClip): void {
    this.#rested = 0;
    for (const { node, field, keys } of this.#tracks) if (node.isValid) node[field] = valueAt(keys, this.#time);
    if (!pictures?.length) return;
    const index = Math.min(pictures.length - 1, Math.floor((this.#time / seconds) * pictures.length + 1e-6));
    const frame = this.#frames.get(pictures[index]!);
    const sprite = frame && this.node.getComponent(Sprite);
    if (sprite && sprite.frame !== frame) sprite.frame = frame;
  }

  /** They stay loaded as long as the component lives, or each round would fetch them again. */
  private loadPictures(): void {
    for (const path of new Set(this.#clips.flatMap(({ pictures = [] }) => pictures))) {
      if (this.#frames.has(path)) continue;
      this.#frames.set(path, null);
      assets.load('frame', path).then(
        (frame) => {
          if (this.isValid) this.#frames.set(path, frame);
        },
        (error: unknown) => {
          this.#frames.delete(path);
          guard.report(error, `${this.node.path}: picture of an animation`);
        },
      );
    }
  }
}

function valueAt(keys: readonly Key[], time: number): number {
  let next = 0;
  while (next < keys.length && keys[next]![0] <= time) next++;
  const after = keys[next];
  const before = keys[next - 1];
  if (!before || !after) return (before ?? after)![1];
  const [start, from, ease = 'linear'] = before;
  const [end, to] = after;
  return from + (to - from) * easings[ease]((time - start) / (end - start));
}
