import { gameProto } from '#proto';
import { App } from '../../App';
import { CFG_StdBuff } from '../../config/autoCFG/ConfigInterface';
import { Int64Utils } from '../utils/Int64Utils';

export type BuffEntry = gameProto.s_send_buff_list_1.buff;

const { esStateMockery } = gameProto.enum_def.EntityState;
const SHOWS_HITS = 2;

/** One buff on one unit, as the server gave it. Times are milliseconds of the server's clock. */
export class Buff {
  readonly gid: number;
  /** Nothing for a buff that the tables don't know. */
  readonly buffCfg: CFG_StdBuff | null;
  overLay = 0;
  startTime: number;
  /** 0 for a buff without end. */
  endTime: number;
  readonly isNew: boolean;
  lastDoHitEffectTime = 0;
  private giver = '0';

  constructor(entry: BuffEntry) {
    this.gid = entry.idx;
    this.buffCfg = CFG_StdBuff.getOrNull(entry.buff_id);
    this.startTime = App.TimeManager.serverTimeMs;
    this.endTime = entry.over_time * 1000;
    this.isNew = entry.is_new;
    this.update(entry);
  }

  update(entry: BuffEntry): void {
    const endTime = entry.over_time * 1000;
    if (endTime !== this.endTime) this.startTime = App.TimeManager.serverTimeMs;
    this.endTime = endTime;
    this.overLay = entry.overlay;
    this.giver = Int64Utils.getInt64Field(entry, 'giver');
  }

  isEnd(): boolean {
    return !!this.endTime && App.TimeManager.serverTimeMs >= this.endTime;
  }
  getRemainTime(): number {
    return this.endTime && this.endTime - App.TimeManager.serverTimeMs;
  }
  getStartTime(): number {
    return this.startTime;
  }
  getEndTime(): number {
    return this.endTime;
  }
  getBuffOverlay(): number {
    return this.overLay;
  }
  getIsNew(): boolean {
    return this.isNew;
  }
  getGiverHandler(): string {
    return this.giver;
  }

  /** Whether the unit shows a hit again and again while it lasts. */
  checkCanShowHitEffect(): boolean {
    return this.buffCfg?.type === SHOWS_HITS && this.getRemainTime() > 0;
  }
  getBuffInterval(): number {
    return (this.buffCfg?.interval ?? 0) * 1000;
  }

  /** Whether its giver draws all attacks of the unit upon himself. */
  isMockeryBuff(): boolean {
    return !!this.buffCfg?.state_params?.some(({ type }) => type === esStateMockery);
  }
}
