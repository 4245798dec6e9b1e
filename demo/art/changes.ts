import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const hash = (source: unknown): string =>
  createHash('sha256').update(JSON.stringify(source)).digest('base64url').slice(0, 12);

/**
 * Compares what results are made from with a record of the last time. The record belongs to the results and is committed
 * with them. Report each new result with `done`, and `save` the record at the end.
 */
export function changes(
  record: string,
  sources: ReadonlyMap<string, unknown>,
  exists: (name: string) => boolean,
): { readonly changed: readonly string[]; done(name: string): void; save(): void } {
  const made: Record<string, string> = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : {};
  const now = new Map([...sources].map(([name, source]) => [name, hash(source)]));
  const known = new Map(Object.entries(made));
  return {
    changed: [...now.keys()].filter((name) => known.get(name) !== now.get(name) || !exists(name)),
    done: (name) => void known.set(name, now.get(name) ?? ''),
    save() {
      const lines = [...now.keys()].filter((name) => known.has(name)).map((name) => [name, known.get(name)]);
      writeFileSync(record, `${JSON.stringify(Object.fromEntries(lines), null, 1)}\n`);
    },
  };
}
