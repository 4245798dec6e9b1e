import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { monsters } from '../../tables/world/monsters';
import { blow, rankRow, type Strength, strengthOfMonster } from '../strength';
import { propertyOf } from '../systems/Property2';
import { type Appearance, appearance, Body } from './Body';
import type { Hero } from './Hero';
import { distance, Line, type Place, towards } from './Line';
import { rowsOf } from './rowsOf';

export type Kind = RowOf<'CFG_Monster_Int'>;
export const KINDS = new Map(rowsOf(monsters, 'CFG_Monster_Int').map((kind) => [kind.id, kind]));
const SIZES = new Map(rowsOf(monsters, 'CFG_ModelHeight_Int').map(({ id, bodyRadius }) => [id, bodyRadius]));

/** Pixels a second. A hero who runs gets away. */
const STROLL = 70;
const RUN = 230;

const WANDERS = 260;
/** Near enough for a fierce one to attack without a reason. */
const NOTICES = 420;
/** So far from home it gives up. */
const LEASH = 1300;
const ARM = 70;

/** While it follows somebody it thinks so often. */
const CHASE_MS = 400;
const ATTACK_MS = 1600;
/** From the leap to the bite. */
const BLOW_MS = 300;
const BITE = 601;

const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enMonster * 2 ** 32;
let lastNumber = 0;

/** Strolls around its place, follows whoever hurts it, and goes home again. */
export class Monster extends Body {
  readonly handle = KIND_OF_HANDLE + ++lastNumber;
  readonly strength: Strength;
  health: number;
  private target: Hero | null = null;
  private blowAt = 0;
  private thinksAt = 0;
  private readonly reach: number;
  /** From which side it attacks, so that several don't stand in one place. */
  private readonly side = Math.random() * 2 * Math.PI;

  constructor(
    readonly kind: Kind,
    readonly home: Place,
  ) {
    super(home);
    this.strength = strengthOfMonster(kind.level, kind.monsterType);
    this.health = this.mostHealth;
    this.reach = ARM + (SIZES.get(kind.identity) ?? 0);
  }

  private get mostHealth(): number {
    return this.strength.health;
  }
  get respawnTime(): number {
    return rankRow(this.kind.monsterType).respawn_s * 1000;
  }
  /** The gentle ones are those that a beginner meets first. */
  private get isFierce(): boolean {
    return this.kind.level > 3;
  }

  appear({ x, y }: Place): Appearance {
    return appearance(gameProto.s_monster_appear_3, {
      common: { handle: this.handle, id: this.kind.id, model: this.kind.identity, x, y },
      cur_hp: this.health,
      max_hp: this.mostHealth,
      skills: [BITE],
    });
  }

  hurt(damage: number, by: Hero): void {
    this.health = Math.max(0, this.health - damage);
    this.showHealth();
    if (this.target) return;
    this.target = by;
    this.thinksAt = 0;
  }
  private showHealth(): void {
    const { CREATURE_HP } = Prop;
    this.tell(gameProto.s_entity_prop_change_5, { handle: this.handle, vals: { [CREATURE_HP]: this.health } });
  }

  think(now: number): void {
    if (!this.health) return;
    if (this.target && this.blowAt && now >= this.blowAt) this.strike(this.target, now);
    if (now < this.thinksAt || !(this.watchers.size || this.target)) return;
    const place = this.place(now);
    if (this.target && !this.canFollow(this.target, now)) this.giveUp();
    else if (!this.target && this.isFierce && distance(place, this.home) < WANDERS) this.lookAround(place, now);
    if (this.target) this.chase(this.target, place, now);
    else this.stroll(place, now);
  }

  private canFollow(hero: Hero, now: number): boolean {
    const place = hero.place(now);
    return (
      hero.scene === this.scene &&
      !hero.isDead &&
      distance(place, this.home) < LEASH &&
      !this.scene!.ground.isSafe(place)
    );
  }
  private giveUp(): void {
    this.target = null;
    this.blowAt = 0;
    if (this.health === this.mostHealth) return;
    this.health = this.mostHealth;
    this.showHealth();
  }
  private lookAround(place: Place, now: number): void {
    for (const hero of this.watchers)
      if (distance(place, hero.place(now)) < NOTICES && this.canFollow(hero, now) && !hero.isSpared(now))
        this.target = hero;
  }

  private chase(hero: Hero, place: Place, now: number): void {
    const { ground } = this.scene!;
    const enemy = hero.place(now);
    if (distance(place, enemy) <= this.reach) return this.attack(hero, place, now);
    const aside = {
      x: enemy.x + Math.cos(this.side) * this.reach * 0.8,
      y: enemy.y + Math.sin(this.side) * this.reach * 0.8,
    };
    const next = ground.next(place, ground.isClear(enemy, aside) ? aside : enemy);
    if (next) this.walk(place, towards(place, next, (RUN * CHASE_MS) / 1000), RUN, now);
    else this.giveUp();
    this.thinksAt = now + CHASE_MS;
  }

  private attack(hero: Hero, place: Place, now: number): void {
    this.line = new Line(place, place);
    this.blowAt = now + BLOW_MS;
    this.thinksAt = now + ATTACK_MS;
    this.tell(gameProto.s_monster_use_skill_3, {
      handle: this.handle,
      target: hero.handle,
      skill_id: BITE,
      pixel_x: place.x,
      pixel_y: place.y,
    });
  }
  /** Whoever has stepped back in time isn't bitten. */
  private strike(hero: Hero, now: number): void {
    this.blowAt = 0;
    if (
      hero.isSpared(now) ||
      !this.canFollow(hero, now) ||
      distance(this.place(now), hero.place(now)) > this.reach * 1.5
    )
      return;
    const damage = blow(this.strength.attack, propertyOf(hero.player.actor, Prop.CREATURE_DEFENCE));
    hero.player.send(gameProto.s_damage_other_val_1, { handle: hero.handle, val: damage });
    hero.hurt(damage, this.kind.name, now);
  }

  private stroll(place: Place, now: number): void {
    const isAway = distance(place, this.home) > WANDERS;
    const angle = Math.random() * 2 * Math.PI;
    const aim = isAway
      ? this.scene!.ground.next(place, this.home)
      : towards(
          place,
          { x: this.home.x + Math.cos(angle) * WANDERS, y: this.home.y + Math.sin(angle) * WANDERS },
          80 + Math.random() * 200,
        );
    const speed = isAway ? RUN : STROLL;
    const canGo = aim && this.scene!.ground.isClear(place, aim) && !this.scene!.ground.isSafe(aim);
    if (canGo) this.walk(place, aim, speed, now);
    this.thinksAt = now + this.line.timeLeft(now) + (isAway ? 0 : 1000 + Math.random() * 5000);
  }

  private walk(from: Place, to: Place, speed: number, now: number): void {
    const time = Math.round((distance(from, to) / speed) * 1000);
    if (time) this.go(from, to, time, now);
  }
}
