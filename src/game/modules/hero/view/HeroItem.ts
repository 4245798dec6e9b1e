/*
 * Fills one cell of the hero list with the picture and profession badge of its row. UpdateItem
 * sets what is fixed for a row and then calls refresh, which the events also call for what can
 * change: the cover, the grey face and the red point.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { ownHero } from '../model/heroes';

/** The badges of the professions follow their large pictures. */
const BADGES = 6;

/** A hero in the list. */
export class HeroItem extends ItemBase<CFG_Hero> {
  imag!: ResSprite;
  icontips!: ResSprite;
  face!: Node;
  /** Over those who haven't joined. */
  isHave!: Node;
  redPoint!: Node;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.ITEM_CHANGE], this.refresh);
    this.listen(GameEvent.HERO_LIST_CHANGE, this.refresh);
  }

  override UpdateItem(row: CFG_Hero, index = 0): void {
    super.UpdateItem(row, index);
    this.node.name = `heroItem_${row.id}`;
    // Profession 2 asks for badge 2 + 6 = 8.
    this.icontips.setSpriteFrame(Bundles.HEROUI, `icon_yx_${StringUtils.getIdStr(row.prof + BADGES, 2)}`);
    this.imag.setSpriteFrame(Bundles.HERO + row.head);
    this.refresh();
  }

  private refresh(): void {
    const row = this.mData;
    // An event may come before the cell has been given a row.
    if (!row) return;
    // The cover goes only when the hero is owned and his condition is met; the grey follows it.
    this.isHave.active = !ownHero(row.id) || !row.checkAchieve();
    CommonUtils.setNodeSpriteGray(this.face, this.isHave.active);
    this.redPoint.active = CFG_Hero.checkRedPoint(row.id);
  }
}
