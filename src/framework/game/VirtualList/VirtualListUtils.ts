/** The log of all lists. Errors are always printed, the rest only while somebody looks for a fault. */
export class VirtualLog {
  private static debugs = false;

  static SetDebugMode(on: boolean): void {
    VirtualLog.debugs = on;
  }

  static Debug(message: string, ...values: readonly unknown[]): void {
    if (VirtualLog.debugs) console.log(`[VirtualViewList][DEBUG] ${message}`, ...values);
  }

  static Info(message: string, ...values: readonly unknown[]): void {
    if (VirtualLog.debugs) console.info(`[VirtualViewList][INFO] ${message}`, ...values);
  }

  static Warn(message: string, ...values: readonly unknown[]): void {
    if (VirtualLog.debugs) console.warn(`[VirtualViewList][WARN] ${message}`, ...values);
  }

  static Error(message: string, ...values: readonly unknown[]): void {
    console.error(`[VirtualViewList][ERROR] ${message}`, ...values);
  }
}

/** An item came in: whoever stood at its index or behind it stands one further. Keeps the order of the set. */
export function shiftForInsert(indices: Set<number>, at: number): void {
  const before = [...indices];
  indices.clear();
  for (const index of before) indices.add(index >= at ? index + 1 : index);
}

/** An item has left, and with it its index. */
export function shiftForRemove(indices: Set<number>, at: number): void {
  const before = [...indices];
  indices.clear();
  for (const index of before) if (index !== at) indices.add(index > at ? index - 1 : index);
}
