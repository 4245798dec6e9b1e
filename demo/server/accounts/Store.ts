import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { rename, rm, writeFile } from 'node:fs/promises';
import type { Server } from 'node:net';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { attempt } from '../attempt';
import { lock } from './lock';
import { unfold } from './unfold';

/** Records by their numbers. */
type Batch = ReadonlyMap<number, Uint8Array>;

/** Several records that are being written. Whatever interrupts that, the next start goes on with it. */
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
    replay(folder);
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
    await null; // the others of this breath come along
    while (this.waiting.size) {
      const records = this.waiting;
      this.waiting = new Map();
      const batch = new Map<number, Uint8Array>();
      for (const [id, record] of records) attempt(`Saving account ${id}`, () => batch.set(id, serialize(record)));
      try {
        await this.writeTogether(batch);
      } catch (error) {
        console.error(`Heroes can't be written in ${this.folder}. They wait for the next ones:`, error);
        // Some may have been written. The others must not be left behind.
        this.waiting = new Map([...records, ...this.waiting]);
        break;
      }
    }
    this.writing = null;
  }

  private async writeTogether(batch: Batch): Promise<void> {
    const journal = join(this.folder, JOURNAL);
    if (batch.size > 1) await replace(journal, serialize(batch));
    for (const [id, bytes] of batch) await replace(join(this.folder, String(id)), bytes);
    if (batch.size > 1) await rm(journal);
  }
}

/** The new file takes the place of the old one only when it is complete. */
async function replace(file: string, bytes: Uint8Array): Promise<void> {
  await writeFile(`${file}.new`, bytes, { flush: true });
  await rename(`${file}.new`, file);
}

/** Ends what was interrupted. */
function replay(folder: string): void {
  const journal = join(folder, JOURNAL);
  if (!existsSync(journal)) return;
  for (const [id, bytes] of deserialize(readFileSync(journal)) as Batch) {
    const file = join(folder, String(id));
    writeFileSync(`${file}.new`, bytes, { flush: true });
    renameSync(`${file}.new`, file);
  }
  rmSync(journal);
}
