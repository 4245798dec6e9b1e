import type { Feature } from '../../Feature';
import { BaoshiMgr } from './model/BaoshiMgr';

/** Gems and the board on which they are worn. */
export const baoshi = {
  managers: { BaoshiMgr: () => BaoshiMgr.instance },
  forgets: { 'BaoshiMgr.clear': () => BaoshiMgr.instance.clear() },
} satisfies Feature;
