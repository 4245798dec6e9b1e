import { gameProto } from '#proto';
import type { Player } from './Player';

/** A line that floats up on the player's screen. */
export const tip = (player: Player, str: string): void =>
  player.send(gameProto.s_tipmsg_with_str_2, { type: gameProto.enum_def.TipmsgType.ttFlyTip, str });
