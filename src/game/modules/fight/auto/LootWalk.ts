import { App } from '../../../../App';
import { isLeftToTeam, isLootedFromAfar } from '../../../map/DropPicker';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { DropObject } from '../../../unit/ground/DropObject';

const BY_NOBODY = '0';
/** Walks for each piece: a fight may end one, but some lie where no way leads. */
const MOST_WALKS = 3;
/** What he needn't go for in the middle of a fight: it may end in a moment. */
const FIGHT_MS = 4000;

/**
 * Before auto-battle leads the hero away it lets him take what he has won. The loot of a boss lies where he fell, farther
 * away than the hero reaches from where he fought.
 */
export class LootWalk {
  private drop: DropObject | null = null;
  private isUnderWay = false;
  private readonly walks = new WeakMap<DropObject, number>();

  /**
   * True while he is on his way, or stands there until it can be taken. In the middle of a fight he waits for nothing, and
   * fetches only what has lain there for a while.
   */
  go(hero: MyPlayer, isFighting = false): boolean {
    const { drop } = this;
    const isWaiting = !isFighting && !!drop && ageOf(drop) < DropObject.pickupDelayMs;
    if (drop?.isValidUnit() && !drop.isPicking && (isWaiting || (this.isUnderWay && hero.isNavMove()))) return true;
    const comesToHim = isLootedFromAfar();
    const isWanted = (one: DropObject): boolean =>
      this.isWon(one) && (!comesToHim || isLeftToTeam(one)) && (!isFighting || ageOf(one) >= FIGHT_MS);
    this.drop = MapManager.curMap?.getNearestDropItem(hero, isWanted) ?? null;
    if (!this.drop) return false;
    const { x, y } = this.drop.position;
    this.isUnderWay = !!hero.navTo({ x, y }, () => {
      this.isUnderWay = false;
    });
    if (this.isUnderWay) this.walks.set(this.drop, this.walksTo(this.drop) + 1);
    return this.isUnderWay;
  }

  private walksTo(drop: DropObject): number {
    return this.walks.get(drop) ?? 0;
  }
  private isWon(drop: DropObject): boolean {
    const isOurs = drop.data.isOwn && drop.data.casterHandler !== BY_NOBODY;
    return isOurs && !drop.isPicking && this.walksTo(drop) < MOST_WALKS;
  }
}

const ageOf = ({ spawnTimeMs }: DropObject): number => App.TimeManager.serverTimeMs - spawnTimeMs;
