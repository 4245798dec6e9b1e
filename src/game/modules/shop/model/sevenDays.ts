import type { CFG_SevenDayLogin } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ownNumber } from '../../../../manager/ownNumber';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { RewardState } from '../../commonComp/rewards/rewardState';

const LAST_DAY = 6;

/** Of one reward of a day. The lower row is for those who have bought it. */
export function sevenDayState({ day }: CFG_SevenDayLogin, isLower: boolean): RewardState {
  const flags = ownNumber(isLower ? Prop.sevenDayExAwardFlag : Prop.sevenDayNomalAwardFlag);
  if (NumberUtils.getIdxState(flags, day - 1)) return 'taken';
  if (isLower && !ownNumber(Prop.sevenDayChargeFlag)) return 'locked';
  if (ownNumber(Prop.sevenDayLoginNum) >= day) return 'due';
  return isLower ? 'later' : 'locked';
}

/** Whether something waits on a day of the first week, counted from 0. The lower row is for those who have bought it. */
export function sevenDayLoginRedPoint(day: number): boolean {
  const isOpen = [FuncId.SevenDayLogin, FuncId.BrilliantSevenDayLogin].some((id) => CFGFunction.canOpen(id, false));
  if (!isOpen || ownNumber(Prop.sevenDayLoginNum) <= day) return false;
  const rows = [Prop.sevenDayNomalAwardFlag, ...(ownNumber(Prop.sevenDayChargeFlag) ? [Prop.sevenDayExAwardFlag] : [])];
  return rows.some((row) => !NumberUtils.getIdxState(ownNumber(row), day));
}

export const sevenDayLoginAllGet = (): boolean =>
  NumberUtils.getIdxState(ownNumber(Prop.sevenDayExAwardFlag), LAST_DAY);
