/*
 * Shows the places for soul cards above a filtered list of the cards in the bag. Events redraw the
 * places at once and put the list off through callLater. When a card is announced that needs a
 * place, isChoosing holds back redraws of the places until the exit event ends the choice. Each
 * opening starts afresh, with no filter, no choice and a new list.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { FilterType } from '../../bag/model/FilterType';
import { clearFilters, filterText } from '../../bag/model/filterOptions';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BagItemType, bagItem } from '../../commonComp/cells/bagItem';
import type { FilterCom } from '../../commonComp/lists/FilterCom';
import type { SoulCardItem } from './SoulCardItem';
import { showBonds, showTotals } from './soulCardBonds';

const LIST = FilterType.SoulCard;

/** The six places, and the cards that lie in the bag. */
export class SoulCardBagPage extends BComponent {
  /**
   * The index counts from 0 and the place from 1: places[0] shows place 1.
   */
  places: SoulCardItem[] = [];
  list!: VirtualViewList<VoItemData>;
  empty!: Node;
  btnFilter!: UIButton;
  filterLab!: Label;
  filterCom!: FilterCom;
  btnSuit!: UIButton;
  btnAttr!: UIButton;
  btnRecycle!: UIButton;
  /** A card looks for a place. */
  private isChoosing = false;

  protected override onLoad(): void {
    this.btnSuit.setOnClick(showBonds, this);
    this.btnAttr.setOnClick(showTotals, this);
    this.btnRecycle.setOnClick(() => App.ViewManager.show(ViewId.SOUL_CARD_RECYLE), this);
    this.btnFilter.setOnClick(this.toggleFilter, this);
    this.list.SetCallbacks({
      onItemUpdate: (node) => {
        const cell = node.getComponent(bagItem)!;
        cell.initForBag(cell.mData!, true, BagItemType.normal);
      },
    });
    // The red points take the index from 0, unlike setCardData, which takes the place from 1.
    this.places.forEach((place, i) => this.bindRedPoint(RedPointType.SOUL_CARD_HOLE_ITEM, place.node, i));
    this.listenOwn([Prop.SoulCardUnlockFlag], this.showPlaces);
    this.listen(GameEvent.EQUIPMENT_UPDATE, () => {
      this.showPlaces();
      this.updateLater();
    });
    this.listen(GameEvent.EQUIPMENT_SOUL_CARD_EXIT_INLAY_STATUS, this.endChoice);
    this.listen(GameEvent.EQUIPMENT_SOUL_CARD_INLAY_STATUS, (series) => {
      // Ends an earlier choice first, which brings back the places it had hidden and clears their
      // newcomer. The flag must be set after this, since endChoice resets it and showPlaces does
      // nothing while it is set.
      this.endChoice();
      this.isChoosing = true;
      for (const place of this.places) place.updateInlayState(series);
    });
    this.listen(GameEvent.ITEM_CHANGE, this.updateLater);
    this.listen(GameEvent.BAG_EQUIP_FILTER_CHANGE, () => {
      this.filterLab.string = filterText(LIST);
      this.updateLater();
    });
  }

  protected override start(): void {
    this.open();
  }
  protected override onEnable(): void {
    // The first opening is left to start. Later ones, when the page is shown again, come through
    // here.
    if (this.life.started) this.open();
  }
  protected override onDestroy(): void {
    // The filters are kept outside the page under the type LIST and would outlive it.
    clearFilters(LIST);
  }

  private open(): void {
    // The filters must be cleared before their text is read and the list is filled, as both depend
    // on them.
    clearFilters(LIST);
    this.filterCom.setOpen(false);
    this.filterLab.string = filterText(LIST);
    this.endChoice();
    this.initList();
  }

  private endChoice(): void {
    // Has to be reset before showPlaces, which would otherwise return at once and leave the places
    // in the choice.
    this.isChoosing = false;
    this.showPlaces();
  }

  private showPlaces(): void {
    // A redraw would show the hidden places again and drop the newcomer, so a tap would no longer
    // swap the cards.
    if (this.isChoosing) return;
    this.places.forEach((place, i) => place.setCardData(i + 1, true));
  }

  private updateLater(): void {
    framework.timer.callLater(this, this.initList);
  }

  private initList(): void {
    const { enBag_SoulCard } = gameProto.enum_def.BagType;
    // Cards are left out if their item is not configured or has an empty rec. The filter makes a
    // new array, so the sort does not reorder what the bag returned.
    const cards = App.UserController.bagInfo
      .getFilterEquips(enBag_SoulCard, LIST)
      .filter(({ itemConfigId }) => CFG_Item.getOrNull(itemConfigId)?.rec?.length)
      .sort((a, b) => b.getQuality() - a.getQuality());
    // Goes by what is left after filtering, so a filter that matches nothing shows this sign as
    // well.
    this.empty.active = !cards.length;
    this.list.ShowData(cards, { of: filterText(LIST) });
  }

  private toggleFilter(): void {
    const { filterCom } = this;
    filterCom.setOpen(!filterCom.node.active);
    // Read again after setOpen: the options are filled in when the panel has just been opened, not
    // when it was closed.
    if (filterCom.node.active) filterCom.updateView(LIST);
  }
}
