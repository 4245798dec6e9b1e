// The game doesn't use this: callbacks are functions.

type Method = (...values: never[]) => unknown;

/** A callback with its object and its first arguments. One made by `create` runs once, one made by `new` as often as asked. */
export class Handler {
  private static readonly pool: Handler[] = [];

  constructor(
    private caller: unknown = null,
    private method: Method | null = null,
    private args: unknown[] | null = null,
    private once = false,
  ) {}

  static create(caller: unknown, method: Method, args: unknown[] | null = null, once = true): Handler {
    const handler = Handler.pool.pop() ?? new Handler();
    Object.assign(handler, { caller, method, args, once });
    return handler;
  }

  run(): unknown {
    return this.runWith();
  }

  /** The data follow the stored arguments: a list as several, anything else as one. */
  runWith(...data: unknown[]): unknown {
    const { caller, method, args, once } = this;
    if (!method) return undefined;
    if (once) this.method = null;
    return method.apply(caller, [...(args ?? []), ...data.flat(1)] as never[]);
  }

  /** The owner drops its reference at once. */
  recover(): void {
    this.caller = this.method = this.args = null;
    Handler.pool.push(this);
  }
}
