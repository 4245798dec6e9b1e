import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import { ownNumber } from '../../../../manager/ownNumber';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import type { Npc } from '../../../unit/npc/Npc';
import { SPECIAL_NPC_ID } from '../../../unit/npc/NpcDefine';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { BagWorth } from './BagWorth';
import { AbyssSystemType } from './levels';

const { PT_DayAbyssTime } = gameProto.enum_def.PrivilegeType;

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** `isCut`: the player gave up. */
    [ViewId.ABYSS_FAIL_VIEW]: { readonly isDead: boolean; readonly isCut?: boolean };
    /** What the hero has gathered by himself. */
    [ViewId.SECRET_ATTACH_REWARD_VIEW]: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'>;
  }
}

/** How a run has ended. The server pays it when it hears that. */
export enum RunEnd {
  Won = 1,
  CutOff,
  Lost,
}

/**
 * A run through abyss or realm, one at a time. `enterFuben` begins it, and the server tells how it stands. `showResult` and
 * `tellLoss` open the windows that have it paid, and these leave with `leaveFuben`.
 */
export abstract class AbyssRun extends BagWorth {
  static readonly DOOR_NPC_ID = SPECIAL_NPC_ID.ABYSS;

  /** Abyss or realm. */
  runKind: AbyssSystemType = AbyssSystemType.ABYSS;
  /** Level of the run, 0 without one. */
  curChapterId = 0;
  isOver = false;
  isWin = false;
  /** The server has paid it. */
  isSettled = false;
  /** The player has been told that he has lost. */
  isEnd = false;
  /** A monster was hit. */
  isFirstHit = false;

  /** Wave, from 1; 0 before the first. */
  curRound = 0;
  /** It is cleared. */
  isRoundFinish = false;
  /** Its chest waits. */
  canGetAward = false;
  /** Its monsters that have come. */
  refreshMonCnt = 0;
  /** Of the realm, in the units of its steps. */
  progress = 0;
  curNode = 0;

  /** When the dungeon was made, in the server's seconds. */
  enterTick = 0;
  /** How long the run took, in seconds. */
  totalTime = 0;
  /** A bit for each chest. */
  boxFlag = 0;
  /** The chest in reach, -1 for none. */
  targetBoxIdx = -1;
  private isBoxOffered = false;
  /** What the hero has gathered by himself: kept until the game was entered. */
  hangData: ViewData[typeof ViewId.SECRET_ATTACH_REWARD_VIEW] | null = null;

  // From its beginning to its end

  /** The server takes the hero there. `rate`: how many times as much it brings, for as many times the day's time. */
  enterFuben(kind: AbyssSystemType, level: number, rate = 1): void {
    if (kind === AbyssSystemType.SECRET_REALM) MapManager.instance.clearFogOf(MAIN_TYPE.secretRealm);
    Abyss100.enterFuben(level, kind, rate);
    this.curChapterId = level;
  }
  /** The way out of its map. */
  get door(): Npc | null {
    const door = NpcManager.instance.getTaskNpc(AbyssRun.DOOR_NPC_ID);
    return door?.isValid ? door : null;
  }
  showResult(): void {
    if (this.isWin) App.ViewManager.show(ViewId.ABYSS_WIN_VIEW);
    else App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false });
  }
  /** Once: his time is over, or he has given up. */
  tellLoss(isCut = false): void {
    if (this.isEnd) return;
    this.isEnd = true;
    App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false, isCut });
  }
  leaveFuben(): void {
    Abyss100.leaveFuben();
    this.clear();
    App.EventManager.emitEvent(GameEvent.MainUI_Show_Node, ['skillCom']);
  }
  /** It is over for this client. */
  clear(): void {
    this.isOver = this.isWin = this.isSettled = this.isEnd = this.isFirstHit = false;
    this.isRoundFinish = this.canGetAward = false;
    this.curChapterId = this.curRound = this.refreshMonCnt = this.progress = this.curNode = 0;
    this.curBoxIdx = -1;
    this.hangData = null;
    this.clearWeapons();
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

  // Time

  /** Of today, in seconds. */
  fubenUseTime(kind: AbyssSystemType): number {
    return ownNumber(CFG_AbyssBase.getConstants().time_prop[kind - 1] ?? 0);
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
}
