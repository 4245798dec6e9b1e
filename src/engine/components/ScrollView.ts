import { Component } from '../node/Component';
import type { Node } from '../node/Node';
import type { Point } from '../node/space';
import { listen, type Touch } from '../touch/listen';
import { placeIn } from '../touch/Touches';
import { easings } from '../tween/easing';

declare module '../node/Node' {
  interface NodeEvents {
    /** The content of a scroll view has moved, whoever moved it. */
    scrolling: [view: ScrollView];
    /** It has come to rest after the player or an animation moved it. */
    scrollEnded: [view: ScrollView];
  }
}

type Axis = 'x' | 'y';
const AXES: readonly Axis[] = ['x', 'y'];

/** A finger may tremble this far and still press a button of the list. */
const SLACK = 8;
/** Share of the speed that is left after a second of gliding, and after a second beyond the edge. */
const GLIDE = 0.05;
const BRAKE = 1e-9;
/** Share of the way beyond the edge that is left after a second of swinging back. */
const RETURN = 1e-6;
/** Beyond the edge the content follows the finger only so far. */
const STRETCH = 0.4;
/** Pixels a second below which it stands still. */
const STILL = 10;

/**
 * `rest`: nothing moves. `held`: a finger is on it. `free`: it glides on, or swings back from beyond the edge.
 * `sent`: it is on its way to where code wants it.
 */
type State = 'rest' | 'held' | 'free' | 'sent';

/**
 * A window onto its content. The content hangs in the window's node, mostly a child "view" with a mask.
 *
 * Its offset is how far it has moved from its start edge, in the directions of x and y. The start edge follows the
 * content's anchor: left unless the anchor is in the right half, and the upper one unless it is in the lower half. So a
 * list from the top has an offset of 0 to `end.y`, and a negative one while it is pulled beyond its start.
 */
export class ScrollView extends Component {
  content!: Node;
  horizontal = false;
  vertical = true;
  /** When the content begins to follow the finger, what was touched in it is released. */
  takesTouches = true;

  /** The offset at the other edge; 0 on an axis that has nothing to scroll. */
  readonly end: Point = { x: 0, y: 0 };
  /** Where the content lies at offset 0. */
  private readonly home: Point = { x: 0, y: 0 };
  private measured = false;

  private state: State = 'rest';
  private finger: number | null = null;
  /** The finger has moved far enough to scroll. */
  private follows = false;
  private readonly speed: Point = { x: 0, y: 0 };
  /** How far the finger has moved the content since the last frame. */
  private readonly drawn: Point = { x: 0, y: 0 };
  private flight = { from: { x: 0, y: 0 }, to: { x: 0, y: 0 }, passed: 0, seconds: 0 };

  protected override onLoad(): void {
    const { node } = this;
    // On the way down: the list decides before its rows do.
    listen(node, 'start', (touch) => this.hold(touch), { phase: 'down' });
    listen(node, 'move', (touch) => this.follow(touch), { phase: 'down' });
    for (const kind of ['end', 'cancel'] as const)
      listen(node, kind, (touch) => this.release(touch), { phase: 'down' });
    this.content.on('resized', this.measure, this);
    this.measure();
  }

  protected override onDisable(): void {
    this.finger = null;
    this.follows = false;
    this.state = 'rest';
  }

  get offset(): Point {
    this.measure();
    return this.place;
  }

