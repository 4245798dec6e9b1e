import { Widget } from '../../../engine/components/Widget';
import { Component } from '../../../engine/node/Component';
import type { Point } from '../../../engine/node/space';
import { stopTweens, tween } from '../../../engine/tween/Tween';

/** Where the widget moves to: up begins below its place. */
export enum MoveDirection {
  Up,
  Down,
  Left,
  Right,
}

const STEPS: Readonly<Record<MoveDirection, Point>> = {
  [MoveDirection.Up]: { x: 0, y: 1 },
  [MoveDirection.Down]: { x: 0, y: -1 },
  [MoveDirection.Left]: { x: -1, y: 0 },
  [MoveDirection.Right]: { x: 1, y: 0 },
};

/** How a widget appears: it slides in, swings back, fades and grows. Distances are pixels, times seconds. */
export class ComponentAnimation extends Component {
  moveDistance = 0;
  moveDirection = MoveDirection.Up;
  moveTime = 0;
  /** How far it goes beyond its place first. */
  bounceDistance = 0;
  bounceTime = 0;
  opacityTime = 0;
  startOpacity = 0;
  endOpacity = 255;
  startScale = 1;
  midScale = 1;
  endScale = 1;
  scaleTime1 = 0;
  scaleTime2 = 0;

  private canPlay = true;
  /** As the prefab has it. */
  private plain: { x: number; y: number; opacity: number; scaleX: number; scaleY: number } | null = null;

  /** It is drawn once before `start`: not at the end of its way. */
  protected override onLoad(): void {
    if (this.canPlay) this.resetToStart();
  }

  protected override start(): void {
    if (this.canPlay) this.startTween();
  }

  protected override onDestroy(): void {
    this.stopAni();
  }

  /** Whether it plays at the start. */
  setCanAni(canPlay: boolean): void {
    if (this.life.started) return;
    this.canPlay = canPlay;
    if (!canPlay && this.plain) Object.assign(this.node, this.plain);
  }

  startTween(): void {
    const rest = this.resetToStart();
    const { bounceDistance, bounceTime } = this;
    const far = bounceDistance > 0 ? this.from(rest, bounceDistance) : rest;
    tween(this.node)
      .parallel(
        (steps) => {
          steps.to(this.moveTime, far, 'quadOut');
          if (bounceDistance > 0) steps.to(bounceTime, rest, 'quadIn');
        },
        (steps) => steps.to(this.opacityTime, { opacity: this.endOpacity }, 'quadOut'),
        (steps) =>
          steps
            .to(this.scaleTime1, { scale: this.midScale }, 'quadOut')
            .to(this.scaleTime2, { scale: this.endScale }, 'quadIn'),
      )
      .start();
  }

  stopAni(): void {
    stopTweens(this.node);
  }

  /** Gives the place where it will come to rest. */
  resetToStart(): Point {
    const { x, y, opacity, scaleX, scaleY } = this.node;
    this.plain ??= { x, y, opacity, scaleX, scaleY };
    this.stopAni();
    const rest = this.align(this.plain);
    Object.assign(this.node, this.from(rest, -this.moveDistance), {
      opacity: this.startOpacity,
      scale: this.startScale,
    });
    return rest;
  }

  jumpToEnd(): void {
    this.stopAni();
    this.align(this.node);
    Object.assign(this.node, { opacity: this.endOpacity, scale: this.endScale });
  }

  /** A widget at an edge of the screen belongs where the edge is now. */
  private align({ x, y }: Point): Point {
    const { node } = this;
    node.setPosition(x, y);
    this.getComponent(Widget)?.align();
    return { x: node.x, y: node.y };
  }

  private from({ x, y }: Point, distance: number): Point {
    const step = STEPS[this.moveDirection] ?? STEPS[MoveDirection.Up];
    return { x: x + step.x * distance, y: y + step.y * distance };
  }
}
