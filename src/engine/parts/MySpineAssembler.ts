import { RegionAttachment, type SkeletonData, type SlotData } from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import type { View } from '../node/View';
import { FullShape } from './FullShape';
import { LOOK_SIZE, Part, PLACE_SIZE, writeDark, writeLook } from './Part';
import { isPicture, lengthOf, type Picture, pageOf, Shape, trianglesOf } from './Shape';

/** By the number in the data. Light needs no mode, and so no draw call, of its own: it is a byte of the vertices. */
const BLEND_MODES = ['normal', 'normal', 'multiply', 'screen'] as const;
const ADDITIVE = 1;
const LIGHT = 0xff0000;

/** Where the pictures of a skeleton lie in a texture that many skeletons share. */
export interface SharedPlace {
  /** The skeleton's own texture, from which they were copied. */
  readonly origin: Texture;
  readonly texture: Texture;
  /** In parts of the shared texture. */
  readonly rect: readonly [x: number, y: number, width: number, height: number];
}
const WHOLE = [0, 0, 1, 1] as const;

/** Neighbouring slots of a skeleton that share a texture. */
class Run extends Part {
  override indices: number[] = [];
  /** Which of the shape's slots they are, … */
  protected readonly slots: number[] = [];
  /** … and for which pictures there is room: others of that form take the place without a new batch. */
  private readonly rooms: Picture[] = [];
  /** Numbers for the corners of each. */
  protected readonly lengths: number[] = [];
  private readonly rect: SharedPlace['rect'] = WHOLE;

  constructor(
    view: View,
    public shape: Shape,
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

  add(slot: number, room: Picture): void {
    for (const corner of trianglesOf(room)) this.indices.push(this.attributeSize + corner);
    this.attributeSize += lengthOf(room) / 2;
    this.indexSize = this.indices.length;
    this.slots.push(slot);
    this.rooms.push(room);
    this.lengths.push(lengthOf(room));
  }

  hasRoom(slot: number, picture: Picture): boolean {
    return haveOneForm(picture, this.rooms[this.slots.indexOf(slot)]!) && pageOf(picture) === this.page;
  }

  /** The hottest loop of a battle: a hundred units have some ten thousand corners, all elsewhere in each frame. */
  writePlaces(places: Float32Array, at: number): void {
    const { slots, lengths } = this;
    const { pictures, starts, corners } = this.shape;
    const { a, b, c, d, tx, ty } = this.view.groupTransform;
    for (let i = 0; i < slots.length; i++) {
      const slot = slots[i]!;
      const end = at + lengths[i]!;
      if (!pictures[slot])
        places.fill(0, at, end); // without a size
      else
        for (let corner = starts[slot]!; at < end; corner += 2, at += PLACE_SIZE) {
          const x = corners[corner]!;
          const y = corners[corner + 1]!;
          places[at] = a * x + c * y + tx;
          places[at + 1] = b * x + d * y + ty;
        }
      at = end;
    }
  }

  writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { effect, groupAlpha, color } = this.view;
    const [left, top, width, height] = this.rect;
    const { slots, uvs, colors } = this.shape;
    this.slots.forEach((slot, i) => {
      const length = this.lengths[i]!;
      const shown = uvs[slot];
      if (!shown) {
        at += (length / 2) * LOOK_SIZE;
        return;
      }
      const light = slots[slot]!.blendMode === ADDITIVE ? LIGHT : 0;
      const shade = tint(colors[slot]!, color, groupAlpha);
      for (let corner = 0; corner < length; corner += 2, at += LOOK_SIZE) {
        const u = left + shown[corner]! * width;
        const v = top + shown[corner + 1]! * height;
        writeLook(floats, words, at, u, v, shade, effect | light, textureId);
      }
    });
  }
}

/** Each corner has its own colours, which may be others in each frame. */
class FullRun extends Run {
  override readonly batcherName = (this.shape as FullShape).isTinted ? 'dark' : 'engine';

  override get looksSame(): boolean {
    return false;
  }

  override writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { effect, groupAlpha, color } = this.view;
    const { slots, pictures, starts, texels, lights, darks } = this.shape as FullShape;
    this.slots.forEach((slot, i) => {
      const light = slots[slot]!.blendMode === ADDITIVE ? LIGHT : 0;
      const end = at + (this.lengths[i]! / 2) * LOOK_SIZE;
      for (let next = starts[slot]!; pictures[slot] && at < end; next += 2, at += LOOK_SIZE) {
        const shade = tint(lights[next / 2]!, color, groupAlpha);
        writeLook(floats, words, at, texels[next]!, texels[next + 1]!, shade, effect | light, textureId);
        writeDark(words, at, tint(darks[next / 2]!, color, 1));
      }
      at = end;
    });
  }
}

