/*
 * Links what players do to what residents say. `listenAndTalk` first takes the waiting rumours and
 * passes them to the talks, then lets guilds speak, looks for level steps, and finally ticks the
 * talk of each town with players and the one across servers. Nothing is sent from here directly:
 * all words leave through the `say` that the caller hands in, some of them later through
 * `town.soon`.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { LINES, rule } from '../../residents/cast';
import type { Actor } from '../accounts/Accounts';
import { shownName } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { propertyOf } from '../hero/body';
import { memberOf } from '../hero/guilds';
import { type Rumour, takeRumours } from '../hero/news';
import { talkInGuilds, talkOf } from './guildTalk';
import { type Talk, understand } from './Talk';
import type { Resident, Town } from './Town';
import { wishes } from './wishes';

const { Channel_World, Channel_Friend, Channel_Guild, Channel_Team, Channel_Cross } = gameProto.enum_def.ChatMsgType;
type Say = (from: Actor, channel: gameProto.enum_def.ChatMsgType, text: string, to?: Actor) => void;

const SECOND = 1000;
/** Levels that somebody says a word about. */
const ROUND = 10;
/**
 * The level at the last look, kept so that a step can be seen. Being weak, the map doesn't keep an
 * actor alive.
 */
const lastLevels = new WeakMap<Actor, number>();

/** A friend among the residents answers him alone. */
function whisper(town: Town, now: number, { who, to }: Rumour, say: Say): void {
  const resident = town.there.find(({ actor }) => actor === to);
  if (!resident) return;
  const { temper } = resident.role;
  const lines = LINES.filter((line) => line.when === 'private' && (line.who === 'any' || line.who === temper));
  // With no fitting line the index is 0 and the result undefined, which the check below catches.
  // With two lines, a roll of 0.7 gives `Math.floor(1.4)`, the second one.
  const line = lines[Math.floor(town.luck() * lines.length)];
  const [least, most] = rule('reply');
  const at = now + (least + town.luck() * (most - least)) * SECOND;
  if (line) town.soon(at, () => say(resident.actor, Channel_Friend, line.text, who));
}

function hear(town: Town, now: number, rumour: Rumour, say: Say): void {
  const { who, when, about, to, channel } = rumour;
  const name = shownName(who);
  // Comes before all else: what is meant for one friend must not reach the talk of the town.
  if (to) return whisper(town, now, rumour, say);
  const talk = town.talkOf(who.server);
  // Lines about this very boss fit as well as the general ones, thanks to `or`.
  if (when === 'felled') return talk.react(now, `felled:${about}`, { name, boss: about }, { or: 'felled' });
  if (when === 'found') return talk.react(now, 'found', { name, item: about });
  if (when !== 'said') return talk.react(now, when, { name });
  const word = understand(about);
  // Nobody but his party has heard the rest.
  if (!word || channel === Channel_Team) return;
  // False unless it was said in the guild channel. Without a guild, the words fall back to the
  // talk chosen below.
  const guild = channel === Channel_Guild && memberOf(who);
  const there = channel === Channel_Cross ? town.crossTalk : talk;
  (guild ? talkOf(town, guild) : there).react(now, word.topic, { name });
  // The deed goes on beside the spoken answer, and a topic without a registered wish is simply
  // passed over.
  if (word.deed) wishes.get(word.deed)?.(town, who, now);
}

/** The residents hear what players say and do, and talk about it or about something else. */
export function listenAndTalk(town: Town, now: number, say: Say): void {
  for (const rumour of takeRumours(town.server.accounts)) hear(town, now, rumour, say);
  talkInGuilds(town, now, (from, text) => say(from, Channel_Guild, text));
  for (const { actor } of town.players) {
    const level = propertyOf(actor, Prop.CREATURE_LEVEL);
    // Whoever is seen for the first time is compared with himself, so coming into the game isn't
    // taken for a rise. Going from 19 to 23 crosses a ten and is told as level 20, while 21 to 29
    // is silent.
    const before = lastLevels.get(actor) ?? level;
    lastLevels.set(actor, level);
    if (Math.floor(level / ROUND) > Math.floor(before / ROUND))
      town.talkOf(actor.server).react(now, 'level', { name: shownName(actor), level: `${level - (level % ROUND)}` });
  }
  const speak = (talk: Talk, there: readonly Resident[], channel: gameProto.enum_def.ChatMsgType): void => {
    const roles = there.map(({ role }) => role);
    const said = talk.tick(now, roles, new Date(now).getHours());
    // `Talk` knows only roles, so the speaker's actor has to be found again before he can say it.
    const speaker = said && town.residents.find(({ role }) => role === said.speaker);
    if (speaker) say(speaker.actor, channel, said.text);
  };
  // Only where somebody can hear them.
  for (const one of new Set(town.players.map(({ actor }) => townOf(actor.server))))
    speak(
      town.talkOf(one),
      town.there.filter(({ role }) => role.town === one),
      Channel_World,
    );
  // Residents of all towns may answer here, so the list isn't narrowed to one town.
  speak(town.crossTalk, town.there, Channel_Cross);
}
