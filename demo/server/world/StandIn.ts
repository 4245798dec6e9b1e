/*
 * Lets a hero fight without a player, with the weapon and skills stored for his actor. The
 * constructor turns both into lists of moves once, and `fight` picks from them: a skill first,
 * else the next swing, else a step nearer. Blows are handed to the scene's timer, so whether one
 * lands is decided when it falls, with the subclass's `canHit` as the last word. `thinksAt` holds
 * the time of the next decision.
 */
import { gameProto } from '#proto';
import type { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { weapons } from '../../tables/items/weapons';
import { type Actor, shownName } from '../accounts/Accounts';
import { rateOf } from '../hero/rates';
import { bookOf, formOf, type Skill, skillRow } from '../hero/skillBook';
import { type Blows, blowsOf, Casts } from './Casts';
import { Fighter } from './Fighter';
import { distance, Line, type Place, towards } from './Line';
import { strike } from './strike';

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
  /** Of its damage. */
  readonly element: number;
}
/**
 * Gives an empty list for a missing skill or one without a blow at enemies, so that `flatMap`
 * drops it. A given element wins over the one in the blow's row.
 */
function moveOf(skill: Skill | null, element?: number): Move | [] {
  const blow = skill && [...blowsOf(skill).values()].find(({ row }) => row.targetType === ENEMIES);
  return blow ? { skill, blow, element: element ?? blow.row.attType } : [];
}

/** A hero whom nobody plays now: with his own looks, weapon and skills, but by himself. */
export abstract class StandIn extends Fighter {
  readonly handle: number;
  readonly rank = 0;
  /**
   * `fight` sets it a short step ahead; `attack` then overwrites it with the length of the skill.
   */
  protected thinksAt = 0;
  private readonly casts = new Casts();
  /** The swings of his weapon, one after the other. */
  private readonly swings: readonly Move[];
  private readonly skills: readonly Move[];
  /**
   * Counts only swings that were struck, so neither a chase nor a skill skips one.
   */
  private turn = 0;

  constructor(
    readonly actor: Actor,
    place: Place,
    /** What is left of each blow. */
    private readonly gives: number,
  ) {
    super(place);
    this.handle = actor.id;
    // An unknown weapon id falls back to the first in the table.
    const weapon = weapons.find(({ id }) => id === actor.properties.get(Prop.CREATURE_WeaponId)) ?? weapons[0]!;
    this.swings = weapon.skills!.flatMap((id) => moveOf(skillRow(id), weapon.attsType));
    this.skills = bookOf(actor).skills.flatMap((skill) => (skill.grid ? moveOf(formOf(skill)) : []));
  }

  get name(): string {
    return shownName(this.actor);
  }
  get speed(): number {
    return RUN * this.buffs.speed;
  }
  rate(attribute: Attr): number {
    return rateOf(this.actor, attribute);
  }

  protected abstract canHit(foe: Fighter, now: number): boolean;

  /** Strikes, or comes nearer. */
  protected fight(foe: Fighter, now: number): void {
    this.thinksAt = now + THINKS_MS;
    const [place, aim] = [this.place(now), foe.place(now)];
    const gap = distance(place, aim);
    const isClear = this.scene!.ground.isClear(place, aim);
    // With a reach of 150 he strikes from 120; with 600 he still comes up to 420.
    const canReach = ({ blow }: Move): boolean => isClear && gap <= Math.min(blow.reach - CLOSER, SHOOTS_FROM);
    const skill = this.skills.find((one) => canReach(one) && !this.casts.timeLeft(one.skill, now));
    const swing = this.swings[this.turn % this.swings.length]!;
    if (skill) this.attack(skill, foe, place, aim, now);
    else if (!canReach(swing)) this.chase(place, aim, now);
    else {
      this.turn++;
      this.attack(swing, foe, place, aim, now);
    }
  }

  private chase(place: Place, aim: Place, now: number): void {
    const way = this.buffs.isBound ? null : this.scene!.ground.next(place, aim);
    if (!way) return;
    // As far as he gets until he thinks again: 260 a second for 300 ms is 78 pixels.
    const next = towards(place, way, (this.speed * THINKS_MS) / 1000);
    if (distance(place, next)) this.go(place, next, THINKS_MS, now);
  }

  private attack({ skill, blow, element }: Move, foe: Fighter, place: Place, aim: Place, now: number): void {
    // A line without length ends his walk, so he strikes from where he stands.
    this.line = new Line(place, place);
    this.casts.begin(skill, place, 1, now);
    this.thinksAt = now + Math.max(skill.actionTime, skill.orSkill);
    const { handle, scene } = this;
    // Whole degrees from 0 to 359, clockwise from up: a foe to the left gives -90, which becomes
    // 270.
    const dir = (Math.round((Math.atan2(aim.x - place.x, aim.y - place.y) * 180) / Math.PI) + 360) % 360;
    const where = { pixel_x: Math.round(place.x), pixel_y: Math.round(place.y), dir };
    this.tell(gameProto.s_monster_use_skill_3, { handle, target: foe.handle, skill_id: skill.id, ...where });
    // Only a long reach counts as a shot: 360 pixels take 400 ms.
    const flight = blow.reach > SHOOTS_FROM ? (distance(place, aim) / SHOT_SPEED) * 1000 : 0;
    const percent = (skill.grow_desc[1] ?? 100) * this.gives;
    // Five blows become three, at 0, 220 and 440 ms after the first.
    for (let hit = 0; hit < Math.min(blow.times, MOST_HITS); hit++)
      scene!.later(now + skill.disableMoveTime + flight + hit * HIT_GAP_MS, (at) => {
        // Either may have left the scene since. The distance runs from where he began the attack
        // to where the foe is now, so stepping away in time avoids the blow.
        const areThere = this.wasIn(scene, at) && foe.wasIn(scene, at);
        const isHit = areThere && distance(place, foe.place(at)) <= blow.reach + CLOSER;
        if (this.isDead || !isHit || !this.canHit(foe, at)) return;
        strike(this, foe, { percent, effect: blow.row.id, element }, at);
        foe.tellAll(gameProto.s_entity_beattack_5, { handle: foe.handle, skillEff_Id: blow.row.id });
      });
  }
}
