/*
 * Runs the page of daily gifts: a row of cards for the single gifts, and below them a bonus with
 * its own button. Each opening of the page and each change of the payment record or of the gift
 * flags leads to updateContent, which deals the gifts out to the cards and then lets showBonus
 * draw the rest. bonus and state keep what was drawn last, and onClickBonus acts on them.
 */
import { gameProto } from '#proto';
import { type CFG_SeckillGift, CFG_StoreBase, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { VirtualListItemAnimator } from '../../../../framework/game/VirtualList/VirtualListItemAnimator';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import { BasePage } from '../../../component/base/BasePage';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../model/awards';
import { type DailyGiftState, dailyGiftState, dailyGifts } from '../model/dailyOffers';
import { pay } from '../model/pay';
import { claimGift, type DailyGiftItem } from './DailyGiftItem';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** Six small gifts a day, and one more for whoever has them all. */
export class DailyGiftPage extends BasePage {
  cards: DailyGiftItem[] = [];
  awards!: CellRow<bagItem>;
  originPriceLab!: Label;
  stroke!: Node;
  btn!: UIButton;
  btnFace!: Sprite;
  btnLab!: Label;
  dot!: Node;
  doneNode!: Node;

  private bonus: CFG_SeckillGift | undefined;
  private state: DailyGiftState = 'sale';

  protected override onLoad(): void {
    const animator = new VirtualListItemAnimator();
    animator.SetConfig(FADE_IN);
    // The place in the row goes along with the node, so that the animator can tell the cards
    // apart.
    this.cards.forEach(({ node }, i) => animator.TryPlayAppearAnimation(node, i));
    this.btn.setOnClick(this.onClickBonus, this);
    this.redrawOn(
      [dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_RmbBuyRecord), dynEvent(GameEvent.ACMODEL_PROP, Prop.SeckillGiftFlag)],
      this.updateContent,
    );
  }

  override onPage(): void {
    this.trackPayEvent();
    this.updateContent();
  }

  private updateContent(): void {
    const gifts = dailyGifts();
    const singles = gifts.slice(0, this.cards.length);
    // The last gift is the bonus, so the list has to be one longer than the cards: with six cards,
    // places 0 to 5 fill them and place 6 is left for the bonus.
    this.bonus = gifts.at(-1);
    this.cards.forEach((card, i) => {
      // A card without a gift is hidden and not updated, so it may still hold an older one.
      card.node.active = !!singles[i];
      if (singles[i]) card.UpdateItem(singles[i], i);
    });
    // A single gift that is due or taken counts as bought; one of them is enough.
    this.showBonus(singles.some((gift) => dailyGiftState(gift) !== 'sale'));
  }

  private showBonus(hasBoughtOne: boolean): void {
    const { bonus } = this;
    const { seckill_once, seckill_orign } = CFG_StoreBase.getConstants();
    const offer = CFG_StoreRmbItem.getOrNull(seckill_once);
    // Both are hidden before the way out below, so that a missing bonus or offer leaves neither
    // the button nor the mark of completion.
    this.btn.node.active = this.doneNode.active = false;
    if (!bonus || !offer) return;
    this.state = dailyGiftState(bonus);
    // Buying everything at once is possible only while no single gift has been bought. A bonus
    // already due isn't touched by this and can still be fetched.
    const isClosed = this.state === 'sale' && hasBoughtOne;
    this.btn.node.active = this.state !== 'taken';
    this.doneNode.active = this.state === 'taken';
    this.dot.active = this.state === 'due';
    this.btn.disabled = isClosed;
    showButtonKind(this.btnFace, isClosed ? 'off' : 'gold');
    this.btnLab.string = this.state === 'due' ? '领 取' : `￥${offer.rmb} 一键购买`;
    this.originPriceLab.string = `${seckill_orign}元`;
    // The line takes its length from the old price, with 10 to spare, and so has to follow the
    // change of text.
    this.stroke.width = this.originPriceLab.node.width + 10;
    fillCells(this.awards, itemsOf(bonus.awards));
  }

  private onClickBonus(): unknown {
    const offer = CFG_StoreRmbItem.getOrNull(CFG_StoreBase.getConstants().seckill_once);
    if (!this.bonus || !offer) return;
    // A bonus closed by a single purchase is in this state too; only the disabled button keeps it
    // from being paid for.
    if (this.state === 'sale') return pay(offer.type, offer.id);
    // The button is hidden once the bonus is taken, so what gets here is due. Its conditions are
    // checked once more before fetching.
    if (ConditionStd.checkAllMet(this.bonus.condition, true)) claimGift(this.bonus);
  }
}
