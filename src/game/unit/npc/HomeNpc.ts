// The game doesn't use this: its heroes have no home.

import { App } from '../../../App';
import { CFG_NpcBuilding_Int } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../config/ViewConst';
import type { Node } from '../../../engine/node/Node';
import { framework } from '../../../framework/Framework';
import { Npc } from './Npc';
import { NpcHomeEnum, NpcStatus, NpcType } from './NpcDefine';
import { NpcManager } from './NpcManager';
import { show } from './NpcParts';

/** What the buildings of a home want to know. Whoever places them on a map answers. */
export const home = {
  storeLevel: 0,
  producerOf: (_building: number): unknown => null,
  isDungeonWaiting: () => false,
};

const CHECK_DELAY = 1000;

declare module '../../../config/ViewConst' {
  interface ViewData {
    /** Row of the building. */
    [ViewId.HOME_RESOURCE_VIEW]: number;
  }
}

/** A building of the player's home. It can be built once its function is open. */
abstract class HomeNpc extends Npc {
  override buildingType = NpcType.Home;

  protected override onLoad(): void {
    this.checkState();
    this.initFlag();
    this.listen(GameEvent.NPC_HOME_ACTIVE_PAYMENT, this.onNpcHomeActivePayment);
  }

  protected get needLevel(): number {
    return CFG_NpcBuilding_Int.getOrNull(this.buildingId)?.openCondition ?? 0;
  }
  protected get isOpen(): boolean {
    return CFGFunction.canOpen(this.openFuncId, false);
  }

  /** Over a closed building stands the level that opens it. */
  protected showNeedLevel(text = this.needLevel ? String(this.needLevel) : ''): void {
    this.isShowDisableNum = this.needLevel > 0;
    show(this.nodeHomeDisabled, this.isShowDisableNum);
    if (this.nodeUnLockLevel?.isValid) this.nodeUnLockLevel.string = text;
  }

  override checkState(): void {
    const { controller } = this;
    if (!controller) return;
    if (!this.checkPreBuildingActive() || !this.isOpen) controller.changeToDisabled();
    else if (NpcManager.instance.isActiveHomeNpc(this.buildingId)) controller.changeToActive();
    else controller.changeToReady();
  }
}

/** The temple: equipment. */
export class EquipmentNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.Equipment;
  override buildingName = '神殿';
  override openFuncId = 10010;
  redDot: Node | null = null;

  protected override onLoad(): void {
    this.checkRedPoint();
    this.listen(GameEvent.EQUIP_VERIFY_SUCCESS, this.checkRedPoint);
    this.listen(GameEvent.EQUIP_WEAR_SUCCESS, this.checkRedPoint);
    this.listen(GameEvent.EQUIP_UPDATE_SUCCESS, this.checkRedPoint);
  }
  override checkState(): void {
    this.showNeedLevel();
    super.checkState();
  }
  override active(): void {
    App.ViewManager.show(ViewId.EQUIPMENT_VIEW);
  }
  /** Several changes come at once. */
  checkRedPoint(): void {
    framework.timer.once(CHECK_DELAY, this, this.delayCheckRed);
  }
  delayCheckRed(): void {}
  override triggerStateEnd(): void {
    show(this.redDot, false);
  }
  protected override onDestroy(): void {
    framework.timer.clear(this, this.delayCheckRed);
  }
}

/** It makes something that the player fetches now and then. */
abstract class ProducingNpc extends HomeNpc {
  abstract readonly producerType: number;
  protected abstract readonly reward: number;

  protected override onLoad(): void {
    const icon = this.spRewardIcon;
    icon?.setSpriteFrame(`image/item/${this.reward}`, '', () => show(icon.node.parent));
  }
  override checkState(): void {
    this.showNeedLevel();
    super.checkState();
    if (this.controller?.state === NpcStatus.Active) this.updateProduce(home.producerOf(this.buildingId));
  }
  override active(): void {
    App.ViewManager.show(ViewId.HOME_RESOURCE_VIEW, this.buildingId);
  }
  override showHomeResourceNpcProgress(): void {
    show(this.activeState?.getChildByName('bg'));
  }
  override hideHomeResourceNpcProgress(): void {
    show(this.activeState?.getChildByName('bg'), false);
  }
  override receiveProducePoolReward(dt: number): void {
    this.receiveProducePoolReward2(dt);
  }
}

