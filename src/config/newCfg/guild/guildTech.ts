import { Logger } from '../../../framework/log/Logger';
import { neighbours } from '../../../neighbours';
import { CFG_GuildTech } from '../../autoCFG/ConfigInterface';

const MISSING = '找不到公会科技配置';
const MISSING_BIG = '找不到公会科技大类配置';
const MISSING_SMALL = '找不到公会科技小类配置';
const MISSING_LEVEL = '找不到公会科技等级配置';

/** The small ones of a big technology by their numbers, and of each its levels. */
export type BigTech = Readonly<Record<number, Readonly<Record<number, CFG_GuildTechCfg>>>>;

/** What the guild studies: big technologies, each with small ones, each with levels. All count from 1. */
export class CFG_GuildTechCfg extends CFG_GuildTech {
  private static get tree(): Readonly<Record<number, BigTech>> {
    CFG_GuildTechCfg.reload();
    return (CFG_GuildTechCfg.getOrign() ?? {}) as Readonly<Record<number, BigTech>>;
  }

  /** Those of a tab. The first level of its first small one stands for each. */
  static getTechListByTechType(type: number): readonly BigTech[] {
    const all = Object.values(CFG_GuildTechCfg.tree);
    if (!all.length) Logger.error(MISSING);
    return all.filter((big) => big?.[1]?.[1]?.techType === type);
  }
  static getTechAllSubIdByBigId(big: number): readonly number[] {
    const small = CFG_GuildTechCfg.tree[big];
    if (!small) Logger.error(MISSING_BIG, big);
    return Object.entries(small ?? {}).flatMap(([id, levels]) => (levels ? Number(id) : []));
  }
  static getTechLevelInfoByIdAndLv(big: number, small: number, level: number): CFG_GuildTechCfg | null {
    const levels = CFG_GuildTechCfg.tree[big]?.[small];
    const row = levels?.[level];
    if (row) return row;
    if (!CFG_GuildTechCfg.tree[big]) Logger.log(MISSING_BIG, big);
    else if (!levels) Logger.log(MISSING_SMALL, small);
    else Logger.log(MISSING_LEVEL, small, level);
    return null;
  }
  static getTechMaxLv(big: number, small: number): number {
    const levels = CFG_GuildTechCfg.tree[big]?.[small];
    if (!CFG_GuildTechCfg.tree[big]) Logger.error(MISSING_BIG, big);
    else if (!levels) Logger.error(MISSING_SMALL, small);
    return Object.keys(levels ?? {}).length;
  }
  /** Of all small ones together that the guild knows of. */
  static getBigTechMaxLv(big: number): number {
    const known = neighbours.GuildManager.guildData.techInfoList[big - 1] ?? [];
    return known.reduce((sum, _, i) => sum + CFG_GuildTechCfg.getTechMaxLv(big, i + 1), 0);
  }
  static getTotalBigTechNum(): number {
    const all = Object.values(CFG_GuildTechCfg.tree).filter(Boolean);
    if (!all.length) Logger.error(MISSING);
    return all.length;
  }
}
