/** Where something goes. If all places are full the player has to choose one; 0 without a choice means that none is open. */
export type Place = readonly [place: number, choose: boolean];

/** The first free one. The only one that is open is used again. */
export function placeFor(
  places: readonly number[],
  isOpen: (place: number) => boolean,
  isTaken: (place: number) => boolean,
): Place {
  const taken = places.filter(isTaken);
  const open = places.filter(isOpen);
  if (open.length && open.length === taken.length) return taken.length === 1 ? [taken[0]!, false] : [0, true];
  return [open.find((place) => !isTaken(place)) ?? 0, false];
}
