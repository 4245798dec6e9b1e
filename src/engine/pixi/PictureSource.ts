import { ImageSource } from 'pixi.js';
import { guard } from '../guard';

/** A picture that lies in the graphics card from the start: whoever loses the card has to fetch it again. */
export class PictureSource extends ImageSource {
  private static readonly all = new Set<PictureSource>();

  private constructor(
    private image: ImageBitmap,
    private readonly load: () => Promise<ImageBitmap>,
  ) {
    super({ resource: image, alphaMode: 'premultiplied-alpha' });
    PictureSource.all.add(this);
  }

  static async load(load: () => Promise<ImageBitmap>): Promise<PictureSource> {
    return new PictureSource(await load(), load);
  }

  static async renewAll(): Promise<void> {
    await Promise.all([...PictureSource.all].map((source) => source.renew()));
  }

  private async renew(): Promise<void> {
    try {
      const image = await this.load();
      if (this.destroyed) return image.close();
      this.image.close();
      this.resource = this.image = image;
      this.update();
    } catch (error) {
      guard.report(error, 'A lost picture');
    }
  }

  override destroy(): void {
    PictureSource.all.delete(this);
    super.destroy();
    this.image.close(); // else its memory waits for the next collection of garbage
  }
}
