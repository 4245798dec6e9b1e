import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_HangUpShow, CFG_MonthCard } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ownNumber } from '../../../../manager/ownNumber';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';

const { PT_OfflineAFKMaxTime } = gameProto.enum_def.PrivilegeType;
const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
/** Kind of a task. All others count something. */
const MONTH_CARD = 1;

/** How long the lamp has gathered, in seconds. The server has counted up to a moment; since then it's the clock's turn. */
export function gathered() {
  const counted = ownNumber(Prop.hangUpFinishCount);
  const most = ownNumber(Prop.hangUpTotalTime);
  const since = ownNumber(Prop.hangUpNextCalcInitTime);
  const seconds = Math.max(0, counted + (since ? App.TimeManager.serverTimeMs / 1000 - since : 0));
  return { counted, most, seconds: Math.min(seconds, most), isFull: seconds >= most };
}

/** Of a whole bar. Before the first count it is full. */
export function gatheredShare(): number {
  if (!ownNumber(Prop.hangUpNextCalcInitTime)) return 1;
  const { seconds, most } = gathered();
  return most && seconds / most;
}

export function hasMonthCard(): boolean {
  const offer = CFG_MonthCard.getList()[0]?.recharge_id ?? 0;
  return !!ActorDataStrategyFactory.getDataByIdAndIdx(ADT_RmbBuyRecord, offer, 0);
}

export interface LongerTask {
  readonly row: CFG_HangUpShow;
  readonly done: number;
  readonly needed: number;
}
export const isMonthCard = ({ row }: LongerTask): boolean => row.type === MONTH_CARD;
export const isOver = ({ done, needed }: LongerTask): boolean => done >= needed;

/** What lets the lamp walk longer: first what can still be done. */
export function longerTasks(): LongerTask[] {
  const tasks = CFG_HangUpShow.getList().map((row): LongerTask => {
    if (row.type !== MONTH_CARD) return { row, done: ownNumber(row.propId), needed: row.abyssIndex };
    const isHeld = !!PrivilegeMgr.instance.getPrivilegeParamsByType(PT_OfflineAFKMaxTime) && hasMonthCard();
    return { row, done: Number(isHeld), needed: 1 };
  });
  return [...tasks.filter((task) => !isOver(task)), ...tasks.filter(isOver)];
}
