import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_OpenCircleAward, CFG_OpenServerBase, CFG_OpenTask } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { NumberUtils } from '../../../utils/NumberUtils';

/** How far the player is on the ring of dice. */
interface RingState {
  readonly circle_times: number;
  /** The square on which he stands, 0 to 23. */
  readonly cur_grid_idx: number;
  /** A bit for each reward, by its id: it was fetched. */
  readonly circle_award_flag: number;
  readonly task_award_flag: number;
  /** By kind of task. */
  readonly task_times: readonly number[];
}

/** The carnival of a server's first days. All of it is the server's. */
export class OpenServerLaunchMgr {
  static readonly instance = new OpenServerLaunchMgr();

  private state: RingState | null = null;

  /** Null until the server has told. */
  get openServerData(): RingState | null {
    return this.state;
  }

  setData(message: PushesOf<22>['s_openserver_info_1'] | null): void {
    if (!message) return;
    const { circle_times, cur_grid_idx, task_times } = message;
    this.state = {
      circle_times,
      cur_grid_idx,
      task_times: [...task_times],
      circle_award_flag: Number(message.circle_award_flag),
      task_award_flag: Number(message.task_award_flag),
    };
  }
  clearData(): void {
    this.state = null;
  }

  /** Milliseconds; none when it is over. */
  get timeLeft(): number {
    return Math.max(0, App.TimeManager.getDayZeroSecond((CFG_OpenServerBase.getOrign()?.days ?? 0) + 1));
  }

  hasDiceRedPoint(): boolean {
    const { state } = this;
    if (!state || !CFGFunction.canOpen(FuncId.OpenServerCarnival, false)) return false;
    return diceOf('normal') > 0 || diceOf('special') > 0 || this.hasLapAward() || this.hasAdventureTaskRedPoint();
  }
  private hasLapAward(): boolean {
    return CFG_OpenCircleAward.getList().some((step) => lapAwardState(step) === 'due');
  }
  hasAdventureTaskRedPoint(): boolean {
    const { task_award_flag: flags, task_times: times } = this.state!;
    return CFG_OpenTask.getList().some(
      ({ id, type, cnt }) => !NumberUtils.getIdxState(flags, id) && cnt <= (times[type] ?? -1),
    );
  }
}

/** The common die, and the one whose number may be chosen. */
export type DieKind = 'normal' | 'special';
export const diceOf = (kind: DieKind): number =>
  App.UserController.bagInfo.getItemNumById(CFG_OpenServerBase.getOrign()?.[kind] ?? 0);

export function lapAwardState({ id, lib_id }: CFG_OpenCircleAward): 'due' | 'taken' | 'later' {
  const state = OpenServerLaunchMgr.instance.openServerData;
  if (!state) return 'later';
  if (NumberUtils.getIdxState(state.circle_award_flag, id)) return 'taken';
  return lib_id <= state.circle_times ? 'due' : 'later';
}
