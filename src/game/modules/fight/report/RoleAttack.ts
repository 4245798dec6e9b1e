import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { VoSkill } from '../../../skill/VoSkill';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { spawnBullet } from '../bullet/spawnBullet';
import { type Aim, type EffectBullet, EffectDamage } from './ISkillReport';

const isSafe = (aim: Aim | null | undefined): boolean => isUnit(aim) && !!MapManager.curMap?.getEntityIsInSafeArea(aim);

/** Only the player's own hits are told: everybody reports for himself. The server decides what they do. */
function tell(caster: Unit | null, hit: Aim | null, skill: VoSkill | null, effectId: number, ground?: Point): void {
  if (!skill || !caster?.isMainPlayer()) return;
  const place = ground && { x: Math.round(ground.x), y: Math.round(ground.y) };
  const handle = isUnit(hit) ? hit.data.unitId : null;
  Skill5.sendDamageEntity(handle, skill.skillId, effectId, skill.fromWeaponSlotIndex, place);
}

/** What a cast does to somebody: the player's own casts tell the server at once, one report for each hit. */
export class RoleAttack {
  /** `ground` is the place of a hit that has no target. */
  static skill(
    caster: Unit | null,
    target: Aim | null | undefined,
    skill: VoSkill | null,
    effectCfg: CFG_SkillEffect,
    ground?: Point,
  ): EffectDamage {
    const damage = new EffectDamage();
    damage.caster = caster;
    damage.target = target ?? null;
    damage.effectCfg = effectCfg;
    damage.playHitAni = !effectCfg.hideHitAni && !isSafe(caster) && !isSafe(target);
    damage.isShakeScreen = !!skill && !skill.fromWeaponSlotIndex && !!caster?.isMainPlayer();
    tell(caster, damage.target, skill, effectCfg.id, ground);
    return damage;
  }

  static buff(caster: Unit, target: Aim | null, skill: VoSkill, { id }: CFG_SkillEffect): void {
    tell(caster, target, skill, id);
  }
  /** An effect on the caster himself. */
  static pet(caster: Unit, skill: VoSkill, effectId: number): void {
    tell(caster, caster, skill, effectId);
  }
  static Displacement(caster: Unit, target: Aim | null, skill: VoSkill, { id }: CFG_SkillEffect): void {
    tell(caster, target, skill, id);
  }
  /** The hero moves with his own legs, whichever weapon the skill came from. */
  static playerSelfDisplacement(caster: Unit, skill: VoSkill, { id }: CFG_SkillEffect): void {
    if (caster.isMainPlayer()) Skill5.sendDamageEntity(caster.data.unitId, skill.skillId, id);
  }

  /** Lets a bullet fly that has been made. */
  static bullet(effect: EffectBullet): void {
    void spawnBullet(effect);
  }
}
