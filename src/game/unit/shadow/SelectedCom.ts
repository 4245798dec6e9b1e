import { UnitType } from '../../../config/GameDefine';
import type { Graphics } from '../../../engine/components/Graphics';
import { Component } from '../../../engine/node/Component';
import type { VoEntity } from '../VoEntity';

const INK = 0x2a1c2e;
const PLAIN = 0xffe9b0;
const COLORS: Partial<Record<UnitType, number>> = { [UnitType.Monster]: 0xfb5762, [UnitType.Hero]: 0x65b4ff };
const RADIUS = 50;
const WIDTH = 6;
const EDGE = 2;
/** The marks at its four sides point inwards. */
const TIP = 12;

/** The ring under a unit that is selected or locked on. */
export class SelectedCom extends Component {
  /** Lies flat on the ground: the ring is drawn round. */
  ring!: Graphics;

  init({ unitType }: VoEntity): void {
    this.draw(COLORS[unitType] ?? PLAIN);
  }

  private draw(color: number): void {
    const { ring } = this;
    ring.clear().ring(0, 0, RADIUS, WIDTH + 2 * EDGE, INK);
    for (const [x, y] of [
      [1, 0],
      [0, 1],
      [-1, 0],
      [0, -1],
    ] as const) {
      const at = (out: number, aside: number) => ({ x: x * out - y * aside, y: y * out + x * aside });
      const tip = (edge: number) => [
        at(RADIUS - TIP - edge, 0),
        at(RADIUS + edge, TIP / 2 + edge),
        at(RADIUS + edge, -TIP / 2 - edge),
      ];
      ring.fill(tip(EDGE), INK).fill(tip(0), color);
    }
    ring.ring(0, 0, RADIUS, WIDTH, color);
  }
}
