import { gameProto } from '#proto';
import { FERRY } from '../../tables/world/scenes';
import type { Actor } from '../accounts/Accounts';
import type { Player } from '../hero/Player';
import { tellEnd, tellUnread } from '../hero/tip';
import { comeHome, depart } from '../world/journeys';
import { actorsOf } from './Login255';
import { gate } from './system';

/** What heroes hear when they are back. */
const farewells = new WeakMap<Actor, string>();

/** The way of a hero into the game and between servers. */
export const default0 = gate(
  0,
  {
    c_heartbeat_2: (client, { tick }) => client.send(gameProto.s_heartbeat_10, { tick }),

    c_actor_login_1(client, { account_id, aid }) {
      const actor = account_id === client.account?.id && actorsOf(client).find(({ id }) => id === aid);
      if (!actor) return client.send(gameProto.s_actor_login_result_1, { result: NO_SUCH_ACTOR });
      if (client.player?.actor === actor) return; // he is in the game
      client.send(gameProto.s_actor_login_result_1);
      client.enter(actor);
    },

    c_apply_loginout_3: (client) => client.leave(),
    c_client_kick_self_5(client) {
      client.leave();
      client.close();
    },
  },
  {
    enter(player) {
      const { world, crossServer } = player.server;
      // Each journey begins anew.
      if (crossServer) {
        comeHome(player.actor);
        crossServer.world.forget(player.actor);
      }
      world.enter(player);
      const word = farewells.get(player.actor);
      farewells.delete(player.actor);
      // Whoever is back in his fight has missed nothing.
      if (word && player.hero.scene!.isLand) tellEnd(player, word);
      tellUnread(player);
    },
    leave(player) {
      // Whoever goes to the other server misses nothing.
      const isOnHisWay = travellers.has(player);
      farewells.set(player.actor, isOnHisWay ? '' : (player.hero.scene?.farewell ?? ''));
      player.server.world.leave(player, player.server.isEnding ? 'ends' : isOnHisWay ? 'travels' : 'lost');
    },
  },
);

const NO_SUCH_ACTOR = 107;

const travellers = new WeakSet<Player>();
/** Sends a hero to the cross server, or from there back home. His client asks to be let go, then connects there. */
export function transfer(player: Player, scene = FERRY): void {
  const { client, server } = player;
  const { crossServer } = server;
  travellers.add(player);
  if (crossServer) depart(player.actor, scene);
  player.send(gameProto.s_start_transmit_5, crossServer ? { addr: client.host, port: crossServer.port } : {});
}
