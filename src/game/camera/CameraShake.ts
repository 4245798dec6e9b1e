import { Component } from '../../engine/node/Component';
import type { Point } from '../../engine/node/space';

/** Waves of different lengths on top of each other: smooth, and never quite the same. Between -1 and 1. */
const wave = (time: number): number =>
  Math.sin(time * 2.1) * 0.5 + Math.sin(time * 4.7 + 1.3) * 0.3 + Math.sin(time * 9.2 + 4.1) * 0.2;

/** Trembles, ever less. */
export class CameraShake extends Component {
  maxIntensity = 100;
  /** Seconds. */
  duration = 0.3;
  private intensity = 0;
  private length = 0;
  private time = 0;
  private shaking = false;

  get isActive(): boolean {
    return this.shaking;
  }

  /** Starts over if it is shaking already. */
  shake(intensity = this.maxIntensity, duration = this.duration): void {
    this.intensity = intensity;
    this.length = duration;
    this.time = 0;
    this.shaking = true;
  }

  protected override update(dt: number): void {
    if (!this.shaking) return;
    this.time += dt;
    if (this.time >= this.length) this.shaking = false;
  }

  getShakeOffset(): Point {
    if (!this.shaking) return { x: 0, y: 0 };
    const strength = this.intensity * (1 - this.time / this.length);
    const now = performance.now() / 1000;
    return { x: wave(now * 10) * strength, y: wave(now * 3 + 50) * strength };
  }
}
