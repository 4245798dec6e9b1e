/** A row that the game can't do without is missing. */
export class DesignDataNotFoundError extends Error {
  override readonly name = 'DesignDataNotFoundError';
  readonly args: readonly unknown[];

  constructor(
    readonly method: string,
    ...args: readonly unknown[]
  ) {
    super(`${method} with args ${JSON.stringify(args)} can not find config`);
    this.args = args;
  }
}
