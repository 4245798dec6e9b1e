import type { Prefab } from '../prefab/prefab';
import type { Texts } from './archive';
import { host, type Picture } from './source';

/** The invisible character that some ids carry and our files don't. */
const INVISIBLE = /\u200c/g;
const MOST_DOWNLOADS = 32;

let running = 0;
const waiting: (() => void)[] = [];
/** What is fetched ahead, and lets everything pass that somebody waits for. */
const ahead: (() => void)[] = [];

/** Browsers choke on hundreds of requests at once. */
async function queued<T>(download: () => Promise<T>, line = waiting): Promise<T> {
  if (running >= MOST_DOWNLOADS) await new Promise<void>((resolve) => line.push(resolve));
  running++;
  try {
    return await download();
  } finally {
    running--;
    (waiting.shift() ?? ahead.shift())?.();
  }
}

function add(lists: Map<string, string[]>, key: string, value: string): void {
  const list = lists.get(key);
  if (list) list.push(value);
  else lists.set(key, [value]);
}

/** The files of one folder of `assets`, found by path without their endings. */
export class Bundle {
  readonly #endings = new Map<string, string[]>();
  /** By ending. */
  readonly #paths = new Map<string, string[]>();

  constructor(
    readonly name: string,
    readonly address: string,
    readonly version: string | null,
    files: readonly string[],
  ) {
    for (const file of files) {
      const dot = file.lastIndexOf('.');
      const path = file.slice(0, dot);
      const ending = file.slice(dot + 1);
      add(this.#endings, path, ending);
      add(this.#paths, ending, path);
    }
  }

  has(path: string, endings?: readonly string[]): boolean {
    const own = this.#endings.get(path.replace(INVISIBLE, ''));
    return !!own && (!endings || own.some((ending) => endings.includes(ending)));
  }

  /** All paths below a folder; without a name, those of the whole bundle. */
  paths(folder: string): string[] {
    return [...this.#endings.keys()].filter((path) => !folder || path.startsWith(`${folder}/`));
  }

  /** The path of the only such file of a folder. */
  findIn(folder: string, ending: string): string | null {
    const start = `${folder}/`;
    const found = this.#paths
      .get(ending)
      ?.filter((path) => path.startsWith(start) && !path.includes('/', start.length));
    return found?.length === 1 ? found[0]! : null;
  }

  bytes(path: string, endings?: readonly string[]): Promise<Uint8Array> {
    return queued(() => host.source.bytes(this.address, this.fileOf(path, endings)));
  }

  /** All files of a path, whatever their endings: the host keeps them for the next request. */
  async fetch(path: string): Promise<void> {
    const endings = this.#endings.get(path.replace(INVISIBLE, ''));
    const download = (ending: string): Promise<Uint8Array> =>
      host.source.bytes(this.address, this.fileOf(path, ending ? [ending] : undefined));
    await Promise.all((endings ?? ['']).map((ending) => queued(() => download(ending), ahead)));
  }

  archive(path: string): Promise<Texts> {
    return queued(() => host.source.archive(this.address, this.fileOf(path)));
  }

  picture(path: string, isPremultiplied = false): Promise<Picture> {
    const file = (): string => this.fileOf(path, ['webp', 'png', 'jpg']);
    return queued(() => host.source.picture(this.address, file(), isPremultiplied));
  }

  prefab(path: string, isAhead = false): Promise<Prefab> {
    return queued(() => host.source.prefab(this.address, this.fileOf(path, ['tsx'])), isAhead ? ahead : waiting);
  }

  /** The address that a player such as an audio element asks for itself. */
  fileOf(path: string, endings?: readonly string[]): string {
    const plain = path.replace(INVISIBLE, '');
    const ending = this.#endings.get(plain)?.find((own) => !endings || endings.includes(own));
    if (!ending) throw new Error(`There is no ${endings?.join(' or ') ?? 'file'} ${path} in the bundle ${this.name}.`);
    return `${plain}.${ending}`;
  }
}
