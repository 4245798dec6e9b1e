/*
 * Lists the wares of the general store. Both onPage and a change in the record of store purchases
 * lead to updateContent, which asks waresOf again, so the page keeps no copy that could grow
 * stale.
 */
import { gameProto } from '#proto';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { GENERAL_STORE, waresOf } from '../model/wares';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** The general store: everyday things, and one of them for nothing. */
export class ShopItemPage extends BasePage {
  list!: VirtualViewList<CFG_StoreItem>;

  protected override onLoad(): void {
    // A purchase changes what is left of a ware, so the cards are drawn again when its record
    // changes.
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord)], this.updateContent);
  }

  override onPage(): void {
    this.updateContent();
  }

  private updateContent(): void {
    this.list.UpdateData(waresOf(GENERAL_STORE));
  }
}
