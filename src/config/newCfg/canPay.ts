import { neighbours } from '../../neighbours';
import type { CostList } from '../struct/cells';

/** Whether the player has all of it. What has no price can't be bought. */
export const canPay = (costs: CostList | null | undefined): boolean =>
  !!costs && neighbours.GlobalFunc.checkIsEnough(costs)[0];
