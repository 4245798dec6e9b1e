import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import type { Strength } from '../hero/strength';
import type { Appearance } from './Body';
import { APART, foeNear, placeAround, wayBeside } from './company';
import type { Fighter } from './Fighter';
import { appearanceOf, type Hero, strengthIn } from './Hero';
import { distance, type Place } from './Line';
import { StandIn } from './StandIn';

const THINKS_MS = 300;
/** He helps as long as his leader fights, against who is so near to him. */
const HELPS_MS = 4000;
const REACH = 600;
/** Pixels a second, for somebody who has time. */
const STROLL = 90;
/** Pets have the places before. */
const POSITIONS = [3, 4, 5, 6, 7, 8];

/** Nobody hurts him: whoever fights beside him aims at others. */
const INVINCIBLE = 2 ** gameProto.enum_def.EntityState.esStateSuperman;

/** A resident among players: he stands in the village, or goes along with a hero and fights what he fights. */
export class Comrade extends StandIn {
  readonly isDead = false;
  position = 0;
  /** Of the hero's own attack. */
  private share = 0;
  private hero: Hero | null = null;

  constructor(actor: Actor, place: Place) {
    super(actor, place, 1);
  }

  get isFollowing(): boolean {
    return !!this.hero;
  }
  /** So his victories, and what they bring, are the hero's. */
  override get leader(): Fighter {
    return this.hero ?? this;
  }
  get strength(): Strength {
    const own = strengthIn(this.actor);
    return this.hero ? { ...own, attack: this.hero.strength.attack * this.share } : own;
  }
  suffer(): void {}
  heal(): void {}
  /** His hero sees what he does. */
  override hear: Fighter['hear'] = (type, fields) => this.hero?.hear(type, fields);

  appear(place: Place): Appearance {
    const { health } = strengthIn(this.actor);
    const own = { [Prop.CREATURE_HP]: health, [Prop.CREATURE_STATE]: INVINCIBLE, [Prop.RideID]: 0 };
    return appearanceOf(this.actor, place, { ...own, [Prop.TeamId]: this.team });
  }
  /** Of his hero: players who fight each other don't aim at their own people. */
  private get team(): number {
    return this.hero ? propertyOf(this.hero.player.actor, Prop.TeamId) : 0;
  }

  /** Goes along from now on, into every land, and strikes with a share of the hero's attack. */
  follow(hero: Hero, share: number, now: number): void {
    this.stay();
    this.hero = hero;
    this.share = share;
    const taken = [...hero.comrades].map(({ position }) => position);
    this.position = POSITIONS.find((position) => !taken.includes(position)) ?? POSITIONS[0]!;
    hero.comrades.add(this);
    this.show({ [Prop.TeamId]: this.team });
    if (this.scene === hero.scene) return;
    this.scene?.remove(this);
    hero.scene!.add(this);
    hero.scene!.bring(this, hero, hero.place(now));
  }
  /** Goes along with nobody any more. */
  stay(): void {
    this.hero?.comrades.delete(this);
    this.hero = null;
    this.show({ [Prop.TeamId]: 0 });
  }

  stroll(to: Place, now: number): void {
    const from = this.place(now);
    this.go(from, to, Math.round((distance(from, to) / STROLL) * 1000), now);
  }

  think(now: number): void {
    const { hero } = this;
    if (!hero || now < this.thinksAt) return;
    const isHelping = now <= hero.foughtAt + HELPS_MS && !hero.isDead;
    const foe = isHelping && foeNear(this, hero.place(now), REACH, now);
    if (foe && !this.hides(hero, now)) return this.fight(foe, now);
    this.thinksAt = now + THINKS_MS;
    if (foe) return this.stepAside(foe, hero, now);
    const way = wayBeside(this, hero, now);
    if (way) this.go(this.place(now), way.to, way.time, now);
  }
  /** Both strike from where they come to the enemy, and that is often the same place. */
  private hides(hero: Hero, now: number): boolean {
    return !hero.line.timeLeft(now) && distance(this.place(now), hero.place(now)) < APART / 2;
  }
  private stepAside(foe: Fighter, hero: Hero, now: number): void {
    const from = this.place(now);
    const to = placeAround(foe.place(now), this, hero, hero.place(now));
    const time = Math.round((distance(from, to) / this.speed) * 1000);
    this.thinksAt = now + time;
    this.go(from, to, time, now);
  }
  protected canHit(foe: Fighter): boolean {
    return !foe.isDead;
  }
}
