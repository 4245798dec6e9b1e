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
  roundPixelsBitGl,
  Shader,
  type WebGLRenderer,
} from 'pixi.js';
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

/** Sending so many numbers takes as long as another call. */
const WORTH_A_CALL = 3000;
const MOST_PIECES = 100;

let shader: Shader | null = null;

function createShader(maxTextures: number): Shader {
  const bits = [colorBitGl, effectBit, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl];
  return new Shader({
    glProgram: compileHighShaderGlProgram({ name: 'engine', bits }),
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
  static readonly extension = { type: [ExtensionType.Batcher], name: 'engine' } as const;
  readonly name = 'engine';
  protected readonly vertexSize = PLACE_SIZE;
  readonly geometry = createGeometry();
  /** What of the looks has changed since the batch was last drawn: the first number of each piece, and the one after it. */
  private changes: (readonly [from: number, to: number])[] = [];
  private looks = new Float32Array(1);
  private lookWords = new Uint32Array(this.looks.buffer);

  constructor(private readonly options: BatcherOptions) {
    super(options);
    shader ??= createShader(options.maxTextures);
  }

  /** Pixi asks for it when it draws the batch. The looks go along: a hidden map keeps them until it is seen. */
  get shader(): Shader {
    if (this.changes.length) this.sendLooks();
    return shader!;
  }

  override begin(): void {
    super.begin();
    Object.assign(this, { maxTextures: MultBatch2D.enable ? this.options.maxTextures : 1 });
  }

  override break(instructions: InstructionSet): void {
    const size = (this.attributeSize / PLACE_SIZE) * LOOK_SIZE;
    if (size > this.looks.length) {
      const { looks } = this;
      this.looks = new Float32Array(Math.max(size, looks.length * 2));
      this.looks.set(looks);
      this.lookWords = new Uint32Array(this.looks.buffer);
    }
    super.break(instructions);
    this.geometry.buffers[1]!.setDataWithSize(this.looks, size, false);
    this.changes = [[0, size]];
  }

  packAttributes(element: unknown, places: Float32Array, _: Uint32Array, at: number, textureId: number): void {
    const part = element as Part;
    part.writePlaces(places, at);
    this.writeLooks(part, at, textureId);
  }

  override updateElement(element: unknown): void {
    this.dirty = true;
    const part = element as Batched;
    const at = part._attributeStart;
    part.writePlaces(this.attributeBuffer.float32View, at);
    if (part.looksSame) return;
    this.writeLooks(part, at, part._textureId);
    const from = (at / PLACE_SIZE) * LOOK_SIZE;
    const to = from + part.attributeSize * LOOK_SIZE;
    // Nobody may ask for the batch for an hour: then the last piece grows.
    const [first, end] = (this.changes.length === MOST_PIECES && this.changes.pop()) || [from, to];
    this.changes.push([Math.min(first, from), Math.max(end, to)]);
  }

  moveElement(part: Part, x: number, y: number): void {
    this.dirty = true;
    const places = this.attributeBuffer.float32View;
    const { _attributeStart: from, attributeSize } = part as Batched;
    const end = from + attributeSize * PLACE_SIZE;
    for (let at = from; at < end; at += PLACE_SIZE) {
      places[at] = places[at]! + x;
      places[at + 1] = places[at + 1]! + y;
    }
  }

  /** Its corners stay in the batch without a size, until that is built anew. */
  clearElement(part: Part): void {
    this.dirty = true;
    const { _attributeStart: at, attributeSize } = part as Batched;
    this.attributeBuffer.float32View.fill(0, at, at + attributeSize * PLACE_SIZE);
  }

  private writeLooks(part: Part, at: number, textureId: number): void {
    part.writeLooks(this.looks, this.lookWords, (at / PLACE_SIZE) * LOOK_SIZE, textureId << 16);
    part.settle();
  }

  /** In a crowd, a few shine or fade at any time. They take their own pieces along, and not all that lies between them. */
  private sendLooks(): void {
    const buffer = this.geometry.buffers[1]!;
    const changes = this.changes.sort(([a], [b]) => a - b);
    this.changes = [];
    let [from, to] = changes[0]!;
    const send = (): void => buffer.update((to - from) * 4, from * 4);
    for (const [start, end] of changes) {
      if (start > to + WORTH_A_CALL) {
        send();
        from = start;
      }
      to = Math.max(to, end);
    }
    send();
  }

  packQuadAttributes(): void {} // parts bring their own indices
}

extensions.add(EngineBatcher);
