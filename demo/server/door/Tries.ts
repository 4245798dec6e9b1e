import { Tally } from '../accounts/Tally';

const MOST = 5;

/** Counts wrong passwords by who gives them for whom: nobody can lock out the owner, who plays from elsewhere. */
export class Tries {
  private readonly wrong = new Tally(MOST);
  /** The last check that each address waits for. */
  private readonly last = new Map<string, Promise<boolean | null>>();

  /** Null if it's one too many, or nobody waits for it any more. While a password is being checked it counts as wrong. */
  async check(account: number, address: string, isRight: () => Promise<boolean | null>): Promise<boolean | null> {
    const who = `${account} ${address}`;
    if (!this.wrong.add(who)) return null;
    const result = await this.inTurn(address, isRight);
    if (result) this.wrong.forget(who);
    // Whoever hangs up before he is told must not begin anew with it.
    if (result === null) this.wrong.takeBack(who);
    return result;
  }

  /** Each takes a while. Those of one address come one after the other, so that nobody elsewhere waits for all of them. */
  private async inTurn(address: string, isRight: () => Promise<boolean | null>): Promise<boolean | null> {
    const check = Promise.resolve(this.last.get(address)).then(isRight, isRight);
    this.last.set(address, check);
    try {
      return await check;
    } finally {
      if (this.last.get(address) === check) this.last.delete(address);
    }
  }
}
