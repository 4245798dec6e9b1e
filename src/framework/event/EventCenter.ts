// The game doesn't use this: it tells and hears by `App.EventManager`.

import { guard } from '../../engine/guard';
import { getClassId } from '../utils/tool/data';

type Callback = (...values: never[]) => void;
/** Known by its `uuid` or `id`. One without gets a `uuid`. */
type Target = object & { uuid?: unknown; id?: unknown; name?: unknown };

interface EventInfo {
  readonly cb: Callback;
  readonly target: Target;
  readonly once: boolean;
  pause: boolean;
}

const MOST_INDEX = 4294967295;

/** Events by name and target: each target has one callback an event, and can be paused or dropped as a whole. */
export class EventCenter {
  private static readonly listeners = new Map<string, Map<string, EventInfo>>();

  /** A second callback of the same target is refused. */
  static on(event: string, cb: Callback, target: Target, once = false): void {
    const id = getClassId(target, true)!;
    const targets = EventCenter.listeners.get(event) ?? new Map<string, EventInfo>();
    EventCenter.listeners.set(event, targets);
    if (targets.has(id)) {
      return console.error(`重复注册事件---->target${target.name ?? target.constructor.name}---->${event}`);
    }
    targets.set(id, { cb, target, once, pause: false });
  }

  static once(event: string, cb: Callback, target: Target): void {
    EventCenter.on(event, cb, target, true);
  }

  static off(event: string, cb: Callback, target: Target): void {
    const id = EventCenter.getTargetId(target);
    const targets = EventCenter.listeners.get(event);
    if (id !== undefined && targets?.get(id)?.cb === cb) targets.delete(id);
  }

  static pause(target: Target): void {
    for (const info of EventCenter.infosOf(target)) info.pause = true;
  }

  static resume(target: Target): void {
    for (const info of EventCenter.infosOf(target)) info.pause = false;
  }

  static allOff(target: Target): void {
    const id = EventCenter.getTargetId(target);
    if (id !== undefined) for (const targets of EventCenter.listeners.values()) targets.delete(id);
  }

  /**
   * Targets whose ids are numbers come first, in their order, then the others as they registered. Who joins meanwhile
   * waits for the next event. False if nobody has ever registered for the event.
   */
  static emit(event: string, ...values: unknown[]): boolean {
    const targets = EventCenter.listeners.get(event);
    if (!targets) return false;
    const fired: [id: string, info: EventInfo][] = [];
    for (const [id, info] of inOrder(targets)) {
      if (targets.get(id) !== info || info.pause) continue;
      guard.run(event, () => info.cb.apply(info.target, values as never[]));
      if (info.once) fired.push([id, info]);
    }
    for (const [id, info] of fired) if (targets.get(id) === info) targets.delete(id);
    return true;
  }

  static getTargetId(target: Target): string | undefined {
    return getClassId(target);
  }

  private static infosOf(target: Target): EventInfo[] {
    const id = EventCenter.getTargetId(target);
    if (id === undefined) return [];
    return [...EventCenter.listeners.values()].flatMap((targets) => targets.get(id) ?? []);
  }
}

const isNumber = (id: string): boolean => /^(0|[1-9]\d*)$/.test(id) && Number(id) < MOST_INDEX;

function inOrder(targets: ReadonlyMap<string, EventInfo>): [id: string, info: EventInfo][] {
  const entries = [...targets];
  const numbers = entries.filter(([id]) => isNumber(id)).sort(([a], [b]) => Number(a) - Number(b));
  return numbers.length ? [...numbers, ...entries.filter(([id]) => !isNumber(id))] : entries;
}
