import type { Texture, TextureSource, WebGLRenderer } from 'pixi.js';
import type { RenderTexture } from '../parts/RenderTexture';
import { type GlTexture, PieceSource } from './PieceSource';

interface Copy {
  readonly source: TextureSource;
  readonly x: number;
  readonly y: number;
}

/** One that has ended. If the processor draws, so much memory takes longer to get than all copies to make. */
let spare: SharedPage | null = null;

/** A texture that holds copies of others. */
export class SharedPage extends PieceSource implements RenderTexture {
  private readonly copies: Copy[] = [];
  private sent = 0;

  static open(renderer: WebGLRenderer, width: number, height: number): SharedPage {
    if (spare?.width !== width || spare.height !== height) return new SharedPage(width, height);
    const page = spare;
    spare = null;
    renderer.renderTarget.bind({ target: page.texture, clear: true, clearColor: [0, 0, 0, 0] });
    return page;
  }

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
    for (const { source } of this.copies.splice(0)) source.off('update', this.renew, this);
    this.sent = 0;
    if (spare) super.destroy();
    else spare = this;
  }
}
