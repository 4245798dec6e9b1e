import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Markup } from '../../../../engine/parts/markup';
import { Mail13 } from '../../../net/protocol/Mail13';
import { Int64Utils } from '../../../utils/Int64Utils';

type Pushes = PushesOf<13>;
type Sent = Pushes['s_push_mail_1']['mails'][number];

export const MailState = {
  UNREAD: gameProto.MailStateDef.MS_UnRead,
  READ: gameProto.MailStateDef.MS_Read,
  /** What lay in it is taken. */
  GETITEM: gameProto.MailStateDef.MS_GetItem,
} as const;

/** A letter of the game. Players write none. */
export interface Mail extends Pick<Sent, 'title' | 'create_time' | 'items'> {
  /** Its key. */
  readonly _series: string;
  readonly content: Markup;
  state: Sent['state'];
  /** Its place among the kinds of letters. */
  sort: number;
}

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    mail: Mail;
  }
}

const { getInt64Struct } = Int64Utils;

function sortOf({ state, items }: Mail): number {
  if (state === MailState.UNREAD) return 0;
  if (state === MailState.GETITEM) return 3;
  return items.length ? 1 : 2;
}

/** The player's letters, as the server tells them. */
export class MailManager {
  static readonly instance = new MailManager();
  private readonly mails = new Map<string, Mail>();

  clearAllMail(): void {
    this.mails.clear();
  }

  // What the server tells

  initData(message?: Pushes['s_push_mail_1'] | null): void {
    if (!message?.mails) return;
    for (const { series, title, content, create_time, state, items } of message.mails) {
      const key = getInt64Struct(series);
      const mail: Mail = { _series: key, title, content: content as Markup, create_time, state, items, sort: 0 };
      // Whoever shows it has the record that changes.
      this.mails.set(key, Object.assign(this.mails.get(key) ?? mail, mail));
    }
    App.EventManager.emit(GameEvent.UPDATE_MAIL_LIST);
  }

  updateDelMails(message?: Pushes['s_del_mail_2'] | null): void {
    if (!message?.ids) return;
    const keys = message.ids.map(getInt64Struct);
    for (const key of keys) this.mails.delete(key);
    App.EventManager.emit(GameEvent.MAIL_DEL, keys);
  }

  updateMailRewards(message?: Pushes['s_update_mail_items_3'] | null): void {
    if (!message?.updates) return;
    const keys = message.updates.map(({ series, state }) => {
      const key = getInt64Struct(series);
      const mail = this.mails.get(key);
      if (mail) mail.state = state;
      return key;
    });
    App.EventManager.emit(GameEvent.UPDATE_MAIL_REWARD, keys);
  }

  // What screens ask

  /** Nothing is waited for: the letter counts as read at once. */
  readMail(key: string): void {
    const mail = this.mails.get(key);
    if (mail?.state !== MailState.UNREAD) return;
    mail.state = MailState.READ;
    Mail13.sendReadMail(key);
  }

  /** Those that haven't run out: unread ones first, then by what is left to take, and newer ones first. */
  getSortMailList(): Mail[] {
    const alive = [...this.mails.values()].filter((mail) => leftTime(mail) > 0);
    for (const mail of alive) mail.sort = sortOf(mail);
    return alive.sort((a, b) => a.sort - b.sort || b.create_time - a.create_time);
  }

  hasUnReadRed(key: string): boolean {
    return this.mails.get(key)?.state === MailState.UNREAD;
  }
  hasRewardRed(key: string): boolean {
    const mail = this.mails.get(key);
    return !!mail?.items.length && mail.state !== MailState.GETITEM;
  }
  isMailRed(key: string): boolean {
    return this.hasUnReadRed(key) || this.hasRewardRed(key);
  }
  /** Whoever needs the player stands first. */
  allMailRed(): boolean {
    if (!CFGFunction.canOpen(FuncId.Mail, false)) return false;
    const [first] = this.getSortMailList();
    return !!first && this.isMailRed(first._series);
  }
  allMailRewadRed(): boolean {
    return this.getSortMailList().some(({ _series }) => this.hasRewardRed(_series));
  }
}

/** Milliseconds. */
export const leftTime = ({ create_time }: Mail): number =>
  Math.trunc(
    App.TimeManager.getLeftTimeBySerEnd(create_time + (Number(CFGGlobalDefine.getByKey('mail_live_time')) || 0)),
  );
