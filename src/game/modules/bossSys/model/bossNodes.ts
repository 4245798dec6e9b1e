import type { UINodeConfig } from '../../../component/base/BaseCom';

/** The list stands where the tasks were. */
export const BOSS_NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'darkBg', active: true },
];
