/** A file of a package. */
export interface PackageFile {
  readonly md5: string;
  readonly size: number;
  /** An archive that is unpacked where it lies. */
  readonly compressed?: boolean;
}

/** What a package consists of, and where its next version is found. */
export interface Manifest {
  readonly version: string;
  readonly packageUrl: string;
  readonly remoteManifestUrl: string;
  readonly remoteVersionUrl: string;
  readonly assets: Readonly<Record<string, PackageFile>>;
  readonly searchPaths: readonly string[];
}

/** Null if it is none. */
export function readManifest(text: string): Manifest | null {
  try {
    const record = JSON.parse(text) as Partial<Manifest> | null;
    if (!record || typeof record !== 'object' || typeof record.version !== 'string') return null;
    return {
      packageUrl: '',
      remoteManifestUrl: '',
      remoteVersionUrl: '',
      ...record,
      version: record.version,
      assets: Object.assign(Object.create(null) as object, record.assets),
      searchPaths: record.searchPaths ?? [],
    };
  } catch {
    return null;
  }
}

/** Lists come from a server: nothing is ever written outside of the update's own folder. */
export const isInside = (path: string): boolean =>
  path !== '' && !/^[\\/]|^[a-z]:|\0/i.test(path) && !path.split(/[\\/]/).includes('..');
