import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { escape } from '../../../src/engine/parts/markup';
import { LINES, type Role, rule, TEMPERS } from '../../residents/cast';
import { whenOpen } from '../../tables/core/openings';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { type Actor, keep, shownName } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { openDay } from '../accounts/opening';
import { EPOCH_MS } from '../clock';
import { answer, befriend } from '../hero/friends';
import { write } from '../hero/mail';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { playerOf, serve } from '../hero/presence';
import { isFriendOf, peopleOf, tieTo } from '../hero/relations';
import { chance } from '../hero/residents';
import type { Resident, Town } from './Town';
import { wishes } from './wishes';

const { SOCIAL_APPLY, SOCIAL_FRIEND } = gameProto.SocialRelation;
const SECOND = 1000;
/** She asks first: she lives at the fountain, and explains things to newcomers. */
const FIRST = '小满';
const KIND = 'helpful';

/** What residents have done for a player. Days are the server's. */
const kindnessOf = keep('kindness', () => ({
  /** When friends had opened, in milliseconds. */
  openedAt: 0,
  askedOn: 0,
  asked: 0,
  wroteOn: 0,
}));

/** Residents answer requests, ask for friendship themselves, and write to their friends. */
export function befriendPlayers(town: Town, now: number): void {
  for (const one of town.there) agree(town, one, now);
  // After midnight each of them gets a letter.
  void serve(town.players, (player) => {
    ask(town, player, now);
    send(town, player, now);
  });
}

/** Whoever is there says yes after a while. */
function agree(town: Town, { actor, role }: Resident, now: number): void {
  const [least, most] = rule('accept');
  for (const asking of peopleOf(actor, SOCIAL_APPLY)) {
    const patience = least + chance('accept', actor.id, asking.id) * (most - least);
    if ((now - EPOCH_MS) / SECOND < tieTo(actor, asking)!.since + patience) continue;
    answer(actor, asking, true);
    if (isFriendOf(actor, asking))
      town.talkOf(role.town).react(now, 'friend', { name: shownName(asking) }, { by: role });
  }
}

/** One request a day comes by itself. */
function ask(town: Town, { actor }: Player, now: number): void {
  if (!meets(actor, whenOpen(FuncId.Friend))) return;
  const kindness = kindnessOf(actor);
  kindness.openedAt ||= now;
  const isTime = now >= kindness.openedAt + rule('befriend')[0] * SECOND && kindness.askedOn !== openDay(now);
  if (isTime) approach(town, actor, now);
}

/** Somebody whom the player has met asks for friendship. */
function approach(town: Town, actor: Actor, now: number): void {
  const kindness = kindnessOf(actor);
  const player = playerOf(actor);
  if (!player || kindness.asked >= rule('befriends')[1]) return;
  const strangers = town.there.filter(
    ({ actor: one, role }) => role.town === townOf(actor.server) && !tieTo(actor, one) && !tieTo(one, actor),
  );
  const met = strangers.filter((one) => town.comrades.get(one.actor.id)?.scene === player.hero.scene);
  const next = strangers.find(({ role }) => role.name === FIRST) ?? pickAsker(town, met) ?? pickKind(town, strangers);
  if (!next) return;
  kindness.askedOn = openDay(now);
  kindness.asked++;
  befriend(next.actor, actor);
  town.talkOf(next.role.town).react(now, 'request', {}, { by: next.role });
}

/** Who says in the chat that he looks for friends finds one. */
wishes.set('friend', (town, actor, now) => {
  const [least, most] = rule('accept');
  const at = now + (least + town.luck() * (most - least)) * SECOND;
  if (meets(actor, whenOpen(FuncId.Friend))) town.soon(at, () => approach(town, actor, at));
});

function pickAsker(town: Town, list: readonly Resident[]): Resident | undefined {
  const shareOf = ({ role }: Resident): number => TEMPERS.get(role.temper)!.asks;
  let luck = town.luck() * list.reduce((sum, one) => sum + shareOf(one), 0);
  return list.find((one) => (luck -= shareOf(one)) < 0);
}
const pickKind = (town: Town, list: readonly Resident[]): Resident | undefined =>
  pickAsker(
    town,
    list.filter(({ role }) => role.temper === KIND),
  );

/** One friend a day writes, with some bread. Whoever has become one today talks instead. */
function send(town: Town, { actor }: Player, now: number): void {
  const kindness = kindnessOf(actor);
  const day = openDay(now);
  if (kindness.wroteOn === day) return;
  const friends = peopleOf(actor, SOCIAL_FRIEND);
  const old = town.residents.filter(
    ({ actor: one }) => friends.includes(one) && openDay(EPOCH_MS + tieTo(actor, one)!.since * SECOND) < day,
  );
  const friend = old[Math.floor(chance('letter', actor.id, day) * old.length)];
  if (!friend) return;
  kindness.wroteOn = day;
  const { name } = friend.role;
  write(actor, {
    from: name,
    title: `${name}的来信`,
    text: wordsFor(friend.role, actor, day),
    items: [item(THING.bread)],
  });
}

function wordsFor({ temper, name }: Role, to: Actor, day: number): string {
  const fitting = LINES.filter(({ when, who }) => when === 'letter' && [temper, name, 'any'].includes(who));
  const { text } = fitting[Math.floor(chance('words', to.id, day) * fitting.length)]!;
  return text.replaceAll('{name}', escape(shownName(to)));
}
