/*
 * Fills the shop page that both carnivals share. The numbers with which the window was opened
 * choose the set of goods, and from it come the mount, the pictures, the title and the store whose
 * wares are listed.
 */
import { gameProto } from '#proto';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { NormalModelCom } from '../../commonComp/heroes/NormalModelCom';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import { waresOf } from '../../shop/model/wares';
import { goodsOf, isLaunch } from '../model/goods';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** What the coins of a carnival buy. The mount that one saves for stands beside it. */
export class AdventureShopPage extends BasePage<CarnivalOpening> {
  list!: VirtualViewList<CFG_StoreItem>;
  figure!: NormalModelCom;
  banner!: Sprite;
  bannerGround!: Sprite;
  /** Under the mount of the first carnival. */
  stand!: Node;
  title!: RichTextEx;

  /**
   * A purchase changes only the record of what was bought, so only the list is renewed then, not
   * the mount or the title.
   */
  protected override onLoad(): void {
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord)], this.updateContent);
  }

  /**
   * An opening of [1, 1], or none at all, shows the first carnival with its stand; [1, 2] shows
   * the other one without it.
   */
  override onPage(): void {
    const { figure, prize, coin, shop } = goodsOf(this.viewData);
    this.figure.setData(figure());
    this.stand.active = isLaunch(this.viewData);
    [this.banner.picture, this.bannerGround.picture] = shop;
    this.title.string = markup`${coin}限时兑换绝版坐骑<color=#EED757>【${prize}】</color>`;
    this.updateContent();
  }

  private updateContent(): void {
    this.list.UpdateData(waresOf(goodsOf(this.viewData).store));
  }
}
