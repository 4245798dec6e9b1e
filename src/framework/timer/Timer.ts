import { guard } from '../../engine/guard';

/** One scheduled call. A caller may keep it, but only to pass it to `clear`. */
export class TimerHandler {
  repeat = false;
  /** `delay` and `exeTime` count frames and not milliseconds. */
  userFrame = false;
  delay = 0;
  caller: object | null = null;
  method: TimerMethod | null = null;
  args: unknown = null;
  exeTime = 0;
  /** Under which pair the timer finds the record. It stays when the call has ended, until the record is swept out. */
  key: readonly [caller: object | null, method: TimerMethod] | null = null;

  clear(): void {
    this.caller = this.method = this.args = null;
  }

  /** With `clearFirst` the method may schedule the same call again, and so revive this record. */
  run(clearFirst: boolean): void {
    const { caller, method, args } = this;
    if ((caller as { destroyed?: boolean } | null)?.destroyed) return this.clear();
    if (clearFirst) this.clear();
    if (!method) return;
    try {
      if (args) method.call(caller, args);
      else method.call(caller);
    } catch (error) {
      if (error === undefined || error === null) return;
      this.clear(); // a broken loop never runs again
      console.error(error);
    }
  }
}

// biome-ignore lint/suspicious/noExplicitAny: callers pass methods of all kinds, each with the one value that it expects
type TimerMethod = (value?: any) => void;

const ONCE = { userFrame: false, repeat: false };
const LOOP = { userFrame: false, repeat: true };
const FRAME_ONCE = { userFrame: true, repeat: false };
const FRAME_LOOP = { userFrame: true, repeat: true };

/** Cleared records are swept out when there are this many, or after so many frames. */
const SWEEP_AT = 50;
const SWEEP_EVERY = 200;
const REST_MS = 5000;

/**
 * The game's clock: delayed and repeated calls, in milliseconds or frames. There is one call for each method of a caller,
 * unless `reuseExisting` is off. A loop that fell behind runs once and keeps its phase.
 */
export class Timer {
  private static readonly pool: TimerHandler[] = [];

  /** 0 while paused. Paused time isn't made up. */
  scale = 1;
  currTimer = Date.now();
  currFrame = 0;
  private _delta = 0;
  private lastTimer = this.currTimer;
  private handlers: TimerHandler[] = [];
  private readonly map = new Map<object | null, Map<TimerMethod, TimerHandler>>();

  get delta(): number {
    return this._delta;
  }

  /** After `delay` milliseconds. A delay of 0 calls at once and schedules nothing, in all four operations. */
  once(delay: number, caller: object | null, method: TimerMethod, args: unknown = null, reuseExisting = true) {
    return this.create(ONCE, delay, caller, method, args, reuseExisting);
  }

  loop(delay: number, caller: object | null, method: TimerMethod, args: unknown = null, reuseExisting = true) {
    return this.create(LOOP, delay, caller, method, args, reuseExisting);
  }

  frameOnce(frames: number, caller: object | null, method: TimerMethod, args: unknown = null, reuseExisting = true) {
    return this.create(FRAME_ONCE, frames, caller, method, args, reuseExisting);
  }

  frameLoop(frames: number, caller: object | null, method: TimerMethod, args: unknown = null, reuseExisting = true) {
    return this.create(FRAME_LOOP, frames, caller, method, args, reuseExisting);
  }

  private create(
    { userFrame, repeat }: Readonly<Pick<TimerHandler, 'userFrame' | 'repeat'>>,
    delay: number,
    caller: object | null,
    method: TimerMethod,
    args: unknown,
    reuseExisting: boolean,
  ): TimerHandler | null {
    if (!delay) {
      if (args) method.call(caller, args);
      else method.call(caller);
      return null;
    }
    let handler = reuseExisting ? this.map.get(caller)?.get(method) : undefined;
    if (!handler) {
      handler = Timer.pool.pop() ?? new TimerHandler();
      let methods = this.map.get(caller);
      if (!methods) this.map.set(caller, (methods = new Map()));
      methods.set(method, handler);
      handler.key = [caller, method];
      this.handlers.push(handler);
    }
    handler.userFrame = userFrame;
    handler.repeat = repeat;
    handler.delay = delay;
    handler.caller = caller;
    handler.method = method;
    handler.args = args;
    handler.exeTime = delay + (userFrame ? this.currFrame : this.currTimer + Date.now() - this.lastTimer);
    return handler;
  }

