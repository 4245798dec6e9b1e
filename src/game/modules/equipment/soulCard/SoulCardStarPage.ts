/*
 * Lets the player pick a soul card, feed it with other cards and try for its next star. The parent
 * class holds the target and the common parts, while this class supplies the candidates, the
 * number of cards needed, the drawing and the request. The getter next is the hub: it gives the
 * row of the coming star, or null without a target or at the top, and drawing, need and tap all
 * follow from it.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SoulCardStarCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardStarCfg';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { hasStars } from '../model/soulCardFate';
import { StrengthViewType } from '../model/upgradeKinds';
import { StarPanel } from '../upgrade/StarPanel';
import { cardLuck, inOrder, luckyRows } from '../upgrade/starRows';
import { by } from '../upgrade/TargetPanel';
import { elementOf } from '../upgrade/weaponTargets';
import type { SoulCardItem } from './SoulCardItem';

/**
 * Divides the configured rate into percent. The result is rounded down: a rate of 2550 gives 25.5
 * and shows as 25%.
 */
const PERCENT = 100;

/** Lifts a soul card by a star, with copies of it or cards that stand for any. It may fail. */
export class SoulCardStarPage extends StarPanel {
  card!: SoulCardItem;
  /** What lifts it, while there is another star. */
  hint!: Node;
  rateLab!: RichTextEx;
  flash!: Flash;
  protected override readonly tapMs = 250;
  protected override readonly question = { kind: StrengthViewType.SOUL_CARD, title: '选择需要升星的魂卡' };

  protected override onLoad(): void {
    // With a callback set, the item skips its handling of places and taps show the tips of the
    // card.
    this.card.setClickCallBack((_, card) => GlobalFunc.showItemTips(card, this.card.node));
    this.action.thing = this.flash.node;
    this.listen(GameEvent.EQUIPMENT_SOUL_CARD_UP_STAR_FAIL, this.startAnew);
  }

  private cards(): EquipmentData[] {
    return App.UserController.bagInfo.getAllEquips(gameProto.enum_def.BagType.enBag_SoulCard);
  }

  protected override candidates(): readonly EquipmentData[] {
    // Quality and star are negated here but plain in the order used by draw, so the two run
    // opposite ways. Element and item id settle ties.
    const order = by<EquipmentData>(
      (one) => -one.getQuality(),
      ({ star }) => -star,
      elementOf,
      ({ itemConfigId }) => itemConfigId,
    );
    const worn = EquipmentManager.instance.wornIn(StdItemType.SOUL_CARD_BAG_TYPES);
    // Worn cards stay in front in the order of their slots, and just the cards from the bag are
    // sorted.
    return [...worn.filter(hasStars), ...this.cards().filter(hasStars).sort(order)];
  }

  private get next(): CFG_SoulCardStarCfg | null {
    const { target } = this;
    // The highest star depends on the quality. If it is 5, a card with 2 stars gets the row of
    // star 3, and one with 5 gets null.
    const isTop = !target || target.star >= CFG_SoulCardStarCfg.getMaxStar(target.getQuality());
    return isTop ? null : CFG_SoulCardStarCfg.getByKeys(target.star + 1);
  }
  protected get needed(): number {
    // 0 at the top or without a target, when nothing can be fed.
    return this.next?.consume ?? 0;
  }

  protected override draw(card: EquipmentData): void {
    const { next } = this;
    this.card.updateItem(card);
    this.stars.setStar(card.star, !!next);
    this.rows.UpdateData([
      { heading: '随机属性' },
      ...luckyRows(inOrder(card.getRandomAttrs()), card.star, cardLuck(card.getQuality())),
    ]);
    this.feeding.active = this.hint.active = !!next;
    const chance = HtmlUtils.makeGreenHtml(markup`${Math.floor((next?.rate ?? 0) / PERCENT)}%`);
    this.rateLab.string = next ? markup`成功率：${chance}` : '';
    // Leaves before costs and materials are set, as there is no row to read them from.
    if (!next) return this.action.setDone('当前魂卡已达最高星级');
    this.action.setCosts(next.consume_item);
    const cards = this.cards();
    // A copy shares the item id. The series tells single cards apart, and comparing it keeps the
    // card from being offered as food for itself.
    const twins = cards.filter(({ itemConfigId: id, series }) => id === card.itemConfigId && series !== card.series);
    const order = by<EquipmentData>(
      ({ star }) => star,
      (one) => one.getQuality(),
    );
    const wild = cards.filter(({ itemConfigId }) => itemConfigId === StdItemId.soulCardAny);
    // The cards that stand for any come before the copies, which are sorted by star and then by
    // quality.
    this.materials.setItems([...wild, ...twins.sort(order)], card);
  }

  protected onClickStar(): unknown {
    // Takes next once, so the checks, the cost and the request all rest on the same row.
    const { target, next } = this;
    if (!target) return;
    if (!next) return App.showTip('已提升到最大星级');
    const { chosen } = this.materials;
    // Checked before the money, so a lack of cards is reported first.
    if (chosen.length < next.consume) return App.showTip('材料不足');
    // Made before afford, so the request sends the cards as they were chosen at the tap.
    const keys = chosen.map(({ series }) => series);
    const send = (): void => Equip9.sendSoulCardUpgradeStar(target.series, keys);
    return afford(next.consume_item, TIPS_TYPE.matrial, () =>
      request(send, ['s_weapon_star_up_ret_6', 's_soulcard_up_star_fail_10']),
    );
  }
}
