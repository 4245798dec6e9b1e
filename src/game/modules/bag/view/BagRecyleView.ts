/*
 * Lets the player choose what to recycle, shows the yield and sends the request. BagCom draws the
 * bags, BagManager holds the selection, and a change of selection comes back as an event on which
 * showRewards computes the yield anew. On opening or on a change of tab, a bag with an entry in
 * BOOSTS gets its automatic selection after a short wait, while other bags only refresh the
 * rewards. After sending, settle sorts the bag once the answer has had time to arrive. Separately,
 * the view offers costumes and draws attention to the settings, with Store remembering what was
 * already shown.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_DressUp } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { Store } from '../../../../manager/settings/Store';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { showReward } from '../../commonComp/rewards/showReward';
import { BagManager } from '../model/BagManager';
import { recycleSelected } from '../model/recycleSelected';
import { AUTO_SKIN, offerSkin, ownsSkin } from '../model/skins';
import type { VoItemData } from '../model/VoItemData';
import type { BagCom } from './BagCom';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BAG_RECYLE]: readonly [tab?: number];
  }
}

const { BagType, PrivilegeType } = gameProto.enum_def;
const manager = BagManager.instance;

/** A title that makes recycling pay more. */
interface Boost {
  readonly skin: number;
  readonly privilege: gameProto.enum_def.PrivilegeType;
  /**
   * Used only for the amounts on display; the request itself carries bag types and series, not
   * this factor.
   */
  readonly factor: number;
  readonly name: Markup;
  readonly badge: string;
}
const BOOSTS: Readonly<Record<number, Boost>> = {
  [BagType.enBag_Defence]: {
    skin: 60,
    privilege: PrivilegeType.PT_EquipRecycleAdd,
    factor: 1.5,
    name: markup`防具回收+50%`,
    badge: '150%回收',
  },
  [BagType.enBag_Relic]: {
    skin: 61,
    privilege: PrivilegeType.PT_RecycleItemRateAdd,
    factor: 2,
    name: markup`遗物回收+100%`,
    badge: '200%回收',
  },
};

/** Whoever recycles so many pieces a day by hand is told that it also goes by itself. */
const MANY = 100;
const BUBBLE_SECONDS = 5;
/** The server has answered by then. */
const ANSWER_SECONDS = 0.5;
/** The grid shows its items first. */
const SELECT_FRAMES = 2;

/** Turns items into what they are worth. What the player's settings let go is selected already. */
export class BagRecyleView extends BaseView<readonly [tab?: number]> {
  bagCom!: BagCom;
  btn!: UIButton;
  getSv!: VirtualViewList<VoItemData>;
  /** The boost of the open tab. */
  privillege!: Node;
  addDesc!: Label;
  activeTxt!: Label;
  itemIcon!: ResSprite;
  btnItem!: UIButton;
  addNode!: Node;
  addRate!: Label;
  btnSet!: UIButton;
  TipsNode!: Node;
  tqNode!: Node;
  tqBtn!: UIButton;
  wjsNode!: Node;
  tweenNode!: Node;
  /**
   * Lets the bubble appear once for each opening of the view, whatever Store says about the day.
   */
  private canShowBubble = true;

  override showMask = true;
  override canClickBgClose = true;

  override fromLink([tab = 0]: readonly number[]): readonly [tab: number] {
    return [tab];
  }

