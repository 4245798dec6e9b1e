import { ImageSource, type WebGLRenderer } from 'pixi.js';
import { guard } from '../guard';
import type { GlTexture } from './PieceSource';

const AGAIN_MS = 3000;
const METHOD = 'picture';

type Upload = (source: ImageSource, target: GlTexture, gl: WebGL2RenderingContext, version: number) => void;

let card: WebGLRenderer['texture'] | null = null;

/** Pixels. */
const LARGE = 2 ** 19;
/** A hidden page has no frames, and loads all the same. */
const LONGEST_FRAME_MS = 100;
const nextFrame = (): Promise<unknown> =>
  new Promise((resolve) => {
    requestAnimationFrame(resolve);
    setTimeout(resolve, LONGEST_FRAME_MS);
  });

let turn: Promise<unknown> = Promise.resolve();

/** One in each frame: a screen that brings several large pictures at once would stand still. */
async function sendInTurn(source: ImageSource): Promise<void> {
  const before = turn;
  turn = turn.then(nextFrame);
  await before;
  card?.initSource(source);
}

/** A picture that lies in the graphics card from the start: whoever loses the card has to fetch it again. */
export class PictureSource extends ImageSource {
  private static readonly all = new Set<PictureSource>();

  private constructor(
    private image: ImageBitmap,
    private readonly load: () => Promise<ImageBitmap>,
    shrinks: boolean,
  ) {
    super({ resource: image, alphaMode: 'premultiplied-alpha', autoGenerateMipmaps: shrinks });
    this.uploadMethodId = METHOD;
    PictureSource.all.add(this);
  }

  /**
   * Once, for all of them. Memory that is asked for with its final size is there twice as fast, if the processor draws: Pixi
   * only has to fill it.
   */
  static register(renderer: WebGLRenderer): void {
    card = renderer.texture;
    const { _uploads: uploads } = card as unknown as { _uploads: Record<string, { upload: Upload }> };
    const upload: Upload = (source, target, gl, version) => {
      const { pixelWidth: width, pixelHeight: height } = source;
      if (version > 1 && target.width !== width) {
        gl.texStorage2D(gl.TEXTURE_2D, source.mipLevelCount, gl.RGBA8, width, height);
        Object.assign(target, { width, height });
      }
      uploads.image!.upload(source, target, gl, version);
    };
    uploads[METHOD] = { upload };
  }

  /**
   * One that `shrinks` also looks good at a fraction of its size. That takes a third more of the card's memory. A large one
   * is there when the card has it.
   */
  static async load(load: () => Promise<ImageBitmap>, shrinks: boolean): Promise<PictureSource> {
    const source = new PictureSource(await load(), load, shrinks);
    if (source.pixelWidth * source.pixelHeight > LARGE) await sendInTurn(source);
    return source;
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
