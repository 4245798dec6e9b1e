import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js';

/** Pixi's record of a texture in the graphics card. */
export interface GlTexture {
  readonly texture: WebGLTexture;
  internalFormat: number;
  format: number;
  readonly type: number;
  width: number;
  height: number;
}

const METHOD = 'pieces';

/** A texture without a picture behind it: it is filled piece by piece, and only new pieces go to the graphics card. */
export abstract class PieceSource extends TextureSource {
  readonly texture = new Texture({ source: this });
  /** The memory that the graphics card gave for it. */
  private memory: WebGLTexture | null = null;

  /** White pieces have only brightness and opacity, which takes half the memory. */
  constructor(
    width: number,
    height: number,
    private readonly isWhite = false,
  ) {
    // Pixi drops textures that weren't seen for a minute, and the pieces would go with it.
    super({ width, height, format: 'rgba8unorm', alphaMode: 'premultiplied-alpha', autoGarbageCollect: false });
    this.uploadMethodId = METHOD;
  }

  /** Once, for all of them. */
  static register(renderer: WebGLRenderer): void {
    const { _uploads: uploads } = renderer.texture as unknown as { _uploads: Record<string, object> };
    const upload = (source: PieceSource, target: GlTexture, gl: WebGL2RenderingContext) => source.upload(target, gl);
    uploads[METHOD] = { id: METHOD, upload };
  }

  /** All pieces, or those that the graphics card hasn't got yet. */
  protected abstract send(target: GlTexture, gl: WebGL2RenderingContext, all: boolean): void;

  private upload(target: GlTexture, gl: WebGL2RenderingContext): void {
    // The first time, or the browser had lost the graphics card: all pieces have to be sent again.
    const isNew = this.memory !== target.texture;
    if (isNew) {
      const { width, height } = this;
      this.memory = target.texture;
      if (this.isWhite) target.internalFormat = target.format = gl.LUMINANCE_ALPHA;
      gl.texImage2D(gl.TEXTURE_2D, 0, target.internalFormat, width, height, 0, target.format, target.type, null);
      Object.assign(target, { width, height });
    }
    this.send(target, gl, isNew);
  }
}
