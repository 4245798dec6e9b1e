import type { Label } from '../../../engine/components/Label';
import { Mask } from '../../../engine/components/Mask';
import type { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';

/** Travel and lowest place of the liquid's surface, and the height of a full ball. */
const LINE_TRAVEL = 79;
const LINE_LOWEST = -5;
const FULL_HEIGHT = 74;

/** Hit points or mana as the liquid in a ball. */
export class BallBarCom extends Component {
  /** The liquid, cut off by a mask as high as it stands. */
  mask2!: Node;
  /** The surface, and the room for it. */
  lineNode!: Node;
  lineMask!: Node;
  proLab!: Label;
  /** Where the liquid is cut off by itself, and needs no mask. */
  liquid: Sprite | null = null;

  /** Without a maximum, as before the hero's first properties, the ball is empty. */
  setPro(value: number, max: number): void {
    const share = max > 0 ? value / max : 0;
    const isFull = share >= 1;
    this.lineNode.setPosition(0, LINE_LOWEST + share * LINE_TRAVEL);
    this.lineNode.width = this.lineMask.width * 2 * Math.sqrt(share * (1 - Math.min(1, share))); // a chord of the ball
    this.lineMask.active = !isFull;
    const mask = this.mask2.getComponent(Mask);
    if (mask) mask.enabled = !isFull;
    this.mask2.height = share * FULL_HEIGHT;
    if (this.liquid) this.liquid.fill = share;
    this.proLab.string = `${Math.round(share * 100)}%`;
  }
}
