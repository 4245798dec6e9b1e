import type { Painting } from './paintIcon';
import type { Pictures } from './pieces';

/** What a guild can study: each line's sign, then those of its studies, in the order of the table. */
const LINES: readonly (readonly Painting[])[] = [
  [
    { icon: 'crossed-sabres', front: 'steel', inlay: 'ember' },
    { icon: 'sword-smithing', front: 'steel', inlay: 'ember' },
    { icon: 'flat-hammer', front: 'iron', inlay: 'wood' },
    { icon: 'bullseye', front: 'ruby', inlay: 'bone' },
    { icon: 'sword-spin', front: 'ember' },
    { icon: 'megaphone', front: 'ember', inlay: 'gold' },
  ],
  [
    { icon: 'shield', front: 'azure' },
    { icon: 'breastplate', front: 'steel' },
    { icon: 'ribcage', front: 'bone' },
    { icon: 'heart-plus', front: 'ruby' },
    { icon: 'stone-wall', front: 'iron' },
  ],
  [
    { icon: 'wingfoot', front: 'azure' },
    { icon: 'dodging', front: 'jade' },
    { icon: 'run', front: 'leaf' },
    { icon: 'whirlwind', front: 'frost' },
  ],
  [
    { icon: 'furnace', front: 'iron', inlay: 'ember' },
    { icon: 'wood-pile', front: 'wood' },
    { icon: 'anvil-impact', front: 'iron', inlay: 'azure' },
    { icon: 'thermometer-hot', front: 'bone', inlay: 'ruby' },
  ],
  [
    { icon: 'defensive-wall', front: 'steel' },
    { icon: 'brick-pile', front: 'ember' },
    { icon: 'padlock', front: 'iron', inlay: 'gold' },
    { icon: 'guards', front: 'azure', inlay: 'steel' },
  ],
  [
    { icon: 'shop', front: 'wood', inlay: 'ruby' },
    { icon: 'price-tag', front: 'ember' },
    { icon: 'quill-ink', front: 'paper', inlay: 'night' },
    { icon: 'cardboard-box', front: 'wood' },
  ],
  [
    { icon: 'high-shot', front: 'wood', inlay: 'leaf' },
    { icon: 'footprint', front: 'leather' },
    { icon: 'magnifying-glass', front: 'brass', inlay: 'frost' },
    { icon: 'fishing-net', front: 'leaf' },
  ],
  [
    { icon: 'campfire', front: 'ember', inlay: 'wood' },
    { icon: 'night-sky', front: 'azure', inlay: 'night' },
    { icon: 'camp-cooking-pot', front: 'iron', inlay: 'ember' },
    { icon: 'bandage-roll', front: 'bone' },
  ],
  [
    { icon: 'treasure-map', front: 'paper', inlay: 'ruby' },
    { icon: 'path-distance', front: 'leaf' },
    { icon: 'position-marker', front: 'ruby', inlay: 'paper' },
    { icon: 'tree-face', front: 'leaf', inlay: 'wood' },
  ],
  [
    { icon: 'dragon-head', front: 'ruby' },
    { icon: 'lungs', front: 'rose' },
    { icon: 'muscle-up', front: 'bone' },
    { icon: 'dragon-breath', front: 'ember' },
  ],
  [
    { icon: 'mountaintop', front: 'steel', inlay: 'frost' },
    { icon: 'moai', front: 'iron' },
    { icon: 'bowl-of-rice', front: 'azure', inlay: 'paper' },
    { icon: 'meditation', front: 'jade' },
  ],
  [
    { icon: 'pocket-watch', front: 'gold', inlay: 'bone' },
    { icon: 'alarm-clock', front: 'ruby', inlay: 'bone' },
    { icon: 'gears', front: 'brass' },
    { icon: 'hourglass', front: 'wood', inlay: 'gold' },
  ],
  [
    { icon: 'star-swirl', front: 'gold' },
    { icon: 'falling-star', front: 'frost', inlay: 'azure' },
    { icon: 'torch', front: 'ember', inlay: 'wood' },
    { icon: 'burning-forest', front: 'ember', inlay: 'night' },
  ],
  [
    { icon: 'old-lantern', front: 'gold', inlay: 'ember' },
    { icon: 'lantern', front: 'jade', inlay: 'gold' },
    { icon: 'square-bottle', front: 'frost', inlay: 'gold' },
    { icon: 'candle-flame', front: 'bone', inlay: 'ember' },
  ],
  [
    { icon: 'house', front: 'wood', inlay: 'gold' },
    { icon: 'compass', front: 'brass', inlay: 'azure' },
    { icon: 'wooden-door', front: 'wood', inlay: 'gold' },
    { icon: 'three-friends', front: 'azure' },
  ],
];

/** `tech_3` is the sign of the third line, `tech_3_1` that of its first study. */
export const guildStudies = (): Pictures =>
  Object.fromEntries(
    LINES.flatMap((signs, line) =>
      signs.map((sign, study) => [`tech_${line + 1}${study ? `_${study}` : ''}`, { ...sign, size: 60 }]),
    ),
  );
