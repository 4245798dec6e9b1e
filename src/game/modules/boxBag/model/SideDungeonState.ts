import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { AbyssRun } from './AbyssRun';
import type { TriggerFubenData, TriggerFubenSyncData } from './sideDungeons';

/** One that ends within so many milliseconds can't be entered any more. */
const LAST_MOMENT = 1000;
/** Of the window that ends a fight. */
const MATERIAL_PAGE = 5;

/** By their kind. All that bring materials share one. */
const ENTRANCES = [
  null,
  ViewId.ABYSS_BOSS_FUBEN_VIEW,
  ViewId.ABYSS_TREASURE_FUBEN_VIEW,
  ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
  ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
  ViewId.ABYSS_MATERIAL_FUBEN_VIEW,
] as const;

/** Dungeons that open by chance during runs: the one that is open to the player, and the one that he is in. */
export abstract class SideDungeonState extends AbyssRun {
  private triggerFubenData: TriggerFubenData | null = null;
  private triggerFubenSyncData: TriggerFubenSyncData | null = null;
  /** Blessings to choose from before the fight. */
  private triggerWeaponList: readonly number[] = [];
  /** Waves of a dungeon for materials. */
  triggerPassCount = 0;
  /** The floor for which a potion opens one, 0 without a choice. */
  private selectAbyssLV = 0;

  // Open to him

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
  getTriggerAbyssLv(): number {
    return this.triggerFubenData?.abyss ?? 1;
  }
  triggerFubenIsOpen(): boolean {
    const { id = 0, time = 0 } = this.triggerFubenData ?? {};
    return id > 0 && App.TimeManager.getLeftTimeBySerEnd(time) > LAST_MOMENT;
  }
  openTriggerFuben(): void {
    const view = ENTRANCES[this.getTriggerFubenId()];
    if (view && this.triggerFubenIsOpen()) App.ViewManager.show(view);
  }
  setTriggerSuit(suit: number): void {
    if (this.triggerFubenData) this.triggerFubenData = { ...this.triggerFubenData, suit };
  }
  setTriggerRolledRate(rate: number): void {
    if (!this.triggerFubenData) return;
    this.triggerFubenData = { ...this.triggerFubenData, rate };
    App.EventManager.emitEvent(GameEvent.ABYSS_TRIGGER_RATE_UPDATE, rate);
  }

  // He is in it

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
  setTriggerWeaponList(list: readonly number[]): void {
    this.triggerWeaponList = list;
  }
  getTriggerWeaponList(): readonly number[] {
    return this.triggerWeaponList;
  }
  /** That was the end of a dungeon for materials. */
  setTriggerPassCount(passCount: number): void {
    this.triggerPassCount = passCount;
    const result = { isWin: true, viewIndex: MATERIAL_PAGE, passCount, isMaterialFuben: true } as const;
    App.ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, result);
    App.EventManager.emitEvent(GameEvent.ABYSS_MATERIAL_FUBEN_SETTLE);
  }

  // Potions

  setSelectAbyssLV(level: number): void {
    this.selectAbyssLV = level;
  }
  getSelectAbyssLV(): number {
    return this.selectAbyssLV || 1;
  }
  /** On the device: whether the player has seen the potions since he logged in. */
  getFubenAdsOpenedKey(): string {
    return `AbyssFubenAdsOpened_${App.acModel?.roleId ?? ''}`;
  }

  clearTriggerData(): void {
    this.triggerFubenData = this.triggerFubenSyncData = null;
    this.triggerWeaponList = [];
    this.triggerPassCount = this.selectAbyssLV = 0;
  }
}
