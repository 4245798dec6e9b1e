import {
  MeshAttachment,
  RegionAttachment,
  type Skeleton,
  type SkeletonData,
  type Slot,
} from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import type { Matrix, View } from '../node/View';
import { LOOK_SIZE, Part, PLACE_SIZE, writeLook } from './Part';

type Picture = RegionAttachment | MeshAttachment;
/** By the number in the data. Light needs no mode, and so no draw call, of its own: it is a byte of the vertices. */
const BLEND_MODES = ['normal', 'normal', 'multiply', 'screen'] as const;
const ADDITIVE = 1;
const LIGHT = 0xff0000;
const REGION_CORNERS = [0, 1, 2, 0, 2, 3];

/** Where the pictures of a skeleton lie in a texture that many skeletons share. */
export interface SharedPlace {
  /** The skeleton's own texture, from which they were copied. */
  readonly origin: Texture;
  readonly texture: Texture;
  /** In parts of the shared texture. */
  readonly rect: readonly [x: number, y: number, width: number, height: number];
}
const WHOLE = [0, 0, 1, 1] as const;

const BONE_SIZE = 6;

/** Places the corners of a mesh, each of which hangs on several bones by its weights: in the skeleton's space and in the picture. */
function bend(
  mesh: MeshAttachment,
  deform: ArrayLike<number>,
  bones: Float64Array,
  corners: Float32Array,
  { a, b, c, d, tx, ty }: Matrix,
  places: Float32Array,
  at: number,
): void {
  const { vertices } = mesh;
  const hung = mesh.bones!;
  const isDeformed = deform.length > 0;
  for (let corner = 0, next = 0, own = 0; corner < corners.length; corner += 2, at += PLACE_SIZE) {
    let x = 0;
    let y = 0;
    for (const end = next + 1 + hung[next++]!; next < end; next++, own++) {
      const bone = hung[next]! * BONE_SIZE;
      let across = vertices[own * 3]!;
      let down = vertices[own * 3 + 1]!;
      const weight = vertices[own * 3 + 2]!;
      if (isDeformed) {
        across += deform[own * 2]!;
        down += deform[own * 2 + 1]!;
      }
      x += (across * bones[bone]! + down * bones[bone + 1]! + bones[bone + 2]!) * weight;
      y += (across * bones[bone + 3]! + down * bones[bone + 4]! + bones[bone + 5]!) * weight;
    }
    corners[corner] = x;
    corners[corner + 1] = y;
    places[at] = a * x + c * y + tx;
    places[at + 1] = b * x + d * y + ty;
  }
}

/** Neighbouring slots of a skeleton that share a texture. */
class Run extends Part {
  override indices: number[] = [];
  private readonly slots: Slot[] = [];
  /** What each slot shows now, … */
  private readonly pictures: (Picture | null)[] = [];
  /** … and for which shape it has room: other pictures of that shape take the place without a new batch. */
  private readonly rooms: Picture[] = [];
  /** Numbers for the corners of each. */
  private readonly lengths: number[] = [];
  /** Corners of meshes that several bones bend, in the skeleton's space. */
  private readonly bent: Float32Array[] = [];
  /** Its bones have, since its vertices were written. */
  hasMoved = true;
  private readonly rect: SharedPlace['rect'] = WHOLE;
  /** What an animation can change in the look of each slot, as one number: colours have 256 steps, as in the vertices. */
  private readonly seen: number[] = [];

  constructor(
    view: View,
    private readonly skeleton: Skeleton,
    private readonly bones: Float64Array,
    readonly page: Texture | null,
    override readonly blendMode: string,
    place: SharedPlace | null,
  ) {
    super(view);
    this.texture = page;
    if (!place || place.origin !== page) return;
    this.texture = place.texture;
    this.rect = place.rect;
  }

  add(slot: Slot, picture: Picture | null, room: Picture): number {
    const triangles = room instanceof MeshAttachment ? room.triangles : REGION_CORNERS;
    for (const corner of triangles) this.indices.push(this.attributeSize + corner);
    this.attributeSize += lengthOf(room) / 2;
    this.indexSize = this.indices.length;
    this.pictures.push(picture);
    this.rooms.push(room);
    this.lengths.push(lengthOf(room));
    return this.slots.push(slot) - 1;
  }

