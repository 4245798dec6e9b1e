/*
 * Fills one card with a paid fund: the name and price come from its store row, the two lists from
 * its award rows. The fund is kept after drawing, because the button state is worked out again
 * whenever the gift data changes, without another call to updateItem. Paying only starts the
 * purchase here; the card changes when that event arrives.
 */
import { type CFG_AbyssFund, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AbyssFundAwardsEx } from '../../../../config/newCfg/abyss/CFG_AbyssFundAwardsEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPreview } from '../../commonComp/rewards/showReward';
import { itemsOf } from '../../shop/model/awards';
import { OfferKind } from '../../shop/model/offers';
import { pay } from '../../shop/model/pay';
import { isFundOwn } from '../model/fund';

/** A paid share: what it gives at once, and what it gives in all. */
export class abyssActivityRmbGiftItem extends BComponent {
  nameLab!: Label;
  list1!: VirtualViewList<VoItemData>;
  list2!: VirtualViewList<VoItemData>;
  buyBtn!: UIButton;
  isBuy!: Node;
  /**
   * Null until the first updateItem; until then updataBtnState treats the card as not owned and
   * shows the buy button.
   */
  private fund: CFG_AbyssFund | null = null;

  protected override onLoad(): void {
    for (const list of [this.list1, this.list2]) list.SetCallbacks({ onItemUpdate: showPreview });
    this.redrawOn([GameEvent.GIFTBAG_DATA_CHANGE], this.updataBtnState);
  }

  updateItem(fund: CFG_AbyssFund): void {
    this.fund = fund;
    const offer = CFG_StoreRmbItem.getOrNull(fund.rmb);
    // The order of the rows matters: the first goes to list1, the second to list2.
    const [now, all] = CFG_AbyssFundAwardsEx.getListById(fund.id);
    this.list1.ShowData(itemsOf(now));
    this.list2.ShowData(itemsOf(all));
    this.nameLab.string = offer?.name ?? '';
    // With no store row the name is empty and the title is the currency sign alone.
    this.buyBtn.setButtonTitle(`￥${offer?.rmb ?? ''}`);
    this.buyBtn.setOnClick(() => pay(OfferKind.AbyssFund, fund.rmb), this);
    this.updataBtnState();
  }
  updataBtnState(): void {
    // Exactly one of buyBtn and isBuy is visible, since both follow this one value.
    const isOwn = !!this.fund && isFundOwn(this.fund.id);
    this.buyBtn.node.active = !isOwn;
    this.isBuy.active = isOwn;
  }
}
