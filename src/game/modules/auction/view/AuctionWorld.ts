/*
 * Shows the offers of all players, filtered and cut into pages of ten. Kind, level range, grade,
 * sorting and page each come in through a callback or event set in onLoad, are kept in a field
 * where needed, and end in UpdateList. findPage then filters everything anew, corrects the page
 * number, tells the pager and sorts the slice. When the auction data change, refreshList goes the
 * same way but hands the result to UpdateData. start draws no list itself; it relies on what
 * onLoad has set up.
 */
import { App } from '../../../../App';
import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType } from '../../../component/lists/dropDown/TabDataDefind';
import type { ExpandableList } from '../../../component/lists/ExpandableList/ExpandableList';
import type { TabStepCom } from '../../../component/lists/TabStepCom';
import type { RangeSelector } from '../../../component/numbers/RangeSelector';
import { auctionMgr, levelOf } from '../model/AuctionMgr';
import { KINDS } from '../model/kinds';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import type { AuctionSort } from './AuctionSort';
import { gradeChoices } from './showOffer';

const PAGE_SIZE = 10;

/** Everything on sale, by kind, grade and level. */
export class AuctionWorld extends BComponent {
  kinds!: ExpandableList;
  levels!: RangeSelector;
  levelBtn!: UIButton;
  grades!: TabCom;
  headings!: AuctionSort;
  list!: VirtualViewList<VoAuctionItem>;
  pager!: TabStepCom;

  private type = 0;
  private quality = 0;
  /** It counts once both ends are above 0. */
  private range: readonly [left: number, right: number] = [0, 0];
  private page = 1;

  protected override onLoad(): void {
    this.kinds.onExpandStateChanged = (_group, _index, _state, _place, child) => this.UpdateList(child?.id ?? 0);
    this.levelBtn.setOnClick(() => {
      // The selector is read only on this tap; moving it alone changes nothing in the list.
      this.range = this.levels.getSelectedData();
      this.UpdateList();
    }, this);
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      // The event is shared by other drop-down lists, whose choices must not change the grade
      // here.
      if (tabItemType !== TabItemType.TabAuctionType3) return;
      // gradeChoices gives each entry its grade as index, with 0 for '全部'. Choosing 4 thus lets
      // through quality 4 and above, and 0 sets no limit.
      this.quality = data.index;
      this.UpdateList();
    });
    this.headings.onSort = () => this.UpdateList();
    this.pager.setPageChangedCallback((page) => {
      this.page = page;
      this.UpdateList();
    });
    this.redrawOn([GameEvent.AUCTION_ITEM_DATA_CHANGE], this.refreshList);
  }

  protected override start(): void {
    this.levels.init(CFG_AuctionBase.getConstants().follow_level);
    this.grades.setTabList(gradeChoices(TabItemType.TabAuctionType3));
    this.kinds.setData(KINDS);
    this.kinds.expandGroup(0, 0);
  }

  private isItemMatch(item: VoAuctionItem): boolean {
    const { itemData, itemBase, isHeld } = item;
    const [left, right] = this.range;
    const level = levelOf(item);
    return (
      isHeld &&
      (!this.type || this.type === itemData.itemType) &&
      itemData.getQuality() >= this.quality &&
      (left <= 0 || right <= 0 || (level !== null && level >= left && level <= right)) &&
      App.TimeManager.getLeftTimeBySerEnd(itemBase.limit_time) > 0
    );
  }

  /** What lies on a page follows the order in which things came; only the page itself is sorted. */
  private findPage(): VoAuctionItem[] {
    const found = auctionMgr.getAllAuctionItems().filter((item) => this.isItemMatch(item));
    const pages = Math.max(1, Math.ceil(found.length / PAGE_SIZE));
    // The list may have shrunk since the page was chosen. With 23 found there are 3 pages; page 5
    // becomes 3, which starts at 20 and holds the last 3 offers. With none found one empty page
    // remains.
    this.page = Math.min(this.page, pages);
    this.pager.initData(pages, this.page);
    const start = (this.page - 1) * PAGE_SIZE;
    return this.headings.sortData(found.slice(start, start + PAGE_SIZE));
  }

  private UpdateList(type = this.type): void {
    this.type = type;
    this.list.ShowData(this.findPage());
  }
  private refreshList(): void {
    this.list.UpdateData(this.findPage());
  }
}
