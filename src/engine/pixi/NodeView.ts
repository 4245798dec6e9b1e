import {
  Container,
  ExtensionType,
  extensions,
  Graphics,
  type InstructionSet,
  Matrix,
  type ObservablePoint,
  Rectangle,
  type Renderer,
  type RenderGroup,
  type RenderLayer,
  Sprite,
  Texture,
  type TextureSource,
} from 'pixi.js';
import { frame } from '../node/frame';
import type { Node } from '../node/Node';
import { stage } from '../node/Stage';
import type { Box } from '../node/space';
import type { View } from '../node/View';
import type { Frame } from '../parts/Frame';
import type { MaskShape } from '../parts/MaskShape';
import { type Part, PLACE_SIZE } from '../parts/Part';
import type { EngineBatcher } from './EngineBatcher';
import './EngineBatcher';
import { RectangleMask } from './RectangleMask';

/** Far outside any screen: what remains around the hole of an inverted mask. */
const FAR = 10_000;
const PIPE = 'node';
/** Pixi's sign for what is visible, renderable and not culled, and so is all above it. */
const SHOWN = 7;

/** What Pixi notes down on a part. */
interface Batched extends Part {
  readonly _batcher?: EngineBatcher;
  readonly _attributeStart: number;
}

/** Those that lie elsewhere than in the last frame, and have changed in no other way. */
const moved: NodeView[] = [];

/** Before each frame. */
export const moves = {
  get any(): boolean {
    return moved.length > 0;
  },
  prerender(): void {
    for (const view of moved) view.catchUp();
    moved.length = 0;
  },
};

/** All that a view takes along when it moves. To go through a crowd's views in each frame would take far longer. */
interface Train {
  /** Where each view lies. */
  readonly places: Matrix[];
  readonly masks: Container[];
  /** Beginning and end of each piece of a batch that they fill, … */
  readonly pieces: number[];
  /** … and whose batch that is. */
  readonly batchers: EngineBatcher[];
}

/** Batches built so far. */
let builds = 0;

const watched = new WeakSet<TextureSource>();

/** A batch with gaps still holds the textures of those who left. When one ends, all batches are built anew without it. */
function watch(source: TextureSource): void {
  if (watched.has(source)) return;
  watched.add(source);
  source.once('destroy', () => rebuild((stage.root.view as NodeView).renderGroup));
}

export function rebuild(group: RenderGroup | null): void {
  if (!group) return; // there is none before the first frame
  group.structureDidChange = true;
  group.renderGroupChildren.forEach(rebuild);
}

/**
 * A node's picture: a Pixi container whose parts go straight into the engine's batch. It hangs in Pixi's tree only from
 * when it or a view below it draws something: whenever a unit moves, Pixi goes through all that hangs on it.
 */
export class NodeView extends Container implements View {
  /** None as long as it has never drawn: Pixi then leaves it in peace whenever a unit moves. */
  override renderPipeId = '';
  private holder: NodeView | null = null;
  private isUsed = false;
  parts: readonly Part[] = [];
  color = 0xffffff;
  effect = 0;
  /** The batch has to be built anew before the next frame. */
  stale = false;
  private queued = false;
  private hasMoved = false;
  /** Until the batch is built anew. */
  private train: Train | null = null;
  /** Number of the batch that it was last built into. */
  private build = 0;
  private clip: RectangleMask | null = null;

  constructor(private readonly node: Node) {
    super();
  }

  changed(): void {
    if (this.queued || !this.renderPipeId) return;
    this.queued = this.didViewUpdate = true;
    (this.renderGroup ?? this.parentRenderGroup)?.onChildViewUpdate(this);
  }

  rebuilt(): void {
    this.stale = true;
    if (this.parts.length) {
      this.renderPipeId = PIPE;
      this.use();
    }
    this.changed();
  }

  attach(child: View): void {
    const view = child as NodeView;
    view.holder = this;
    if (view.isUsed) this.hang(view);
  }

  /** Whoever leaves a crowd leaves a gap in its batch. To build that anew would take as long as ten frames. */
  detach(child: View): void {
    const view = child as NodeView;
    view.holder = null;
    const group = this.renderGroup ?? this.parentRenderGroup;
    const leavesGap = view.parent === this && !!group && !group.structureDidChange && view.vanish(group);
    this.removeChild(view);
    if (!leavesGap) return;
    group.structureDidChange = false;
    this.forgetTrains();
  }

