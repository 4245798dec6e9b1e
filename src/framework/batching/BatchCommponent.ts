import { SKELETON_UPDATED, Skeleton } from '../../engine/components/Skeleton';
import { Component } from '../../engine/node/Component';
import type { Node, Rising } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { Logger } from '../log/Logger';
import { CLOSE_BATCH, FORCE_RE_BATCH, MyAtlasManager } from './MyAtlasManager';

/** Bosses, which are large and alone, and what belongs to the ground. They and all below them stay out. */
const ALONE = ['uncombined', 'map_object'];

/**
 * Draws the skeletons below its node from shared atlases. Whoever appears there is taken up before the next frame. Pictures
 * are premultiplied and vertices coloured in any case, and no animation is baked: of the ways to batch a skeleton, only
 * `enableBatch` is left to choose.
 */
export class BatchCommponent extends Component {
  /** What it has batched, and whether it joined the draw calls of others before. */
  private readonly _batchSpines = new Map<Skeleton, boolean>();
  private readonly fresh = new Set<Node>();
  private _destroyed = false;
  private enable_Batch = true;

  get enableBatch(): boolean {
    return this.enable_Batch;
  }
  set enableBatch(enabled: boolean) {
    if (enabled === this.enable_Batch) return;
    this.enable_Batch = enabled;
    this._forceReBatch();
  }

  protected override onLoad(): void {
    this.node.onRise(SKELETON_UPDATED, this.updateBatchNodeTexture, this);
    stage.events.on(FORCE_RE_BATCH, this._forceReBatch, this);
    stage.events.on(CLOSE_BATCH, this._resetSpineNodes, this);
    stage.events.on('spine_skeleton-destroy', this._onSpineDestroy, this);
  }
  protected override start(): void {
    if (MyAtlasManager.enabled) this.beginBatch();
  }

  beginBatch(): void {
    Logger.trace('开始合批');
    for (const child of this.node.children) this.insertBatchNode(child);
  }

  insertBatchNode(node: Node, recurse = true): void {
    if (!MyAtlasManager.enabled) return console.warn('合批未开启');
    if (!node.isValid || ALONE.includes(node.name)) return;
    const skeleton = node.getComponent(Skeleton);
    if (skeleton) this.place(skeleton);
    if (recurse) for (const child of node.children) this.insertBatchNode(child);
  }

  private place(skeleton: Skeleton): void {
    const origin = MyAtlasManager._getSpineTexture(skeleton);
    if (!origin || skeleton.place?.origin === origin) return;
    const placement = MyAtlasManager.insertSpine(skeleton);
    const shared = placement?.texture.texture;
    if (!shared) {
      if (MyAtlasManager.isWorn) this.scheduleOnce(this.renew);
      return skeleton.drawFrom(null);
    }
    if (!this._batchSpines.has(skeleton)) this._batchSpines.set(skeleton, skeleton.enableBatch);
    skeleton.enableBatch = this.enable_Batch;
    const { x, y, texture } = placement;
    const { pixelWidth, pixelHeight } = origin.source;
    const rect = [
      x / texture.width,
      y / texture.height,
      pixelWidth / texture.width,
      pixelHeight / texture.height,
    ] as const;
    skeleton.drawFrom({ origin, texture: shared, rect });
  }
  private renew(): void {
    if (MyAtlasManager.isWorn) MyAtlasManager.renew();
  }

  /** A skeleton appeared, or has other pictures. It is drawn at the end of the frame: until then it gets its place. */
  private updateBatchNodeTexture({ source }: Rising): void {
    if (this._destroyed || !MyAtlasManager.enabled) return;
    this.fresh.add(source);
    this.scheduleOnce(this.takeUp);
  }
  private takeUp(): void {
    for (const node of this.fresh) if (node.isValid && this.isBatched(node)) this.insertBatchNode(node, false);
    this.fresh.clear();
  }
  /** Nothing above it stays out. */
  private isBatched(node: Node): boolean {
    for (let up: Node | null = node; up; up = up.parent) {
      if (up === this.node) return true;
      if (ALONE.includes(up.name)) return false;
    }
    return false;
  }

  private _onSpineDestroy(skeleton: Skeleton): void {
    this._batchSpines.delete(skeleton);
  }

  _forceReBatch(): void {
    this._resetSpineNodes();
    this.beginBatch();
  }

  /** Each draws from its own texture again, also those that wait in a pool. */
  _resetSpineNodes(): void {
    for (const [skeleton, joinedBatch] of this._batchSpines) {
      skeleton.enableBatch = joinedBatch;
      skeleton.drawFrom(null);
    }
    this._batchSpines.clear();
  }

  /** For a map that ends. */
  cleanup(): void {
    this.leave();
    MyAtlasManager.reset();
  }
  protected override onDestroy(): void {
    this.leave();
    MyAtlasManager.enabled = false;
    MyAtlasManager.reset();
  }
  private leave(): void {
    this._destroyed = true;
    stage.events.offTarget(this);
    this.node.offTarget(this);
    this._resetSpineNodes();
  }
}
