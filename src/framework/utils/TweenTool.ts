// The game doesn't use this: it has `tween`, and the gestures of `blow.ts`.

import type { Node } from '../../engine/node/Node';
import type { Ease } from '../../engine/tween/easing';
import { type Tween, tween } from '../../engine/tween/Tween';

interface Running {
  readonly tween: Tween<Node>;
  /** The node's angle before. */
  readonly origin: number;
}

const running = new WeakMap<Node, Map<string, Running>>();

/** Movements that can be stopped later by their node and a tag, which puts the node back. */
export class TweenTool {
  static readonly TAG: string = '';

  static stop(node: Node, tag = this.TAG): void {
    const movement = running.get(node)?.get(tag);
    if (!movement) return;
    TweenTool.forget(node, tag);
    movement.tween.stop();
    if (node.isValid) node.angle = movement.origin;
  }

  protected static keep(node: Node, tag: string, movement: Running): void {
    const tags = running.get(node) ?? new Map<string, Running>();
    running.set(node, tags.set(tag, movement));
  }

  protected static forget(node: Node, tag: string): void {
    running.get(node)?.delete(tag);
  }
}

interface Swing {
  readonly target: Node | null | undefined;
  /** Seconds of a step. */
  readonly interval?: number;
  /** Swings to and fro. */
  readonly count?: number;
  /** Degrees to either side. */
  readonly amplitude?: number;
  /** Seconds of rest before it all begins again; 0 swings once. */
  readonly loopInterval?: number;
  /** What share each swing is smaller than the last one. */
  readonly decay?: number;
  readonly easing?: Ease;
  readonly tag?: string;
}

/** Swings a node like a bell: buttons that want to be seen. */
export class Pendulum2D extends TweenTool {
  static override readonly TAG = 'Pendulum2D';

  static play({
    target,
    interval = 0.2,
    count = 3,
    amplitude = 10,
    loopInterval = 0,
    decay = 0,
    easing = 'linear',
    tag = Pendulum2D.TAG,
  }: Swing): void {
    if (!target?.isValid) return;
    Pendulum2D.stop(target, tag);
    const origin = target.angle;
    const rest = 1 - Math.min(1, Math.max(0, decay));

    const swing = (steps: Tween<Node>): void => {
      let reach = amplitude;
      steps.by(interval, { angle: reach }, easing);
      for (let i = 0; i < count; i++, reach *= rest)
        steps.by(interval, { angle: -2 * reach }, easing).by(interval, { angle: 2 * reach }, easing);
      steps.by(interval, { angle: -reach }, easing).call(() => {
        target.angle = origin;
      });
    };
    const move =
      loopInterval > 0
        ? tween(target).forever((round) => round.sequence(swing).delay(loopInterval))
        : tween(target)
            .sequence(swing)
            .call(() => Pendulum2D.forget(target, tag));
    Pendulum2D.keep(target, tag, { tween: move, origin });
    move.start();
  }
}
