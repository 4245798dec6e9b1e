import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ownNumber } from '../../../../manager/ownNumber';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { cellOf } from '../../../map/road/cellOf';
import { ChannelType, type ChatMessage } from './ChatManager';

/** What the player says to a friend, as he sees it himself: the server doesn't send it back. */
export function ownMessage(text: string): ChatMessage {
  const { roleId, pureName: name, lv, emblemLv, avatarUrl } = App.acModel!;
  const icon = { icon: ownNumber(Prop.Icon), icon_frame: ownNumber(Prop.IconFrame), icon_url: avatarUrl };
  return {
    channel: ChannelType.Friend,
    text,
    basic: { aid: roleId, name, lv, emblemLv, guild: neighbours.GuildManager.getGuildName(), icon },
    srv: AppConfig.raw_srv,
    tick: App.TimeManager.serverTime,
  };
}

/** Where the hero stands. Empty where there is no map. */
export function ownPlace(): string {
  const { curMap } = MapManager;
  const scene = CFG_Scene.getOrNull(curMap?.sceneId ?? 0);
  if (!scene || !curMap?.mainPlayer) return '';
  const { x, y } = cellOf(curMap.mainPlayer.node);
  return `${App.getLan(scene.name)}[${x}, ${y}]`;
}
