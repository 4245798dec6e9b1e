import type { CFG_ArenaWeekRankAward } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { bagItem } from '../../commonComp/bagItem';
import { showPlace } from '../../commonComp/showPlace';

/** By the place. All others look alike. */
const ROWS: Readonly<Record<number, string>> = { 1: 'list_jjc_008', 2: 'list_jjc_009', 3: 'list_jjc_010' };

/** What some places bring. */
export class ArenaAwardItem extends ItemBase<CFG_ArenaWeekRankAward> {
  rankBg!: ResSprite;
  rankIcon!: ResSprite;
  rankLab!: Label;
  /** From the right end. */
  awards: bagItem[] = [];

  override UpdateItem(row: CFG_ArenaWeekRankAward, index = 0): void {
    super.UpdateItem(row, index);
    const { minRank, maxRank, awards } = row;
    this.rankBg.setSpriteFrame(`${Bundles.ARENA}arena`, ROWS[minRank] ?? 'list_jjc_011');
    showPlace(this.rankIcon, this.rankLab, minRank, maxRank);
    const items = GlobalFunc.parseItems(awards).reverse();
    this.awards.forEach((cell, i) => {
      const item = items[i];
      cell.node.active = !!item;
      if (item) cell.initForShow(item, true);
    });
  }
}
