import type { Feature } from '../../Feature';
import { GuildManager } from './model/GuildManager';

/** The player's guild, and those that he may join. */
export const guild = {
  asks: { guilds: () => GuildManager.instance.ensureApplyGuildListFetched() },
  forgets: { 'GuildManager.resetData': () => GuildManager.instance.resetData() },
} satisfies Feature;
