import { ImageSource } from 'pixi.js';
import { guard } from '../guard';

const AGAIN_MS = 3000;

/** A picture that lies in the graphics card from the start: whoever loses the card has to fetch it again. */
export class PictureSource extends ImageSource {
  private static readonly all = new Set<PictureSource>();

  private constructor(
    private image: ImageBitmap,
    private readonly load: () => Promise<ImageBitmap>,
    shrinks: boolean,
  ) {
    super({ resource: image, alphaMode: 'premultiplied-alpha', autoGenerateMipmaps: shrinks });
    PictureSource.all.add(this);
  }

  /** One that `shrinks` also looks good at a fraction of its size. That takes a third more of the card's memory. */
  static async load(load: () => Promise<ImageBitmap>, shrinks: boolean): Promise<PictureSource> {
    return new PictureSource(await load(), load, shrinks);
  }

  /** Tells of each one that is back. */
  static renewAll(onRenewed: () => void): void {
    for (const source of PictureSource.all) void source.renew(onRenewed);
  }

  private async renew(onRenewed: () => void): Promise<void> {
    try {
      const image = await this.load();
      if (this.destroyed) return image.close();
      this.image.close();
      this.resource = this.image = image;
      this.update();
      onRenewed();
    } catch (error) {
      guard.report(error, 'A lost picture');
      // A phone that wakes up may not have its network yet.
      setTimeout(() => this.destroyed || this.renew(onRenewed), AGAIN_MS);
    }
  }

  override destroy(): void {
    PictureSource.all.delete(this);
    super.destroy();
    this.image.close(); // else its memory waits for the next collection of garbage
  }
}
