/*
 * Plays the flight of reward icons from a start point to a target as a chain of scheduled phases.
 * `createAndPlay` sets up a node and starts `play`, which creates the icons; `burst` spreads them,
 * `fly` sends them off, and the last icon to fade leads to `finish` and then `end`. The phases
 * share the icon list, and `clear` empties it and cancels what is scheduled, so no later phase
 * starts on icons that are gone.
 */
import { Sprite } from '../../engine/components/Sprite';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { tween } from '../../engine/tween/Tween';
import { Passing } from './Passing';

interface RewardAnimConfig {
  /** How many icons fly. */
  readonly particleCount: number;
  /** Of the ring into which they burst. */
  readonly radius: number;
  readonly fireworkDuration: number;
  readonly flyDuration: number;
  readonly initialScale: number;
  readonly maxScale: number;
  readonly finalScale: number;
}

const DEFAULTS: RewardAnimConfig = {
  particleCount: 20,
  radius: 100,
  fireworkDuration: 300,
  flyDuration: 500,
  initialScale: 0.3,
  maxScale: 0.5,
  finalScale: 0.4,
};

// Seconds
const REST = 0.05;
const STAGGER = 0.01;
const FADE = 0.15;
const AFTERGLOW = 0.1;

const seconds = (ms: number): number => ms / 1000;
/** Between half of the way and all of it. */
const scatter = (): number => 0.5 + 0.5 * Math.random();

/** A gained currency bursts into a ring of icons, which fly to its counter one after another. Durations are in ms. */
export class RewardAnimation extends Passing {
  private config = DEFAULTS;
  private target: Point = { x: 0, y: 0 };
  private icons: Node[] = [];
  /**
   * Stays true from `play` through the afterglow until `clear`, so a `play` from within the
   * callback is ignored unless `clear` comes first.
   */
  private isRunning = false;
  private autoDispose = false;
  private onDone: (() => void) | null = null;

  /** All points are in the space of `parent`. The animation removes itself. */
  static createAndPlay(
    iconPath: string,
    parent: Node,
    x: number,
    y: number,
    targetX: number,
    targetY: number,
    config: Partial<RewardAnimConfig> | null = null,
    callback: (() => void) | null = null,
    callbackTarget: unknown = null,
  ): RewardAnimation {
    const node = new Node('RewardAnimation');
    const animation = node.addComponent(RewardAnimation);
    if (config) animation.setConfig(config);
    animation.autoDispose = true;
    animation.setTargetPosition(targetX, targetY);
    animation.onDone = callback && (() => callback.call(callbackTarget));
    node.setPosition(x, y);
    parent.addChild(node);
    animation.play(iconPath);
    return animation;
  }

  setConfig(config: Partial<RewardAnimConfig>): void {
    // Merges into a new object: the shared `DEFAULTS` stay as they are, and fields left out keep
    // their earlier values.
    this.config = { ...this.config, ...config };
  }

  setTargetPosition(x: number, y: number): void {
    this.target = { x, y };
  }

  /** Ignored while it plays. */
  play(iconPath: string): void {
    if (this.isRunning) return;
    this.clear();
    this.isRunning = true;
    this.icons = Array.from({ length: this.config.particleCount }, () => {
      const icon = new Node('icon');
      icon.scale = this.config.initialScale;
      icon.addComponent(Sprite).picture = iconPath;
      return this.node.addChild(icon);
    });
    this.scheduleOnce(this.burst);
  }

  clear(): void {
    this.unscheduleAll();
    // `splice(0)` empties the list before the icons are destroyed, so a second `clear` finds
    // nothing left to destroy.
    for (const icon of this.icons.splice(0)) icon.destroy();
    this.isRunning = false;
  }

  dispose(): void {
    this.clear();
    this.node.destroy();
  }

  protected override onDestroy(): void {
    this.clear();
  }

  private readonly burst = (): void => {
    const { radius, fireworkDuration, maxScale } = this.config;
    for (const [i, icon] of this.icons.entries()) {
      // Even steps round the circle: 20 icons are 18 degrees apart, and icon 5 goes straight along
      // y, by 50 to 100 at the default radius.
      const angle = (i / this.icons.length) * 2 * Math.PI;
      const x = Math.cos(angle) * radius * scatter();
      const y = Math.sin(angle) * radius * scatter();
      tween(icon).to(seconds(fireworkDuration), { x, y, scale: maxScale }, 'backOut').start();
    }
    this.scheduleOnce(this.fly, seconds(fireworkDuration) + REST);
  };

  private readonly fly = (): void => {
    const { flyDuration, finalScale } = this.config;
    // Icons are placed relative to this node, so its own position comes off the target.
    const x = this.target.x - this.node.x;
    const y = this.target.y - this.node.y;
    for (const [i, icon] of this.icons.entries()) {
      const flight = tween(icon)
        .delay(STAGGER * i)
        .to(seconds(flyDuration), { x, y, scale: finalScale }, 'backIn')
        .to(FADE, { opacity: 0 });
      // Its delay is the longest and the durations are equal, so it fades last: with 20 icons
      // after 0.19 + 0.5 + 0.15 = 0.84 s.
      if (i === this.icons.length - 1) flight.call(() => this.finish());
      flight.start();
    }
  };

  private finish(): void {
    const { onDone } = this;
    this.onDone = null;
    // Scheduled before the callback runs: if that disposes of the animation, `clear` cancels this
    // too.
    this.scheduleOnce(this.end, AFTERGLOW);
    onDone?.();
  }

  private readonly end = (): void => {
    if (this.autoDispose) this.dispose();
    else this.clear();
  };
}
