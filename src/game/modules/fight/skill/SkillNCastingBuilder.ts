/*
 * Maps the effect kind of a config row to the casting object that carries it out. The table holds
 * classes and not finished objects, so each call of build makes a new casting, and two casts don't
 * share fields such as timers, targets or lists of who was hit. Kinds may share a class: Flash
 * runs as FastMove does, and GroundAura and FireWall both become a SkillPlaceCasting. A kind
 * without an entry gets SkillNCasting itself, so only kinds that need their own behaviour have to
 * be listed.
 */
import type { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { SkillDamageType as Kind } from '../../../skill/SkillEnums';
import { SkillBackCasting, SkillFastMoveCasting } from './casting/dashes';
import {
  SkillBuffCasting,
  SkillChangeModelCasting,
  SkillHealBallCasting,
  SkillJumpToTargetPosCasting,
  SkillPetCasting,
  SkillPlaceCasting,
  SkillPushBackCasting,
  SkillReliveCasting,
} from './casting/reports';
import { SkillAngleRangeEnemyCasting } from './casting/SkillAngleRangeEnemyCasting';
import { SkillAttachmentCasting } from './casting/SkillAttachmentCasting';
import { SkillBounceBetweenTargetsCasting } from './casting/SkillBounceBetweenTargetsCasting';
import { SkillBulletCasting } from './casting/SkillBulletCasting';
import { SkillEffectContactCasting } from './casting/SkillEffectContactCasting';
import { SkillExecuteSubEffByBuffOverlayCasting } from './casting/SkillExecuteSubEffByBuffOverlayCasting';
import { SkillFixAngleCasting } from './casting/SkillFixAngleCasting';
import { SkillHitTargetScatterCasting } from './casting/SkillHitTargetScatterCasting';
import { SkillLinkBarCasting } from './casting/SkillLinkBarCasting';
import { SkillMultiDamageCasting } from './casting/SkillMultiDamageCasting';
import { SkillMultiShadowCasting } from './casting/SkillMultiShadowCasting';
import { SkillOrbitingBulletCasting } from './casting/SkillOrbitingBulletCasting';
import { SkillPassDamageCasting } from './casting/SkillPassDamageCasting';
import { SkillRandomPosCasting } from './casting/SkillRandomPosCasting';
import { SkillRandomTargetCasting } from './casting/SkillRandomTargetCasting';
import { SkillRectMultistageInjury } from './casting/SkillRectMultistageInjury';
import { SkillRetreatDamageCasting } from './casting/SkillRetreatDamageCasting';
import { SkillRotateLaserCasting } from './casting/SkillRotateLaserCasting';
import { SkillTimerExcuteSubEffCasting } from './casting/SkillTimerExcuteSubEffCasting';
import { SkillNCasting } from './SkillNCasting';

/** Who carries out which kind of effect. All others strike once: whom they were aimed at, or everybody in their shape. */
const CASTINGS: { readonly [Name in Kind]?: new () => SkillNCasting } = {
  [Kind.Buff]: SkillBuffCasting,
  [Kind.TimerExcuteSubEff]: SkillTimerExcuteSubEffCasting,
  [Kind.JumpToTargetPos]: SkillJumpToTargetPosCasting,
  [Kind.RectMultistageInjury]: SkillRectMultistageInjury,
  [Kind.RandomPos]: SkillRandomPosCasting,
  [Kind.RandomTarget]: SkillRandomTargetCasting,
  [Kind.FastMove]: SkillFastMoveCasting,
  [Kind.Flash]: SkillFastMoveCasting,
  [Kind.Back]: SkillBackCasting,
  [Kind.PassDamage]: SkillPassDamageCasting,
  [Kind.MultiDamage]: SkillMultiDamageCasting,
  [Kind.ExecuteSubEffByBuffOverlay]: SkillExecuteSubEffByBuffOverlayCasting,
  [Kind.ChangeModel]: SkillChangeModelCasting,
  [Kind.GroundAura]: SkillPlaceCasting,
  [Kind.PushBack]: SkillPushBackCasting,
  [Kind.FireWall]: SkillPlaceCasting,
  [Kind.Pet]: SkillPetCasting,
  [Kind.HealBall]: SkillHealBallCasting,
  [Kind.Relive]: SkillReliveCasting,
  [Kind.OrbitingRing]: SkillOrbitingBulletCasting,
  [Kind.Bullet]: SkillBulletCasting,
  [Kind.Attachment]: SkillAttachmentCasting,
  [Kind.ContactDamage]: SkillEffectContactCasting,
  [Kind.RotateLaser]: SkillRotateLaserCasting,
  [Kind.LinkBar]: SkillLinkBarCasting,
  [Kind.MultiShadow]: SkillMultiShadowCasting,
  [Kind.FixAngle]: SkillFixAngleCasting,
  [Kind.AngleRangeEnemy]: SkillAngleRangeEnemyCasting,
  [Kind.BounceBetweenTargets]: SkillBounceBetweenTargetsCasting,
  [Kind.RetreatDamage]: SkillRetreatDamageCasting,
  [Kind.HitTargetScatter]: SkillHitTargetScatterCasting,
};

export class SkillNCastingBuilder {
  /**
   * Only dmgType is read from the row, and the constructor gets no arguments. Caster, target and
   * effect must therefore be filled in before onCasting runs, since the castings read them there.
   */
  static build({ dmgType }: CFG_SkillEffect): SkillNCasting {
    // An unlisted number gives undefined, and ?? then picks the plain SkillNCasting instead of
    // failing. The brackets are needed: without them, new would be applied to the table entry
    // before ?? is looked at, and an unlisted kind would throw. The empty pair at the end calls
    // whichever class was chosen.
    return new (CASTINGS[dmgType as Kind] ?? SkillNCasting)();
  }
}
