/*
 * Switches one list between the wares of the guild's store and an empty page for gifts. Both
 * buttons go through choose, which keeps the choice in isGift, and updateView fills the list from
 * that flag. A change of the purchase record redraws the list and leaves the choice alone.
 */
import { gameProto } from '#proto';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { GUILD_STORE, waresOf } from '../../shop/model/wares';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** The wares of the guild's store. Nothing lies on the counter for gifts yet. */
export class GuildShopPanel extends BasePage {
  btnShop!: UIButton;
  btnGift!: UIButton;
  list!: VirtualViewList<CFG_StoreItem>;
  private isGift = false;

  protected override onLoad(): void {
    this.btnShop.setOnClick(() => this.choose(false), this);
    this.btnGift.setOnClick(() => this.choose(true), this);
    this.redrawOn([dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord)], this.updateView);
    // Agrees with isGift, which starts as false, so the marked button and the first list match.
    this.btnShop.checked = true;
    this.updateView();
  }

  private choose(isGift: boolean): void {
    if (isGift === this.isGift) return;
    this.isGift = isGift;
    this.updateView();
  }

  private updateView(): void {
    this.list.UpdateData(this.isGift ? [] : waresOf(GUILD_STORE));
  }
}