  /** False if it doesn't fit. */
  replace(index: number, picture: Picture | null): boolean {
    if (picture && (!haveOneShape(picture, this.rooms[index]!) || pageOf(picture) !== this.page)) return false;
    this.pictures[index] = picture;
    this.isSettled = false;
    return true;
  }

  /**
   * The hottest loop of a battle: a hundred units have some ten thousand vertices, all elsewhere in each frame. So each goes
   * the whole way at once, from its bone into the picture.
   */
  writePlaces(places: Float32Array, at: number): void {
    const { slots, pictures, lengths, bent, hasMoved } = this;
    if (hasMoved) this.compareLooks();
    const { groupTransform } = this.view;
    const { a, b, c, d, tx, ty } = groupTransform;
    for (let i = 0; i < slots.length; i++) {
      const length = lengths[i]!;
      const picture = pictures[i]!;
      const end = at + length;
      if (!picture) {
        places.fill(0, at, end); // without a size
        at = end;
        continue;
      }
      const slot = slots[i]!;
      let corners: ArrayLike<number>;
      let xx = a;
      let xy = c;
      let yx = b;
      let yy = d;
      let x = tx;
      let y = ty;
      if (picture instanceof MeshAttachment && picture.bones) {
        const own = (bent[i] ??= new Float32Array(length));
        if (hasMoved) {
          bend(picture, slot.appliedPose.deform, this.bones, own, groupTransform, places, at);
          at = end;
          continue;
        }
        corners = own;
      } else {
        const bone = slot.bone.appliedPose;
        xx = a * bone.a + c * bone.c;
        xy = a * bone.b + c * bone.d;
        yx = b * bone.a + d * bone.c;
        yy = b * bone.b + d * bone.d;
        x += a * bone.worldX + c * bone.worldY;
        y += b * bone.worldX + d * bone.worldY;
        const pose = slot.appliedPose;
        if (picture instanceof RegionAttachment) corners = picture.getOffsets(pose);
        else corners = pose.deform.length ? pose.deform : picture.vertices;
      }
      for (let corner = 0; at < end; corner += 2, at += PLACE_SIZE) {
        const across = corners[corner]!;
        const down = corners[corner + 1]!;
        places[at] = xx * across + xy * down + x;
        places[at + 1] = yx * across + yy * down + y;
      }
    }
  }

  private compareLooks(): void {
    this.hasMoved = false;
    const { slots, seen } = this;
    for (let i = 0; i < slots.length; i++) {
      const { color, sequenceIndex } = slots[i]!.appliedPose;
      const { r, g, b, a } = color;
      const look = r + 2 ** 8 * g + 2 ** 16 * b + 2 ** 24 * a + 2 ** 32 * sequenceIndex;
      if (look !== seen[i]) this.isSettled = false;
      seen[i] = look;
    }
  }

  writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { effect, groupAlpha, color } = this.view;
    const [left, top, width, height] = this.rect;
    const tint = this.skeleton.color;
    const [red, green, blue] = [(color & 255) * tint.r, ((color >> 8) & 255) * tint.g, (color >> 16) * tint.b];
    this.slots.forEach((slot, i) => {
      const length = this.lengths[i]!;
      const picture = this.pictures[i];
      if (!picture) {
        at += (length / 2) * LOOK_SIZE;
        return;
      }
      const pose = slot.appliedPose;
      const light = slot.data.blendMode === ADDITIVE ? LIGHT : 0;
      const uvs = picture.sequence.getUVs(picture.sequence.resolveIndex(pose));
      const { color: own } = pose;
      const { color: made } = picture;
      const alpha = groupAlpha * 255 * tint.a * own.a * made.a;
      const shade =
        (alpha << 24) | ((blue * own.b * made.b) << 16) | ((green * own.g * made.g) << 8) | (red * own.r * made.r);
      for (let corner = 0; corner < length; corner += 2, at += LOOK_SIZE) {
        const u = left + uvs[corner]! * width;
        const v = top + uvs[corner + 1]! * height;
        writeLook(floats, words, at, u, v, shade, effect | light, textureId);
      }
    });
  }
}

/** Draws a skeleton. Clips of the format aren't supported: the game's art has none. */
export class MySpineAssembler {
  /** By their order of drawing: the slots, what they show, and where that was put. */
  private slots: readonly Slot[] = [];
  private readonly shown: (Picture | null)[] = [];
  private readonly homes: ({ readonly run: Run; readonly index: number } | null)[] = [];
  private runs: readonly Run[] = [];
  /** The matrix of each bone, for meshes: read from here, they bend twice as fast. */
  private readonly bones: Float64Array;
  private hasMeshes = false;
  private place: SharedPlace | null = null;
  private joinsBatch = true;