  /**
   * To an offset, or as near as the content allows. Without a time it is there when this returns; an axis that isn't
   * given stays.
   */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.measure();
    const from = this.place;
    const to = { x: this.bound('x', offset.x ?? from.x), y: this.bound('y', offset.y ?? from.y) };
    if (seconds > 0) {
      this.finger = null;
      this.flight = { from, to, passed: 0, seconds };
      this.state = 'sent';
    } else {
      if (this.state !== 'held') this.state = 'rest';
      this.move(to);
    }
  }

  /** 0 is the start edge, 1 the other one. */
  scrollToShare(share: number, seconds = 0): void {
    this.measure();
    this.scrollTo({ x: share * this.end.x, y: share * this.end.y }, seconds);
  }

  /** Ends gliding and animations where they are. */
  stop(): void {
    if (this.state !== 'held') this.state = 'rest';
    this.measure();
  }

  get isScrolling(): boolean {
    return this.state !== 'rest' && (this.state !== 'held' || this.follows);
  }

  protected override update(dt: number): void {
    this.measure();
    if (this.state === 'rest' || !dt) return;
    if (this.state === 'held') return this.feelSpeed(dt);
    if (this.state === 'sent') this.fly(dt);
    else this.glide(dt);
  }

  /** What happens when the finger has left: the content glides on. `PageView` turns to a page. */
  protected letGo(_speed: Readonly<Point>): void {
    this.state = 'free';
  }

  /** It has come to rest. */
  protected finish(): void {
    this.state = 'rest';
    this.node.emit('scrollEnded', this);
  }

  private get place(): Point {
    return { x: this.content.x - this.home.x, y: this.content.y - this.home.y };
  }

  private bound(axis: Axis, value: number): number {
    const end = this.end[axis];
    return end < 0 ? Math.max(end, Math.min(0, value)) : Math.min(end, Math.max(0, value));
  }

  private move({ x, y }: Point): void {
    const { content, home } = this;
    if (content.x === home.x + x && content.y === home.y + y) return;
    content.setPosition(home.x + x, home.y + y);
    this.node.emit('scrolling', this);
  }

  /** Sizes and anchors may have changed: the content keeps its offset, and at rest it never lies beyond an edge. */
  private measure(): void {
    const { content, home, end } = this;
    const window = content.parent;
    if (!window) return;
    const width = content.width * content.scaleX;
    const height = content.height * content.scaleY;
    const left = -window.width * window.anchorX;
    const bottom = -window.height * window.anchorY;
    const fromRight = content.anchorX > 0.5;
    const fromBottom = content.anchorY < 0.5;
    const homeX = fromRight ? left + window.width - width * (1 - content.anchorX) : left + width * content.anchorX;
    const homeY = fromBottom
      ? bottom + height * content.anchorY
      : bottom + window.height - height * (1 - content.anchorY);
    const restX = Math.max(0, width - window.width);
    const restY = Math.max(0, height - window.height);
    end.x = fromRight ? restX : -restX || 0;
    end.y = fromBottom ? -restY || 0 : restY;

    const offsetX = this.measured ? content.x - home.x : 0;
    const offsetY = this.measured ? content.y - home.y : 0;
    this.measured = true;
    home.x = homeX;
    home.y = homeY;
    const isFree = this.state !== 'rest';
    const x = homeX + (isFree ? offsetX : this.bound('x', offsetX));
    const y = homeY + (isFree ? offsetY : this.bound('y', offsetY));
    if (x !== content.x) content.x = x;
    if (y !== content.y) content.y = y;
  }

  // The finger

  private hold(touch: Touch): void {
    if (!this.enabled || this.finger !== null) return;
    this.finger = touch.id;
    // A finger stops what moves. If nothing did and it doesn't scroll either, nothing has happened.
    this.follows = this.state === 'free' || this.state === 'sent';
    this.state = 'held';
    this.speed.x = this.speed.y = this.drawn.x = this.drawn.y = 0;
  }

  private follow(touch: Touch): void {
    if (touch.id !== this.finger) return;
    if (!this.follows) {
      if (!this.wants(touch)) return;
      this.follows = true;
    }
    if (this.takesTouches && touch.target !== this.node) {
      touch.stopped = true; // what lies beneath gets a cancel instead
      touch.touches.take(touch.id, this.node);
    }
    this.measure();
    const now = placeIn(this.node, touch);
    const before = placeIn(this.node, { x: touch.previousX, y: touch.previousY });
    const place = this.place;
    for (const axis of AXES) {
      if (!this.canScroll(axis)) continue;
      const isBeyond = place[axis] !== this.bound(axis, place[axis]);
      const step = (now[axis] - before[axis]) * (isBeyond ? STRETCH : 1);
      place[axis] += step;
      this.drawn[axis] += step;
    }
    this.move(place);
  }

  private release(touch: Touch): void {
    if (touch.id !== this.finger) return;
    // The cancel of what was touched before this view took the touch over.
    if (touch.kind === 'cancel' && this.follows && this.takesTouches && touch.target !== this.node) return;
    this.finger = null;
    this.feelSpeed(1 / 60);
    if (this.follows) this.letGo(this.speed);
    else this.state = 'rest';
    this.follows = false;
  }

  /** Whether the finger has gone far enough along an axis of this view, and no view further in has more right to it. */
  private wants(touch: Touch): boolean {
    const x = Math.abs(touch.x - touch.startX);
    const y = Math.abs(touch.y - touch.startY);
    const axis = this.canScroll('y') && (y >= x || !this.canScroll('x')) ? 'y' : 'x';
    const [along, across] = axis === 'y' ? [y, x] : [x, y];
    if (!this.canScroll(axis) || along <= SLACK || along < across) return false;
    for (let node: Node | null = touch.target; node && node !== this.node; node = node.parent) {
      const inner = node.getComponent(ScrollView);
      if (inner?.enabled && (inner.follows || inner.canScroll(axis))) return false;
    }
    return true;
  }

  private canScroll(axis: Axis): boolean {
    return (axis === 'x' ? this.horizontal : this.vertical) && this.end[axis] !== 0;
  }

  /** A finger that rests before it leaves throws nothing. */
  private feelSpeed(dt: number): void {
    for (const axis of AXES) {
      this.speed[axis] += (this.drawn[axis] / dt - this.speed[axis]) * 0.5;
      this.drawn[axis] = 0;
    }
  }

  // Without the finger

  private glide(dt: number): void {
    const place = this.place;
    let isStill = true;
    for (const axis of AXES) {
      place[axis] += this.speed[axis] * dt;
      const edge = this.bound(axis, place[axis]);
      const beyond = place[axis] - edge;
      this.speed[axis] *= (beyond ? BRAKE : GLIDE) ** dt;
      if (beyond) place[axis] = Math.abs(beyond) < 0.5 ? edge : edge + beyond * RETURN ** dt;
      if (Math.abs(this.speed[axis]) < STILL) this.speed[axis] = 0;
      if (this.speed[axis] || place[axis] !== edge) isStill = false;
    }
    this.move(place);
    if (isStill && this.state === 'free') this.finish();
  }

  private fly(dt: number): void {
    const { flight } = this;
    const { from, to, seconds } = flight;
    flight.passed += dt;
    const isThere = flight.passed >= seconds - 1e-9;
    const share = isThere ? 1 : easings.cubicOut(flight.passed / seconds);
    // The content may have shrunk on the way.
    this.move({
      x: from.x + (this.bound('x', to.x) - from.x) * share,
      y: from.y + (this.bound('y', to.y) - from.y) * share,
    });
    if (isThere && this.state === 'sent' && this.flight === flight) this.finish();
  }
}
