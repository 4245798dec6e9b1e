/** Copies lists, maps and records all the way down. A copy of an object is a plain record; regular expressions stay. */
export function deepCopy<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null || value instanceof RegExp) return value;
  if (Array.isArray(value)) return value.map(deepCopy) as Value;
  if (value instanceof Map) return new Map([...value].map(([key, entry]) => [key, deepCopy(entry)])) as Value;
  const copy: Record<string, unknown> = {};
  // Inherited fields, too: rows of tables have some.
  for (const key in value) if (key !== '__proto__') copy[key] = deepCopy(value[key]);
  return copy as Value;
}

type ObjectMap = Map<string, unknown>;

/** A record as a map. What lies in it becomes a map as well, also lists and null. */
export const creatorObjectMap = (record: object | null): ObjectMap =>
  new Map(
    Object.entries(record ?? {}).map(([key, value]) => [
      key,
      typeof value === 'object' ? creatorObjectMap(value) : value,
    ]),
  );

let idSeed = 1;

/** A text that stands for an object. With `create`, an object that has none gets one. */
export function getClassId(object: { uuid?: unknown; id?: unknown }, create = false): string | undefined {
  const id = object.uuid ?? object.id;
  if (id === undefined && create) return (object.uuid = String(idSeed++)) as string;
  return id === undefined ? undefined : String(id);
}
