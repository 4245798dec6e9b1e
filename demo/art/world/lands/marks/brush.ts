// Strokes that the landmarks of several lands share.
import { cord, darker, fade, fill, halo, INK, oval, shape, stroke } from '../../brush/paint';

/** A lamp on a rope that hangs from (x, y). */
export const lamp = (x: number, y: number, rope: number, size = 1): string => {
  const top = y + rope;
  const at = (dx: number, dy: number): string => `${x + dx * size},${top + dy * size}`;
  return (
    cord(`M${x} ${y}V${top}`, '#8a6a4c', 2.6) +
    halo(x, top + 20 * size, 50 * size, 'fire') +
    shape(`! ${at(-12, 6)} ${at(12, 6)} ${at(9, 34)} ${at(-9, 34)}`, '#ffe58a', {
      shade: 3,
      inside: fill(`${at(0, 10)}! ${at(6, 24)} ${at(0, 32)} ${at(-6, 24)}`, '#ff9a3c'),
    }) +
    shape(`! ${at(-16, 8)} ${at(0, -6)} ${at(16, 8)}`, '#6a5478', 3)
  );
};

/** Courses of stone between two slanting sides: half the width is `foot` at y = 0 and `top` at y = -height. */
export const masonry = (foot: number, top: number, height: number, color: string, step = 34): string =>
  Array.from({ length: Math.floor(height / step) }, (_, i) => {
    const y = -(i + 1) * step;
    const half = foot + ((top - foot) * -y) / height;
    const joints = [-0.62, -0.1, 0.45].map((t) => `M${half * (t + (i % 2) * 0.27)} ${y}v${step}`).join('');
    return stroke(`M${-half} ${y}Q0 ${y + half * 0.14} ${half} ${y}${joints}`, darker(color, 0.3), 2.8);
  }).join('');

/** A window with a round top, lit from within. */
export const litWindow = (x: number, y: number, w = 26, h = 40, frame = '#7a5248'): string => {
  const arch = (by: number): string =>
    `M${x - w / 2 - by} ${y + by}V${y - h / 2}A${w / 2 + by} ${w / 2 + by} 0 0 1 ${x + w / 2 + by} ${y - h / 2}V${y + by}Z`;
  return (
    halo(x, y - h / 2, w * 1.5, 'fire') +
    shape(arch(5), frame, 3) +
    fill(arch(0), '#ffd45e') +
    stroke(`M${x} ${y}V${y - h}M${x - w / 2} ${y - h / 2}H${x + w / 2}`, frame, 3.4)
  );
};

/**
 * The edge at which a land ends in the south, 200 px wide: one beside the other, every second cell, they join. `bands` are
 * the colours of the rock from its lip down; what lies deeper is lost in `mist`. `more` hangs from the lip.
 */
export const brink = (bands: readonly string[], mist: string, more = ''): string => {
  const [left, right, depth] = [-101, 101, 210];
  const edge = (y: number): string => `M${left} ${y}C-66 ${y - 10} -38 ${y + 12} 0 ${y + 2}S66 ${y - 8} ${right} ${y}`;
  const layers = bands.map((color, i) => {
    const line = edge((i * depth) / bands.length);
    return fill(`${line}V${depth}H${left}Z`, color) + (i ? stroke(line, darker(color, 0.25), 3) : '');
  });
  const clefts = [-74, -22, 34, 78].map((x, i) => `M${x} ${14 + i * 9}l${i % 2 ? 7 : -6} 26l${i % 2 ? -4 : 5} 30`);
  const fog = [0.55, 0.65, 0.75, 0.85].map((t) => fill(`M${left} ${depth * t}H${right}V${depth}H${left}Z`, mist, 0.42));
  const sinking = fade('sinking', [
    [0, '#ffffff', 1],
    [0.62, '#ffffff', 1],
    [1, '#ffffff', 0],
  ]);
  return (
    `<defs>${sinking}</defs>` +
    `<mask id="brink"><rect x="${left}" y="-30" width="${right - left}" height="240" fill="url(#sinking)"/></mask>` +
    `<g mask="url(#brink)">${layers.join('')}${stroke(clefts.join(''), darker(bands[1]!, 0.4), 3.4)}${fog.join('')}</g>` +
    more +
    stroke(edge(0), INK, 4, 0.55) +
    stroke(edge(-4), '#fff4c8', 3, 0.6)
  );
};

/** A soft ellipse that lies on ice or water. */
export const lying = (x: number, y: number, w: number, h: number, color: string, opacity = 1): string =>
  fill(oval(x, y, w, h), color, opacity);
