/*
 * Gives records filled by `VoGroundEffect.init` the unit type `GroundAura`.
 */
import { UnitType } from '../../config/GameDefine';
import { VoGroundEffect } from './VoGroundEffect';

export class VoGroundAura extends VoGroundEffect {
  protected readonly kind = UnitType.GroundAura;
}
