import { gameProto } from '#proto';
import { neighbours } from '../../../neighbours';
import { CFG_Achieve, CFG_Function, CFG_PopupFunc } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';

const { ActorCondition } = gameProto.enum_def;

/** The first bit of the player's settings that remembers a shown notice. */
const FIRST_SHOWN_BIT = 100;

/** The notices that a function has opened. */
export class CFG_PopupFuncEx extends CFG_PopupFunc {
  /** Whether it has to be shown now. A function that a task opens is announced once its reward has been taken. */
  isPopUp(): boolean {
    const row = CFG_Function.getOrNull(this.funcId);
    if (!row || neighbours.Store.getItemServer(FIRST_SHOWN_BIT + this.id - 1)) return false;
    const { type, value = 0 } = row.conditons?.[0] ?? {};
    if (type === ActorCondition.emAC_Achieve && CFG_Achieve.getOrNull(value)?.isTask === 1) {
      return ConditionStd.checkMet({ type: ActorCondition.emAC_HasGetAchieve, value });
    }
    return ConditionStd.checkAllMet(row.conditons);
  }
}
