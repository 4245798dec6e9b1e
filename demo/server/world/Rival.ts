import { gameProto } from '#proto';
import type { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { weapons } from '../../tables/items/weapons';
import { type Actor, shownName } from '../accounts/Accounts';
import { rateOf } from '../hero/rates';
import { bookOf, formOf } from '../hero/skillBook';
import type { Strength } from '../hero/strength';
import type { Appearance } from './Body';
import { type Blows, blowsOf, Casts, type Skill, skillRow } from './Casts';
import { Fighter } from './Fighter';
import { appearanceOf, type Hero, strengthIn } from './Hero';
import { awayFrom, distance, Line, type Place, towards } from './Line';
import { strike } from './strike';

/** Two heroes of equal strength would be done with each other after a few blows. He bears more, and gives less. */
const BEARS = 4;
const GIVES = 0.2;
/** Pixels a second, a little slower than whoever wants to get away. */
const RUN = 260;
const THINKS_MS = 300;
/** He stands so much nearer than his weapon reaches. */
const CLOSER = 30;
const SHOOTS_FROM = 420;
const SHOT_SPEED = 900;
/** Of all that a skill lets fall, so much finds somebody who moves. */
const MOST_HITS = 3;
const HIT_GAP_MS = 220;
const ENEMIES = 3;

interface Move {
  readonly skill: Skill;
  readonly blow: Blows;
}
function moveOf(skill: Skill | null): Move | [] {
  const blow = skill && [...blowsOf(skill).values()].find(({ row }) => row.targetType === ENEMIES);
  return blow ? { skill, blow } : [];
}

/** A hero who is away, as another one fights him: with his own looks, weapon and skills, but by himself. */
export class Rival extends Fighter {
  readonly handle: number;
  readonly rank = 0;
  readonly strength: Strength;
  health: number;
  private readonly casts = new Casts();
  /** The swings of his weapon, one after the other. */
  private readonly swings: readonly Move[];
  private readonly skills: readonly Move[];
  private turn = 0;
  private thinksAt = 0;

  constructor(
    readonly actor: Actor,
    place: Place,
    private readonly enemy: Hero,
    private readonly onDefeat: () => void,
  ) {
    super(place);
    this.handle = actor.id;
    const { attack, defence, health } = strengthIn(actor);
    this.strength = { attack, defence, health: health * BEARS };
    this.health = this.strength.health;
    const weapon = weapons.find(({ id }) => id === actor.properties.get(Prop.CREATURE_WeaponId)) ?? weapons[0]!;
    this.swings = weapon.skills!.flatMap((id) => moveOf(skillRow(id)));
    this.skills = bookOf(actor).skills.flatMap((skill) => (skill.grid ? moveOf(formOf(skill)) : []));
  }

  get name(): string {
    return shownName(this.actor);
  }
  get isDead(): boolean {
    return !this.health;
  }
  rate(attribute: Attr): number {
    return rateOf(this.actor, attribute);
  }

  appear(place: Place): Appearance {
    const { health, strength, buffs } = this;
    return appearanceOf(this.actor, place, {
      [Prop.CREATURE_HP]: health,
      [Prop.CREATURE_MAXHP]: strength.health,
      [Prop.CREATURE_STATE]: buffs.states,
      [Prop.RideID]: 0,
    });
  }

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
  push(from: Place, pixels: number, time: number, now: number): void {
    const end = awayFrom(from, this.place(now), pixels);
    if (!this.scene!.ground.isClear(this.place(now), end)) return;
    this.slide(end, time, now);
    this.thinksAt = Math.max(this.thinksAt, now + time);
  }

  think(now: number): void {
    this.buffs.tick(now);
    if (this.isDead || now < this.thinksAt || this.buffs.isHeld || !this.enemy.canBeHurt(now)) return;
    this.thinksAt = now + THINKS_MS;
    const [place, aim] = [this.place(now), this.enemy.place(now)];
    const gap = distance(place, aim);
    const isClear = this.scene!.ground.isClear(place, aim);
    const canReach = ({ blow }: Move): boolean => isClear && gap <= Math.min(blow.reach - CLOSER, SHOOTS_FROM);
    const skill = this.skills.find((one) => canReach(one) && !this.casts.timeLeft(one.skill, now));
    const swing = this.swings[this.turn % this.swings.length]!;
    if (skill) this.attack(skill, place, aim, now);
    else if (!canReach(swing)) this.chase(place, aim, now);
    else {
      this.turn++;
      this.attack(swing, place, aim, now);
    }
  }

  private chase(place: Place, aim: Place, now: number): void {
    const way = this.buffs.isBound ? null : this.scene!.ground.next(place, aim);
    if (!way) return;
    const next = towards(place, way, (RUN * this.buffs.speed * THINKS_MS) / 1000);
    if (distance(place, next)) this.go(place, next, THINKS_MS, now);
  }

  private attack({ skill, blow }: Move, place: Place, aim: Place, now: number): void {
    this.line = new Line(place, place);
    this.casts.begin(skill, place, 1, now);
    this.thinksAt = now + Math.max(skill.actionTime, skill.orSkill);
    const { handle, enemy, scene } = this;
    const dir = (Math.round((Math.atan2(aim.x - place.x, aim.y - place.y) * 180) / Math.PI) + 360) % 360;
    const where = { pixel_x: Math.round(place.x), pixel_y: Math.round(place.y), dir };
    this.tell(gameProto.s_monster_use_skill_3, { handle, target: enemy.handle, skill_id: skill.id, ...where });
    const flight = blow.reach > SHOOTS_FROM ? (distance(place, aim) / SHOT_SPEED) * 1000 : 0;
    const percent = (skill.grow_desc[1] ?? 100) * GIVES;
    for (let hit = 0; hit < Math.min(blow.times, MOST_HITS); hit++)
      scene!.later(now + skill.disableMoveTime + flight + hit * HIT_GAP_MS, (at) => {
        const isThere = this.scene && enemy.scene === scene && distance(place, enemy.place(at)) <= blow.reach + CLOSER;
        if (this.isDead || !isThere || !enemy.canBeHurt(at)) return;
        strike(this, enemy, { percent, effect: blow.row.id, element: blow.row.attType }, at);
        enemy.tellAll(gameProto.s_entity_beattack_5, { handle: enemy.handle, skillEff_Id: blow.row.id });
      });
  }
}
