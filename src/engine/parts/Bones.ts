import { MeshAttachment, RegionAttachment, type Skeleton, type Slot } from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import type { View } from '../node/View';
import { LOOK_SIZE, Part, PLACE_SIZE, writeLook } from './Part';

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
  /** What an animation can change in the look of each slot, as one number: colours have 256 steps, as in the vertices. */
  private readonly seen: number[] = [];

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

  /** The hottest loop of a battle: a hundred units have some ten thousand vertices, all elsewhere in each frame. */
  writePlaces(places: Float32Array, at: number): void {
    if (this.hasMoved) this.pose();
    const { corners } = this;
    const { a, b, c, d, tx, ty } = this.view.groupTransform;
    for (let i = 0; i < corners.length; i += 2, at += PLACE_SIZE) {
      const x = corners[i]!;
      const y = corners[i + 1]!;
      places[at] = a * x + c * y + tx;
      places[at + 1] = b * x + d * y + ty;
    }
  }

  private pose(): void {
    this.hasMoved = false;
    if (this.corners.length !== this.attributeSize * 2) this.corners = new Float32Array(this.attributeSize * 2);
    const { corners, slots, pictures, seen } = this;
    let start = 0;
    for (let i = 0; i < slots.length; i++) {
      const slot = slots[i]!;
      const picture = pictures[i]!;
      const pose = slot.appliedPose;
      if (picture instanceof RegionAttachment) {
        picture.computeWorldVertices(slot, picture.getOffsets(pose), corners, start, 2);
        start += 8;
      } else {
        picture.computeWorldVertices(this.skeleton, slot, 0, picture.worldVerticesLength, corners, start, 2);
        start += picture.worldVerticesLength;
      }
      const { r, g, b, a } = pose.color;
      const look = r + 2 ** 8 * g + 2 ** 16 * b + 2 ** 24 * a + 2 ** 32 * pose.sequenceIndex;
      if (look !== seen[i]) this.isSettled = false;
      seen[i] = look;
    }
  }

  writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { effect, groupAlpha, color } = this.view;
    const tint = this.skeleton.color;
    const [red, green, blue] = [(color & 255) * tint.r, ((color >> 8) & 255) * tint.g, (color >> 16) * tint.b];
    this.slots.forEach((slot, i) => {
      const picture = this.pictures[i]!;
      const pose = slot.appliedPose;
      const light = slot.data.blendMode === ADDITIVE ? LIGHT : 0;
      const uvs = picture.sequence.getUVs(picture.sequence.resolveIndex(pose));
      const { color: own } = pose;
      const { color: made } = picture;
      const alpha = groupAlpha * 255 * tint.a * own.a * made.a;
      const shade =
        (alpha << 24) | ((blue * own.b * made.b) << 16) | ((green * own.g * made.g) << 8) | (red * own.r * made.r);
      const length = picture instanceof RegionAttachment ? 8 : picture.worldVerticesLength;
      for (let corner = 0; corner < length; corner += 2, at += LOOK_SIZE)
        writeLook(floats, words, at, uvs[corner]!, uvs[corner + 1]!, shade, effect | light, textureId);
    });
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
