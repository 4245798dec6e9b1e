/*
 * Draws a soul card, either in a numbered place or on its own, and answers taps on it. setCardData
 * looks up the place, has updateItem draw the card, and then adds what belongs to the place: lock,
 * price, state and level. updateItem alone is enough for a card outside any place, as on the star
 * page. updateInlayState offers the card here for a swap until the next setCardData. A tap goes to
 * the callback if one is set, and otherwise buys the place, swaps the card, shows its tips or
 * gives a hint.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SoulCardGridCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridCfg';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { showBeside } from '../../../../manager/global/showBeside';
import { ImgPathMgr } from '../../../../manager/res/ImgPathMgr';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Equip9 } from '../../../net/protocol/Equip9';
import { requestChange } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { itemPicture } from '../../bag/model/itemPictures';
import { badge, paint, show } from '../../commonComp/cells/cellParts';
import type { Flash } from '../../commonComp/lights/Flash';
import { type AssetComp, PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import { ask } from '../../msgBox/model/ask';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { cardIn, isPlaceOpen, slotOf } from '../model/soulCards';
import { celebrate } from '../upgrade/PieceStage';

/** A place for a soul card: with its traveller, empty, or still closed. */
export class SoulCardItem extends BComponent {
  btn!: UIButton;
  rim!: ResSprite;
  ground!: ResSprite;
  icon!: ResSprite;
  element!: ResSprite;
  elementBack!: Node;
  starNode!: Node;
  starLab!: Label;
  plate!: Node;
  nameLab!: QualityLabel;
  levelLab!: Label;
  add!: Node;
  lock!: Node;
  price!: AssetComp;
  stateLab!: Label;
  select!: Node;
  flash!: Flash;
  /** From 1. 0 for a card that lies in no place. */
  private place = 0;
  private card: EquipmentData | null = null;
  /** Key of a card that looks for a place. */
  private newcomer = '';
  /**
   * Once set, it takes every tap, and the handling for places is skipped.
   */
  private callback: ((place: number, card: EquipmentData | null) => void) | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClick, this);
    // A tap on the price asks for the place, like one beside it.
    const icon = this.price.assetIcon?.getComponent(UIButton);
    // Otherwise the button in the price would take the tap for itself.
    if (icon) icon.touchEnable = false;
  }

  setClickCallBack(callback: (place: number, card: EquipmentData | null) => void): void {
    this.callback = callback;
  }

  /** `tellsPrice`: a closed place can be bought here. */
  setCardData(place: number, tellsPrice: boolean): void {
    const isOpen = isPlaceOpen(place);
    const newcomer = isOpen ? cardIn(place) : null;
    // Compares with the old place and card, so it must run before they are overwritten. Another
    // card in place 3 while place 3 is shown flashes. The first drawing does not, since the place
    // goes from 0 to its number, and neither does taking a card out.
    if (tellsPrice && place === this.place && newcomer && newcomer.series !== this.card?.series) celebrate(this.flash);
    this.place = place;
    this.newcomer = '';
    this.node.active = true;
    // Must come before the lines below: it hides the lock, the plus sign and the price and blanks
    // both labels, so anything set earlier would be lost.
    this.updateItem(newcomer, isOpen);
    show(this.lock, !isOpen);
    show(this.add, isOpen && !this.card);
    // Null for an open place and wherever no price is wanted. Otherwise it is the first entry of
    // unlock, the same one that offer charges.
    const price = isOpen || !tellsPrice ? null : CFG_SoulCardGridCfg.getSoulCardGridCfg(place)?.unlock[0];
    this.price.setData(price, PRICE_ALONE);
    // A card or a price speaks for itself and leaves the text blank. Without them, an open place
    // is called unfitted and a closed one locked.
    this.stateLab.string = this.card || price ? '' : isOpen ? '未装配' : '未解锁';
    // The level belongs to the slot and not to the card, so an open place shows it even when it is
    // empty.
    const level = EquipmentManager.instance.getEquipGridStrong(slotOf(place));
    this.levelLab.string = isOpen ? `Lv.${level}` : '';
  }

  /** `isOpen`: a card could lie here. */
  updateItem(card: EquipmentData | null, isOpen = false): void {
    this.card = card;
    // No card counts as quality 0, which also feeds the name below.
    const quality = card?.getQuality() ?? 0;
    const grade = StringUtils.getIdStr(quality);
    // An open place without a card still gets a ground, that of grade 0, while a closed one gets
    // an empty path. The rim needs a card.
    paint(this.ground, card || isOpen ? `${Bundles.SOUL_CARD_BG}bg_hk_kapaidi_${grade}` : '');
    paint(this.rim, card ? `${Bundles.SOUL_CARD_BG}bg_hk_kapaikuang_${grade}` : '');
    paint(this.icon, card ? itemPicture(card) : '');
    paint(this.element, card?.attrType ? Bundles.KIT : '', card ? ImgPathMgr.getAttrsTypePng(card.attrType) : '');
    show(this.plate, !!card);
    show(this.elementBack, !!card);
    // Puts the item back to a plain card, so that nothing stays from an earlier use. setCardData
    // and setSelect turn on again what they need.
    for (const node of [this.lock, this.add, this.select, this.price.node]) show(node, false);
    badge(this.starNode, this.starLab, card?.star ?? 0);
    this.nameLab.setName(card?.getName() ?? '', quality);
    this.levelLab.string = this.stateLab.string = '';
  }

  setSelect(isOn: boolean): void {
    show(this.select, isOn);
  }

  /** A card that has no room: who sits here may go. All other places are hidden. */
  updateInlayState(series: string): void {
    // An empty place gets an empty key, which onClick takes as no swap under way.
    this.newcomer = this.card ? series : '';
    this.setSelect(!!this.card);
    this.node.active = !!this.card;
  }

  private onClick(): unknown {
    // The order of the checks matters: the callback comes first, then a closed place, then an
    // empty one, so from there on a card is certain to be here.
    const { card, place, newcomer } = this;
    if (this.callback) return this.callback(place, card);
    if (!isPlaceOpen(place)) return this.offer();
    if (!card) return App.showTip('请镶嵌魂卡');
    const slot = slotOf(place);
    if (newcomer) {
      Equip9.sendPutOn(slot, newcomer);
      // The page ends its choice on this and redraws the places, without waiting for the server's
      // answer.
      App.EventManager.emit(GameEvent.EQUIPMENT_SOUL_CARD_EXIT_INLAY_STATUS);
      return;
    }
    showBeside(this.node, ViewId.EQUIPMENT_TIP_VIEW, { data: card, soulcardPos: slot, isInBag: true });
  }

  private async offer(): Promise<unknown> {
    // Kept from before the question, so the place that is paid for is the one the player was asked
    // about.
    const { place } = this;
    const price = CFG_SoulCardGridCfg.getSoulCardGridCfg(place)?.unlock[0];
    if (!price) return;
    // Runs from the callback of afford, and names the property that the bag page listens to for
    // redrawing its places.
    const open = () => requestChange(() => Equip9.sendSoulCardUnlock(slotOf(place)), Prop.SoulCardUnlockFlag);
    const question = { title: '解锁槽位', price, before: markup`是否消耗`, after: `解锁槽位${place}` };
    // A refusal ends it here, before afford is called.
    return (await ask(question)) && afford(price, TIPS_TYPE.default, open);
  }
}
