import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { dot } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { MailManager } from './model/MailManager';

declare module '../../../neighbours' {
  interface Neighbours {
    MailManager: {
      /** A letter waits. */
      allMailRed(): boolean;
    };
  }
}

const mails = MailManager.instance;

/** Letters, and what comes with them. */
export const email = {
  managers: { MailManager: () => mails },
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
  dots: () => [
    dot('EMAIL', 'NAV', () => mails.allMailRed(), ['UPDATE_MAIL_LIST', 'UPDATE_MAIL_RED_RED', 'UPDATE_MAIL_REWARD']),
  ],
  // The server sends all letters whenever he enters the game, also after a lost connection.
  hears: { CREATE_ROLE_SUCCESS: () => mails.clearAllMail() },
  forgets: { 'MailManager.clearAllMail': () => mails.clearAllMail() },
} satisfies Feature;
