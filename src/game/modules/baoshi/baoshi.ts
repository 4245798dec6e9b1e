import { CFG_ElixirEx } from '../../../config/newCfg/growth/CFG_ElixirEx';
import { count, dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { VoItemData } from '../bag/model/VoItemData';
import { BaoshiMgr } from './model/BaoshiMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    BaoshiMgr: {
      /** The server's number of the first cell where a gem fits; −1 if there is none. */
      findCanPlace(gem: VoItemData): number;
    };
  }
}

/** Of the trainings. */
const GEMS = 2;

/** Gems and the board on which they are worn. */
export const baoshi = {
  managers: { BaoshiMgr: () => BaoshiMgr.instance },
  // biome-ignore format: a table
  dots: () => [
    group('GEM_SYSTEM', 'NAV'),
    group('GEM_PAGE', 'GEM_SYSTEM'),
    dot('GEM_NORMAL_RED', 'GEM_PAGE', () => BaoshiMgr.instance.checkBaoshiRedPoint(), ['ITEM_CHANGE']),
    dot('GEM_DRAW', 'GEM_SYSTEM', () => BaoshiMgr.instance.checkDrawRedPoint(), ['ITEM_CHANGE']),
    group('BLESS_BAOSHI_ALL', 'GEM_PAGE'),
    dot('BLESS_BAOSHI', 'BLESS_BAOSHI_ALL', (place) => CFG_ElixirEx.checkRedPointByTypeAndId(GEMS, place),
      ['ITEM_CHANGE', ...props('GemBlessLevel1', 'GemBlessLevel2', 'GemBlessLevel3', 'GemBlessLevel4')], count(4)),
  ],
  forgets: { 'BaoshiMgr.clear': () => BaoshiMgr.instance.clear() },
} satisfies Feature;
