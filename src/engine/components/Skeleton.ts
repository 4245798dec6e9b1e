import {
  AnimationState,
  AnimationStateData,
  type Bone,
  Physics,
  Skeleton as Pose,
  type SkeletonData,
  type TrackEntry,
} from '@esotericsoftware/spine-core';
import { Wish } from '../assets/Wish';
import { guard } from '../guard';
import { frame } from '../node/frame';
import type { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { ALL_SLOTS, FullShape, isElaborate, type SlotRange, type VertexEffect } from '../parts/FullShape';
import { MySpineAssembler, type SharedPlace } from '../parts/MySpineAssembler';
import { Shape, shapeAt } from '../parts/Shape';
import { Drawing } from './Drawing';

Pose.yDown = true; // as the views have it; a bone's world position is (worldX, -worldY) for the game

declare module '../node/Stage' {
  interface StageEvents {
    'spine_skeleton-destroy': [skeleton: Skeleton];
  }
}
/** Rises from a skeleton's node when it appears or has other data. */
export const SKELETON_UPDATED = 'spine_skeleton-data-update';

interface Follower {
  readonly node: Node;
  readonly bone: string;
  readonly mirrored: boolean;
}

/** In the order in which they appeared: the parts of one figure follow each other. */
const running = new Set<Skeleton>();

export const crowd = {
  /** So many move their bones in one frame. A larger crowd does it in turns: nobody sees it. */
  mostAFrame: 80,
  /** Among so many, figures of a kind share how they stand at each moment of an animation. See `shapeAt`. */
  sharesFrom: 60,
};
let turn = 0;
/** Seconds of all frames. */
let now = 0;

/** Runs after the late updates: what code wrote to bones is kept if no animation keys it. */
frame.systems.skeletons = (dt) => {
  now += dt;
  const turns = Math.ceil(running.size / crowd.mostAFrame);
  turn = (turn + 1) % turns || 0;
  let i = 0;
  for (const skeleton of running) if (Math.floor((i++ * turns) / running.size) === turn) skeleton.takeTurn();
};

/** An animated figure. The data is shared: fifty units of a kind load it once. */
export class Skeleton extends Drawing {
  /** Called whenever an animation ends, and at the end of each round of a loop. */
  onComplete: ((animation: string) => void) | null = null;

  #path = '';
  #data: SkeletonData | null = null;
  #animation = '';
  #loop = true;
  #speed = 1;
  #pose: Pose | null = null;
  #state: AnimationState | null = null;
  #assembler: MySpineAssembler | null = null;
  /** How its own bones stand. */
  #shape: Shape | null = null;
  /** Its bones are in other hands: it may stand as no other of its kind does. */
  #isPosed = false;
  /** What it was told to do before its data came, and the animation with which it then begins. */
  #plan: { readonly first: string; readonly acts: (() => void)[] } | null = null;
  /** Pictures that code has put into slots. */
  readonly #pictures = new Map<string, string | null>();
  #followers: Follower[] = [];
  /** Seconds since its bones have moved. */
  #passed = 0;
  /** Until when its clock has run. */
  #seen = 0;
  #place: SharedPlace | null = null;
  #slotRange = ALL_SLOTS;
  #vertexEffect: VertexEffect | null = null;
  #premultipliedAlpha = false;
  #wish = this.wishFor('skeleton');

  private wishFor(kind: 'skeleton' | 'premultipliedSkeleton'): Wish<typeof kind> {
    return new Wish(kind, (data, error) => {
      if (error) guard.report(error, `${this.node.path}: skeleton`);
      this.take(data);
    });
  }

  /** Path of the data to load. Of several requests the latest wins; "" clears it. */
  get path(): string {
    return this.#path;
  }
  set path(path: string) {
    if (path === this.#path) return;
    this.#path = path;
    if (this.life.loaded) this.#wish.want(path);
  }

  /** The pictures of `path` hold colours that are already multiplied by their opacity, as editors may write them. */
  get premultipliedAlpha(): boolean {
    return this.#premultipliedAlpha;
  }
  set premultipliedAlpha(premultiplied: boolean) {
    if (premultiplied === this.#premultipliedAlpha) return;
    this.#premultipliedAlpha = premultiplied;
    if (this.#path) this.take(null);
    this.#wish.drop();
    this.#wish = this.wishFor(premultiplied ? 'premultipliedSkeleton' : 'skeleton');
    if (this.life.loaded && this.#path) this.#wish.want(this.#path);
  }

  /** Data that somebody else loaded and keeps. It takes the place of `path`. */
  get data(): SkeletonData | null {
    return this.#data;
  }
  set data(data: SkeletonData | null) {
    this.#path = '';
    this.#wish.drop();
    this.take(data);
  }

  override get isPending(): boolean {
    return this.#wish.isPending;
  }

  /** What it plays as soon as it has data. Change it with `play` to start anew. */
  get animation(): string {
    return this.#plan?.first ?? this.#animation;
  }
  set animation(name: string) {
    if (this.#state) this.play(name, this.#loop);
    this.#plan = null;
    this.#animation = name;
  }

  /** Whether `animation` begins again at its end. */
  get loop(): boolean {
    return this.#loop;
  }
  set loop(loop: boolean) {
    this.#loop = loop;
    const entry = this.#state?.getTrack(0);
    if (entry) entry.loop = loop;
  }

  /** 1 is the speed in which it was made; 0 holds the picture. */
  get speed(): number {
    return this.#speed;
  }
  set speed(speed: number) {
    this.wind(); // what has passed went at the old one
    this.#speed = speed;
  }

  /** In the order of the data. */
  get animations(): readonly string[] {
    return this.#data?.animations.map(({ name }) => name) ?? [];
  }

  has(animation: string): boolean {
    return !!this.#data?.findAnimation(animation);
  }

  get slots(): readonly string[] {
    return this.#data?.slots.map(({ name }) => name) ?? [];
  }

  override uncopied(): readonly string[] {
    return this.#path ? ['data', 'time'] : ['path', 'time'];
  }

  protected override onLoad(): void {
    if (this.#path) this.#wish.want(this.#path);
  }

  protected override onEnable(): void {
    running.add(this);
    this.#seen = now;
    if (this.#data) this.node.rise(SKELETON_UPDATED, this);
  }

  protected override onDisable(): void {
    this.wind();
    running.delete(this);
  }

  protected override onDestroy(): void {
    this.#wish.drop();
    stage.events.emit('spine_skeleton-destroy', this);
  }

  private take(data: SkeletonData | null): void {
    if (data === this.#data) return;
    this.#data = data;
    this.#pose = data && new Pose(data);
    this.#state = data && new AnimationState(new AnimationStateData(data));
    this.#state?.addListener({ complete: (entry) => this.completed(entry) });
    this.#isPosed = false;
    this.reshape();
    this.#seen = now;
    if (this.#animation) this.play(this.#animation, this.#loop);
    if (data) {
      for (const act of this.#plan?.acts ?? []) act();
      this.#plan = null;
      for (const [slot, picture] of this.#pictures) this.showPicture(slot, picture);
    }
    if (!this.node) return;
    this.paint();
    if (data && this.life.enabled) this.node.rise(SKELETON_UPDATED, this);
  }

  private completed(entry: TrackEntry): void {
    const name = entry.animation?.name ?? '';
    if (this.onComplete) guard.run(`${this.node.path}: end of ${name}`, () => this.onComplete?.(name));
  }

  // Playing

  /**
   * Plays on top of everything else. A finished animation holds its last frame. `onEnd` hears its end, and each round of
   * a loop. False if the data has no such animation. Without data it's false as well, and plays when the data comes.
   */
  play(name: string, loop = false, onEnd?: () => void): boolean {
    if (!this.#data) this.#plan = { first: name, acts: [() => this.play(name, loop, onEnd)] };
    if (!this.#pose || !this.#state || !this.#data?.findAnimation(name)) return false;
    this.wind();
    this.#animation = name;
    this.#loop = loop;
    this.hear(this.#state.setAnimation(0, name, loop), onEnd);
    // The first frame of an animation resets what the last one had keyed. Now, and not after code has written to bones.
    this.#state.apply(this.#pose);
    return true;
  }

  /** After the present animation, or after its present round. */
  queue(name: string, loop = false, onEnd?: () => void): boolean {
    if (!this.#data) this.later(() => this.queue(name, loop, onEnd));
    if (!this.#state || !this.#data?.findAnimation(name)) return false;
    this.wind();
    this.hear(this.#state.addAnimation(0, name, loop, 0), onEnd);
    return true;
  }

  private later(act: () => void): void {
    this.#plan ??= { first: this.#animation, acts: [] };
    this.#plan.acts.push(act);
  }

  private hear(entry: TrackEntry, onEnd?: () => void): void {
    if (onEnd)
      entry.listener = { complete: () => guard.run(`${this.node.path}: end of ${entry.animation?.name}`, onEnd) };
  }

  /** Seconds that an animation takes at speed 1; 0 if there is none of that name. */
  durationOf(name: string): number {
    return this.#data?.findAnimation(name)?.duration ?? 0;
  }

  /** Seconds since the present animation began. Two skeletons with the same time stay in step. */
  get time(): number {
    this.wind();
    return this.#state?.getTrack(0)?.trackTime ?? 0;
  }
  set time(time: number) {
    if (!this.#data) this.later(() => (this.time = time));
    this.wind();
    const entry = this.#state?.getTrack(0);
    if (entry) entry.trackTime = time;
  }

  // Bones and pictures

  /** False keeps it out of the draw call of what lies behind it. */
  enableBatch = true;

  /** Where its pictures lie in a texture that many skeletons share; null if it draws from its own. */
  get place(): SharedPlace | null {
    return this.#place;
  }
  drawFrom(place: SharedPlace | null): void {
    this.#place = place;
    this.#assembler?.drawFrom(place, this.enableBatch);
  }

  /** Which slots are drawn. */
  get slotRange(): SlotRange {
    return this.#slotRange;
  }
  set slotRange(range: SlotRange) {
    this.#slotRange = range;
    this.reshape();
    this.repaint();
  }

  /** Bends and colours it while it is drawn. */
  get vertexEffect(): VertexEffect | null {
    return this.#vertexEffect;
  }
  set vertexEffect(effect: VertexEffect | null) {
    this.#vertexEffect = effect;
    this.reshape();
    this.repaint();
  }

  /** Few figures need more than a plain shape. Those have their own, which no other of their kind can share. */
  private reshape(): void {
    const data = this.#data;
    this.#assembler = null;
    this.#shape = data && new Shape();
    if (!data || !(this.#vertexEffect || this.#slotRange !== ALL_SLOTS || isElaborate(data))) return;
    this.#shape = new FullShape(data, this);
    this.takeBones();
  }

  /** Write to its `pose`. What an animation keys, it writes again. */
  findBone(name: string): Bone | null {
    const bone = this.#pose?.findBone(name) ?? null;
    if (bone) this.takeBones();
    return bone;
  }

  /** Another picture of the data in a slot, or none. It stays there when other data comes that has it too. */
  setAttachment(slot: string, picture: string | null): void {
    this.#pictures.set(slot, picture);
    this.showPicture(slot, picture);
  }
  private showPicture(slot: string, picture: string | null): void {
    const pose = this.#pose;
    if (!pose?.findSlot(slot) || (picture && !pose.getAttachment(slot, picture))) return;
    this.takeBones();
    pose.setAttachment(slot, picture ?? '');
  }

  /** From now on it moves its own bones. They may have rested while it looked like others. */
  private takeBones(): void {
    if (this.#isPosed) return;
    this.#isPosed = true;
    this.#state!.apply(this.#pose!);
    this.#pose!.updateWorldTransform(Physics.pose);
  }

  /**
   * Keeps a node on a bone, in place, angle and scale. The node must be a sibling that isn't moved otherwise. It stays
   * on the bone of that name when the data changes.
   */
  follow(node: Node, bone: string, mirrored = false): void {
    this.#followers.push({ node, bone, mirrored });
  }

  /** Between its turns, its clock stands still until somebody asks. */
  private wind(): void {
    if (running.has(this)) this.advance(now - this.#seen);
    this.#seen = now;
  }
  private advance(dt: number): void {
    this.#state?.update(dt * this.#speed);
    this.#passed += dt;
  }

  takeTurn(): void {
    this.wind();
    this.step(0);
  }
  step(dt: number): void {
    const pose = this.#pose;
    const state = this.#state;
    if (!pose || !state) return;
    if (dt) this.advance(dt);
    const entry = state.getTrack(0);
    const isOneOfMany = running.size >= crowd.sharesFrom && !this.#isPosed && !this.#followers.length;
    if (isOneOfMany && entry?.animation && isWithinRound(entry)) {
      this.#assembler?.draw(shapeAt(this.#data!, entry.animation, entry.getAnimationTime()));
      return;
    }
    state.apply(pose);
    pose.update(this.#passed);
    this.#passed = 0;
    pose.updateWorldTransform(Physics.update);
    this.#assembler?.draw(this.#shape!.take(pose));
    for (const { node, bone: name, mirrored } of this.#followers) {
      const bone = pose.findBone(name);
      if (!bone || !node.isValid) continue;
      const { worldX, worldY, a, b, c, d } = bone.appliedPose;
      node.setPosition(worldX, -worldY);
      node.angle = (-Math.atan2(c, a) * 180) / Math.PI;
      node.scaleX = Math.hypot(a, c);
      node.scaleY = Math.hypot(b, d) * (mirrored ? -1 : 1);
    }
  }

  protected override paint(): void {
    if (this.#pose && !this.#assembler && views.drawing) {
      this.#assembler = new MySpineAssembler(this.node.view, this.#data!, (parts) => this.setParts(parts));
      this.#assembler.drawFrom(this.#place, this.enableBatch);
    }
    if (!this.#pose) this.setParts([]);
    this.step(0);
  }
}

/** Its beginning, its end and what follows are events: the player of animations has to come by for them. */
function isWithinRound({ animation, trackTime, trackLast, next, mixingFrom }: TrackEntry): boolean {
  const { duration } = animation!;
  const isSameRound = Math.floor(trackTime / duration) === Math.floor(trackLast / duration);
  return !!duration && isSameRound && !next && !mixingFrom;
}
