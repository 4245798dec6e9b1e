/*
 * Fills one cell of the bag list and turns touches on it into actions that depend on the mode
 * given to setData. In normal mode a short hold creates a BaoshiItemCell under the finger, which
 * carries the drag from there. In recyle mode the select callback and the two buttons add or
 * remove pieces in the manager's list of picks, and a longer hold shows the item's tips. That list
 * is shared between cells, so a change is announced by BAOSHI_SELECT_CHANGE, on which they redraw
 * count and mask.
 */
import { gameProto } from '#proto';
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Graphics } from '../../../../../engine/components/Graphics';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../../../engine/touch/listen';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { ColorUtils } from '../../../../utils/ColorUtils';
import type { VoItemData } from '../../../bag/model/VoItemData';
import { BagItemType, type bagItem } from '../../../commonComp/cells/bagItem';
import { BaoshiMgr } from '../../model/BaoshiMgr';
import { BaoshiItemCell } from './BaoshiItemCell';

const { enBag_Diamond } = gameProto.enum_def.BagType;
/** Seconds until a gem is lifted, or tells about itself where they are composed. */
const LONG_PRESS = { lift: 0.1, tell: 0.5 } as const;
/** A finger that moves further scrolls the list. */
const LONG_PRESS_MOVE_THRESHOLD = 10;
const BEST = 10;
const PIP = 6;
const LIFTED = 90;
const manager = BaoshiMgr.instance;

/** A gem or a chessboard in the bag: to be dragged onto the board, or picked to be composed. */
export class BaoshiComposeItem extends BComponent {
  item!: bagItem;
  dragCellPrefab!: Prefab;
  /** The shape of the gem. */
  pips!: Graphics;
  btnAdd!: UIButton;
  btnMinus!: UIButton;
  lbCount!: Label;
  controls!: Node;
  maskNode!: Node;
  private data: VoItemData | null = null;
  private bagType = 0;
  private mode = BagItemType.normal;
  private touch: Touch | null = null;

  protected override onLoad(): void {
    const { node } = this;
    listen(node, 'start', this.onTouchStart, { target: this });
    listen(node, 'move', this.onTouchMove, { target: this });
    for (const kind of ['end', 'cancel'] as const) listen(node, kind, this.release, { target: this });
    this.btnAdd.setOnClick(this.handlerAdd, this);
    this.btnMinus.setOnClick(this.handlerMinus, this);
    this.listen(GameEvent.BAOSHI_SELECT_CHANGE, this.showSelection);
    this.listen(GameEvent.BAOSHI_ITEM_PREVIEW_END, () => {
      this.item.node.opacity = 255;
    });
  }
  /**
   * A cell hidden in the middle of a press must not lift its gem afterwards, so the pending timer
   * is dropped.
   */
  protected override onDisable(): void {
    this.release();
  }

  setData(data: VoItemData, mode: BagItemType, bagType: number): void {
    Object.assign(this, { data, mode, bagType });
    const { item } = this;
    item.initForBag(data, true, BagItemType.normal);
    item.setSelectCallBack(mode === BagItemType.recyle ? this.handlerAdd : null, this);
    // The list may be filled again while a gem hangs on a finger, so the dimming is worked out
    // afresh from the drag state.
    item.node.opacity = manager.getDragState().item?.series === data.series ? LIFTED : 255;
    this.showShape(data);
    this.showSelection();
  }

  private showShape({ baoshiData: gem }: VoItemData): void {
    const { pips } = this;
    pips.clear();
    gem?.getShape().forEach((line, row) => {
      line.forEach((filled, column) => {
        // Pips stand 7 apart and rows run downwards from the origin: row 1, column 2 lies at x 14,
        // y -14. The dark square drawn first is one unit larger on each side and leaves an
        // outline.
        const [x, y] = [column * (PIP + 1), -(row + 1) * (PIP + 1)];
        if (filled !== 1) return;
        pips.rectangle(x - 1, y - 1, PIP + 2, PIP + 2, 0x151517);
        pips.rectangle(x, y, PIP, PIP, ColorUtils.getColorByQuality(gem.getQuality()));
      });
    });
  }

