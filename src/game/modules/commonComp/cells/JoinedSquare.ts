import { Sprite } from '../../../../engine/components/Sprite';
import { Quads } from '../../../../engine/parts/Quads';

/** How a corner of a square goes on, in the order of the picture. */
export enum Joint {
  None,
  Upright,
  Level,
  /** Both ways, around an empty place. */
  Inner,
  All,
}
const JOINTS = 5;

/** Of a side of the picture: as far as the middle, or from there on. Its very edge would let the neighbour shine in. */
const HALVES = [
  [0.01, 0.5],
  [0.5, 0.99],
] as const;

/** A square of a shape. Its picture has one for each joint, and every quarter is taken from the one that fits. */
export class JoinedSquare extends Sprite {
  /** Of the upper left corner, the upper right one, and those below. */
  private joints: readonly Joint[] = [];
  #quads: Quads | null = null;

  join(joints: readonly Joint[]): void {
    this.joints = joints;
    this.repaint();
  }

  protected override paint(): void {
    const { frame, joints, node } = this;
    if (!frame?.texture) return this.setParts([]);
    this.#quads ??= new Quads(node.view);
    const quads = this.#quads;
    quads.setTexture(frame.texture);
    quads.reset(joints.length, null);
    const { width, height } = node;
    const [left, top] = [-width * node.anchorX, -height * (1 - node.anchorY)];
    const [across, down] = [(frame.u1 - frame.u0) / JOINTS, frame.v1 - frame.v0];
    joints.forEach((joint, i) => {
      const [column, row] = [i % 2, i >> 1];
      const [u0, u1] = HALVES[column]!.map((share) => frame.u0 + (joint + share) * across);
      const [v0, v1] = HALVES[row]!.map((share) => frame.v0 + share * down);
      const [x, y] = [left + (column * width) / 2, top + (row * height) / 2];
      quads.add(x, y, x + width / 2, y + height / 2, u0!, v0!, u1!, v1!);
    });
    this.setParts([quads]);
  }
}
