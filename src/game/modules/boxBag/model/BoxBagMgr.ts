import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssBase, CFG_AbyssLevel, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { SPECIAL_NPC_ID } from '../../../unit/npc/NpcDefine';
import { BagWorth } from './BagWorth';
import { BagType } from './grid';
import { AbyssTriggerFubenType as Kind, type TriggerFubenData, type TriggerFubenSyncData } from './sideDungeons';

const { PT_DayAbyssTime } = gameProto.enum_def.PrivilegeType;
const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;

/** The two kinds of runs. */
export enum AbyssSystemType {
  ABYSS = 1,
  SECRET_REALM,
}
export enum PassAward {
  First,
  Quick,
}

/** The advertisement that opens more cells of the bags for a day. */
export const ABYSS_AD = 9;
/** A side dungeon that ends within so many milliseconds can't be entered any more. */
const LAST_MOMENT = 1000;
const VIEWS = {
  [Kind.BOSS]: ViewId.ABYSS_BOSS_FUBEN_VIEW,
  [Kind.TREASURE]: ViewId.ABYSS_TREASURE_FUBEN_VIEW,
  [Kind.HORSE]: ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
  [Kind.PET]: ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
  [Kind.FUWEN]: ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
} as const;

/** Of the window that ends a fight. */
const MATERIAL_PAGE = 5;

const NO_RUN = {
  isOver: false,
  isWin: false,
  /** The server has paid it. */
  isSettled: false,
  /** The wave is cleared. */
  isRoundFinish: false,
  /** Its chest waits. */
  canGetAward: false,
  /** The player has been told that he has lost. */
  isEnd: false,
  /** A monster was hit. */
  isFirstHit: false,
  /** Level of the run, 0 without one. */
  curChapterId: 0,
  /** Wave, from 1; 0 before the first. */
  curRound: 0,
  /** Of the realm, in the units of its steps. */
  progress: 0,
  curNode: 0,
  /** Monsters of the wave that have come. */
  refreshMonCnt: 0,
};
type Run = typeof NO_RUN;

/** Where the player is in abyss or realm, what he carries there, and what he has cleared. One run at a time. */
export class BoxBagMgr extends BagWorth implements Run {
  private static made: BoxBagMgr | null = null;
  static get instance(): BoxBagMgr {
    return (BoxBagMgr.made ??= new BoxBagMgr());
  }

  static readonly DOOR_NPC_ID = SPECIAL_NPC_ID.ABYSS;

  isOver = false;
  isWin = false;
  isSettled = false;
  isRoundFinish = false;
  canGetAward = false;
  isEnd = false;
  isFirstHit = false;
  curChapterId = 0;
  curRound = 0;
  progress = 0;
  curNode = 0;
  refreshMonCnt = 0;
  /** Abyss or realm. */
  runKind = AbyssSystemType.ABYSS;
  /** When the dungeon was made, in the server's seconds. */
  enterTick = 0;
  /** How long the run took, in seconds. */
  totalTime = 0;
  /** A bit for each chest. */
  boxFlag = 0;
  /** The chest in reach, -1 for none. */
  targetBoxIdx = -1;
  /** What the hero has gathered by himself: kept until the game was entered. */
  hangData: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'> | null = null;
  private isBoxOffered = false;

  // Time, in seconds

  /** Of today. */
  fubenUseTime(kind: AbyssSystemType): number {
    return App.acModel?.getPropValueAsNumber(CFG_AbyssBase.getConstants().time_prop[kind - 1] ?? 0) ?? 0;
  }
  fubenLeftTime(kind: AbyssSystemType): number {
    if (!App.acModel) return 0;
    const more = Number(PrivilegeMgr.instance.getPrivilegeParamsByType(PT_DayAbyssTime) ?? 0);
    return Math.max(0, CFG_AbyssBase.getConstants().day_seconds + more - this.fubenUseTime(kind));
  }
  /** Milliseconds since the run began, -1 without one. */
  get useTimeInFuben(): number {
    return this.enterTick > 0 ? App.TimeManager.serverTimeMs - this.enterTick * 1000 : -1;
  }
  /** Milliseconds until the lamp is out. */
  get timeLeftInFuben(): number {
    return CFG_AbyssBase.getConstants().fuben_time * 1000 - this.useTimeInFuben;
  }
  /** The player is still to be told. The server speaks of a run once more when he leaves. */
  get isOutOfTime(): boolean {
    return this.timeLeftInFuben <= 0 && !this.isSettled;
  }

  // Chests

  isOpened(box: number): boolean {
    return this.boxFlag > 0 && Math.floor(this.boxFlag / 2 ** box) % 2 === 1;
  }
  setIsShowOpenBox(isShown: boolean): void {
    this.isBoxOffered = isShown;
    App.EventManager.emitEvent(GameEvent.ABYSS_BOX_SHOW_OPEN_BOX, isShown);
  }
  getIsShowOpenBox(): boolean {
    return this.isBoxOffered;
  }

  // The end

  leaveFuben(): void {
    Abyss100.leaveFuben();
    this.clear();
    App.EventManager.emitEvent(GameEvent.MainUI_Show_Node, ['skillCom']);
  }
  /** The run is over for this client. */
  clear(): void {
    Object.assign(this, NO_RUN);
    this.clearWeapons();
    this.curBoxIdx = -1;
    this.hangData = null;
  }
  /** Somebody else may log in: nothing of this player may be left. */
  forget(): void {
    this.clear();
    for (const bag of [BagType.TEMP, BagType.FIGHT, BagType.SAFE]) this.clearBagItems(bag);
    this.boxFlag = this.enterTick = this.totalTime = 0;
  }

