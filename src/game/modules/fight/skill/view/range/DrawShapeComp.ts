import { Sprite } from '../../../../../../engine/components/Sprite';
import { Component } from '../../../../../../engine/node/Component';
import { Node } from '../../../../../../engine/node/Node';
import type { Point } from '../../../../../../engine/node/space';
import type { SearchSafeArea } from '../../../search/SearchSafeArea';

export interface Warning {
  /** Of the shape: its middle, or for lanes and fans the end at which the caster stands. */
  readonly origin: Point;
  readonly target: Point;
  /** Its kind and measures. */
  readonly shape: readonly number[];
  /** Milliseconds until it's full. */
  readonly time: number;
  readonly angle: number;
  /** Of a charged skill. */
  readonly scale: number;
  readonly safeArea: SearchSafeArea | null;
}

/** Two lights in the same shape: one shows where the blow will hit, the other grows until it does. */
export abstract class DrawShapeComp extends Component {
  spriteBgPath = '';
  spriteFillingPath = '';
  protected warning!: Warning;
  protected lights: readonly Node[] = [];
  private startTime = 0;

  draw(warning: Warning): void {
    const { node } = this;
    this.warning = warning;
    this.startTime = Date.now();
    node.scale = warning.scale;
    node.setPosition(warning.origin.x, warning.origin.y);
    if (!this.lights.length) this.lights = [this.addLight(this.spriteBgPath), this.addLight(this.spriteFillingPath)];
    this.place();
    this.update();
  }

  /** Turns it, and cuts it out. */
  protected place(): void {}
  /** Makes a light as large as it is after a share of the time. */
  protected abstract fill(light: Node, share: number): void;

  protected override update(): void {
    const [bg, filling] = this.lights;
    if (!bg || !filling) return;
    this.fill(bg, 1);
    this.fill(filling, Math.min(1, (Date.now() - this.startTime) / this.warning.time));
  }

  protected addLight(picture: string): Node {
    const light = this.node.addChild(new Node('light'));
    const sprite = light.addComponent(Sprite);
    sprite.size = 'custom';
    sprite.picture = picture;
    return light;
  }

  clear(): void {
    for (const light of this.lights) light.destroy();
    this.lights = [];
  }

  /** From the caster's end to where he aims, in degrees. */
  protected get direction(): number {
    const { origin, target } = this.warning;
    return (Math.atan2(target.y - origin.y, target.x - origin.x) * 180) / Math.PI;
  }
}

/** Flat pictures of rings stay flat. */
export function widen(light: Node, width: number): void {
  const frame = light.getComponent(Sprite)?.frame;
  light.width = width;
  light.height = frame ? (width * frame.height) / frame.width : width;
}
