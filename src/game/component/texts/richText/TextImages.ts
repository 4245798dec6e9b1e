import { assets } from '../../../../engine/assets/Assets';
import { guard } from '../../../../engine/guard';
import type { Frame } from '../../../../engine/parts/Frame';

/** The pictures of one text, by the names that it uses. */
export class TextImages {
  private frames: ReadonlyMap<string, Frame> = new Map();
  private held: readonly string[] = [];
  private request = 0;

  find(name: string): Frame | null {
    return this.frames.get(name) ?? null;
  }

  /**
   * Calls `show` when all are there, at once if they were before. One that is missing is left out. A later text wins.
   * `paths` are those of the pictures by their names.
   */
  want(paths: ReadonlyMap<string, string>, show: () => void): void {
    const request = ++this.request;
    const needed = [...new Set(paths.values())];
    const take = (held: readonly string[]): void => {
      const former = this.held;
      this.held = held;
      this.frames = new Map(
        [...paths].flatMap(([name, path]) => {
          const frame = assets.get('frame', path);
          return frame ? [[name, frame] as const] : [];
        }),
      );
      guard.run('rich text', show);
      for (const path of former) assets.release('frame', path);
    };
    if (needed.every((path) => assets.get('frame', path))) {
      for (const path of needed) assets.retain('frame', path);
      return take(needed);
    }
    const load = async (path: string): Promise<string[]> => {
      try {
        await assets.load('frame', path);
        return [path];
      } catch (error) {
        guard.report(error, 'rich text');
        return [];
      }
    };
    void Promise.all(needed.map(load)).then((loaded) => {
      if (request === this.request) take(loaded.flat());
      else for (const path of loaded.flat()) assets.release('frame', path);
    });
  }

  /** Another text is shown meanwhile. */
  cancel(): void {
    this.request++;
  }

  drop(): void {
    this.cancel();
    for (const path of this.held) assets.release('frame', path);
    this.held = [];
    this.frames = new Map();
  }
}
