import type { Feature } from '../../Feature';
import { BossSysMgr } from './model/BossSysMgr';
import { receiveBosses } from './model/receiveBosses';

/** The bosses of the lands. */
export const bossSys = {
  receives: { Misc15: receiveBosses },
  forgets: { 'BossSysMgr.clear': () => BossSysMgr.instance.clear() },
} satisfies Feature;
