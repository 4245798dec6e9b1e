/*
 * Requests the guild's log when it loads and shows the list that comes with the event, in the
 * order received.
 */
import { GameEvent, type GuildLogLine } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { Guild11 } from '../../../net/protocol/Guild11';

/** What has happened in the guild, the latest first. */
export class GuildLogView extends PlainView {
  list!: VirtualViewList<GuildLogLine>;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    // Listening starts before the request is sent, so the reply finds its listener. Until then the
    // list is drawn empty.
    this.listen(GameEvent.GUILD_EVENT_LIST_CHANGE, ({ list }) => this.list.ShowData(list));
    this.list.ShowData([]);
    Guild11.sendGetGuildEventList();
  }
}
