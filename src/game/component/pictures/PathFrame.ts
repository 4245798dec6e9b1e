import { assets } from '../../../engine/assets/Assets';
import { guard } from '../../../engine/guard';
import type { Frame } from '../../../engine/parts/Frame';

type Kind = 'frame' | 'atlas';

/**
 * The picture that a widget shows by path. Of several requests the latest wins, and what is shown stays until the next one
 * is there.
 */
export class PathFrame {
  private held: readonly [Kind, path: string] | null = null;
  private request = 0;

  /** With a key, the path is that of an atlas. `show` gets null if the atlas has no such picture. */
  want(path: string, key: string, show: (frame: Frame | null) => void, fail: () => void): void {
    const request = ++this.request;
    const kind = key ? 'atlas' : 'frame';
    const take = (): void => {
      const loaded = key ? assets.get('atlas', path)?.get(key) : assets.get('frame', path);
      const former = this.held;
      this.held = [kind, path];
      guard.run(`picture ${path}`, () => show(loaded ?? null));
      if (former) assets.release(...former);
    };
    if (assets.get(kind, path)) {
      assets.retain(kind, path);
      return take();
    }
    assets.load(kind, path).then(
      () => (request === this.request ? take() : assets.release(kind, path)),
      (error: unknown) => {
        if (request !== this.request) return;
        guard.report(error, `picture ${path}`);
        fail();
      },
    );
  }

  /** What is on the way won't be shown. */
  cancel(): void {
    this.request++;
  }

  /** Gives everything back: the widget must no longer show it. */
  drop(): void {
    this.cancel();
    if (this.held) assets.release(...this.held);
    this.held = null;
  }
}
