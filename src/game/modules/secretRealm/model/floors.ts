import { type LandFace, landPicture } from '../../boxBag/model/chapters';

/** Who is met on each floor first. */
const DWELLERS = [10403, 10401, 10402, 10404, 10403, 10404, 10405, 10402, 10401, 10451] as const;

/** All floors are one land, each in another light. */
const LIGHTS = [
  ...[0xffffff, 0xffdcb0, 0xa9bdf5, 0xb6a6ee, 0xffe58a],
  ...[0xf2b3c4, 0xd8c3a5, 0x8fd8ea, 0xffb48a, 0x8f96c8],
] as const;

/** Floors count from 1. */
export const floorFace = (floor: number): LandFace => ({
  picture: landPicture('realm'),
  light: LIGHTS[floor - 1] ?? LIGHTS[0],
  ruler: DWELLERS[floor - 1] ?? DWELLERS[0],
});
