import { App } from '../../../../App';
import { AppConfig, type LoginReply, type ServerReply } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Markup } from '../../../../engine/parts/markup';
import { objectionIn, ResponseType, wantsPassword } from '../../../../manager/net/HttpNetRequest';
import type { Notice } from '../../../../manager/Player';
import { Store } from '../../../../manager/settings/Store';
import { channelId } from '../../../../sdk/channelId';

/** The way on from here is a restart: its button leads back to the beginning. */
export function showFailure(content: string): void {
  App.ViewManager.show(ViewId.OffLineUI, { content });
}

/** A broken back end mustn't look like a login: an answer without what was asked for counts as a failure. */
const isRecord = (reply: unknown): reply is object => typeof reply === 'object' && reply !== null;

/**
 * Asks about an account. Back ends of test accounts want a password: only then it goes along, and never in the address,
 * which others may write down.
 */
function ask(url: string, complete: (answer: unknown) => void, fail: (why: string) => void): void {
  const { NetManager } = App;
  const bytes = new TextEncoder().encode(`:${AppConfig.password}`);
  const headers = { authorization: `Basic ${btoa(String.fromCharCode(...bytes))}` };
  NetManager.sendGet(url, complete, (reason) => {
    const refuse = (last: unknown): void => fail(objectionIn(last));
    if (wantsPassword(reason)) NetManager.sendGet(url, complete, refuse, ResponseType.JSON, true, headers);
    else refuse(reason);
  });
}

/**
 * Logs the account in. An answer ends with `done`, also if it is no login, since the game loads ahead in any case. It is
 * ignored if nobody waits for it any more: by then, somebody else may be logging in.
 */
export function requestLogin(isAwaited: () => boolean, done: (loggedIn: boolean) => void): void {
  const { openId, spId, appVersion } = AppConfig;
  const fail = (why = ''): void => showFailure(why || '连接失败，请重启游戏');
  ask(
    AppConfig.getLoginUrl(openId, '1', spId, channelId(), appVersion),
    (answer) => {
      if (!isAwaited()) return;
      const loggedIn = AppConfig.initLogin(answer as LoginReply | null);
      if (!loggedIn) fail();
      done(loggedIn);
    },
    (why) => isAwaited() && fail(why),
  );
}

/** A notice has a red mark until its text was fetched once. */
export function requestNotices(): void {
  App.NetManager.sendGet(
    AppConfig.getAnnouceUrl(AppConfig.spId),
    (reply) => {
      const records = Array.isArray(reply) ? reply[0] : null; // a list arrives in a list
      if (!Array.isArray(records)) return;
      const notices = records.filter(isRecord).map((record): Notice => {
        const { title, banner, notice: text = '' } = record as Partial<Notice>;
        const notice = String(text).replaceAll('\\n', '\n') as Markup; // operators write it
        const key = `annouce${title}`;
        const isRed = notice !== '' && notice !== Store.getItem(key);
        if (isRed) Store.setItem(key, notice);
        return { title: String(title ?? '') as Markup, notice, isRed, ...(banner ? { banner } : {}) };
      });
      App.UserController.loginInfo.setGonggaoList(notices);
    },
    () => {},
  );
}

/** The legal line under the start button. */
export function requestServerState(show: (qualification: Markup) => void): void {
  const { spId, serverID, channelId: channel } = AppConfig;
  App.NetManager.sendGet(
    AppConfig.getServerStateUrl(spId, serverID, channel),
    (reply) => {
      const data = (reply as { readonly data?: { readonly qualification?: string } } | null)?.data;
      if (data) show(String(data.qualification ?? '') as Markup);
    },
    () => {},
  );
}

/** Where the chosen server is, and the token that opens it. */
export function requestServerInfo(): void {
  const { serverID, spId, openId } = AppConfig;
  AppConfig.loginHost = ''; // a page may have set one, and the game connects as soon as it knows one
  const fail = (why = ''): void => showFailure(why || '获取服务器，请重启游戏');
  ask(
    AppConfig.getServerInfoUrl(serverID, spId, openId, channelId()),
    (answer) => {
      const reply = (isRecord(answer) ? answer : {}) as ServerReply;
      if (reply.errmsg) console.error('requestServerInfo', reply.errmsg);
      if (reply.errmsg || !reply.srvaddr) return fail(String(reply.errmsg ?? ''));
      AppConfig.initServerParams(reply);
      App.EventManager.emitEvent(LoginEvent.SERVER_PARAMS_INITED);
    },
    fail,
  );
}

/** The agreement or the privacy policy. A broken back end answers a page or a record instead: then there is no text. */
export function requestAgreement(file: 'userprotocol' | 'privacyprotocl', show: (text: string) => void): void {
  App.NetManager.sendGet(
    `${AppConfig.apiUrl}/privacy/${file}.txt?time=${Date.now()}`,
    (answer) => {
      const text = String(answer ?? '').trim();
      if (/^[^<{]/.test(text)) show(text);
    },
    () => {},
    ResponseType.TEXT,
  );
}
