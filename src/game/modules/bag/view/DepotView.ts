/*
 * Moves things between the player's bags and the depot. The embedded BagCom shows the bags, this
 * view's own grid shows the depot, and BagManager holds a selection for each side. On
 * BAG_ITEM_SELECT, showWay derives the direction from the two selections and keeps it in
 * manager.depotType, by which move chooses between store and takeOut. Those two only check the
 * room and send a request; the depot is drawn again when the change is reported by an event, which
 * also drops the selection.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bag10 } from '../../../net/protocol/Bag10';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { keptCells, SlotGrid, slotsOf } from '../../commonComp/cells/SlotGrid';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { BagManager, DepotSide } from '../model/BagManager';
import type { VoItemData } from '../model/VoItemData';
import type { BagCom } from './BagCom';

const { enBag_Depot } = gameProto.enum_def.BagType;
const manager = BagManager.instance;

/** The depot beside the bags: what is selected on one side goes to the other. */
export class DepotView extends PlainView {
  money: AssetComp[] = [];
  heroCom!: HeroCom;
  bagCom!: BagCom;
  depotScrollView!: VirtualViewList;
  bagItemPrefab!: Prefab;
  bagLockPrefab!: Prefab;
  nullIcon!: Prefab;
  nowNum!: Label;
  maxNum!: Label;
  btn!: UIButton;
  btnLabel!: Label;
  /** Says how it works, while nothing is selected. */
  noneNode!: Node;
  /** Which way the selected things go. */
  inNode!: Node;
  outNode!: Node;
  btnBack!: UIButton;
  private grid!: SlotGrid;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '背包';
  }

  override addUIBindEvents(): void {
    this.btn.setOnClick(this.move, this);
    this.btnBack.setOnClick(this.back, this);
    const cells = keptCells({ item: this.bagItemPrefab, locked: this.bagLockPrefab, free: this.nullIcon });
    this.grid = new SlotGrid(this.depotScrollView, cells, (cell, item) =>
      cell.initForDepot(item, true, BagItemType.depot),
    );
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.ITEM_CHANGE, this.updateLater);
    this.listen(GameEvent.ITEM_DEPOT_UPDATE, this.updateLater);
    this.listen(GameEvent.BAG_ITEM_SELECT, this.onSelect);
    this.listenOwn([Prop.Bag5Add], () => framework.timer.callLater(this, this.showDepot));
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.showHero);
  }

  protected override start(): void {
    showMoney(this.money);
    // The depot mode also makes BagCom draw its grid again when a tap in the depot has cleared the
    // marks on its side.
    this.bagCom.setMode(BagItemType.depot);
    this.showDepot();
    this.showWay();
    this.showHero();
  }

  protected override onDestroy(): void {
    // The manager outlives this view, so a direction left in it would still hold after closing.
    manager.depotType = DepotSide.None;
  }

  private get items(): readonly VoItemData[] {
    return App.UserController.bagInfo.getAllDepot();
  }

  private showHero(): void {
    if (App.acModel) this.heroCom.loadHeroActrualy(App.acModel);
  }

  private showDepot(stays = true): void {
    if (!this.isValid) return; // closed in the frame in which something changed
    const { items } = this;
    this.grid.setSlots(enBag_Depot, slotsOf(enBag_Depot, items), stays);
    this.nowNum.string = `${items.length}`;
    this.maxNum.string = `/${manager.getMaxNum(enBag_Depot)}`;
  }

  private updateLater(): void {
    // The selected keys may name things that have just moved. They are cleared before showWay,
    // which reads the selections to set the direction and the button.
    manager.clearSelect();
    this.showWay();
    framework.timer.callLater(this, this.showDepot);
  }

  /** A tap on the other side has taken the marks from what was selected here. */
  private onSelect(_item: VoItemData, _selected: boolean, inBag: boolean, cleared: boolean): void {
    // The grid is drawn again only when marks were lost on this side; a tap within the depot just
    // needs the direction updated.
    if (inBag && cleared) this.showDepot();
    this.showWay();
  }

  private showWay(): void {
    const isIn = manager.getBagSelectList().length > 0;
    const isOut = !isIn && manager.getDepotSelectList().length > 0;
    // The bag side goes first: should both selections hold something, the direction is into the
    // depot.
    manager.depotType = isIn ? DepotSide.Bag : isOut ? DepotSide.Depot : DepotSide.None;
    this.noneNode.active = !isIn && !isOut;
    this.btn.node.active = isIn || isOut;
    this.btnLabel.string = isIn ? '存入货物' : '取出货物';
    this.inNode.active = isIn;
    this.outNode.active = isOut;
  }

  // What the player does

  private move(): void {
    // With DepotSide.None neither branch applies and a tap does nothing.
    if (manager.depotType === DepotSide.Bag) this.store();
    else if (manager.depotType === DepotSide.Depot) this.takeOut();
  }

  private store(): void {
    const { bagInfo } = App.UserController;
    // Keys that no longer lead to an item drop out here, so the check for room counts only what
    // will really be sent.
    const chosen = manager.getBagSelectList().flatMap((key) => bagInfo.getThingItem(key) ?? []);
    // With 100 places and 95 things in the depot, 5 more still fit, while 6 are refused as a whole
    // and nothing is sent.
    if (manager.getMaxNum(enBag_Depot) - this.items.length < chosen.length) return App.showTip('仓库不足!');
    Bag10.sendBagToDepot(chosen.map((item) => ({ bag_type: item.bagType, serises: item.getSeriesStruct() })));
  }

  private takeOut(): void {
    // The check for room needs the items themselves, so they are picked out of the depot by their
    // series; the request then uses the manager's own list of selected keys.
    const chosen = this.items.filter(({ series }) => manager.getDepotSelect(series));
    if (manager.checkBagIsFull(chosen)) return App.showTip('背包不足!');
    Bag10.sendDepotToBag(manager.getDepotSelectList());
  }

  private back(): void {
    // Closing this view leads back to the bag screen, which is opened without parameters.
    this.close();
    App.ViewManager.show(ViewId.BAG_VIEW, []);
  }
}
