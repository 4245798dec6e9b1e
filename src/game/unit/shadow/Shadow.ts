import { CFG_HeroBaseConfig, CFG_Monster_Int } from '../../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../../config/GameDefine';
import { Component } from '../../../engine/node/Component';
import type { VoEntity } from '../VoEntity';

/** Lies on the ground under a unit, as large as its table says. */
export class Shadow extends Component {
  init(record: VoEntity | null): void {
    if (!record) return;
    const { unitType, idExcel } = record;
    const size =
      (unitType === UnitType.Monster && CFG_Monster_Int.getOrNull(idExcel)?.shadow) ||
      (unitType === UnitType.Hero && CFG_HeroBaseConfig.getOrNull(idExcel)?.shadow);
    if (size) this.node.scale = size;
  }
}
