import type { CFG_CollectionItems } from '../../../../config/autoCFG/ConfigInterface';
import type { Lights } from './LoopingLight';

/** By the names that the table gives the lights. */
const COLOURS: Readonly<Record<string, number>> = {
  ember: 0xffa040,
  azure: 0x6fc8ff,
  violet: 0xc98aff,
};

/** Behind a collectible that the player has. Of two lights the second is the glow; one that is alone is both. */
export function collectibleLights({ effect1, effect2 }: Pick<CFG_CollectionItems, 'effect1' | 'effect2'>): Lights {
  return { rays: COLOURS[effect1 || effect2], glow: COLOURS[effect2 || effect1] };
}
