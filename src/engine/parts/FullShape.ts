import {
  ClippingAttachment,
  MeshAttachment,
  type NumberArrayLike,
  type Skeleton as Pose,
  SkeletonClipping,
  type SkeletonData,
  type Slot,
} from '@esotericsoftware/spine-core';
import type { Point } from '../node/space';
import type { SharedPlace } from './MySpineAssembler';
import { lengthOf, type Picture, pageOf, Shape, trianglesOf } from './Shape';

/** 0 to 255 each. */
interface Color {
  r: number;
  g: number;
  b: number;
  a: number;
}

/** Bends and colours a skeleton while it is drawn. */
export interface VertexEffect {
  begin(skeleton: Pose): void;
  /**
   * For each corner: it may change all that it is given. `position` is a place in the node's space, `uv` one in the texture.
   * What is white in the texture gets the light colour, what is black the dark one.
   */
  transform(position: Point, uv: Point, light: Color, dark: Color): void;
  end(): void;
}

/** First and last slot that are drawn, by their index in the data; -1 is no bound. Between them, the drawing order counts. */
export type SlotRange = readonly [first: number, last: number];
export const ALL_SLOTS: SlotRange = [-1, -1];

/** What its skeleton asks for. */
interface Figure {
  readonly slotRange: SlotRange;
  readonly vertexEffect: VertexEffect | null;
  readonly place: SharedPlace | null;
}

const elaborate = new WeakMap<SkeletonData, boolean>();

/** Whether the data has clips or dark colours. The game's own figures have none, and a plain `Shape` is faster. */
export function isElaborate(data: SkeletonData): boolean {
  let found = elaborate.get(data);
  if (found === undefined) {
    const clips = data.skins.some(({ attachments }) =>
      attachments.some((slot) => Object.values(slot ?? {}).some((one) => one instanceof ClippingAttachment)),
    );
    elaborate.set(data, (found = clips || hasDarkColors(data)));
  }
  return found;
}
const hasDarkColors = ({ slots }: SkeletonData): boolean => slots.some(({ setupPose }) => setupPose.darkColor);

/** Loose triangles: what a clip leaves of a picture. There is room for more, or each step would build the batch anew. */
class Scraps extends MeshAttachment {
  constructor({ name, sequence }: Picture, corners: number) {
    super(name, sequence);
    this.triangles = Array.from({ length: corners }, (_, i) => i);
    this.worldVerticesLength = 2 * corners;
  }
}

const clipper = new SkeletonClipping();

/** All that the format knows: clips, dark colours, a part of the slots, and an effect on each corner. */
export class FullShape extends Shape {
  readonly isTinted: boolean;
  /** Which place of its texture each corner shows, in the order of `corners`. */
  readonly texels: number[] = [];
  /** The colours of each corner, 0xAABBGGRR. */
  readonly lights: number[] = [];
  readonly darks: number[] = [];
  private readonly scraps: Scraps[] = [];
  /** Numbers in `corners`. */
  private length = 0;

  constructor(
    data: SkeletonData,
    private readonly figure: Figure,
  ) {
    super();
    this.isTinted = hasDarkColors(data);
  }

  override take(pose: Pose): this {
    super.take(pose);
    const { slotRange, vertexEffect } = this.figure;
    const [first, last] = slotRange;
    this.length = this.pictures.reduce((sum, picture) => sum + (picture ? lengthOf(picture) : 0), 0);
    let isInRange = first < 0;
    vertexEffect?.begin(pose);
    pose.drawOrder.appliedPose.forEach((slot, i) => {
      const { active } = slot.bone;
      const { attachment } = slot.appliedPose;
      if (active && slot.data.index === first) isInRange = true;
      if (!isInRange) this.pictures[i] = this.uvs[i] = null;
      if (this.pictures[i]) this.finish(slot, i);
      clipper.clipEnd(slot);
      if (active && isInRange && attachment instanceof ClippingAttachment) clipper.clipStart(pose, slot, attachment);
      if (active && slot.data.index === last) isInRange = false;
    });
    clipper.clipEnd();
    vertexEffect?.end();
    return this;
  }

