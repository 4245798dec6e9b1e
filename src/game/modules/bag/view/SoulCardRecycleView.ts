/*
 * Lists the soul cards that pass the filter, the highest quality first, shows what the selected
 * ones would give and recycles them. The selection lives in the shared BagManager and the filter
 * is kept under LIST, so both outlast the view unless onDestroy clears them. The cells are drawn
 * by their index in cards, which is replaced just before the list reloads. Changes in the bag or
 * the filter redraw the cards a little later, while a change of selection redraws only the rewards
 * at once.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BagItemType, bagItem } from '../../commonComp/cells/bagItem';
import type { FilterCom } from '../../commonComp/lists/FilterCom';
import { showReward } from '../../commonComp/rewards/showReward';
import { BagManager } from '../model/BagManager';
import { FilterType } from '../model/FilterType';
import { clearFilters, filterText } from '../model/filterOptions';
import { recycleSelected } from '../model/recycleSelected';
import type { VoItemData } from '../model/VoItemData';

const LIST = FilterType.SoulCardRecycle;
const manager = BagManager.instance;

/** Turns soul cards into what they are worth. */
export class SoulCardRecycleView extends PlainView {
  soulCardScr!: VirtualViewList;
  bagItemPrefab!: Prefab;
  getSv!: VirtualViewList<VoItemData>;
  btn!: UIButton;
  btnFilter!: UIButton;
  filterLab!: Label;
  filterCom!: FilterCom;
  emptyNode!: Node;
  private cards: readonly VoItemData[] = [];

  override showMask = true;
  override canClickBgClose = true;

  override addUIBindEvents(): void {
    // The callback works the rewards out anew from whatever is selected once recycleSelected calls
    // it.
    this.btn.setOnClick(() => recycleSelected(() => this.showRewards()), this);
    this.btnFilter.setOnClick(this.toggleFilter, this);
    this.getSv.SetCallbacks({ onItemUpdate: showReward });
    // The list needs the template and the callback below before showCards hands it any data.
    this.soulCardScr.RegisterTemplate('soulCardBagItem', this.bagItemPrefab, true);
    this.soulCardScr.SetCallbacks({
      onItemUpdate: (cell, index) =>
        cell.getComponent(bagItem)!.initForBag(this.cards[index]!, true, BagItemType.recyle),
    });
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.BAG_ITEM_SELECT, this.showRewards);
    this.listen(GameEvent.ITEM_CHANGE, this.updateLater);
    this.listen(GameEvent.BAG_EQUIP_FILTER_CHANGE, () => {
      this.filterLab.string = filterText(LIST);
      // A new filter can leave far fewer cards, so the old scroll position may lie beyond the end
      // of the list.
      this.soulCardScr.ScrollToTop(0);
      this.updateLater();
    });
  }

  protected override start(): void {
    this.showCards();
    this.showRewards();
  }

  protected override onDestroy(): void {
    // The manager is shared. Without this, whoever uses it next would find these cards still
    // selected.
    manager.clearSelect();
    clearFilters(LIST);
  }

  private updateLater(): void {
    framework.timer.callLater(this, this.showCards);
  }

  private showCards(): void {
    if (!this.isValid) return; // closed in the frame in which something changed
    const { enBag_SoulCard } = gameProto.enum_def.BagType;
    // Comparing b with a puts the highest first: qualities 5, 9 and 7 come out as 9, 7, 5.
    this.cards = App.UserController.bagInfo
      .getFilterEquips(enBag_SoulCard, LIST)
      .sort((a, b) => b.getQuality() - a.getQuality());
    this.emptyNode.active = !this.cards.length;
    // One entry for each card keeps the indices that reach onItemUpdate within cards. That is why
    // cards has to be set before this call.
    this.soulCardScr.ReloadData(this.cards.map(() => ''));
  }

  private showRewards(): void {
    this.getSv.UpdateData(manager.getRecycleRewards());
  }

  private toggleFilter(): void {
    const { filterCom } = this;
    // The state is read again after setOpen, so the filter is filled only when this click has
    // opened it.
    filterCom.setOpen(!filterCom.node.active);
    if (filterCom.node.active) filterCom.updateView(LIST);
  }
}
