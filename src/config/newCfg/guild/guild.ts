import { Logger } from '../../../framework/log/Logger';
import { CFG_GuildDonate, CFG_GuildFlag, CFG_GuildLevel, CFG_GuildPos } from '../../autoCFG/ConfigInterface';

// Tables of the guild itself.

/** The ways to donate, from 1. */
export class CFG_GuildDonateCfg extends CFG_GuildDonate {
  static getGuildDonateInfoByType(type: number): CFG_GuildDonateCfg | null {
    return CFG_GuildDonateCfg.findByKeys([type], ['找不到公会捐赠配置']);
  }
}

/** What flags are made of. */
export enum FlagPart {
  Colour = 1,
  Icon,
}
export class CFG_GuildFlagCfg extends CFG_GuildFlag {
  static getGuildFlagColorList(): readonly CFG_GuildFlagCfg[] {
    const colours = CFG_GuildFlagCfg.getGroup(FlagPart.Colour);
    if (!colours.length) Logger.log('找不到公会旗帜颜色');
    return colours;
  }
  static getGuildFlagIconList(): readonly CFG_GuildFlagCfg[] {
    const icons = CFG_GuildFlagCfg.getGroup(FlagPart.Icon);
    if (!icons.length) Logger.log('找不到公会旗帜图标');
    return icons;
  }
  /** A colour as "#c94f4f", or the name of a picture. */
  static getGuildFlagVal(kind: FlagPart, id: number): string {
    const row = CFG_GuildFlagCfg.getByKeys(kind, id);
    if (!row) Logger.log(`找不到公会旗帜配置${CFG_GuildFlagCfg.getGroup(kind).length ? id : ''}`);
    return row?.val ?? '';
  }
}

const levelRow = (level: number): CFG_GuildLevel | null =>
  CFG_GuildLevel.findByKeys([level], [`找不到公会等级:${level}`]);
export const CFG_GuildLevelCfg = {
  getGuildMemberLimit: (level: number): number => levelRow(level)?.member ?? 0,
  /** 0 at the highest level. */
  getGuildLvUpExp: (level: number): number => levelRow(level)?.exp ?? 0,
};

const MISSING_POSITION = '找不到公会职位配置';
const APPOINTING = 4;
/** The positions, from the member to the leader. */
export class CFG_GuildPosCfg extends CFG_GuildPos {
  static getGuildPositionName(id: number): string {
    const row = CFG_GuildPosCfg.getByKeys(id);
    if (!row) Logger.log(MISSING_POSITION);
    return row?.name ?? '';
  }
  static getGuildPositionAuth(id: number): readonly number[] | null {
    return CFG_GuildPosCfg.findByKeys([id], [MISSING_POSITION])?.auth ?? null;
  }
  static getGuildPositionLimit(id: number): number | null {
    return CFG_GuildPosCfg.findByKeys([id], [MISSING_POSITION])?.limit ?? null;
  }
  /** Those that the holder of a position may give to others. */
  static getAppointPosList(id: number): readonly CFG_GuildPosCfg[] {
    const mayAppoint = CFG_GuildPosCfg.getByKeys(id)?.auth.includes(APPOINTING);
    return mayAppoint ? CFG_GuildPosCfg.getGroup().filter((row) => row.id < id) : [];
  }
}
