/*
 * Describes the guild to the rest of the program: its manager, the receiver of its messages, a
 * condition on the guild's level, its red dots and the events it reacts to. Each dot pairs a
 * question to the manager with the events and properties after which the answer may differ, so a
 * new input to such a question must also be listed with its dot. All entries work on the one
 * shared manager.
 */
import { gameProto } from '#proto';
import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { GuildTechVo } from './model/GuildData';
import { GuildManager } from './model/GuildManager';
import { receiveGuild } from './model/receiveGuild';

const { emAC_Guild } = gameProto.enum_def.ActorCondition;

/**
 * Adds the manager's type to a shared interface by declaration merging. It names just the members
 * meant for other features, and read-only.
 */
declare module '../../../neighbours' {
  interface Neighbours {
    GuildManager: {
      readonly guildData: {
        /** By the number of the big technology and of the small one, both less 1. */
        readonly techInfoList: readonly (readonly GuildTechVo[] | undefined)[];
      };
      /** Of the player's own guild; nothing without one. */
      getGuildName(): string;
    };
  }
}
const manager = GuildManager.instance;

/** The player's guild, and those that he may join. */
export const guild = {
  managers: { GuildManager: () => manager },
  receives: { Guild11: receiveGuild },
  conditions: { met: { [emAC_Guild]: ({ value }) => manager.getGuildLv() >= value } },
  // biome-ignore format: a table
  dots: () => [
    group('GUILD_ENTRANCE', 'NAV'),
    group('GUILD_HALL', 'GUILD_ENTRANCE'),
    group('GUILD_INFO_PAGE', 'GUILD_HALL'),
    dot('GUILD_APPLY', 'GUILD_INFO_PAGE', () => manager.getMemberApplyRed(),
      ['GUILD_MEMBER_APPLY_LIST_CHANGE', 'GUILD_BASIC_INFO_CHANGE', ...props('GuildId')]),
    dot('GUILD_DONATE', 'GUILD_ENTRANCE', () => manager.getAllDonateRed(),
      [...props('guildDonateFlag', 'GuildId'), 'GUILD_BASIC_INFO_CHANGE']),
    dot('GUILD_BARGAIN', 'GUILD_ENTRANCE', () => manager.getGuildBargainRed(),
      [...props('GuildId', 'guildBargainBuy', 'guildBargainDo'), 'GUILD_BASIC_INFO_CHANGE',
        'GUILD_GIFT_BARGAIN_CHANGE']),
    dot('GUILD_BOSS', 'GUILD_ENTRANCE', () => manager.getGuildBossAllRed(),
      ['GUILD_BOSS_INFO_CHANGE', 'GUILD_BASIC_INFO_CHANGE', 'GUILD_BOSS_TOTAL_DAMAGE_CHANGE', ...props('GuildId')]),
    group('GUILD_TECH', 'GUILD_ENTRANCE'),
    ...([1, 2, 3, 4, 5] as const).map((type) =>
      dot(`GUILD_TECH_PAGE${type}`, 'GUILD_TECH', () => manager.getTechTypeRedPoint(type),
        ['GUILD_BASIC_INFO_CHANGE', ...props('GuildId'), 'GUILD_TECH_INFO_CHANGE', ...props('GuildPoints')])),
  ],
  hears: {
    // Applicants arrive by appending, so names kept over a reconnect would stand twice once the
    // server lists them again.
    RECONNECT_START: () => manager.forgetApplicants(),
  },
  // Called without an argument, so the usual gap of ten seconds holds and a repeated call within
  // it sends nothing.
  asks: () => manager.ensureApplyGuildListFetched(),
  forgets: { 'GuildManager.resetData': () => manager.resetData() },
} satisfies Feature;
