import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Actor } from '../accounts/Accounts';
import { shownName } from '../accounts/Accounts';
import { townOf } from '../door/homeServers';
import { memberOf } from '../hero/guilds';
import { type Rumour, takeRumours } from '../hero/news';
import { propertyOf } from '../systems/Property2';
import { LINES, rule } from './cast';
import { talkInGuilds, talkOf } from './guildTalk';
import { understand } from './Talk';
import type { Town } from './Town';
import { wishes } from './wishes';

const { Channel_World, Channel_Friend, Channel_Guild } = gameProto.enum_def.ChatMsgType;
type Say = (from: Actor, channel: gameProto.enum_def.ChatMsgType, text: string, to?: Actor) => void;

const SECOND = 1000;
/** Levels that somebody says a word about. */
const ROUND = 10;
const lastLevels = new WeakMap<Actor, number>();

/** A friend among the residents answers him alone. */
function whisper(town: Town, now: number, { who, to }: Rumour, say: Say): void {
  const resident = town.there.find(({ actor }) => actor === to);
  if (!resident) return;
  const { temper } = resident.role;
  const lines = LINES.filter((line) => line.when === 'private' && (line.who === 'any' || line.who === temper));
  const line = lines[Math.floor(town.luck() * lines.length)];
  const [least, most] = rule('reply');
  const at = now + (least + town.luck() * (most - least)) * SECOND;
  if (line) town.soon(at, () => say(resident.actor, Channel_Friend, line.text, who));
}

function hear(town: Town, now: number, rumour: Rumour, say: Say): void {
  const { who, when, about, to, isInGuild } = rumour;
  const name = shownName(who);
  if (to) return whisper(town, now, rumour, say);
  if (when === 'felled') return town.talk.react(now, `felled:${about}`, { name, boss: about }, { or: 'felled' });
  if (when === 'found') return town.talk.react(now, 'found', { name, item: about });
  if (when !== 'said') return town.talk.react(now, when, { name });
  const word = understand(about);
  if (!word) return;
  const guild = isInGuild && memberOf(who);
  (guild ? talkOf(town, guild) : town.talk).react(now, word.topic, { name });
  if (word.deed) wishes.get(word.deed)?.(town, who, now);
}

/** The residents hear what players say and do, and talk about it or about something else. */
export function listenAndTalk(town: Town, now: number, say: Say): void {
  for (const rumour of takeRumours(town.server.accounts)) hear(town, now, rumour, say);
  talkInGuilds(town, now, (from, text) => say(from, Channel_Guild, text));
  const { players, talk } = town;
  for (const { actor } of players) {
    const level = propertyOf(actor, Prop.CREATURE_LEVEL);
    const before = lastLevels.get(actor) ?? level;
    lastLevels.set(actor, level);
    if (Math.floor(level / ROUND) > Math.floor(before / ROUND))
      talk.react(now, 'level', { name: shownName(actor), level: `${level - (level % ROUND)}` });
  }
  // Only those whom somebody can hear.
  const towns = new Set(players.map(({ actor }) => townOf(actor.server)));
  const there = town.there.filter(({ role }) => towns.has(role.town));
  const said = talk.tick(
    now,
    there.map(({ role }) => role),
    new Date(now).getHours(),
  );
  const speaker = said && town.residents.find(({ role }) => role === said.speaker);
  if (speaker) say(speaker.actor, Channel_World, said.text);
}
