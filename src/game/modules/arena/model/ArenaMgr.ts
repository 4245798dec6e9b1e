import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_ArenaBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_ArenaBattleCountAwardEx } from '../../../../config/newCfg/world/arena';
import { ownNumber } from '../../../../manager/ownNumber';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { RewardState } from '../../commonComp/rewards/rewardState';

type Somebody = Readonly<gameProto.proto_common.actor_basic>;

/** Somebody whom the player can challenge. */
export interface ArenaEnemyVo {
  readonly id: number;
  /** His place in the server's list, from 0. */
  readonly index: number;
  readonly name: string;
  readonly attack: number;
  readonly score: number;
  readonly acModel: ActorPropertyModel;
}
/** A place on the ladder. */
export interface ArenaRankVo {
  readonly rank: number;
  readonly score: number;
  readonly actorBase: Somebody | null;
  readonly acModel: ActorPropertyModel;
}
/** A fight that is over, also one against the player's copy. */
export interface ArenaLogVo {
  /** 1: the player has won. */
  readonly flag: number;
  readonly score: number;
  readonly attack: number;
  /** In server seconds. */
  readonly time: number;
  readonly actorBase: Somebody | null;
}
export interface AreanBattleResultVo {
  /** 1: the player has won. */
  readonly win: number;
  readonly rank: number;
  readonly score: number;
  readonly scoreAdd: number;
  readonly rankAdd: number;
}
export const WON = 1;
const NO_FIGHT = { attack: 0, lastTime: 0 };

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    arenaRank: ArenaRankVo;
  }
}

/** What the server has told of the arena. The player's own numbers are properties of his hero. */
export class ArenaMgr {
  static readonly instance = new ArenaMgr();
  private rank = 0;
  private selectList: readonly ArenaEnemyVo[] = [];
  private currentEnemy: ArenaEnemyVo | null = null;
  private logList: readonly ArenaLogVo[] = [];
  private resultVo: AreanBattleResultVo | null = null;
  private enterFubenVo = NO_FIGHT;

  getRank(): number {
    return this.rank;
  }
  setRank(rank: number): void {
    this.rank = rank;
  }
  /** The best first. */
  getSelectList(): readonly ArenaEnemyVo[] {
    return this.selectList;
  }
  setSelectList(list: readonly ArenaEnemyVo[]): void {
    this.selectList = list;
  }
  /** The latest first. */
  getLogList(): readonly ArenaLogVo[] {
    return this.logList;
  }
  setLogList(list: readonly ArenaLogVo[]): void {
    this.logList = list;
  }
  /** Of the last fight; none while another one goes on. */
  getResultVo(): AreanBattleResultVo | null {
    return this.resultVo;
  }
  setResultVo(result: AreanBattleResultVo | null): void {
    this.resultVo = result;
  }
  /** Whom the player has challenged. */
  getCurrentEnemy(): ArenaEnemyVo | null {
    return this.currentEnemy;
  }
  setCurrentEnemy(enemy: ArenaEnemyVo | null): void {
    this.currentEnemy = enemy;
  }
  /** The attack of the other one, and the seconds that are left. */
  getEnterFubenVo(): typeof NO_FIGHT {
    return this.enterFubenVo;
  }
  setEnterFubenVo(fight: typeof NO_FIGHT): void {
    this.enterFubenVo = fight;
  }

  getLeftChallengeTimes(): number {
    return ownNumber(Prop.arenaCount);
  }

  /** Of a box of the week, by its place from 0. */
  stateOfBox(place: number, fightsNeeded: number): RewardState {
    if (ownNumber(Prop.arenaWeekCount) < fightsNeeded) return 'later';
    return ownNumber(Prop.arenaBoxAward) > place ? 'taken' : 'due';
  }

  /** A challenge is left, or a box waits. */
  checkArenaRed(): boolean {
    const { func_id } = CFG_ArenaBase.getConstants();
    if (!CFGFunction.canOpen(func_id, false) || !App.acModel) return false;
    return (
      this.getLeftChallengeTimes() > 0 ||
      CFG_ArenaBattleCountAwardEx.getList().some(({ count }, i) => this.stateOfBox(i, count) === 'due')
    );
  }

  clearData(): void {
    this.rank = 0;
    this.selectList = this.logList = [];
    this.currentEnemy = this.resultVo = null;
    this.enterFubenVo = NO_FIGHT;
  }
}
