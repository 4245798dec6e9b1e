import { gameProto, type ServerMessages } from '#proto';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { TaskStatus } from '../../../control/TaskInfo';
import { Achieve6 } from '../../../net/protocol/Achieve6';
import { request } from '../../../net/protocol/request';
import { NumberUtils } from '../../../utils/NumberUtils';

const { ACHIEVE_FLAG_FINISHED, ACHIEVE_FLAG_GET_AWARD } = gameProto.AchieveFlag;

/** What the server has counted. */
export interface AchieveVo {
  readonly id: number;
  count: number;
  /** Bits of `AchieveFlag`. */
  flag: number;
}

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    achievement: AchieveVo;
  }
}

/** The player's achievements, as the server last told of them. One that it never named has yet to begin. */
export class AchieveMgr {
  private static readonly only = new AchieveMgr();
  static instance(): AchieveMgr {
    return AchieveMgr.only;
  }

  private readonly achMap = new Map<number, AchieveVo>();
  /** Their awards are asked for, and not yet here. */
  private readonly pendingAwardIds = new Set<number>();

  setAchieve(id: number, achievement: AchieveVo): void {
    this.achMap.set(id, achievement);
  }
  getAchieve(id: number): AchieveVo | undefined {
    return this.achMap.get(id);
  }
  clearAllAchieve(): void {
    this.achMap.clear();
  }

  getAchieveStatus(id: number): TaskStatus {
    const flag = this.achMap.get(id)?.flag ?? 0;
    if (NumberUtils.getIdxState(flag, ACHIEVE_FLAG_GET_AWARD)) return TaskStatus.Received;
    return NumberUtils.getIdxState(flag, ACHIEVE_FLAG_FINISHED) ? TaskStatus.Finished : TaskStatus.Unfinished;
  }
  isAchieveFinish(id: number): boolean {
    return this.getAchieveStatus(id) !== TaskStatus.Unfinished;
  }
  getAchieveDoneCount(id: number): number {
    return this.achMap.get(id)?.count ?? 0;
  }
  getAchieveTotalCount(id: number): number {
    return CFG_AchieveEx.getOrNull(id)?.count ?? 0;
  }

  /** For what only the client sees. */
  sendAchieveFinish(id: number): void {
    if (!this.isAchieveFinish(id)) Achieve6.finishAchieve(id);
  }
  /** Once, until the server has answered, or its answer is lost. */
  async requestAchieveAward(id: number): Promise<void> {
    if (this.pendingAwardIds.has(id) || this.getAchieveStatus(id) !== TaskStatus.Finished) return;
    this.pendingAwardIds.add(id);
    const isAbout = ({ list }: ServerMessages['s_achieve_list_push_1']): boolean => list.some((one) => one.id === id);
    await request(() => Achieve6.getAchieveAward(id), 's_achieve_list_push_1', isAbout);
    this.clearPendingAward(id);
  }
  clearPendingAward(id: number): void {
    this.pendingAwardIds.delete(id);
  }

  /** The player leaves. What he asked for mustn't keep the next one from asking for the same. */
  leave(): void {
    this.clearAllAchieve();
    for (const id of this.pendingAwardIds) this.clearPendingAward(id);
  }
}
