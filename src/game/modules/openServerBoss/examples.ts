/*
 * Two samples without view data: they set on the shared manager whether the boss is there.
 */
import { type Examples, ViewId } from '../../../config/ViewConst';
import { OpenServerBossMgr } from './model/OpenServerBossMgr';

const boss = (isOpen: boolean) => (): undefined => {
  OpenServerBossMgr.instance.isOpen = isOpen;
};

export const examples: Examples = {
  [ViewId.OPEN_SERVER_BOSS_VIEW]: boss(true),
  [`${ViewId.OPEN_SERVER_BOSS_VIEW}#away` as const]: boss(false),
};
