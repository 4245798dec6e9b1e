/*
 * Keeps what is known of pet trips: the player's own by grid, and his robberies by robbed player
 * and grid. Updates and deletions also adjust the earliest end and reset a red-point flag in
 * AppConfig. For own trips they then restart a loop that asks the server for news once the
 * earliest end is reached. Logs, fight and result are merely stored for later readers, while the
 * red-point methods work out their answer at each call from this state and the pet manager.
 */
import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_PetAdventrueMap, CFG_PetAdventrueQueue } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { framework } from '../../../../framework/Framework';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { petDataManager } from './PetDataManager';

type Somebody = Readonly<gameProto.proto_common.actor_basic>;
/** Of a pet that is sent: its own number and its kind. */
export interface PetInfo {
  /**
   * The same number as serise_id in the pet manager; isDeployPet relies on that.
   */
  readonly pid: number;
  readonly id: number;
}

/** One of the player's trips. Ends are the server's seconds. */
export interface PetAdventrueData {
  readonly grid: number;
  /** Kind, from 1. */
  readonly type: number;
  /** 1: a robbery is over. */
  readonly state: number;
  /** 1: it took a part of the reward. */
  readonly lost: number;
  readonly time: number;
  /** Nobody: they are back, and the reward waits. */
  readonly use_pet_info: readonly PetInfo[];
  /** Who robs it now. */
  readonly aid: number;
  readonly name: string;
  readonly attack: number;
  readonly acModel: ActorPropertyModel;
  readonly rob_time: number;
}
/** A trip of somebody else. */
export interface PetAdventrueOtherItem {
  readonly grid: number;
  readonly type: number;
  readonly actorBase: Somebody | null;
  readonly attack: number;
}
/** One that the player robs. */
export interface PetRobItem extends PetAdventrueOtherItem {
  readonly time: number;
  /** 1: the spoils wait. */
  readonly state: number;
}
export interface PetAdventrueLog {
  readonly type: number;
  readonly lost: number;
  /** The robber. */
  readonly actorBase: Somebody | null;
}
export interface PetAdventrueRobLog {
  readonly type: number;
  readonly lost: number;
  /** Who was robbed. */
  readonly name: string;
}

/**
 * Tells the type checker what the robTarget event carries; nothing of it runs.
 */
declare module '../../../../config/GameEvent' {
  interface EventRecords {
    robTarget: PetAdventrueOtherItem;
  }
}

const CHECK_MS = 1000;
const hasPassed = (end: number): boolean => App.TimeManager.getLeftTimeBySerEnd(end) <= 0;
/** 0 stands for no end. */
const earlier = (end: number, other: number): number => (end ? Math.min(end, other) : other);
/**
 * Starts from 0, which earlier takes as no end yet: 500 and 300 give 500, then 300. Without
 * entries the result stays 0.
 */
const earliest = (ends: Iterable<{ readonly time: number }>): number =>
  [...ends].reduce((end, { time }) => earlier(end, time), 0);

/** The trips of the player's pets, and those of others that he robs. */
export class PetAdventrueDataManager {
  private static made: PetAdventrueDataManager | null = null;
  static get instance(): PetAdventrueDataManager {
    return (PetAdventrueDataManager.made ??= new PetAdventrueDataManager());
  }

  private readonly trips = new Map<number, PetAdventrueData>();
  private readonly raids = new Map<string, PetRobItem>();
  /**
   * Own numbers of the pets that are away, not their kinds.
   */
  private travelling: readonly number[] = [];
  /**
   * 0 while no trip is known, which also keeps the refresh loop from starting.
   */
  private tripEnd = 0;
  private raidEnd = 0;
  private tripLog: PetAdventrueLog[] = [];
  private raidLog: PetAdventrueRobLog[] = [];
  private fight = { attack: 0, lastTime: 0 };
  private result = { name: '', win: 0 };
  /** Robberies of today. */
  robCount = 0;

  // Own trips

  updateMyData(trip: PetAdventrueData): void {
    this.trips.set(trip.grid, trip);
    this.tripEnd = earlier(this.tripEnd, trip.time);
    // Gathered from all trips. A trip that comes back with an empty use_pet_info thereby sets its
    // pets free, though its record stays until the reward is dealt with.
    this.travelling = [...this.trips.values()].flatMap(({ use_pet_info: pets }) => pets.map(({ pid }) => pid));
    this.onTrips();
  }
  deleteMyData(grid: number): void {
    this.trips.delete(grid);
    this.tripEnd = earliest(this.trips.values());
    this.onTrips();
  }
  /**
   * Runs after tripEnd is set, because the timer decides by it whether to start.
   */
  private onTrips(): void {
    AppConfig.petRobRedPoint2 = false;
    this.startAdventrueRefreshTimer();
  }
  getMyDataByGrid(grid: number): PetAdventrueData | null {
    return this.trips.get(grid) ?? null;
  }
  getDeployPetList(): readonly number[] {
    return this.travelling;
  }
  isDeployPet(pet: number): boolean {
    return this.travelling.includes(pet);
  }
  get MinAdventrueTime(): number {
    return this.tripEnd;
  }

