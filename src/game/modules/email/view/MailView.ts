/*
 * Shows the letter box: the sorted list on one side, the chosen letter with its gifts on the
 * other. A tap becomes a READ_MAIL event, whose handler marks the letter as read and draws it.
 * Taking and deleting only send requests; the view changes when MailManager reports the result by
 * an event. Deletion builds the list anew, while taken gifts redraw just the rows concerned. The
 * list and the chosen letter share their records with MailManager, so a changed state is visible
 * here without copying.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Mail13 } from '../../../net/protocol/Mail13';
import { TimerUtil } from '../../../utils/TimerUtil';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showReward } from '../../commonComp/rewards/showReward';
import { type Mail, MailManager, MailState } from '../model/MailManager';
import { FROM, leftText } from './MailItem';

const mails = MailManager.instance;

const itemsOf = ({ items }: Mail): VoItemData[] => GlobalFunc.parseItems(items).filter((item) => item !== null);
/**
 * Decided by state and not by items alone, since a taken letter keeps its items for display.
 */
const hasGift = ({ state, items }: Mail): boolean => state !== MailState.GETITEM && items.length > 0;
/**
 * Must have been opened too: an unread letter without gifts isn't done, so it survives the delete
 * button.
 */
const isDone = (mail: Mail): boolean => mail.state !== MailState.UNREAD && !hasGift(mail);
/** Money needs no room. */
const fits = (mail: Mail): boolean =>
  !BagManager.instance.checkBagIsFull(itemsOf({ ...mail, items: mail.items.filter(({ id }) => id > 0) }));

/** The letter box: the letters, and the one that the player reads, with what came in it. */
export class MailView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;

  mailList!: VirtualViewList<Mail>;
  maxNum!: Label;
  btnDelete!: UIButton;
  btnAll!: UIButton;
  allRed!: Node;
  btnGet!: UIButton;
  redPoint!: Node;
  hasGet!: Node;
  /** An envelope, while no letter is chosen; the words are for an empty box. */
  emptyNode!: Node;
  emptyWords!: Node;
  contentNode!: Node;
  title!: Label;
  from!: Label;
  sendTime!: Label;
  leftTime!: Label;
  descNode!: Node;
  txt_desc!: RichTextEx;
  rewardNode!: Node;
  reward_desc!: RichTextEx;
  rewards!: VirtualViewList<VoItemData>;

  private list: readonly Mail[] = [];
  /** What the player reads. */
  private chosen: Mail | null = null;

  protected override start(): void {
    this.btnDelete.setOnClick(this.deleteRead, this);
    this.btnAll.setOnClick(this.takeAll, this);
    this.btnGet.setOnClick(this.take, this);
    this.rewards.SetCallbacks({ onItemUpdate: showReward });
    this.mailList.itemClickEvents.push((_cell, index) =>
      App.EventManager.emit(GameEvent.READ_MAIL, index, this.list[index]!),
    );
    // Reading goes through the event even for taps in this list, so that other code can open a
    // letter in the same way.
    this.listen(GameEvent.READ_MAIL, this.read);
    this.listen(GameEvent.UPDATE_MAIL_REWARD, this.refresh);
    // The event can come with keys, from MailManager, or without, from the mail feature's own
    // handler. Without keys the choice stays and the list is only built again.
    this.listen(GameEvent.MAIL_DEL, (keys) => {
      if (this.chosen && keys?.includes(this.chosen._series)) this.chosen = null;
      this.updateView();
    });
    this.updateView();
  }

  /** The letters in their order. */
  private updateView(): void {
    // Sorting happens here and not in refresh, so rows don't jump away while the player takes
    // gifts.
    this.list = mails.getSortMailList();
    this.maxNum.string = `容量：${this.list.length}/${Number(CFGGlobalDefine.getByKey('max_mail')) || 0}`;
    this.mailList.ShowData(this.list, { of: this });
    this.mailList.ClearAllSelection();
    this.showChosen();
  }

  /** Letters that were emptied keep their place until the list is made anew. */
  private refresh(keys: readonly string[]): void {
    // The records have already been changed by MailManager, so redrawing the cell is enough. The
    // chosen row is selected again after its redraw.
    this.list.forEach((mail, index) => {
      if (!keys.includes(mail._series)) return;
      this.mailList.UpdateItemAt(index);
      if (mail === this.chosen) this.mailList.SetItemSelected(index, true);
    });
    this.showChosen();
  }

  private read(index: number, mail: Mail): void {
    this.chosen = mail;
    this.mailList.SetItemSelected(index, true);
    // The state is changed by readMail at once, without an answer from the server. The row must
    // therefore be redrawn after that call, or it would still show a closed letter.
    if (mail.state === MailState.UNREAD) {
      mails.readMail(mail._series);
      this.mailList.UpdateItemAt(index);
      App.EventManager.emit(GameEvent.UPDATE_MAIL_RED_RED);
    }
    this.showChosen();
  }

  private showChosen(): void {
    const { chosen: mail } = this;
    // Looks at the whole box and not at the chosen letter, so it is set before the early return
    // below.
    this.allRed.active = mails.allMailRewadRed();
    this.emptyNode.active = !mail;
    this.emptyWords.active = !this.list.length;
    this.contentNode.active = !!mail;
    const canTake = !!mail && hasGift(mail);
    this.btnGet.node.active = this.redPoint.active = canTake;
    // Tells of gifts that were there and are taken; a letter that never had any shows neither this
    // nor the button.
    this.hasGet.active = !!mail?.items.length && !canTake;
    if (!mail) return;
    const hasItems = mail.items.length > 0;
    this.rewardNode.active = hasItems;
    this.descNode.active = !hasItems;
    // Two layouts hold the text, one with room for gifts and one without. Only the visible one is
    // filled.
    (hasItems ? this.reward_desc : this.txt_desc).string = mail.content;
    this.title.string = mail.title;
    this.from.string = FROM;
    this.sendTime.string = TimerUtil.dateFormat('yyyy-MM-dd hh:mm', App.TimeManager.getDateTimeMS(mail.create_time));
    this.leftTime.string = leftText(mail);
    this.rewards.ShowData(itemsOf(mail), { of: mail });
  }

  // What the player does

  private take(): void {
    const { chosen: mail } = this;
    // Also reached with no letter chosen, which gives the same tip as a letter already emptied.
    if (mail && hasGift(mail)) this.fetch([mail]);
    else App.showTip('该邮件附件已领取');
  }
  private takeAll(): void {
    const full = this.list.filter(hasGift);
    if (full.length) this.fetch(full);
    else App.showTip('暂无附件可领取');
  }
  private fetch(full: readonly Mail[]): void {
    // All or nothing: each letter is tested by itself, and a single one whose items don't fit
    // stops the request for all of them.
    if (full.every(fits)) Mail13.sendGetMailItems(full.map(({ _series }) => _series));
    else App.showTip('背包不足!');
  }

  private deleteRead(): void {
    // Works on the list as shown. Nothing is removed here; the rows go when the server's deletion
    // message comes back.
    const done = this.list.filter(isDone);
    if (done.length) Mail13.sendDelMail(done.map(({ _series }) => _series));
    else App.showTip('暂无邮件可删除');
  }
}
