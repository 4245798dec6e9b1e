import type { Node } from '../../../engine/node/Node';
import { stopTweens, tween } from '../../../engine/tween/Tween';
import { BComponent } from '../../component/base/BComponent';

/** Seconds of a turn, and of a breath. */
const TURN = 12;
const BREATH = 1.2;
/** By the names that the table gives the lights. */
const COLOURS: Readonly<Record<string, number>> = {
  ember: 0xffa040,
  azure: 0x6fc8ff,
  violet: 0xc98aff,
};
const READY = 0xffe07a;

/**
 * The light behind a collectible. Behind one that the player has its own two play together: beams of the first turn, a glow
 * of the second breathes. Gold breathes where he can have it.
 */
export class CollectionLight extends BComponent {
  rays!: Node;
  glow!: Node;
  private shown = '';

  protected override onDisable(): void {
    this.stop();
  }

  /** One that is alone has both beams and glow. */
  show(own: readonly string[], canActivate: boolean): void {
    const names = own.filter((name) => name);
    const wanted = canActivate ? 'ready' : names.join(' ');
    if (wanted === this.shown) return;
    this.stop();
    this.shown = wanted;
    if (!wanted) return;
    const { rays, glow } = this;
    rays.active = !canActivate;
    glow.active = true;
    const colourOf = (name = ''): number => (canActivate ? READY : (COLOURS[name] ?? READY));
    rays.color = colourOf(names[0]);
    glow.color = colourOf(names.at(-1));
    const turn = (): void => {
      rays.angle = 0;
      tween(rays).to(TURN, { angle: 360 }).call(turn).start();
    };
    const breathe = (): void => {
      glow.opacity = 255;
      tween(glow)
        .to(BREATH, { opacity: 110 }, 'sineInOut')
        .to(BREATH, { opacity: 255 }, 'sineInOut')
        .call(breathe)
        .start();
    };
    if (!canActivate) turn();
    breathe();
  }

  private stop(): void {
    this.shown = '';
    for (const node of [this.rays, this.glow]) {
      stopTweens(node);
      node.active = false;
    }
  }
}
