/*
 * Shows the gear of one element at a time. A tab calls choose, which stores the element in
 * selectPage and refreshes the scenery, the bag grid, the worn places and the red dots from it.
 * The kind list narrows the grid alone. The buttons for wearing and strengthening just send
 * requests; the picture changes when the events for items, worn gear or strengthened places come
 * in. Those redraws ask the grid to stay where it is scrolled, while a new element or kind starts
 * it from the top.
 */
import { App } from '../../../../App';
import { CFG_ElementEquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_ElementEquipStrongCfg } from '../../../../config/newCfg/equipment/elementGear';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../config/ViewConst';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { Throttle } from '../../../../framework/utils/Decorators';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { Equip9 } from '../../../net/protocol/Equip9';
import { Bundles } from '../../../utils/Bundles';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import type { ElementPlace } from '../../equipment/elements/ElementPlace';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { betterPieces } from '../../equipment/model/elementChoices';
import { ELEMENTS, PICTURES } from '../elementLooks';
import type { PieceGrid } from './PieceGrid';

const manager = EquipmentManager.instance;

/** The gear of the elements: what is worn, how far its places are strengthened, and what lies in the bag. */
export class ElementEquipView extends PlainView {
  backdrop!: Sprite;
  light!: Node;
  money!: AssetComp;
  heroCom!: HeroCom;
  tabs!: NavBtnBar;
  /**
   * Matched by index with slots, so the order here decides which slot a place shows.
   */
  places: ElementPlace[] = [];
  grid!: PieceGrid;
  kinds!: TabCom;
  btnStrong!: UIButton;
  strongRed!: Node;
  btnSuit!: UIButton;
  btnRefine!: UIButton;
  btnRecycle!: UIButton;
  btnCombine!: UIButton;
  combineRed!: Node;
  wear!: GrowthAction;
  /**
   * The element that is shown, from 1. Tabs count from 0, hence the + 1 in start and the - 1 in
   * choose.
   */
  private selectPage = 1;
  /** The kind that is shown, from 1; 0 for all. */
  private selectType = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '元素装备';
  }
  override getHelpBtn(): number {
    return Help.yuansu_equipment_desc;
  }

  override addUIBindEvents(): void {
    const { ViewManager } = App;
    this.kinds.picked = ({ data }) => this.onKind(data.index);
    this.btnStrong.setOnClick(this.onClickStrong, this);
    this.wear.btn.setOnClick(this.onClickPutOnAll, this);
    // selectPage is read at the moment of the click, so the combining screen opens on the element
    // that is shown then.
    this.btnCombine.setOnClick(
      () => ViewManager.show(ViewId.ELEMENT_COMBINE_VIEW, { elementType: this.selectPage }),
      this,
    );
    this.btnSuit.setOnClick(() => ViewManager.show(ViewId.ELEMENT_EQUIP_SUIT_VIEW), this);
    this.btnRefine.setOnClick(() => ViewManager.show(ViewId.ELEMENT_EQUIP_REFINE_VIEW), this);
    this.btnRecycle.setOnClick(() => ViewManager.show(ViewId.ELEMENT_EQUIP_RECYCEL_VIEW), this);
    this.bindRedPoint(RedPointType.ELEMENT_EQUIP_SUIT_RED, this.btnSuit.node);
    this.bindRedPoint(RedPointType.ELEMENT_EQUIP_REFINE_RED, this.btnRefine.node);
  }

  override addAllEventListener(): void {
    this.redrawOn([GameEvent.ITEM_CHANGE], () => this.initList(true));
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.onWorn);
    this.listen(GameEvent.EQUIPMENT_GRID_STRONG_UPDATE, (_, grids) => this.onStronger(grids));
  }

  protected override start(): void {
    if (App.acModel) this.heroCom.loadHeroActrualy(App.acModel);
    const functions = CFG_ElementEquipBase.getOrign()?.ele_func_ids;
    this.kinds.setTabList(kindEntries());
    if (!functions) return;
    // Set before setData, so that a selection reported while the tabs are being filled isn't lost.
    // The tab with pageIndex 2 chooses element 3.
    this.tabs.onSelectionChanged = ({ pageIndex = 0 }) => this.choose(pageIndex + 1);
    this.tabs.setData(
      ELEMENTS.map(
        ({ name, icon, dot }, pageIndex): NavBtnData => ({
          navText: name,
          pageIndex,
          Bundle: PICTURES,
          img: icon,
          redType: dot,
          funId: functions[pageIndex]!,
        }),
      ),
    );
  }

  private choose(element: number): void {
    const { backdrop, light } = ELEMENTS[element - 1]!;
    // Has to be set before initList and showPlaces, which take the element from here and not as an
    // argument.
    this.selectPage = element;
    this.backdrop.picture = Bundles.BIG_BG + backdrop;
    for (const rays of this.light.children) rays.color = light;
    // The dust is read from the first cost of level 1, whatever levels the places have reached.
    // The count of 0 is no price.
    const dust = CFG_ElementEquipStrongCfg.getElementStrongCfg(element, 1)?.consume[0];
    if (dust) this.money.initByVo(GlobalFunc.parseItem(dust.id, dust.type, 0), OWNED);
    this.initList();
    this.showPlaces();
  }

  // What is shown

  private get slots(): readonly number[] {
    return manager.getElementPosByType(this.selectPage);
  }

  /** `stays`: it is the same list, in which something has changed. */
  private initList(stays = false): void {
    this.grid.show(this.selectPage, { kind: this.selectType, stays });
    this.showDots();
  }

  private showPlaces(): void {
    // A slot for which there is no place is passed over.
    this.slots.forEach((slot, i) => this.places[i]?.setSlot(slot));
  }

  private showDots(): void {
    const { selectPage: element } = this;
    // One check serves both the readiness of the button and its red dot, so the two can't
    // disagree.
    const isBetter = manager.checkElementPutonRedPoint(element);
    this.wear.setReady(isBetter);
    this.wear.setRed(isBetter);
    this.strongRed.active = manager.checkElementEquipStrongRed(element);
    this.combineRed.active = manager.checkElementCombineRed(element);
  }

  /** What is put on leaves the bag without another word. */
  private onWorn(): void {
    this.showPlaces();
    this.initList(true);
  }

  private onStronger(grids: readonly { readonly pos: number }[]): void {
    // A strengthened slot of another element isn't among slots: indexOf gives -1, there is no
    // place at -1, and nothing flashes. The redraw below still happens.
    for (const { pos } of grids) this.places[this.slots.indexOf(pos)]?.flash.play();
    this.onWorn();
  }

  private onKind(index: number): void {
    // Picking the same kind again would otherwise scroll the grid back to its top.
    if (index === this.selectType) return;
    this.selectType = index;
    this.initList();
  }

  // What the player does

  @Throttle()
  private onClickPutOnAll(): void {
    // Each better piece gets a request of its own, named by its item type and its series. With
    // none there is just the tip.
    const pieces = betterPieces(this.selectPage);
    if (!pieces.length) App.showTip('暂无满足穿戴条件的装备');
    for (const { itemType, series } of pieces) Equip9.sendPutOn(itemType, series);
  }

  /** The server chooses which places get stronger. */
  @Throttle()
  private onClickStrong(): void {
    const { selectPage: element } = this;
    const most = CFG_ElementEquipStrongCfg.getMaxStrong(element);
    // Turns the slots into the table rows of their next levels. With a maximum of 10 and levels
    // 10, 3 and 4, the 10 drops out and the rows for levels 4 and 5 remain. A level without a row
    // is dropped too.
    const next = this.slots
      .map((slot) => manager.getEquipGridStrong(slot))
      .filter((level) => level < most)
      .flatMap((level) => CFG_ElementEquipStrongCfg.getElementStrongCfg(element, level + 1) ?? []);
    // One step that can be paid is enough, because the request names the element and not a slot.
    if (next.some(({ consume }) => canPay(consume))) return Equip9.sendElementGridStrength(element);
    // Nothing can be paid here. No row at all gives the tip about the highest level; otherwise the
    // tip names the first cost of the last row, in the example that of level 5.
    const last = next.at(-1);
    if (!last) return App.showTip('强化等级已达满级');
    const [dust] = last.consume;
    if (dust) App.showTip(markup`${App.getLan(CFG_Item.getOrNull(dust.id)?.name ?? '')}不足`);
  }
}

/**
 * Entry 0 stands for all kinds and entry n for the nth slot, which is the numbering that
 * selectType and the grid use. The slots of element 1 set the number of entries for all elements.
 * As a constant below the class it exists only once the module has been run through, which is
 * early enough for start.
 */
const kindEntries = (): TabRecord[] =>
  ['全部', ...manager.getElementPosByType(1).map((_, i) => App.getLanCustom(`ele_equip_type${i + 1}`))].map(
    (name, index) => ({ type: TabListItemType.TabItem1, data: { index, name, quality: 0 } }),
  );
