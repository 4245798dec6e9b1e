import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident, roleOf, rule, TEMPERS } from '../../residents/cast';
import type { Actor } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { propertyOf } from '../hero/body';
import * as parties from '../hero/parties';
import { chance, shareOf } from '../hero/residents';
import { Comrade } from '../world/Comrade';
import { VILLAGE } from '../world/Scene';
import type { Town } from './Town';
import { wishes } from './wishes';

const SECOND = 1000;
const HALF_HOUR = 1800 * SECOND;
/** Open parties near a player's level, and how far from it they still take somebody. */
const [FEWEST, MOST] = [2, 4];
const SPREAD = 10;
/** What they are about: anything, the open land, dungeons. */
const TARGETS = [0, 0, 2, 1];
/** Chance that somebody has joined them already. */
const PAIRS = 0.6;

/** Letters to residents that somebody has taken in hand. */
const heard = new WeakSet<object>();
/** Whoever was refused is not refused again. */
const refused = new WeakSet<Actor>();

const levelOf = (actor: Actor): number => propertyOf(actor, Prop.CREATURE_LEVEL);
function within(town: Town, name: string): number {
  const [least, most] = rule(name);
  return (least + town.luck() * (most - least)) * SECOND;
}

/** Once a second: residents answer, come along, and go among themselves. */
export function keepCompany(town: Town, now: number): void {
  const { accounts } = town.server;
  parties.partFromLost(accounts);
  for (const party of parties.partiesOf(accounts)) {
    answer(town, party, now);
    accompany(town, party, now);
  }
  goHome(town);
  gather(town, now);
}

function answer(town: Town, party: parties.Party, now: number): void {
  const later = (letter: object, act: () => void): void => {
    if (heard.has(letter)) return;
    heard.add(letter);
    town.soon(now + within(town, 'accept'), act);
  };
  for (const invitation of party.invitations) {
    const { to, by } = invitation;
    if (isResident(to)) later(invitation, () => parties.answerInvitation(to, party.id, agrees(town, to, by)));
  }
  if (isResident(party.leader))
    for (const application of party.applications)
      later(application, () => parties.answerApplications(party, [application.actor.id], true));
  if (!party.isCalling) return;
  party.isCalling = false;
  answerCall(town, party.leader, now);
}

function agrees(town: Town, who: Actor, asker: Actor): boolean {
  const share = TEMPERS.get(roleOf(who.account.name)!.temper)!.party;
  const isYes = refused.has(asker) || town.luck() * 100 < share;
  if (isYes) refused.delete(asker);
  else refused.add(asker);
  return isYes;
}

/** Those who are there and could come, the nearest in level first. */
function freeFor(town: Town, who: Actor): readonly Actor[] {
  const far = (one: Actor): number => Math.abs(levelOf(one) - levelOf(who));
  return town.there
    .map(({ actor }) => actor)
    .filter((actor) => townOf(actor.server) === townOf(who.server) && parties.isFree(actor))
    .sort((a, b) => far(a) - far(b));
}

/** A player has called for company, by a card or in the chat: some come to his party, or one asks him into his own. */
function answerCall(town: Town, who: Actor, now: number): void {
  const [count] = rule('recruits');
  freeFor(town, who)
    .slice(0, count)
    .forEach((one, i) => {
      town.soon(now + within(town, 'recruit'), () => {
        const party = parties.partyOf(who);
        if (party) parties.apply(one, party);
        else if (!i) parties.invite(parties.partyOf(one) ?? parties.found(one)!, who);
      });
    });
}

wishes.set('party', answerCall);

/** They go with a player, and strike with a share of his own attack. */
function accompany(town: Town, party: parties.Party, now: number): void {
  const hero = parties.hostOf(party)?.hero;
  if (!hero?.scene?.isLand) return;
  for (const { actor } of party.members) {
    if (!isResident(actor)) continue;
    const comrade: Comrade = town.comrades.get(actor.id) ?? new Comrade(actor, hero.place(now));
    town.comrades.set(actor.id, comrade);
    if (comrade.leader !== hero) comrade.follow(hero, shareOf(actor), now);
  }
}
/** Who goes with nobody any more isn't left standing in the wild. */
function goHome(town: Town): void {
  for (const one of town.comrades.values()) {
    const party = parties.partyOf(one.actor);
    if (party && parties.hostOf(party)) continue;
    if (one.isFollowing) one.stay();
    if (one.scene?.id === VILLAGE) continue;
    one.scene?.remove(one);
    town.comrades.delete(one.handle);
  }
}

/** Some residents are always on their way together, near the level of everybody who may want to join them. */
function gather(town: Town, now: number): void {
  const players = town.players.map(({ actor }) => actor);
  const own = (): readonly parties.Party[] =>
    [...parties.partiesOf(town.server.accounts)].filter(({ leader }) => isResident(leader));
  for (const party of own()) {
    const isThere = town.there.some(({ actor }) => actor === party.leader);
    if (!isThere || !players.some((player) => parties.fits(party, player))) parties.dissolve(party);
  }
  for (const player of players) {
    if (parties.partyOf(player)) continue;
    const open = own().filter((party) => parties.hasRoom(party) && parties.fits(party, player));
    const wanted = FEWEST + Math.floor(chance('parties', player.id, Math.floor(now / HALF_HOUR)) * (MOST - FEWEST + 1));
    if (open.length >= wanted) continue;
    const [leader, friend] = freeFor(town, player).filter((one) => !parties.partyOf(one));
    if (!leader) continue;
    const levels = [levelOf(leader), levelOf(player)];
    const party = parties.found(leader, {
      ...{ target: TARGETS[open.length % TARGETS.length]!, sub_target: -1, limit: 0 },
      ...{ level_min: Math.max(1, Math.min(...levels) - SPREAD), level_max: Math.max(...levels) + SPREAD },
    });
    if (party && friend && town.luck() < PAIRS) parties.join(friend, party);
  }
}
