import type { Texture } from 'pixi.js';
import type { RenderTexture } from '../parts/RenderTexture';
import { type GlTexture, PieceSource } from './PieceSource';

interface Copy {
  readonly picture: TexImageSource;
  readonly x: number;
  readonly y: number;
}

/** A texture that holds copies of others. */
export class SharedPage extends PieceSource implements RenderTexture {
  private readonly copies: Copy[] = [];
  private sent = 0;

  constructor(width: number, height: number) {
    super(width, height, 'premultiplied-alpha');
  }

  drawTextureAt(texture: Texture, x: number, y: number): void {
    this.copies.push({ picture: texture.source.resource as TexImageSource, x, y });
    this.update();
  }

  protected send({ format, type }: GlTexture, gl: WebGL2RenderingContext, all: boolean): void {
    for (const { picture, x, y } of this.copies.slice(all ? 0 : this.sent))
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, format, type, picture);
    this.sent = this.copies.length;
  }
}
