/*
 * Fills the letter box with sample letters and opens one of them, for each state in which the mail
 * view can be shown. The letters pass through MailManager as a server message would, and a letter
 * is opened by the same event that a tap in the list sends.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { MailManager, MailState } from './model/MailManager';
import { MailView } from './view/MailView';

const GIFTS = [
  { type: Prop.BindDomain, id: 0, count: 60 },
  { type: Prop.Coin, id: 0, count: 2000 },
  { type: Prop.StarCoin, id: 0, count: 10 },
].map((gift) => ({ ...gift, quality: 0, strong: 0, bind: 0 }));

const TEXT =
  '孩子：<br/>灯拿稳，路上别光顾着跑。<br/>包里放了面包，凉了也好吃。天冷就多点一盏灯，别省。<br/><br/>——妈妈';
/**
 * Already in the order in which getSortMailList puts them while none has run out: unread, read
 * with gifts, read without, taken. So the indexes used below fit both lists.
 */
const LETTERS = [
  ['妈妈的信', MailState.UNREAD, GIFTS],
  ['今日战报：第12名', MailState.UNREAD, GIFTS.slice(0, 1)],
  ['小满的来信', MailState.UNREAD, []],
  ['行囊装不下的', MailState.READ, GIFTS.slice(1)],
  ['欢迎来到晨光镇的新旅人', MailState.READ, []],
  ['明信片的回信', MailState.GETITEM, GIFTS],
] as const;

function fill(count: number = LETTERS.length): undefined {
  const now = App.TimeManager.serverTime;
  MailManager.instance.clearAllMail();
  MailManager.instance.initData({
    mails: LETTERS.slice(0, count).map(([title, state, items], i) => {
      // Each letter is 40,000 older than the one before, which keeps equal kinds in this order: i
      // = 2 gives now - 80,100.
      const time = now - 100 - i * 40_000;
      const series = { time, series: i, server: 1 };
      return { title, state, items: [...items], content: TEXT, create_time: time, series };
    }),
  });
}

/** As if the player had tapped that letter. */
function read(index: number): void {
  const view = App.ViewManager.hasView(ViewId.MAIL_VIEW)?.node.getComponent(MailView);
  const mail = MailManager.instance.getSortMailList()[index]!;
  // Until the view exists there is nobody to hear the event, so it tries again every 100 ms.
  if (view) App.EventManager.emit(GameEvent.READ_MAIL, index, mail);
  else setTimeout(read, 100, index);
}
const reading = (index: number) => (): undefined => {
  fill();
  setTimeout(read, 300, index);
};

export const examples: Examples = {
  [ViewId.MAIL_VIEW]: reading(0),
  [`${ViewId.MAIL_VIEW}#plain` as const]: reading(2),
  [`${ViewId.MAIL_VIEW}#taken` as const]: reading(5),
  [`${ViewId.MAIL_VIEW}#unread` as const]: () => fill(),
  [`${ViewId.MAIL_VIEW}#empty` as const]: () => fill(0),
};
