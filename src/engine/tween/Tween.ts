import { guard } from '../guard';
import { Component } from '../node/Component';
import { frame } from '../node/frame';
import { type Attendant, Node } from '../node/Node';
import { stage } from '../node/Stage';
import { type Ease, easings } from './easing';

/** The fields of a target that a tween can change: its numbers. */
export type Numbers<Target> = {
  readonly [Field in keyof Target as Target[Field] extends number ? Field : never]?: number;
};

/** Some steps, to be used inside of others: `(swing) => swing.by(0.1, { angle: 5 }).by(0.1, { angle: -5 })`. */
export type Part<Target extends object> = (steps: Tween<Target>) => unknown;

/** One life of a tween, from its start to its end or to the next start. */
interface Life {
  over: boolean;
}
/** Moves a step on by some seconds. Answers with those that it didn't need, or with GOES_ON. */
type Run = (dt: number) => number;
/** Begins a step when its turn comes. */
type Step = (life: Life) => Run;

const GOES_ON = -1;
const running = new Set<Pick<Tween<object>, 'target' | 'stop' | 'step'>>();

/**
 * A chain of movements. It begins within `start()`: what takes no time has happened when that returns. On a node or a
 * component it waits while the node isn't active in the running scene, and ends silently with the node.
 *
 * tween(panel).set({ scale: 0.8 }).to(0.3, { scale: 1, opacity: 255 }, 'backOut').call(done).start();
 */
export class Tween<Target extends object> implements Attendant {
  private readonly steps: Step[] = [];
  private readonly node: Node | null;
  private hook: ((target: Target) => void) | null = null;
  private life: Life = { over: true };
  private run: Run | null = null;
  /** The frame in which it was started: it moves from the next one on. */
  private since = 0;

  constructor(readonly target: Target) {
    this.node = target instanceof Node ? target : target instanceof Component ? target.node : null;
  }

  /** Moves numbers to these values. Colours change channel by channel. */
  to(seconds: number, values: Numbers<Target>, ease: Ease = 'linear'): this {
    return this.change(seconds, values, ease, (_from, value) => value);
  }

  /** Changes numbers by these amounts. */
  by(seconds: number, amounts: Numbers<Target>, ease: Ease = 'linear'): this {
    return this.change(seconds, amounts, ease, (from, amount) => from + amount);
  }

  set(values: Numbers<Target>): this {
    return this.to(0, values);
  }

  delay(seconds: number): this {
    return this.during(seconds, 'linear', () => () => {});
  }

  call(action: () => void): this {
    this.steps.push(() => (dt) => {
      guard.run(this.source, action);
      return dt;
    });
    return this;
  }

  /** One after the other. */
  sequence(...parts: readonly Part<Target>[]): this {
    for (const part of parts) this.steps.push(sequence(this.stepsOf(part)));
    return this;
  }

  /** All at once. It is over when the longest is. */
  parallel(...parts: readonly Part<Target>[]): this {
    const steps = parts.map((part) => sequence(this.stepsOf(part)));
    this.steps.push((life) => {
      let runs = steps.map((step) => step(life));
      return (dt) => {
        let rest = dt;
        runs = runs.filter((run) => {
          const left = run(dt);
          if (left !== GOES_ON) rest = Math.min(rest, left);
          return left === GOES_ON;
        });
        return runs.length ? GOES_ON : rest;
      };
    });
    return this;
  }

  repeat(times: number, part: Part<Target>): this {
    const step = sequence(this.stepsOf(part));
    this.steps.push((life) => {
      let left = times;
      let run: Run | null = null;
      return (dt) => {
        while (left > 0 && !life.over) {
          run ??= step(life);
          const rest = run(dt);
          if (rest === GOES_ON) return GOES_ON;
          run = null;
          left--;
          if (left === Infinity && rest === dt) return GOES_ON; // it took no time: once a frame is enough
          dt = rest;
        }
        return dt;
      };
    });
    return this;
  }

  forever(part: Part<Target>): this {
    return this.repeat(Infinity, part);
  }

  /** Called after each frame's change: `tween(count).to(1, { value: 100 }).onUpdate(({ value }) => …)`. */
  onUpdate(hook: (target: Target) => void): this {
    this.hook = hook;
    return this;
  }

  start(): this {
    this.stop();
    if (this.node && !this.node.isValid) return this;
    this.life = { over: false };
    this.run = sequence(this.steps)(this.life);
    this.since = stage.frames;
    running.add(this);
    this.node?.attend(this);
    this.advance(0);
    return this;
  }

  /** Leaves everything where it is. */
  stop(): void {
    this.life.over = true;
    running.delete(this);
    this.node?.unattend(this);
  }

  get isRunning(): boolean {
    return !this.life.over;
  }

  /** For the frame loop. */
  step(dt: number): void {
    if (this.since !== stage.frames && this.node?.activeInHierarchy !== false) this.advance(dt);
  }

  private advance(dt: number): void {
    const { life, hook } = this;
    try {
      const rest = this.run!(dt);
      if (hook) guard.run(this.source, () => hook(this.target));
      if (rest !== GOES_ON && !life.over) this.stop();
    } catch (error) {
      this.stop();
      guard.report(error, this.source);
    }
  }

  private change(
    seconds: number,
    values: Numbers<Target>,
    ease: Ease,
    endOf: (from: number, value: number) => number,
  ): this {
    const target = this.target as Record<string, number>;
    return this.during(seconds, ease, () => {
      const changes = Object.entries(values as Record<string, number>).map(([field, value]) => {
        const from = target[field]!;
        return { field, from, end: endOf(from, value), mix: field === 'color' ? mixColors : mix };
      });
      return (share) => {
        for (const { field, from, end, mix } of changes) target[field] = share === 1 ? end : mix(from, end, share);
      };
    });
  }

  /** `begin` looks at the target when the step's turn comes, and gives back what to do at each share of the way. */
  private during(seconds: number, ease: Ease, begin: () => (share: number) => void): this {
    this.steps.push(() => {
      const apply = begin();
      let passed = 0;
      return (dt) => {
        passed += dt;
        const isOver = passed >= seconds - 1e-9;
        apply(isOver ? 1 : easings[ease](passed / seconds));
        return isOver ? Math.max(0, passed - seconds) : GOES_ON;
      };
    });
    return this;
  }

  private stepsOf(part: Part<Target>): readonly Step[] {
    const inner = new Tween(this.target);
    part(inner);
    return inner.steps;
  }

  private get source(): string {
    return `tween of ${this.node?.path ?? 'a plain object'}`;
  }
}

function sequence(steps: readonly Step[]): Step {
  return (life) => {
    let index = 0;
    let run: Run | null = null;
    return (dt) => {
      while (index < steps.length && !life.over) {
        run ??= steps[index]!(life);
        const rest = run(dt);
        if (rest === GOES_ON) return GOES_ON;
        run = null;
        index++;
        dt = rest;
      }
      return dt;
    };
  };
}

const mix = (from: number, end: number, share: number): number => from + (end - from) * share;

function mixColors(from: number, end: number, share: number): number {
  let color = 0;
  for (const shift of [16, 8, 0]) {
    const channel = mix((from >> shift) & 0xff, (end >> shift) & 0xff, share);
    color |= Math.min(255, Math.max(0, Math.round(channel))) << shift;
  }
  return color;
}

export const tween = <Target extends object>(target: Target): Tween<Target> => new Tween(target);

/** Ends all tweens that move this target. */
export function stopTweens(target: object): void {
  for (const one of running) if (one.target === target) one.stop();
}

frame.systems.tweens = (dt) => {
  for (const one of running) one.step(dt);
};
