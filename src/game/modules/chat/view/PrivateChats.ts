import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { ChatManager } from '../model/ChatManager';
import { type Acquaintance, acquaintanceOf, type Person } from '../model/friends';

/** With whom the player talks in private, side by side. One of them is chosen. */
export class PrivateChats extends BComponent {
  list!: VirtualViewList<Acquaintance>;
  /** Whose words are shown now. */
  chosen: Person | null = null;
  /** `isOther`: until now he talked with somebody else. */
  onChosen: (isOther: boolean) => void = () => {};
  private friends: readonly Acquaintance[] = [];

  protected override onLoad(): void {
    this.list.itemClickEvents = [(_cell, _index, _isSelected, friend) => this.choose(friend?.basic ?? null)];
  }

  /** `wanted` comes before whoever has written, and he before the first. */
  show(wanted?: Acquaintance | null): void {
    this.friends = ChatManager.instance.getChatFriendList().flatMap((aid) => acquaintanceOf(aid) ?? []);
    this.list.ShowData(this.friends);
    const store = ChatManager.instance;
    const friend = wanted ?? acquaintanceOf(store.getFirstUnreadFriendAid()) ?? this.friends[0];
    this.choose(friend?.basic ?? null);
  }

  leave(): void {
    this.chosen = null;
    ChatManager.instance.clearCurOpenFriendChat();
  }

  private choose(person: Person | null): void {
    const isOther = !!this.chosen && this.chosen.aid !== person?.aid;
    this.chosen = person;
    ChatManager.instance.setCurOpenFriendChat(person?.aid);
    const index = this.friends.findIndex(({ basic }) => basic?.aid === person?.aid);
    this.list.ClearAllSelection();
    if (index >= 0) this.list.SetItemSelected(index, true);
    this.onChosen(isOther);
  }
}
