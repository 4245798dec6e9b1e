import { guard } from '../guard';
import { familyOf, type Step } from './family';
import { frame } from './frame';
import type { Node } from './Node';
import { stopTimers } from './timers';

/** A component class as a value: `node.addComponent(Sprite)`. */
export type ComponentClass<T extends Component = Component> = new () => T;

const NOTHING: Component['given'] = [];

export const orderOf = (component: Component): number => (component.constructor as typeof Component).order;

type Method = 'onEnable' | 'update' | 'lateUpdate' | 'onDisable';

/**
 * Behaviour on a node. In this order:
 * 1. the constructor, then the values of the prefab;
 * 2. `onLoad` once and `onEnable`, within the call that makes the node active;
 * 3. `start` once, before the first `update`, later than the code that made the node;
 * 4. `update` of all components, then `lateUpdate` of all;
 * 5. `onDisable` when it or a node above it is hidden, `onDestroy` once.
 *
 * In `onLoad`, `start` and `onDestroy` each class does its own part, and the engine calls that of its bases as well:
 * without `super`. The other methods are overridden as usual.
 */
export abstract class Component {
  /** Components of a lower order are updated first; equal ones in the order in which they were enabled. */
  static order = 0;
  /**
   * Whether a copy of a living node takes over all values that have a getter and a setter, as the engine's own
   * components do. Of the others it gets what their prefab had set.
   */
  static copied = false;

  node!: Node;
  isValid = true;

  /** The engine's notes: which of the steps above this component has behind it, and which of the repeated ones it takes. */
  readonly life = { loaded: false, enabled: false, started: false, listed: false, update: false, lateUpdate: false };
  /** For the engine: which fields the prefab has set. */
  given: readonly (readonly [field: string, value: unknown])[] = NOTHING;
  #wanted = true;

  protected onLoad?(): void;
  protected onEnable?(): void;
  protected start?(): void;
  protected update?(dt: number): void;
  protected lateUpdate?(dt: number): void;
  protected onDisable?(): void;
  protected onDestroy?(): void;
  /** The last step, also of a component that never ran: for bases that have to give something back. Without `super`. */
  protected ended?(): void;

  /** It has its values and now its node, but may never enter the running scene. Without it, `resized` is called. */
  joined?(): void;
  /** It runs from now on, and can be seen: just before `onEnable`. */
  becameVisible?(): void;
  /** The node's size or anchor is another one now. */
  resized?(): void;
  /** A child came, went, was shown, hidden, resized or changed its place among the others. */
  childrenChanged?(): void;

  /** Public fields that follow from others, and so aren't set in a copy. */
  uncopied?(): readonly string[];

  get enabled(): boolean {
    return this.#wanted;
  }
  set enabled(enabled: boolean) {
    if (enabled === this.#wanted) return;
    this.#wanted = enabled;
    if (this.node) this.node.settle(this);
  }

  /** Removes it from its node. Allowed at any time, also in its own methods. */
  destroy(): void {
    if (this.node) this.node.removeComponent(this);
    else this.isValid = false;
  }

  getComponent<T extends Component>(type: abstract new () => T): T | null {
    return this.node.getComponent(type);
  }

  // Timers. They wait while the component is disabled, and end with it.

  /**
   * Calls `callback` every `interval` seconds, or in every frame if that is 0. The first call comes after `delay`
   * seconds. Asking again with the same callback replaces the first request.
   */
  schedule(callback: (dt: number) => void, interval = 0, times = Infinity, delay = interval): void {
    if (!this.isValid) return;
    this.unschedule(callback);
    frame.timers.push({ owner: this, callback, interval, wait: delay, left: times, live: true });
  }

  /** After `delay` seconds, or in the next frame. */
  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    this.schedule(callback, 0, 1, delay);
  }

  unschedule(callback: (dt: number) => void): void {
    stopTimers(this, callback);
  }

  unscheduleAll(): void {
    stopTimers(this);
  }

  /** What it shows is still on its way. */
  get isPending(): boolean {
    return false;
  }

  /** For the engine: does the parts of all its classes. Whoever ends while it begins leaves out the rest. */
  pass(step: Step): void {
    const begins = this.isValid;
    for (const part of familyOf(Object.getPrototypeOf(this))[step]) {
      if (begins && !this.isValid) return;
      try {
        part.call(this);
      } catch (error) {
        guard.report(error, `${this.constructor.name}.${step}`);
      }
    }
  }

  /** For the engine: calls one of the other methods, if the component has it. */
  call(method: Method, dt = 0): void {
    try {
      this[method]?.(dt);
    } catch (error) {
      guard.report(error, `${this.constructor.name}.${method}`);
    }
  }

  /** For the engine: whether the frame loop has anything to do for it, … */
  get listens(): boolean {
    return !!this.start || this.runs;
  }
  /** … and not only once. */
  get runs(): boolean {
    return !!(this.update || this.lateUpdate);
  }
  /** To ask hundreds of components in each frame takes longer than what most of them do. */
  noteSteps(): void {
    this.life.update = !!this.update;
    this.life.lateUpdate = !!this.lateUpdate;
  }
}
