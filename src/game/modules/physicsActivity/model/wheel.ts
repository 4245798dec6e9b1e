/** Of the wheel, counted against the clock from its lowest point. */
export const FIELDS = 25;
export const FIELD_DEGREES = 360 / FIELDS;

const normalise = (degrees: number): number => ((degrees % 360) + 360) % 360;

/** Which field of a wheel that stands so is at the bottom, where knives arrive. */
export const fieldAtBottom = (angle: number): number =>
  Math.min(FIELDS - 1, Math.floor(normalise(-angle) / FIELD_DEGREES));

/** How far the wheel has to turn from its rest until the middle of a field is at the bottom, the other way round. */
export const middleOf = (field: number): number => (field + 0.5) * FIELD_DEGREES;

/** A bit for each field that holds a knife. */
export const fieldsIn = (mask: number): number[] =>
  Array.from({ length: FIELDS }, (_, field) => field).filter((field) => Math.floor(mask / 2 ** field) % 2 === 1);
