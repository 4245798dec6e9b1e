import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';

interface Book {
  readonly lastId: number;
  readonly accounts: readonly { readonly id: number }[];
}

/** All players used to be in one file, where their folder is now. If this is interrupted, the next start goes on. */
export function unfold(folder: string): void {
  const book = `${folder}.old`;
  if (statSync(folder, { throwIfNoEntry: false })?.isFile()) renameSync(folder, book);
  if (existsSync(folder) || !existsSync(book)) return;
  const next = `${folder}.new`;
  mkdirSync(next, { recursive: true });
  try {
    const { lastId, accounts } = deserialize(readFileSync(book)) as Book;
    for (const account of accounts) writeFileSync(join(next, String(account.id)), serialize({ ...account, lastId }));
  } catch (error) {
    console.error(`The heroes in ${book} can't be read:`, error);
    return renameSync(book, `${folder}.broken`);
  }
  renameSync(next, folder);
  rmSync(book);
}

/** A journal used to be one file, too. */
export function replay(folder: string, name: string): void {
  const journal = join(folder, name);
  if (!statSync(journal, { throwIfNoEntry: false })?.isFile()) return;
  for (const [id, bytes] of deserialize(readFileSync(journal)) as ReadonlyMap<number, Uint8Array>) {
    const file = join(folder, `${id}`);
    writeFileSync(`${file}.new`, bytes, { flush: true });
    renameSync(`${file}.new`, file);
  }
  rmSync(journal);
}
