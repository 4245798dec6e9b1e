/*
 * Sets the unit type `FireWall` on records that `VoGroundEffect.init` fills.
 */
import { UnitType } from '../../config/GameDefine';
import { VoGroundEffect } from './VoGroundEffect';

export class VoFireWall extends VoGroundEffect {
  protected readonly kind = UnitType.FireWall;
}