  constructor(
    private readonly view: View,
    private readonly skeleton: Skeleton,
    private readonly show: (parts: readonly Part[]) => void,
  ) {
    this.bones = new Float64Array(skeleton.bones.length * BONE_SIZE);
  }

  /** From now on it draws from there, or from its own texture. */
  drawFrom(place: SharedPlace | null, joinsBatch: boolean): void {
    if (place === this.place && joinsBatch === this.joinsBatch) return;
    this.place = place;
    this.joinsBatch = joinsBatch;
    if (this.runs.length) this.build(this.skeleton.drawOrder.appliedPose);
  }

  /** After the bones have moved. Builds the runs again only if a slot shows a picture for which there is no room. */
  refresh(): void {
    const order = this.skeleton.drawOrder.appliedPose;
    let fits = order.length === this.slots.length;
    for (let i = 0; fits && i < order.length; i++) {
      const slot = order[i]!;
      const picture = pictureOf(slot);
      if (slot !== this.slots[i]) fits = false;
      else if (picture !== this.shown[i]) {
        const home = this.homes[i];
        fits = !!home && home.run.replace(home.index, picture);
        this.shown[i] = picture;
      }
    }
    if (!fits) this.build(order);
    if (this.hasMeshes) this.readBones();
    for (const run of this.runs) run.hasMoved = true;
    this.view.changed();
  }

  private readBones(): void {
    const { bones } = this;
    let at = 0;
    for (const { appliedPose: bone } of this.skeleton.bones) {
      bones[at] = bone.a;
      bones[at + 1] = bone.b;
      bones[at + 2] = bone.worldX;
      bones[at + 3] = bone.c;
      bones[at + 4] = bone.d;
      bones[at + 5] = bone.worldY;
      at += BONE_SIZE;
    }
  }

  private build(order: readonly Slot[]): void {
    const runs: Run[] = [];
    this.hasMeshes = false;
    this.slots = [...order];
    order.forEach((slot, i) => {
      const picture = pictureOf(slot);
      const room = picture ?? firstPictureOf(slot, this.skeleton.data);
      this.shown[i] = picture;
      this.homes[i] = null;
      if (!room) return;
      if (room instanceof MeshAttachment && room.bones) this.hasMeshes = true;
      const page = pageOf(room);
      const blendMode = BLEND_MODES[slot.data.blendMode]!;
      let run = runs.at(-1);
      if (run?.page !== page || run.blendMode !== blendMode)
        runs.push((run = new Run(this.view, this.skeleton, this.bones, page, blendMode, this.place)));
      this.homes[i] = { run, index: run.add(slot, picture, room) };
    });
    if (runs[0]) runs[0].startsBatch = !this.joinsBatch;
    this.runs = runs;
    this.show(runs);
  }
}

/** Numbers for the corners of a picture. */
const lengthOf = (picture: Picture): number => (picture instanceof MeshAttachment ? picture.worldVerticesLength : 8);

const haveOneShape = (a: Picture, b: Picture): boolean =>
  a === b || (a instanceof RegionAttachment && b instanceof RegionAttachment);

const isPicture = (attachment: unknown): attachment is Picture =>
  attachment instanceof RegionAttachment || attachment instanceof MeshAttachment;

function pictureOf(slot: Slot): Picture | null {
  const attachment = slot.bone.active ? slot.appliedPose.attachment : null;
  return isPicture(attachment) ? attachment : null;
}

const pageOf = ({ sequence }: Picture): Texture | null =>
  (sequence.regions[0] as { texture?: { texture: Texture } } | null)?.texture?.texture ?? null;

/** What an empty slot will show, as far as the data knows. */
const firstPictureOf = (slot: Slot, { skins }: SkeletonData): Picture | null =>
  skins.flatMap(({ attachments }) => Object.values(attachments[slot.data.index] ?? {})).find(isPicture) ?? null;

/** The texture from which a skeleton is drawn: the first one, if there are several. */
export const textureOf = ({ skins }: SkeletonData): Texture | null => {
  const first = skins
    .flatMap(({ attachments }) => attachments.flatMap((slot) => Object.values(slot ?? {})))
    .find(isPicture);
  return first ? pageOf(first) : null;
};
