import {
  type Animation,
  MeshAttachment,
  MixFrom,
  Physics,
  Skeleton as Pose,
  RegionAttachment,
  type SkeletonData,
  type Slot,
  type SlotData,
} from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';

export type Picture = RegionAttachment | MeshAttachment;

const REGION_CORNERS = [0, 1, 2, 0, 2, 3];
export const trianglesOf = (picture: Picture): number[] =>
  picture instanceof MeshAttachment ? picture.triangles : REGION_CORNERS;

export const pageOf = ({ sequence }: Picture): Texture | null =>
  (sequence.regions[0] as { texture?: { texture: Texture } } | null)?.texture?.texture ?? null;

/** Numbers for the corners of a picture. */
export const lengthOf = (picture: Picture): number =>
  picture instanceof MeshAttachment ? picture.worldVerticesLength : 8;

export const isPicture = (attachment: unknown): attachment is Picture =>
  attachment instanceof RegionAttachment || attachment instanceof MeshAttachment;

function pictureOf(slot: Slot): Picture | null {
  const attachment = slot.bone.active ? slot.appliedPose.attachment : null;
  return isPicture(attachment) ? attachment : null;
}

/** What a skeleton shows at one moment, slot by slot from the back to the front: all that drawing it takes. */
export class Shape {
  readonly slots: SlotData[] = [];
  readonly pictures: (Picture | null)[] = [];
  /** Which piece of its texture each shows, … */
  readonly uvs: (ArrayLike<number> | null)[] = [];
  /** … and in which colour: 0xAABBGGRR. */
  readonly colors: number[] = [];
  /** Where the corners of each begin, … */
  readonly starts: number[] = [];
  /** … in the skeleton's space. */
  corners = new Float32Array(0);

  /** Takes over how a skeleton stands now. */
  take(pose: Pose): this {
    const order = pose.drawOrder.appliedPose;
    let length = 0;
    for (let i = 0; i < order.length; i++) {
      const slot = order[i]!;
      const picture = pictureOf(slot);
      this.slots[i] = slot.data;
      this.pictures[i] = picture;
      this.uvs[i] = picture ? picture.sequence.getUVs(picture.sequence.resolveIndex(slot.appliedPose)) : null;
      this.colors[i] = picture ? colorOf(slot, picture) : 0;
      this.starts[i] = length;
      if (picture) length += lengthOf(picture);
    }
    if (length > this.corners.length) this.corners = new Float32Array(length);
    readBones(pose);
    for (let i = 0; i < order.length; i++) this.placeCorners(order[i]!, i);
    return this;
  }

  private placeCorners(slot: Slot, i: number): void {
    const picture = this.pictures[i];
    const start = this.starts[i]!;
    if (picture instanceof RegionAttachment)
      picture.computeWorldVertices(slot, picture.getOffsets(slot.appliedPose), this.corners, start, 2);
    else if (picture) bend(picture, slot, this.corners, start);
  }
}

const BONE_SIZE = 6;
/** The matrix of each bone of the skeleton at hand: read from here, meshes bend twice as fast. */
let bones = new Float64Array(64 * BONE_SIZE);

function readBones(pose: Pose): void {
  if (pose.bones.length * BONE_SIZE > bones.length) bones = new Float64Array(pose.bones.length * BONE_SIZE);
  let at = 0;
  for (const { appliedPose: bone } of pose.bones) {
    bones[at] = bone.a;
    bones[at + 1] = bone.b;
    bones[at + 2] = bone.worldX;
    bones[at + 3] = bone.c;
    bones[at + 4] = bone.d;
    bones[at + 5] = bone.worldY;
    at += BONE_SIZE;
  }
}

/** Places the corners of a mesh. Each hangs on several bones by its weights. */
function bend(mesh: MeshAttachment, slot: Slot, corners: Float32Array, start: number): void {
  const { vertices, bones: hung, worldVerticesLength: length } = mesh;
  if (!hung || slot.appliedPose.deform.length)
    return mesh.computeWorldVertices(slot.skeleton, slot, 0, length, corners, start, 2);
  for (let at = start, next = 0, own = 0; at < start + length; at += 2) {
    let x = 0;
    let y = 0;
    for (const end = next + 1 + hung[next++]!; next < end; next++, own += 3) {
      const bone = hung[next]! * BONE_SIZE;
      const across = vertices[own]!;
      const down = vertices[own + 1]!;
      const weight = vertices[own + 2]!;
      x += (across * bones[bone]! + down * bones[bone + 1]! + bones[bone + 2]!) * weight;
      y += (across * bones[bone + 3]! + down * bones[bone + 4]! + bones[bone + 5]!) * weight;
    }
    corners[at] = x;
    corners[at + 1] = y;
  }
}

function colorOf(slot: Slot, { color: made }: Picture): number {
  const { r, g, b, a } = slot.appliedPose.color;
  return ((a * made.a * 255) << 24) | ((b * made.b * 255) << 16) | ((g * made.g * 255) << 8) | (r * made.r * 255);
}

/** So many moments of each second are told apart. */
const MOMENTS_A_SECOND = 60;
/** Bytes: a land needs 3 MB, and all lands together some 90. */
const MOST_KEPT = 24e6;
/** Of one picture, besides its corners. */
const PICTURE_SIZE = 20;

/** The moments of all animations of one kind of figure, made when they are first seen. */
class Album {
  private readonly pose: Pose;
  private readonly shapes = new Map<Animation, Shape[]>();

  constructor(data: SkeletonData) {
    this.pose = new Pose(data);
  }

  at(animation: Animation, time: number): Shape {
    let shapes = this.shapes.get(animation);
    if (!shapes) this.shapes.set(animation, (shapes = []));
    const moment = Math.round(time * MOMENTS_A_SECOND);
    return (shapes[moment] ??= this.make(animation, moment / MOMENTS_A_SECOND));
  }

  private make(animation: Animation, time: number): Shape {
    const { pose } = this;
    pose.setupPose();
    animation.apply(pose, time, time, false, null, 1, MixFrom.setup, false, false, false);
    pose.updateWorldTransform(Physics.pose);
    const shape = new Shape().take(pose);
    kept += shape.corners.byteLength + shape.slots.length * PICTURE_SIZE;
    return shape;
  }
}

let albums = new WeakMap<SkeletonData, Album>();
let kept = 0;

/** Figures of a kind look the same at the same time of an animation: a crowd moves its bones once for all of them. */
export function shapeAt(data: SkeletonData, animation: Animation, time: number): Shape {
  if (kept > MOST_KEPT) {
    albums = new WeakMap(); // whoever is still there is soon back
    kept = 0;
  }
  let album = albums.get(data);
  if (!album) albums.set(data, (album = new Album(data)));
  return album.at(animation, time);
}
