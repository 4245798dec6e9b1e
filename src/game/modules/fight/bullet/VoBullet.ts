import type { CFG_SkillBullet_Int } from '../../../../config/autoCFG/ConfigInterface';
import type { SearchParam } from '../../../skill/SearchParam';
import type { SkillTargetType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { BulletDisappear } from './BulletType';

/** No such limit. */
export const NEVER = -1;

/** How a bullet flies and ends, as the tables say. */
export class VoBullet {
  bulletCfg: CFG_SkillBullet_Int | null = null;
  vanishType = BulletDisappear.DistanceHit;
  /** Pixels a step, or degrees a second on an orbit. It grows by `acceleration` in each second. */
  startSpeed = 0;
  acceleration = 0;
  /** Pixels until it ends. */
  distance = 0;
  /** Milliseconds until it ends. */
  totalTime = 0;
  /** Its picture is mirrored when it flies to the left. */
  isSkew = false;
  targetType: SkillTargetType = 0 as SkillTargetType;
  casterUid = 0;

  /** How often it may turn to another target, and how many it has had. */
  sumSegments = 1;
  curSegments = 0;
  searchParam: SearchParam | null = null;

  /** Degrees a second. */
  homingTurnSpeed = 0;
  /** Milliseconds in which it keeps its first heading. */
  homingKeepAngleTime = 0;
  /** The only unit that it may hit. */
  homingTargetUid = 0;

  orbitRadius = 0;
  orbitIndex = 0;
  orbitCount = 1;
  /** Degrees from the right. */
  orbitAngle = 0;
  orbitCaster: Unit | null = null;

  boomerangReturning = false;

  reset(): void {
    Object.assign(this, new VoBullet());
  }
}
