import type { CostEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { MsgBox } from './MsgBox';

interface Words {
  readonly title?: string;
  /** On the buttons. */
  readonly yes?: string;
  readonly no?: string;
  /** Offers "not again today", and keeps the yes under this key. */
  readonly today?: string;
  /** Withdraws the question. */
  readonly signal?: AbortSignal;
}
interface Priced extends Words {
  readonly price: CostEntry;
  readonly before: Markup;
  readonly after?: string;
  /** Lines of their own. */
  readonly above?: Markup;
  readonly below?: Markup;
}
interface Worded extends Words {
  readonly text: Markup;
  /** Has one button only. */
  readonly isNotice?: boolean;
}
export type Question = Priced | Worded;

export function boxOf(question: Question): MsgBox {
  const { title = '提示', yes, no, today, signal = null } = question;
  const box = new MsgBox();
  box.signal = signal;
  box.setTitle(title, yes, no);
  if ('price' in question) {
    const { price, before, after, above, below } = question;
    box.showCost(price.type, price.id, price.count, before, after, '', undefined, undefined, undefined, above, below);
  } else if (question.isNotice) box.showNormal(question.text);
  else box.showVertical(question.text);
  if (today) box.setTodayShowCallBack(() => {}, box, today);
  return box;
}

/**
 * Whether the player says yes:
 *
 *     if (await ask({ price, before: markup`是否消耗` })) …
 *
 * Null if the box went without an answer, if `signal` withdrew it, or if it never came because another one is open. A button
 * whose callback waits for the answer ignores taps meanwhile.
 */
export const ask = (question: Question): Promise<boolean | null> =>
  new Promise((resolve) => {
    const box = boxOf(question);
    box.setOKCallBack(() => resolve(true), box);
    box.setCancelCallBack(() => resolve(false), box);
    GlobalFunc.showMsgBox(box, ViewId.MsgBox, () => resolve(null));
  });
