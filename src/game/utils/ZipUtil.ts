// The game doesn't use this: `openArchive` unpacks its tables.

import { openArchive } from '../../engine/assets/archive';

type Texts = Record<string, string>;

export class ZipUtil {
  /**
   * Unpacks all files of an archive as texts by prefix and path. Exactly one of the callbacks is called; an archive without
   * files is a failure.
   */
  static unZipToMemory(
    archive: Uint8Array,
    target: unknown,
    onOk?: ((texts: Texts) => void) | null,
    onFail?: ((reason: string) => void) | null,
    prefix = '',
  ): void {
    let texts: Texts;
    try {
      const files = [...openArchive(archive)].filter(([path]) => !path.includes('.DS_Store'));
      if (!files.length) throw new Error('The archive has no files.');
      texts = Object.fromEntries(files.map(([path, read]) => [prefix + path, read()]));
    } catch (error) {
      console.error('ZipUtil.unZipToMemory', error);
      onFail?.call(target, `The archive can't be unpacked: ${error}`);
      return;
    }
    onOk?.call(target, texts);
  }
}
