// Where the rows of each part of a price begin.
const LEVEL = 10000;
const QUALITY = 20000;
const BLESSING = 30000;
const SUIT = 40000;

const CHEAPEST = 0.3;
const DEAREST = 3;
/** Of the buy-out price: what a bid raises at least, and from where on nobody bids any more. */
const STEP = 0.1;
const CLOSED = 0.9;

/** The rows that together make the usual price of a piece. */
export const priceRows = (level: number, quality: number, blessing: number, suit: number): readonly number[] => [
  LEVEL + level,
  QUALITY + quality,
  BLESSING + blessing,
  SUIT + suit,
];

/** Between which prices something of this usual price may be offered. */
export const priceLimits = (usual: number): [lowest: number, highest: number] => [
  Math.max(1, Math.floor(usual * CHEAPEST)),
  usual * DEAREST,
];

/** By how much bids rise; 0 for what costs next to nothing. */
export const raiseStep = (final: number): number => Math.floor(final * STEP);
/** Whether it can only be bought out. */
export const isClosed = (price: number, final: number): boolean => price > CLOSED * final;
