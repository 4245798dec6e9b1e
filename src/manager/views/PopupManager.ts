import { App } from '../../App';
import { CFG_HangUpBase } from '../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PopupFuncEx } from '../../config/newCfg/core/CFG_PopupFuncEx';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../config/newCfg/core/FuncId';
import { ViewId } from '../../config/ViewConst';
import { framework } from '../../framework/Framework';
import { neighbours } from '../../neighbours';
import { Store } from '../settings/Store';

const SECOND_MS = 1000;
/** Between two requests for what the hero gathers while the player is away. */
const HANG_UP_SECONDS = 60;
/** So much has to be gathered before its screen opens by itself. */
const HOUR = 3600;

/** The server keeps which notices the player has seen. */
const setShown = (id: number, isShown: boolean): void =>
  Store.setItemServer(Store.FUNCTION_OPEN_WINDOW_1 + id - 1, isShown ? 1 : 0);

/**
 * What opens by itself. After the player has entered the game: what the hero gathered meanwhile, and the offers of the
 * shop. Later: one notice after the other for each function that has become available, each once for a player. Notices and
 * offers wait while there is no connection: the player may be on his way to another server, or read why he was thrown out.
 */
export class PopupManager {
  private static shared: PopupManager | null = null;

  /** Changes after which another function may be available. */
  readonly popUpEvent = [CFG_PropId_Const.CREATURE_LEVEL, CFG_PropId_Const.EmblemLevel] as const;
  readonly popUpEventStr = [GameEvent.ACHIEVE_UPDATE, GameEvent.GAME_SETTING_FINISH] as const;

  private popupQueue: number[] = [];
  private showing = false;
  private currentId = 0;
  private closeCallbacks = new Map<number, () => void>();
  private seconds = 0;
  private hangUpOpen = false;
  /** The offers of a login come once: when the screen of the hero's gains is closed, and there is a connection. */
  private offers: 'none' | 'afterGains' | 'due' = 'none';
  private firstInit = true;

  static get instance(): PopupManager {
    PopupManager.shared ??= new PopupManager();
    return PopupManager.shared;
  }

  // Start and end

  /** Begins once for each login. On another server nothing opens by itself. */
  init(): void {
    console.log('PopupManager initialized');
    if (!this.firstInit) return;
    this.firstInit = false;
    const { EventManager } = App;
    EventManager.addEventListener(GameEvent.VIEW_CLOSE, this.viewClosed, this);
    EventManager.addEventListener(GameEvent.MY_ACMODEL_PROP, this.onProperty, this);
    for (const event of this.popUpEventStr) EventManager.addEventListener(event, this.checkAndQueuePopups, this);
    framework.timer.loop(SECOND_MS, this, this.everySecond);
    this.everySecond();
    this.offers = 'afterGains';
    this.openIdleView(true);
  }

  destroy(keepInit = false): void {
    App.EventManager.targetOff(this);
    framework.timer.clear(this, this.everySecond);
    this.closeCallbacks.clear();
    this.seconds = 0;
    this.popupQueue = [];
    this.showing = false;
    this.offers = 'none';
    if (!keepInit) this.firstInit = true;
  }

  clear(): void {
    this.popupQueue = [];
    this.showing = false;
    this.currentId = 0;
    this.closeCallbacks.clear();
  }

  // Notices of new functions

  private onProperty(id: CFG_PropId_Const): void {
    if ((this.popUpEvent as readonly number[]).includes(id)) this.checkAndQueuePopups();
  }

  checkAndQueuePopups(): void {
    for (const row of CFG_PopupFuncEx.getList()) {
      if (!row.isPopUp()) continue;
      if (row.funcId === FuncId.Spark) neighbours.Spark104.requestData();
      if (!this.popupQueue.includes(row.id)) this.popupQueue.push(row.id);
    }
    this.popupQueue.sort((a, b) => a - b);
    if (!this.showing) this.showNext();
  }

  private showNext(): void {
    if (!App.Socket.isReady) return;
    const id = this.popupQueue.shift();
    if (!id) return;
    this.showing = true;
    this.currentId = id;
    setShown(id, true); // it counts as shown from now on
    const onFailed = (): void => this.putBack(id);
    App.ViewManager.show(ViewId.FUNCTION_OPEN_WINDOW_VIEW, { popupId: id }, { single: true, onFailed });
  }
  /** Its window can't be had at the moment: it's the first one again when the next check comes. */
  private putBack(id: number): void {
    if (!this.showing || id !== this.currentId) return; // the player has left meanwhile
    setShown(id, false);
    this.popupQueue.unshift(id);
    this.showing = false;
    this.currentId = 0;
  }

  private viewClosed(viewId: string): void {
    if (viewId === ViewId.FUNCTION_OPEN_WINDOW_VIEW) {
      const callback = this.closeCallbacks.get(this.currentId);
      this.closeCallbacks.delete(this.currentId);
      callback?.();
      this.showing = false;
      this.currentId = 0;
      this.showNext();
    } else if (viewId === ViewId.IDLE_VIEW) this.gainsClosed();
  }

  closeCurrentPopup(): void {
    if (this.currentId > 0) App.ViewManager.closeByUri(ViewId.FUNCTION_OPEN_WINDOW_VIEW);
  }

  /** Runs once, when the notice of that id is closed. */
  registerCloseCallback(id: number, callback: () => void): void {
    this.closeCallbacks.set(id, callback);
  }

  unregisterCloseCallback(id: number): void {
    this.closeCallbacks.delete(id);
  }

  getPopupQueue(): number[] {
    return [...this.popupQueue];
  }
  getCurrentPopupId(): number {
    return this.currentId;
  }
  getQueueLength(): number {
    return this.popupQueue.length;
  }
  isShowingPopup(): boolean {
    return this.showing;
  }

  // What the hero gathers while the player is away

  openIdleView(afterInit = false): void {
    const hero = App.acModel;
    if (!hero) return;
    const gathered = hero.getPropValueAsNumber(CFG_PropId_Const.hangUpFinishCount);
    if (gathered >= HOUR && !App.ViewManager.isOpened(ViewId.IDLE_VIEW) && CFGFunction.isOpen(FuncId.AbyssHangupReward))
      App.ViewManager.show(ViewId.IDLE_VIEW, undefined, { single: true, onFailed: () => this.gainsClosed() });
    else if (afterInit) this.gainsClosed();
  }

  private gainsClosed(): void {
    if (this.offers === 'afterGains') this.offers = 'due';
    this.openDueOffers();
  }
  private openDueOffers(): void {
    if (this.offers !== 'due' || !App.Socket.isReady) return;
    this.offers = 'none';
    if (neighbours.ShopMgr.hasFaceOffer()) App.ViewManager.show(ViewId.FACE_VIEW, undefined, { single: true });
  }

  private everySecond(): void {
    this.openDueOffers();
    if (!this.hangUpOpen) {
      const base = CFG_HangUpBase.getOrign();
      if (!base) return;
      this.hangUpOpen = CFGFunction.isOpen(base.sys_open_id);
      if (this.hangUpOpen) neighbours.Misc15.sendHangupData();
    }
    if (++this.seconds < HANG_UP_SECONDS) return;
    this.seconds = 0;
    if (this.hangUpOpen) neighbours.Misc15.sendHangupData();
  }
}
