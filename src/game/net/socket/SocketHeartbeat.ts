import { AppConfig } from '../../../AppConfig';
import { Logger } from '../../../framework/log/Logger';

interface Connection {
  sendHeartBeat(tick: number): void;
  closeSocket(): void;
}

const MAX_INTERVAL_TIME = 80_000;
/** Long enough to look around at a breakpoint. */
const MAX_INTERVAL_TIME_DEBUG = 1_800_000;
const INTERVAL = 60_000;

/**
 * Beats once a minute and ends the connection when the answers stop. Both run on the platform's timers, because a hidden
 * page gets no frames but has to stay connected.
 */
export class SocketHeartbeat {
  private isEnabled = false;
  private _isRunning = false;
  private maxIntervalTime = MAX_INTERVAL_TIME;
  private beatTimer: ReturnType<typeof setInterval> | undefined;
  private watchdog: ReturnType<typeof setTimeout> | undefined;
  private connection: Connection | null = null;

  openHeartbeat(on: boolean): void {
    this.isEnabled = on;
  }

  start(connection: Connection, beatNow = false): void {
    this.connection = connection;
    Logger.logNet('Socket _heartbeat', '+heartbeat+');
    this.maxIntervalTime = AppConfig.isDebug ? MAX_INTERVAL_TIME_DEBUG : MAX_INTERVAL_TIME;
    if (this._isRunning) return;
    clearInterval(this.beatTimer);
    if (!this.isEnabled) return;
    this._isRunning = true;
    if (beatNow) this.beat();
    this.beatTimer = setInterval(() => this.beat(), INTERVAL);
  }

  private beat(): void {
    this.connection?.sendHeartBeat(Date.now());
  }

  /** The first answer of a connection starts the watchdog. */
  onHeartbeatResponse(): void {
    clearTimeout(this.watchdog);
    this.watchdog = setTimeout(() => {
      Logger.logNet(`+heartbeat+close socket ${Logger.getDateString()}`);
      this.connection?.closeSocket();
    }, this.maxIntervalTime);
  }

  isRunning(): boolean {
    return this._isRunning && this.beatTimer !== undefined;
  }

  stopHeartbeat(): void {
    this._isRunning = false;
    this.close();
  }

  close(): void {
    clearTimeout(this.watchdog);
    clearInterval(this.beatTimer);
    this.watchdog = this.beatTimer = undefined;
  }

  destroy(): void {
    this.connection = null;
    this.stopHeartbeat();
  }
}
