import type { MaskShape } from '../parts/MaskShape';
import type { Part } from '../parts/Part';
import type { Node } from './Node';

export interface Matrix {
  readonly a: number;
  readonly b: number;
  readonly c: number;
  readonly d: number;
  readonly tx: number;
  readonly ty: number;
}

/**
 * What a node needs of the thing that draws it; its y axis points down. This one draws nothing: it serves the tests,
 * the simulated game, and nodes that are destroyed. `pixi/NodeView.ts` is the real one, and nothing here imports Pixi.
 */
export class View {
  x = 0;
  y = 0;
  rotation = 0;
  scale: { x: number; y: number } = { x: 1, y: 1 };
  alpha = 1;
  visible = true;
  /** False keeps the node out of the picture, but not out of layouts, updates and touches. */
  renderable = true;
  /**
   * True keeps the subtree's batches apart from the rest: moving or changing it leaves the others alone. For nodes that
   * draw nothing themselves.
   */
  isRenderGroup = false;

  /** What the node itself draws, from back to front. */
  parts: readonly Part[] = [];
  /** 0xBBGGRR, as the vertices hold it. Tints the parts, not the children. */
  color = 0xffffff;
  /** Bytes for each vertex: grey, white flash, light. See `effects.ts`. */
  effect = 0;
  /** Where the vertices go. */
  readonly groupTransform: Matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
  readonly groupAlpha: number = 1;

  /** To be called when vertices have moved or changed colour. */
  changed(): void {}
  /** To be called when parts, their textures or their numbers of vertices have changed: the batch is built again. */
  rebuilt(): void {}
  attach(_child: View): void {}
  detach(_child: View): void {}
  /** Draws the children in this order. */
  arrange(_children: readonly Node[]): void {}
  clipTo(_shape: MaskShape | null): void {}
  destroy(): void {}
}

/** The renderer replaces `create` before the first node is made, and says that there is something to paint for. */
export const views = { create: (_node: Node): View => new View(), none: new View(), drawing: false };