  // What was cleared

  private recordOf(kind: AbyssSystemType, level: number) {
    return neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(ADT_AbyssRecord, level, kind);
  }
  /** In seconds, -1 if it never was cleared. */
  getShortestPassTime(kind: AbyssSystemType, level: number): number {
    return this.recordOf(kind, level)?.val ?? -1;
  }
  isGetAward(kind: AbyssSystemType, level: number, award: PassAward): boolean {
    return (((this.recordOf(kind, level)?.lv ?? 0) >> award) & 1) === 1;
  }
  isQuickPass(kind: AbyssSystemType, level: number): boolean {
    const row = levelRow(kind, level);
    const time = this.getShortestPassTime(kind, level);
    return !!row && time > 0 && (time <= row.quick_time || this.getShortestPassTime(kind, row.quick_level) > 0);
  }
  canGetPassAwardByType(kind: AbyssSystemType, level: number, award: PassAward): boolean {
    if (this.isGetAward(kind, level, award) || !levelRow(kind, level)) return false;
    return award === PassAward.Quick ? this.isQuickPass(kind, level) : this.getShortestPassTime(kind, level) > 0;
  }
  canGetPassAward(kind: AbyssSystemType, level: number): boolean {
    return [PassAward.First, PassAward.Quick].some((award) => this.canGetPassAwardByType(kind, level, award));
  }
  /** Pages count from 0, levels from 1. */
  checkRedPoint(page: number): boolean {
    return this.canGetPassAward(AbyssSystemType.ABYSS, page + 1);
  }
  checkRedPointSecretRealm(page: number): boolean {
    return this.canGetPassAward(AbyssSystemType.SECRET_REALM, page + 1);
  }

  // Side dungeons

  private triggerFubenData: TriggerFubenData | null = null;
  private triggerFubenSyncData: TriggerFubenSyncData | null = null;
  private triggerWeaponList: readonly number[] = [];
  private selectAbyssLV = 0;
  triggerPassCount = 0;

  setTriggerFubenData(data: TriggerFubenData): void {
    this.triggerFubenData = data;
    App.EventManager.emitEvent(GameEvent.ABYSS_TRIGGER_DATA_UPDATE);
  }
  getTriggerFubenData(): TriggerFubenData | null {
    return this.triggerFubenData;
  }
  hasTriggerFuben(): boolean {
    return this.getTriggerFubenId() > 0;
  }
  getTriggerFubenId(): number {
    return this.triggerFubenData?.id ?? 0;
  }
  private get isTriggerLeft(): boolean {
    const { time } = this.triggerFubenData ?? { time: 0 };
    return App.TimeManager.getLeftTimeBySerEnd(time) > LAST_MOMENT;
  }
  triggerFubenIsOpen(): boolean {
    return this.hasTriggerFuben() && this.isTriggerLeft;
  }
  getTriggerAbyssLv(): number {
    return this.triggerFubenData?.abyss ?? 1;
  }
  openTriggerFuben(): void {
    const view = VIEWS[this.getTriggerFubenId() as Kind] as (typeof VIEWS)[Kind] | undefined;
    if (view && this.isTriggerLeft) App.ViewManager.show(view);
  }

  setTriggerFubenSyncData(data: TriggerFubenSyncData): void {
    this.triggerFubenSyncData = data;
    App.EventManager.emitEvent(GameEvent.ABYSS_TRIGGER_DATA_UPDATE);
  }
  getTriggerFubenSyncData(): TriggerFubenSyncData | null {
    return this.triggerFubenSyncData;
  }
  getTriggerStep(): number {
    return this.triggerFubenSyncData?.step ?? 0;
  }
  setTriggerSuit(suit: number): void {
    if (this.triggerFubenData) this.triggerFubenData = { ...this.triggerFubenData, suit };
  }
  setTriggerRolledRate(rate: number): void {
    if (!this.triggerFubenData) return;
    this.triggerFubenData = { ...this.triggerFubenData, rate };
    App.EventManager.emitEvent(GameEvent.ABYSS_TRIGGER_RATE_UPDATE, rate);
  }
  /** Waves of a dungeon for materials. That was its end. */
  setTriggerPassCount(passCount: number): void {
    this.triggerPassCount = passCount;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, {
      ...{ isWin: true, viewIndex: MATERIAL_PAGE, passCount, isMaterialFuben: true },
    });
    App.EventManager.emitEvent(GameEvent.ABYSS_MATERIAL_FUBEN_SETTLE);
  }
  setTriggerWeaponList(list: readonly number[]): void {
    this.triggerWeaponList = list;
  }
  getTriggerWeaponList(): readonly number[] {
    return this.triggerWeaponList;
  }
  setSelectAbyssLV(level: number): void {
    this.selectAbyssLV = level;
  }
  getSelectAbyssLV(): number {
    return this.selectAbyssLV || 1;
  }
  clearTriggerData(): void {
    this.triggerFubenData = this.triggerFubenSyncData = null;
    this.triggerWeaponList = [];
    this.triggerPassCount = this.selectAbyssLV = 0;
  }

  /** On the device: whether the player has seen the potions since he logged in. */
  getFubenAdsOpenedKey(): string {
    return `AbyssFubenAdsOpened_${App.acModel?.roleId ?? ''}`;
  }
}

export const levelRow = (kind: AbyssSystemType, level: number): CFG_AbyssLevel | CFG_WonderlandLevel | null =>
  kind === AbyssSystemType.ABYSS ? CFG_AbyssLevel.getOrNull(level) : CFG_WonderlandLevel.getOrNull(level);
