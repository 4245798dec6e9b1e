import type { Fields, gameProto } from '#proto';
import type { UnitType } from '../../config/GameDefine';
import { CFG_SkillModel } from '../../config/newCfg/skills/CFG_SkillModel';
import { VoUnit } from './VoUnit';

/** Pictures that a skill leaves on the ground for a while. */
export abstract class VoGroundEffect extends VoUnit {
  /** In seconds of the server's clock. */
  expireTime = 0;
  skillModelCfg: CFG_SkillModel | null = null;
  /** Each is the name of an effect, its layer and its direction, with # between them. */
  effStr: string[] = [];

  protected abstract readonly kind: UnitType;

  init(message: Fields<gameProto.s_fire_appear_9>): void {
    this.parseEntity(message.common ?? null);
    this.expireTime = message.expire_time ?? 0;
    this.skillModelCfg = CFG_SkillModel.getOrNull(this.model);
    this.effStr = String(this.skillModelCfg?.targetModel || '')
      .split('|')
      .filter(Boolean);
    this.unitType = this.kind;
  }
}
