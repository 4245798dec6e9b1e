/** A boss without a number of its own in the tables. */
const USUAL_BARS = 20;
/** Health is a whole number and a bar of it needn't be: what is missing to a full bar by less than this isn't missing. */
const TOLERANCE = 1e-6;

/** A boss has several bars of health, one behind the other. How many are left behind the first, and how full that one is. */
export function barsOf(hp: number, maxHp: number, bars: number = USUAL_BARS): readonly [left: number, fill: number] {
  if (maxHp <= 0 || hp <= 0) return [0, 0];
  const height = (hp * bars) / maxHp;
  const left = Math.floor(height + TOLERANCE);
  const fill = height - left;
  return [left, fill <= TOLERANCE ? 1 : fill];
}
