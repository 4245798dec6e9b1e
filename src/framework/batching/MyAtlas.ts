import type { Texture } from 'pixi.js';
import type { Frame } from '../../engine/parts/Frame';
import { type RenderTexture, renderTextures } from '../../engine/parts/RenderTexture';
import { MaxRectsBinPack } from './MaxRectsBinPack';

/** Where a copy lies: pixels from the upper left corner of its atlas. */
export interface Placement {
  readonly x: number;
  readonly y: number;
  readonly texture: RenderTexture;
  readonly atlas: MyAtlas;
}

/** A large texture that holds copies of others, so that what is drawn from them is drawn in one call. */
export class MyAtlas {
  private readonly _texture: RenderTexture;
  private readonly _pack: MaxRectsBinPack;
  private readonly _innerTextureInfos = new Map<Texture, Placement>();

  constructor(
    readonly _width: number,
    readonly _height: number,
  ) {
    this._texture = renderTextures.create(_width, _height);
    this._pack = new MaxRectsBinPack(_width, _height);
  }

  get texture(): RenderTexture {
    return this._texture;
  }
  get _count(): number {
    return this._innerTextureInfos.size;
  }
  isEmpty(): boolean {
    return this._count === 0;
  }

  /** Null if there is no room for it. It is copied once, however often it is asked for. */
  insertSpineTexture(texture: Texture | null): Placement | null {
    if (!texture) return null;
    const there = this._innerTextureInfos.get(texture);
    if (there) return there;
    const { pixelWidth: width, pixelHeight: height } = texture.source;
    if (width > this._width || height > this._height) return null;
    const { x, y, width: placed } = this._pack.insert(width, height);
    if (!placed) return null;
    this._texture.drawTextureAt(texture, x, y);
    const placement = { x, y, texture: this._texture, atlas: this };
    this._innerTextureInfos.set(texture, placement);
    return placement;
  }

  /** The place of a picture; its whole texture comes with it. */
  insertSpriteFrame({ texture, u0, v0 }: Frame): Placement | null {
    const place = this.insertSpineTexture(texture);
    if (place) {
      const { pixelWidth, pixelHeight } = texture!.source;
      return { ...place, x: place.x + u0 * pixelWidth, y: place.y + v0 * pixelHeight };
    }
    const { pixelWidth: width = 0, pixelHeight: height = 0 } = texture?.source ?? {};
    console.warn(`Failed to insert sprite frame into dynamic atlas, size: {width: ${width}, height: ${height}}`);
    return null;
  }

  /** Its room stays taken. False if it wasn't here. */
  deleteInnerTexture(texture: Texture): boolean {
    return this._innerTextureInfos.delete(texture);
  }

  destroy(): void {
    this._innerTextureInfos.clear();
    this._texture.destroy();
  }
}
