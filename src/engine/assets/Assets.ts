import { Bundle } from './Bundle';
import { type AssetKind, type AssetKinds, cutAtOnce, loaders } from './kinds';
import { host } from './source';

interface Entry<Kind extends AssetKind = AssetKind> {
  readonly key: string;
  references: number;
  readonly loading: Promise<AssetKinds[Kind]>;
  /** Whom to tell how much of it is there, until it is whole. */
  readonly watchers: ((share: number) => void)[];
  value: AssetKinds[Kind] | null;
  /** What it was made of, released with it. */
  readonly needs: string[];
  ended: boolean;
}

interface BundleOptions {
  /** Folder or URL of its files; its name, if not given. */
  readonly address?: string;
  readonly version?: string | null;
}

/**
 * Everything that was loaded, each with the number of its owners. Each `load` is one more, each `release` one less; at
 * none it is freed. A promise completes in a later turn, also if the asset is there.
 */
class Assets {
  readonly bundles = new Map<string, Bundle>();
  readonly #records = new Map<string, Entry>();
  readonly #opening = new Map<string, Promise<Bundle>>();
  /** Pictures that nobody has any more, the last one at the end, with their pixels: a window that opens again finds them. */
  readonly #spare = new Map<Entry, number>();
  #sparePixels = 0;
  /** Which bundle a path belongs to when none is named. The game has a rule for it. */
  bundleOf = (_path: string): string => 'res';

  async loadBundle(name: string, { address = name, version = null }: BundleOptions = {}): Promise<Bundle> {
    const bundle = new Bundle(name, address, version, await host.source.files(address, version));
    this.bundles.set(name, bundle);
    return bundle;
  }

