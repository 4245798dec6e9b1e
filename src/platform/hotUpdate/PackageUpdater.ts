import { unzipSync } from 'fflate';
import type { NativeFiles } from '../NativeBridge';
import { isInside, type Manifest, type PackageFile, readManifest } from './Manifest';
import { md5 } from './md5';

const PROJECT = 'project.manifest';

type CheckResult = 'current' | 'newer' | 'unreachable';
export interface Progress {
  readonly downloadedBytes: number;
  readonly totalBytes: number;
  readonly downloadedFiles: number;
  readonly totalFiles: number;
}

const TOGETHER = 8;
const NO_ROOM = 'The device has no room for the update.';
/** Without a single byte. Large files may take as long as they need. */
const SILENCE_MS = 30_000;

/** A file that the server doesn't have: its list may have changed meanwhile. */
export class MissingFile extends Error {}

/**
 * Brings the installed content to the version on the server. What arrives is kept in a folder beside it until all is there
 * and right, so an update that was cut off goes on where it stopped, and a bad one never touches the game.
 */
export class PackageUpdater {
  readonly temporary: string;
  /** The new files, below it. Its own list lies beside them. */
  private readonly fetched: string;
  private remote: Manifest | null = null;

  constructor(
    private readonly files: NativeFiles,
    private readonly storage: string,
    private readonly local: Manifest,
    /** Below 0 if the second version is newer. */
    private readonly compare: (local: string, remote: string) => number,
    /** Lists name the servers of one region; this one may be another. */
    private readonly place: (address: string) => string = (address) => address,
  ) {
    this.temporary = `${storage}_temp`;
    this.fetched = `${this.temporary}/files`;
  }

  async check(): Promise<CheckResult> {
    try {
      const version = await this.fetchManifest(this.local.remoteVersionUrl);
      // Versions that can't be compared count as equal, or the game would update and restart for ever.
      if (!(this.compare(this.local.version, version.version) < 0)) return 'current';
      this.remote = await this.fetchManifest(this.local.remoteManifestUrl);
      return 'newer';
    } catch (error) {
      console.error('下载远程manifest文件失败', error);
      return 'unreachable';
    }
  }

  private async fetchManifest(url: string): Promise<Manifest> {
    const manifest = readManifest(new TextDecoder().decode(await this.fetch(url)));
    if (!manifest) throw new Error(`${url} is no manifest.`);
    return manifest;
  }

  private async fetch(address: string): Promise<Uint8Array> {
    const url = this.place(address);
    if (!url.startsWith('https://')) throw new Error(`${url} isn't safe.`);
    const stop = new AbortController();
    const giveUp = (): void => stop.abort(new Error(`${url} has fallen silent.`));
    let patience = setTimeout(giveUp, SILENCE_MS);
    try {
      const answer = await fetch(url, { signal: stop.signal });
      if (answer.status === 404) throw new MissingFile(url);
      if (!answer.ok) throw new Error(`${url} answered ${answer.status}.`);
      const heard = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
        transform(piece, out) {
          clearTimeout(patience);
          patience = setTimeout(giveUp, SILENCE_MS);
          out.enqueue(piece);
        },
      });
      return new Uint8Array(await new Response(answer.body?.pipeThrough(heard)).arrayBuffer());
    } finally {
      clearTimeout(patience);
    }
  }

  /** Fetches what changed. Resolves with the new version as soon as the game can start with it. */
  async update(tell: (progress: Progress) => void): Promise<Manifest> {
    const remote = this.remote!;
    const changed = Object.entries(remote.assets).filter(([path, { md5 }]) => this.local.assets[path]?.md5 !== md5);
    const bad = changed.find(([path]) => !isInside(path));
    if (bad) throw new Error(`The manifest names a file outside: ${bad[0]}`);
    this.prepareFolder(remote);
    const progress = {
      downloadedBytes: 0,
      totalBytes: changed.reduce((sum, [, { size }]) => sum + size, 0),
      downloadedFiles: 0,
      totalFiles: changed.length,
    };
    const waiting = [...changed];
    const work = async (): Promise<void> => {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        await this.bring(...next);
        progress.downloadedBytes += next[1].size;
        progress.downloadedFiles++;
        tell(progress);
      }
    };
    const stopAll = (error: unknown): never => {
      waiting.length = 0;
      throw error;
    };
    // All have to end: a late file of this list must not fall among those of the next one.
    const ends = await Promise.allSettled(Array.from({ length: TOGETHER }, () => work().catch(stopAll)));
    const failure = ends.find((end) => end.status === 'rejected');
    if (failure) throw failure.reason;
    this.unpack(changed);
    if (changed.length && !this.files.moveInto(this.fetched, this.storage)) throw new Error(NO_ROOM);
    this.writeList(this.storage, remote); // last: if the app ends before, the next start goes on here
    this.files.removeFolder(this.temporary);
    return remote;
  }

  /** Everything in the folder comes into force: what was fetched for another version has to go. */
  private prepareFolder(remote: Manifest): void {
    if (this.files.read(`${this.temporary}/${PROJECT}`) === JSON.stringify(remote)) return;
    this.files.removeFolder(this.temporary);
    this.writeList(this.temporary, remote);
  }
  private writeList(folder: string, list: Manifest): void {
    const bytes = new TextEncoder().encode(JSON.stringify(list));
    if (!this.files.writeBytes(`${folder}/${PROJECT}`, bytes)) throw new Error(NO_ROOM);
  }

  private async bring(path: string, { md5: wanted }: PackageFile): Promise<void> {
    const target = `${this.fetched}/${path}`;
    const there = this.files.readBytes(target);
    if (there && md5(there) === wanted) return; // from an update that was cut off
    const bytes = await this.fetch(`${this.remote!.packageUrl}${path}`);
    if (md5(bytes) !== wanted) throw new Error(`${path} arrived damaged.`);
    if (!this.files.writeBytes(target, bytes)) throw new Error(NO_ROOM);
  }

  private unpack(changed: readonly (readonly [string, PackageFile])[]): void {
    for (const [path, { compressed }] of changed) {
      if (!compressed) continue;
      const folder = path.slice(0, path.lastIndexOf('/') + 1);
      for (const [name, bytes] of Object.entries(unzipSync(this.files.readBytes(`${this.fetched}/${path}`)!))) {
        if (name.endsWith('/')) continue;
        if (!isInside(name)) throw new Error(`${path} holds a file outside: ${name}`);
        if (!this.files.writeBytes(`${this.fetched}/${folder}${name}`, bytes)) throw new Error(NO_ROOM);
      }
    }
  }
}
