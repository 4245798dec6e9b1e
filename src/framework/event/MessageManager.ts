/**
 * Carries messages by name from whoever dispatches them to the listeners, at once and in the order
 * of registration. `MessageManager` holds the lists; `MessageEventData` notes what was registered
 * through it and passes each registration on to the shared `MessageManager.Instance`, so that it
 * can later take off just those. A registration is known by its listener and object together, so
 * `off` needs the same two that `on` was given.
 */
type Listener = (name: string, data: unknown) => void;

interface Registration {
  readonly event: string;
  readonly listener: Listener;
  readonly object: unknown;
}

/** The framework's own small bus: the tick of each server second, and effects that have ended. See `EventManager` for the game's. */
export class MessageManager {
  static readonly Instance = new MessageManager();
  readonly events = new Map<string, Registration[]>();

  /** Registering the same pair again warns, and then it is called twice. */
  on(event: string, listener: Listener, object: unknown = null): void {
    if (!event || !listener) return console.warn(`注册【${event}】事件的侦听器函数为空`);
    const list = this.events.get(event) ?? [];
    for (const other of list)
      if (other.listener === listener && other.object === object) console.warn(`名为【${event}】的事件重复注册侦听器`);
    list.push({ event, listener, object });
    this.events.set(event, list);
  }

  once(event: string, listener: Listener, object: unknown = null): void {
    const wrapper: Listener = (name, data) => {
      // Leaves before the listener is called, so a listener that dispatches the same event isn't
      // called again by it.
      this.off(event, wrapper, object);
      listener.call(object, name, data);
    };
    this.on(event, wrapper, object);
  }

  off(event: string, listener: Listener, object: unknown = null): void {
    const list = this.events.get(event);
    if (!list) return console.log(`名为【${event}】的事件不存在`);
    // The earliest match goes, and a second registration of the same pair stays.
    const index = list.findIndex((other) => other.listener === listener && other.object === object);
    if (index < 0) return;
    list.splice(index, 1);
    // Empty lists don't stay, so an event in the map has at least one listener.
    if (!list.length) this.events.delete(event);
  }

  dispatchEvent(event: string, data: unknown = null): void {
    // Goes through a copy, as listeners may register or leave meanwhile: who joins waits for the
    // next message, and who leaves still hears this one.
    for (const { listener, object } of [...(this.events.get(event) ?? [])]) listener.call(object, event, data);
  }
}

/** Registrations that end together. */
export class MessageEventData {
  readonly events = new Map<string, Registration[]>();

  on(event: string, listener: Listener, object: unknown = null): void {
    const list = this.events.get(event) ?? [];
    list.push({ event, listener, object });
    this.events.set(event, list);
    MessageManager.Instance.on(event, listener, object);
  }

  off(event: string): void {
    // Takes one registration off the bus for each one noted here, so a pair registered twice
    // through this group goes twice.
    for (const { listener, object } of this.events.get(event) ?? [])
      MessageManager.Instance.off(event, listener, object);
    this.events.delete(event);
  }

  dispatchEvent(event: string, data: unknown = null): void {
    MessageManager.Instance.dispatchEvent(event, data);
  }

  clear(): void {
    // `off` deletes from the map, so its keys are copied first. The group is empty afterwards and
    // can be used again.
    for (const event of [...this.events.keys()]) this.off(event);
  }
}
