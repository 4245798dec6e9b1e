type Curve = (share: number) => number;

/** How far back a movement swings before it sets off: 10 % of its way. */
const SWING = 1.70158;

type Family = 'quad' | 'cubic' | 'quart' | 'sine' | 'back';

/** `cubicIn` begins slowly, `cubicOut` ends slowly, `cubicInOut` does both. */
export type Ease = 'linear' | `${Family}${'In' | 'Out' | 'InOut'}`;

const swing =
  (width: number): Curve =>
  (share) =>
    share * share * ((width + 1) * share - width);

/** The curves that begin slowly. The others are these, turned around. */
const families: Readonly<Record<Family, Curve>> = {
  quad: (share) => share ** 2,
  cubic: (share) => share ** 3,
  quart: (share) => share ** 4,
  sine: (share) => 1 - Math.cos((share * Math.PI) / 2),
  back: swing(SWING),
};

const backwards =
  (curve: Curve): Curve =>
  (share) =>
    1 - curve(1 - share);

const both =
  (curve: Curve): Curve =>
  (share) =>
    share < 0.5 ? curve(2 * share) / 2 : 1 - curve(2 - 2 * share) / 2;

export const easings = Object.fromEntries([
  ['linear', (share: number) => share],
  ...Object.entries(families).flatMap(([name, curve]) => [
    [`${name}In`, curve],
    [`${name}Out`, backwards(curve)],
    // Each half has half of the way, and needs a wider swing to be seen.
    [`${name}InOut`, both(name === 'back' ? swing(SWING * 1.525) : curve)],
  ]),
]) as Readonly<Record<Ease, Curve>>;
