import { openArchive, type Texts } from '../../engine/assets/archive';
import type { AssetKind, AssetKinds } from '../../engine/assets/kinds';
import { guard } from '../../engine/guard';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { Singleton } from '../../framework/Singleton';

/** A text, or the way to it: packed files are inflated when somebody reads them. Damaged ones have their error. */
type HeldFile = string | Error | (() => string);

const HIDDEN = '.DS_Store';

/** Holds the game's tables ("config/CFG_Scene.json") and map files ("map/..."), and hands them out parsed. */
export class ResManager extends Singleton {
  readonly #files = new Map<string, HeldFile>();
  /** The files of a game have come. The login has none. */
  isFilled = false;

  /**
   * Holds every file of a zip archive, packed or unpacked, under `folder` + "/" + its path. Fails if the bytes are no
   * archive.
   */
  addArchive(folder: string, archive: Uint8Array | Texts): void {
    for (const [path, text] of archive instanceof Uint8Array ? openArchive(archive) : archive) {
      if (!path.endsWith(HIDDEN)) this.add(`${folder}/${path}`, text);
    }
  }

  /** Texts by their file name. A file that is already held keeps its text. */
  setChromeCfg(files: Readonly<Record<string, string>>): void {
    for (const [name, text] of Object.entries(files)) this.add(name, text);
  }

  private add(name: string, file: HeldFile): void {
    this.isFilled = true;
    if (!this.#files.has(name)) this.#files.set(name, file);
  }

  /**
   * The parsed file, or null without a readable one. `deleteAfterRead` frees its text, so that a second read gives
   * null; a text that can't be parsed stays.
   */
  readConfigFile(name: string, deleteAfterRead = false, extension = 'json'): unknown {
    const loaded = this.getRes(name, 'json');
    if (loaded) return loaded;
    const key = `${name}.${extension}`;
    const held = this.#files.get(key);
    if (!held) return null;
    try {
      if (held instanceof Error) throw held;
      const text = typeof held === 'string' ? held : held();
      const value: unknown = text ? JSON.parse(text) : null;
      if (deleteAfterRead) this.#files.delete(key);
      return value;
    } catch (error) {
      guard.report(error, `ResManager: ${key}`);
      return null;
    }
  }

  /** Before the archives are loaded anew. */
  clearCfg(): void {
    this.#files.clear();
  }

  /** An asset that is already loaded. */
  getRes<Kind extends AssetKind>(path: string, kind: Kind): AssetKinds[Kind] | null {
    return LoadUtils.get(path, kind);
  }
}
