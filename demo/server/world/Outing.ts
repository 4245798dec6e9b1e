import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { win } from '../hero/goods';
import type { Player } from '../hero/Player';
import type { Drop } from './Drop';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { Monster } from './Monster';
import { Scene, sceneRow } from './Scene';

/** For ever, as far as a run is concerned. */
const NEVER_MS = 1e9;

/**
 * A land that one hero has to himself for a while. No monster comes back there, and each that falls counts. Without him it
 * stands still: only its time goes on.
 */
export abstract class Outing extends Scene {
  /** Whoever let him in hears when he has left the game and nobody waits for him any more. */
  onLost = (_: Player): void => {};

  constructor(
    protected readonly now: () => number,
    protected readonly hero: Hero,
    scene: number,
  ) {
    super(sceneRow(scene)!, now);
  }

  protected abstract onKill(monster: Monster): void;
  /** How it stands. */
  abstract tellStatus(): void;

  /** What was due while he was away has happened when he hears how it stands. */
  override enter(hero: Hero, place: Place): void {
    super.enter(hero, place);
    this.catchUp(this.now());
  }
  /** He goes on, and his page may be new. */
  resume(): void {
    this.tellStatus();
    this.hero.tellWeapons();
  }
  override leave(hero: Hero): void {
    if (!hero.player.isHere) this.onLost(hero.player);
    super.leave(hero);
  }

  override hurt(monster: Monster, damage: number, by: Hero): void {
    const wasAlive = monster.health > 0;
    super.hurt(monster, damage, by);
    if (wasAlive && !monster.health) this.onKill(monster);
  }
  protected override backAt(_: Monster, gone: number): number {
    return gone + NEVER_MS;
  }

  /** What still lies there is his: nobody else comes by. */
  gather(): RewardList {
    const { drops } = this;
    for (const drop of drops) this.remove(drop);
    return drops.map(({ loot }) => loot).filter(({ type }) => type !== Prop.Buff);
  }
  protected override lose(drop: Drop): void {
    this.remove(drop);
    if (drop.loot.type !== Prop.Buff) win(this.hero.player.actor, [drop.loot]);
  }

  protected get living(): readonly Monster[] {
    return [...this.bodies.values()].filter((body) => body instanceof Monster && body.health > 0) as Monster[];
  }
  /** Nobody is hurt any more while he looks at what he has. */
  protected clear(): void {
    for (const monster of this.living) this.remove(monster);
  }
}
