import { gameProto } from '#proto';
import { system } from './system';

export const arena101 = system(101, {
  c_arena_info_1: (player) => player.send(gameProto.s_arena_init_1),
  c_arena_pk_list_2: (player) => player.send(gameProto.s_arena_select_list_2),
});