/** 0xAABBGGRR in the colour of its node, 0xBBGGRR. */
function tint(own: number, color: number, alpha: number): number {
  const channel = (shift: number): number => ((own >>> shift) & 255) * (((color >> shift) & 255) / 255);
  return (((own >>> 24) * alpha) << 24) | (channel(16) << 16) | (channel(8) << 8) | channel(0);
}

/** Draws a skeleton. */
export class MySpineAssembler {
  private shape = new Shape();
  /** What was shown last, slot by slot: shapes may be written anew. */
  private readonly slots: SlotData[] = [];
  private readonly pictures: (Picture | null)[] = [];
  private readonly uvs: (ArrayLike<number> | null)[] = [];
  private readonly colors: number[] = [];
  /** Where each was put. */
  private readonly homes: (Run | null)[] = [];
  private runs: readonly Run[] = [];
  private place: SharedPlace | null = null;
  private joinsBatch = true;

  constructor(
    private readonly view: View,
    private readonly data: SkeletonData,
    private readonly show: (parts: readonly Part[]) => void,
  ) {}

  /** From now on it draws from there, or from its own texture. */
  drawFrom(place: SharedPlace | null, joinsBatch: boolean): void {
    if (place === this.place && joinsBatch === this.joinsBatch) return;
    this.place = place;
    this.joinsBatch = joinsBatch;
    if (this.runs.length) this.build();
  }

  /** Builds the runs again only if a slot shows a picture for which there is no room. */
  draw(shape: Shape): void {
    this.shape = shape;
    if (this.compare()) for (const run of this.runs) run.shape = shape;
    else this.build();
    this.view.changed();
  }

  /** False if something doesn't fit. */
  private compare(): boolean {
    const { slots, pictures, uvs, colors } = this.shape;
    let fits = slots.length === this.slots.length;
    for (let i = 0; i < slots.length; i++) {
      const picture = pictures[i]!;
      if (slots[i] !== this.slots[i]) fits = false;
      else if (uvs[i] === this.uvs[i] && colors[i] === this.colors[i]) continue;
      const home = this.homes[i];
      if (home) home.isSettled = false;
      if (picture && picture !== this.pictures[i] && !home?.hasRoom(i, picture)) fits = false;
      this.slots[i] = slots[i]!;
      this.pictures[i] = picture;
      this.uvs[i] = uvs[i]!;
      this.colors[i] = colors[i]!;
    }
    return fits;
  }

  private build(): void {
    const { shape } = this;
    const RunOfShape = shape instanceof FullShape ? FullRun : Run;
    const runs: Run[] = [];
    shape.slots.forEach((slot, i) => {
      const room = shape.pictures[i] ?? firstPictureOf(slot, this.data);
      this.homes[i] = null;
      if (!room) return;
      const page = pageOf(room);
      const blendMode = BLEND_MODES[slot.blendMode]!;
      let run = runs.at(-1);
      if (run?.page !== page || run.blendMode !== blendMode)
        runs.push((run = new RunOfShape(this.view, shape, page, blendMode, this.place)));
      run.add(i, room);
      this.homes[i] = run;
    });
    if (runs[0]) runs[0].startsBatch = !this.joinsBatch;
    this.runs = runs;
    this.show(runs);
  }
}

const haveOneForm = (a: Picture, b: Picture): boolean =>
  a === b || (a instanceof RegionAttachment && b instanceof RegionAttachment);

/** What an empty slot will show, as far as the data knows. */
const firstPictureOf = (slot: SlotData, { skins }: SkeletonData): Picture | null =>
  skins.flatMap(({ attachments }) => Object.values(attachments[slot.index] ?? {})).find(isPicture) ?? null;

/** The texture from which a skeleton is drawn: the first one, if there are several. */
export const textureOf = ({ skins }: SkeletonData): Texture | null => {
  const first = skins
    .flatMap(({ attachments }) => attachments.flatMap((slot) => Object.values(slot ?? {})))
    .find(isPicture);
  return first ? pageOf(first) : null;
};
