import { gameProto } from '#proto';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Client, GameServer } from '../above';
import { type Account, isOfficial } from '../accounts/Accounts';
import { openServer } from '../accounts/homeServers';
import { journeyOf } from '../world/journeys';
import { gate } from './system';

/** The numbers behind the client's explanations. */
enum Refusal {
  BadName = 1,
  TooMany = 12,
  NotLoggedIn = 102,
  HasActorAlready = 105,
  WrongServer = 113,
}

const NAMES = ['提灯的', '守夜的', '渡河的', '听雨的', '追萤火的', '迷路的'];
const WHO = ['旅人', '灯匠', '信使', '猎手', '歌者', '学徒'];

const pick = (list: readonly string[]): string => list[Math.floor(Math.random() * list.length)]!;

/** An account comes with the token that the back end gave it, and finds its heroes on the chosen server. */
export const login255 = gate(255, {
  c_check_password_1(client, { name, pwd, select_srv }) {
    const account = client.server.accounts.check(name, pwd);
    const isKnown = client.server.crossServer || (account && heroesOf(client.server, account, select_srv).length);
    if (!account || !isKnown || !openServer(select_srv)) {
      client.send(gameProto.s_login_result_1, { code: account ? Refusal.WrongServer : Refusal.NotLoggedIn });
      return kick(client);
    }
    const other = account.client;
    if (other && other !== client) {
      other.send(gameProto.s_actor_be_kicked_8);
      other.leave();
      other.close();
    }
    if (client.account && client.account !== account) client.account.client = null;
    client.leave();
    client.account = account;
    client.homeServer = select_srv;
    account.client = client;
    account.servers = [select_srv, ...account.servers.filter((index) => index !== select_srv)];
    client.send(gameProto.s_login_result_1);
    sendActors(client);
  },

  c_get_actor_list_3: sendActors,

  c_create_actor_4(client, { name, sex, job, icon, token }) {
    const { account, homeServer } = client;
    const refuse = (result: Refusal): void => client.send(gameProto.s_create_actor_result_3, { result });
    if (!account || token !== account.token) return refuse(Refusal.NotLoggedIn);
    // Wherever he is: at home, on the other server, or on the way.
    if (account.actors.some(({ server }) => server === homeServer)) return refuse(Refusal.HasActorAlready);
    if (!/^[\p{L}\p{N}_]{1,12}$/u.test(name) || isOfficial(name)) return refuse(Refusal.BadName);
    if (!client.server.accounts.newcomers.add(client.address)) {
      refuse(Refusal.TooMany);
      return kick(client); // his page would wait for the hero for ever
    }
    client.server.accounts.createActor(account, homeServer, { name, sex, job, icon });
    client.send(gameProto.s_create_actor_result_3);
  },

  c_delete_actor_5(client, { aid }) {
    const actor = actorsOf(client).find(({ id }) => id === aid);
    if (!actor || client.player) return;
    client.server.accounts.deleteActor(actor);
    client.send(gameProto.s_delete_actor_result_4);
  },

  c_get_rand_name_6: (client) => client.send(gameProto.s_rand_name_result_5, { name: pick(NAMES) + pick(WHO) }),
});

/** Throws a player out. He has to log in anew. */
export function kick(client: Client): void {
  client.send(gameProto.s_server_kick_10);
  client.leave();
  client.close();
}

/** The heroes of the account on the chosen server. */
export const actorsOf = ({ server, account, homeServer }: Client) =>
  account ? heroesOf(server, account, homeServer) : [];

/** The cross server knows only those who were sent there. */
const heroesOf = ({ crossServer }: GameServer, { actors }: Account, homeServer: number) =>
  actors.filter((actor) => actor.server === homeServer && (crossServer || journeyOf(actor).isAway));

function sendActors(client: Client): void {
  const { account } = client;
  if (!account) return;
  const actors = actorsOf(client);
  client.send(gameProto.s_actor_list_2, {
    account_id: account.id,
    actor_cnt: actors.length,
    actors: actors.map(({ id, name, sex, job, properties }) => ({
      actor_id: id,
      name,
      sex,
      job,
      level: properties.get(CFG_PropId_Const.CREATURE_LEVEL),
      battle: properties.get(CFG_PropId_Const.CurBattle),
    })),
  });
}
