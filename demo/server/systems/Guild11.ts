import { gameProto } from '#proto';
import { system } from './system';

/** Guilds: who belongs to them, and what they do together. */
export const guild11 = system(11, { c_guild_list_1: (player) => player.send(gameProto.s_guild_list_1) });
