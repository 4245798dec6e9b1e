import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Point } from '../../../../engine/node/space';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { VoSkill } from '../../../skill/VoSkill';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { MathUtils } from '../../../utils/MathUtils';
import type { Aim } from '../report/ISkillReport';
import { replayOf } from '../skill/CastReplay';
import { Skill } from '../skill/Skill';

export function towards(from: Point, to: Point): Point {
  const [x, y] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(x, y);
  return length ? { x: x / length, y: y / length } : { x: 0, y: 1 };
}

interface CastDetails {
  readonly isChargeSkill?: boolean;
  readonly chargeTime?: number;
  readonly place?: Point;
}

/** Nobody fights from the saddle. */
export function dismount({ data }: MyPlayer): void {
  App.EventManager.emitEvent(data.isRide ? GameEvent.PASSIVE_CANCEL_RIDE : GameEvent.CANCEL_RIDE_PREPARE_ACTION);
}

/**
 * The player's hero casts: the server hears of it first, then he begins, and what others need to show it waits for the server's
 * consent. `direction` has the length 1, `place` is for `replayOf`.
 */
export function castSkill(
  hero: MyPlayer,
  skill: VoSkill,
  target: Aim | null,
  direction: Point,
  { isChargeSkill = false, chargeTime = 0, place }: CastDetails = {},
): Skill | null {
  dismount(hero);
  hero.onSkillDirectionUpdate(direction);
  Skill5.sendStartUseSkill(
    hero.data.unitId,
    skill.skillId,
    MathUtils.vectorToAngleCW(direction.x, direction.y),
    chargeTime,
  );
  const cast = hero.useSkill(skill, {
    target,
    isChargeSkill,
    chargeTime,
    weaponAngle: hero.getWeaponBoneAngle(),
    isFaceLeft: hero.isFaceLeft,
    notFaceTarget: !skill.cfgSkill?.skillAnimationName,
  });
  if (!(cast instanceof Skill)) return null;
  hero.skillLearned.setLastUseSkillTime();
  Skill5.sendSkillFrameProxy(replayOf(cast, target, direction, place));
  return cast;
}
