import { guard } from '../guard';

type Listener<Values extends unknown[]> = (...values: Values) => void;

interface Entry {
  readonly listener: Listener<never>;
  readonly target: unknown;
  readonly once: boolean;
  live: boolean;
}

/**
 * Listeners by event name. An emission reaches those that listened when it began; whoever is removed meanwhile is
 * skipped. A listener that throws is reported, and the others still hear.
 */
export class Emitter<Events extends { [Name in keyof Events]: unknown[] }> {
  readonly #entries = new Map<keyof Events, Entry[]>();

  constructor(private readonly owner: string) {}

  /** `target` becomes the listener's `this`, and is what `offTarget` finds it by. The same pair listens once. */
  on<Name extends keyof Events>(
    name: Name,
    listener: Listener<Events[Name]>,
    target: unknown = null,
    once = false,
  ): void {
    let entries = this.#entries.get(name);
    if (!entries) this.#entries.set(name, (entries = []));
    if (entries.some((entry) => entry.listener === listener && entry.target === target)) return;
    entries.push({ listener, target, once, live: true });
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, target: unknown = null): void {
    this.on(name, listener, target, true);
  }

  off<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, target: unknown = null): void {
    this.remove(name, (entry) => entry.listener === listener && entry.target === target);
  }

  offTarget(target: unknown): void {
    for (const name of this.#entries.keys()) this.remove(name, (entry) => entry.target === target);
  }

  /** All listeners: tests see whether any was left behind. */
  get count(): number {
    return [...this.#entries.values()].reduce((sum, { length }) => sum + length, 0);
  }

  has(name: keyof Events): boolean {
    return this.#entries.has(name);
  }

  emit<Name extends keyof Events>(name: Name, ...values: Events[Name]): void {
    const entries = this.#entries.get(name);
    if (!entries) return;
    for (const entry of [...entries]) {
      if (!entry.live) continue;
      const ended = hasEnded(entry.target);
      if (entry.once || ended) this.remove(name, (other) => other === entry);
      if (ended) continue;
      try {
        entry.listener.apply(entry.target, values as never);
      } catch (error) {
        guard.report(error, `${this.owner}: ${String(name)}`);
      }
    }
  }

  private remove(name: keyof Events, test: (entry: Entry) => boolean): void {
    const entries = this.#entries.get(name);
    if (!entries?.some(test)) return;
    const rest: Entry[] = [];
    for (const entry of entries) {
      if (test(entry)) entry.live = false;
      else rest.push(entry);
    }
    if (rest.length) this.#entries.set(name, rest);
    else this.#entries.delete(name);
  }
}

/** Components that were never shown end without a chance to take their listeners along. */
const hasEnded = (target: unknown): boolean => (target as { isValid?: boolean } | null)?.isValid === false;
