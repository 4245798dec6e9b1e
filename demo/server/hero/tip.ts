import { gameProto } from '#proto';
import type { RewardList } from '../../../src/config/struct/cells';
import { escape } from '../../../src/engine/parts/markup';
import type { Actor } from '../accounts/Accounts';
import type { Player } from './Player';
import { playerOf, tell } from './presence';

const { ttFlyTip, ttChatWindow } = gameProto.enum_def.TipmsgType;
/** Somebody who has just come sees something after so long. */
const SETTLED_MS = 5000;

/** A line that floats up on the player's screen, letter by letter: it may hold names. */
export const tip = (player: Player, text: string): void =>
  player.send(gameProto.s_tipmsg_with_str_2, { type: ttFlyTip, str: escape(text) });

/** For somebody who may not be there. */
export const tipTo = (actor: Actor, text: string): void =>
  tell(actor, gameProto.s_tipmsg_with_str_2, { type: ttFlyTip, str: escape(text) });

/** For whoever still throws, draws or buys when the last day has gone. */
export const tellOver = (player: Player): void => tip(player, '活动已结束');

/** For whoever was gone again before he could read it. */
const unread = new WeakMap<Actor, readonly (readonly [text: string, awards: RewardList])[]>();
export function tellUnread(player: Player): void {
  const missed = unread.get(player.actor) ?? [];
  unread.delete(player.actor);
  for (const word of missed) tellEnd(player, ...word);
}

/** Whoever comes and goes all the time hears only of so much. */
const MOST_WORDS = 10;
const words = new WeakMap<Actor, number>();

/** What has ended without him, and what it has brought: once he is there and can read it. The line stays in his chat. */
export function tellEnd(player: Player, text: string, awards: RewardList = []): void {
  const { actor } = player;
  const { world } = player.server;
  const waiting = words.get(actor) ?? 0;
  if (waiting >= MOST_WORDS) return;
  words.set(actor, waiting + 1);
  world.later(world.clock() + SETTLED_MS, () => {
    words.set(actor, words.get(actor)! - 1);
    const now = playerOf(actor);
    if (!now) return void unread.set(actor, [...(unread.get(actor) ?? []), [text, awards]]);
    if (now !== player) return tellEnd(now, text, awards);
    if (awards.length) player.send(gameProto.s_common_show_awards_7, { awards: [...awards] });
    player.send(gameProto.s_tipmsg_with_str_2, { type: ttFlyTip | ttChatWindow, str: escape(text) });
  });
}
