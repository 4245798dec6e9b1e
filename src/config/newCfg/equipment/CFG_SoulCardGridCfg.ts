import { CFG_SoulCardGrid } from '../../autoCFG/ConfigInterface';

/** The places for soul cards, from 1. */
export class CFG_SoulCardGridCfg extends CFG_SoulCardGrid {
  static getSoulCardGridCfg(place: number): CFG_SoulCardGridCfg | null {
    return CFG_SoulCardGridCfg.findByKeys([place], [`找不到魂卡槽位:${place}`]);
  }
}
