/*
 * Lets a hero fight the likeness of another one whose player isn't there. It takes its strength
 * from the actor once, when it is built, and bears four times the health. Thinking starts its
 * blows at the enemy, suffering and healing change its health through one setter, and falling to
 * zero reports the defeat.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import type { Strength } from '../hero/strength';
import { type Appearance, appearance } from './Body';
import { type Hero, strengthIn } from './Hero';
import { awayFrom, type Place } from './Line';
import { StandIn } from './StandIn';

/** Two heroes of equal strength would be done with each other after a few blows. He bears more, and gives less. */
const BEARS = 4;
/**
 * RivalPet multiplies its attack by this too, so a change here alters both.
 */
export const GIVES = 0.2;

/** A hero who is away, as another one fights him. */
export class Rival extends StandIn {
  readonly strength: Strength;
  health: number;
  /**
   * So early that its pet doesn't help before the first blow: Companion compares this with the
   * current time.
   */
  foughtAt = Number.NEGATIVE_INFINITY;

  constructor(
    actor: Actor,
    place: Place,
    public enemy: Hero,
    private readonly onDefeat: () => void,
  ) {
    super(actor, place, GIVES);
    const { attack, defence, health } = strengthIn(actor);
    // Health of 500 becomes 2000, which is also the limit for healing.
    this.strength = { attack, defence, health: health * BEARS };
    this.health = this.strength.health;
  }

  /**
   * Only exactly 0 counts as dead, so damage has to be cut off there: a negative health would pass
   * for alive.
   */
  get isDead(): boolean {
    return !this.health;
  }

  appear({ x, y }: Place): Appearance {
    const { health, strength, handle, name } = this;
    const of = (property: Prop): number => propertyOf(this.actor, property);
    return appearance(gameProto.s_monster_appear_3, {
      ...{ common: { handle, model: 1, x, y }, name, cur_hp: health, max_hp: strength.health },
      ...{ heroId: of(Prop.HeroId), weaponId: of(Prop.CREATURE_WeaponId), lv: of(Prop.CREATURE_LEVEL) },
      ...{
        hero_appear: of(Prop.DressUpHero),
        weapon_appear: of(Prop.DressUpWeapon),
        head_appear: of(Prop.DressUpHead),
      },
      ...{ title: of(Prop.TitleId), icon: of(Prop.Icon), icon_frame: of(Prop.IconFrame) },
    });
  }

  /**
   * The defeat is reported once, since the dead neither suffer nor heal.
   */
  suffer(damage: number): void {
    if (this.isDead) return;
    this.setHealth(Math.max(0, this.health - damage));
    if (this.health) return;
    this.buffs.clear();
    this.tell(gameProto.s_entity_death_8, { handle: this.handle });
    this.onDefeat();
  }
  heal(health: number): void {
    if (!this.isDead) this.setHealth(Math.min(this.strength.health, this.health + health));
  }
  private setHealth(health: number): void {
    this.health = health;
    this.show({ [Prop.CREATURE_HP]: health });
  }
  /**
   * If the way is blocked he isn't moved at all, and his next blow isn't delayed.
   */
  push(from: Place, pixels: number, time: number, now: number): void {
    const end = awayFrom(from, this.place(now), pixels);
    if (!this.scene!.ground.isClear(this.place(now), end)) return;
    this.slide(end, time, now);
    // The later time wins: a push of 200 ms doesn't shorten a wait of 500.
    this.thinksAt = Math.max(this.thinksAt, now + time);
  }

  think(now: number): void {
    // Comes before the checks, so that buffs go on while he waits or is held.
    this.buffs.tick(now);
    if (this.isDead || now < this.thinksAt || this.buffs.isHeld || !this.canHit(this.enemy, now)) return;
    this.foughtAt = now;
    this.fight(this.enemy, now);
  }
  protected canHit(foe: Hero, now: number): boolean {
    return foe.canBeHurt(now);
  }
}
