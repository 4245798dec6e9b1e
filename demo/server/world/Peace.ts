import type { Actor } from '../accounts/Accounts';
import type { Hero } from './Hero';

// All in milliseconds.

/** Who has just come back to life has so long to get away, or to strike first. */
const RISEN = 3000;
/** Whoever was away from his fight for so long, and how long his page then draws the ground. */
const [LONG_AWAY, DRAWS] = [30_000, 5000];
/** Who enters the game anew is kept again only after so long, if he comes back into a fight or has struck since. */
const ENTERS_AGAIN = 60_000;
/** Whoever has struck somebody himself is so long in his fight, also when he looks into his bags. */
const FIGHTS_ON = 10_000;
/** Whoever sorts his bags has stood still for so long. */
const STANDS = 2000;
/** Who strikes out of a town has left its peace for so long. */
const LEAVES_TOWN = 5000;

/** When somebody was last kept because he entered the game, and whether he has struck since. */
const entries = new WeakMap<Actor, { readonly at: number; hasStruck: boolean }>();

/** Why nobody bites a hero, and until when. Others only tell what he does. */
export class Peace {
  /** Until he goes or strikes. */
  private isReading = false;
  private until = 0;
  /** When he last struck somebody himself: extra weapons float beside him and strike by themselves. */
  private struckAt = Number.NEGATIVE_INFINITY;
  /** How he was when his player left. */
  private before: { readonly at: number; readonly isReading: boolean } | null = null;

  constructor(private readonly hero: Hero) {}

  isKept(now: number): boolean {
    return this.isSpared(now) || this.isSheltered(now);
  }
  /** Also outside of towns. */
  isSpared(now: number): boolean {
    return this.isReading || now < this.until;
  }
  /** Nobody fights in a town. */
  isSheltered(now: number): boolean {
    return now > this.hero.struckAt + LEAVES_TOWN && this.hero.scene!.isSafe(this.hero.place(now));
  }

  /** His player has gone, but may come back to where he was. */
  leave(now: number): void {
    this.before = { at: now, isReading: this.isReading };
  }
  /**
   * He doesn't know yet who lives around him. Whoever comes back to where he was knows it, but after a long time his page
   * has to draw the ground.
   */
  enter(now: number): void {
    const { before } = this;
    this.before = null;
    if (!before) this.isReading = this.entersAnew(false, now);
    else {
      this.isReading = before.isReading;
      if (now >= before.at + LONG_AWAY && this.entersAnew(true, now)) this.until = now + DRAWS;
    }
  }
  private entersAnew(isInFight: boolean, now: number): boolean {
    const last = entries.get(this.hero.actor);
    if (last && now < last.at + ENTERS_AGAIN && (isInFight || last.hasStruck)) return false;
    entries.set(this.hero.actor, { at: now, hasStruck: false });
    return true;
  }
  /** He has come back to life. */
  rise(now: number): void {
    this.until = now + RISEN;
  }

  /** He is back from a fight elsewhere and reads how it ended, or back in his own while his page still draws it. */
  comeBack(): void {
    this.isReading = true;
  }
  /** What he has found hides the fight. */
  read(now: number): void {
    if (now > this.struckAt + FIGHTS_ON) this.isReading = true;
  }
  /** So do his bags, but nobody sorts them between two steps. */
  sort(now: number): void {
    if (now >= this.hero.line.end + STANDS) this.read(now);
  }

  move(): void {
    this.isReading = false;
  }
  /** He begins a blow of his own. */
  swing(): void {
    this.isReading = false;
    this.until = 0;
    const last = entries.get(this.hero.actor);
    if (last) last.hasStruck = true;
  }
  /** He hits somebody himself. */
  strike(now: number): void {
    this.struckAt = now;
    this.swing();
  }
}
