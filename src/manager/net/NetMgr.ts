/*
 * Sends GET and POST requests through `request` and settles who hears of a failure. Both methods
 * wrap the caller's callback in a handler that first warns in the console, then deals with the
 * tip, and calls the callback last. A post shows the tip on each failure, a GET only if the caller
 * gave no callback and left `showTip` on.
 */
import { App } from '../../App';
import { Logger } from '../../framework/log/Logger';
import { Singleton } from '../../framework/Singleton';
import { HttpType, nameOf, ResponseType, request } from './HttpNetRequest';

type Callback = (data: unknown) => void;

/** Requests to the back end over HTTP. The game itself talks over the socket. */
export class NetMgr extends Singleton {
  gameToken = '';

  /** Without a failure callback the player gets a tip. */
  sendGet(
    url: string,
    complete: Callback,
    fail: ((reason: unknown) => void) | null = null,
    responseType = ResponseType.JSON,
    showTip = true,
    headers: Readonly<Record<string, string>> = {},
  ): void {
    const error = (reason: unknown): void => {
      console.warn('network error sendGet', nameOf(url));
      if (showTip && fail) Logger.trace('连接服务器失败，请重新连接');
      else if (showTip) this.tell();
      fail?.(reason);
    };
    void request(String(url), null, { complete, error }, HttpType.GET, responseType, headers);
  }

  sendPost(url: string, params: object | null, complete: Callback, fail: (() => void) | null = null): void {
    const error = (): void => {
      console.warn('network error sendPost', nameOf(url));
      this.tell();
      // Unlike `sendGet`, this doesn't hand on the reason.
      fail?.();
    };
    // Null parameters still go out as an empty JSON object.
    const body = params ? JSON.stringify(params) : '{}';
    void request(url, body, { complete, error }, HttpType.POST, ResponseType.JSON);
  }

  private tell(): void {
    App.showTip(App.getLanCustom('language86'));
  }
}
