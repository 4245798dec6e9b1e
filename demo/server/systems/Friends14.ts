import { gameProto } from '#proto';
import { system } from './system';

/** Friends, requests, and those whom a hero blocks. */
export const friends14 = system(14, { c_friend_list_5: (player) => player.send(gameProto.s_social_list_1) });
