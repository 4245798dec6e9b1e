import { App } from '../../../../App';
import { isLootedFromAfar } from '../../../map/DropPicker';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { DropObject } from '../../../unit/ground/DropObject';

const BY_NOBODY = '0';

/**
 * Before auto-battle leads the hero away it lets him take what he has won. The loot of a boss lies where he fell, farther
 * away than the hero reaches from where he fought.
 */
export class LootWalk {
  private drop: DropObject | null = null;
  /** One walk for each: some may lie where no way leads. */
  private readonly tried = new WeakSet<DropObject>();

  /** True while he is on his way, or stands there until it can be taken. */
  go(hero: MyPlayer): boolean {
    const { drop } = this;
    if (drop?.isValidUnit() && !drop.isPicking && (hero.isNavMove() || isFresh(drop))) return true;
    this.drop = isLootedFromAfar() ? null : (MapManager.curMap?.getNearestDropItem(hero, this.isWon) ?? null);
    if (!this.drop) return false;
    this.tried.add(this.drop);
    const { x, y } = this.drop.position;
    return !!hero.navTo({ x, y });
  }

  private readonly isWon = (drop: DropObject): boolean =>
    drop.data.isOwn && drop.data.casterHandler !== BY_NOBODY && !drop.isPicking && !this.tried.has(drop);
}

const isFresh = ({ spawnTimeMs }: DropObject): boolean =>
  App.TimeManager.serverTimeMs - spawnTimeMs < DropObject.pickupDelayMs;
