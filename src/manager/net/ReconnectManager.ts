import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { ViewId } from '../../config/ViewConst';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';

const TRY_TIMEOUT_MS = 5000;
const MAX_TRIES = 36;
const CHECK_MS = 2000;
/** After so long in the background a lost connection isn't worth a try: the server has let go of the hero. */
const LONG_AWAY_MS = 180_000;
/** `readyState` of a WebSocket. */
const CLOSING = 2;

/**
 * Decides when the game tries to get its connection back, and when it gives up and asks the player to restart. Whoever
 * keeps something that a new login sends again clears it on `RECONNECT_START`.
 */
export class ReconnectManager {
  static readonly instance = new ReconnectManager();

  /** When the game went to the background; 0 if it never did. */
  private hideTime = 0;
  private isTrying = false;
  private tries = 0;
  /** When the heartbeat was sent that has to prove the connection after a return; 0 if none is on its way. */
  private checkTick = 0;

  private readonly listeners = [
    [GameEvent.SOCKET_CONNECTED, this.onConnected],
    [GameEvent.SOCKET_ONERROR, this.onError],
    [GameEvent.SOCKET_ONCLOSE, this.onClose],
    [GameEvent.APP_RESUME, this.onForeground],
    [GameEvent.APP_PAUSE, this.onBackground],
  ] as const;

  init(): void {
    for (const [event, listener] of this.listeners) App.EventManager.addEventListener(event, listener, this);
    App.EventManager.addEventListener(GameEvent.SOCKET_HEARTBEAT_TIMEOUT, this.onHeartbeatReply, this);
  }

  destroy(): void {
    for (const [event, listener] of this.listeners) App.EventManager.removeEventListener(event, listener, this);
    App.EventManager.removeEventListener(GameEvent.SOCKET_HEARTBEAT_TIMEOUT, this.onHeartbeatReply, this);
    framework.timer.clear(this, this.checkConnection);
    this.endTry();
    this.hideTime = this.checkTick = 0;
  }

  // Trying

  private onError(): void {
    Logger.log('Socket error');
    this.onStartReconnect();
  }

  private onClose(): void {
    Logger.log('Socket close');
    this.onStartReconnect();
  }

  onStartReconnect(): void {
    if (this.isTrying) return Logger.log('正在重连中，忽略重复调用');
    App.TimeManager.stopSecondTimer();
    App.EventManager.emit(GameEvent.RECONNECT_START);
    this.checkTick = 0;
    framework.timer.clear(this, this.checkConnection); // it would hide the waiting indicator
    framework.timer.clear(this, this.onTimeout);
    if (!App.Socket.isForeground()) return Logger.log('当前不在前台显示');
    if (!App.Socket.getAutoReconnection()) return Logger.log('当前不自动连接');

    this.isTrying = true;
    this.tries++;
    Logger.log(`尝试重新连, 第${this.tries}次`);
    App.gameScene?.showWaiting();
    App.Socket.forceReconnect();
    framework.timer.once(TRY_TIMEOUT_MS, this, this.onTimeout);
    Logger.log(`启动失败监听, 间隔:${TRY_TIMEOUT_MS}`);
  }

  /** After a success, and when it is over. */
  private endTry(): void {
    framework.timer.clear(this, this.onTimeout);
    this.isTrying = false;
    this.tries = 0;
  }

  private onTimeout(): void {
    Logger.log(`重连超时, 当前次数:${this.tries}, 最大次数:${MAX_TRIES}`);
    if (this.tries < MAX_TRIES) {
      Logger.log('未达到最大次数，继续重连');
      this.isTrying = false;
      this.onStartReconnect();
    } else {
      Logger.log('已达到最大重连次数，显示离线界面');
      this.showOffLine();
    }
  }

  private onConnected(): void {
    this.endTry();
    App.ViewManager.closeByUri(ViewId.OffLineUI);
    App.gameScene?.hideWaiting();
    App.EventManager.emit(GameEvent.RECONNECT_SUCCESS);
  }

  /** Gives up. Only a restart of the game leads back. */
  showOffLine(): void {
    Logger.trace('showOffLine');
    this.endTry();
    App.gameScene?.hideWaiting();
    App.Socket.StopAndDisconnectSocket();
    App.ViewManager.show(ViewId.OffLineUI, {});
    this.hideTime = 0;
  }

  // Background and back

  private onBackground(): void {
    this.hideTime = Date.now();
    App.Socket.enterBackground();
    Logger.log(`EnterBackground:${this.hideTime}`);
  }

  private onForeground(): void {
    App.Socket.enterForeground();
    const now = Date.now();
    const away = this.hideTime > 0 ? now - this.hideTime : 0;
    const state = App.Socket.getSocketState();
    Logger.log(`EnterForeground:${state} time:${now} duration:${away}`, `state:${state}`);
    if (state >= CLOSING) {
      if (away >= LONG_AWAY_MS) {
        Logger.log('提示重登.', away, LONG_AWAY_MS);
        return this.showOffLine();
      }
      Logger.log('3分钟内. 尝试重新连接');
      return this.onStartReconnect();
    }
    this.checkTick = now;
    App.Socket.sendHeartBeat(now);
    framework.timer.once(CHECK_MS, this, this.checkConnection);
  }

  /** A connection may look open and be dead. */
  private checkConnection(): void {
    if (this.checkTick > 0) {
      Logger.log('心跳包超时, 需要强制重连');
      this.onStartReconnect();
    } else App.gameScene?.hideWaiting();
  }

  /** Any answer proves that the connection lives. */
  private onHeartbeatReply(tick: number): void {
    // The tick has only the low 32 bits of the clock.
    if (this.checkTick > 0) Logger.log('心跳包响应回来, 时间差:', (tick - this.checkTick) | 0);
    this.checkTick = 0;
  }
}
