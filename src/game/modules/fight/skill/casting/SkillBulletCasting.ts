/*
 * Fires a volley at the target and, for straight bullets, shows their lanes beforehand.
 * onSkillWarning and onCasting both ask getBulletTargetPoint for the goal, so lanes and bullets of
 * a volley set off by another bullet head the same way. In onCasting the shots go through shoot,
 * which equips each bullet with its hurt limit and hit callback before it is reported.
 */
import { CFG_SkillBullet_Int } from '../../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { framework } from '../../../../../framework/Framework';
import { FightCfgUtils } from '../../../../skill/FightCfgUtils';
import { FightUtils } from '../../../../skill/FightUtils';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import { Bundles } from '../../../../utils/Bundles';
import { MathUtils } from '../../../../utils/MathUtils';
import { BulletAttackType } from '../../bullet/BulletType';
import { RoleBullet } from '../../bullet/RoleBullet';
import { getChargeAtkRangeScale, straightLanes } from '../../bullet/volley';
import { warnOfLanes } from '../view/LaneWarning';
import { BulletKind } from './BulletKind';

/** Kind of a warning that shows the ways of bullets. */
const LINE = 2;

/** A volley of bullets. */
export class SkillBulletCasting extends BulletKind {
  private warning: Node | null = null;

  override onCasting(): void {
    const { target, caster, effectId, skill, numbers, parentBulletAngle } = this;
    if (!this.effect || !target) return;
    const [, , , , , hurtLimit = 0] = numbers;
    // One map for the whole volley, handed to every bullet with the same limit; a new cast starts
    // with an empty one.
    const hurt = new Map<string, number>();
    this.shoot(RoleBullet.bullet(effectId, caster, target, skill, this.getBulletTargetPoint()), (bullet) => {
      // It goes on from whoever was just hit.
      if (parentBulletAngle && isUnit(target)) bullet.ignoreTarget = target;
      bullet.setHurtLimitContext(hurt, hurtLimit);
      bullet.setOnCastingCallback((hit) => {
        if (isUnit(hit) && !this.isOver) this.lockOn([hit]);
        this.setOff(bullet, hit);
      });
    });
  }

  /** Bullets that another one has set off fly on in its direction. */
  private getBulletTargetPoint(): Point | null {
    const { target, caster, parentBulletAngle, numbers } = this;
    const row = CFG_SkillBullet_Int.getOrNull(numbers[0] ?? 0);
    // Without a parent angle there is no direction to keep, and null leaves the target alone to
    // decide.
    if (!parentBulletAngle || !target || !row) return null;
    const { x, y } = isUnit(target) ? target.position : target;
    const reach = FightUtils.getAttackRange(caster, row.parameter) * getChargeAtkRangeScale(this.skill);
    const along = MathUtils.angleToVector((parentBulletAngle * Math.PI) / 180);
    // From (100, 50) with an angle of 360 and a reach of 300 the goal is (400, 50). An angle of 0
    // would have returned null above, which is why setOff passes 360 in its place.
    return { x: x + along.x * reach, y: y + along.y * reach };
  }

  /** The ways of straight bullets light up before they fly. */
  override onSkillWarning(): void {
    const { effect, target, caster, skill, numbers } = this;
    const [kind, time = 0] = FightCfgUtils.getSplitArgs(effect?.skillWarning).map(Number);
    // Written as !(time > 0) so that NaN from an unreadable number is turned away too; time <= 0
    // would let it through.
    if (!effect || !target || kind !== LINE || !(time > 0) || numbers[3] !== BulletAttackType.Line) return;
    const row = CFG_SkillBullet_Int.getOrNull(numbers[0] ?? 0);
    const [shape, thickness = 0] = FightUtils.getRangeWayBySkillEffect(caster, effect);
    if (!row || shape !== SkillRangeWay.Rect) return;
    const { lanes } = straightLanes({ effect, row, caster, target, skill, targetPoint: this.getBulletTargetPoint() });
    const pathOf = (name?: string): string => (name ? Bundles.SKILL_WARNING + name : '');
    const { bg, fill } = effect.warningTexture ?? {};
    // An earlier warning must go before the field is overwritten, or nothing would hold its node
    // to destroy it.
    this.clearWarning();
    this.warning = warnOfLanes(this.skillRangeRootNode, lanes, { time, thickness, bg: pathOf(bg), fill: pathOf(fill) });
    framework.timer.once(time, this, this.clearWarning);
  }
  private clearWarning(): void {
    this.warning?.destroy();
    this.warning = null;
  }

  override stop(): void {
    // A cast stopped early takes its lanes with it instead of leaving them until the timer fires.
    this.clearWarning();
    super.stop();
  }
}
