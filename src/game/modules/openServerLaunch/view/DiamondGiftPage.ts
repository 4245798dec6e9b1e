/*
 * Lists the gift store of whichever carnival the window was opened for, under that carnival's
 * banner, and pairs every ware with a picture before the list draws it.
 */
import { gameProto } from '#proto';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import { stockOf } from '../../shop/model/wares';
import { goodsOf } from '../model/goods';
import type { PicturedWare } from './DiamondGiftItem';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** Bundles for diamonds, and one for nothing. */
export class DiamondGiftPage extends BasePage<CarnivalOpening> {
  banner!: Sprite;
  list!: VirtualViewList<PicturedWare>;

  protected override onLoad(): void {
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord)], this.updateContent);
  }
  override onPage(): void {
    this.banner.picture = goodsOf(this.viewData).giftBanner;
    this.updateContent();
  }

  /**
   * Also runs alone after a purchase, when the banner can stay as it is.
   */
  private updateContent(): void {
    const { gifts, pictures } = goodsOf(this.viewData);
    // Places in the store count from 1, pictures from 0: ware 1 gets the first picture. With four
    // pictures, ware 6 gets the fourth, like any other beyond the end.
    const pictureOf = (idx: number): string => pictures[idx - 1] ?? pictures.at(-1)!;
    this.list.UpdateData(stockOf(gifts).map((ware) => ({ ware, picture: pictureOf(ware.idx) })));
  }
}
