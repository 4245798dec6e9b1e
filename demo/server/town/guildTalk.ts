import { type Actor, shownName } from '../accounts/Accounts';
import { busyGuildsIn, type Guild, memberOf } from '../hero/guilds';
import { Talk } from './Talk';
import type { Resident, Town } from './Town';

// What members say where only their guild hears it. They don't chat there: they talk about what happens in it.

const talks = new WeakMap<Guild, Talk>();
export function talkOf({ luck }: Town, guild: Guild): Talk {
  const talk = talks.get(guild) ?? new Talk(luck, false);
  talks.set(guild, talk);
  return talk;
}

const thereIn = (town: Town, guild: Guild): readonly Resident[] =>
  town.there.filter(({ actor }) => memberOf(actor) === guild);

/** Somebody has done something for his guild, and says a word about it if he is there. `when` stands in the lines. */
export function remark(town: Town, now: number, who: Actor, when: string): void {
  const guild = memberOf(who);
  const role = town.there.find(({ actor }) => actor === who)?.role;
  if (guild && role) talkOf(town, guild).react(now, when, {}, { by: role, isAnswer: false });
}

/** One of those who were there before greets whoever has come. */
export function greet(town: Town, now: number, who: Actor, before: readonly Actor[]): void {
  const guild = memberOf(who);
  const by = guild && thereIn(town, guild).find(({ actor }) => before.includes(actor))?.role;
  if (by) talkOf(town, guild).react(now, 'welcome', { name: shownName(who) }, { by });
}

/** Once a second, in the guilds in which somebody plays. */
export function talkInGuilds(town: Town, now: number, say: (from: Actor, text: string) => void): void {
  for (const guild of busyGuildsIn(town.server.accounts)) {
    const there = thereIn(town, guild);
    const said = talkOf(town, guild).tick(
      now,
      there.map(({ role }) => role),
      new Date(now).getHours(),
    );
    const speaker = said && there.find(({ role }) => role === said.speaker);
    if (speaker) say(speaker.actor, said.text);
  }
}