  clear(handler: TimerHandler | null | undefined): void;
  clear(caller: object | null, method: TimerMethod): void;
  clear(first: TimerHandler | object | null | undefined, method?: TimerMethod): void {
    if (method)
      this.map
        .get(first ?? null)
        ?.get(method)
        ?.clear();
    else if (first instanceof TimerHandler) first.clear();
  }

  clearAll(caller: object | null | undefined): void {
    if (caller) for (const handler of this.handlers) if (handler.caller === caller) handler.clear();
  }

  callLater(caller: object | null, method: TimerMethod, args: unknown = null): void {
    CallLater.I.callLater(caller, method, args);
  }

  runCallLater(caller: object | null, method: TimerMethod): void {
    CallLater.I.runCallLater(caller, method);
  }

  pause(): void {
    this.scale = 0;
  }

  resume(): void {
    this.scale = 1;
  }

  toString(): string {
    return ` handlers:${this.handlers.length}`;
  }

  /** Once a frame, by the framework step. */
  _update(): void {
    const now = Date.now();
    if (this.scale <= 0) {
      this.lastTimer = now;
      this._delta = 0;
      return;
    }
    this.currFrame += this.scale;
    this._delta = Math.max(0, now - this.lastTimer) * this.scale; // the device's clock may be set back
    this.currTimer += this._delta;
    this.lastTimer = now;

    let cleared = 0;
    const count = this.handlers.length; // what is scheduled from here on waits for the next frame
    for (let i = 0; i < count; i++) {
      const handler = this.handlers[i]!;
      if (!handler.method) {
        cleared++;
        continue;
      }
      const clock = handler.userFrame ? this.currFrame : this.currTimer;
      if (clock < handler.exeTime) continue;
      if (!handler.repeat) {
        handler.run(true);
        continue;
      }
      const { delay } = handler;
      handler.exeTime += delay;
      if (clock >= handler.exeTime) handler.exeTime += delay * (Math.floor((clock - handler.exeTime) / delay) + 1);
      handler.run(false);
    }
    if (cleared > SWEEP_AT || (cleared && this.currFrame % SWEEP_EVERY === 0)) this.sweep();
  }

  private sweep(): void {
    const live: TimerHandler[] = [];
    const ended: TimerHandler[] = [];
    for (const handler of this.handlers) (handler.method ? live : ended).push(handler);
    this.handlers = live;
    for (const handler of ended) {
      const [caller, method] = handler.key!;
      handler.key = null; // a record at rest must not keep a closed screen alive
      const methods = this.map.get(caller);
      if (methods?.get(method) !== handler) continue;
      methods.delete(method);
      if (!methods.size) this.map.delete(caller);
    }
    // Whoever still holds a record and clears it must not hit its next owner.
    setTimeout(() => Timer.pool.push(...ended), REST_MS);
  }
}

/** Calls that several changes of a frame ask for, and that should happen once. */
export class CallLater {
  static readonly I = new CallLater();
  private pending = new Map<object | null, Map<TimerMethod, unknown>>();
  private order: [caller: object | null, method: TimerMethod][] = [];

  callLater(caller: object | null, method: TimerMethod, args: unknown = null): void {
    let methods = this.pending.get(caller);
    if (!methods) this.pending.set(caller, (methods = new Map()));
    if (methods.has(method)) return;
    methods.set(method, args);
    this.order.push([caller, method]);
  }

  /** Now, if it was asked for. */
  runCallLater(caller: object | null, method: TimerMethod): void {
    const methods = this.pending.get(caller);
    if (!methods?.has(method)) return;
    const args = methods.get(method);
    methods.delete(method);
    this.order = this.order.filter((call) => call[0] !== caller || call[1] !== method);
    if (args) method.call(caller, args);
    else method.call(caller);
  }

  _update(): void {
    if (!this.order.length) return;
    const order = this.order;
    const pending = this.pending;
    this.order = [];
    this.pending = new Map();
    for (const [caller, method] of order) {
      const methods = pending.get(caller)!;
      if (!methods.has(method)) continue;
      const args = methods.get(method);
      guard.run('framework.callLater', () => (args ? method.call(caller, args) : method.call(caller)));
    }
  }
}
