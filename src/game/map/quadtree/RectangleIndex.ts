import type { Box } from '../../../engine/node/space';

/** Pixels of a field. Most things lie in one to four of them. */
const FIELD = 800;

/** Finds the things that lie in a rectangle of the map. */
export class RectangleIndex<Thing extends Box> {
  private readonly fields = new Map<string, Thing[]>();

  add(thing: Thing): void {
    for (const key of fieldsOf(thing)) {
      const field = this.fields.get(key);
      if (field) field.push(thing);
      else this.fields.set(key, [thing]);
    }
  }

  /** Each of them once. */
  query(box: Box): Set<Thing> {
    const found = new Set<Thing>();
    for (const key of fieldsOf(box))
      for (const thing of this.fields.get(key) ?? []) if (overlap(thing, box)) found.add(thing);
    return found;
  }

  get all(): Set<Thing> {
    return new Set([...this.fields.values()].flat());
  }

  clear(): void {
    this.fields.clear();
  }
}

const overlap = (a: Box, b: Box): boolean =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;

function* fieldsOf({ x, y, width, height }: Box): Generator<string> {
  for (let row = Math.floor(y / FIELD); row <= Math.floor((y + height) / FIELD); row++)
    for (let column = Math.floor(x / FIELD); column <= Math.floor((x + width) / FIELD); column++)
      yield `${column} ${row}`;
}
