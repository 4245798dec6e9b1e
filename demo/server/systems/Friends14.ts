/*
 * Answers a client's messages about friends, requests and blocked heroes. Most handlers find the
 * other hero by id and leave the change itself to `hero/friends`. Asking and answering then read
 * the relations again, because a list without room shows only in what has not come about. Friends
 * who have this hero on their own list get a fresh record of him when he arrives and when he
 * leaves.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { type Actor, shownName } from '../accounts/Accounts';
import { isBlocked } from '../hero/blocks';
import { answer, befriend, block, forget, hasRoom, part, placeOf, recordOf } from '../hero/friends';
import { onlineIn, summaryOf } from '../hero/heroes';
import type { Player } from '../hero/Player';
import { playerOf, tell } from '../hero/presence';
import { hasAsked, isFriendOf, peopleOf } from '../hero/relations';
import { tip } from '../hero/tip';
import { noteFarewell } from '../hero/whereabouts';
import { befriendPlayers } from '../town/friendship';
import { system } from './system';

export { answer, befriend } from '../hero/friends';

const { SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK } = gameProto.SocialRelation;
const MOST_FOUND = 30;

const find = ({ actor }: Player, aid: number): Actor | null => actor.account.accounts.actorOf(aid);

/** His friends see him come and go. */
function tellFriends({ actor }: Player): void {
  for (const friend of peopleOf(actor, SOCIAL_FRIEND))
    if (playerOf(friend) && isFriendOf(friend, actor))
      tell(friend, gameProto.s_social_list_1, { list: [recordOf(friend, actor)] });
}
/**
 * Keyed by the player object, so a second `arrive` with the same object tells nobody again. Being
 * weak, the set doesn't keep players alive.
 */
const greeted = new WeakSet<Player>();

/**
 * To be called once a friendship has failed for want of room: if this hero still has some, the
 * other's list must be the full one.
 */
const tellFull = (player: Player, other: Actor): void =>
  tip(player, hasRoom(player.actor, SOCIAL_FRIEND) ? `${shownName(other)}的好友已满` : '好友已满，无法添加更多好友');
function ask(player: Player, other: Actor): void {
  const { actor } = player;
  befriend(actor, other);
  // The outcome is read from the relations: they are friends now, or the request is waiting, or
  // the other blocks him. In that last case he hears nothing at all.
  if (isFriendOf(actor, other) || hasAsked(actor, other) || isBlocked(other, actor)) return;
  // The other had asked first, so this was an acceptance and failed for want of room.
  if (hasAsked(other, actor)) tellFull(player, other);
  else tip(player, `${shownName(other)}的好友申请已满，请稍后再试`);
}

/** Friends, requests, and those whom a hero blocks. */
export const friends14 = system(
  14,
  FuncId.Friend,
  {
    c_add_social_1(player, { aid, type }) {
      const other = find(player, aid);
      if (other && type === SOCIAL_FRIEND) ask(player, other);
      if (other && type === SOCIAL_BLANK) block(player.actor, other);
    },

    c_remove_social_2(player, { aid }) {
      const other = find(player, aid);
      if (other) part(player.actor, other);
      else forget(player.actor, aid);
    },

    c_handle_social_3(player, { aid, result }) {
      const { actor } = player;
      // Without an `aid`, or with 0, everyone who asks is answered: with requests from 7 and 9, 0
      // means both and 9 only the second.
      const asking = peopleOf(actor, SOCIAL_APPLY).filter(({ id }) => !aid || id === aid);
      for (const other of asking) answer(actor, other, result);
      // Requests that outlast their answer found no room. One tip is enough, so only the first is
      // named.
      const [left] = asking.filter((other) => hasAsked(other, actor));
      if (!left) return;
      tellFull(player, left);
    },

    c_search_online_actor_by_name_4(player, { name }) {
      const wanted = name.trim().toLowerCase();
      const isMeant = (one: Actor): boolean => one !== player.actor && shownName(one).toLowerCase().includes(wanted);
      // A blank search would be part of every name, so it finds nobody.
      const found = wanted ? onlineIn(player.server.accounts).filter(isMeant).slice(0, MOST_FOUND) : [];
      player.send(gameProto.s_search_result_3, {
        list: found.map((one) => ({ basic: summaryOf(one), sid: placeOf(player.actor, one) })),
      });
    },

    c_friend_list_5(player) {
      const people = [SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK].flatMap((relation) =>
        peopleOf(player.actor, relation),
      );
      player.send(gameProto.s_social_list_1, { list: people.map((other) => recordOf(player.actor, other)) });
    },
  },
  {
    routine: ['c_friend_list_5'],
    arrive(player) {
      if (greeted.has(player)) return;
      greeted.add(player);
      tellFriends(player);
    },
    leave(player) {
      noteFarewell(player.actor);
      tellFriends(player);
    },
    habit: befriendPlayers,
  },
);
