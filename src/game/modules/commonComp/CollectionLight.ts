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

/** The light behind a collectible: its own colour turns behind one that the player has, gold breathes where he can have it. */
export class CollectionLight extends BComponent {
  rays!: Node;
  glow!: Node;
  private shown = '';

  protected override onDisable(): void {
    this.stop();
  }

  show(own: string, canActivate: boolean): void {
    const wanted = canActivate ? 'ready' : own;
    if (wanted === this.shown) return;
    this.stop();
    this.shown = wanted;
    if (!wanted) return;
    const { rays, glow } = this;
    rays.active = !canActivate;
    glow.active = true;
    rays.color = glow.color = canActivate ? READY : (COLOURS[wanted] ?? READY);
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
