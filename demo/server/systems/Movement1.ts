import { gameProto } from '#proto';
import { ALWAYS, system } from './system';
import { passBy } from './Task8';

/** The player walks by himself and tells each line; others walk the same lines on the pages of those who see them. */
export const movement1 = system(1, ALWAYS, {
  c_actor_move_1(player, { cur_x, cur_y, dest_x, dest_y }) {
    const { hero, server } = player;
    const [from, to] = [
      { x: cur_x, y: cur_y },
      { x: dest_x, y: dest_y },
    ];
    if (hero.step(from, to, server.world.clock())) return passBy(player, from, to);
    const { x, y } = hero.lastEnd;
    player.send(gameProto.s_actor_move_fail_5, { x: dest_x, y: dest_y, srv_x: x, srv_y: y });
  },

  /** Others see him look along his lines. One without length, where he comes to rest, has no direction. */
  c_actor_set_dir_2() {},
});
