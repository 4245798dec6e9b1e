import { TextureSource, type WebGLRenderer } from 'pixi.js';
import type { Drawn } from './fetchFile';
import type { GlTexture } from './PieceSource';

const METHOD = 'picture';

type Upload = (source: PictureSource, target: GlTexture, gl: WebGL2RenderingContext, version: number) => void;

let card: WebGLRenderer['texture'] | null = null;

/** Pixels. */
const LARGE = 2 ** 19;

/** A hidden page has no frames, and loads all the same: nobody sees how long it takes. */
function nextFrame(): Promise<void> {
  return new Promise((resolve) => {
    const go = (): void => {
      cancelAnimationFrame(frame);
      document.removeEventListener('visibilitychange', go);
      resolve();
    };
    const frame = requestAnimationFrame(go);
    document.addEventListener('visibilitychange', go);
    if (document.hidden) go();
  });
}

let turn: Promise<void> = Promise.resolve();

/** One in each frame: a screen that brings several large pictures at once would stand still. */
async function sendInTurn(source: PictureSource): Promise<void> {
  const before = turn;
  turn = turn.then(nextFrame);
  await before;
  card?.initSource(source);
}

/** Into the texture that is bound. */
export function write(
  gl: WebGL2RenderingContext,
  picture: Drawn,
  x: number,
  y: number,
  { format, type }: GlTexture,
): void {
  if ('data' in picture)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, picture.width, picture.height, format, type, picture.data);
  else gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, format, type, picture);
}

/** The page keeps the pixels: Pixi sends them again if the graphics card was lost, or if nobody saw them for a while. */
export class PictureSource extends TextureSource<Drawn> {
  private constructor(
    private readonly picture: Drawn,
    shrinks: boolean,
  ) {
    super({
      resource: picture,
      alphaMode: 'premultiplied-alpha',
      autoGenerateMipmaps: shrinks,
      autoGarbageCollect: true,
    });
    this.uploadMethodId = METHOD;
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
      const { internalFormat, format, type } = target;
      if (version > 1) gl.texStorage2D(gl.TEXTURE_2D, source.mipLevelCount, gl.RGBA8, width, height);
      else gl.texImage2D(gl.TEXTURE_2D, 0, internalFormat, width, height, 0, format, type, null);
      Object.assign(target, { width, height });
      write(gl, source.resource, 0, 0, target);
    };
    uploads[METHOD] = { upload };
  }

  /**
   * One that `shrinks` also looks good at a fraction of its size. That takes a third more of the card's memory. A large one
   * is there when the card has it.
   */
  static async load(picture: Drawn, shrinks: boolean): Promise<PictureSource> {
    const source = new PictureSource(picture, shrinks);
    if (picture.width * picture.height > LARGE) await sendInTurn(source);
    return source;
  }

  /** Frees the memory, which else waits for the next collection of garbage. */
  override destroy(): void {
    super.destroy();
    if ('close' in this.picture) this.picture.close();
    else (this.picture.data.buffer as { transfer?(size: number): void }).transfer?.(0);
  }
}
