import { CFG_EquipRandomAttr } from '../../autoCFG/ConfigInterface';

/** Between which values the random attributes of equipment lie. */
export class CFG_EquipRandomAttrCfg extends CFG_EquipRandomAttr {
  static getRandomAttrCfg(showType: number, quality: number, attribute: number): CFG_EquipRandomAttrCfg | null {
    return CFG_EquipRandomAttrCfg.findByKeys(
      [showType, quality, attribute],
      [`找不到showType:${showType}`, `找不到品质:${quality}`],
    );
  }
}
