import {
  Batcher,
  type BatcherOptions,
  Buffer,
  BufferUsage,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  Geometry,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  Shader,
  type WebGLRenderer,
} from 'pixi.js';
import type { View } from '../node/View';
import { MultBatch2D } from '../parts/MultBatch2D';
import { LOOK_SIZE, type Part, PLACE_SIZE } from '../parts/Part';

/** Grey, white flash and additive light of a vertex, after its texture and colour (premultiplied). See `effects.ts`. */
const effectBit = {
  name: 'effect',
  vertex: { header: 'in vec4 aEffect; out vec4 vEffect;', main: 'vEffect = aEffect;' },
  fragment: {
    header: 'in vec4 vEffect;',
    end: `
      float grey = dot(finalColor.rgb, vec3(0.299, 0.587, 0.114));
      finalColor.rgb = mix(mix(finalColor.rgb, vec3(grey), vEffect.x), vec3(finalColor.a), vEffect.y);
      finalColor.a *= 1.0 - vEffect.z;`,
  },
};

/**
 * What is black in a picture gets the dark colour, and what is white the usual one. It lies where other vertices have
 * nothing: see `writeDark`.
 */
const darkBit = {
  name: 'dark',
  vertex: {
    header: 'out vec3 vDark;',
    main: `
      float blue = floor(aTextureIdAndRound.x / 256.0);
      vDark = vec3(aEffect.w, vec2(aTextureIdAndRound.x - blue * 256.0, blue) / 255.0) * aColor.a;`,
  },
  fragment: { header: 'in vec3 vDark;', end: 'finalColor.rgb += (outColor.a - outColor.rgb) * vDark;' },
};

const createBuffer = (data: Float32Array | Uint32Array, usage: BufferUsage): Buffer =>
  new Buffer({ data, usage: usage | BufferUsage.COPY_DST, shrinkToFit: false });

/** The attributes in the order in which parts write them. */
function createGeometry(): Geometry {
  const places = createBuffer(new Float32Array(1), BufferUsage.VERTEX);
  const buffer = createBuffer(new Float32Array(1), BufferUsage.VERTEX);
  const stride = LOOK_SIZE * 4;
  return new Geometry({
    attributes: {
      aPosition: { buffer: places, format: 'float32x2', stride: PLACE_SIZE * 4, offset: 0 },
      aUV: { buffer, format: 'float32x2', stride, offset: 0 },
      aColor: { buffer, format: 'unorm8x4', stride, offset: 8 },
      aEffect: { buffer, format: 'unorm8x4', stride, offset: 12 },
      aTextureIdAndRound: { buffer, format: 'uint16x2', stride, offset: 16 },
    },
    indexBuffer: createBuffer(new Uint32Array(1), BufferUsage.INDEX),
  });
}

/** Nobody sees less. What is as faint as that keeps its corners in the batch, but without a size: there is nothing to draw or to move. */
const FAINTEST = 1 / 255;
const isSeen = (view: View): boolean => view.groupAlpha > FAINTEST;

/** So many numbers are sent or left out together: 2 ** 9. */
const BLOCK_BITS = 9;
/** Sending so many blocks takes as long as another call. */
const WORTH_A_CALL = 6;

/** What has changed of the numbers on the graphics card. In a crowd, a few shine or fade at any time, and many lie still. */
class Changes {
  private blocks = new Uint8Array(1);
  private isEmpty = true;

  /** Everything is sent anyway. */
  reset(size: number): void {
    const count = (size >> BLOCK_BITS) + 1;
    if (count > this.blocks.length) this.blocks = new Uint8Array(count * 2);
    else this.blocks.fill(0);
    this.isEmpty = true;
  }

  add(from: number, to: number): void {
    this.isEmpty = false;
    for (let block = from >> BLOCK_BITS; block <= (to - 1) >> BLOCK_BITS; block++) this.blocks[block] = 1;
  }

  send(buffer: Buffer, size: number): void {
    if (this.isEmpty) return;
    this.isEmpty = true;
    const { blocks } = this;
    let from = blocks.indexOf(1);
    while (from >= 0) {
      let end = from;
      let next = from;
      while (next >= 0 && next <= end + WORTH_A_CALL) {
        end = next + 1;
        next = blocks.indexOf(1, end);
      }
      const start = from << BLOCK_BITS;
      buffer.update((Math.min(size, end << BLOCK_BITS) - start) * 4, start * 4);
      from = next;
    }
    blocks.fill(0);
  }
}

/** Of the smaller versions that a picture may have, one that is so much larger than needed: the other is a little blurred. */
const CRISP = '-0.5';
let shader: Shader | null = null;
let darkShader: Shader | null = null;

/** A copy: Pixi keeps its own and gives it to others. Nothing is moved to whole pixels here. */
function createTextureBit(maxTextures: number): ReturnType<typeof generateTextureBatchBitGl> {
  const { vertex, fragment, ...bit } = generateTextureBatchBitGl(maxTextures);
  const main = fragment!.main!.replaceAll('vUV)', `vUV, ${CRISP})`);
  if (main === fragment!.main) throw new Error('Pixi reads textures in a new way: pictures would be blurred.');
  return { ...bit, vertex: { ...vertex, end: '' }, fragment: { ...fragment, main } };
}

