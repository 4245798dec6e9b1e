/*
 * Shows a friend with head, name and red dot, and can take him off the list. The red dot is read
 * from `ChatManager` when the cell is filled and again when that friend's unread state changes.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { ChatManager } from '../model/ChatManager';
import { type Acquaintance, isAway } from '../model/friends';

/** Somebody with whom the player talks in private. */
export class FriendChatItem extends ItemBase<Acquaintance> {
  headItem!: HeadItem;
  nameLab!: Label;
  closeBtn!: UIButton;
  red!: Node;

  protected override onLoad(): void {
    this.closeBtn.setOnClick(this.remove, this);
    // The comparison is made when the event comes, so it fits whoever the cell shows by then.
    this.listen(GameEvent.FRIEND_CHAT_UNREAD_CHANGE, (aid) => aid === this.mData?.basic?.aid && this.updateRed());
  }

  override UpdateItem(friend: Acquaintance, index = 0): void {
    super.UpdateItem(friend, index);
    this.headItem.setInfo(friend.basic, false, false);
    this.headItem.setHeadGray(isAway(friend));
    this.nameLab.string = friend.basic?.name ?? '';
    this.updateRed();
  }

  private updateRed(): void {
    this.red.active = ChatManager.instance.hasFriendUnread(this.mData?.basic?.aid ?? 0);
  }

  private remove(): void {
    const friend = this.mData;
    if (!friend?.basic) return;
    // Deleted before the event goes out, so that listeners who show the list anew find him gone.
    ChatManager.instance.deleteChatFriendId(friend.basic.aid);
    App.EventManager.emitEvent(GameEvent.DELETE_FRIEND_PRIVITE_CHAT, friend);
  }
}