  override addUIBindEvents(): void {
    this.getSv.SetCallbacks({ onItemUpdate: showReward });
    this.btn.setOnClick(this.recycle, this);
    this.btnSet.setOnClick(this.openSettings, this);
    this.btnItem.setOnClick(this.offerBoost, this);
    this.tqBtn.setOnClick(this.offerAutomatic, this);
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.BAG_TYPE_SELECT, this.onTab);
    this.listen(GameEvent.BAG_ITEM_SELECT, this.showRewards);
    this.listen(GameEvent.BAG_RECYLE_FILTER_UPDATE, () => this.select());
    this.listen(GameEvent.DRESSUP_DATA_CHANGE, this.showAutomatic);
    this.listenOwn([Prop.DailyRecycleEquipCount], this.showAutomatic);
    this.listenOwn([Prop.PrivilegeActiveFlag], () => {
      this.showBoost();
      this.showRewards();
    });
  }

  protected override start(): void {
    const [tab = 0] = this.viewData ?? [];
    this.bagCom.setSelectIndex(tab);
    // This comes before select and showBoost, because both depend on the bag type that setMode
    // gives to BagCom.
    this.bagCom.setMode(BagItemType.recyle);
    this.select();
    this.showBoost();
    this.showHint();
    this.showAutomatic();
  }

  protected override onDestroy(): void {
    // A selection still waiting for its frame would otherwise mark items in the shared manager
    // after the view has gone.
    framework.timer.clear(this, this.selectCheap);
    manager.clearSelect();
    for (const node of [this.TipsNode, this.tweenNode]) stopTweens(node);
  }

  // Selecting

  private onTab(): void {
    // BagCom has changed its bag type before it emits the event, so the boost is that of the new
    // tab. The old tab's items must be dropped first, or they would be recycled along with the new
    // ones.
    manager.clearSelect();
    this.select();
    this.showBoost();
  }

  private select(): void {
    if (this.boost) framework.timer.frameOnce(SELECT_FRAMES, this, this.selectCheap);
    else this.showRewards();
  }

  private selectCheap(): void {
    // The bag type is read when the wait is over, so after a quick change of tab the selection is
    // for the one that is open then.
    manager.autoChooseRecycleList(this.bagCom.getCurType());
    this.showRewards();
    // The grid is drawn again to show the new marks, and it keeps its scroll position.
    this.bagCom.onBagUpdate();
  }

  private showRewards(): void {
    const { boost } = this;
    // Without an active boost the factor is 1, which leaves the amounts as they are and hides the
    // badge.
    const factor = boost && isActive(boost) ? boost.factor : 1;
    this.addNode.active = factor > 1;
    this.addRate.string = boost?.badge ?? '';
    const rewards = manager.getRecycleRewards();
    // Fractions are cut off: 7 pieces at 1.5 make 10.5 and show as 10. The count is changed in
    // place, so this relies on getRecycleRewards counting afresh for each call.
    for (const reward of rewards) reward.count = Math.floor(reward.count * factor);
    this.getSv.UpdateData(rewards);
  }

  private recycle(): void {
    // With nothing selected the callback doesn't run, so no sorting is scheduled. When it does
    // run, the selection is already empty and showRewards clears the amounts of what was just
    // sent.
    recycleSelected(() => {
      this.showRewards();
      this.scheduleOnce(this.settle, ANSWER_SECONDS);
    });
  }

  private settle(): void {
    this.bagCom.sortList();
    App.EventManager.emit(GameEvent.BAG_RECYLE_UPDATE);
  }

  // What makes it pay more

  private get boost(): Boost | undefined {
    // Undefined for a bag without an entry in BOOSTS, such as enBag_Other; select then skips the
    // automatic choice and showBoost hides its panel.
    return BOOSTS[this.bagCom.getCurType()];
  }

  private showBoost(): void {
    const { boost } = this;
    this.privillege.active = !!boost;
    if (!boost) return;
    const owned = isActive(boost);
    this.addDesc.string = boost.name;
    this.addDesc.node.color = owned ? ColorUtils.GREEN : ColorUtils.WHITE;
    this.activeTxt.string = owned ? '' : '未激活';
    this.itemIcon.setSpriteFrame(Bundles.ITEM + (CFG_DressUp.getOrNull(boost.skin)?.icon ?? ''));
  }

  private offerBoost(): void {
    const { boost } = this;
    if (!boost) return;
    if (isActive(boost)) App.showTip('特权已激活');
    else offerSkin(boost.skin, markup`即可激活<color=#30E57C>${boost.name}</color>`);
  }

  // What does it by itself

  private showAutomatic(): void {
    const isKnown = CFGFunction.canOpen(FuncId.DressUp, false);
    const owned = ownsSkin(AUTO_SKIN);
    this.tqNode.active = isKnown;
    this.wjsNode.active = !owned;
    if (isKnown) this.showBubble(!owned);
  }

  /** Once a day. */
  private showBubble(isOffered: boolean): void {
    const { tweenNode } = this;
    const key = `${AppConfig.openId}${AppConfig.serverID}isFirstAlert`;
    const recycled = ownNumber(Prop.DailyRecycleEquipCount);
    const isDue = App.TimeManager.serverTimeMs > Number(Store.getItem(key));
    // Each call starts from a hidden bubble, so it goes away at once when the costume is obtained
    // while it is swaying.
    stopTweens(tweenNode);
    tweenNode.active = false;
    // The count must reach 100: at 99 nothing shows, at 100 the bubble may. An owned costume rules
    // it out whatever the count.
    if (!isOffered || recycled < MANY || !this.canShowBubble || !isDue) return;
    Store.setItem(key, App.TimeManager.tomorrowZeroSecond);
    this.canShowBubble = false;
    sway(tweenNode, 12, 0.5);
    this.scheduleOnce(() => {
      stopTweens(tweenNode);
      tweenNode.active = false;
    }, BUBBLE_SECONDS);
  }

  private offerAutomatic(): void {
    if (ownsSkin(AUTO_SKIN)) App.showTip('特权已激活');
    else offerSkin(AUTO_SKIN, markup`即可激活<color=#30E57C>自动回收</color>`);
  }

  // The settings

  private get hintKey(): string {
    return `recycleTips_${App.acModel?.roleId}`;
  }

  private showHint(): void {
    const { TipsNode } = this;
    const limit = CFG_ClientEx.getValue(CFG_Client_Const.recycleTipsLv) ?? 0;
    // The hint needs both an unset entry for this role and a level below the limit. With a limit
    // of 0, as when the setting is absent, no level qualifies.
    const isNew = !Number(Store.getItem(this.hintKey)) && (App.acModel?.lv ?? 0) < limit;
    if (isNew) return sway(TipsNode, 15, 0.6);
    stopTweens(TipsNode);
    TipsNode.active = false;
  }

  private openSettings(): void {
    App.ViewManager.show(ViewId.RECYCLE_SET_VIEW);
    // Stored before showHint runs, because that reads the entry back and hides the hint on finding
    // 1.
    Store.setItem(this.hintKey, 1);
    this.showHint();
  }
}

const isActive = ({ privilege }: Boost): boolean => !!PrivilegeMgr.instance.getPrivilegeParamsByType(privilege);

/** Draws the eye to a hint. */
function sway(node: Node, distance: number, seconds: number): void {
  // The starting place is kept as the right end of the swing: from x = 100 with a distance of 15
  // the node goes to 85 and back. At 0.6 seconds each way, one swing takes 1.2 seconds.
  const { x } = node;
  node.active = true;
  tween(node)
    .forever((steps) => steps.to(seconds, { x: x - distance }).to(seconds, { x }))
    .start();
}
