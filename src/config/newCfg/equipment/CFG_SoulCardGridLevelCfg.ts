import { Logger } from '../../../framework/log/Logger';
import { CFG_SoulCardGridLevel } from '../../autoCFG/ConfigInterface';

/** What each level of a place for soul cards gives and costs. */
export class CFG_SoulCardGridLevelCfg extends CFG_SoulCardGridLevel {
  static getSoulCardGridLevelCfg(place: number, level: number): CFG_SoulCardGridLevelCfg | null {
    return CFG_SoulCardGridLevelCfg.findByKeys([place, level], [`找不到魂卡槽位:${place}`]);
  }

  static getMaxGridLevel(place: number): number {
    const levels = CFG_SoulCardGridLevelCfg.getGroup(place).length;
    if (!levels) Logger.error(`找不到魂卡槽位:${place}`);
    return levels;
  }
}
