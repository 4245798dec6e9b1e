// Pictures of creatures for lists and bars: all of a small one, the front of a large one.
import { frameTile, measure, type Tile } from '../brush/atlas';
import { isSeen, type Rig } from '../brush/rig';

/** Of creatures larger than this in pixels only the front is shown, or the face would be too small. */
const LARGEST = 240;
const FRONT = 0.62;
const MARGIN = 5;

export function likeness(name: string, [rig]: readonly Rig[], size: number): Tile {
  const seen = rig.parts.filter(isSeen);
  const art = seen.map((part) => part.pictures[part.picture]).join('');
  const eyes = rig.parts.find((part) => part.name === 'eyes');
  const whole = measure(art);
  const face = eyes ? measure(eyes.pictures.eyes) : whole;
  const length = Math.max(whole.w, whole.h) + 2 * MARGIN;
  const side = Math.min(length, Math.max(LARGEST, length * FRONT));
  const within = (middle: number, from: number, size: number): number =>
    size + 2 * MARGIN <= side
      ? from + size / 2 - side / 2
      : Math.min(Math.max(middle - side / 2, from - MARGIN), from + size + MARGIN - side);
  const x = within(face.x + face.w / 2, whole.x, whole.w);
  const y = within(face.y + face.h / 2, whole.y, whole.h);
  return frameTile(name, art, { x, y, w: side, h: side }, size);
}
