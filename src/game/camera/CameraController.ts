import { Component } from '../../engine/node/Component';
import { Lens } from '../../engine/node/Lens';
import { Node } from '../../engine/node/Node';
import type { Box, Point } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { EffectSingleCase } from '../../framework/animator-effect/EffectSingleCase';
import { framework } from '../../framework/Framework';
import { CameraShake } from './CameraShake';

export const NORMAL_ZOOM_RATIO = 1;
export const HEIGHT_ZOOM_RATIO = 0.75;
/** From there the window shows any map whole. */
const LEAST_ZOOM_RATIO = 0.1;

export enum MoveType {
  Immediately,
  QuickTween,
  Tween,
}

const SPEEDS: Readonly<Record<MoveType, number>> = {
  [MoveType.Immediately]: 0,
  [MoveType.QuickTween]: 6.5,
  [MoveType.Tween]: 5,
};
const FIRST_ZOOM_SPEED = 0.4;
const LATER_ZOOM_SPEED = 0.15;
/** Pixels from its goal at which it has arrived. */
const THERE = 10;
/** Whoever stands so far below the window can still be seen. */
const TALL = 200;
/** A smaller change of place isn't worth it. */
const LEAST_MOVE = 1;

/** The camera over the map. Its position is the lower left corner of what it sees at zoom 1, in map pixels. */
export class CameraController extends Component {
  /** After the units have moved, and before the frame is drawn. */
  static override order = 1000;
  static instance: CameraController | null = null;

  /** Size of the present map in pixels. Null between two maps: the camera then stands still. */
  mapSize: { readonly width: number; readonly height: number } | null = null;
  isLock = false;
  /** Where it goes next, the last one first. */
  readonly targetList: (Node | Point)[] = [];
  /** Called once, when it has arrived and nothing is left to go to. */
  moveCmpCallBack: (() => void) | null = null;
  /** A journey is under way, during which the player can't steer. */
  isMoveing = false;

  private lens: Lens | null = null;
  private position: Point = { x: 0, y: 0 };
  private wanted: Point = { x: 0, y: 0 };
  private target: Node | null = null;
  private moveType = MoveType.Tween;
  private offsetHeight = 80;
  private zoom = NORMAL_ZOOM_RATIO;
  private wantedZoom = 0;
  private zoomSpeed = FIRST_ZOOM_SPEED;

  protected override onLoad(): void {
    CameraController.instance = this;
    EffectSingleCase.instance.shakeCamera = (times) => CameraController.instance?.shake(times);
  }

  protected override onDestroy(): void {
    if (CameraController.instance === this) CameraController.instance = null;
    framework.timer.clearAll(this);
  }

  /** `map` is the node that holds the map; the camera looks at it from now on. */
  watch(map: Node): void {
    this.lens = new Lens(map);
    this.apply();
  }

  init(offsetHeight = 80): void {
    this.offsetHeight = offsetHeight;
    this.setZoomNormal();
  }

  get isMove(): boolean {
    return this.isMoveing;
  }

  // Where it looks

  /** Null stops following. */
  setTarget(target: Node | null, moveType = MoveType.Tween): void {
    this.target = target;
    this.moveType = moveType;
  }

  setTargetPoint({ x, y }: Point, moveType = MoveType.Tween): void {
    if (!this.mapSize) return;
    this.target = null;
    this.moveType = moveType;
    this.wanted = this.clamp(x - windowSize.width / 2, y - windowSize.height / 2);
  }

  /** At once. A target that is followed takes over again in the next frame. */
  setViewToPoint(x: number, y: number, onlyTarget = false): void {
    if (!this.mapSize) return;
    const place = this.clamp(x - windowSize.width / 2, y - windowSize.height / 2 + this.offsetHeight);
    const isNew = Math.max(Math.abs(place.x - this.wanted.x), Math.abs(place.y - this.wanted.y)) > LEAST_MOVE;
    if (isNew) this.wanted = place;
    if (onlyTarget) return;
    this.position = { ...this.wanted };
    this.apply();
  }

  /** The window at zoom 1 stays on the map. A smaller map stands in its middle. */
  private clamp(x: number, y: number): Point {
    return this.hold(x, y, 1);
  }

  private hold(x: number, y: number, zoom: number): Point {
    if (!this.mapSize) return { x, y };
    const along = (place: number, map: number, window: number): number => {
      const margin = (window / zoom - window) / 2;
      return map < window + 2 * margin ? (map - window) / 2 : Math.min(map - window - margin, Math.max(margin, place));
    };
    return { x: along(x, this.mapSize.width, windowSize.width), y: along(y, this.mapSize.height, windowSize.height) };
  }

  getCameraPosition(): Point {
    return { x: Math.ceil(this.position.x), y: Math.ceil(this.position.y) };
  }

