import type { Opening } from '../../../config/GameEvent';
import { Logger } from '../../../framework/log/Logger';
import { NpcButtons } from './NpcButtons';
import { NpcController } from './NpcController';
import { NpcType } from './NpcDefine';
import type { Cost } from './NpcFlagComponent';
import { type NpcStrategy, strategyOf } from './NpcStrategy';

/** Updates between two looks at whether the player is near. */
const PATIENCE = 20;

/**
 * Somebody or something that stands on the map for the player to use. Its kind decides its state, its controller shows it,
 * and its strategy knows what using it means.
 */
export abstract class Npc extends NpcButtons {
  openFuncId = -1;
  buildingName = '未命名的Npc';
  buildingType = NpcType.None;
  /** Row of its kind's table. */
  params = -1;
  /** Whether it takes notice of the player. */
  isInit = true;
  /** Called once it's gone. */
  onRemoved: (() => void) | null = null;

  strategy!: NpcStrategy;
  private _controller: NpcController | null = null;
  private _curFrameIndex = 0;
  private isReady = false;

  get controller(): NpcController | null {
    return this._controller;
  }

  protected override onLoad(): void {
    this.initNPCView();
  }
  initNPCView(): void {
    this.initUI();
    this.initController();
    this.initStrategy();
  }
  initController(): void {
    this._controller = new NpcController(this);
  }
  initStrategy(): void {
    this.strategy = strategyOf(this);
  }
  init(): void {
    if (this.isReady) Logger.trace('NPC已经初始化过了');
    this.isReady = true;
  }

  setParams(id: number): void {
    this.params = id;
    this.initFlag();
  }

  initFlag(): void {
    this.strategy.initFlag();
  }
  refreshFlag(paid: readonly Cost[] = []): void {
    this.strategy.refreshFlag(paid);
  }
  unlock(): void {
    this.strategy.unlockNpc();
  }
  active(): void {
    this.strategy.activeNpc();
    this.strategy.afterActive();
  }

  protected override update(dt: number): void {
    this.checkInit();
    this.strategy.update(dt);
    if (this._curFrameIndex++ % PATIENCE === 0) this.checkMainPlayer(dt);
  }

  /** In view again: it shows as much of itself as its state allows. */
  showSelfNode(): void {
    this.showBuildingName();
    this._controller?.refreshCurState();
  }

  /** No building asks for another one before it. */
  checkPreBuildingActive(): boolean {
    return this.buildingType === NpcType.Home;
  }

  onNpcFogActivePayment({ unlockFog, openingFog }: { unlockFog: number; openingFog: Opening | null }): void {
    if (openingFog?.id === this.params && !unlockFog) this.refreshFlag(openingFog.pay);
  }

  // What kinds add

  /** Its condition may have changed: it takes the state that it should have. */
  checkState(): void {
    Logger.trace('子类继承这个方法: checkState');
  }
  /** Shows what it offers while the player is near. Most kinds offer it from afar. */
  checkMainPlayer(_dt = 0): void {}
  playAni(_clip: string, _loop: boolean, _onDone?: () => void): void {}
  showHomeResourceNpcProgress(): void {}
  hideHomeResourceNpcProgress(): void {}
  onNpcHomeActivePayment(payment?: unknown): void {
    if (this._controller) Logger.log('onNpcHomeActivePayment--', payment);
  }
  updateProduce(_producer: unknown): void {}
  triggerStateEnter(): void {}
  triggerStateEnd(): void {}
  receiveProducePoolReward(_dt: number): void {}
  receiveProducePoolReward2(_dt: number): void {}

  override removeSelf(): void {
    super.removeSelf();
    this.onRemoved?.();
    this.onRemoved = null;
  }
  protected override onDestroy(): void {
    this._controller = null;
  }
}
