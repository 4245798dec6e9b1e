import { MeshAttachment, RegionAttachment, type Skeleton, type Slot } from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import type { View } from '../node/View';
import { Part, VERTEX_SIZE } from './Part';

type Picture = RegionAttachment | MeshAttachment;
/** By the number in the data. Light needs no mode, and so no draw call, of its own: it is a byte of the vertices. */
const BLEND_MODES = ['normal', 'normal', 'multiply', 'screen'] as const;
const ADDITIVE = 1;
const LIGHT = 0xff0000;
const REGION_CORNERS = [0, 1, 2, 0, 2, 3];

/** Neighbouring slots of a skeleton that share a texture. */
class Run extends Part {
  readonly slots: Slot[] = [];
  readonly pictures: Picture[] = [];
  override indices: number[] = [];
  /** Corners in the skeleton's space, until its bones move. */
  private corners = new Float32Array(0);
  hasMoved = true;

  constructor(
    view: View,
    private readonly skeleton: Skeleton,
  ) {
    super(view);
  }

  add(slot: Slot, picture: Picture): void {
    const triangles = picture instanceof MeshAttachment ? picture.triangles : REGION_CORNERS;
    for (const corner of triangles) this.indices.push(this.attributeSize + corner);
    this.attributeSize += picture instanceof MeshAttachment ? picture.worldVerticesLength / 2 : 4;
    this.indexSize = this.indices.length;
    this.slots.push(slot);
    this.pictures.push(picture);
  }

  /** The hottest loop of a battle: a hundred units have some ten thousand vertices, all new in each frame. */
  pack(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { effect, groupTransform, groupAlpha, color } = this.view;
    const { a, b, c, d, tx, ty } = groupTransform;
    const tint = this.skeleton.color;
    const [red, green, blue] = [(color & 255) * tint.r, ((color >> 8) & 255) * tint.g, (color >> 16) * tint.b];
    const { hasMoved } = this;
    if (this.corners.length !== this.attributeSize * 2) this.corners = new Float32Array(this.attributeSize * 2);
    const { corners } = this;
    this.hasMoved = false;
    let start = 0;
    for (let i = 0; i < this.slots.length; i++) {
      const slot = this.slots[i]!;
      const picture = this.pictures[i]!;
      const pose = slot.appliedPose;
      const look = slot.data.blendMode === ADDITIVE ? effect | LIGHT : effect;
      const isRegion = picture instanceof RegionAttachment;
      const length = isRegion ? 8 : picture.worldVerticesLength;
      if (hasMoved)
        if (isRegion) picture.computeWorldVertices(slot, picture.getOffsets(pose), corners, start, 2);
        else picture.computeWorldVertices(this.skeleton, slot, 0, length, corners, start, 2);
      const uvs = picture.sequence.getUVs(picture.sequence.resolveIndex(pose));
      const { color: own } = pose;
      const { color: made } = picture;
      const alpha = groupAlpha * 255 * tint.a * own.a * made.a;
      const shade =
        (alpha << 24) | ((blue * own.b * made.b) << 16) | ((green * own.g * made.g) << 8) | (red * own.r * made.r);
      for (let corner = 0; corner < length; corner += 2, at += VERTEX_SIZE) {
        // As `writeVertex` does it, with the matrix at hand.
        const x = corners[start + corner]!;
        const y = corners[start + corner + 1]!;
        floats[at] = a * x + c * y + tx;
        floats[at + 1] = b * x + d * y + ty;
        floats[at + 2] = uvs[corner]!;
        floats[at + 3] = uvs[corner + 1]!;
        words[at + 4] = shade;
        words[at + 5] = look;
        words[at + 6] = textureId;
      }
      start += length;
    }
  }
}

/** Draws a skeleton. Clips of the format aren't supported: the game's art has none. */
export class Bones {
  private readonly shown: unknown[] = [];
  private runs: readonly Run[] = [];

  constructor(
    private readonly view: View,
    private readonly skeleton: Skeleton,
    private readonly show: (parts: readonly Part[]) => void,
  ) {}

  /** After the bones have moved. Builds the runs again only if a slot shows another picture than before. */
  refresh(): void {
    const order = this.skeleton.drawOrder.appliedPose;
    let same = true;
    for (let i = 0; i < order.length; i++) {
      const picture = pictureOf(order[i]!);
      if (this.shown[i] === picture) continue;
      this.shown[i] = picture;
      same = false;
    }
    if (!same) this.build(order);
    for (const run of this.runs) run.hasMoved = true;
    this.view.changed();
  }

  private build(order: readonly Slot[]): void {
    const runs: Run[] = [];
    for (const slot of order) {
      const picture = pictureOf(slot);
      if (!picture) continue;
      const page = picture.sequence.regions[0] as { texture?: { texture: Texture } } | null;
      const texture = page?.texture?.texture ?? null;
      const blendMode = BLEND_MODES[slot.data.blendMode]!;
      let run = runs.at(-1);
      if (run?.texture !== texture || run.blendMode !== blendMode) {
        run = new Run(this.view, this.skeleton);
        run.texture = texture;
        run.blendMode = blendMode;
        runs.push(run);
      }
      run.add(slot, picture);
    }
    this.runs = runs;
    this.show(runs);
  }
}

function pictureOf(slot: Slot): Picture | null {
  const attachment = slot.bone.active ? slot.appliedPose.attachment : null;
  return attachment instanceof RegionAttachment || attachment instanceof MeshAttachment ? attachment : null;
}