  /** Whoever moves has to look again whom he takes along. */
  private forgetTrains(): void {
    for (let view: Container | null = this; view instanceof NodeView; view = view.parent) view.train = null;
  }

  /** False if there is more to it than corners in a batch. */
  private vanish(group: RenderGroup): boolean {
    if (this.globalDisplayStatus < SHOWN) return true; // no batch shows it
    if (this.stale || this.renderGroup || this.effects?.length) return false;
    if (this.renderPipeId) group.onChildViewUpdate(this); // there is something to draw: the gap
    this.globalDisplayStatus = 0; // until it is added again, nothing is written for it
    for (const part of this.parts as readonly Batched[]) {
      if (!part.isDrawn) continue;
      const { destroyed, source } = part.texture!;
      if (destroyed) return false; // the next picture is painted at the end of the frame
      watch(source);
      part._batcher?.clearElement(part);
    }
    return this.children.every((child) => child instanceof NodeView && child.vanish(group));
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    if (visible && (this.parts.length || this.children.length)) this.use();
  }

  override get renderable(): boolean {
    return super.renderable;
  }
  /** Whoever fades away leaves a gap, too, and takes it again when he comes back: much in a crowd twinkles. */
  override set renderable(renderable: boolean) {
    if (renderable === super.renderable) return;
    const group = this.parentRenderGroup;
    const staysBatched =
      !!group &&
      !group.structureDidChange &&
      (renderable ? this.hasGap((group.root as NodeView).build) : this.vanish(group));
    super.renderable = renderable;
    if (!staysBatched) return;
    group.structureDidChange = false;
    if (renderable) this.forgetTrains();
  }

  /** Whether the present batch has room for all that would be seen. */
  private hasGap(build: number): boolean {
    if (this.build !== build || this.stale || this.renderGroup || this.effects?.length) return false;
    return this.children.every(
      (child) => child instanceof NodeView && (child.localDisplayStatus < SHOWN || child.hasGap(build)),
    );
  }

  private use(): void {
    if (this.isUsed || !this.visible) return;
    this.isUsed = true;
    this.holder?.hang(this);
  }

  private hang(child: NodeView): void {
    this.addChild(child);
    frame.unsorted.add(this.node);
    this.use();
  }

  /** Pixi calls this after each change of place, scale or angle, and would then make all matrices below anew. */
  override _onUpdate(point?: ObservablePoint): void {
    const onlyMoves = point && point === this._position && this.parentRenderGroup && !this.renderGroup;
    if (!onlyMoves || this.didChange) return super._onUpdate(point);
    this._didContainerChangeTick++;
    if (!this.hasMoved) moved.push(this);
    this.hasMoved = true;
  }

  /** Whoever only moves takes along what lies below him: his name, his bars and their letters. */
  catchUp(): void {
    this.hasMoved = false;
    const { parent, parentRenderGroup: group } = this;
    if (!parent || !group || this.didChange) return; // Pixi does it
    this.updateLocalTransform();
    const { tx, ty } = this.localTransform;
    const { a, b, c, d, tx: left, ty: top } = parent.renderGroup ? Matrix.IDENTITY : parent.relativeGroupTransform;
    const now = this.relativeGroupTransform;
    const x = a * tx + c * ty + left - now.tx;
    const y = b * tx + d * ty + top - now.ty;
    if (group.structureDidChange) return this.shift(x, y);
    if (this.globalDisplayStatus < SHOWN) return;
    this.train ??= this.join({ places: [], masks: [], pieces: [], batchers: [] });
    const { places, masks, pieces, batchers } = this.train;
    for (const place of places) {
      place.tx += x;
      place.ty += y;
    }
    for (const mask of masks) mask._onUpdate();
    for (let i = 0; i < pieces.length; i += 2) batchers[i / 2]!.movePiece(pieces[i]!, pieces[i + 1]!, x, y);
  }

  private join(train: Train): Train {
    if (this.localDisplayStatus < SHOWN) return train; // of who has just come back, Pixi doesn't know the rest yet
    train.places.push(this.relativeGroupTransform);
    if (this.renderGroup) return train;
    const { pieces, batchers } = train;
    for (const { isDrawn, attributeSize, _batcher, _attributeStart } of this.parts as readonly Batched[]) {
      if (!isDrawn || !_batcher) continue;
      const end = _attributeStart + attributeSize * PLACE_SIZE;
      if (pieces.at(-1) === _attributeStart && batchers.at(-1) === _batcher) pieces[pieces.length - 1] = end;
      else {
        pieces.push(_attributeStart, end);
        batchers.push(_batcher);
      }
    }
    for (const child of this.children) {
      if (child instanceof NodeView) child.join(train);
      else train.masks.push(child);
    }
    return train;
  }

