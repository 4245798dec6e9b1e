import type { VertexEffect } from '../../../../engine/parts/FullShape';

/** Pixels to the side for each pixel above the ground. */
const SWAY = 0.08;
let time = 0;

/** Leans a figure to and fro, as seen through the air over a flame. */
export const warmAir: VertexEffect = {
  begin(skeleton) {
    ({ time } = skeleton);
  },
  transform(position) {
    position.x += SWAY * position.y * Math.sin(4 * time);
  },
  end() {},
};
