import { guard } from '../../engine/guard';

type Method = (this: object, ...values: unknown[]) => unknown;
/** Of methods with such a result. */
type Decorator<Kind = void> = <Values extends unknown[], Result extends Kind>(
  owner: object,
  name: string | symbol,
  property: TypedPropertyDescriptor<(...values: Values) => Result>,
) => void;

const isGone = (owner: object): boolean => (owner as { isValid?: boolean }).isValid === false;

/** Puts another method in the place of the decorated one. What it remembers, it remembers for each object on its own. */
const replace =
  (make: (method: Method, name: string) => Method): Decorator<unknown> =>
  (_owner, name, property) => {
    property.value = make(property.value as Method, String(name)) as typeof property.value;
  };

/**
 * Gathers a burst of calls into one, `ms` after the first, with the values of the last. A component that has ended by
 * then isn't called.
 */
export const DelayTrigger = (ms = 16): Decorator =>
  replace((method, name) => {
    const waiting = new WeakMap<object, unknown[]>();
    return function (...values) {
      const isWaiting = waiting.has(this);
      waiting.set(this, values);
      if (isWaiting) return;
      setTimeout(() => {
        const latest = waiting.get(this)!;
        waiting.delete(this);
        if (!isGone(this)) guard.run(name, () => method.apply(this, latest));
      }, ms);
    };
  });

/** Lets one call through at once and drops all others of the next `ms`: a player taps twice, and buys once. */
export const Throttle = (ms = 500): Decorator =>
  replace((method) => {
    const resting = new WeakSet<object>();
    return function (...values) {
      if (resting.has(this)) return;
      resting.add(this);
      setTimeout(() => resting.delete(this), ms);
      method.apply(this, values);
    };
  });

/** Lets only the first call on each object through. Later ones have no result. */
export const Once = (): Decorator<unknown> =>
  replace((method) => {
    const done = new WeakSet<object>();
    return function (...values) {
      if (done.has(this)) return undefined;
      done.add(this);
      return method.apply(this, values);
    };
  });
