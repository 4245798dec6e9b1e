import { App } from '../../../../App';
import { CFG_ElementEquip } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiateIn, type Prefab } from '../../../../engine/prefab/prefab';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager, DepotSide } from '../../bag/model/BagManager';
import { CELLS, cellFrame, frameQuality, itemPicture, runePicture } from '../../bag/model/itemPictures';
import { newItems } from '../../bag/model/newItems';
import { beatsWorn } from '../../bag/model/recycleRules';
import type { VoItemData } from '../../bag/model/VoItemData';
import { badge, paint, show, write } from './cellParts';
import { MarkedCell, rowLevel } from './MarkedCell';

/** What a click on a cell does: tells about the item, or selects it for the depot or for recycling. */
export enum BagItemType {
  normal = 0,
  depot = 1,
  recyle = 2,
}

export interface ShowOptions {
  readonly mode?: BagItemType;
  readonly isPreview?: boolean;
  /** From two on. */
  readonly showNum?: boolean;
  /** Whatever the number is. */
  readonly forceNum?: boolean;
  /** The number isn't shortened to thousands and millions. */
  readonly allDigits?: boolean;
  /** Path of another frame than that of its quality; empty for none. */
  readonly frame?: string;
}

const BETTER = 'icon_common_029';
const BETTER_LOCKED = 'icon_common_bq_93';
/** Values of the item's column `itemTag`. */
const TAG = 'icon_common_026';
const CHOICE_TAG = 'icon_common_122';

const { isDefend, isElementEquip, isEquip, isFuwen, isGod } = StdItemType;
const manager = BagManager.instance;

/**
 * The cell that shows an item, in nearly every screen. Each `init` sets all that is seen of it. What the owner has set
 * (callbacks, masks, marks) stays until he changes it, and so does what a tap offers: to use the item, or to sell it.
 */
export class bagItem extends MarkedCell<VoItemData> {
  /** The frame, by quality. */
  bg: ResSprite | null = null;
  imag: ResSprite | null = null;
  num: Label | null = null;
  /** That label, until the first item of which there are several. */
  number: Prefab | null = null;
  /** A mark on the corner that the item itself names. */
  tab: ResSprite | null = null;
  /** Better than what the player wears. */
  dirSpr: ResSprite | null = null;
  imgTag: Node | null = null;
  chooseTag: Node | null = null;
  starLv: Label | null = null;
  /** How far it is refined. */
  lvLab: Label | null = null;
  stageLab: Label | null = null;
  showLv: Label | null = null;
  fuwenType: Label | null = null;
  /** Wants to be opened. */
  itemRed: Node | null = null;
  newRedPoint: Node | null = null;
  maskNode: Node | null = null;
  /** Darkens the cell. Its child "gou" is a tick. */
  maskSelected: Node | null = null;
  primeNode: Node | null = null;

  mode = BagItemType.normal;
  isInBag = false;
  /** A click offers the item for sale. */
  isAuction = false;
  isPreview = false;
  needShowRed = false;
  /** How a selected cell looks: 1 dark with a tick, 2 framed. */
  selectType: 1 | 2 = 1;
  private canUse = false;
  private selectCallBack: ((cell: bagItem) => unknown) | null = null;

  protected override onLoad(): void {
    this.btn?.setOnClick(this.showTips, this);
  }

  // Filling

  /** An item of the player's. `fromBag`: its tip may offer to use it. */
  initForBag(item: VoItemData, fromBag: boolean, mode: BagItemType, needShowRed = false): void {
    this.isInBag = true;
    this.needShowRed = needShowRed;
    const kind = item.itemType;
    if (fromBag) this.canUse = StdItemType.isCanUseItem(kind) || StdItemType.isGiftItem(kind);
    this.fill(item, mode, itemPicture(item));
    this.setCount(item.count > 1);
    this.setItemRed(needShowRed && manager.getBagItemRed(item));
    const isNew = this.canBeNew() && newItems.isMarked(item.series, StdItemType.getBagType(kind));
    this.needMarks(isNew);
    show(this.newRedPoint, isNew);
    const isCompared = mode !== BagItemType.depot && isEquip(kind) && beatsWorn(item);
    this.showArrow(isCompared, isElementEquip(kind) ? stageLevel(item) : rowLevel(item));
    this.readSelection();
  }

