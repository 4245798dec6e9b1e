import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { PLANS } from '../../maps/lands';
import { rowsOf, rulesIn } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { readTown } from '../../tables/town/read';
import { ELEMENT_NAMES } from '../../tables/words';
import { GUILD_GROUND } from '../../tables/world/scenes';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { Dweller } from './Dweller';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { KINDS, type Monster } from './Monster';
import { Scene, sceneRow } from './Scene';

export const BOSS_RULES = rulesIn(guildTables, 'CFG_GuildBossBase');
const BOSSES = rowsOf(guildTables, 'CFG_GuildBossMonster');
/** The element that the boss of each day fears, from 1 on as blows have it. */
const FEARS = readTown('guild-bosses').map(({ weak }) => (ELEMENT_NAMES as readonly string[]).indexOf(weak!) + 1);

/** His page has asked by then, if it can. */
const LIES_MS = 1000;

/** A member alone against the boss of the day, until the time is up. All that counts is how hard he strikes. */
export class GuildFight extends Scene {
  readonly began = serverSeconds();
  damage = 0;
  isOver = false;
  /** Once it is over. */
  tellResult = (): void => {};
  /** As strong as whoever fights it. It never falls. */
  private readonly boss: Monster;

  constructor(
    clock: () => number,
    hero: Hero,
    readonly day: number,
    private readonly onEnter: (fight: GuildFight) => void,
    private readonly onBlow: (fight: GuildFight) => void,
    private readonly onEnd: (fight: GuildFight) => void,
  ) {
    super(sceneRow(GUILD_GROUND)!, clock);
    const kind = {
      ...KINDS.get(BOSSES[day - 1]!.monsterId)!,
      level: propertyOf(hero.player.actor, Prop.CREATURE_LEVEL),
    };
    const place = this.ground.middle(...PLANS.get(GUILD_GROUND)!.threshold);
    this.boss = new Dweller(kind, place);
    this.boss.feared = FEARS[day - 1];
    this.add(this.boss);
    this.later(clock() + BOSS_RULES.fuben_time * 1000, () => this.end());
  }

  override get farewell(): string {
    return this.isOver ? '' : '连线中断，公会首领战提前结束：已得到的宝箱都在行囊里';
  }
  override get isWaiting(): boolean {
    return !this.isOver;
  }
  override enter(hero: Hero, place: Place): void {
    super.enter(hero, place);
    this.onEnter(this);
  }

  override hurt(boss: Monster, damage: number, by: Hero): void {
    if (this.isOver) return;
    boss.hurt(0, by, this.clock());
    this.damage += damage;
    this.onBlow(this);
  }

  /** Whichever way he goes, what he has done counts. */
  override leave(hero: Hero): void {
    super.leave(hero);
    this.isOver ||= hero.player.server.isEnding;
    this.end();
  }

  /** Once. Nobody is hurt any more while he looks at what he has. */
  end(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.remove(this.boss);
    this.onEnd(this);
  }

  /** Nobody asks him how he comes back: his page does it at once, unless his line was lost. */
  override onFall(hero: Hero): void {
    this.later(this.clock() + LIES_MS, () => hero.revive(false, this.clock()));
  }
}
