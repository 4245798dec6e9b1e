import { gameProto } from '#proto';
import { system } from './system';

export const spark104 = system(104, {
  c_spark_expedition_1(player) {
    player.send(gameProto.s_spark_exp_actor_data_12);
    player.send(gameProto.s_spark_expedition_init_2);
  },
});
