import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import type { Unit } from '../../../unit/base/Unit';
import type { VoBullet } from '../bullet/VoBullet';
import type { Skill } from '../skill/Skill';

/** At whom or what a skill is aimed. */
export type Aim = Unit | Point;

// What a blow does to somebody, as the pictures need it. The numbers come from the server.

export abstract class EffectResult {
  caster: Unit | null = null;
  target: Aim | null = null;
  effectCfg: CFG_SkillEffect | null = null;
}

export class EffectDamage extends EffectResult {
  /** The struck one flashes and reels. */
  playHitAni = true;
  isShakeScreen = false;
}

export class EffectBullet extends EffectResult {
  /** False for a bullet that ends at once. */
  addto = true;
  /** Id in the registry of bullets. */
  bullet = 0;
}

export class EffectBuff extends EffectResult {
  buffId = 0;
}

/** Health that comes back. */
export class EffectRecovery extends EffectResult {}

/** Somebody is moved: so many milliseconds in a direction. Speeds are pixels a second. */
abstract class EffectShift extends EffectResult {
  time = 0;
  dir: Point = { x: 0, y: 0 };
}

export class EffectDash extends EffectShift {
  v0 = 0;
  targetDistance = 0;
  targetPos: Point | null = null;
}

export class EffectMove extends EffectDash {
  /** The server hears of the player's steps. */
  sendMove = false;
}

export class EffectPushBack extends EffectShift {
  v = 0;
}

export class EffectFlash extends EffectPushBack {
  targetDistance = 0;
  targetPos: Point | null = null;
}

// A casting writes down whom it has hit, and its pictures show it.

export interface SkillHit {
  readonly target: Aim | null;
  readonly effect: EffectResult;
}

/** What one step of a cast has done. */
export interface SkillReport {
  readonly caster: Unit;
  /** At what the step was aimed. */
  readonly target: Aim | null;
  readonly skill: Skill;
  /** Whose contact it was, if not the casting's own blow. */
  readonly bullet: VoBullet | null;
  readonly hits: SkillHit[];
}
