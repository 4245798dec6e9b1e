import { CFG_SoulCardStarAttrLib } from '../../autoCFG/ConfigInterface';

/** Between which values the rolled attributes of a soul card lie, by its stars. */
export class CFG_SoulCardStarAttrLibCfg extends CFG_SoulCardStarAttrLib {
  static getStarRandomAttrCfg(star: number, attribute: number): CFG_SoulCardStarAttrLibCfg | null {
    return CFG_SoulCardStarAttrLibCfg.findByKeys(
      [star, attribute],
      [`找不到魂卡${star}星的配置`, `找不到${attribute}类型的属性`],
    );
  }
}
