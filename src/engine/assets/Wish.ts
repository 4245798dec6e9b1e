import { assets } from './Assets';
import type { AssetKind, AssetKinds } from './kinds';

/**
 * The one asset that a component shows. Of several requests the latest wins, whichever load ends first. It keeps what it
 * shows until the next asset is there.
 */
export class Wish<Kind extends AssetKind> {
  private owned = '';
  private request = 0;
  /** The latest one is on its way. */
  isPending = false;

  /** `apply` gets null when nothing is wanted, and when loading failed. */
  constructor(
    private readonly kind: Kind,
    private readonly apply: (value: AssetKinds[Kind] | null, error?: unknown) => void,
  ) {}

  /** At once if the asset is there, else when it arrives. */
  want(path: string): void {
    const { kind } = this;
    const request = ++this.request;
    const there = path ? assets.take(kind, path) : null;
    this.isPending = !there && !!path;
    if (!this.isPending) {
      this.take(there ? path : '');
      return this.apply(there);
    }
    assets.load(kind, path).then(
      (value) => {
        if (request !== this.request) return assets.release(kind, path);
        this.isPending = false;
        this.take(path);
        this.apply(value);
      },
      (error: unknown) => {
        if (request !== this.request) return;
        this.isPending = false;
        this.take('');
        this.apply(null, error);
      },
    );
  }

  /** Gives back what it has, and forgets what is on the way. */
  drop(): void {
    this.request++;
    this.isPending = false;
    this.take('');
  }

  private take(path: string): void {
    if (this.owned) assets.release(this.kind, this.owned);
    this.owned = path;
  }
}
