import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { GuildManager } from './model/GuildManager';

/** The player's guild, and those that he may join. */
export const guild = {
  isPlot: true,
  // biome-ignore format: a table
  dots: () => [
    group('GUILD_ENTRANCE', 'NAV'),
    group('GUILD_HALL', 'GUILD_ENTRANCE'),
    group('GUILD_INFO_PAGE', 'GUILD_HALL'),
    dot('GUILD_APPLY', 'GUILD_INFO_PAGE', () => false,
      ['GUILD_MEMBER_APPLY_LIST_CHANGE', 'GUILD_BASIC_INFO_CHANGE']),
    dot('GUILD_DONATE', 'GUILD_ENTRANCE', () => false,
      [...props('guildDonateFlag', 'GuildId'), 'GUILD_BASIC_INFO_CHANGE']),
    dot('GUILD_BARGAIN', 'GUILD_ENTRANCE', () => false,
      [...props('GuildId', 'guildBargainBuy', 'guildBargainDo'), 'GUILD_BASIC_INFO_CHANGE',
        'GUILD_GIFT_BARGAIN_CHANGE']),
    dot('GUILD_BOSS', 'GUILD_ENTRANCE', () => false,
      ['GUILD_BOSS_INFO_CHANGE', 'GUILD_BASIC_INFO_CHANGE', 'GUILD_BOSS_TOTAL_DAMAGE_CHANGE', ...props('GuildId')]),
    group('GUILD_TECH', 'GUILD_ENTRANCE'),
    ...([1, 2, 3, 4, 5] as const).map((type) =>
      dot(`GUILD_TECH_PAGE${type}`, 'GUILD_TECH', () => false,
        ['GUILD_BASIC_INFO_CHANGE', ...props('GuildId'), 'GUILD_TECH_INFO_CHANGE', ...props('GuildPoints')])),
  ],
  asks: () => GuildManager.instance.ensureApplyGuildListFetched(),
  forgets: { 'GuildManager.resetData': () => GuildManager.instance.resetData() },
} satisfies Feature;
