// Eyes of creatures. A look gives the three pictures of the slot "eyes": open, shut for blinking, squeezed when hurt.
import { fill, halo, INK, lighter, oval, stroke } from './paint';
import type { Rig } from './rig';

/**
 * Centre and half sizes: `oval` takes `width` and `height` as radii, so a width of 4 paints an eye
 * 8 pixels wide.
 */
type Eye = readonly [x: number, y: number, width: number, height: number];
export type EyePictures = { readonly eyes: string; readonly eyes_shut?: string; readonly eyes_hurt: string };

/**
 * Later fills cover earlier ones, so the white lights come last. `bead` takes no iris.
 */
const open = {
  bead: ([x, y, w, h]: Eye) =>
    fill(oval(x, y, w, h), INK) +
    fill(oval(x - w * 0.2, y - h * 0.4, w * 0.45, h * 0.32), '#ffffff') +
    fill(oval(x + w * 0.25, y + h * 0.4, w * 0.25), '#ffffff', 0.8),
  soft: ([x, y, w, h]: Eye, iris: string) =>
    fill(oval(x, y, w, h), INK) +
    fill(oval(x, y + h * 0.3, w * 0.72, h * 0.56), iris) +
    fill(oval(x, y + h * 0.5, w * 0.42, h * 0.26), lighter(iris, 0.5)) +
    fill(oval(x - w * 0.2, y - h * 0.42, w * 0.44, h * 0.3), '#ffffff'),
  fierce: ([x, y, w, h]: Eye, iris: string) =>
    fill(oval(x, y, w, h), INK) +
    fill(oval(x, y + h * 0.1, w * 0.76, h * 0.78), iris) +
    fill(oval(x + w * 0.15, y + h * 0.18, w * 0.34, h * 0.5), INK) +
    fill(oval(x - w * 0.25, y - h * 0.3, w * 0.28), '#ffffff'),
  glow: ([x, y, w, h]: Eye, iris: string) =>
    halo(x, y, w * 2.4, 'glow', h * 2.2) +
    fill(oval(x, y, w, h), iris) +
    fill(oval(x, y, w * 0.5, h * 0.55), '#ffffff'),
};

interface Gaze {
  readonly iris?: string;
  /** Above 0 it scowls. */
  readonly brow?: number;
  readonly line?: number;
  /**
   * Colours the shut and hurt lines only; brows stay in `INK`.
   */
  readonly ink?: string;
}

/** `places` are the near eye and, if it is seen, the far one. */
export function gaze(
  kind: keyof typeof open,
  places: readonly Eye[],
  { iris = '#ffe14d', brow = 0, line = 3, ink = kind === 'glow' ? iris : INK }: Gaze = {},
): EyePictures {
  // `side` is 1 for the first place and -1 for later ones, which mirrors brows and hurt marks.
  const each = (draw: (x: number, y: number, w: number, h: number, side: number) => string): string =>
    places.map(([x, y, w, h], i) => draw(x, y, w, h, i ? -1 : 1)).join('');
  // The outer end rises with `brow`, and 0 draws none. An eye at 10,-50 with radii 4 and 5 and
  // brow 2 gets a line from 4.8,-57.75 down to 14.6,-54.75.
  const brows = brow
    ? each((x, y, w, h, side) =>
        stroke(`M${x - side * w * 1.3} ${y - h * 1.15 - brow}L${x + side * w * 1.15} ${y - h * 0.95}`, INK, line + 0.8),
      )
    : '';
  // Hurt eyes carry no brows: the first is drawn like ">", the second like "<".
  return {
    eyes: places.map((place) => open[kind](place, iris)).join('') + brows,
    eyes_shut: each((x, y, w, h) => stroke(`M${x - w} ${y}Q${x} ${y + h * 0.7} ${x + w} ${y}`, ink, line)) + brows,
    eyes_hurt: each((x, y, w, h, side) =>
      stroke(`M${x - side * w} ${y - h * 0.75}L${x + side * w * 0.8} ${y}L${x - side * w} ${y + h * 0.75}`, ink, line),
    ),
  };
}

/** Hangs the eyes on a bone. */
export function addEyes(rig: Rig, bone: string, { eyes, ...others }: EyePictures): Rig {
  // `eyes` shows at rest; the others wait in the same slot under their own keys, so renaming a key
  // renames a picture.
  return rig.part('eyes', bone, eyes, { swap: others });
}
