import { gameProto } from '#proto';
import { App } from '../../../App';
import type { Markup } from '../../../engine/parts/markup';
import { CFG_Quest } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';

const { emAC_Level, emAC_Open } = gameProto.enum_def.ActorCondition;

/** What a task may wait for. If it waits for both, the player reads the first. */
const GATES = [
  [emAC_Open, 'open_day_tips'],
  [emAC_Level, 'limit_level_tips'],
] as const;

/** The tasks of the main story. */
export class CFG_QuestEX extends CFG_Quest {
  static readonly FIRST = 1;

  static getTaskInfo(id: number): CFG_QuestEX | null {
    return CFG_QuestEX.getOrNull(id);
  }

  /** The level or day that the player has yet to reach, in words; nothing if the task can go on. */
  getGate(): Markup {
    for (const [kind, text] of GATES) {
      const unmet = this.condition?.findLast((one) => one.type === kind && !ConditionStd.checkMet(one));
      if (unmet) return App.getLanCustom(text, [unmet.value ?? 0]);
    }
    return '';
  }
}
