/*
 * Runs the skill effects that rush the caster along a straight line. The base class asks its
 * subclass for a point to aim at, lets RoleBullet work out where the way ends, and hands the dash
 * to BattleReport. A missing effect or a null aim ends the cast before anything is reported.
 */
import type { Point } from '../../../../../engine/node/space';
import { isUnit } from '../../../../unit/base/IUnit';
import { MathUtils } from '../../../../utils/MathUtils';
import { RoleBullet } from '../../bullet/RoleBullet';
import { BattleReport } from '../../report/BattleReport';
import { RoleAttack } from '../../report/RoleAttack';
import { RoleShifting } from '../../shift/RoleShifting';
import { SkillNCasting } from '../SkillNCasting';

/** The caster rushes as far as the way is free, always at the same speed. The server moves monsters and pets. */
abstract class DashCasting extends SkillNCasting {
  override onCasting(): void {
    const { caster, effect, voSkill } = this;
    const [distance = 0, time = 0] = this.numbers;
    const aim = this.aim(distance);
    if (!effect || !aim || caster.isMonster() || caster.isPet()) return;
    RoleAttack.playerSelfDisplacement(caster, voSkill, effect);
    const end = RoleBullet.calEndPoint(caster, aim, distance);
    // If 300 of 400 pixels are free, the share is 0.75 and the dash gets three quarters of its
    // time. A distance of 0 gives 0 here instead of a division by zero.
    const share = distance ? MathUtils.getDistance(caster.position, end) / distance : 0;
    BattleReport.skill(BattleReport.casting(this, caster), caster, RoleShifting.dash(caster, end, time * share));
  }
  protected abstract aim(distance: number): Point | null;
}

/** Towards where he aims, and past it. */
export class SkillFastMoveCasting extends DashCasting {
  protected aim(): Point | null {
    const { target, caster } = this;
    if (!target) return null;
    const { x, y } = isUnit(target) ? target.position : target;
    return { x, y: y - caster.getBodyHeight() / 2 };
  }
}

/** Away from where his weapon points. */
export class SkillBackCasting extends DashCasting {
  protected aim(distance: number): Point {
    const { caster, skill } = this;
    // Facing left mirrors the angle: 30 becomes 150, which turns the sign of x and keeps that of
    // y.
    const angle = skill.attackWeaponIsFaceLeft ? 180 - skill.attackWeaponAngle : skill.attackWeaponAngle;
    const along = MathUtils.angleToVector((angle * Math.PI) / 180);
    const { x, y } = caster.position;
    return { x: x - along.x * distance, y: y + caster.getBodyHeight() / 2 - along.y * distance };
  }
}
