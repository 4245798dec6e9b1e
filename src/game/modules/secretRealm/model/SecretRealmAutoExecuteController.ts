import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { ViewId } from '../../../../config/ViewConst';
import { framework } from '../../../../framework/Framework';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { AbyssSystemType } from '../../boxBag/model/levels';
import { closeResult, RealmPlay } from './RealmPlay';

const { SECRET_REALM } = AbyssSystemType;
const { enBag_Weapon, enBag_Defence, enBag_Relic, enBag_Other } = gameProto.enum_def.BagType;
const LOOT_BAGS = [enBag_Weapon, enBag_Defence, enBag_Relic, enBag_Other];

/** Several decisions a second are as good as one a frame. */
const TICK_MS = 100;
/** Between two runs the player sees where he is. */
const PAUSE_MS = 2000;
/** So long he may be elsewhere before that counts as somebody's wish. */
const ELSEWHERE_MS = 500;
/** He asks again to be let out. */
const LEAVE_AGAIN_MS = 5000;

const run = BoxBagMgr.instance;
const now = (): number => framework.timer.currTimer;
export const isInRealm = (): boolean => MapManager.curMap?.sceneType === MAIN_TYPE.secretRealm;
export const isAnyBagFull = (): boolean => LOOT_BAGS.some((bag) => neighbours.BagManager.isFull(bag));

/** What the player has chosen. */
interface Hosting {
  readonly level: number;
  readonly bagMaxStop: boolean;
  /** How much of the day's time may be used by then, in seconds; 0 for all of it. */
  readonly useTimeToLimit: number;
  readonly rate: number;
}

/** Hosted play: the hero goes through the secret realm run after run, until one of the player's rules ends it. */
export class SecretRealmAutoExecuteController {
  private static made: SecretRealmAutoExecuteController | null = null;
  static get instance(): SecretRealmAutoExecuteController {
    SecretRealmAutoExecuteController.made ??= new SecretRealmAutoExecuteController();
    return SecretRealmAutoExecuteController.made;
  }

  private chosen: Hosting | null = null;
  /** The run that he is in. */
  private play: RealmPlay | null = null;
  private phase: 'between' | 'entering' | 'inside' | 'leaving' = 'between';
  /** Of the phase, or of his being elsewhere. */
  private since = 0;
  /** The day's time at the last look. At midnight it begins anew. */
  private used = 0;
  private limit = 0;

  get isRunning(): boolean {
    return !!this.chosen;
  }

  // Start and end

  startAutoExecute(level: number, bagMaxStop: boolean, useTimeToLimit: number, rate: number): void {
    if (this.isRunning) return;
    this.chosen = { level, bagMaxStop, useTimeToLimit, rate };
    this.limit = useTimeToLimit;
    this.used = run.fubenUseTime(SECRET_REALM);
    this.phase = 'between';
    this.since = 0;
    App.EventManager.addEventListener(GameEvent.RECONNECT_START, this.stopAutoExecute, this);
    framework.timer.loop(TICK_MS, this, this.tick);
    this.checkShowAttachComp();
    this.tick();
    Abyss100.sendAbyssStartHang(level, rate);
  }

  stopAutoExecute(): void {
    if (!this.isRunning) return;
    this.clear();
    this.checkShowAttachComp();
    Abyss100.sendAbyssStopHang();
  }
  /** The player has left the game. */
  clear(): void {
    this.endRun();
    this.chosen = null;
    App.EventManager.targetOff(this);
    framework.timer.clearAll(this);
  }
  private endRun(): void {
    this.play?.destroy();
    this.play = null;
  }

  /** The button that begins or ends it stands in the realm, for floors that he has passed quickly. */
  checkShowAttachComp(): void {
    const canBegin =
      isInRealm() && CFGFunction.isOpen(FuncId.MonthlyCard) && run.isQuickPass(SECRET_REALM, run.curChapterId);
    App.EventManager.emitEvent(GameEvent.ABYSS_AUTOREXECUTE_STATUS_CHANGE, this.isRunning || canBegin);
  }

  // Run after run

  private tick(): void {
    if (MapManager.isMapLoading() || !MapManager.curMap?.mainPlayer) return;
    if (isInRealm()) this.playOn();
    else this.wait();
  }

  private playOn(): void {
    if (this.phase === 'entering') return; // he hears in a moment which run it is
    if (this.phase === 'leaving') {
      if (now() - this.since > LEAVE_AGAIN_MS) this.leave();
      return;
    }
    if (!this.play) App.ViewManager.closeByUri(ViewId.SECRET_REALM_VIEW);
    this.play ??= new RealmPlay();
    this.phase = 'inside';
    this.since = 0;
    if (this.play.tick()) this.leave();
  }
  private leave(): void {
    this.endRun();
    this.phase = 'leaving';
    this.since = now();
    closeResult();
    run.leaveFuben();
  }

  private wait(): void {
    if (this.phase === 'leaving') {
      if (this.shouldStop()) return;
      this.phase = 'between';
      this.since = 0;
    }
    this.since ||= now();
    const waited = now() - this.since;
    if (this.phase === 'inside') {
      if (waited > ELSEWHERE_MS) this.stopAutoExecute();
      return;
    }
    if (this.phase === 'entering') return;
    const { ViewManager } = App;
    if (ViewManager.isOpened(ViewId.SECRET_REALM_VIEW)) this.enter();
    else if (waited >= PAUSE_MS && !ViewManager.isOpening)
      ViewManager.show(ViewId.SECRET_REALM_VIEW, [this.chosen!.level - 1]);
  }

  private enter(): void {
    const { level, rate } = this.chosen!;
    this.phase = 'entering';
    run.enterFuben(SECRET_REALM, level, rate);
    App.EventManager.addEventListener(GameEvent.ABYSS_FUBEN_STATUS, this.begin, this);
  }
  private begin(): void {
    App.EventManager.removeEventListener(GameEvent.ABYSS_FUBEN_STATUS, this.begin, this);
    this.phase = 'inside';
    this.since = 0;
  }

  /** Between two runs only: what he has begun he brings to its end. */
  private shouldStop(): boolean {
    const used = run.fubenUseTime(SECRET_REALM);
    if (used < this.used && this.limit) this.limit = Math.max(1, this.limit - this.used);
    this.used = used;
    const isOver = this.limit > 0 && used >= this.limit;
    if (!isOver && !(this.chosen!.bagMaxStop && isAnyBagFull())) return false;
    App.showTip(isOver ? '设定的托管疲劳时间已到。' : '背包已满，停止自动托管。');
    this.stopAutoExecute();
    return true;
  }
}