  /** An item that lies in the depot. */
  initForDepot(item: VoItemData, fromBag: boolean, mode: BagItemType): void {
    this.initForBag(item, fromBag, mode);
    this.isInBag = false;
    show(this.newRedPoint, false);
    this.readSelection();
  }

  /** An item of the player's that he may sell. */
  initForAuction(item: VoItemData, fromBag: boolean, mode: BagItemType): void {
    this.initForBag(item, fromBag, mode);
    this.isAuction = true;
  }

  /** A reward, a price, or anything else that isn't the player's. `onlyShown`: its tip doesn't offer to use it. */
  initForShow(
    item: VoItemData,
    onlyShown: boolean,
    {
      mode = BagItemType.normal,
      isPreview = false,
      showNum = true,
      forceNum = false,
      allDigits = false,
      frame,
    }: ShowOptions = {},
  ): void {
    this.isInBag = false;
    this.isPreview = isPreview;
    if (onlyShown) this.canUse = false;
    const isRune = isFuwen(item.itemType);
    this.fill(item, mode, isRune ? runePicture(item) : itemPicture(item));
    if (frame !== undefined) paint(this.bg, frame);
    if (isRune) write(this.fuwenType, CFG_FuWenCfg.getFuWenCfg(item.itemConfigId)?.tag ?? '');
    this.setCount(forceNum || (showNum && item.count > 1), allDigits);
    for (const node of [this.itemRed, this.newRedPoint, this.dirSpr?.node]) show(node, false);
  }

  /** An item that somebody sells. */
  initForAuctionShow(item: VoItemData, onlyShown: boolean, options?: ShowOptions): void {
    this.initForShow(item, onlyShown, options);
    const isCompared = this.mode === BagItemType.normal && isEquip(item.itemType);
    this.showArrow(isCompared && beatsWorn(item, false), rowLevel(item));
  }

  /** What all forms have in common. */
  private fill(item: VoItemData, mode: BagItemType, picture: string): void {
    this.UpdateItem(item, this.mIndex);
    this.mode = mode;
    const { itemType: kind } = item;
    const row = CFG_Item.getOrNull(item.itemConfigId);

    const { blessLv, stageLv, star, refineLv, suitId, tab } = item;
    const isMarked = blessLv > 0 || stageLv > 0 || star > 0 || refineLv > 0 || suitId > 0 || !!tab;
    this.needMarks(isMarked || isDefend(kind) || isGod(kind) || isFuwen(kind) || !!row?.itemTag || !!row?.show_level);
    this.markPiece(item);
    badge(this.stageNode, this.stageLab, item.stageLv, '阶');
    badge(this.starNode, this.starLv, item.star);
    badge(this.refineNode, this.lvLab, item.refineLv);
    write(this.showLv, row?.show_level && !isEquip(kind) ? `${row.show_level}级` : '');
    write(this.fuwenType, '');

    paint(this.bg, CELLS, cellFrame(frameQuality(item)));
    paint(this.imag, picture);
    paint(this.tab, item.tab && Bundles.ITEM + item.tab);
    show(this.imgTag, row?.itemTag === TAG);
    show(this.chooseTag, row?.itemTag === CHOICE_TAG);
  }

  private setCount(visible: boolean, allDigits = false): void {
    if (visible) this.needNumber();
    show(this.num?.node, visible);
    const { count } = this.mData!;
    if (visible) write(this.num, allDigits ? String(count) : StringUtils.formatCurrencyKM(count, 2));
  }

  private needNumber(): void {
    const { number, content } = this;
    if (!number || !content) return;
    this.number = null;
    // Under the marks, or it would shine through their shades.
    instantiateIn(content, number).siblingIndex = this.dirSpr?.node.siblingIndex ?? 0;
  }

  private showArrow(isBetter: boolean, level: number): void {
    const isLocked = level > (App.acModel?.lv ?? 0);
    paint(this.dirSpr, Bundles.KIT, isBetter ? (isLocked ? BETTER_LOCKED : BETTER) : '');
  }

  /** Only equipment is marked as new, and only where a click looks at it. */
  private canBeNew(): boolean {
    return this.isInBag && this.mode === BagItemType.normal && isEquip(this.mData!.itemType);
  }

  // The click

  /** As if the player had tapped the cell. */
  showItemTips(): void {
    this.showTips();
  }

