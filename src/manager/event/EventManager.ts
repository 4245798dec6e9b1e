import { Emitter } from '../../engine/node/Emitter';
import { EventBus } from './EventBus';
import type { EventMap, PriorityEventMap } from './EventMap';

type Name = keyof EventMap;
type Listener<Event extends Name> = (...values: EventMap[Event]) => void;
type Ranked = keyof PriorityEventMap;
type RankedListener<Event extends Ranked> = (...values: PriorityEventMap[Event]) => void;

/**
 * The game's event bus. Models announce what changed, screens listen while they are open. Names and what they carry stand
 * in the catalogues, such as `GameEvent`. Components listen with their own `listen`. A second set of listeners, with
 * priorities, has its own catalogue and hears only what `dispatch` sends.
 */
export class EventManager {
  private static shared: EventManager | null = null;
  private readonly events = new Emitter<EventMap>('EventManager');
  private readonly bus = EventBus.getInstance();
  /** Who listens with `on`. Most components never do, and yet each one leaves when it ends. */
  private readonly targets = new WeakSet<object>();

  static getInstance(): EventManager {
    EventManager.shared ??= new EventManager();
    return EventManager.shared;
  }

  get EventBus(): EventBus {
    return this.bus;
  }

  // Listeners in the order in which they came

  addEventListener<Event extends Name>(event: Event, listener: Listener<Event>, target: object | null = null): void {
    this.events.on(event, listener, target);
    if (target) this.targets.add(target);
  }

  on<Event extends Name>(event: Event, listener: Listener<Event>, target: object | null = null): void {
    this.addEventListener(event, listener, target);
  }

  removeEventListener<Event extends Name>(event: Event, listener: Listener<Event>, target: object | null = null): void {
    this.events.off(event, listener, target);
  }

  off<Event extends Name>(event: Event, listener: Listener<Event>, target: object | null = null): void {
    this.removeEventListener(event, listener, target);
  }

  targetOff(target: object): void {
    if (this.targets.delete(target)) this.events.offTarget(target);
  }

  emitEvent<Event extends Name>(event: Event, ...values: EventMap[Event]): void {
    this.events.emit(event, ...values);
  }

  emit<Event extends Name>(event: Event, ...values: EventMap[Event]): void {
    this.events.emit(event, ...values);
  }

  /** Its listeners get the event's name first, and the catalogue says so. */
  dispatchEvent<Event extends Name>(event: Event, ...values: AfterName<EventMap[Event]>): void {
    this.events.emit(event, ...([event, ...values] as unknown as EventMap[Event]));
  }

  hasAddEventListener(event: Name): boolean {
    return this.events.has(event);
  }

  hasEventListener(event: Name): boolean {
    return this.events.has(event);
  }

  // Listeners with an owner and a priority

  addListener<Event extends Ranked>(
    event: Event,
    listener: RankedListener<Event>,
    owner: object = this,
    priority = 0,
  ): void {
    this.bus.on(event, listener, owner, priority);
  }

  addOnceListener<Event extends Ranked>(
    event: Event,
    listener: RankedListener<Event>,
    owner: object = this,
    priority = 0,
  ) {
    this.bus.once(event, listener, owner, priority);
  }

  removeListener<Event extends Ranked>(event: Event, listener: RankedListener<Event>, owner: object = this): void {
    this.bus.off(event, listener, owner);
  }

  removeListenerAll(owner: object = this): void {
    this.bus.offAll(owner);
  }

  pause<Event extends Ranked>(event: Event, listener: RankedListener<Event>, owner: object = this): void {
    this.bus.pause(event, listener, owner);
  }

  pauseAll(owner: object = this): void {
    this.bus.pauseAll(owner);
  }

  resume<Event extends Ranked>(event: Event, listener: RankedListener<Event>, owner: object = this): void {
    this.bus.resume(event, listener, owner);
  }

  resumeAll(owner: object = this): void {
    this.bus.resumeAll(owner);
  }

  dispatch<Event extends Ranked>(event: Event, ...values: PriorityEventMap[Event]): void {
    this.bus.emit(event, ...values);
  }

  hasListener(event: Ranked, owner?: object): boolean {
    return this.bus.hasListener(event, owner);
  }

  getListenerCount(event: Ranked): number {
    return this.bus.getListenerCount(event);
  }

  /** All listeners of both kinds: tests see whether any was left behind. */
  get count(): number {
    return this.bus.getAllTypes().reduce((sum, type) => sum + this.bus.getListenerCount(type), this.events.count);
  }

  clear(): void {
    this.bus.clear();
  }
}

/** What a sender adds to the name. */
type AfterName<Values extends unknown[]> = Values extends [string, ...infer Rest] ? Rest : never;
