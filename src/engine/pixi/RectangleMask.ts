import {
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type InstructionSet,
  type RenderTarget,
  type WebGLRenderer,
} from 'pixi.js';
import type { Box } from '../node/space';

/** Clips a container to an upright box of its own space by the scissor: no stencil, no more vertices. */
export class RectangleMask implements Effect {
  readonly pipe = 'rectangleMask';
  readonly priority = 0;
  constructor(readonly box: Box) {}
  destroy(): void {}
}

/** Edges in design pixels, y down, and the surface to which they apply. */
interface Clip {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly target: RenderTarget;
}

interface Step {
  readonly renderPipeId: string;
  readonly canBundle: false;
  /** Null ends the innermost clip. */
  readonly mask: RectangleMask | null;
  readonly container: Container;
}

class RectangleMaskPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'rectangleMask' } as const;
  private readonly clips: Clip[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    renderer.runners.contextChange!.add(this);
  }

  contextChange(): void {
    this.renderer.renderTarget.onRenderTargetChange.add(this);
  }

  /** Pictures and filters within a clip draw to a texture first, where the scissor must be off. */
  onRenderTargetChange(): void {
    this.apply();
  }

  push(mask: RectangleMask, container: Container, set: InstructionSet): void {
    this.add(mask, container, set);
  }

  pop(_mask: RectangleMask, container: Container, set: InstructionSet): void {
    this.add(null, container, set);
  }

  private add(mask: RectangleMask | null, container: Container, set: InstructionSet): void {
    this.renderer.renderPipes.batch.break(set);
    const step: Step = { renderPipeId: 'rectangleMask', canBundle: false, mask, container };
    set.add(step);
  }

  execute({ mask, container }: Step): void {
    if (mask) this.clips.push(this.clipOf(mask.box, container));
    else this.clips.pop();
    this.apply();
  }

  /** The box on the screen, within the clip around it. */
  private clipOf({ x, y, width, height }: Box, container: Container): Clip {
    const { a, d, tx, ty } = container.worldTransform;
    const across = [a * x + tx, a * (x + width) + tx];
    const down = [ty - d * y, ty - d * (y + height)];
    const around = this.clips.at(-1);
    const left = Math.max(Math.min(...across), around?.left ?? -Infinity);
    const top = Math.max(Math.min(...down), around?.top ?? -Infinity);
    return {
      left,
      top,
      right: Math.max(left, Math.min(Math.max(...across), around?.right ?? Infinity)),
      bottom: Math.max(top, Math.min(Math.max(...down), around?.bottom ?? Infinity)),
      target: this.renderer.renderTarget.renderTarget,
    };
  }

  private apply(): void {
    const { gl, globalUniforms, renderTarget } = this.renderer;
    const clip = this.clips.at(-1);
    const target = renderTarget.renderTarget;
    if (!clip || clip.target !== target) return gl.disable(gl.SCISSOR_TEST);
    // A texture holds only a piece of the screen, and its rows run the other way.
    const offset = target.isRoot ? { x: 0, y: 0 } : globalUniforms.globalUniformData.offset;
    const pixels = (length: number) => Math.round(length * target.resolution);
    const [left, right] = [pixels(clip.left - offset.x), pixels(clip.right - offset.x)];
    const [top, bottom] = [pixels(clip.top - offset.y), pixels(clip.bottom - offset.y)];
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(left, target.isRoot ? target.pixelHeight - bottom : top, right - left, bottom - top);
  }

  destroy(): void {}
}

extensions.add(RectangleMaskPipe);