  /** The batch is built anew in any case. What is hidden catches up when it is shown. */
  private shift(x: number, y: number): void {
    if (this.globalDisplayStatus < SHOWN) return;
    const { relativeGroupTransform: place, children } = this;
    place.tx += x;
    place.ty += y;
    if (this.renderGroup) return;
    for (const child of children) {
      if (child instanceof NodeView) child.shift(x, y);
      else child._onUpdate(); // a mask
    }
  }

  /** Pixi's own sorting would lose the order of siblings. Anything that isn't a node's, such as a mask, stays in front. */
  arrange(nodes: readonly Node[]): void {
    const children = this.children as unknown as View[];
    let at = children.length;
    for (const { view } of nodes) if ((view as NodeView).parent === this) at--;
    let moved = false;
    for (const { view } of nodes) {
      if ((view as NodeView).parent !== this) continue;
      if (children[at] !== view) moved = true;
      children[at++] = view;
    }
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (moved && group) group.structureDidChange = true;
  }

  clipTo(shape: MaskShape | null): void {
    if (this.clip) this.removeEffect(this.clip);
    this.clip = null;
    const old = this.mask as Container | null;
    this.mask = null;
    old?.destroy();
    if (!shape) return;
    if (shape.kind === 'box' && !shape.inverted) {
      this.clip = new RectangleMask(shape.box);
      this.addEffect(this.clip);
      return;
    }
    const mask = shape.frame?.texture ? drawPicture(shape.frame, shape.box) : drawShape(shape);
    // A picture needs a texture for what it masks. Its size is given, because views don't measure themselves for Pixi.
    const { x, y, width, height } = shape.box;
    this.boundsArea = new Rectangle(x, -y - height, width, height);
    this.addChildAt(mask, 0);
    this.setMask({ mask, channel: 'alpha' });
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.queued = this.stale = this.didViewUpdate = false;
    this.train = null;
    if (this.renderGroup) builds++;
    this.build = builds;
    const { batch } = renderer.renderPipes;
    for (const part of this.parts) {
      if (!part.isDrawn) continue;
      if (part.startsBatch) batch.break(set);
      batch.addToBatch(part as never, set);
    }
    for (const child of this.children) child.collectRenderables(set, renderer, layer);
  }

  override destroy(): void {
    this.clipTo(null);
    super.destroy();
  }

  writeParts(): void {
    this.queued = false;
    // One that isn't drawn may still know the batch of a map that has ended.
    for (const part of this.parts as readonly Batched[]) if (part.isDrawn) part._batcher?.updateElement(part);
  }
}

function drawPicture({ texture, u0, v0, u1, v1 }: Frame, { x, y, width, height }: Box): Sprite {
  const { source } = texture!;
  const frame = new Rectangle(
    u0 * source.width,
    v0 * source.height,
    (u1 - u0) * source.width,
    (v1 - v0) * source.height,
  );
  return new Sprite({ texture: new Texture({ source, frame }), x, y: -y - height, width, height });
}

/** A hole is cut into a large rectangle: Pixi's own inverted masks leak out of the masks around them. */
function drawShape({ kind, box, points = [], inverted }: MaskShape): Graphics {
  const drawing = new Graphics();
  const top = -box.y - box.height;
  if (inverted) drawing.rect(-FAR, -FAR, 2 * FAR, 2 * FAR).fill(0xffffff);
  if (kind === 'ellipse') drawing.ellipse(box.x + box.width / 2, top + box.height / 2, box.width / 2, box.height / 2);
  else if (kind === 'polygon') drawing.poly(points.flatMap(({ x, y }) => [x, -y]));
  else drawing.rect(box.x, top, box.width, box.height);
  return inverted ? drawing.cut() : drawing.fill(0xffffff);
}

/** Tells Pixi when a view has to be built into its batch again, and when writing its vertices is enough. */
class NodePipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;
  validateRenderable = (view: NodeView): boolean => view.stale;
  updateRenderable = (view: NodeView): void => view.writeParts();
  addRenderable(): void {}
  destroy(): void {}
}

extensions.add(NodePipe);
