/*
 * Turns the requests about parties into calls on the shared party store and sends back the lists
 * that the pages show. Most handlers first look up the player's party, and those that change its
 * goal, its leader or its members by force go on only if he leads it. Lists are filtered, sorted
 * by closeness in level where that matters, and cut to a fixed length. Entering brings the stored
 * party id in line with the store and tells what happened meanwhile; leaving only notes the time.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { isResident } from '../../residents/cast';
import { tasks } from '../../tables/adventure/tasks';
import { rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { isOnline, onlineIn, summaryOf } from '../hero/heroes';
import type { Player } from '../hero/Player';
import * as parties from '../hero/parties';
import { peopleOf } from '../hero/relations';
import { tellEnd, tip } from '../hero/tip';
import { keepCompany } from '../town/fellows';
import { Comrade } from '../world/Comrade';
import { Hero } from '../world/Hero';
import { say } from './Chat7';
import { system } from './system';

const { Channel_Cross, Channel_World } = gameProto.enum_def.ChatMsgType;
const YES = 1;
const TARGETS = 4;
/** Who may choose all levels that there are wants no limit. */
const { limit_min_lv: LOWEST, limit_max_lv: HIGHEST } = rulesIn(tasks, 'CFG_TeamBase');
const LIMITS = [0, 1, 2] as const;
const MOST_LETTERS = 60;
/** What a list shows at most. */
const MOST_PARTIES = 30;
const MOST_PEOPLE = 12;
enum Circle {
  Friends = 1,
  Guild,
  Near,
}

const levelOf = (actor: Actor): number => propertyOf(actor, Prop.CREATURE_LEVEL);

/** His party. With `isLeading`, only if he leads it. */
function partyOf({ actor }: Player, isLeading = false): parties.Party | null {
  const party = parties.partyOf(actor);
  // Null stands both for no party and for one that he doesn't lead, so callers need a single
  // check.
  return party && (!isLeading || party.leader === actor) ? party : null;
}

const isWaiting = (actor: Actor, { applications }: parties.Party): boolean =>
  applications.some((one) => one.actor === actor);

/** Whom a player may ask to come along. */
function peopleIn({ actor, hero, server }: Player, circle: Circle): readonly Actor[] {
  const free = (who: Actor): boolean => who !== actor && parties.isFree(who);
  // Friends are taken from his own relations, not from those online here, and come in no order of
  // level.
  if (circle === Circle.Friends)
    return peopleOf(actor, gameProto.SocialRelation.SOCIAL_FRIEND).filter((who) => isOnline(who) && free(who));
  const all = onlineIn(server.accounts).filter(free);
  if (circle === Circle.Guild) return all.filter((who) => parties.areMates(who, actor));
  // Comrades count like heroes here, by the actor that they stand for; other bodies add nobody.
  const beside = new Set(
    [...hero.scene!.bodies.values()].flatMap((body) =>
      body instanceof Hero ? body.player.actor : body instanceof Comrade ? body.actor : [],
    ),
  );
  // In the wild hardly anybody stands about. Those of his town hear him, too.
  const far = (who: Actor): number => Math.abs(levelOf(who) - levelOf(actor)) - (beside.has(who) ? HIGHEST : 0);
  return all
    .filter((who) => beside.has(who) || townOf(who.server) === townOf(actor.server))
    .sort((a, b) => far(a) - far(b));
}

/** How the chat shows the call of a party. Nothing that somebody writes begins a tag or another field. */
function cardOf({ id, goal, members }: parties.Party, text: string): string {
  const { target, sub_target, level_min, level_max } = goal;
  // Tags are written with angle brackets and fields are parted by commas, so these three become
  // their full-width forms. Each is replaced by one character, so the text stays within the limit
  // after the cut.
  const plain = text.slice(0, MOST_LETTERS).replaceAll('<', '＜').replaceAll('>', '＞').replaceAll(',', '，');
  // The page reads the fields by their place, so their order must stay: id, goal, levels, size,
  // the most that fit. The free text comes last.
  const numbers = [id, target, sub_target, level_min, level_max, members.length, parties.MOST];
  return ['<gr>@@teamInvite', ...numbers, plain].join(',');
}

