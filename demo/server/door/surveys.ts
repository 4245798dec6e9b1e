/*
 * Builds the pages of a survey that opens in the browser. `survey` finds the hero through `ext`,
 * compares the address and looks up the survey, then chooses between a refusal, thanks, a note
 * that it has been answered, and the form. The form comes back as a query to the same page, so
 * `survey` handles both the first visit and the answer.
 */
import type { Accounts } from '../accounts/Accounts';
import { hasAnswered, surveyOf, thankFor } from '../systems/Benefits15';

/** What the back end shows in the browser, where everything else is data. */
export class Page {
  constructor(readonly html: string) {}
}

const QUESTIONS = ['这段旅途好玩吗？', '路上的灯够亮吗？', '会带朋友一起来吗？'];
const ANSWERS = ['很喜欢', '还不错', '还差一点'];
const STYLE = `body{margin:0;min-height:100vh;display:grid;place-items:center;background:#161c2b;color:#d3d8de;font:18px/1.7 sans-serif}
main{max-width:30em;padding:1.5em}h1{color:#ffd98a;font-size:1.5em}fieldset{border:0;padding:0;margin:1.2em 0}label{margin-right:1.2em}
button{font:inherit;padding:.5em 2.2em;border:0;border-radius:8px;background:#e39a45;color:#23110c}`;

const escape = (text: string): string => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);
/**
 * `title` and `body` go in as they are, so text from outside has to pass through `escape` first.
 */
const page = (title: string, body: string): Page =>
  new Page(
    `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${STYLE}</style><main><h1>${title}</h1>${body}</main></html>`,
  );

function roleOf(ext: string): number {
  try {
    // `null` is valid JSON too, hence the `?.`: it ends as NaN, like text that can't be parsed.
    return Number(JSON.parse(ext)?.aid);
  } catch {
    return Number.NaN;
  }
}

/** A survey, and what it says to whoever has answered it. The game names the player in `ext`; nobody answers for others. */
export function survey(accounts: Accounts, id: number, query: URLSearchParams, address = ''): Page {
  const ext = query.get('ext') ?? '';
  const actor = accounts.actorOf(roleOf(ext));
  // Without an actor the left side is undefined, which equals no string, so unknown heroes are
  // turned away here as well.
  if (actor?.account.address !== address || !surveyOf(id))
    return page('找不到这份问卷', '<p>请从游戏里的“问卷”重新打开。</p>');
  if (query.has('done') && thankFor(actor, id)) return page('谢谢你！', '<p>礼物已经放进行囊，回到游戏看看吧。</p>');
  if (hasAnswered(actor, id)) return page('已经收到啦', '<p>这份问卷你答过了，谢谢你。</p>');
  const questions = QUESTIONS.map(
    (question, i) =>
      `<fieldset><legend>${question}</legend>${ANSWERS.map((answer, n) => `<label><input type="radio" name="q${i}" value="${n}" required> ${answer}</label>`).join('')}</fieldset>`,
  );
  // A form without a method replaces the query when it is sent, so `ext` would be lost without the
  // hidden field.
  return page(
    '说说你的旅途',
    `<form><input type="hidden" name="ext" value="${escape(ext)}">${questions.join('')}<button name="done" value="1">交给邮差</button></form>`,
  );
}
