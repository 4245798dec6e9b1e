import { DOMAdapter } from 'pixi.js';

/**
 * As Pixi would open it for an opaque canvas. Round masks need the stencil. Pictures have soft edges of their own: to smooth
 * them once more would take the card four times the memory and as much work in each frame.
 */
const ATTRIBUTES: WebGLContextAttributes = { alpha: false, premultipliedAlpha: true, antialias: false, stencil: true };

/**
 * Pixi opens a second graphics context only to ask how exactly shaders reckon, which costs as much as the first. While
 * `open` runs, it is given the one of the canvas instead.
 */
export async function withOneContext(canvas: HTMLCanvasElement, open: () => Promise<void>): Promise<void> {
  // A canvas keeps its first context, whoever asks for it later.
  const context = canvas.getContext('webgl2', ATTRIBUTES) ?? canvas.getContext('webgl', ATTRIBUTES);
  // Pixi waits for the card's answer to each of two dozen questions. Only old contexts need what it asks for, and only they
  // may fail to compile a shader that chooses among all textures.
  const answers = { getExtension: () => null, compileShader: () => {}, getShaderParameter: () => true };
  if (context instanceof WebGL2RenderingContext) Object.assign(context, answers);
  const adapter = DOMAdapter.get();
  const createCanvas = (width?: number, height?: number) =>
    width === undefined ? ({ getContext: () => context } as never) : adapter.createCanvas(width, height);
  DOMAdapter.set({ ...adapter, createCanvas });
  try {
    await open();
  } finally {
    DOMAdapter.set(adapter);
    for (const name in answers) if (context) Reflect.deleteProperty(context, name); // back to those of all contexts
  }
}
