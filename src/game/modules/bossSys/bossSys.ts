import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { BossSysMgr } from './model/BossSysMgr';
import { receiveBosses } from './model/receiveBosses';
import { hasAnyReward, hasWelfare } from './model/rewards';

/** The bosses of the lands. */
export const bossSys = {
  receives: { Misc15: receiveBosses },
  // biome-ignore format: a table
  dots: () => [
    group('BOSS_ACTIVITY_MAIN'),
    dot('BOSS_KILL_RECHARGE_TAB', 'BOSS_ACTIVITY_MAIN', hasWelfare,
      ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS',
        ...props('AllRechargeCount', 'FakeRechargeFlag')]),
    dot('FIRST_BOSS_KILL_TAB', 'BOSS_ACTIVITY_MAIN', hasAnyReward,
      ['INIT_SERVER_TIME', ...props('EmblemLevel'), 'CROSS_DAY', 'CREATE_ROLE_SUCCESS', 'BOSS_KILL_ADT_DATA_CHANGE',
        'FIRST_BOSS_KILL_Data_CHANGE']),
  ],
  forgets: { 'BossSysMgr.clear': () => BossSysMgr.instance.clear() },
} satisfies Feature;
