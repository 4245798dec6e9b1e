/*
 * Draws a letter's row in the mail list: shortened title, sender, time left, icons and red dot.
 * UpdateItem fills in what depends on the letter and then calls UpdateSelectionUI, which sets the
 * colours and can also run alone when the selection changes. MailView uses the same sender and
 * time texts for the open letter.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { ItemBase } from '../../../component/base/ItemBase';
import { TimerUtil } from '../../../utils/TimerUtil';
import { leftTime, type Mail, MailManager, MailState } from '../model/MailManager';

const MOST = 9;
const [CHOSEN, PLAIN] = [0xfff0cf, 0xd3d8de];
const TAKEN = 0x838790;

export const FROM = '来自：系统邮件';
export const leftText = (mail: Mail): string => `剩余${TimerUtil.tickCountToStr6(leftTime(mail))}`;

/** A letter in the list: closed until it is read, with a gift until that is taken. */
export class MailItem extends ItemBase<Mail> {
  readIcon!: Node;
  unReadIcon!: Node;
  title!: Label;
  from!: Label;
  leftTime!: Label;
  giftNode!: Node;
  redPoint!: Node;
  /** Nothing is left to do with it. */
  bg1!: Node;

  override UpdateItem(mail: Mail, index = 0): void {
    super.UpdateItem(mail, index);
    // Spreading splits by code points, so a character made of two units isn't cut in half. Nine
    // characters stay whole; ten become the first nine and three dots.
    const letters = [...mail.title];
    this.title.string = letters.length > MOST ? `${letters.slice(0, MOST).join('')}...` : mail.title;
    this.from.string = FROM;
    this.leftTime.string = leftText(mail);
    const isTaken = mail.state === MailState.GETITEM;
    this.unReadIcon.active = mail.state === MailState.UNREAD;
    this.readIcon.active = !this.unReadIcon.active;
    // Set to 0 as well as 255, because a cell can be given another letter and would otherwise stay
    // grey.
    setEffect(this.readIcon, { grey: isTaken ? 255 : 0 });
    this.giftNode.active = !isTaken && mail.items.length > 0;
    this.UpdateSelectionUI();
  }

  override UpdateSelectionUI(): void {
    super.UpdateSelectionUI();
    const { mData: mail, mIsSelected: isChosen } = this;
    // A selection may be drawn before the cell has been given a letter.
    if (!mail) return;
    const isRed = MailManager.instance.isMailRed(mail._series);
    this.redPoint.active = isRed;
    // The dim background is for letters neither chosen nor red. A chosen one gets the white title
    // even if its gift is taken.
    this.bg1.active = !isChosen && !isRed;
    this.title.node.color = isChosen || isRed ? 0xffffff : TAKEN;
    this.from.node.color = isChosen ? CHOSEN : isRed ? PLAIN : TAKEN;
    this.leftTime.node.color = this.from.node.color;
  }
}
