const MOST = 5;
const PAUSE_MS = 60_000;

interface Wrong {
  readonly count: number;
  /** When they are forgotten. */
  readonly until: number;
}

/** Counts wrong passwords by who gives them for whom: nobody can lock out the owner, who plays from elsewhere. */
export class Tries {
  /** Whoever came first is forgotten first. */
  private readonly wrong = new Map<string, Wrong>();
  /** The last check that each address waits for. */
  private readonly last = new Map<string, Promise<boolean>>();

  /** Null if it's one too many. While a password is being checked it counts as wrong. */
  async check(account: number, address: string, isRight: () => Promise<boolean>): Promise<boolean | null> {
    const who = `${account} ${address}`;
    const now = Date.now();
    for (const [one, { until }] of this.wrong) {
      if (until > now) break;
      this.wrong.delete(one);
    }
    const { count, until } = this.wrong.get(who) ?? { count: 0, until: now + PAUSE_MS };
    if (count >= MOST) return null;
    this.wrong.set(who, { count: count + 1, until });
    const result = await this.inTurn(address, isRight);
    if (result) this.wrong.delete(who);
    return result;
  }

  /** Each takes a while. Those of one address come one after the other, so that nobody elsewhere waits for all of them. */
  private async inTurn(address: string, isRight: () => Promise<boolean>): Promise<boolean> {
    const check = Promise.resolve(this.last.get(address)).then(isRight, isRight);
    this.last.set(address, check);
    try {
      return await check;
    } finally {
      if (this.last.get(address) === check) this.last.delete(address);
    }
  }
}
