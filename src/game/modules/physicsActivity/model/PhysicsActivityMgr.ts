import type { gameProto, PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_PhysicAward, CFG_PhysicBase, CFG_PhysicGameTask } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { Int64Utils } from '../../../utils/Int64Utils';

/** A carnival of the server's calendar. Days are the server's. */
interface Carnival {
  readonly act_id: number;
  readonly open_day: number;
  readonly end_day: number;
  readonly state: number;
}

/** Its number among the carnivals, and the state in which it isn't seen. */
const WHEEL = 1;
const HIDDEN = 2;

/** The carnival of the needle wheel: how far the player is, and when it runs. The server's word alone changes it. */
export class PhysicsActivityMgr {
  static readonly instance = new PhysicsActivityMgr();

  readonly physicsData = {
    /** A bit for each field of the wheel that holds a knife. */
    pinPos: 0,
    score: 0,
    /** By step of the score: 1 was fetched. */
    awardList: [] as number[],
    /** By kind of task. */
    taskProgressList: [] as number[],
    /** By task: 1 was fetched. */
    taskAwardList: [] as number[],
  };
  private carnivals: Map<number, Carnival> | null = null;

  getActCarnival(id: number): Carnival | null {
    return this.carnivals?.get(id) ?? null;
  }
  toActCarnival(entry: gameProto.carnival_act_state | null): Carnival | null {
    if (!entry) return null;
    const { act_id, open_day, end_day, stats } = entry;
    return { act_id, open_day, end_day, state: stats };
  }
  initActCarnival({ list }: PushesOf<102>['s_carnival_act_list_12']): void {
    this.carnivals = new Map(list.filter(({ act_id }) => act_id).map((one) => [one.act_id, this.toActCarnival(one)!]));
  }
  /** Only a new one is written down: what is known changes with the whole list. False if nothing was told. */
  updateActCarnival({ info }: PushesOf<102>['s_carnival_act_update_17']): boolean {
    const carnival = this.toActCarnival(info);
    if (!carnival?.act_id) return false;
    this.carnivals ??= new Map();
    if (!this.carnivals.has(carnival.act_id)) this.carnivals.set(carnival.act_id, carnival);
    return true;
  }

  initData_13({ count, score, list }: PushesOf<102>['s_physic_game_data_13']): void {
    Object.assign(this.physicsData, { pinPos: Number(Int64Utils.longToString(count)), score, awardList: [...list] });
  }
  upData_14({ count, score }: PushesOf<102>['s_physic_game_use_14']): void {
    Object.assign(this.physicsData, { pinPos: Number(Int64Utils.longToString(count)), score });
  }
  initData_15({ event, list }: PushesOf<102>['s_physic_game_task_data_15']): void {
    Object.assign(this.physicsData, { taskProgressList: [...event], taskAwardList: [...list] });
  }
  upData_16({ event, value }: PushesOf<102>['s_physic_game_task_progress_16']): void {
    this.physicsData.taskProgressList[event] = value;
  }
  upData_19({ idx, state }: PushesOf<102>['s_physic_game_task_award_19']): void {
    if (idx > 0) this.physicsData.taskAwardList[idx - 1] = state;
  }

  /** Milliseconds; none when it is over. */
  get timeLeft(): number {
    return Math.max(0, App.TimeManager.getDayZeroSecond((this.getActCarnival(WHEEL)?.end_day ?? 0) + 1));
  }
  /** Before its first day, after its last one, and until the server has told of it. */
  get isHidden(): boolean {
    return (this.getActCarnival(WHEEL)?.state ?? HIDDEN) === HIDDEN;
  }

  stepState({ id, score }: CFG_PhysicAward): 'due' | 'taken' | 'later' {
    if (this.physicsData.awardList[id - 1] === 1) return 'taken';
    return score <= this.physicsData.score ? 'due' : 'later';
  }

  hasPhysicsRedPoint(): boolean {
    return (
      this.isOpen && (this.hasTaskAward() || CFG_PhysicAward.getList().some((step) => this.stepState(step) === 'due'))
    );
  }
  hasPhysicsTaskRedPoint(): boolean {
    return this.isOpen && this.hasTaskAward();
  }
  private get isOpen(): boolean {
    return CFGFunction.canOpen(CFG_PhysicBase.getOrign()?.func_id ?? 0, false);
  }
  private hasTaskAward(): boolean {
    const { taskProgressList: progress, taskAwardList: taken } = this.physicsData;
    return CFG_PhysicGameTask.getList().some(
      ({ id, type, cnt }) => taken[id - 1] === 0 && (progress[type] ?? -1) >= cnt,
    );
  }
}
