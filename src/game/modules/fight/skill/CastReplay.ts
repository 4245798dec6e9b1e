import type { gameProto } from '#proto';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import type { CastReplay } from '../../../net/protocol/Skill5';
import { FightUtils } from '../../../skill/FightUtils';
import { VoSkill } from '../../../skill/VoSkill';
import { isUnit } from '../../../unit/base/IUnit';
import type { Aim } from '../report/ISkillReport';
import type { Skill } from './Skill';

/** More than any skill draws. The list comes from another player. */
const MOST = 100;

/**
 * What the screens of others need to show a cast that the player has just begun. `direction` has the length 1. `place` is for
 * those who don't see the target; without it a unit has none.
 */
export function replayOf(
  cast: Skill,
  target: Aim | null,
  { x, y }: Point,
  place = isUnit(target) ? null : target,
): CastReplay {
  const { voSkill, caster } = cast;
  return {
    skill_id: voSkill.skillId,
    skill_level: voSkill.skillLv,
    caster_handler: caster.data.handler,
    direction: { x, y },
    target_handler: isUnit(target) ? target.data.handler : '',
    target_pos: place,
    landing_points: cast.downPoints.map((point) => ({ x: point.x, y: point.y })),
    random_targets: cast.targetList,
    charge_time: Math.round(cast.chargeTime),
    is_charge_skill: cast.chargeTime > 0,
    attack_weapon_angle: cast.attackWeaponAngle,
    attack_weapon_is_face_left: cast.attackWeaponIsFaceLeft,
    weapon_slot_index: voSkill.fromWeaponSlotIndex,
    effect_trigger_rate: cast.effectTriggerRate,
  };
}

/** Another player casts. His hero does here what he does there: he has drawn the places, and the server the roll. */
export function playReplay(message: gameProto.s_skill_frame_proxy_4): void {
  const map = MapManager.curMap;
  const caster = map?.getEntityByHandle(message.caster_handler);
  if (!map || !caster || caster.isMainPlayer() || !CFG_SkillLevel.getGroup(message.skill_id).length) return;
  const slot = message.weapon_slot_index;
  if (slot < 0 || slot > FightUtils.multiWeaponNum) return;
  const skill = new VoSkill();
  skill.init(message.skill_id, message.skill_level);
  skill.downPoints = message.landing_points.slice(0, MOST);
  skill.targetList = message.random_targets.slice(0, MOST);
  const options = {
    target: map.getEntityByHandle(message.target_handler) ?? message.target_pos,
    isFaceLeft: message.attack_weapon_is_face_left,
    effectTriggerRate: message.effect_trigger_rate,
  };
  const direction = message.direction ?? { x: 0, y: 0 };
  if (slot) {
    caster.mulWeaponUseSkill(slot, skill, direction, options);
    return;
  }
  caster.onSkillDirectionUpdate(direction);
  caster.useSkill(skill, {
    ...options,
    isChargeSkill: message.is_charge_skill,
    chargeTime: message.charge_time,
    weaponAngle: message.attack_weapon_angle,
    notFaceTarget: !skill.cfgSkill?.skillAnimationName,
  });
}
