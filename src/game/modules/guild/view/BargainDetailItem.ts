/*
 * Fills one row in the list of price cuts: place, name and amount. The place comes from the row's
 * index alone, so the order of the list decides who gets a medal.
 */
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { showPicture } from '../../commonComp/cells/showItem';
import type { GuildBargainVo } from '../model/GuildData';

const MEDALS = 3;

/** Somebody who has cut the price of the gift. */
export class BargainDetailItem extends ItemBase<GuildBargainVo> {
  medal!: Sprite;
  placeLab!: Label;
  nameLab!: Label;
  icon!: ResSprite;
  moneyLab!: Label;

  override UpdateItem(cut: GuildBargainVo, index = 0): void {
    super.UpdateItem(cut, index);
    // The index starts at 0: index 2 shows the picture rank-3, index 3 hides the medal and shows
    // the number 4.
    const hasMedal = index < MEDALS;
    this.medal.node.active = hasMedal;
    if (hasMedal) this.medal.picture = `${Bundles.KIT}/rank-${index + 1}`;
    this.placeLab.node.parent!.active = !hasMedal;
    this.placeLab.string = `${index + 1}`;
    this.nameLab.string = cut.playerName;
    const price = CFG_GuildBase.getOrign()?.gift_init_consume;
    // Parsed with a count of 1, since just the picture of the currency is wanted. Without a price
    // in the config the icon stays as it was.
    const item = price && GlobalFunc.parseItem(price.id, price.type, 1);
    if (item) showPicture(this.icon, item);
    this.moneyLab.string = `${cut.money}`;
  }
}
