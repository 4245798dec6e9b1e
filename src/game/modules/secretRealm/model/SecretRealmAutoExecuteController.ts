import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Function } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { framework } from '../../../../framework/Framework';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { request } from '../../../net/protocol/request';
import { AbyssSystemType, BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { closeResult, RealmPlay } from './RealmPlay';

const { SECRET_REALM } = AbyssSystemType;
const { AbyssWonderland } = gameProto.AbyssFbType;
const { enBag_Weapon, enBag_Defence, enBag_Relic, enBag_Other } = gameProto.enum_def.BagType;
const LOOT_BAGS = [enBag_Weapon, enBag_Defence, enBag_Relic, enBag_Other];

/** Several decisions a second are as good as one a frame. */
const TICK_MS = 100;
/** Between two runs the player sees where he is. */
const PAUSE_MS = 2000;
/** So long he may be elsewhere before that counts as somebody's wish. */
const ELSEWHERE_MS = 500;
/** How often the entrance may stay closed. */
const MOST_REFUSALS = 3;
/** He asks again to be let out. */
const LEAVE_AGAIN_MS = 5000;

const bags = BoxBagMgr.instance;
const now = (): number => framework.timer.currTimer;
export const isInRealm = (): boolean => MapManager.curMap?.sceneType === MAIN_TYPE.secretRealm;
export const isAnyBagFull = (): boolean => LOOT_BAGS.some((bag) => neighbours.BagManager.isFull(bag));

/** What the player has chosen. */
export interface Hosting {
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

  /** Why the last one has stopped: '' if the player wished it, null if he has left the game since. */
  stopped: Markup | null = null;
  private chosen: Hosting | null = null;
  /** The run that he is in. */
  private play: RealmPlay | null = null;
  private phase: 'between' | 'entering' | 'inside' | 'leaving' = 'between';
  /** Of the phase, or of his being elsewhere. */
  private since = 0;
  private refusals = 0;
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
    this.used = bags.fubenUseTime(SECRET_REALM);
    this.phase = 'between';
    this.refusals = this.since = 0;
    App.EventManager.addEventListener(GameEvent.RECONNECT_START, this.lose, this);
    App.EventManager.addEventListener(GameEvent.APP_RESUME, this.tellOfRest, this);
    framework.timer.loop(TICK_MS, this, this.tick);
    this.checkShowAttachComp();
    Abyss100.sendAbyssStartHang(level, rate);
  }

  stopAutoExecute(): void {
    if (!this.isRunning) return;
    this.clear();
    this.stopped = '';
    this.checkShowAttachComp();
    Abyss100.sendAbyssStopHang();
  }
  /** The player has left the game. */
  clear(): void {
    this.chosen = this.stopped = null;
    App.EventManager.targetOff(this);
    framework.timer.clearAll(this);
    this.endRun();
  }
  private endRun(): void {
    this.play?.destroy();
    this.play = null;
  }
  private tellOfRest(): void {
    App.showTip('游戏在后台时，自动托管会暂停');
  }
  private lose(): void {
    this.stopFor(markup`连接中断，自动托管已停止。`);
  }
  private stopFor(reason: Markup): void {
    this.stopAutoExecute();
    this.stopped = reason;
    App.showTip(reason);
  }

  /** The button that begins or ends it stands in the realm, for floors that he has passed quickly. */
  checkShowAttachComp(): void {
    const canBegin =
      isInRealm() &&
      ConditionStd.checkAllMet(CFG_Function.getOrNull(FuncId.MonthlyCard)?.conditons) &&
      bags.isQuickPass(SECRET_REALM, bags.curChapterId);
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
    this.refusals = this.since = 0;
    if (this.play.tick()) this.leave();
  }
  private leave(): void {
    this.endRun();
    this.phase = 'leaving';
    this.since = now();
    closeResult();
    bags.leaveFuben();
  }

  private wait(): void {
    if (this.phase === 'leaving') {
      this.phase = 'between';
      this.since = 0;
    }
    this.since ||= now();
    const waited = now() - this.since;
    if (this.phase === 'inside') {
      if (waited > ELSEWHERE_MS) this.stopFor(markup`已离开秘境，自动托管已停止。`);
      return;
    }
    if (this.phase === 'entering' || waited < PAUSE_MS || this.shouldStop()) return;
    const { ViewManager } = App;
    if (ViewManager.isOpened(ViewId.SECRET_REALM_VIEW)) void this.enter();
    else if (!ViewManager.isOpening) ViewManager.show(ViewId.SECRET_REALM_VIEW, [this.chosen!.level - 1]);
  }

  private async enter(): Promise<void> {
    const { level, rate } = this.chosen!;
    const { chosen } = this;
    this.phase = 'entering';
    MapManager.instance.clearFogOf(MAIN_TYPE.secretRealm);
    const answer = await request(() => Abyss100.enterFuben(level, AbyssWonderland, rate), 's_abyss_fuben_status_7');
    if (chosen !== this.chosen) return;
    this.phase = answer ? 'inside' : 'between';
    this.since = 0;
    if (answer) bags.curChapterId = level;
    else if (++this.refusals >= MOST_REFUSALS) this.stopFor(markup`秘境暂时进不去，自动托管已停止。`);
  }

  /** Between two runs only: what he has begun he brings to its end. */
  private shouldStop(): boolean {
    const used = bags.fubenUseTime(SECRET_REALM);
    if (used < this.used && this.limit) this.limit = Math.max(1, this.limit - this.used);
    this.used = used;
    if (this.limit > 0 && used >= this.limit) this.stopFor(markup`设定的托管疲劳时间已到。`);
    else if (this.chosen!.bagMaxStop && isAnyBagFull()) this.stopFor(markup`背包已满，停止自动托管。`);
    else if (bags.fubenLeftTime(SECRET_REALM) <= 0) this.stopFor(markup`今日通关时间不足`);
    if (!this.isRunning) bags.openTriggerFuben(); // what he has found on the way
    return !this.isRunning;
  }
}
