import { PLANS } from '../../maps/lands';
import { DUEL_GROUND } from '../../tables/world/scenes';
import type { Actor } from '../accounts/Accounts';
import type { Hero } from './Hero';
import { Rival } from './Rival';
import { Scene, sceneRow } from './Scene';

/** How long he waits for somebody whose page is still busy with the map. */
const PATIENCE_MS = 8000;

/** A ground for two: a hero, and another one who is away and fights by himself. */
export class Duel extends Scene {
  readonly rival: Rival;
  private isOver = false;
  private readonly begins: number;

  constructor(
    clock: () => number,
    private readonly hero: Hero,
    against: Actor,
    seconds: number,
    private readonly onEnd: (isWon: boolean) => void,
  ) {
    super(sceneRow(DUEL_GROUND)!, clock);
    const place = this.ground.middle(...PLANS.get(DUEL_GROUND)!.threshold);
    this.rival = new Rival(against, place, hero, () => this.end(true));
    this.add(this.rival);
    this.begins = clock() + PATIENCE_MS;
    this.later(clock() + seconds * 1000, () => this.end(false));
  }

  /** Once. Who gives up has lost. */
  end(isWon: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    this.onEnd(isWon);
  }

  override tick(now: number, isSecond: boolean): void {
    const hasBegun = now >= this.begins || this.hero.struckAt > this.begins - PATIENCE_MS;
    if (hasBegun && !this.isOver) this.rival.think(now);
    super.tick(now, isSecond);
  }

  /** Nobody asks him how he comes back: the result does it. */
  override onFall(): void {
    this.end(false);
  }
}
