import type { Texture } from 'pixi.js';

/** A picture, mostly a piece of an atlas. Sizes are design pixels, u and v parts of the texture. */
export interface Frame {
  /** Null without a page: the sizes are right all the same. */
  readonly texture: Texture | null;
  readonly width: number;
  readonly height: number;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  /** Widths of the borders that don't stretch: top, right, bottom, left. */
  readonly insets?: readonly [number, number, number, number] | undefined;
  /** Transparent borders that the atlas left out: the visible part, in parts of the whole picture from its upper left. */
  readonly trim?: { readonly x0: number; readonly y0: number; readonly x1: number; readonly y1: number } | undefined;
}

/** A whole texture as one frame. `scale` is its pixels for each design pixel. */
export const wholeFrame = (texture: Texture | null, width: number, height: number, scale = 1): Frame => ({
  texture,
  width: width / scale,
  height: height / scale,
  u0: 0,
  v0: 0,
  u1: 1,
  v1: 1,
});
