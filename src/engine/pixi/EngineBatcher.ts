import {
  Batcher,
  type BatcherOptions,
  Buffer,
  BufferUsage,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  Geometry,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
  type WebGLRenderer,
} from 'pixi.js';
import { type Part, VERTEX_SIZE } from '../parts/Part';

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

/** The attributes in the order in which `writeVertex` writes them. */
function createGeometry(): Geometry {
  const buffer = new Buffer({
    data: new Float32Array(1),
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  });
  const indexBuffer = new Buffer({
    data: new Uint32Array(1),
    usage: BufferUsage.INDEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  });
  const stride = VERTEX_SIZE * 4;
  return new Geometry({
    attributes: {
      aPosition: { buffer, format: 'float32x2', stride, offset: 0 },
      aUV: { buffer, format: 'float32x2', stride, offset: 8 },
      aColor: { buffer, format: 'unorm8x4', stride, offset: 16 },
      aEffect: { buffer, format: 'unorm8x4', stride, offset: 20 },
      aTextureIdAndRound: { buffer, format: 'uint16x2', stride, offset: 24 },
    },
    indexBuffer,
  });
}

let shader: Shader | null = null;

function createShader(maxTextures: number): Shader {
  const bits = [colorBitGl, effectBit, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl];
  return new Shader({
    glProgram: compileHighShaderGlProgram({ name: 'engine', bits }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });
}

/** Compiles the shader while the graphics card has nothing else to do. The first frame would wait behind its pictures. */
export function prepareShader({ limits, shader: system }: WebGLRenderer): void {
  shader ??= createShader(limits.maxBatchableTextures);
  system.bind(shader, true);
}

/** Pixi's batcher with one more attribute, and with parts that write their own vertices. Its fields are Pixi's contract. */
class EngineBatcher extends Batcher {
  static readonly extension = { type: [ExtensionType.Batcher], name: 'engine' } as const;
  readonly name = 'engine';
  protected readonly vertexSize = VERTEX_SIZE;
  readonly geometry = createGeometry();
  readonly shader: Shader;

  constructor(options: BatcherOptions) {
    super(options);
    this.shader = shader ??= createShader(options.maxTextures);
  }

  packAttributes(part: unknown, floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    (part as Part).pack(floats, words, at, textureId << 16);
  }

  packQuadAttributes(): void {} // parts bring their own indices
}

extensions.add(EngineBatcher);
