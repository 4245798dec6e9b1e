import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { Accounts, Actor } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { serverSeconds } from '../clock';
import { isBlocked } from '../hero/blocks';
import { propertyOf } from '../hero/body';
import { isOpen } from '../hero/functions';
import { summaryOf } from '../hero/heroes';
import { noticesFor, spread } from '../hero/news';
import type { Player } from '../hero/Player';
import { change, playersOf, tell, tellList } from '../hero/presence';
import { isFriendOf } from '../hero/relations';
import { tip } from '../hero/tip';
import { listenAndTalk } from '../town/chatter';
import { isCommand, obey } from './commands';
import { ALWAYS, system } from './system';

type Channel = gameProto.enum_def.ChatMsgType;
const { Channel_Secret, Channel_Guild, Channel_Team, Channel_World, Channel_Friend, Channel_Cross } =
  gameProto.enum_def.ChatMsgType;
type Message = Fields<gameProto.single_chat_msg>;

/** A link with all attributes of a piece, or a card. */
const MOST_SIGNS = 600;
/** What is seen of it. */
const MOST_LETTERS = 160;
const TAGS = /<[^<>]*>/g;
const CONTROLS = /\p{Cc}+/gu;

const shares =
  (property: Prop) =>
  (one: Actor, other: Actor): boolean =>
    propertyOf(one, property) > 0 && propertyOf(one, property) === propertyOf(other, property);

interface Place {
  readonly function: FuncId;
  /** Seconds until the same hero may speak there again. */
  readonly pause: number;
  readonly hears: (speaker: Actor, reader: Actor) => boolean;
}
const PLACES: Readonly<Partial<Record<Channel, Place>>> = {
  [Channel_World]: {
    function: FuncId.WorldChat,
    pause: 5,
    hears: (one, other) => townOf(one.server) === townOf(other.server),
  },
  [Channel_Cross]: { function: FuncId.CrossChat, pause: 10, hears: () => true },
  [Channel_Guild]: { function: FuncId.GuildChat, pause: 1, hears: shares(Prop.GuildId) },
  [Channel_Team]: { function: FuncId.TeamChat, pause: 1, hears: shares(Prop.TeamId) },
  [Channel_Friend]: { function: FuncId.FriendChat, pause: 1, hears: () => false },
};

/** The latest words of all channels, for those who come later. */
const MOST_KEPT = 50;
const kept = new WeakMap<Accounts, readonly (readonly [speaker: Actor, message: Message])[]>();

/** So long it may take until somebody whose connection has died is back. Private words of that time are said once more. */
const UNSURE_SECONDS = 270;
const unsure = new WeakMap<Actor, readonly Message[]>();
const unsureFor = (actor: Actor): readonly Message[] =>
  (unsure.get(actor) ?? []).filter(({ tick }) => tick! > serverSeconds() - UNSURE_SECONDS);

const hears = (reader: Actor, speaker: Actor, channel: Channel): boolean =>
  (reader === speaker || !isBlocked(reader, speaker)) && !!PLACES[channel]?.hears(speaker, reader);

/** A hero says something to everybody who can hear it. Private words go `to` somebody alone. */
export function say(from: Actor, channel: Channel, text: string, to: Actor | null = null): void {
  const single: Message = { channel, text, basic: summaryOf(from), srv: from.server, tick: serverSeconds() };
  if (channel === Channel_Friend) {
    if (!to || isBlocked(to, from)) return;
    unsure.set(to, [...unsureFor(to), single]);
    return tell(to, gameProto.s_send_chat_msg_5, { single });
  }
  const { accounts } = from.account;
  kept.set(accounts, [...(kept.get(accounts) ?? []), [from, single] as const].slice(-MOST_KEPT));
  for (const player of playersOf(accounts))
    if (hears(player.actor, from, channel)) player.send(gameProto.s_send_chat_msg_5, { single });
}

const coolingOf = (channel: Channel): Prop => Prop.ChatCD_Over0 + channel;
/** Whether he may say something there now. */
export const maySpeak = (from: Actor, channel: Channel): boolean =>
  propertyOf(from, coolingOf(channel)) <= serverSeconds() && isOpen(from, PLACES[channel]?.function ?? ALWAYS);

/** A player speaks. What he may not say there is refused. */
function speak(player: Player, channel: Channel, words: string, aid: number): void {
  const from = player.actor;
  const place = PLACES[channel];
  const text = words.replace(CONTROLS, ' ').trim();
  // Also with its blanks: they are kept as long as it is.
  if (!place || !text || words.length > MOST_SIGNS || text.replace(TAGS, '').length > MOST_LETTERS) return;
  if (channel !== Channel_Friend && !place.hears(from, from)) return tip(player, '这里没有人听得到');
  if (!maySpeak(from, channel)) return;
  const to = channel === Channel_Friend ? from.account.accounts.actorOf(aid) : null;
  if (channel === Channel_Friend && (!to || !isFriendOf(to, from))) return;
  say(from, channel, text, to);
  change(from, { [coolingOf(channel)]: serverSeconds() + place.pause });
  spread({ who: from, when: 'said', about: text, channel, ...(to && { to }) });
}

/** What heroes say to each other. */
export const chat7 = system(
  7,
  ALWAYS,
  {
    c_send_chat_msg_1(player, { channel, text, aid }) {
      if (channel === Channel_Secret || (player.server.isTest && isCommand(text))) obey(player, text);
      else speak(player, channel, text, aid);
    },
  },
  {
    enter({ actor }) {
      const list = (kept.get(actor.account.accounts) ?? [])
        .filter(([speaker, { channel }]) => hears(actor, speaker, channel!))
        .map(([, message]) => message);
      list.push(...unsureFor(actor));
      if (list.length) tellList(actor, gameProto.s_login_chat_list_7, 'list', list);
      unsure.delete(actor);
      const notices = noticesFor(actor);
      if (notices.length) tellList(actor, gameProto.s_login_system_tips_8, 'list', notices);
    },
    habit: (town, now) => listenAndTalk(town, now, say),
  },
);
