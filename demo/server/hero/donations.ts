/*
 * Counts a guild member's donations for the day, pays their awards and writes them into the
 * guild's notes. One number of the hero holds the counts of the ways side by side, and the day
 * kept with his place in the guild tells when they are stale. The caller decides through `pays`
 * whether the cost is met.
 */
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { today } from '../clock';
import { propertyOf } from './body';
import { gain } from './goods';
import { DONE, NO_GUILD, type Refusal } from './guildMembers';
import { leaderOf, memberOf, note, placeOf } from './guilds';
import { change } from './presence';

// What members bring to their guild each day.

export type Way = RowOf<'CFG_GuildDonate'>;
const WAYS = new Map(rowsOf(guildTables, 'CFG_GuildDonate').map((way) => [way.id, way]));
export const byAd = ({ consume, consumeType }: Way): boolean => !consume.length && consumeType === 1;

/** What he donated yesterday counts no more. */
export function beginDay(actor: Actor): void {
  if (placeOf(actor).day === today()) return;
  placeOf(actor).day = today();
  if (propertyOf(actor, Prop.guildDonateFlag)) change(actor, { [Prop.guildDonateFlag]: 0 });
}

/** Each way has its byte in the number that counts them. */
export function donate(actor: Actor, tier: number, pays: (way: Way) => boolean): Refusal {
  // Has to come before the counts are read, or yesterday's would still use up today's times.
  beginDay(actor);
  const guild = memberOf(actor);
  const way = WAYS.get(tier);
  if (!guild || !way) return NO_GUILD;
  const done = propertyOf(actor, Prop.guildDonateFlag);
  // Tier 2 starts at bit 8: with 513 stored, tier 1 has 1 donation and tier 2 has 2.
  const place = 8 * (tier - 1);
  if (((done >> place) & 255) >= way.times) return '今日捐献次数已用完!';
  // Asked only after the limit, so a used-up way costs nothing.
  if (!pays(way)) return byAd(way) ? DONE : '捐献的费用不够';
  change(actor, { [Prop.guildDonateFlag]: done + 2 ** place });
  note(guild, 'donate', shownName(actor), way.name);
  gain(actor, way.awards);
  save(actor, leaderOf(guild));
  return DONE;
}