export class HomeMintShopNpc extends ProducingNpc {
  override buildingId = NpcHomeEnum.MintShop;
  override buildingName = '铸币坊';
  override openFuncId = 10019;
  readonly producerType = 3;
  protected readonly reward = 1;
}

export class HomePsychicPulseNpc extends ProducingNpc {
  override buildingId = NpcHomeEnum.PsychicPulse;
  override buildingName = '灵脉';
  override openFuncId = 10020;
  readonly producerType = 2;
  protected readonly reward = 6;
}

const STORES = NpcHomeEnum.StoreHouse - 1;

/** One of the warehouses. Each stands for a level of the player's store, and can be built after the one before it. */
export class HomeStorageNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.StoreHouse;
  override buildingName = '仓库';
  override openFuncId = 10022;
  private _lastCheckLevel = 0;

  protected override onLoad(): void {
    this.setBuildingName(this.buildingName);
    this.listen(GameEvent.MainUI_Update, this.onMainUIUpdateHanler);
  }
  override setParams(level: number): void {
    this.params = level;
    this.buildingId = STORES + level;
    this.checkState();
    this.initFlag();
  }
  override checkState(): void {
    const { controller, params } = this;
    if (!controller || params < 0) return;
    this.showNeedLevel();
    this._lastCheckLevel = App.UserController.userInfo.level;
    const missing = this.isOpen && this.checkPreBuildingActive() ? params - home.storeLevel : Infinity;
    if (missing <= 0) controller.changeToActive();
    else if (missing === 1) controller.changeToReady();
    else controller.changeToDisabled();
  }
  override onNpcHomeActivePayment(payment?: unknown): void {
    super.onNpcHomeActivePayment(payment);
    this.checkState();
  }
  onMainUIUpdateHanler(): void {
    if (App.UserController.userInfo.level > this._lastCheckLevel) this.checkState();
  }
}

/** Asks for the village to be built up again. */
export class RebuildNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.Rebuild;
  override buildingName = '重建NPC';

  protected override onLoad(): void {
    this.openFuncId = CFG_NpcBuilding_Int.getOrNull(this.buildingId)?.functionId ?? -1;
  }
  override checkState(): void {}
  override active(): void {
    App.EventManager.emitEvent(GameEvent.UNLOCK_VILLAGE);
  }
}

/** The statue: new heroes. */
export class RecruitNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.Recruit;
  override buildingName = '神像';
  override openFuncId = 10012;

  protected override onLoad(): void {
    this.listen(GameEvent.UPDATE_PUB_REDPOINT, this.setActiveIcon);
  }
  override active(): void {
    App.ViewManager.show(ViewId.PUB_VIEW, undefined, { single: true });
  }
}

export class DailyDupNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.DailyDup;
  override buildingName = '日常副本';
  override openFuncId = 10013;

  protected override onLoad(): void {
    this.checkNpcRedPointHandler();
    this.listen(GameEvent.DAILY_DUP_NPC_RED_POINT, this.checkNpcRedPointHandler);
  }
  override checkState(): void {
    this.showNeedLevel(String(this.needLevel));
    super.checkState();
  }
  override active(): void {
    App.EventManager.emitEvent(GameEvent.OPEN_DAILY_DUP_VIEW);
    this.checkNpcRedPointHandler();
  }
  override onNpcHomeActivePayment(payment?: { readonly active: boolean }): void {
    super.onNpcHomeActivePayment(payment);
    if (payment?.active === true) this.setActiveIcon(true);
  }
  checkNpcRedPointHandler(): void {
    this.setActiveIcon(home.isDungeonWaiting());
  }
}

export class WorldDupNpc extends HomeNpc {
  override buildingId = NpcHomeEnum.Refine;
  override buildingName = '世界秘境';
  override openFuncId = 10013;
  readonly dupId = 2001001;

  override active(): void {
    App.EventManager.emitEvent(GameEvent.ENTER_DAILY_DUP, this.dupId);
  }
}