  getCenterPosition(): Point {
    return {
      x: Math.ceil(this.position.x + windowSize.width / 2),
      y: Math.ceil(this.position.y + windowSize.height / 2),
    };
  }

  /** What the window shows, in map pixels. */
  get view(): Box {
    const { x, y } = this.corner;
    const [width, height] = [windowSize.width / this.zoom, windowSize.height / this.zoom];
    return { x: x + (windowSize.width - width) / 2, y: y + (windowSize.height - height) / 2, width, height };
  }

  /** Whether the window shows somebody who stands there. */
  shows({ x, y }: Point): boolean {
    const { view } = this;
    return x > view.x && x < view.x + view.width && y > view.y - TALL && y < view.y + view.height;
  }

  /** Where the window shows a point of the map as soon as the camera has caught up. */
  restPlace({ x, y }: Point): Point {
    const corner = this.cornerAt(this.wanted);
    const [right, top] = [windowSize.width / 2, windowSize.height / 2];
    return { x: right + (x - corner.x - right) * this.zoom, y: top + (y - corner.y - top) * this.zoom };
  }

  // How near it is

  setZoomToNormal(): void {
    this.wantedZoom = NORMAL_ZOOM_RATIO;
  }

  setZoomToHight(): void {
    this.wantedZoom = HEIGHT_ZOOM_RATIO;
  }

  /** 0 is no wish. */
  setZoomToValue(ratio: number): void {
    this.wantedZoom = ratio;
  }

  setSpeedZoomRatio(speed: number): void {
    this.zoomSpeed = speed;
  }

  setZoomNormal(): void {
    this.setZoomValue(NORMAL_ZOOM_RATIO);
  }

  setZoomValue(ratio: number): void {
    this.zoom = Math.max(LEAST_ZOOM_RATIO, ratio);
    this.apply();
  }

  get zoomRatio(): number {
    return this.zoom;
  }

  // For testers

  testZoomAdd(step = 0.05): void {
    this.setZoomValue(this.zoom + step);
    console.log(`zoomRatio:${this.zoom.toFixed(2)}`);
  }
  testZoomSub(step = 0.05): void {
    this.testZoomAdd(-step);
  }

  /** Some times in a row, `duration` seconds each. */
  shake(times = 1, intensity = 50, duration = 0.1): void {
    const shaker = this.getComponent(CameraShake);
    if (!shaker) return;
    for (let i = 0; i < times; i++)
      framework.timer.once(i * duration * 1000, this, () => shaker.shake(intensity, duration), null, false);
  }

  // Each frame

  protected override update(dt: number): void {
    if (this.isLock || !this.mapSize) return;
    if (this.target?.isValid) {
      const { x, y } = this.target;
      this.wanted = this.clamp(x - windowSize.width / 2, y - windowSize.height / 2 + this.offsetHeight);
    }
    // After a long frame it arrives, and doesn't swing beyond.
    const share = this.moveType === MoveType.Immediately ? 1 : Math.min(1, dt * SPEEDS[this.moveType]);
    const place = {
      x: this.position.x + (this.wanted.x - this.position.x) * share,
      y: this.position.y + (this.wanted.y - this.position.y) * share,
    };
    if (Math.hypot(this.wanted.x - place.x, this.wanted.y - place.y) <= THERE) this.arrive();
    const { x, y } = this.getComponent(CameraShake)?.getShakeOffset() ?? { x: 0, y: 0 };
    this.position = { x: place.x + x, y: place.y + y };
    this.stepZoom(dt);
    this.apply();
  }

  private arrive(): void {
    const next = this.targetList.pop();
    if (next instanceof Node) return this.setTarget(next);
    if (next) {
      this.target = null;
      return this.setViewToPoint(next.x, next.y, true);
    }
    this.isMoveing = false;
    const done = this.moveCmpCallBack;
    this.moveCmpCallBack = null;
    done?.();
  }

  private stepZoom(dt: number): void {
    if (!this.wantedZoom) return;
    const rest = this.wantedZoom - this.zoom;
    const step = this.zoomSpeed * dt;
    if (Math.abs(rest) >= Math.max(0.01, step)) {
      this.zoom += Math.sign(rest) * step;
      return;
    }
    this.zoom = this.wantedZoom;
    this.wantedZoom = 0;
    if (this.zoom === NORMAL_ZOOM_RATIO) this.zoomSpeed = LATER_ZOOM_SPEED;
  }

  /** From further away the window shows more: the picture then ends where the map does, wherever the camera stands. */
  private get corner(): Point {
    return this.cornerAt(this.position);
  }
  private cornerAt(place: Point): Point {
    return this.zoom < 1 ? this.hold(place.x, place.y, this.zoom) : place;
  }
  private apply(): void {
    const { x, y } = this.corner;
    this.lens?.look(x, y, this.zoom);
  }
}