  // A long press

  private onTouchStart(touch: Touch): void {
    // One finger at a time: a second is ignored while the first is being waited for. Items without
    // baoshiData don't react to a hold.
    if (this.touch || !this.data?.baoshiData) return;
    this.touch = touch;
    this.scheduleOnce(this.onLongPress, this.mode === BagItemType.normal ? LONG_PRESS.lift : LONG_PRESS.tell);
  }

  private onTouchMove(touch: Touch): void {
    if (touch.id !== this.touch?.id) return;
    // The latest position is kept, so that a drag begins where the finger is now and not where it
    // came down.
    this.touch = touch;
    if (Math.hypot(touch.x - touch.startX, touch.y - touch.startY) > LONG_PRESS_MOVE_THRESHOLD) this.release();
  }

  /**
   * Called without a touch it drops whatever press is pending. With one, it acts only for the
   * finger being waited for, so lifting another finger doesn't cancel the press.
   */
  private release(touch = this.touch): void {
    if (touch?.id !== this.touch?.id) return;
    this.touch = null;
    this.unschedule(this.onLongPress);
  }

  /**
   * Kept in a field as one function, so that unschedule is given the very same one as
   * scheduleOnce.
   */
  private readonly onLongPress = (): void => {
    const { touch, data, item } = this;
    this.touch = null;
    if (!touch || !data) return;
    if (this.mode !== BagItemType.normal) return GlobalFunc.showItemTips(data, this.node);
    if (!manager.canLift(data)) return;
    const cell = instantiate(this.dragCellPrefab).getComponent(BaoshiItemCell)!;
    cell.startLongPressDrag(touch, data, this.bagType, this.node);
    item.node.opacity = LIFTED;
  };

  // What is picked, an entry a piece

  private get picked(): VoItemData[] {
    // This has to be the manager's own list and not a copy, because handlerAdd and handlerMinus
    // change it in place.
    return manager.selected(this.bagType);
  }
  private get pickedHere(): number {
    return this.picked.filter(({ series }) => series === this.data?.series).length;
  }

  private handlerAdd(): void {
    const { data, picked } = this;
    if (!data || this.mode !== BagItemType.recyle) return;
    if (picked.length >= BaoshiMgr.composeCount(this.bagType)) return App.showTip('合成物品已满');
    if (data.getQuality() >= BEST) return App.showTip('已到最高品质不能合成');
    if (this.pickedHere >= data.count) return;
    // The first piece sets the quality for the rest: once a gem of quality 3 is picked, one of
    // quality 4 is turned away. An empty list takes any quality below BEST.
    if (picked[0] && picked[0].getQuality() !== data.getQuality())
      return App.showTip(`放入同品质${this.bagType === enBag_Diamond ? '宝石' : '棋盘'}才可以合成`);
    picked.push(data);
    App.EventManager.emit(GameEvent.BAOSHI_SELECT_CHANGE);
  }

  private handlerMinus(): void {
    const { picked } = this;
    const place = picked.findIndex(({ series }) => series === this.data?.series);
    if (place < 0) return;
    // Removes a single entry, so a gem picked three times is still picked twice.
    picked.splice(place, 1);
    App.EventManager.emit(GameEvent.BAOSHI_SELECT_CHANGE);
  }

  /** How many of it are picked. What doesn't go with them is dark. */
  private showSelection(): void {
    const { data, picked } = this;
    const isPicking = !!data && this.mode === BagItemType.recyle;
    const count = isPicking ? this.pickedHere : 0;
    this.controls.active = count > 0;
    this.lbCount.string = `${count}/${data?.count ?? 0}`;
    this.maskNode.active = isPicking && !!picked[0] && picked[0].getQuality() !== data.getQuality();
  }
}
