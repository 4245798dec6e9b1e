/*
 * Draws the rows of the friends window and carries out what their buttons ask for. Most clicks end
 * in a message to the server, and the row itself doesn't touch the lists: it changes when the
 * server's answer has reached FriendManager and the page draws again. Inviting and talking go
 * through the shared functions for company, which tell the row whether the window should close.
 */
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Friend14 } from '../../../net/protocol/Friend14';
import type { PersonRow } from '../../commonComp/heroes/PersonRow';
import { inviteToParty, talkTo } from '../model/company';
import {
  FriendManager,
  mostFriends,
  type SearchResult,
  type SocialRecord,
  SocialRelation,
} from '../model/FriendManager';

type Found = SearchResult['list'][number];

/** Also if the tables don't know where he is. */
const nameOf = (scene: number): string => CFG_Scene.getOrNull(scene)?.name ?? '';

/** False, and a tip, once there is no room for another one. */
export function canAccept(): boolean {
  // The limit itself is already full: with a limit of 50, 49 friends leave room and 50 don't.
  const hasRoom = FriendManager.instance.getFriendList().length < mostFriends();
  if (!hasRoom) App.showTip('好友已满，无法添加更多好友');
  return hasRoom;
}

/** Somebody with whom the player has to do, and where he is. */
abstract class SocialRow extends ItemBase<SocialRecord> {
  person!: PersonRow;

  protected get aid(): number {
    // Without a record this is 0, for which FriendManager finds nobody.
    return this.mData?.basic?.aid ?? 0;
  }

  override UpdateItem(record: SocialRecord, index = 0): void {
    super.UpdateItem(record, index);
    const { basic, offline_time, sid } = record;
    // An offline_time of 0 means that he is there now. The sid is looked up as the id of a scene,
    // to name the place.
    this.person.show(basic!, offline_time <= 0, nameOf(sid));
  }
}

export class FriendRow extends SocialRow {
  teamBtn!: UIButton;
  chatBtn!: UIButton;

  protected override onLoad(): void {
    this.teamBtn.setOnClick(this.invite, this);
    this.chatBtn.setOnClick(this.talk, this);
  }

  private invite(): void {
    // The window closes only if a party had to be founded. With a party already there it stays
    // open, so that more friends can be invited.
    inviteToParty(this.aid, (isNewParty) => isNewParty && App.ViewManager.closeByUri(ViewId.FRIEND_MAIN_VIEW));
  }
  private talk(): void {
    // If the talk can't begin, the window stays.
    if (talkTo(this.aid)) App.ViewManager.closeByUri(ViewId.FRIEND_MAIN_VIEW);
  }
}

/** Somebody who asks for friendship. */
export class ApplyRow extends SocialRow {
  yesBtn!: UIButton;
  noBtn!: UIButton;

  protected override onLoad(): void {
    // The aid is read at the click and not when the row is loaded, so the answer goes to whomever
    // the row shows by then.
    const answer = (isYes: boolean): void => Friend14.sendHandleSocial(this.aid, isYes);
    // Only a yes needs room in the friend list; a no is sent in any case.
    this.yesBtn.setOnClick(() => canAccept() && answer(true), this);
    this.noBtn.setOnClick(() => answer(false), this);
  }
}

export class BlackRow extends SocialRow {
  freeBtn!: UIButton;

  protected override onLoad(): void {
    // Blocked people are a social list like the others, so taking somebody off it is the same
    // request as any removal.
    this.freeBtn.setOnClick(() => Friend14.sendRemoveSocial(this.aid), this);
  }
}

/** Somebody whom a search has found. */
export interface Stranger extends Found {
  readonly isAsked: boolean;
}
export class StrangerRow extends ItemBase<Stranger> {
  person!: PersonRow;
  addBtn!: UIButton;
  addLab!: Label;

  protected override onLoad(): void {
    this.addBtn.setOnClick(this.add, this);
  }

  override UpdateItem(stranger: Stranger, index = 0): void {
    super.UpdateItem(stranger, index);
    const { basic, sid } = stranger;
    // Once he has become a friend the mark no longer counts: the button loses its grey, and a
    // click gives the tip that he is a friend already.
    const isAsked = stranger.isAsked && !FriendManager.instance.isFriend(basic!.aid);
    this.person.show(basic!, true, nameOf(sid));
    this.addLab.string = isAsked ? '已申请' : '添加';
    this.addBtn.setGrayEffect(isAsked);
  }

  private add(): void {
    const { basic, isAsked } = this.mData!;
    // The button can be clicked even when it is grey, so both cases are checked again here,
    // friendship first.
    if (FriendManager.instance.isFriend(basic!.aid)) return App.showTip('该玩家已经是好友');
    if (isAsked) return App.showTip('已申请');
    Friend14.sendAddSocial(basic!.aid, SocialRelation.SOCIAL_FRIEND);
    // Sent at once, without waiting for the server. The search page hears it, marks the aid and
    // hands out new rows, so that a second click ends at the tip above.
    App.EventManager.emit(GameEvent.FRIEND_APPLY_SUCCESS, basic!.aid);
    App.showTip('添加好友申请已发送');
  }
}