  /** As soon as the first trip is over, the server is asked what has come of it. */
  startAdventrueRefreshTimer(): void {
    // Stopping first leaves one loop at most, however often trips change. None starts when there
    // is no end or when it has already passed.
    this.stopAdventrueRefreshTimer();
    if (this.tripEnd > 0 && !hasPassed(this.tripEnd))
      framework.timer.loop(CHECK_MS, this, this.onAdventrueRefreshCheck);
  }
  stopAdventrueRefreshTimer(): void {
    framework.timer.clear(this, this.onAdventrueRefreshCheck);
  }
  private onAdventrueRefreshCheck(): void {
    if (!hasPassed(this.tripEnd)) return;
    // Stopped before asking, or the request would be repeated every second until the answer comes.
    this.stopAdventrueRefreshTimer();
    PetAdventrue103.sendPetAdventrueUpdate(0);
  }

  // Robberies

  private static keyOf = ({ actorBase, grid }: PetRobItem): string => `${actorBase?.aid ?? 0}_${grid}`;
  /**
   * News of the same player and grid replaces the older record: player 7 on grid 2 has the key
   * 7_2. Without a player the key begins with 0.
   */
  updateRobItem(raid: PetRobItem): void {
    this.raids.set(PetAdventrueDataManager.keyOf(raid), raid);
    this.raidEnd = earlier(this.raidEnd, raid.time);
    AppConfig.petRobRedPoint1 = false;
  }
  deleteRobItemByKey(key: string): void {
    // An unknown key changes neither the earliest end nor the flag.
    if (!this.raids.delete(key)) return;
    this.raidEnd = earliest(this.raids.values());
    AppConfig.petRobRedPoint1 = false;
  }
  getRobItemList(): PetRobItem[] {
    return [...this.raids.values()];
  }
  get MinRobTime(): number {
    return this.raidEnd;
  }

  // What has happened

  addAdventrueLog(entry: PetAdventrueLog): void {
    this.tripLog.push(entry);
  }
  getAdventrueLogList(): readonly PetAdventrueLog[] {
    return this.tripLog;
  }
  addRobLog(entry: PetAdventrueRobLog): void {
    this.raidLog.push(entry);
  }
  getRobLogList(): readonly PetAdventrueRobLog[] {
    return this.raidLog;
  }
  /**
   * Replaces the whole record and keeps the caller's object, so the caller shouldn't change it
   * afterwards.
   */
  setEnterFubenVo(fight: { attack: number; lastTime: number }): void {
    this.fight = fight;
  }
  getEnterFubenVo() {
    return this.fight;
  }
  setResultVo(result: { name: string; win: number }): void {
    this.result = result;
  }
  getResultVo() {
    return this.result;
  }

  // What waits for the player

  getAdventrueRedPoint(grid: number): boolean {
    // Grids count from 0 and the table's rows from 1: grid 0 reads row 1. A grid without a row
    // never shows a dot.
    const queue = CFG_PetAdventrueQueue.getOrNull(grid + 1);
    if (!CFGFunction.canOpen(FuncId.Pet, false) || !queue) return false;
    if (queue.cond?.length && !ConditionStd.checkAllMet(queue.cond)) return false;
    const trip = this.trips.get(grid);
    // A taken grid is judged by its trip alone; pets and costs matter only for an empty one.
    if (trip) return hasPassed(trip.time);
    // The pet manager's method of this name returns all pets owned, while the one here returns
    // those that are away. The difference is the pets at home.
    const isFree = petDataManager.getDeployPetList().some((pet) => !this.isDeployPet(pet));
    return isFree && CFG_PetAdventrueMap.getList().some(({ consumes }) => canPay(consumes));
  }
  getRobRedPoint(): boolean {
    if (!CFGFunction.canOpen(FuncId.Pet, false)) return false;
    return [...this.raids.values()].some(({ time, state }) => state === 1 || hasPassed(time));
  }

  /**
   * Forgets everything held here and stops the loop, which would otherwise go on checking. The
   * flags in AppConfig are left as they are.
   */
  clear(): void {
    this.stopAdventrueRefreshTimer();
    this.trips.clear();
    this.raids.clear();
    this.travelling = [];
    this.tripEnd = this.raidEnd = this.robCount = 0;
    this.tripLog = [];
    this.raidLog = [];
    this.fight = { attack: 0, lastTime: 0 };
    this.result = { name: '', win: 0 };
  }
}

export const petAdventrueDataManager = PetAdventrueDataManager.instance;
