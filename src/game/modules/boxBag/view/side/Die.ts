import { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';

/** Which pips are there: the corners from the upper left one clockwise, the middles of left and right, the heart. */
const FACES: readonly (readonly number[])[] = [
  [],
  [6],
  [0, 2],
  [0, 2, 6],
  [0, 1, 2, 3],
  [0, 1, 2, 3, 6],
  [0, 1, 2, 3, 4, 5],
];

export const hasPip = (number: number, pip: number): boolean => !!FACES[number]?.includes(pip);

export class Die extends Component {
  pips: Node[] = [];

  show(number: number): void {
    this.pips.forEach((pip, i) => {
      pip.active = hasPip(number, i);
    });
  }
}