  private showTips(): unknown {
    const item = this.mData;
    if (!item) return;
    this.clearDots(item);
    if (this.selectCallBack) return this.selectCallBack(this);
    if (this.mode !== BagItemType.normal) this.toggle(item);
    else if (this.isAuction) App.ViewManager.show(ViewId.AUCTION_LAUNCH_TIP_VIEW, { data: item });
    else {
      const { canUse, isInBag, isPreview } = this;
      GlobalFunc.showItemTips(item, this.node, { canUse, isInBag, isPreview, artifactTip: 'best' });
    }
  }

  private clearDots(item: VoItemData): void {
    if (this.needShowRed && manager.checkItemHasRedPoint(item)) {
      manager.setBagItemSeen(item);
      show(this.itemRed, false);
      App.EventManager.emit(GameEvent.CLICK_BAG_ITEM);
    }
    if (this.canBeNew()) {
      manager.deleteEquipNewRedPoint(item.series, StdItemType.getBagType(item.itemType));
      show(this.newRedPoint, false);
      App.EventManager.emit(GameEvent.CLICK_BAG_ITEM);
    }
  }

  /** In the depot, only one side can have a selection. */
  private toggle(item: VoItemData): void {
    const other = this.isInBag ? DepotSide.Depot : DepotSide.Bag;
    const isCleared = this.mode === BagItemType.depot && manager.depotType === other;
    if (isCleared) manager.clearSelect();
    this.SetSelected(!this.mIsSelected);
    if (this.isInBag || this.mode === BagItemType.recyle) manager.setBagSelect(item.series, this.mIsSelected);
    else manager.setDepotSelect(item.series, this.mIsSelected);
    App.EventManager.emit(GameEvent.BAG_ITEM_SELECT, item, this.mIsSelected, this.isInBag, isCleared);
  }

  // Selection

  private readSelection(): void {
    if (this.mode === BagItemType.normal) return;
    const { series } = this.mData!;
    this.SetSelected(this.isInBag ? manager.getBagSelect(series) : manager.getDepotSelect(series));
  }

  override UpdateSelectionUI(): void {
    this.maskSelectStatus = this.mIsSelected;
  }

  get maskSelectStatus(): boolean {
    return this.selectionMark?.active ?? false;
  }
  set maskSelectStatus(visible: boolean) {
    this.needMarks(visible);
    show(this.selectionMark, visible);
  }
  private get selectionMark(): Node | null {
    return this.selectType === 2 ? this.select : this.maskSelected;
  }

  // What the owner sets

  /** A click calls this instead of what the mode says, and the next one waits for what it gives. */
  setSelectCallBack(callback: ((cell: bagItem) => unknown) | null, target?: unknown, enabled = true): void {
    this.selectCallBack = enabled && callback ? callback.bind(target) : null;
  }

  setSelectType(type: 1 | 2): void {
    this.selectType = type;
  }
  setSelectMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.maskSelected, visible);
    show(this.maskSelected?.getChildByName('gou'), true);
  }
  onlyShowMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.maskSelected, visible);
    show(this.maskSelected?.getChildByName('gou'), false);
  }
  showMask(visible: boolean): void {
    this.needMarks(visible);
    show(this.maskNode, visible);
  }
  showSelect(visible: boolean): void {
    this.needMarks(visible);
    show(this.select, visible);
  }
  showPrimeTag(visible: boolean): void {
    this.needMarks(visible);
    show(this.primeNode, visible);
  }
  setItemRed(visible: boolean): void {
    this.needMarks(visible);
    show(this.itemRed, visible);
  }
  updteArrowState(visible: boolean): void {
    show(this.dirSpr?.node, visible);
  }
  setInBagState(inBag: boolean): void {
    this.isInBag = inBag;
  }
  setPropNumScale(scale: number): void {
    this.needNumber();
    if (this.num) this.num.node.scale = scale;
  }
  /** The player has this reward already. */
  set isGetActive(visible: boolean) {
    this.needMarks(visible);
    show(this.node.find('isGetStaut'), visible);
  }
  set lockStatus(visible: boolean) {
    this.needMarks(visible);
    show(this.node.find('lockIcon'), visible);
  }
}

const stageLevel = ({ itemConfigId, stageLv }: VoItemData): number =>
  CFG_ElementEquip.getByKeys(itemConfigId, stageLv)?.on_lv ?? 0;
