/*
 * Shows the whole collection as shelves by quality, or a flat list of the artifacts that can gain
 * a star or a level. The buttons write the choice to listFilter, which is shared with the cards;
 * showLists then switches the two lists and refreshList fills the flat one. The shelves are loaded
 * once in start, and their cards keep themselves up to date. The page that holds this view calls
 * refreshList again when its tab is selected.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ArtifactWay, CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { ViewId } from '../../../../config/ViewConst';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { allOwned } from '../model/artifacts';
import { Filter, listFilter } from '../model/listFilter';
import { ArtifactItem1, shelfHeight } from './ArtifactItem1';

/** The kind of training on its page. */
const ARTIFACTS = 3;

/** All artifacts, by their quality. */
export class ArtifactListView extends BasePage {
  countLab!: RichTextEx;
  /** By filter. */
  filters: UIButton[] = [];
  list!: VirtualViewList;
  listOther!: VirtualViewList<CFG_ArtifactItemsEx>;
  trainBtn!: UIButton;
  overviewBtn!: UIButton;
  private readonly shelves = CFG_ArtifactItemsEx.getListByQuality();

  protected override onLoad(): void {
    // A button's position in the array is its filter value and also the index of its red dot, so
    // the order must match Filter.
    this.filters.forEach((button, filter) => {
      button.setOnClick(() => this.choose(filter), this);
      this.bindRedPoint(Dot.ARTIFACT_UPGRADE, button.node, filter);
    });
    this.filters[Filter.All]!.checked = true;
    this.trainBtn.setOnClick(() => App.ViewManager.show(ViewId.BLESS_PAGE, { viewType: ARTIFACTS }), this);
    this.bindRedPoint(Dot.ARTIFACT_BLESS_ALL, this.trainBtn.node);
    this.overviewBtn.setOnClick(() => App.ViewManager.show(ViewId.ARTIFACT_PROPERTY_VIEW, { pageType: 0 }), this);
    this.list.SetCallbacks({
      // The list hands over a row index, which is valid for shelves because ReloadData gets one
      // entry for each of them.
      onItemUpdate: (cell, i) => cell.getComponent(ArtifactItem1)!.UpdateItem(this.shelves[i]!, i),
    });
    this.listOther.SetCallbacks({
      onItemUpdate: (card, i) => {
        card.name = `Artifact\u200cItem2_${i}`;
      },
    });
    this.listen(GameEvent.ARTIFACT_LIST_CHANGE, this.showCount);
    this.showCount();
    this.showLists();
  }
  protected override start(): void {
    // The heights are given up front, since shelves differ in their number of lines.
    this.list.ReloadData(
      this.shelves.map(() => ''),
      this.shelves.map(shelfHeight),
    );
    this.refreshList();
  }
  protected override onDestroy(): void {
    // listFilter belongs to the module and outlives this view. The next one checks the button for
    // all in onLoad, so the stored choice has to agree with it.
    listFilter.shown = Filter.All;
  }

  private showCount(): void {
    // Counts all artifacts on the shelves, owned or not: shelves of 5, 7 and 3 give 15.
    const shown = this.shelves.reduce((sum, shelf) => sum + shelf.length, 0);
    this.countLab.string = markup`神器阁(<color=#EED757>${allOwned().length}</color>/${shown})`;
  }

  private choose(filter: Filter): void {
    // A second tap on the same filter would otherwise rebuild the list for nothing.
    if (filter === listFilter.shown) return;
    listFilter.shown = filter;
    // Makes the chosen list active before it is filled.
    this.showLists();
    this.refreshList();
  }
  private showLists(): void {
    this.list.node.active = listFilter.shown === Filter.All;
    this.listOther.node.active = listFilter.shown !== Filter.All;
  }

  /** Whoever looks at all keeps what was filtered last. */
  refreshList(): void {
    if (listFilter.shown === Filter.All) return;
    // All is already ruled out here, so whatever isn't Star counts as Level.
    const way = listFilter.shown === Filter.Star ? ArtifactWay.Star : ArtifactWay.Level;
    const found = CFG_ArtifactItemsEx.getList().filter((row) => row.canUpgrade(row.id, way, row.piece));
    // Empties the list explicitly, so that artifacts found earlier don't stay on show.
    if (!found.length) return this.listOther.Clear();
    this.listOther.ShowData(found, { of: listFilter.shown });
  }
}
