import { landPicture } from '../../boxBag/model/chapters';

/** Who is met on each floor first. */
const DWELLERS = [10403, 10401, 10402, 10404, 10403, 10404, 10405, 10402, 10401, 10451] as const;

/** Floors count from 1. */
export const floorFace = (floor: number): { readonly picture: string; readonly ruler: number } => ({
  picture: landPicture('realm'),
  ruler: DWELLERS[floor - 1] ?? DWELLERS[0],
});
