import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';

/** Seconds of a turn, and of a breath. */
const TURN = 12;
const BREATH = 1.2;
/** How much larger a strong glow is. */
const STRONG = 1.35;

/** Colours of its two parts. What has none isn't there. */
export interface Lights {
  readonly rays?: number | undefined;
  readonly glow?: number | undefined;
  /** Seen at a glance, also on dark ground. */
  readonly isStrong?: boolean;
}

/** Behind what the player can have now. */
export const READY_LIGHT: Lights = { rays: 0xffd24a, glow: 0xffe07a, isStrong: true };

/** Light behind a thing that is worth a look: rays that turn, and a glow that breathes. */
export class LoopingLight extends BComponent {
  rays!: Node;
  glow!: Node;

  show({ rays, glow, isStrong = false }: Lights): void {
    this.glow.scale = isStrong ? STRONG : 1;
    setEffect(this.glow, { light: isStrong ? 255 : 0 });
    if (paint(this.rays, rays)) {
      this.rays.angle = 0;
      tween(this.rays)
        .forever((turn) => turn.by(TURN, { angle: 360 }))
        .start();
    }
    if (paint(this.glow, glow)) {
      this.glow.opacity = 255;
      tween(this.glow)
        .forever((breath) => breath.to(BREATH, { opacity: 110 }, 'sineInOut').to(BREATH, { opacity: 255 }, 'sineInOut'))
        .start();
    }
  }
}

/** Whether it begins to shine now. */
function paint(part: Node, color: number | undefined): boolean {
  const wasLit = part.active;
  part.active = color !== undefined;
  if (!part.active) stopTweens(part);
  else part.color = color!;
  return part.active && !wasLit;
}
