import { mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { rename, writeFile } from 'node:fs/promises';
import type { Server } from 'node:net';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { lock } from './lock';
import { unfold } from './unfold';

/** Records on the disk, a file each. Nobody waits while they are written. */
export class Store {
  /** What still has to be written, by the numbers of the records. */
  private readonly waiting = new Map<number, Buffer>();
  private writing: Promise<void> | null = null;

  private constructor(
    private readonly folder: string,
    private readonly hold: Server,
  ) {}

  /** Only one server at a time can have a folder. */
  static async open(folder: string): Promise<Store> {
    mkdirSync(dirname(folder), { recursive: true });
    const hold = await lock(folder);
    if (!hold) throw new Error(`Another server already keeps its heroes in ${folder}. End that one first.`);
    unfold(folder);
    mkdirSync(folder, { recursive: true });
    return new Store(folder, hold);
  }
  /** After the last record is written. */
  async close(): Promise<void> {
    await this.writing;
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

  save(id: number, record: unknown): void {
    this.waiting.set(id, serialize(record));
    this.writing ??= this.write();
  }

  private async write(): Promise<void> {
    for (const [id, bytes] of this.waiting) {
      this.waiting.delete(id);
      const file = join(this.folder, String(id));
      try {
        // The new file takes the place of the old one only when it is complete.
        await writeFile(`${file}.new`, bytes, { flush: true });
        await rename(`${file}.new`, file);
      } catch (error) {
        console.error(`${file} can't be written:`, error);
      }
    }
    this.writing = null;
  }
}
