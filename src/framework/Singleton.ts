/** One instance of each class that extends it, made on first use. */
export class Singleton {
  static getInstance<T extends object>(this: new () => T): T {
    // On the class itself: a subclass must not find the instance of its parent.
    if (!Object.hasOwn(this, INSTANCE)) Object.defineProperty(this, INSTANCE, { value: new this() });
    return (this as unknown as { [INSTANCE]: T })[INSTANCE];
  }
}

const INSTANCE = Symbol('instance');
