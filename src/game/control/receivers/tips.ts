import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import type { Markup } from '../../../engine/parts/markup';
import { neighbours } from '../../../neighbours';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { requests } from '../../net/protocol/request';

const { ttFlyTip, ttChatWindow, ttPlatform, ttScreenCenter } = gameProto.enum_def.TipmsgType;

/** Says something wherever the mask names a place: as a tip, in the chat, and in the lines that run through the picture. */
export function say(text: Markup, places: number): void {
  if (places & ttFlyTip) App.showTip(text);
  if (places & ttChatWindow) neighbours.ChatManager.addSystemLine(text);
  for (const place of [ttPlatform, ttScreenCenter])
    if (places & place) App.EventManager.emitEvent(GameEvent.CHAT_MSG_BROADCAST, place, text);
}

/** What the server says in its own words. */
export const receiveTips = (): Receivers<7> => ({
  s_tipmsg_with_str_2({ type, str }) {
    // A tip that shows nowhere names a request that was refused.
    if (!type) requests.refuse(str);
    else say(str as Markup, type);
  },
});
