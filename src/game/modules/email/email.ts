import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { dot } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { MailManager } from './model/MailManager';

const mails = MailManager.instance;
const hasNews = (): boolean => mails.allMailRed();
const CHANGES = ['UPDATE_MAIL_LIST', 'UPDATE_MAIL_RED_RED', 'UPDATE_MAIL_REWARD'] as const;

/** Letters, and what comes with them. */
export const email = {
  receives: {
    Mail13: () => ({
      s_push_mail_1: (message) => mails.initData(message),
      s_del_mail_2(message) {
        mails.updateDelMails(message);
        App.EventManager.emit(GameEvent.MAIL_DEL);
      },
      // Without a letter: there is no room for what lies in them.
      s_update_mail_items_3: (message) =>
        message.updates.length ? mails.updateMailRewards(message) : App.showTip('背包不足'),
    }),
  },
  dots: () => [dot('EMAIL', 'NAV', hasNews, CHANGES)],
  notices: {
    mailIcon: {
      checkFunc: hasNews,
      updateEvents: CHANGES,
      onClick: () => App.ViewManager.showByLink(ViewId.MAIL_VIEW, []),
    },
  },
  // The server sends all letters whenever he enters the game, also after a lost connection.
  hears: { CREATE_ROLE_SUCCESS: () => mails.clearAllMail() },
  forgets: { 'MailManager.clearAllMail': () => mails.clearAllMail() },
} satisfies Feature;
