import { gameProto } from '#proto';
import { FERRY } from '../../tables/world/scenes';
import type { Actor } from '../accounts/Accounts';
import type { Player } from '../hero/Player';
import { tellEnd, tellUnread } from '../hero/tip';
import { comeHome, depart } from '../world/journeys';
import type { World } from '../world/World';
import { actorsOf } from './Login255';
import { gate } from './system';

/** What heroes hear when they are back, and the lands that they have left. */
const farewells = new WeakMap<Actor, { readonly world: World; readonly word: string }>();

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
      const farewell = farewells.get(player.actor);
      farewells.delete(player.actor);
      // Whoever is back in his fight has missed nothing, and neither has who goes on to the other server.
      const hasMissed = farewell && (crossServer || farewell.world === world) && player.hero.scene!.isLand;
      if (hasMissed && farewell.word) tellEnd(player, farewell.word);
      tellUnread(player);
    },
    leave(player) {
      const { world, isEnding } = player.server;
      farewells.set(player.actor, { world, word: player.hero.scene?.farewell ?? '' });
      world.leave(player, isEnding ? 'ends' : 'lost');
    },
  },
);

const NO_SUCH_ACTOR = 107;

/** Sends a hero to the cross server, or from there back home. His client asks to be let go, then connects there. */
export function transfer(player: Player, scene = FERRY): void {
  const { client, server } = player;
  const { crossServer } = server;
  if (crossServer) depart(player.actor, scene);
  player.send(gameProto.s_start_transmit_5, crossServer ? { addr: client.host, port: crossServer.port } : {});
}
