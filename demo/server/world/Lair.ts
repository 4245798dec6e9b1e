import { type Fields, gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { type ClaimKind, renewClaims, spendClaim } from '../hero/bossClaims';
import { tip } from '../hero/tip';
import { Hero } from './Hero';
import type { Place } from './Line';
import { KINDS, Monster } from './Monster';
import { Scene } from './Scene';

export interface Dweller {
  readonly id: number;
  readonly home: Place;
}

/** Residents take no more of a boss than this share. */
const HUNTED = 0.4;

/** A ground with large bosses, where all meet. Whoever strikes one first owns it, if he still has a claim. */
export abstract class Lair extends Scene {
  protected abstract readonly claims: ClaimKind;
  /** What whoever strikes without a claim is told. */
  protected readonly noClaim: string = '归属次数已用完，打倒它也没有战利品';
  /** Who has struck each of them. */
  protected readonly strikers = new WeakMap<Monster, Set<Hero>>();
  private readonly hunted = new WeakMap<Monster, number>();

  constructor(row: RowOf<'CFG_Scene'>, clock: () => number) {
    super(row, clock);
    this.settle();
  }

  protected abstract get dwellers(): readonly Dweller[];
  /** Many fight here side by side, as in the open: by himself a hero strikes bosses alone, and he goes where he is sent. */
  protected override get dungeon(): number {
    return 0;
  }

  /** Those of before are gone. */
  protected settle(): void {
    for (const one of this.monsters) this.remove(one);
    this.forgetDead();
    for (const { id, home } of this.dwellers) this.add(new Monster(KINDS.get(id)!, home));
  }
  get monsters(): readonly Monster[] {
    return [...this.bodies.values()].filter((body) => body instanceof Monster);
  }

  /** A claim that has come back shows at once. Who has recovered can be hunted anew. */
  override tick(now: number, isSecond: boolean): void {
    super.tick(now, isSecond);
    if (!isSecond) return;
    for (const { player } of this.heroes) renewClaims(player.actor, this.claims);
    for (const one of this.monsters) if (!one.isFighting && one.health === one.strength.health) this.hunted.delete(one);
  }

  override hurt(monster: Monster, damage: number, by: Hero): void {
    if (!monster.health) return;
    // Whom nobody plays wears it down a little, and never fells it.
    if (!(by instanceof Hero)) return this.wear(monster, damage);
    const strikers = this.strikers.get(monster) ?? new Set();
    const isNew = !strikers.has(by);
    this.strikers.set(monster, strikers.add(by));
    if (isNew && !this.mayOwn(by)) tip(by.player, this.noClaim);
    super.hurt(monster, damage, by);
  }
  private wear(monster: Monster, damage: number): void {
    const before = this.hunted.get(monster) ?? 0;
    const taken = Math.min(damage, monster.strength.health * HUNTED - before, monster.health - 1);
    if (taken < 1 || !monster.isFighting) return;
    this.hunted.set(monster, before + taken);
    monster.heal(-Math.floor(taken));
  }

  protected override mayOwn({ player }: Hero): boolean {
    return renewClaims(player.actor, this.claims) > 0;
  }
  protected override share(monster: Monster, by: Hero, now: number): void {
    const { owner } = monster;
    const isOwned = !!owner && spendClaim(owner.player.actor, this.claims);
    this.spoil(monster, isOwned ? owner : null, by, now);
    this.strikers.delete(monster);
  }
  protected abstract spoil(monster: Monster, owner: Hero | null, by: Hero, now: number): void;

  protected tellHere<T>(type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
    for (const { player } of this.heroes) player.send(type, fields);
  }
  /** How its bosses fare, for the list beside the fight. */
  protected get healths() {
    const alive = this.monsters
      .filter(({ health }) => health > 0)
      .map(({ kind, health, strength }) => ({ id: kind.id, hp_pct: Math.ceil((100 * health) / strength.health) }));
    const dead = this.bosses.filter(({ relive }) => relive > 0);
    return [...alive, ...dead.map(({ id, relive }) => ({ id, hp_pct: 0, rfs_left_time: relive }))];
  }
  tellHealths({ player }: Hero): void {
    player.send(gameProto.s_scene_boss_hp_info_13, { sid: this.id, bosses: this.healths });
  }
}
