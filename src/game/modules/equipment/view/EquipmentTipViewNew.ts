/*
 * Shows a piece of equipment in one panel, or two panels side by side when a piece from the bag is
 * compared with the worn one. `start` sets up the buttons and fills the panels. The panel of the
 * tapped piece reports when it has its size, and then `place` positions everything and reveals the
 * buttons. Wearing and taking off check their conditions first, then send a request and close the
 * tip. A refused action leaves it open.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld } from '../../../../engine/node/space';
import { windowSize } from '../../../../engine/node/windowSize';
import { markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { wearLevel } from '../model/pieceTexts';
import type { EquipmentTipsItem } from './EquipmentTipsItem';
import { EquipmentTipViewType } from './EquipmentTipViewType';

export { EquipmentTipViewType } from './EquipmentTipViewType';

/** Between the two panels, and between a panel and the lower edge of the screen. */
const GAP = 12;
const FOOT = 30;
const { isElementEquip, isSoulCard, isWeapon } = StdItemType;

/** The tip of everything that is worn. In the bag it stands beside what the player wears in the same place. */
export class EquipmentTipViewNew extends BaseView<DataOf<typeof ViewId.EQUIPMENT_TIP_VIEW>> {
  /** The worn piece, or the only one. */
  curTips!: EquipmentTipsItem;
  curnode!: Node;
  chooseTips!: EquipmentTipsItem;
  itemnode!: Node;
  btnWear!: UIButton;
  btnLab!: Label;
  btnOff!: UIButton;
  btnRecyle!: UIButton;
  btnsNode!: Node;
  /** Lets two panels stand out. */
  shade!: Node;

