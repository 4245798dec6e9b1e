import { App } from '../../App';
import { stage } from '../../engine/node/Stage';

/** Below this share of the wanted rate a measurement is low. */
const LOW = 0.8;
const LOW_TIMES = 10;

/** Measures the frame rate once a second, and tells the game when it has stayed low for ten seconds. */
export class FPSCounter {
  fps = 0;
  /** Of the last frame, in milliseconds. */
  frameTime = 0;
  minFps = 999;
  maxFps = 0;
  /** Seconds. */
  readonly interval = 1;
  private FPSErrorTimes = 0;
  private passed = 0;
  private frames = 0;

  /** In every frame, with its seconds. */
  update(dt: number): void {
    this.passed += dt;
    this.frames++;
    this.frameTime = dt * 1000;
    if (this.passed < this.interval) return;
    this.fps = this.frames / this.passed;
    this.minFps = Math.min(this.minFps, this.fps);
    this.maxFps = Math.max(this.maxFps, this.fps);
    this.passed = this.frames = 0;
    this.FPSErrorTimes = this.fps < stage.frameRate * LOW ? this.FPSErrorTimes + 1 : 0;
    if (this.FPSErrorTimes >= LOW_TIMES * this.interval) App.EventManager.emitEvent('FPS_DURATION_ERROR');
  }

  getFPS(): number {
    return Math.floor(this.fps);
  }

  getFrameTime(): string {
    return this.frameTime.toFixed(0);
  }

  reset(): void {
    this.minFps = 999;
    this.maxFps = 0;
  }
}
