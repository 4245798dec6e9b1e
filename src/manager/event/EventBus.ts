/*
 * Keeps a list of listener records for each event type, sorted by priority, and calls them when
 * the type is emitted. Removal takes two steps: `off` marks a record, and `compact` takes it out
 * once no dispatch of that type is running. Dropped records go to a pool, from which `on` takes
 * them again. Errors of listeners are logged and don't reach the sender.
 */
import { Logger } from '../../framework/log/Logger';

// biome-ignore lint/suspicious/noExplicitAny: listeners of all events lie in one list; their types are checked at the manager
type Callback = (...values: any[]) => void;

/**
 * Only active records are called. Paused ones stay in the list and so keep their place, while
 * removed ones just wait for `compact`.
 */
export enum ListenerState {
  Active,
  Paused,
  Removed,
}

/** One registration. Records are used again. */
export class ListenerInfo {
  type = '';
  callback: Callback | null = null;
  listenerObj: object | null = null;
  priority = 0;
  once = false;
  state = ListenerState.Active;

  init(type: string, callback: Callback, listenerObj: object | null, priority: number, once: boolean): this {
    return Object.assign(this, { type, callback, listenerObj, priority, once, state: ListenerState.Active });
  }

  /**
   * Lets go of callback and owner, so that a record in the pool doesn't keep them alive.
   */
  free(): void {
    Object.assign(this, { type: '', callback: null, listenerObj: null, priority: 0, once: false });
    this.state = ListenerState.Active;
  }
}

/** Listeners with an owner and a priority. Higher ones hear first, equal ones in the order in which they came. */
export class EventBus {
  private static shared: EventBus | null = null;
  private readonly listeners = new Map<string, ListenerInfo[]>();
  /** How many dispatches of a type are under way. Until the last one ends, its records are only marked. */
  private readonly dispatching = new Map<string, number>();
  private pool: ListenerInfo[] = [];
  /** Who has ever listened. Most components never do, and yet each one leaves when it ends. */
  private readonly owners = new WeakSet<object>();

  constructor(private readonly maxPoolSize = 100) {}

  static getInstance(): EventBus {
    EventBus.shared ??= new EventBus();
    return EventBus.shared;
  }

  on(type: string, callback: Callback, listenerObj: object, priority = 0, once = false): void {
    if (!type || !callback || !listenerObj)
      return Logger.logBusiness({ type, callback, listenerObj }, 'EventBus.on 参数无效');
    const list = this.listeners.get(type) ?? [];
    // Priority and `once` don't count here: the same callback and owner with another priority is
    // still a duplicate. A record marked as removed doesn't match, so a listener can come back
    // during a dispatch.
    if (list.some((info) => matches(info, callback, listenerObj)))
      return Logger.logBusiness({ type, listenerObj }, 'EventBus.on 重复添加相同监听');
    const info = (this.pool.pop() ?? new ListenerInfo()).init(type, callback, listenerObj, priority, once);
    // The first lower priority marks the place, behind all equal ones: a new 5 in 9, 5, 0 goes to
    // index 2. With none lower it goes to the end.
    const index = list.findIndex((other) => other.priority < priority);
    list.splice(index < 0 ? list.length : index, 0, info);
    this.listeners.set(type, list);
    this.owners.add(listenerObj);
  }

  once(type: string, callback: Callback, listenerObj: object, priority = 0): void {
    this.on(type, callback, listenerObj, priority, true);
  }

  /** Without a callback or an owner, all of them. */
  off(type: string, callback: Callback | null = null, listenerObj: object | null = null): void {
    if (!type) return Logger.logBusiness({ type }, 'EventBus.off type为空');
    for (const info of this.listeners.get(type) ?? [])
      if (matches(info, callback, listenerObj)) info.state = ListenerState.Removed;
    this.compact(type);
  }

  offAll(listenerObj?: object | null): void {
    // No owner means everything goes, the listeners of all owners and the pool too.
    if (!listenerObj) return this.clear();
    if (!this.owners.delete(listenerObj)) return;
    // The types are copied first, as `off` may delete the entry of a type on the way.
    for (const type of [...this.listeners.keys()]) this.off(type, null, listenerObj);
  }

