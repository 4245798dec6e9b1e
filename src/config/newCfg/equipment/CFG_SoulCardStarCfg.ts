import { CFG_SoulCardBase, CFG_SoulCardStar } from '../../autoCFG/ConfigInterface';

/** The stars of soul cards. How far a card can rise depends on its quality. */
export class CFG_SoulCardStarCfg extends CFG_SoulCardStar {
  static getSoulCardStarCfg(star: number): CFG_SoulCardStarCfg | null {
    return CFG_SoulCardStarCfg.findByKeys([star], [`找不到魂卡星级:${star}`]);
  }

  static getMaxStar(quality = 0): number {
    return CFG_SoulCardBase.getOrign()?.star_limit[quality - 1] ?? 0;
  }

  static getMaxRandomAttrNum(quality: number): number {
    return CFG_SoulCardStarCfg.getByKeys(CFG_SoulCardStarCfg.getMaxStar(quality))?.attr_cnt ?? 0;
  }

  /** The star at which a card gets more than so many rolled attributes. */
  static getUnlockRandomAttrStar(count: number, quality: number): number {
    const star = CFG_SoulCardStarCfg.getGroup().find(({ attr_cnt }) => attr_cnt > count);
    return star?.id ?? CFG_SoulCardStarCfg.getMaxStar(quality);
  }
}
