import { gameProto } from '#proto';
import type { RewardList } from '../../../src/config/struct/cells';
import type { Player } from './Player';

const { ttFlyTip, ttChatWindow } = gameProto.enum_def.TipmsgType;
/** Somebody who has just come sees something after so long. */
const SETTLED_MS = 5000;

/** A line that floats up on the player's screen. */
export const tip = (player: Player, str: string): void =>
  player.send(gameProto.s_tipmsg_with_str_2, { type: ttFlyTip, str });

/** What has ended without him, and what it has brought: once he is there and can read it. The line stays in his chat. */
export function tellEnd(player: Player, str: string, awards: RewardList = []): void {
  const { world } = player.server;
  world.later(world.clock() + SETTLED_MS, () => {
    if (awards.length) player.send(gameProto.s_common_show_awards_7, { awards: [...awards] });
    player.send(gameProto.s_tipmsg_with_str_2, { type: ttFlyTip | ttChatWindow, str });
  });
}
