import { Logger } from '../../../framework/log/Logger';
import { CFG_EquipStrongAttr } from '../../autoCFG/ConfigInterface';

/** The strengthening levels of a slot. Kind 1 is the weapon, 2 a piece of defence. */
export class CFG_EquipStrongAttrCfg extends CFG_EquipStrongAttr {
  static getStrongAttrCfg(kind: number, level: number): CFG_EquipStrongAttrCfg | null {
    return CFG_EquipStrongAttrCfg.getByKeys(kind, level);
  }

  static getMaxStrongLevel(kind: number): number {
    const levels = CFG_EquipStrongAttrCfg.getGroup(kind).length;
    if (!levels) Logger.error(`找不到强化装备部位:${kind}`);
    return levels;
  }
}
