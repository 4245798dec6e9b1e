import { assets } from '../../../engine/assets/Assets';
import { guard } from '../../../engine/guard';
import type { Frame } from '../../../engine/parts/Frame';

/**
 * The picture that a widget shows by path. Of several requests the latest wins, and what is shown stays until the next one
 * is there.
 */
export class PathFrame {
  private held: string | null = null;
  private request = 0;
  /** The latest one is on its way. */
  isPending = false;

  /** With a key, the path is that of an atlas. `show` gets null if the atlas has no such picture. */
  want(path: string, key: string, show: (frame: Frame | null) => void, fail: () => void): void {
    const request = ++this.request;
    const name = key ? `${path}/${key}` : path; // not the whole atlas, which may have pages that nobody needs yet
    const take = (frame: Frame | null): void => {
      this.isPending = false;
      const former = this.held;
      this.held = frame && name;
      guard.run(`picture ${name}`, () => show(frame));
      if (former) assets.release('frame', former);
    };
    const there = assets.take('frame', name);
    if (there) return take(there);
    this.isPending = true;
    assets.load('frame', name).then(
      (frame) => (request === this.request ? take(frame) : assets.release('frame', name)),
      (error: unknown) => {
        if (request !== this.request) return;
        if (key && assets.bundles.get(assets.bundleOf(path))?.has(path, ['json'])) return take(null);
        this.isPending = false;
        guard.report(error, `picture ${name}`);
        fail();
      },
    );
  }

  /** What is on the way won't be shown. */
  cancel(): void {
    this.request++;
    this.isPending = false;
  }

  /** Gives everything back: the widget must no longer show it. */
  drop(): void {
    this.cancel();
    if (this.held) assets.release('frame', this.held);
    this.held = null;
  }
}
