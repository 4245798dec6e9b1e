import type { Texture } from 'pixi.js';
import type { Skeleton } from '../../engine/components/Skeleton';
import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import type { Frame } from '../../engine/parts/Frame';
import { textureOf } from '../../engine/parts/MySpineAssembler';
import { Logger } from '../log/Logger';
import { showAtlases } from './atlasView';
import { MyAtlas, type Placement } from './MyAtlas';

/** Everything is to be put into the atlases again. */
export const FORCE_RE_BATCH = 'force_re_batch';
/** Everybody is to draw from his own textures: the atlases go. */
export const CLOSE_BATCH = 'close_batch';

declare module '../../engine/node/Stage' {
  interface StageEvents {
    [FORCE_RE_BATCH]: [];
    [CLOSE_BATCH]: [];
  }
}

/** The large textures into which those of skeletons are copied, so that a crowd is drawn in few calls. */
class AtlasManager {
  /** The last atlas only takes the texture for which it was opened: so there may be one more. */
  maxAtlasCount = 6;
  textureSize = 2048;
  maxFrameSize = 2048;

  private atlases: MyAtlas[] = [];
  private index = -1;
  private isEnabled = false;
  /** Something in them is no longer needed. */
  private hasGaps = false;
  private debugView: Node | null = null;
  private readonly watched = new WeakSet<Texture>();

  get atlas(): readonly MyAtlas[] {
    return this.atlases;
  }
  get atlasCount(): number {
    return this.atlases.length;
  }

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(enabled: boolean) {
    if (enabled === this.isEnabled) return;
    this.isEnabled = enabled;
    if (enabled) {
      this.reset();
      stage.events.on('sceneChange', this.reset, this);
      this.reBatch();
    } else {
      stage.events.off('sceneChange', this.reset, this);
      stage.events.emit(CLOSE_BATCH);
    }
  }

  /** Null if there is no room: the skeleton then draws from its own texture. */
  insertSpine(skeleton: Skeleton): Placement | null {
    const texture = this._getSpineTexture(skeleton);
    if (!texture) return null;
    const { pixelWidth, pixelHeight } = texture.source;
    if (Math.max(pixelWidth, pixelHeight) > Math.min(this.maxFrameSize, this.textureSize)) return null;
    return this.insert(texture, (atlas) => atlas.insertSpineTexture(texture));
  }

  insertSpriteFrame(frame: Frame): Placement | null {
    const isThere = this.atlases.some(({ texture }) => texture.texture === frame.texture);
    return frame.texture && !isThere ? this.insert(frame.texture, (atlas) => atlas.insertSpriteFrame(frame)) : null;
  }

  /** Into the present atlas, or else into a new one. */
  private insert(texture: Texture, put: (atlas: MyAtlas) => Placement | null): Placement | null {
    if (!this.isEnabled || this.index === this.maxAtlasCount) return null;
    const place =
      put(this.atlases[this.index] ?? this.open()) ?? (this.index < this.maxAtlasCount ? put(this.open()) : null);
    // Whoever loaded it may give it back long before the atlases are reset.
    if (!this.watched.has(texture)) texture.once('destroy', this.deleteAtlasTexture, this);
    this.watched.add(texture);
    return place;
  }

  private open(): MyAtlas {
    const atlas = new MyAtlas(this.textureSize, this.textureSize);
    this.index = this.atlases.push(atlas) - 1;
    return atlas;
  }

  _getSpineTexture({ data }: Skeleton): Texture | null {
    return data && textureOf(data);
  }

  reset(): void {
    Logger.trace('[MyAtlasManager] reset: ', this.atlases, this.index);
    if (this.atlases.length) stage.events.emit(CLOSE_BATCH);
    this.showDebug(false);
    for (const atlas of this.atlases.reverse()) atlas.destroy();
    this.atlases = [];
    this.index = -1;
    this.hasGaps = false;
    Logger.trace('[MyAtlasManager] reset done');
  }
  reBatch(): void {
    stage.events.emit(FORCE_RE_BATCH);
  }

  /** They are full, and some of what fills them isn't needed any more: then everything is packed again. */
  get isWorn(): boolean {
    return this.hasGaps && this.index === this.maxAtlasCount;
  }
  renew(): void {
    this.reset();
    this.reBatch();
  }

  deleteAtlasSpine(skeleton: Skeleton): void {
    const texture = this._getSpineTexture(skeleton);
    if (texture) this.deleteAtlasTexture(texture);
  }
  deleteAtlasSpriteFrame({ texture }: Frame): void {
    if (texture) this.deleteAtlasTexture(texture);
  }
  /** Its room stays taken until its atlas is empty, or all are reset. */
  deleteAtlasTexture(texture: Texture): void {
    for (const atlas of this.atlases) {
      if (!atlas.deleteInnerTexture(texture)) continue;
      this.hasGaps = true;
      if (!atlas.isEmpty()) continue;
      this.showDebug(false);
      atlas.destroy();
    }
    this.atlases = this.atlases.filter((atlas) => !atlas.isEmpty());
    this.index = this.atlases.length - 1;
  }

  /** For testers: see `showAtlases`. */
  showDebug(shown: boolean): Node | null {
    if (shown && this.debugView?.isValid) return this.debugView;
    this.debugView?.destroy();
    this.debugView = shown ? showAtlases(this.atlases, this.textureSize) : null;
    return this.debugView;
  }
}

export const MyAtlasManager = new AtlasManager();
