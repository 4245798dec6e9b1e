import type { Texture, TextureSource } from 'pixi.js';
import type { RenderTexture } from '../parts/RenderTexture';
import { type GlTexture, PieceSource } from './PieceSource';

interface Copy {
  readonly source: TextureSource;
  readonly x: number;
  readonly y: number;
}

/** A texture that holds copies of others. */
export class SharedPage extends PieceSource implements RenderTexture {
  private readonly copies: Copy[] = [];
  private sent = 0;

  drawTextureAt({ source }: Texture, x: number, y: number): void {
    this.copies.push({ source, x, y });
    source.on('update', this.renew, this);
    this.update();
  }
  private renew(): void {
    this.sent = 0;
    this.update();
  }

  protected send({ format, type }: GlTexture, gl: WebGL2RenderingContext, all: boolean): void {
    for (const { source, x, y } of this.copies.slice(all ? 0 : this.sent))
      if (!source.destroyed) gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, format, type, source.resource);
    this.sent = this.copies.length;
  }

  override destroy(): void {
    for (const { source } of this.copies) source.off('update', this.renew, this);
    super.destroy();
  }
}