  pause(type: string, callback: Callback | null = null, listenerObj: object | null = null): void {
    this.change(type, callback, listenerObj, ListenerState.Active, ListenerState.Paused);
  }

  resume(type: string, callback: Callback | null = null, listenerObj: object | null = null): void {
    this.change(type, callback, listenerObj, ListenerState.Paused, ListenerState.Active);
  }

  pauseAll(listenerObj?: object | null): void {
    if (listenerObj) for (const type of this.listeners.keys()) this.pause(type, null, listenerObj);
  }

  resumeAll(listenerObj?: object | null): void {
    if (listenerObj) for (const type of this.listeners.keys()) this.resume(type, null, listenerObj);
  }

  /**
   * Changes only records that are in the state `from`, so resuming can't bring back one that was
   * removed.
   */
  private change(
    type: string,
    callback: Callback | null,
    listenerObj: object | null,
    from: ListenerState,
    to: ListenerState,
  ) {
    for (const info of this.listeners.get(type) ?? [])
      if (info.state === from && matches(info, callback, listenerObj)) info.state = to;
  }

  emit(type: string, ...values: unknown[]): void {
    if (!type) return Logger.logBusiness({ type }, 'EventBus.emit type为空');
    const list = this.listeners.get(type);
    if (!list) return;
    // Counted, not just flagged, because a listener may emit the same type again.
    this.dispatching.set(type, (this.dispatching.get(type) ?? 0) + 1);
    // Runs over a copy: who is added now hears the next dispatch, not this one.
    for (const info of [...list]) {
      // Looked up just before the call, since an earlier listener may have paused or removed this
      // one. The callback is null if `clear` ran in the meantime.
      if (info.state !== ListenerState.Active || !info.callback) continue;
      try {
        info.callback.apply(info.listenerObj, values);
        // Skipped when the callback throws, so a listener for one time stays for the next
        // dispatch.
        if (info.once) info.state = ListenerState.Removed;
      } catch (error) {
        Logger.error(`EventBus.emit 执行回调出错: ${type}`, error);
      }
    }
    // With two dispatches nested, the inner one leaves 1 and its `compact` does nothing; the outer
    // one gets to 0 and cleans up.
    const depth = this.dispatching.get(type)! - 1;
    if (depth) this.dispatching.set(type, depth);
    else this.dispatching.delete(type);
    this.compact(type);
  }

  /** Drops the records that were removed, unless the type is just being dispatched. */
  private compact(type: string): void {
    const list = this.listeners.get(type);
    if (!list || this.dispatching.has(type) || !list.some(isRemoved)) return;
    // Must come before the release: `free` sets the state back to active, and a freed record would
    // then pass as one to keep.
    const rest = list.filter((info) => !isRemoved(info));
    for (const info of list) if (isRemoved(info)) this.release(info);
    if (rest.length) this.listeners.set(type, rest);
    else this.listeners.delete(type);
  }

  /**
   * Beyond `maxPoolSize` the record is simply dropped.
   */
  private release(info: ListenerInfo): void {
    info.free();
    if (this.pool.length < this.maxPoolSize) this.pool.push(info);
  }

  hasListener(type: string, listenerObj: object | null = null): boolean {
    return (this.listeners.get(type) ?? []).some(
      (info) => info.state === ListenerState.Active && (!listenerObj || info.listenerObj === listenerObj),
    );
  }

  getListenerCount(type: string): number {
    return (this.listeners.get(type) ?? []).filter(({ state }) => state === ListenerState.Active).length;
  }

  /**
   * Includes types whose listeners are all paused, unlike `hasListener`.
   */
  getAllTypes(): string[] {
    return [...this.listeners.keys()];
  }

  clear(): void {
    for (const list of this.listeners.values()) for (const info of list) info.free();
    this.listeners.clear();
    this.dispatching.clear();
    this.pool = [];
  }
}

const isRemoved = ({ state }: ListenerInfo): boolean => state === ListenerState.Removed;

/**
 * A null callback or owner fits any record, which is how one call of `off` or `pause` reaches
 * several.
 */
const matches = (info: ListenerInfo, callback: Callback | null, listenerObj: object | null): boolean =>
  info.state !== ListenerState.Removed &&
  (!callback || info.callback === callback) &&
  (!listenerObj || info.listenerObj === listenerObj);
