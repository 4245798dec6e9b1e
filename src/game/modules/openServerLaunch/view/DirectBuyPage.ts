/*
 * Shows the carnival's offers as a list and builds it anew whenever the player's record of
 * purchases changes. The view data choose the goods, and with them the banner and the offers.
 */
import { gameProto } from '#proto';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import { offersInOrder, offersOf } from '../../shop/model/offers';
import { goodsOf } from '../model/goods';
import type { PlacedOffer } from './DirectBuyItem';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** Bundles for money, and one for nothing. */
export class DirectBuyPage extends BasePage<CarnivalOpening> {
  banner!: Sprite;
  list!: VirtualViewList<PlacedOffer>;

  protected override onLoad(): void {
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_RmbBuyRecord)], this.updateContent);
  }
  override onPage(): void {
    this.trackPayEvent();
    this.banner.picture = goodsOf(this.viewData).offerBanner;
    this.updateContent();
  }

  private updateContent(): void {
    const { offers } = goodsOf(this.viewData);
    // The list follows offersInOrder, but the place is looked up in offersOf. A bundle therefore
    // keeps its picture when it moves to another position in the list.
    const places = offersOf(offers);
    this.list.UpdateData(offersInOrder(offers).map((offer) => ({ offer, place: places.indexOf(offer) })));
  }
}
