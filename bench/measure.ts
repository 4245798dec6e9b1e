import type { WebGLRenderer } from 'pixi.js';

const DRAWING = ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const;

/** Only script time is compared: the graphics card, or what stands in for it, gets nothing to draw. */
export function silenceDrawing(): void {
  for (const name of DRAWING) WebGL2RenderingContext.prototype[name] = () => {};
}

export function countDraws(): { count: number; reset(): void } {
  const draws = {
    count: 0,
    reset: () => {
      draws.count = 0;
    },
  };
  for (const name of DRAWING) {
    const draw = WebGL2RenderingContext.prototype[name] as (...values: unknown[]) => void;
    (WebGL2RenderingContext.prototype as unknown as Record<string, unknown>)[name] = function (...values: unknown[]) {
      draws.count++;
      draw.apply(this, values);
    };
  }
  return draws;
}

export const median = (times: readonly number[]): number => times.toSorted((a, b) => a - b)[times.length >> 1]!;

/** What an action takes when nothing else on the machine comes in between. */
export const quick = (times: readonly number[]): number => times.toSorted((a, b) => a - b)[times.length >> 2]!;

/** Milliseconds of each call, without those that only warm up. */
export function time(rounds: number, action: (round: number) => void): number[] {
  const times: number[] = [];
  for (let round = -Math.ceil(rounds / 3); round < rounds; round++) {
    const start = performance.now();
    action(round);
    if (round >= 0) times.push(performance.now() - start);
  }
  return times;
}

/** The first rounds of a side are slow: the other one has taken its place in the processor's memory. */
const WARMING = 0.4;

/**
 * How much of the first side's time the second takes. Both run in turn, `atOnce` rounds each, so that a busy machine slows
 * both, and only the quickest quarter counts: those are the rounds in which nobody else had the processor.
 */
export function compare(
  { gl }: WebGLRenderer,
  rounds: number,
  plain: () => void,
  own: () => void,
  between = () => {},
  atOnce = 1,
): number {
  const times: [number[], number[]] = [[], []];
  const cold = Math.round(atOnce * WARMING);
  for (let round = -rounds / 3; round < rounds; round += atOnce) {
    [plain, own].forEach((side, i) => {
      for (let j = 0; j < cold; j++) side();
      const start = performance.now();
      for (let j = cold; j < atOnce; j++) side();
      if (round >= 0) times[i]!.push(performance.now() - start);
      if (atOnce > 1) workOff(gl);
    });
    between();
    if (round % 10 === 0) workOff(gl);
  }
  return quick(times[1]) / quick(times[0]);
}

/** Now and then everything sent so far has to be worked off, or its queue slows whoever comes next. */
export function workOff(gl: WebGLRenderingContext): void {
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}
