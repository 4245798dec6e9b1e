import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import type { Markup } from '../../../engine/parts/markup';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { requests } from '../../net/protocol/request';

const { ttFlyTip, ttPlatform, ttScreenCenter } = gameProto.enum_def.TipmsgType;

/** What the server says in its own words: as a tip, and as a line that runs through the picture. */
export const receiveTips = (): Receivers<7> => ({
  s_tipmsg_with_str_2({ type, str }) {
    // A tip that shows nowhere names a request that was refused.
    if (!type) requests.refuse(str);
    if (type & ttFlyTip) App.showTip(str as Markup);
    for (const place of [ttPlatform, ttScreenCenter])
      if (type & place) App.EventManager.emitEvent(GameEvent.CHAT_MSG_BROADCAST, place, str);
  },
});
