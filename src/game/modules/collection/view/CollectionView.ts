/*
 * Lists all collectibles, grouped by type into shelves, with tabs that narrow the list to one
 * shelf. The shelves are built once from the config and don't change. A chosen tab goes to
 * showTab, which stores it and reloads the list; the list then asks for each cell through the
 * shown getter, which depends on that stored tab.
 */
import { App } from '../../../../App';
import { groupBy } from '../../../../config/newCfg/groupBy';
import { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import { CollectionCell, type Shelf, shelfHeight } from './CollectionCell';

/** All collectibles, on a shelf for each kind. */
export class CollectionView extends BasePage {
  list!: VirtualViewList<Shelf>;
  Btn!: UIButton;
  tabs!: NavBtnBar;
  /**
   * Sorted by type and then numbered from 0 without gaps: types 7, 1 and 3 become places 2, 0 and
   * 1. Place picks the tab name, while the red dot goes by type.
   */
  private readonly shelves: readonly Shelf[] = [
    ...groupBy(CFG_CollectionItemsEx.getList(), ({ type }) => type).entries(),
  ]
    .sort(([a], [b]) => a - b)
    .map(([, items], place) => ({ place, items }));
  /**
   * No tab yet. It differs from 0, so the first choice of the tab for all shelves isn't taken for
   * a repeat in showTab. Until then shown has no valid shelf to give.
   */
  private tab = -1;

  protected override onLoad(): void {
    this.Btn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: 0 }), this);
    this.list.SetCallbacks({
      onItemUpdate: (cell, i) => cell.getComponent(CollectionCell)!.UpdateItem(this.shown[i]!, i),
    });
    this.list.SetItemAppearAnimation(FADE_IN);
    this.tabs.onSelectionChanged = (_, tab) => this.showTab(tab);
  }

  protected override start(): void {
    // The tab for everything goes first, which shifts each shelf by one: place 0 is tab 1. The
    // getter shown takes that 1 off again.
    this.tabs.setData([
      { navText: '全部', redType: Dot.COLLECTION_PAGE },
      ...this.shelves.map(({ place, items }) => ({
        navText: App.getLanCustom(`collection_type_${place}`),
        redType: Dot.COLLECTION_INDEX,
        redParam: items[0]!.type,
      })),
    ]);
  }

  /**
   * Tab 0 gives all shelves, tab 3 only the one at index 2.
   */
  private get shown(): readonly Shelf[] {
    return this.tab ? [this.shelves[this.tab - 1]!] : this.shelves;
  }

  private showTab(tab: number): void {
    if (tab === this.tab) return;
    // Has to be stored before shown is read, here and in the cell callback, since both go by
    // this.tab.
    this.tab = tab;
    const { shown } = this;
    // The second list gives each shelf its own height, in the same order as the entries. Their
    // strings are empty because cells are filled by index.
    this.list.ReloadData(
      shown.map(() => ''),
      shown.map(shelfHeight),
      { fromStart: true },
    );
  }
}
