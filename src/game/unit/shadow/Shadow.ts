import { CFG_HeroBaseConfig, CFG_Monster_Int } from '../../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../../config/GameDefine';
import { Component } from '../../../engine/node/Component';
import type { VoEntity } from '../VoEntity';

/** Lies on the ground under a unit, as large as its table says. */
export class Shadow extends Component {
  init({ unitType, idExcel }: VoEntity): void {
    const row = unitType === UnitType.Hero ? CFG_HeroBaseConfig.getOrNull(idExcel) : CFG_Monster_Int.getOrNull(idExcel);
    const size = row?.shadow;
    if (size) this.node.scale = size;
  }
}