function createShader(maxTextures: number, name = 'engine', ...more: readonly (typeof darkBit)[]): Shader {
  const bits = [colorBitGl, ...more, effectBit, createTextureBit(maxTextures)];
  return new Shader({
    glProgram: compileHighShaderGlProgram({ name, bits }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });
}

/**
 * Compiles the shaders while the graphics card has nothing else to do. The first frame would wait behind its pictures.
 * Pixi's own draws nothing but the shapes of masks, which have no pictures: it needn't choose among many.
 */
export function prepareShader({ limits, shader: system }: WebGLRenderer): void {
  system.bind(new DefaultBatcher({ maxTextures: 1 }).shader, true);
  shader ??= createShader(limits.maxBatchableTextures);
  system.bind(shader, true);
  MultBatch2D.isReady = true;
}

/** What Pixi's batcher notes down on a part. */
interface Batched extends Part {
  readonly _attributeStart: number;
  readonly _textureId: number;
}

/**
 * Pixi's batcher for parts that write their own vertices. Its own buffer holds their places; the looks lie beside it, and
 * go to the graphics card only when one has changed. The fields are Pixi's contract.
 */
export class EngineBatcher extends Batcher {
  static readonly extension = { type: [ExtensionType.Batcher], name: 'engine' };
  readonly name: string = 'engine';
  protected readonly vertexSize = PLACE_SIZE;
  readonly geometry = createGeometry();
  /** Since the batch was last drawn. */
  private readonly movedPlaces = new Changes();
  private readonly newLooks = new Changes();
  private looks = new Float32Array(1);
  private lookWords = new Uint32Array(this.looks.buffer);
  private readonly ownShader: Shader;

  constructor(private readonly options: BatcherOptions) {
    super(options);
    this.ownShader = this.findShader(options.maxTextures);
  }

  protected findShader(maxTextures: number): Shader {
    return (shader ??= createShader(maxTextures));
  }

  /** Pixi asks for it when it draws the batch. What has changed goes along: a hidden map keeps it until it is seen. */
  get shader(): Shader {
    const [places, looks] = this.geometry.buffers;
    this.movedPlaces.send(places!, this.attributeSize);
    this.newLooks.send(looks!, this.looksSize);
    return this.ownShader;
  }

  private get looksSize(): number {
    return (this.attributeSize / PLACE_SIZE) * LOOK_SIZE;
  }

  override begin(): void {
    for (let i = 0; i < this.batchIndex; i++) {
      const { textures } = this.batches[i]!;
      textures.clear();
      textures.ids = Object.create(null); // Pixi keeps a mark for each texture that the batch has ever had
    }
    super.begin();
    Object.assign(this, { maxTextures: MultBatch2D.enable ? this.options.maxTextures : 1 });
  }

  override break(instructions: InstructionSet): void {
    const size = this.looksSize;
    if (size > this.looks.length) {
      const { looks } = this;
      this.looks = new Float32Array(Math.max(size, looks.length * 2));
      this.looks.set(looks);
      this.lookWords = new Uint32Array(this.looks.buffer);
    }
    super.break(instructions);
    this.geometry.buffers[1]!.setDataWithSize(this.looks, size, false);
    this.movedPlaces.reset(this.attributeSize);
    this.newLooks.reset(size);
    this.newLooks.add(0, size);
  }

  packAttributes(element: unknown, places: Float32Array, _: Uint32Array, at: number, textureId: number): void {
    const part = element as Part;
    this.writePlaces(part, places, at);
    this.writeLooks(part, at, textureId);
  }

  override updateElement(element: unknown): void {
    const part = element as Batched;
    const at = part._attributeStart;
    const end = at + part.attributeSize * PLACE_SIZE;
    this.writePlaces(part, this.attributeBuffer.float32View, at);
    this.movedPlaces.add(at, end);
    if (part.looksSame) return;
    this.writeLooks(part, at, part._textureId);
    this.newLooks.add((at / PLACE_SIZE) * LOOK_SIZE, (end / PLACE_SIZE) * LOOK_SIZE);
  }

  movePiece(from: number, end: number, x: number, y: number): void {
    const places = this.attributeBuffer.float32View;
    this.movedPlaces.add(from, end);
    for (let at = from; at < end; at += PLACE_SIZE) {
      places[at] = places[at]! + x;
      places[at + 1] = places[at + 1]! + y;
    }
  }

  /** Its corners stay in the batch without a size, until that is built anew. */
  clearElement(part: Part): void {
    const { _attributeStart: at, attributeSize } = part as Batched;
    const end = at + attributeSize * PLACE_SIZE;
    this.attributeBuffer.float32View.fill(0, at, end);
    this.movedPlaces.add(at, end);
  }

  private writePlaces(part: Part, places: Float32Array, at: number): void {
    if (isSeen(part.view)) part.writePlaces(places, at);
    else places.fill(0, at, at + part.attributeSize * PLACE_SIZE);
  }
  private writeLooks(part: Part, at: number, textureId: number): void {
    part.writeLooks(this.looks, this.lookWords, (at / PLACE_SIZE) * LOOK_SIZE, textureId << 16);
    part.settle();
  }

  packQuadAttributes(): void {} // parts bring their own indices

  /** Parts that haven't been drawn since still name it: those of a land that was left would be kept for good. */
  override destroy(options?: Parameters<Batcher['destroy']>[0]): void {
    super.destroy(options);
    this.looks = new Float32Array(0);
    this.lookWords = new Uint32Array(0);
  }
}

/** For parts with dark colours: all others are spared the work. */
class DarkBatcher extends EngineBatcher {
  static override readonly extension = { type: [ExtensionType.Batcher], name: 'dark' };
  override readonly name = 'dark';

  protected override findShader(maxTextures: number): Shader {
    return (darkShader ??= createShader(maxTextures, 'dark', darkBit));
  }
}

extensions.add(EngineBatcher, DarkBatcher);
