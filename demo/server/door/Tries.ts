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

  /** Null if it's one too many. While a password is being checked it counts as wrong. */
  async check(who: string, isRight: () => Promise<boolean>): Promise<boolean | null> {
    const now = Date.now();
    for (const [one, { until }] of this.wrong) {
      if (until > now) break;
      this.wrong.delete(one);
    }
    const { count, until } = this.wrong.get(who) ?? { count: 0, until: now + PAUSE_MS };
    if (count >= MOST) return null;
    this.wrong.set(who, { count: count + 1, until });
    const result = await isRight();
    if (result) this.wrong.delete(who);
    return result;
  }
}
