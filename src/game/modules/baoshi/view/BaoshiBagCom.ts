/*
 * Shows one of two bags as a grid of slots, with a quality filter and a counter. Item events, tab
 * clicks, filter picks and setMode lead to initList, which only records what to show and leaves
 * the work to a deferred build. The dots on the tabs are refreshed in that build too.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabListItemType } from '../../../component/lists/dropDown/TabDataDefind';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagItemType } from '../../commonComp/cells/bagItem';
import { SlotGrid, slotsOf } from '../../commonComp/cells/SlotGrid';
import { BaoshiConst } from '../model/BaoshiConst';
import { BaoshiMgr } from '../model/BaoshiMgr';
import { BaoshiComposeItem } from './cell/BaoshiComposeItem';

const { enBag_ChessBoard, enBag_Diamond } = gameProto.enum_def.BagType;
/** By tab. */
const BAGS = [enBag_Diamond, enBag_ChessBoard];
const manager = BaoshiMgr.instance;

/** The gems and chessboards that aren't worn. */
export class BaoshiBagCom extends BComponent {
  backpackList!: VirtualViewList;
  bagItemPrefab!: Prefab;
  bagLockPrefab!: Prefab;
  nullIcon!: Prefab;
  tabs: UIButton[] = [];
  /** Something can be composed. */
  newRed: Node[] = [];
  nowNum!: Label;
  maxNum!: Label;
  filter!: TabCom;
  filterTitleLab!: Label;
  private grid!: SlotGrid;
  private mode = BagItemType.normal;
  private bagType: number = enBag_Diamond;
  /** 0: all of them. */
  private selectType = 0;
  /**
   * Handed to the grid with the next slots. If initList is called several times before the build,
   * the last call decides.
   */
  private stays = false;

  protected override onLoad(): void {
    const cells = { item: this.bagItemPrefab, locked: this.bagLockPrefab, free: this.nullIcon };
    // Mode and bag are read when a cell is filled, not when the grid is made, so a later setMode
    // or tab change reaches the cells.
    this.grid = new SlotGrid(this.backpackList, cells, ({ node }, item) =>
      node.getComponentInParents(BaoshiComposeItem)!.setData(item, this.mode, this.bagType),
    );
    // Tabs and dots pair with BAGS by index, so their order must be the same.
    this.tabs.forEach((tab, i) => tab.setOnClick(() => this.openTab(BAGS[i]!), this));
    this.listen(GameEvent.ITEM_ADD, (item) => this.onItem(item));
    this.listen(GameEvent.ITEM_UPDATE, (item) => this.onItem(item));
    this.listen(GameEvent.ITEM_DEL, (item) => this.onItem(item));
    this.filter.picked = ({ data }) => {
      this.selectType = data.index;
      this.initList(this.bagType);
      this.backpackList.ScrollToTop(0);
    };
    // The leading 0 is the entry for everything: build treats a selectType of 0 as no filter.
    this.filter.setTabList(
      [0, ...BaoshiConst.BAOSHI_QUALITY_LIST].map((quality) => ({
        type: TabListItemType.TabItem1,
        data: { index: quality, name: quality ? App.getLanCustom(`item_quality_${quality}`) : '全部', quality },
      })),
    );
  }
  /**
   * A build may still be waiting for its frame.
   */
  protected override onDestroy(): void {
    framework.timer.clearAll(this);
  }

  // What the screen around it does

  setCurType(bag: number): void {
    // Draws nothing by itself. The new bag shows at the next build.
    this.bagType = bag;
  }
  getCurType(): number {
    return this.bagType;
  }
  setMode(mode: BagItemType): void {
    // The first tab is marked whatever the current bag is, so callers set the gem bag with
    // setCurType beforehand.
    this.mode = mode;
    this.tabs[0]!.checked = true;
    this.initList(this.bagType);
  }

  /** In the next frame, once for all who asked. */
  initList(bag: number, stays = false): void {
    // Must be worked out before bagType is overwritten, or a change of bag would go unnoticed.
    this.stays = stays && bag === this.bagType;
    this.bagType = bag;
    framework.timer.callLater(this, this.build);
  }

  /**
   * Either kind triggers a rebuild, whichever bag is open, because the dots look at both bags. A
   * missing item counts as kind 0.
   */
  private onItem(item: VoItemData | null): void {
    const kind = item?.itemType ?? 0;
    if (StdItemType.isBaoshi(kind) || StdItemType.isChessboard(kind)) this.initList(this.bagType, true);
  }

  /**
   * The event goes out after initList has stored the new bag, so a listener that calls getCurType
   * gets the new one.
   */
  private openTab(bag: number): void {
    this.initList(bag);
    this.backpackList.ScrollToTop(0);
    App.EventManager.emit(GameEvent.BAOSHI_SELECT_CHANGE);
  }

  private build(): void {
    if (!this.isValid) return;
    const { bagType, selectType } = this;
    const all = App.UserController.bagInfo.getItems(bagType);
    // The counter shows what the filter leaves: with 40 gems, 6 of them of the picked quality, it
    // reads 6 beside the maximum of the whole bag.
    const items = selectType ? all.filter((item) => item.getQuality() === selectType) : all;
    this.filterTitleLab.string = bagType === enBag_Diamond ? '宝石品质' : '棋盘品质';
    this.nowNum.string = `${items.length}`;
    this.maxNum.string = `/${BagManager.instance.getMaxNum(bagType)}`;
    this.grid.setSlots(bagType, slotsOf(bagType, items), this.stays);
    this.newRed.forEach((dot, i) => {
      dot.active = this.mode === BagItemType.recyle && manager.isCanCompose(BAGS[i]!);
    });
  }
}
