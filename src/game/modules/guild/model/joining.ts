import { App } from '../../../../App';
import { CFG_GuildLevelCfg } from '../../../../config/newCfg/guild/guild';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { Guild11 } from '../../../net/protocol/Guild11';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { GuildApplyVo } from './GuildData';
import { GuildManager } from './GuildManager';

// Who may join a guild, or found one. The server asks the same.

/** Whoever has left a guild waits before he can join or found another. Says so, if he still has to. */
export function isCoolingDown(deed: '申请' | '创建'): boolean {
  const left = Math.floor((App.acModel?.leaveGuildCD ?? 0) - App.TimeManager.serverTime);
  if (left > 0) App.showTip(markup`退出公会冷却中，请${escape(TimerUtil.getTimeHMS(left))}后再${deed}`);
  return left > 0;
}

export const roomOf = ({ guildLv }: GuildApplyVo): number => CFG_GuildLevelCfg.getGuildMemberLimit(guildLv);
export const isFull = (guild: GuildApplyVo): boolean => guild.guildMember >= roomOf(guild);
export const fitsLevel = ({ guildLvLimit }: GuildApplyVo): boolean => (App.acModel?.lv ?? 0) >= guildLvLimit;

const ON_PAGE = { full: markup`公会已满员，无法加入`, asked: markup`已申请加入公会` };
const ON_CARD = { full: markup`当前公会人员已满，无法添加更多玩家进入`, asked: markup`已申请加入该公会` };
/** Why he can't ask this guild now. */
export function refusalOf(guild: GuildApplyVo | null, { full, asked } = ON_PAGE): Markup {
  if (!guild) return markup`请选择想要加入的公会`;
  if (isFull(guild)) return full;
  if (!fitsLevel(guild)) return markup`公会等级限制为${guild.guildLvLimit}级，无法加入`;
  return guild.applied ? asked : '';
}

/** From a card in the chat. */
export function askToJoin(id: number): void {
  const guild = GuildManager.instance.getApplyGuildById(id);
  const refusal = guild ? refusalOf(guild, ON_CARD) : markup`该公会不存在`;
  if (refusal) App.showTip(refusal);
  else Guild11.sendJoinGuild([id]);
}

/** The largest number that a message carries. */
const HIGHEST = 2147483647;

/** A level that is asked of applicants: 0 for an empty box, null for what is no level. */
export function readLevel(text: string): number | null {
  if (!text) return 0;
  const level = /^\d+$/.test(text.trim()) ? Number(text) : 0;
  return level > 0 ? Math.min(level, HIGHEST) : null;
}
/** Texts of guilds are one line. */
export const oneLine = (text: string): string => text.replace(/[\r\n]/g, '').trim();

const STYLE = /&lt;(\/?(?:color|b|i|u)(?:=#[\da-f]{6})?)&gt;/gi;
/** What officers write may have colours, but no links nor pictures. */
export const styled = (text: string): Markup => escape(text).replace(STYLE, '<$1>') as Markup;
