import { tip } from '../hero/tip';
import type { Hero } from './Hero';
import { Monster } from './Monster';
import { Outing } from './Outing';
import type { Scene } from './Scene';

/** So long whoever leaves in a fight stands there, unless he fought alone, */
const STANDS_MS = 10_000;
/** and so long he is still the same when he comes back. */
const REMEMBERED_MS = 30_000;
/** So long a fight waits for somebody whose connection was lost. */
export const PATIENCE_MS = 60_000;

/** A hero whose player has gone: first he stands in his fight, then nobody sees him, and at last he is forgotten. */
export class Absence {
  /** Others go on there, and keep his place. */
  readonly isAwaited: boolean;
  private readonly scene: Scene;
  private isStanding = true;
  private hasLeft = false;
  /** Another server has let him in while he fought here. */
  private hasFled = false;
  /** Those whom he fought, as soon as they have lost sight of him. */
  private pursuits: readonly ((hero: Hero) => void)[] = [];

  constructor(
    readonly hero: Hero,
    private readonly since: number,
  ) {
    hero.peace.leave(since);
    this.scene = hero.scene!;
    this.isAwaited = this.scene.isWaiting;
    if (this.isAwaited) this.tellOthers(`${hero.name}连线中断，正在等他回来`);
  }
  private tellOthers(text: string): void {
    for (const one of this.scene.heroes) if (one !== this.hero) tip(one.player, text);
  }

  /** When nobody thinks of him any more. */
  get end(): number {
    return this.since + (this.isAwaited ? PATIENCE_MS : REMEMBERED_MS);
  }
  /** Whether he can go on where he was. */
  isOpen(now: number): boolean {
    const isKept = !this.isAwaited || (this.scene.isWaiting && !this.hasLeft);
    return isKept && now < this.end;
  }

  /** Whether he still stands there. Nobody asks again after a no. */
  stands(now: number): boolean {
    const isFought = !(this.scene instanceof Outing) && isFighting(this.hero, now);
    if (now >= this.since + STANDS_MS || !isFought) this.withdraw();
    return this.isStanding;
  }
  /** Another server has let him in. */
  goElsewhere(now: number): void {
    if (!this.isStanding) return;
    this.hasFled = isFighting(this.hero, now);
    this.withdraw();
  }
  private withdraw(): void {
    const { hero, scene } = this;
    this.isStanding = false;
    this.pursuits = pursuersOf(hero).map((monster) => monster.letGo());
    if (!this.isAwaited || !scene.isWaiting) return this.giveUp();
    hero.closeEyes();
    scene.takeAway(hero);
    for (const comrade of hero.comrades) comrade.stay();
  }

  /** He doesn't come back to his place. */
  giveUp(): void {
    if (!this.hasLeft) part(this.hero, this.scene);
    this.hasLeft = true;
  }

  /**
   * He goes on as he was, with all who were after him. Only who has fallen in a land, or fled from there to another server,
   * begins anew in its safe place: going to and fro would keep him from every blow.
   */
  comeBack(now: number): void {
    const { hero, scene } = this;
    const { cameAt } = hero;
    const rises = hero.isDead && !this.isAwaited;
    const beginsAnew = rises || this.hasFled;
    if (this.isAwaited) this.tellOthers(`${hero.name}回来了`);
    if (rises) hero.revive(true, now);
    hero.closeEyes();
    if (this.isStanding) scene.takeAway(hero);
    scene.enter(hero, beginsAnew ? scene.arriveAt() : hero.lastEnd);
    if (this.isStanding) hero.cameAt = cameAt; // he was there all the time
    hero.resume(now);
    hero.peace.enter(now);
    if (!beginsAnew) for (const goOn of this.pursuits) goOn(hero);
    if (!(scene instanceof Outing)) return;
    hero.peace.comeBack();
    scene.resume();
  }
}

/** He goes for good. Nobody is there any more who could be told what disappears for him. */
export function part(hero: Hero, scene: Scene): void {
  hero.closeEyes();
  scene.leave(hero);
  for (const comrade of hero.comrades) comrade.stay();
}

/** Also while he has nobody in view yet. */
const pursuersOf = (hero: Hero): readonly Monster[] =>
  [...hero.scene!.bodies.values()].filter((body): body is Monster => body instanceof Monster && body.isAfter(hero));
const isFighting = (hero: Hero, now: number): boolean =>
  !hero.isDead && (!hero.isRested(now) || pursuersOf(hero).length > 0);
