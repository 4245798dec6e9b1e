/** Those that a list shows before anybody scrolls. */
export function firstShelves<Shelf>(
  shelves: readonly Shelf[],
  heightOf: (shelf: Shelf) => number,
  height: number,
): readonly Shelf[] {
  let top = 0;
  return shelves.filter((shelf) => {
    const isSeen = top < height;
    top += heightOf(shelf);
    return isSeen;
  });
}
