import type { Texture } from 'pixi.js';

/** A texture into which others can be copied. */
export interface RenderTexture {
  /** Null without a page: there is nothing to draw then. */
  readonly texture: Texture | null;
  readonly width: number;
  readonly height: number;
  /** Pixels from its upper left corner. */
  drawTextureAt(texture: Texture, x: number, y: number): void;
  destroy(): void;
}

/** The renderer replaces it. */
export const renderTextures = {
  create: (width: number, height: number): RenderTexture => ({
    texture: null,
    width,
    height,
    drawTextureAt() {},
    destroy() {},
  }),
};
