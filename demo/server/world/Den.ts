import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { PLANS } from '../../maps/lands';
import type { Actor } from '../accounts/Accounts';
import type { Player } from '../hero/Player';
import { shareOf } from '../hero/residents';
import { tellEnd } from '../hero/tip';
import { Comrade } from './Comrade';
import { Dweller } from './Dweller';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { KINDS, type Monster } from './Monster';
import { CORPSE_MS, Scene, sceneRow } from './Scene';

const { pk_Peace } = gameProto.enum_def.PkMode;
/** Cells from the sleeper to where one arrives: at its side, since low windows would cut off what stands above. */
const ASIDE = 3;
/** Time to read who has won, before all are sent home. */
const READING_MS = 15_000;

/** Its wounds stay when its visitors have gone. */
class Sleeper extends Dweller {
  override rest(): void {}
}

interface Lodger {
  readonly monster: number;
  readonly level: number;
  /** So many times the health that is usual at its level. */
  readonly health: number;
  /** The share of it that earlier visitors have left. */
  readonly left: number;
}

/** A ground where one large sleeper lies, for all who come. Whoever strikes last has felled it. */
export class Den extends Scene {
  readonly sleeper: Monster;
  private readonly start: Place;

  constructor(
    clock: () => number,
    scene: number,
    { monster, level, health, left }: Lodger,
    /** When all have to go. */
    private closes: number,
    private readonly on: {
      readonly enter: (hero: Hero) => void;
      readonly felled: (by: Hero) => void;
      readonly leave: (hero: Hero) => void;
    },
  ) {
    super(sceneRow(scene)!, clock);
    const { x, y } = PLANS.get(this.map)!.all('boss')[0]!;
    const kind = { ...KINDS.get(monster)!, level };
    this.sleeper = new Sleeper(kind, this.ground.middle(x, y), health, 1 / health);
    this.sleeper.health = Math.max(1, Math.round(this.sleeper.health * left));
    this.add(this.sleeper);
    this.start = this.ground.middle(x - ASIDE, y + 1);
  }

  override get farewell(): string {
    return this.sleeper.health ? '连线中断，你离开了战场：它受的伤还在' : '';
  }

  override get isWaiting(): boolean {
    return this.sleeper.health > 0;
  }
  override enter(hero: Hero, place: Place): void {
    super.enter(hero, place);
    this.on.enter(hero);
  }
  /** Also whoever comes back to life has the sleeper in view. */
  override arriveAt(): Place {
    return super.arriveAt(this.start);
  }

  /** In ten-thousandths of its health. */
  get left(): number {
    return Math.ceil((10_000 * this.sleeper.health) / this.sleeper.strength.health);
  }

  /** Residents fight beside him, and go when he goes. */
  accompany(hero: Hero, residents: readonly Actor[]): void {
    const now = this.clock();
    for (const actor of residents) new Comrade(actor, hero.place(now)).follow(hero, shareOf(actor), now);
  }
  override leave(hero: Hero): void {
    super.leave(hero);
    for (const one of hero.comrades) one.stay();
    this.on.leave(hero);
  }

  override hurt(monster: Monster, damage: number, by: Hero): void {
    if (!monster.health) return;
    const now = this.clock();
    monster.hurt(damage, by, now);
    if (monster.health) return;
    monster.tell(gameProto.s_entity_death_8, { handle: monster.handle });
    this.later(now + CORPSE_MS, () => this.remove(monster));
    this.closes = Math.min(this.closes, now + READING_MS);
    // The dead couldn't ask for the way home.
    for (const hero of this.heroes) {
      hero.revive(true, now);
      hero.breathe(monster);
    }
    this.on.felled(by);
  }

  override tick(now: number, isSecond: boolean): void {
    if (now >= this.closes)
      for (const { player } of [...this.heroes].filter((hero) => hero.player.isHere)) {
        leaveDen(player);
        if (this.sleeper.health) tellEnd(player, '远征熄灯了，这场战斗到此为止');
      }
    super.tick(now, isSecond);
  }
}

/** He goes there, rested. Visitors of both towns have nothing against each other. */
export function visit(player: Player, den: Den): void {
  player.server.world.sendOut(player, den);
  player.hero.change({ [Prop.PkMode]: pk_Peace });
}
export function leaveDen(player: Player): void {
  if (player.hero.scene instanceof Den) player.server.world.comeBack(player);
}
