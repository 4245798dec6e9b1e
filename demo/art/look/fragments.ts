import type { Drawing } from './drawing';
import { artifacts, COLLECTIBLES, paint, SKILLS } from './icons';
import type { Material, Painting } from './paintIcon';
import type { Pictures } from './pieces';

const SIZE = 64;
const tablet = (front: Material): Drawing => ({ icon: 'broken-tablet', front, inlay: front, size: SIZE });

/** A chip of a tablet that shows what it belongs to. */
const fragment = (stone: Material, whole: Drawing): Drawing => ({ layers: [tablet(stone), whole], size: [SIZE, SIZE] });
const small = (painting: Painting): Drawing => ({ ...painting, size: 44 });

/** Below `image/item/fragments`: of skills by their icons, of collectibles and artifacts by their numbers, and those that fit any artifact of a grade. */
export const fragments = (): Pictures => ({
  ...Object.fromEntries(Object.entries(SKILLS).map(([name, icon]) => [name, fragment('iron', small(paint(icon)))])),
  ...Object.fromEntries(COLLECTIBLES.map((icon, i) => [`collection_${i + 1}`, fragment('jade', small(icon))])),
  ...Object.fromEntries(
    Object.values(artifacts(44)).map((whole, i) => [`artifact_${i + 1}`, fragment('violet', whole)]),
  ),
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [
      `universal_${i + 1}`,
      fragment('violet', { words: `${i + 1}`, height: 36, colors: ['#ffffff', '#ffe08a'], edge: '#2a1540' }),
    ]),
  ),
});
