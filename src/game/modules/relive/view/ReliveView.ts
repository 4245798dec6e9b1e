/*
 * Lets a dead hero choose between reviving at a point, reviving on the spot and leaving, as far as
 * the scene offers it. Loading sets the buttons and the deadline; start fills in prices and
 * limits, lays out the offers and begins a count every second. The buttons only send requests, and
 * the page stays open until the count finds him alive or the time gone, or a press finds him
 * alive. Limits, price and state of death are read from the hero's properties anew each time.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_DeadViewFunc, CFG_GlobalTable, CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import type { Label } from '../../../../engine/components/Label';
import type { RichText } from '../../../../engine/components/RichText';
import type { Node } from '../../../../engine/node/Node';
import { escape } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { MapManager } from '../../../map/MapManager';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';

/** What a scene offers to the fallen, by the numbers of its table. */
enum Offer {
  InPlace = 2,
  Leave = 4,
  OnlyWait = 5,
}
const AGAIN_SECONDS = 0.5;
/** Of the countdown, where there is nothing to do but wait. */
const WAITING_SIZE = 28;

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.RELIVE_VIEW]: Death;
  }
}
interface Death {
  readonly killerName: string;
  /** Seconds until the server brings him back by itself. */
  readonly autoReliveTime: number;
}

/**
 * Missing, empty or non-numeric text gives the fallback, while "0" counts as a real limit of 0.
 */
function limit(key: string, otherwise: number): number {
  const text = CFGGlobalDefine.getByKey(key);
  return text && Number.isFinite(Number(text)) ? Number(text) : otherwise;
}

/** Asks the fallen hero how he comes back. The server decides, and closes it. */
export class ReliveView extends BaseView<Death> {
  safeNode!: Node;
  situNode!: Node;
  quitNode!: Node;
  btnRelive1!: UIButton;
  btnRelive2!: UIButton;
  price!: AssetComp;
  btnQuit!: UIButton;
  lbAutoReliveTime!: Label;
  freeTimesLabel!: RichText;
  lbKillerName!: RichText;
  tips!: Label;
  shortcuts!: VirtualViewList<CFG_DeadViewFunc>;
  heroCom!: HeroCom;

  /**
   * In server time. Each count subtracts the clock from it, so a late tick doesn't make the
   * countdown drift.
   */
  private deadline = 0;
  private hasLeft = false;

  protected override onLoad(): void {
    const { killerName, autoReliveTime } = this.viewData;
    this.btnRelive1.setOnClick(this.reliveAtPoint, this);
    this.btnRelive2.setOnClick(this.reliveInPlace, this);
    this.btnQuit.setOnClick(this.leave, this);
    this.tips.string = App.getLanCustom('relive_tips1');
    this.lbKillerName.string = App.getLanCustom('relive_tips2', [escape(killerName)]);
    this.deadline = App.TimeManager.serverTime + autoReliveTime;
  }

  protected override start(): void {
    const { hero } = this;
    if (!hero) return;
    // Never below zero: with 3 free revivals a day and 5 used, the label says 0.
    const free = Math.max(0, limit('free_relive_times', 0) - hero.getPropValueAsNumber(Prop.DayFreeReliveTimes));
    this.price.setData(this.cost);
    this.freeTimesLabel.string = App.getLanCustom('relive_tips3', [free]);
    this.btnRelive2.setGrayEffect(this.isUsedUp);
    this.heroCom.loadHeroActrualy(hero, false, UnitAnim.dead, false);
    this.showOffers();
    this.schedule(this.count, 1);
    this.count(); // he may live again by now
  }

  private showOffers(): void {
    const scene = CFG_Scene.getOrNull(MapManager.curMap?.sceneId ?? 0);
    const offers: readonly number[] = scene?.relive_type ?? [Offer.InPlace];
    const leaves = offers.includes(Offer.Leave);
    // An offer to leave outranks mere waiting when a scene lists both.
    const waits = !leaves && offers.includes(Offer.OnlyWait);
    this.situNode.active = offers.includes(Offer.InPlace);
    this.quitNode.active = leaves;
    this.safeNode.active = !leaves;
    // Without the offer on the spot, the remaining choice moves to the middle between the two
    // places: -150 and 150 give 0. Both nodes may share it, as only one of them is active.
    if (!this.situNode.active) this.safeNode.x = this.quitNode.x = (this.safeNode.x + this.situNode.x) / 2;
    this.btnRelive1.node.active = !waits;
    if (waits) {
      this.lbAutoReliveTime.size = WAITING_SIZE;
      this.lbAutoReliveTime.node.y = this.safeNode.y;
    }
    // Only an explicit 0 hides the suggestions; a scene without a row shows them.
    const isHelped = scene?.show_strong !== 0;
    this.tips.node.active = this.shortcuts.node.active = isHelped;
    if (isHelped) this.shortcuts.ShowData(CFG_DeadViewFunc.getList().toSorted((a, b) => a.sort - b.sort));
  }

  private get hero(): ActorPropertyModel | null {
    return App.acModel;
  }
  private get isDead(): boolean {
    return !!this.hero?.getBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateDeath);
  }
  /** How often he has paid in this scene. */
  private get paid(): number {
    return this.hero?.getPropValueAsNumber(Prop.CurSceneCostReliveTimes) ?? 0;
  }
  /**
   * Without a configured maximum the limit is infinite, so he is never used up.
   */
  private get isUsedUp(): boolean {
    return this.paid >= limit('free_relive_max', Infinity);
  }
  /** Each time costs more, up to the last price. */
  private get cost() {
    // With three prices the first payment takes entry 0, and from the third on it stays at entry
    // 2. The list must not be empty.
    const prices = CFG_GlobalTable.getConstants().relive_consumes;
    return prices[Math.min(this.paid, prices.length - 1)]!;
  }

  /**
   * Runs once directly from start as well, so the label doesn't wait a second for its first text.
   * Rounding up shows 1 while any fraction of the last second is left.
   */
  private readonly count = (): void => {
    const left = this.deadline - App.TimeManager.serverTime;
    if (left <= 0 || !this.isDead) return this.close();
    this.lbAutoReliveTime.string = App.getLanCustom('relive_tips4', [Math.ceil(left)]);
  };

  private reliveAtPoint(): void {
    if (this.isDead) Property2.sendRelive2(ReliveType.AtPoint);
    else this.close();
  }

  private reliveInPlace(): void {
    const relive = (): void => Property2.sendRelive2(ReliveType.InPlace);
    // The limit on paid revivals is checked first and blocks even a free one.
    if (this.isUsedUp) return App.showTip('今日原地复活次数已达上限');
    if (!this.isDead) return this.close();
    const used = this.hero!.getPropValueAsNumber(Prop.DayFreeReliveTimes);
    // Free revivals are spent before anything is paid. After them the request is handed on as the
    // callback of the price check.
    if (used < limit('free_relive_times', 0)) return relive();
    GlobalFunc.isEnough(this.cost, TIPS_TYPE.default, relive, this);
  }

  private leave(): void {
    // A press within half a second of the last one is ignored. Afterwards he may ask again, as the
    // page is still open if nothing came of the first request.
    if (this.hasLeft || !MapManager.curMap?.rules.fallenMayLeave) return;
    this.hasLeft = true;
    this.scheduleOnce(() => {
      this.hasLeft = false;
    }, AGAIN_SECONDS);
    Property2.sendRelive2(ReliveType.OnLeave);
  }
}
