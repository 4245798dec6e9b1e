/*
 * Serves the engine's assets from a local folder through Node's file system, with an address as
 * subfolder and a file as path below it. Texts, pictures and prefabs take their usual form, but a
 * picture carries only the size found in its first bytes. Failed reads reject the promise.
 */
import { readdir, readFile } from 'node:fs/promises';
import { join, relative, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type Texts, unpack } from '../assets/archive';
import type { AssetSource, Picture } from '../assets/source';
import type { Prefab } from '../prefab/prefab';

/** Files from a folder, for the game without a page: pictures have sizes, and nothing to draw. */
export class DiskSource implements AssetSource {
  constructor(private readonly folder: string) {}

  async files(address: string): Promise<readonly string[]> {
    const root = join(this.folder, address);
    const entries = await readdir(root, { recursive: true, withFileTypes: true });
    // Folders are listed too and must go. Paths become relative to the address, with slashes on
    // every platform.
    return entries
      .filter((entry) => entry.isFile())
      .map((entry) => relative(root, join(entry.parentPath, entry.name)).split(sep).join('/'));
  }

  async bytes(address: string, file: string): Promise<Uint8Array> {
    return readFile(join(this.folder, address, file));
  }

  async archive(address: string, file: string): Promise<Texts> {
    return unpack(await this.bytes(address, file));
  }

  async picture(address: string, file: string): Promise<Picture> {
    return { texture: null, ...sizeOf(await this.bytes(address, file), file) };
  }

  async prefab(address: string, file: string): Promise<Prefab> {
    // `import()` needs a file URL, since a Windows path with a drive letter would be taken for a
    // URL scheme.
    const url = pathToFileURL(join(this.folder, address, file)).href;
    return ((await import(/* @vite-ignore */ url)) as { default: Prefab }).default;
  }
}

/** Read from the head of a PNG or WebP file. */
function sizeOf(bytes: Uint8Array, file: string): { width: number; height: number } {
  // The bytes may be a view into a larger buffer, hence the offset.
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  if (data.getUint32(0) === 0x89504e47) return { width: data.getUint32(16), height: data.getUint32(20) };
  const kind = data.getUint32(0) === 0x52494646 ? data.getUint32(12) : 0;
  if (kind === 0x56503820)
    return { width: data.getUint16(26, true) & 0x3fff, height: data.getUint16(28, true) & 0x3fff };
  if (kind === 0x56503858)
    return { width: 1 + (data.getUint32(23, true) >> 8), height: 1 + (data.getUint32(26, true) >> 8) };
  if (kind === 0x5650384c) {
    const bits = data.getUint32(21, true);
    return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >> 14) & 0x3fff) };
  }
  throw new Error(`${file} is neither PNG nor WebP.`);
}
