import { RedPointManager } from '../../../../manager/redPoint/RedPointManager';
import type { NavBtnData } from './NavBtnData';

/** Whether something waits for the player behind a tab, also one that is out of sight. */
export const isWaiting = ({ redType, redParam }: NavBtnData): boolean =>
  !!redType && RedPointManager.instance.isRedPointShow(redType, redParam);
