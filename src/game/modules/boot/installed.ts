import { Store } from '../../../manager/settings/Store';
import { type Manifest, readManifest } from '../../../platform/hotUpdate/Manifest';

/** Under which the device remembers the installed version, and where the app looks for files when it starts. */
export const GameLocalKey = {
  CurrentV5Versions: 'CurrentV5Versions',
  HotUpdateSearchPaths: 'HotUpdateSearchPaths',
} as const;

const publishType = 'develop';
const remotePath = 'hotupdate';

/** Where the updates of a phone build lie. */
export const getCacheRootPath = (): string =>
  `${globalThis.nativeBridge?.files.writablePath ?? '/'}${publishType}/${remotePath}`;

/** Folders that came with the app. */
export const ownPaths = (): readonly string[] =>
  globalThis.nativeBridge!.files.searchPaths.filter((folder) => !folder.startsWith(getCacheRootPath()));

/** Of the first of these folders that has one. */
export function findManifest(folders: readonly string[]): Manifest | null {
  for (const folder of folders) {
    const path = `${folder.replace(/\/$/, '')}/project.manifest`;
    const manifest = readManifest(globalThis.nativeBridge!.files.read(path));
    if (manifest?.version) return manifest;
  }
  return null;
}

/** Of the game's files on this phone. Pages have none: they are always new. */
export function getCurrentVersion(): string {
  const stored = String(Store.getItem(GameLocalKey.CurrentV5Versions));
  if (stored || !globalThis.nativeBridge) return stored;
  return findManifest([getCacheRootPath(), ...globalThis.nativeBridge.files.searchPaths])?.version ?? '';
}
