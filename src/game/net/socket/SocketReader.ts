type Callback = (event: { readonly data: unknown; readonly msgId: number }) => void;

interface Listener {
  readonly Protocol: number;
  readonly obj: unknown;
  readonly Callback: Callback;
}

/** Listeners by protocol id, for widgets that were written before there were protocol handlers. */
export class SocketReader {
  private readonly listeners = new Map<number, Listener[]>();

  /** False if it was there already. */
  addEventListener(obj: unknown, callback: Callback, protocol: number): boolean {
    const list = this.listeners.get(protocol) ?? [];
    if (list.some((one) => one.obj === obj && one.Callback === callback)) return false;
    this.listeners.set(protocol, [...list, { Protocol: protocol, obj, Callback: callback }]);
    return true;
  }

  /** Without a callback and a protocol id all listeners of the object go. True if the named one was found. */
  removeEventListener(obj: unknown, callback?: Callback | null, protocol?: number | null): boolean {
    const isNamed = !!callback && protocol !== undefined && protocol !== null;
    let found = false;
    for (const [id, list] of this.listeners) {
      if (isNamed && id !== protocol) continue;
      const rest = list.filter((one) => one.obj !== obj || (isNamed && one.Callback !== callback));
      found ||= rest.length < list.length;
      if (rest.length) this.listeners.set(id, rest);
      else this.listeners.delete(id);
    }
    return isNamed && found;
  }

  onMessage({ protoId, data }: { readonly protoId: number; readonly data: unknown }): void {
    for (const { obj, Callback } of this.listeners.get(protoId) ?? []) Callback.call(obj, { data, msgId: protoId });
  }

  clear(): void {
    this.listeners.clear();
  }
}
