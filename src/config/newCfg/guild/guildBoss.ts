import { Logger } from '../../../framework/log/Logger';
import { CFG_GuildBossBox, CFG_GuildBossMonster, CFG_GuildBossProgress } from '../../autoCFG/ConfigInterface';

// Tables of the guild's boss. Boxes are numbered from 1; 0 is none.

type Step = { readonly id: number };
/** The last one that has been reached. */
const reached = <Row extends Step>(rows: readonly Row[], isReached: (row: Row) => boolean): number =>
  rows.findLast(isReached)?.id ?? 0;

/** The boxes that a member wins in one fight. */
export class CFG_GuildBossBoxCfg extends CFG_GuildBossBox {
  private static get rows(): readonly CFG_GuildBossBoxCfg[] {
    if (!CFG_GuildBossBoxCfg.getOrign()) Logger.log('找不到公会宝箱配置');
    return CFG_GuildBossBoxCfg.getGroup();
  }
  static getBossBoxByBloodId(id: number): CFG_GuildBossBoxCfg | null {
    const row = CFG_GuildBossBoxCfg.getByKeys(id);
    if (!row) Logger.log(`找不到公会宝箱配置 ${id}`);
    return row;
  }
  static getBloodIdByDamage(damage: number): number {
    return reached(CFG_GuildBossBoxCfg.rows, ({ blood }) => blood <= damage);
  }
  static getBossBloodPointNum(): number {
    return CFG_GuildBossBoxCfg.rows.length;
  }
}

/** The boss of each day. */
export class CFG_GuildBossMonsterCfg extends CFG_GuildBossMonster {
  static getBossCfgById(id: number): CFG_GuildBossMonsterCfg | null {
    if (!CFG_GuildBossMonsterCfg.getOrign()) Logger.error('找不到公会boss怪物配置');
    return CFG_GuildBossMonsterCfg.getByKeys(id);
  }
}

/** The boxes that the whole guild opens together in a day. */
export class CFG_GuildBossProgressCfg extends CFG_GuildBossProgress {
  static getBossProgressCfgById(id: number): CFG_GuildBossProgressCfg | null {
    return CFG_GuildBossProgressCfg.getByKeys(id);
  }
  static getBossProgressList(): readonly CFG_GuildBossProgressCfg[] {
    if (!CFG_GuildBossProgressCfg.getOrign()) Logger.error('找不到公会boss进度配置');
    return CFG_GuildBossProgressCfg.getGroup();
  }
  static getCurProgressByDamage(total: number): number {
    return reached(CFG_GuildBossProgressCfg.getBossProgressList(), ({ damage }) => damage <= total);
  }
  static getTotalProgressDamage(): number {
    return CFG_GuildBossProgressCfg.getBossProgressList().reduce((sum, { damage }) => sum + damage, 0);
  }
}
