import type { Paint } from './paintIcon';
import type { Pictures } from './pieces';
import { ELEMENTS, type Element } from './things';

/** What the gear of an element is made of, and what shines through it. */
const MADE_OF: Readonly<Record<Element, readonly [front: Paint, inlay: Paint]>> = {
  physical: ['steel', 'brass'],
  fire: ['ember', 'ruby'],
  ice: ['frost', 'azure'],
  holy: ['gold', 'paper'],
  dark: ['violet', 'night'],
};

/** In the order of the kinds. */
const KINDS = [
  ...[
    'rune-sword',
    'breastplate',
    'griffin-symbol',
    'crystal-ball',
    'holy-grail',
    'spell-book',
    'jewel-crown',
    'wing-cloak',
  ],
  ...['belt-armor', 'greaves', 'metal-boot', 'gem-pendant', 'diamond-ring', 'bracer'],
];

/** `ice_1` and so on, below `image/equipment/gear`. */
export const gear = (): Pictures =>
  Object.fromEntries(
    ELEMENTS.flatMap((element) =>
      KINDS.map((icon, i) => {
        const [front, inlay] = MADE_OF[element];
        return [`${element}_${i + 1}`, { icon, front, inlay, size: 64 }];
      }),
    ),
  );