  get data(): EquipmentData | null {
    return (this.viewData?.data as EquipmentData | undefined) ?? null;
  }
  get mgr(): typeof EquipmentManager.instance {
    return EquipmentManager.instance;
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.BAG_EQUIP_DESTROY_CLOSE, this.close);
  }

  protected override start(): void {
    const { data } = this;
    if (!data) return;
    this.btnWear.setOnClick(this.onWear, this);
    this.btnOff.setOnClick(this.onOff, this);
    this.btnRecyle.setOnClick(this.close, this);
    this.btnLab.string = isSoulCard(data.itemType) ? '镶嵌' : '穿戴';
    this.initBtns(data);
    this.initPanels(data);
  }

  private initBtns(data: EquipmentData): void {
    const { series, itemType } = data;
    const isWorn = this.mgr.hasWearEquip(series);
    this.btnWear.node.active = !isWorn;
    this.btnOff.node.active = isWorn && !isWeapon(itemType);
    this.btnRecyle.node.active = false;
    const hasButton = this.btnWear.node.active || this.btnOff.node.active;
    const isManaged = App.ViewManager.isOpened(ViewId.HEROMANAGE_VIEW);
    this.btnsNode.active = this.viewData.isInBag && hasButton && !isManaged;
    // Unseen until `place` has moved the panels, so the buttons don't flash up at their old
    // position.
    this.btnsNode.opacity = 0;
  }

  private initPanels(data: EquipmentData): void {
    const { isInBag, isPreview = false } = this.viewData;
    const { LEFT, RIGHT } = EquipmentTipViewType;
    const { curTips, chooseTips } = this;
    const worn = this.mgr.getWearEqDataByType(data.itemType);
    // The same series means that the tapped piece is the worn one, which would be compared with
    // itself. Soul cards are never compared.
    const isCompared = isInBag && !!worn && worn.series !== data.series && !isSoulCard(data.itemType);
    this.shade.active = isCompared;
    this.curnode.active = isCompared || !isInBag;
    this.itemnode.active = isInBag;
    // Set before `initContent`, which leads to the callback. The panel of the tapped piece gets
    // it, as that is the one `place` lines up with the tapped point.
    (isInBag ? chooseTips : curTips).initCallBack = () => this.place();
    if (!isInBag) {
      curTips.initData(data, null, false, isPreview);
      curTips.initContent(LEFT);
      return;
    }
    // Filled before the chosen panel, whose callback makes `place` read the heights of both.
    if (isCompared) {
      curTips.initData(worn, null, false, isPreview);
      curTips.initContent(LEFT, true);
    }
    chooseTips.initData(data, isCompared ? worn : null, true, isPreview);
    chooseTips.initContent(RIGHT, isCompared);
  }

  /** Beside what was tapped. Two panels stand as high as the higher one needs. */
  private place(): void {
    const { curnode, itemnode } = this;
    const { position, margin, isInBag } = this.viewData;
    const layer = App.tipLayer;
    if (!layer) return;
    const point = fromWorld(layer, position);
    const main = isInBag ? itemnode : curnode;
    const width = main.width * main.scaleX;
    const heights = [curnode, itemnode].filter(({ active }) => active).map((node) => node.height * node.scaleY);
    const height = Math.max(...heights);
    // The origin is the middle of the screen, and x is the middle of the panel. A window of 1000
    // and a panel of 400 give `right` = 300, so x may run from -300 to 300.
    const [right, top] = [(windowSize.width - width) / 2, windowSize.height / 2];
    const bottom = FOOT - top;

    // Half the panel and half the margin: 400 and 100 give 250, which leaves 50 between the point
    // and the panel's edge.
    const distance = (width + margin) / 2;
    let x = point.x + distance;
    // No room on the right, so it goes to the left of the point, kept within the screen. With
    // `right` = 300, a point at 200 would give 450 and gets -50 instead.
    if (x > right) x = Math.min(Math.max(point.x - distance, -right), right);
    let y = point.y + margin / 2;
    // y is the upper edge. A panel that is too high for the screen starts at the top, and one that
    // would reach below `bottom` is lifted. With `bottom` = -270, a height of 400 and y = 100, the
    // lower edge would be at -300, so y becomes 130.
    if (height > top - bottom || y > top) y = top;
    else if (y - height < bottom) y = bottom + height;
    main.setPosition(x, y);
    if (isInBag) curnode.setPosition(x - width / 2 - curnode.width / 2 - GAP, y);
    this.btnsNode.opacity = 255;
  }

  // What the player does

  private onWear(): void {
    const { data } = this;
    if (!data || !CFG_Item.getOrNull(data.itemConfigId)) return;
    // Element equipment without a known level can't be worn and the tap does nothing. For other
    // kinds a missing level counts as 0, which any player reaches.
    const level = wearLevel(data) ?? (isElementEquip(data.itemType) ? null : 0);
    if (level === null) return;
    if (level > (App.acModel?.lv ?? 0)) return App.showTip(markup`角色需要${level}级才能穿戴`);
    if (isSoulCard(data.itemType)) this.inlay(data);
    else Equip9.sendPutOn(data.itemType, data.series);
    // Also closes after `inlay` has merely asked the player to choose or told that the slot is
    // locked.
    this.close();
  }

  /** Into the slot of the same card, else into the next one. If all are taken, the player chooses. */
  private inlay({ id, itemType, series }: EquipmentData): void {
    const same = this.mgr.getSameSoulCardPos(id);
    const [slot, isFull] = same ? [same, false] : this.mgr.getNextSoulCardPos();
    if (isFull) App.EventManager.emitEvent(GameEvent.EQUIPMENT_SOUL_CARD_INLAY_STATUS, series);
    else if (slot) Equip9.sendPutOn(itemType + slot - 1, series);
    else App.showTip('槽位未解锁');
  }

  private onOff(): void {
    const { data } = this;
    if (!data) return;
    if (neighbours.BagManager.isFull(StdItemType.getBagType(data.itemType))) return App.showTip('背包已满，无法卸下');
    const { soulcardPos = 0 } = this.viewData;
    // A soul card goes by its position if the opener passed one above 0. Otherwise the item type
    // is sent, as for other pieces.
    Equip9.sendTakeOff(isSoulCard(data.itemType) && soulcardPos > 0 ? soulcardPos : data.itemType);
    this.close();
  }
}