/** Heroes who go together. */
export const party20 = system(
  20,
  FuncId.Team,
  {
    c_team_create_1: ({ actor }) => void parties.found(actor),

    c_team_invate_2(player, { aid }) {
      const party = partyOf(player);
      const who = player.server.accounts.actorOf(aid);
      if (party && who) parties.invite(party, who, player.actor);
    },
    c_team_invate_result_13: ({ actor }, { id, aid, agree }) => parties.answerInvitation(actor, id, agree === YES, aid),

    c_team_apply_3(player, { id: ids }) {
      const { actor, server } = player;
      // At most 30 ids are looked at, and those without a party drop out.
      const found = ids.slice(0, MOST_PARTIES).flatMap((id) => parties.partyWith(server.accounts, id) ?? []);
      const answers = found.map((party) => parties.apply(actor, party));
      // Every party found has been asked by now. One that accepts the application is enough, and
      // the tip comes only if none did.
      if (!answers.includes(true)) return tip(player, '这些队伍现在不能加入');
      // Gathered anew from all parties, so applications from earlier requests that still wait are
      // in it too.
      const list = [...parties.partiesOf(server.accounts)]
        .filter((party) => isWaiting(actor, party))
        .map(({ id }) => id);
      player.send(gameProto.s_team_apply_list_12, { list });
    },
    c_team_apply_result_12(player, { aid, agree }) {
      const party = partyOf(player, true);
      if (party) parties.answerApplications(party, aid, agree === YES);
    },

    c_team_setting_9(player, { target, sub_target, level_min, level_max, limit }) {
      const party = partyOf(player, true);
      if (!party || level_min > level_max) return;
      // A range that covers all levels is stored as 0 and 0, which means no limit. A narrower one
      // keeps its numbers, with the lower end no less than 0.
      const isForAll = level_min <= LOWEST && level_max >= HIGHEST;
      // Numbers from the page are brought into range: a target of 7 becomes 4, a sub_target of -5
      // becomes -1, and an unknown limit becomes 0.
      parties.setGoal(party, {
        ...{ target: Math.min(TARGETS, Math.max(0, target)), sub_target: Math.max(-1, sub_target) },
        ...(isForAll ? { level_min: 0, level_max: 0 } : { level_min: Math.max(0, level_min), level_max }),
        limit: LIMITS.find((one) => one === limit) ?? 0,
      });
    },
    c_team_leader_change_7(player, { aid }) {
      const party = partyOf(player, true);
      // Looked for among the members only, so an outsider's id changes nothing.
      const next = party?.members.find(({ actor }) => actor.id === aid)?.actor;
      if (!party || !next) return;
      // He would only give it back: residents go where a player leads them.
      if (isResident(next)) tip(player, '对方摆摆手：“你带路，我跟着。”');
      else parties.lead(party, next);
    },
    c_team_remove_4(player, { aid }) {
      const party = partyOf(player, true);
      const who = party?.members.find(({ actor }) => actor.id === aid)?.actor;
      // The leader can't expel himself; he goes by the request to leave.
      if (party && who && who !== player.actor) parties.expel(party, who);
    },
    c_team_left_5(player) {
      const party = partyOf(player);
      if (party) parties.leave(party, player.actor);
    },

    c_team_refresh_actor_10(player) {
      const party = partyOf(player);
      if (party) parties.tellMembers(party, player.actor);
    },
    c_team_update_hp_11(player) {
      // Done before the party is looked up, so that the answer rests on the parties as they are
      // afterwards.
      parties.partFromLost(player.server.accounts);
      const party = partyOf(player);
      if (party) parties.tellHealth(party, player.actor);
    },

    c_team_get_team_list_15(player) {
      const { actor, server } = player;
      parties.partFromLost(server.accounts);
      // Full parties, his own, and those whose leader is away aren't offered. The filter makes a
      // new array, so sorting it below doesn't touch the store.
      const open = [...parties.partiesOf(server.accounts)].filter(
        (party) => parties.hasRoom(party) && party !== partyOf(player) && isOnline(party.leader),
      );
      // The leader's level stands for the whole party.
      const far = ({ leader }: parties.Party): number => Math.abs(levelOf(leader) - levelOf(actor));
      const list = open
        .sort((a, b) => far(a) - far(b))
        .slice(0, MOST_PARTIES)
        .map((party) => ({
          ...{ id: party.id, aid: party.leader.id, ...party.goal },
          apply: Number(isWaiting(actor, party)),
          list: party.members.map((member) => summaryOf(member.actor)),
        }));
      player.send(gameProto.s_team_basic_info_list_6, { list });
    },
    c_team_get_actor_list_14(player, { type }) {
      // Any type other than friends or guild gets the people nearby. The cut comes after the
      // sorting, so the closest stay.
      const list = peopleIn(player, type).slice(0, MOST_PEOPLE).map(summaryOf);
      player.send(gameProto.s_team_actor_list_8, { type, list });
    },

    c_team_chat_invate_8(player, { msg }) {
      const party = partyOf(player);
      const channel = player.server.crossServer ? Channel_World : Channel_Cross;
      // The store decides first whether the party may call now; only then is the card said in the
      // chat.
      if (party && parties.call(party, player.actor)) say(player.actor, channel, cardOf(party, msg));
    },
  },
  {
    routine: ['c_team_refresh_actor_10', 'c_team_update_hp_11'],
    enter(player) {
      const { actor, hero, server } = player;
      parties.partFromLost(server.accounts);
      const party = parties.partyOf(actor);
      const id = party?.id ?? 0;
      // Read before the change below, since the old id tells whether he had a party when he was
      // last here. 0 means none.
      const before = propertyOf(actor, Prop.TeamId);
      if (before !== id) hero.change({ [Prop.TeamId]: id });
      // Nobody took him out of it: the server was started anew.
      if (before && !party) tellEnd(player, '服务器重启过，队伍已解散，可以重新组队');
      // Deleting answers whether he was listed, so each of these two messages comes once.
      if (parties.expelled.delete(actor)) tellEnd(player, '你离线期间被请出了队伍');
      if (parties.lost.delete(actor)) tellEnd(player, '你离开太久，队伍没有等到你，可以重新组队');
      // Without a party only invitations matter; all that follows needs one.
      if (!party) return parties.tellInvitations(actor);
      // 0 marks him as present again, in place of the time noted when he left.
      parties.mark(party, actor, 0);
      parties.tellSearch(party, actor);
      parties.introduce(party, actor);
      if (party.leader === actor) parties.tellApplications(party);
    },
    leave({ actor }) {
      // He stays a member while away. The time noted here is when his absence began.
      const party = parties.partyOf(actor);
      if (party) parties.mark(party, actor, serverSeconds());
    },
    habit: keepCompany,
  },
);
