import { Label } from '../../../engine/components/Label';
import { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import type { Gradient } from '../../../engine/parts/gradient';

export enum GradientDirection {
  Horizontal,
  Vertical,
}

const MOST_COLORS = 4;

/** While it is enabled, the node's text or picture is drawn in up to four colours instead of one. */
export class GradientEffectController extends Component {
  /** Spread evenly. Without any, the node's own colour. Changes show when it is enabled the next time. */
  colors: readonly number[] = [];
  direction = GradientDirection.Horizontal;
  /** What the drawing had before. */
  private plain: Gradient | null | undefined;

  protected override onEnable(): void {
    const { node, colors, direction } = this;
    this.apply({
      colors: colors.length ? colors.slice(0, MOST_COLORS) : [node.color],
      vertical: direction === GradientDirection.Vertical,
    });
  }

  protected override start(): void {
    this.onEnable();
  }

  protected override onDisable(): void {
    this.clearGradient();
  }

  clearGradient(): void {
    if (this.plain !== undefined) this.apply(this.plain);
  }

  private apply(gradient: Gradient | null): void {
    const label = this.getComponent(Label);
    const sprite = this.getComponent(Sprite);
    if (this.plain === undefined) this.plain = label?.style.gradient ?? sprite?.gradient ?? null;
    if (label) {
      const { gradient: _old, ...style } = label.style;
      label.style = gradient ? { ...style, gradient } : style;
    } else if (sprite) sprite.gradient = gradient;
  }
}