  private finish(slot: Slot, i: number): void {
    const picture = this.pictures[i]!;
    const { place, vertexEffect } = this.figure;
    const [left, top, width, height] = place?.origin === pageOf(picture) ? place.rect : [0, 0, 1, 1];
    const light = this.colors[i]!;
    const dark = darkOf(slot, picture);
    const uvs = clipper.isClipping() ? this.cut(i, picture) : this.uvs[i]!;
    for (let n = 0, at = this.starts[i]!; n < uvs.length; n += 2, at += 2) {
      this.texels[at] = left + uvs[n]! * width;
      this.texels[at + 1] = top + uvs[n + 1]! * height;
      this.lights[at / 2] = light;
      this.darks[at / 2] = dark;
      if (vertexEffect) this.bend(at, vertexEffect);
    }
  }

  /** Leaves what lies inside of the clip. Returns which places of the texture its corners show. */
  private cut(i: number, picture: Picture): readonly number[] {
    const triangles = trianglesOf(picture);
    const all = this.uvs[i] as NumberArrayLike;
    clipper.clipTrianglesUnpacked(this.corners, this.starts[i]!, triangles, triangles.length, all);
    const { clippedTrianglesTyped: kept, clippedVerticesTyped: corners, clippedUVsTyped: uvs } = clipper;
    const { index } = this.slots[i]!;
    let scraps = this.scraps[index];
    if (!scraps || scraps.triangles.length < kept.length || pageOf(scraps) !== pageOf(picture))
      scraps = this.scraps[index] = new Scraps(picture, 2 * Math.max(kept.length, triangles.length));
    const start = this.makeRoom(scraps.worldVerticesLength);
    const shown: number[] = [];
    for (const corner of kept) {
      this.corners[start + shown.length] = corners[2 * corner]!;
      this.corners[start + shown.length + 1] = corners[2 * corner + 1]!;
      shown.push(uvs[2 * corner]!, uvs[2 * corner + 1]!);
    }
    this.pictures[i] = scraps;
    this.uvs[i] = scraps.regionUVs; // its own, so that it counts as another picture
    this.starts[i] = start;
    return shown;
  }

  /** Empty, behind all other corners. */
  private makeRoom(length: number): number {
    const start = this.length;
    this.length += length;
    const { corners } = this;
    if (this.length > corners.length) {
      this.corners = new Float32Array(2 * this.length);
      this.corners.set(corners);
    }
    this.corners.fill(0, start, this.length);
    return start;
  }

  private bend(at: number, effect: VertexEffect): void {
    const { corners, texels, lights, darks } = this;
    position.x = corners[at]!;
    position.y = -corners[at + 1]!;
    uv.x = texels[at]!;
    uv.y = texels[at + 1]!;
    unpack(lights[at / 2]!, light);
    unpack(darks[at / 2]!, dark);
    effect.transform(position, uv, light, dark);
    corners[at] = position.x;
    corners[at + 1] = -position.y;
    texels[at] = uv.x;
    texels[at + 1] = uv.y;
    lights[at / 2] = pack(light);
    if (this.isTinted) darks[at / 2] = pack(dark);
  }
}

// What an effect is given: the same for each corner, of which there are thousands.
const position: Point = { x: 0, y: 0 };
const uv: Point = { x: 0, y: 0 };
const light: Color = { r: 0, g: 0, b: 0, a: 0 };
const dark: Color = { r: 0, g: 0, b: 0, a: 0 };

function darkOf({ appliedPose: { darkColor } }: Slot, { color: { r, g, b } }: Picture): number {
  return darkColor ? pack({ r: 255 * darkColor.r * r, g: 255 * darkColor.g * g, b: 255 * darkColor.b * b, a: 0 }) : 0;
}

const byte = (channel: number): number => Math.min(255, Math.max(0, channel));
const pack = ({ r, g, b, a }: Color): number => (byte(a) << 24) | (byte(b) << 16) | (byte(g) << 8) | byte(r);
function unpack(packed: number, color: Color): void {
  color.r = packed & 255;
  color.g = (packed >>> 8) & 255;
  color.b = (packed >>> 16) & 255;
  color.a = packed >>> 24;
}
