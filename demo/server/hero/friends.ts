import { type Fields, gameProto } from '#proto';
import { GLOBALS } from '../../tables/core/constants';
import { LANDS } from '../../tables/world/scenes';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { isBlocked } from './blocks';
import { isOnline, summaryOf } from './heroes';
import { playerOf, tell } from './presence';
import { hasAsked, isFriendOf, peopleOf, tiesOf, tieTo } from './relations';
import { tipTo } from './tip';
import { awaySince, sceneOf } from './whereabouts';

type Relation = gameProto.SocialRelation;
const { SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK } = gameProto.SocialRelation;
/** Friends, requests that wait, and blocked heroes: so many of each. */
const MOST = GLOBALS.max_friend;

export const hasRoom = (actor: Actor, relation: Relation): boolean => peopleOf(actor, relation).length < MOST;

export const placeOf = (reader: Actor, other: Actor): number => {
  const player = playerOf(reader);
  return sceneOf(other, [player?.hero.scene, player?.server.world.scene(LANDS.village, reader)]);
};
export const recordOf = (reader: Actor, other: Actor): Fields<gameProto.s_social_list_1.social_info> => ({
  basic: summaryOf(other),
  social: tieTo(reader, other)!.relation,
  offline_time: isOnline(other) ? 0 : awaySince(other),
  sid: placeOf(reader, other),
});

function tie(actor: Actor, other: Actor, relation: Relation): void {
  const { ties } = tiesOf(actor);
  // Else whoever comes again and again as somebody new would fill his book.
  for (const id of ties.keys()) if (actor.account.accounts.isDeleted(id)) ties.delete(id);
  ties.delete(other.id); // the latest stands last
  ties.set(other.id, { relation, since: serverSeconds() });
  tell(actor, gameProto.s_social_list_1, { list: [recordOf(actor, other)] });
}
export function forget(actor: Actor, aid: number): void {
  tiesOf(actor).ties.delete(aid);
  tell(actor, gameProto.s_remove_social_2, { aid });
}

/** He asks for somebody's friendship. If the other one has asked before, they are friends now. */
export function befriend(from: Actor, to: Actor): void {
  if (from === to || isFriendOf(from, to) || isBlocked(to, from) || hasAsked(from, to)) return;
  if (hasAsked(to, from)) return answer(from, to, true);
  if (!hasRoom(to, SOCIAL_APPLY)) return;
  tie(to, from, SOCIAL_APPLY);
  save(to);
}

/** `from` has asked. As long as either of them has no room for another friend, a yes changes nothing. */
export function answer(to: Actor, from: Actor, isYes: boolean): void {
  if (!hasAsked(from, to)) return;
  if (!isYes) forget(to, from.id);
  else if (hasRoom(to, SOCIAL_FRIEND) && hasRoom(from, SOCIAL_FRIEND)) {
    tie(to, from, SOCIAL_FRIEND);
    tie(from, to, SOCIAL_FRIEND);
    tipTo(from, `${shownName(to)}和你成为了好友`);
  }
  save(to, from);
}

/** He hears nothing of somebody any more. The other one isn't told: he only gets no answers. */
export function block(from: Actor, to: Actor): void {
  if (from === to || isBlocked(from, to) || !hasRoom(from, SOCIAL_BLANK)) return;
  tie(from, to, SOCIAL_BLANK);
  if (hasAsked(from, to)) forget(to, from.id);
  save(from, to);
}

/** They are friends no longer, or he doesn't block him any more. */
export function part(from: Actor, to: Actor): void {
  if (isFriendOf(to, from)) forget(to, from.id);
  forget(from, to.id);
  save(from, to);
}
