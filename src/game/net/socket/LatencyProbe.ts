/*
 * Sends numbered pings at an interval and takes the time until the same number comes back. A ping
 * waits in `pending`; its answer also settles the older ones as lost, then the figures are worked
 * out anew and published. A pause stops the timer and drops the waiting pings but keeps the
 * samples, while a reset empties the figures and lets the timer run.
 */
import { App } from '../../../App';
import { GameEvent, type LatencyStats } from '../../../config/GameEvent';
import { guard } from '../../../engine/guard';
import { Logger } from '../../../framework/log/Logger';

/** False if there is no connection to send it over. */
type Sender = (tick: number) => boolean;

const DEFAULT_INTERVAL_MS = 5000;
const MIN_INTERVAL_MS = 500;
const SAMPLE_TIMEOUT_MS = 8000;
const WINDOW_SIZE = 20;

const NO_LATENCY: LatencyStats = { last: -1, avg: 0, min: 0, max: 0, samples: 0, lossRate: 0, seq: 0 };

/** Sends numbered pings and measures how long their answers take, for the display on the main screen. */
export class LatencyProbe {
  private isEnabled = false;
  private isForeground = true;
  private sender: Sender | null = null;
  private intervalMs = DEFAULT_INTERVAL_MS;
  private timer: ReturnType<typeof setInterval> | undefined;
  private nextSeq = 1;
  /** Pings without an answer, oldest first. */
  private pending: { readonly seq: number; readonly sentAt: number }[] = [];
  private samples: { readonly seq: number; readonly rtt: number }[] = [];
  /**
   * Pings given up as lost. Cut to `WINDOW_SIZE` whenever a sample is added.
   */
  private lossCount = 0;
  private stats = NO_LATENCY;

  start(sender: Sender, intervalMs = DEFAULT_INTERVAL_MS): void {
    // A second start changes nothing, not even the sender or the interval; `stop` has to come
    // first.
    if (this.isEnabled) return;
    this.isEnabled = true;
    this.sender = sender;
    this.intervalMs = Math.max(MIN_INTERVAL_MS, intervalMs);
    this.resume();
  }

  stop(): void {
    this.isEnabled = false;
    this.pause();
  }

  resume(): void {
    // One timer at most: a second would double the pings, and `pause` could clear just the last.
    if (!this.isEnabled || this.timer !== undefined) return;
    this.timer = setInterval(() => this.ping(), this.intervalMs);
    // The interval fires for the first time after its full length, so the first ping is sent by
    // hand.
    this.ping();
    Logger.logNet(`LatencyProbe resume, interval=${this.intervalMs}ms`);
  }

  pause(): void {
    if (this.timer === undefined) return;
    clearInterval(this.timer);
    this.timer = undefined;
    // These don't count as lost. An answer that still comes finds no number and is ignored.
    this.pending = [];
    Logger.logNet('LatencyProbe pause');
  }

  setForeground(on: boolean): void {
    if (on === this.isForeground) return;
    this.isForeground = on;
    if (on) this.resume();
    else this.pause();
  }

  private ping(): void {
    const sentAt = Date.now();
    try {
      // The number is used up only when the sender took it. After a refusal or an error the next
      // attempt has the same one.
      if (!this.sender?.(this.nextSeq)) return;
    } catch (error) {
      return Logger.error('LatencyProbe 发送心跳失败', error);
    }
    this.pending.push({ seq: this.nextSeq++, sentAt });
    if (this.pending.length <= WINDOW_SIZE) return;
    // The 21st waiting ping pushes out the oldest, so without any answers the list stays at 20.
    this.pending.shift();
    this.lossCount++;
  }

  /** Beats are answered too: their ticks are no ping's number. */
  onHeartbeatReply(tick: number): void {
    const index = this.isEnabled ? this.pending.findIndex(({ seq }) => seq === tick) : -1;
    if (index < 0) return;
    const { seq, sentAt } = this.pending[index]!;
    // The index is the count of older pings: with 1, 2 and 3 waiting, an answer to 3 has index 2
    // and adds two losses. They leave the list together with it, so a later answer to them changes
    // nothing.
    this.lossCount += index;
    this.pending.splice(0, index + 1);
    const rtt = Date.now() - sentAt;
    // Below 0 if the clock was set back meanwhile. Such an answer, or one that is too slow, is
    // neither a sample nor a loss.
    if (rtt >= 0 && rtt <= SAMPLE_TIMEOUT_MS) {
      this.samples = [...this.samples, { seq, rtt }].slice(-WINDOW_SIZE);
      this.lossCount = Math.min(this.lossCount, WINDOW_SIZE);
    }
    this.stats = this.measure();
    guard.run('LatencyProbe', () => App.EventManager.emit(GameEvent.SOCKET_NET_LATENCY_UPDATED, this.stats));
  }

  private measure(): LatencyStats {
    const newest = this.samples.at(-1);
    // Without a sample the loss rate stays 0 too, even if pings were lost.
    if (!newest) return NO_LATENCY;
    const delays = this.samples.map(({ rtt }) => rtt);
    return {
      last: newest.rtt,
      avg: delays.reduce((sum, rtt) => sum + rtt, 0) / delays.length,
      min: Math.min(...delays),
      max: Math.max(...delays),
      samples: delays.length,
      lossRate: this.lossCount / (delays.length + this.lossCount),
      seq: newest.seq,
    };
  }

  getLatency(): number {
    return this.stats.last;
  }
  getLatencyStats(): LatencyStats {
    return this.stats;
  }

  /** Before a new connection. Pings go on. */
  reset(): void {
    // Has to go together with the numbering: otherwise an old ping 1 could take the answer to the
    // new one.
    this.pending = [];
    this.samples = [];
    this.lossCount = 0;
    this.nextSeq = 1;
    this.stats = NO_LATENCY;
  }

  destroy(): void {
    this.stop();
    this.reset();
    this.sender = null;
  }
}
