import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { mkdir, readdir, rename, rm, writeFile } from 'node:fs/promises';
import type { Server } from 'node:net';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { attempt } from '../attempt';
import { nextTurn, SHARE_MS } from '../inTurns';
import { lock } from './lock';
import { replay, unfold } from './unfold';

/** Here lie records that have been written together. Whatever interrupts their way to their places, the next start goes on. */
const JOURNAL = 'journal';

export class FolderTaken extends Error {}

/**
 * Records on the disk, a file each. Nobody waits while they are written. Those that are saved in one breath, before anything
 * else can happen, are there together after a crash, or none of them is. However often one is saved, the disk gets it only
 * when it is ready for it, and as it is by then.
 */
export class Store {
  private waiting = new Map<number, unknown>();
  private writing: Promise<void> | null = null;

  private constructor(
    private readonly folder: string,
    private readonly hold: Server,
  ) {}

  /** Only one server at a time can have a folder. */
  static async open(folder: string): Promise<Store> {
    mkdirSync(dirname(folder), { recursive: true });
    const hold = await lock(folder);
    if (!hold) throw new FolderTaken(`Another server already keeps its heroes in ${folder}. End that one first.`);
    unfold(folder);
    mkdirSync(folder, { recursive: true });
    replay(folder, JOURNAL);
    await settle(folder);
    return new Store(folder, hold);
  }
  /** After the last record is written. What the disk has refused is tried once more. */
  async close(): Promise<void> {
    if (!(await this.isWritten())) await this.write();
    this.hold.close();
  }

  read(): unknown[] {
    const files = readdirSync(this.folder).filter((name) => /^\d+$/.test(name));
    return files.flatMap((name) => {
      const file = join(this.folder, name);
      try {
        return [deserialize(readFileSync(file))];
      } catch (error) {
        console.error(`${file} can't be read. It is kept as ${file}.broken:`, error);
        renameSync(file, `${file}.broken`);
        return [];
      }
    });
  }

  /** Whether all that was saved until now is there. */
  async isWritten(): Promise<boolean> {
    await this.writing;
    return !this.waiting.size;
  }

  save(id: number, record: unknown): void {
    this.waiting.set(id, record);
    this.writing ??= this.write();
  }

  private async write(): Promise<void> {
    while (this.waiting.size) {
      const records = new Map<number, unknown>();
      try {
        await this.writeTogether(await this.pack(records));
      } catch (error) {
        console.error(`Heroes can't be written in ${this.folder}. They wait for the next ones:`, error);
        // Some may have been written. The others must not be left behind.
        this.waiting = new Map([...records, ...this.waiting]);
        break;
      }
    }
    this.writing = null;
  }

  /**
   * A few in each turn, until nobody waits any more. Whoever is saved anew meanwhile is packed anew, with everybody who was
   * saved in the same breath: in the end all of them are as they were after what they did together last.
   */
  private async pack(records: Map<number, unknown>): Promise<ReadonlyMap<number, Uint8Array>> {
    const packed = new Map<number, Uint8Array>();
    let began = Number.NEGATIVE_INFINITY;
    for (let count = 0; this.waiting.size; count++) {
      // Those who are saved all the time don't keep the others waiting for ever.
      const isPatient = count <= 2 * records.size;
      if (isPatient && performance.now() - began > SHARE_MS) {
        await nextTurn();
        began = performance.now();
      }
      const [id, record] = this.waiting.entries().next().value!;
      this.waiting.delete(id);
      records.set(id, record);
      attempt(`Saving account ${id}`, () => packed.set(id, serialize(record)));
    }
    return packed;
  }

  /** They count as soon as the journal has its name. */
  private async writeTogether(packed: ReadonlyMap<number, Uint8Array>): Promise<void> {
    const journal = join(this.folder, JOURNAL);
    await rm(`${journal}.new`, { recursive: true, force: true });
    await mkdir(`${journal}.new`);
    for (const [id, bytes] of packed) await writeFile(join(`${journal}.new`, `${id}`), bytes, { flush: true });
    await settle(this.folder); // what an error has left there
    await rename(`${journal}.new`, journal);
    await settle(this.folder);
  }
}

/** The records of the journal take the places of the old ones. */
async function settle(folder: string): Promise<void> {
  const journal = join(folder, JOURNAL);
  if (!existsSync(journal)) return;
  for (const name of await readdir(journal)) await rename(join(journal, name), join(folder, name));
  await rm(journal, { recursive: true });
}
