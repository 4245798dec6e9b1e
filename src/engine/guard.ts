/**
 * Whatever the engine calls runs inside this guard: life-cycle methods, timers, listeners, contacts. One broken screen
 * must not stop the others or the next frame. The game's logger puts its own `report` here.
 */
export const guard = {
  report: (error: unknown, source: string): void => console.error(source, error),

  /** Calls `action`. A throw is reported with its source, and the answer is then undefined. */
  run<T>(source: string, action: () => T): T | undefined {
    try {
      return action();
    } catch (error) {
      guard.report(error, source);
      return undefined;
    }
  },
};
