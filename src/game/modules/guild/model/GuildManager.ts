import { Friend14 } from '../../../net/protocol/Friend14';
import { Guild11 } from '../../../net/protocol/Guild11';

/** Milliseconds in which the lists hardly change. */
const FRESH = 10_000;

/** The player's guild, and those that he may join. */
export class GuildManager {
  static readonly instance = new GuildManager();
  private lastFetch = 0;

  /** Several screens ask for the guilds and the friends in them. Nothing is sent again so soon. */
  ensureApplyGuildListFetched(minGap = FRESH): void {
    if (Date.now() - this.lastFetch < minGap) return;
    this.lastFetch = Date.now();
    Guild11.sendGetGuildList();
    Friend14.sendRequestFriendList();
  }

  resetData(): void {
    this.lastFetch = 0;
  }
}
