import { inflateSync, Unzip, type UnzipDecoder, type UnzipFile } from 'fflate';

/** Inflates a file in one piece. The library's own decoder works in small steps and takes four times as long. */
class WholeFile implements UnzipDecoder {
  static readonly compression = 8;
  ondata!: UnzipDecoder['ondata'];

  constructor(
    _name: string,
    _size?: number,
    private readonly originalSize?: number,
  ) {}

  push(data: Uint8Array): void {
    if (!data.length) return;
    const out = this.originalSize === undefined ? undefined : new Uint8Array(this.originalSize);
    this.ondata(null, inflateSync(data, { out }), true);
  }
}

/**
 * The files of a zip archive by their path, each with the way to its text. Nothing is inflated before somebody asks.
 * Fails if the bytes are no archive.
 */
export function openArchive(archive: Uint8Array): Map<string, () => string> {
  const files = new Map<string, () => string>();
  const unzip = new Unzip((file) => {
    if (!file.name.endsWith('/')) files.set(file.name, () => textOf(file));
  });
  unzip.register(WholeFile);
  unzip.push(archive, true);
  if (!files.size) throw new Error('This is not a zip archive with files.');
  return files;
}

/** The texts of an archive by their path. One that is damaged has its error in its place. */
export type Texts = ReadonlyMap<string, string | Error>;

/** Inflates all of them. That takes a while: see `fetchFile`. */
export function unpack(archive: Uint8Array): Texts {
  const texts = new Map<string, string | Error>();
  for (const [path, read] of openArchive(archive)) {
    try {
      texts.set(path, read());
    } catch (error) {
      texts.set(path, new Error(String(error)));
    }
  }
  return texts;
}

function textOf(file: UnzipFile): string {
  let text = '';
  file.ondata = (error, data) => {
    if (error) throw error;
    if (data.length) text = new TextDecoder().decode(data);
  };
  file.start();
  return text;
}