  /** The bundle, loaded under its own name if nobody did it before. */
  private async open(name: string): Promise<Bundle> {
    const there = this.bundles.get(name);
    if (there) return there;
    let opening = this.#opening.get(name);
    if (!opening) {
      opening = this.loadBundle(name).finally(() => this.#opening.delete(name));
      this.#opening.set(name, opening);
    }
    return opening;
  }

  /** What was loaded from it stays with its owners. */
  removeBundle(name: string): void {
    this.bundles.delete(name);
  }

  /** Rejects if there is no such asset; nothing has to be released then. */
  async load<Kind extends AssetKind>(
    kind: Kind,
    path: string,
    bundle = this.bundleOf(path),
    onProgress?: ((share: number) => void) | null,
  ): Promise<AssetKinds[Kind]> {
    const key = keyOf(kind, path, bundle);
    const record = (this.#records.get(key) as Entry<Kind> | undefined) ?? this.begin(kind, path, bundle, key);
    this.own(record);
    if (onProgress && !record.value) record.watchers.push(onProgress);
    try {
      return await record.loading;
    } catch (error) {
      this.drop(record);
      throw error;
    }
  }

  /**
   * Fetches files ahead of their use, without making anything of them. Without a kind, whatever the paths are. Rejects if
   * one of them can't be had.
   */
  async preload(
    kind: AssetKind | null,
    paths: readonly string[],
    bundle: string,
    onProgress?: ((ratio: number) => void) | null,
  ): Promise<void> {
    const place = await this.open(bundle);
    let done = 0;
    await Promise.all(
      paths.map(async (path) => {
        await (kind === 'prefab' || kind === 'scene' || place.has(path, ['tsx'])
          ? place.prefab(path, true)
          : place.fetch(path));
        onProgress?.(++done / paths.length);
      }),
    );
  }

  /** Null if it isn't there yet. Counts no owner. */
  get<Kind extends AssetKind>(kind: Kind, path: string, bundle = this.bundleOf(path)): AssetKinds[Kind] | null {
    return (this.#records.get(keyOf(kind, path, bundle)) as Entry<Kind> | undefined)?.value ?? null;
  }

  /** With one more owner, if it is there. A picture is there as soon as the page of its atlas is. */
  take<Kind extends AssetKind>(kind: Kind, path: string, bundle = this.bundleOf(path)): AssetKinds[Kind] | null {
    const key = keyOf(kind, path, bundle);
    if (kind === 'frame' && !this.#records.has(key)) this.cut(key, path, bundle);
    const record = this.#records.get(key) as Entry<Kind> | undefined;
    if (!record?.value) return null;
    this.own(record);
    return record.value;
  }

  private cut(key: string, path: string, bundle: string): void {
    const made = cutAtOnce(path, (kind, other) => this.get(kind, other, bundle));
    if (!made) return;
    const { frame, needs } = made;
    for (const [kind, other] of needs) this.retain(kind, other, bundle);
    this.#records.set(key, {
      key,
      references: 0,
      loading: Promise.resolve(frame),
      watchers: [],
      value: frame,
      needs: needs.map(([kind, other]) => keyOf(kind, other, bundle)),
      ended: false,
    });
  }

  /** One more owner of an asset that is there. */
  retain(kind: AssetKind, path: string, bundle = this.bundleOf(path)): void {
    const record = this.#records.get(keyOf(kind, path, bundle));
    if (record) this.own(record);
  }

  release(kind: AssetKind, path: string, bundle = this.bundleOf(path)): void {
    const record = this.#records.get(keyOf(kind, path, bundle));
    if (record) this.drop(record);
  }

  /** Keys of everything that has an owner, with their number: for tests and for the memory page. */
  get references(): ReadonlyMap<string, number> {
    const owned = [...this.#records].filter(([, record]) => !this.#spare.has(record));
    return new Map(owned.map(([key, { references }]) => [key, references]));
  }

  /** Whether anything is still on its way. */
  get isLoading(): boolean {
    return [...this.#records.values()].some(({ value }) => value === null);
  }

  private begin<Kind extends AssetKind>(kind: Kind, path: string, bundle: string, key: string): Entry<Kind> {
    const need = async <Other extends AssetKind>(other: Other, otherPath: string): Promise<AssetKinds[Other]> => {
      // Atlases lie beside what needs them; the pictures of screens and maps follow the game's rule.
      const place = COLLECTIONS.includes(kind) ? this.bundleOf(otherPath) : bundle;
      const value = await this.load(other, otherPath, place);
      if (record.ended) this.release(other, otherPath, place);
      else record.needs.push(keyOf(other, otherPath, place));
      return value;
    };
    const watchers: Entry['watchers'] = [];
    const tell = (share: number): void => watchers.forEach((watch) => watch(share));
    const load = async (): Promise<AssetKinds[Kind]> => loaders[kind](await this.open(bundle), path, need, tell);
    const record: Entry<Kind> = { key, references: 0, loading: load(), watchers, value: null, needs: [], ended: false };
    this.#records.set(key, record);
    record.loading.then(
      (value) => {
        record.value = value;
        watchers.length = 0;
        if (!record.references) this.free(record); // its last owner left while it was on the way
      },
      () => this.free(record),
    );
    return record;
  }

  private own(record: Entry): void {
    record.references++;
    this.forget(record);
  }

  private drop(record: Entry): void {
    if (record.references > 0 && --record.references === 0) this.leave(record);
  }

  /** Nobody has it any more. */
  private leave(record: Entry): void {
    const source = pictureOf(record)?.texture?.source;
    if (!source) return this.free(record);
    const pixels = source.pixelWidth * source.pixelHeight;
    this.#spare.set(record, pixels);
    this.#sparePixels += pixels;
    for (const oldest of this.#spare.keys()) {
      if (this.#sparePixels <= MOST_SPARE_PIXELS) return;
      this.forget(oldest);
      this.free(oldest);
    }
  }

  private forget(record: Entry): void {
    this.#sparePixels -= this.#spare.get(record) ?? 0;
    this.#spare.delete(record);
  }

  private free(record: Entry): void {
    if (this.#records.get(record.key) === record) this.#records.delete(record.key);
    pictureOf(record)?.texture?.destroy(true);
    record.value = null;
    record.ended = true;
    for (const key of record.needs.splice(0)) {
      const needed = this.#records.get(key);
      if (needed) this.drop(needed);
    }
  }
}

/** 32 MB: the pictures of two or three windows. */
const MOST_SPARE_PIXELS = 2 ** 23;

const pictureOf = ({ key, value }: Entry): AssetKinds['texture'] | null =>
  /^(texture|premultipliedTexture):/.test(key) ? (value as AssetKinds['texture'] | null) : null;

/** Kinds that show pictures from anywhere. */
const COLLECTIONS: readonly AssetKind[] = ['prefab', 'scene', 'map'];

const keyOf = (kind: AssetKind, path: string, bundle: string): string => `${kind}:${bundle}:${path}`;

export const assets = new Assets();
