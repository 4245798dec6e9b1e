// The game doesn't use this: prices are a `CostEntry`.

/** So many of an item or a resource. */
export class Cost {
  id = 0;
  num = 0;
}
