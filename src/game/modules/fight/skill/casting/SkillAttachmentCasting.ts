/*
 * Lets the caster's effect nodes travel into another unit, or handles the cast differently if an
 * attachment already exists. onCasting looks at the flags in the caster's data first; only without
 * an attachment to deal with does it pick a unit, start the timer and strike. From then on update
 * moves the nodes of the animator's effectList towards the middle of that unit and detaches those
 * that have arrived.
 */
import { AppConfig } from '../../../../../AppConfig';
import { fromWorld, toWorld } from '../../../../../engine/node/space';
import { framework } from '../../../../../framework/Framework';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { fight } from '../../../../unit/fight/fight';
import { MathUtils } from '../../../../utils/MathUtils';
import { BattleReport } from '../../report/BattleReport';
import { RoleAttack } from '../../report/RoleAttack';
import { SkillManager } from '../SkillManager';
import { SkillNCasting } from '../SkillNCasting';

const USUAL_SPEED = 50;

/** The caster dwells in somebody else: his pictures fly there. The same skill brings him back. */
export class SkillAttachmentCasting extends SkillNCasting {
  private attachTarget: Unit | null = null;

  override getAttackEffectId(): number {
    return this.numbers[0] ?? 0;
  }
  /** Coming back isn't shown. */
  override onPrecast(): void {
    if (!this.caster.data.isAttachment) super.onPrecast();
  }
  override onAnimatorCasting(): void {
    if (!this.caster.data.isAttachment) super.onAnimatorCasting();
  }

  override onCasting(): void {
    const { caster, skill, voSkill, effectId, effect } = this;
    const { isBeAttached, isAttachment } = caster.data;
    if (isBeAttached) return SkillManager.instance.stopCurSkill(skill, caster);
    if (caster.isMainPlayer() && isAttachment) {
      RoleAttack.pet(caster, voSkill, effectId);
      SkillManager.instance.stopCurSkill(skill, caster);
      return fight.lock.clearWeakLockTarget();
    }
    const found = voSkill.isLockTargetSkill() ? this.target : this.search()?.[0];
    if (!effect || !isUnit(found)) return;
    // Has to be set before the timer runs, as update does nothing without it.
    this.attachTarget = found;
    framework.timer.loop(1000 * AppConfig.frameTime, this, this.update); // before the hit, which may end the cast
    this.hit(BattleReport.casting(this, found), [found]);
    fight.lock.clearWeakLockTarget();
  }

  private update(): void {
    const { attachTarget, animator, numbers } = this;
    if (!attachTarget?.isValidUnit() || !attachTarget.node.parent) return;
    const { x, y, parent } = attachTarget.node;
    const middle = toWorld(parent, { x, y: y + attachTarget.getBodyHeight() / 2 });
    for (const node of animator?.effectList ?? []) {
      if (!node.isValid || !node.parent) continue;
      const goal = fromWorld(node.parent, middle); // some hang on the caster
      const way = MathUtils.getDistance(node, goal);
      // Arrived nodes leave here, which also keeps the division below from dividing by zero.
      if (way <= 0) {
        node.detach();
        continue;
      }
      // The speed is a distance per tick, not per second. At 50, a node 200 away covers a quarter
      // of its way; one 30 away would get 1.67, which is cut to 1 so that it doesn't overshoot.
      const share = Math.min(1, (numbers[1] || USUAL_SPEED) / way);
      node.angle = MathUtils.getAngle(node, goal);
      node.setPosition(node.x + (goal.x - node.x) * share, node.y + (goal.y - node.y) * share);
    }
  }
}
