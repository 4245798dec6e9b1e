/*
 * Lists the weapon tiers with their chances. The view passes the whole table to a virtual list in
 * reverse order, and each cell fills itself from one tier, whose id doubles as its quality.
 */
import { CFG_WeaponBook } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { WeaponCell } from '../../commonComp/cells/WeaponCell';

type Tier = CFG_WeaponBook;

/** Weapons of one quality, and how often a draw brings one. */
export class NWeaponLotteryBookCell extends ItemBase<Tier> {
  frame!: ResSprite;
  descLab!: Label;
  rateLab!: Label;
  weapons!: CellRow<WeaponCell>;

  override UpdateItem(tier: Tier, index = 0): void {
    super.UpdateItem(tier, index);
    // The frame's number is one above the tier's id, padded to three digits: tier 4 uses
    // "box_jncj_005".
    this.frame.setSpriteFrame(`${Bundles.SKILL_UI}skilldraw`, `box_jncj_${String(tier.id + 1).padStart(3, '0')}`);
    this.descLab.string = tier.desc1;
    this.descLab.node.color = ColorUtils.getColorByQuality(tier.id);
    this.rateLab.string = `${tier.desc2}%`;
    // Entries that can't be parsed turn into an empty list and vanish, so the row has no holes.
    const weapons = tier.item.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);
    this.weapons.fill(weapons, (cell, weapon, place) => cell.UpdateItem(weapon, place));
  }
}

/** All weapons that can be drawn, the best ones first. */
export class NWeaponLotteryBookView extends PlainView {
  list!: VirtualViewList<Tier>;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    // Copied first, because reverse works in place and would turn the table's own list round for
    // its other readers.
    this.list.ShowData([...CFG_WeaponBook.getList()].reverse());
  }
}
