import { gameProto } from '#proto';
import { type Actor, keep } from '../accounts/Accounts';

type Relation = gameProto.SocialRelation;
const { SOCIAL_APPLY, SOCIAL_FRIEND } = gameProto.SocialRelation;

interface Tie {
  readonly relation: Relation;
  /** In the server's seconds. */
  readonly since: number;
}

/** What others are to a hero, by their numbers: who asks for his friendship, friends, and those whom he blocks. */
export const tiesOf = keep('relations', () => ({ ties: new Map<number, Tie>() }));

export const tieTo = (actor: Actor, other: Actor): Tie | undefined => tiesOf(actor).ties.get(other.id);
export const isFriendOf = (actor: Actor, other: Actor): boolean => tieTo(actor, other)?.relation === SOCIAL_FRIEND;
export const hasAsked = (from: Actor, to: Actor): boolean => tieTo(to, from)?.relation === SOCIAL_APPLY;

/** Those who still exist. Whoever asked first stands first. */
export function peopleOf(actor: Actor, relation: Relation): Actor[] {
  const { accounts } = actor.account;
  return [...tiesOf(actor).ties].flatMap(([id, tie]) =>
    tie.relation === relation ? (accounts.actorOf(id) ?? []) : [],
  );
}
