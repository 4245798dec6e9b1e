import { Component } from '../../../../engine/node/Component';
import { tween } from '../../../../engine/tween/Tween';

const SECONDS = 0.6;
const FAINT = 110;

/** Lets a lamp glow and fade while something is fetched: whoever waits sees that the game hasn't stopped. */
export class Breath extends Component {
  protected override onLoad(): void {
    tween(this.node)
      .repeat(Infinity, (breath) => breath.to(SECONDS, { opacity: FAINT }).to(SECONDS, { opacity: 255 }))
      .start();
  }
}
