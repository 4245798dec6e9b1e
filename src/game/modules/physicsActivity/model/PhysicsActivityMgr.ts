import type { gameProto, PushesOf } from '#proto';
import { Int64Utils } from '../../../utils/Int64Utils';

/** A carnival of the server's calendar. Days are the server's. */
interface Carnival {
  readonly act_id: number;
  readonly open_day: number;
  readonly end_day: number;
  readonly state: number;
}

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
}
