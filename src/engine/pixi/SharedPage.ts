/*
 * Gathers copies of other textures in one texture. Drawing only notes a copy and asks for an
 * update; the upload in `PieceSource` then calls `send`, which writes them.
 */
import type { Texture, TextureSource, WebGLRenderer } from 'pixi.js';
import type { RenderTexture } from '../parts/RenderTexture';
import { write } from './PictureSource';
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
    // A reused page keeps its memory, so old pixels would show between the new copies.
    renderer.renderTarget.bind({ target: page.texture, clear: true, clearColor: [0, 0, 0, 0] });
    return page;
  }

  drawTextureAt({ source }: Texture, x: number, y: number): void {
    this.copies.push({ source, x, y });
    this.update();
  }

  protected send(target: GlTexture, gl: WebGL2RenderingContext, all: boolean): void {
    // With 5 copies noted and 3 sent, only the last 2 are written; new memory is empty and needs
    // all 5.
    for (const { source, x, y } of this.copies.slice(all ? 0 : this.sent))
      if (!source.destroyed) write(gl, source.resource, x, y, target);
    this.sent = this.copies.length;
  }

  override destroy(): void {
    // With `sent` left at 3, a reused page would skip its first 3 copies.
    this.copies.length = 0;
    this.sent = 0;
    if (spare) super.destroy();
    else spare = this;
  }
}
