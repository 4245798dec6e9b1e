/*
 * Shows one row of the arena's award table: the range of places, a background that fits them, and
 * the items they bring.
 */
import type { CFG_ArenaWeekRankAward } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { showPlace } from '../../commonComp/heroes/showPlace';
import { itemsOf } from '../../shop/model/awards';

/** By the place. All others look alike. */
const ROWS: Readonly<Record<number, string>> = { 1: 'list_jjc_008', 2: 'list_jjc_009', 3: 'list_jjc_010' };

/** What some places bring. */
export class ArenaAwardItem extends ItemBase<CFG_ArenaWeekRankAward> {
  rankBg!: ResSprite;
  rankIcon!: ResSprite;
  rankLab!: Label;
  awards!: CellRow<bagItem>;

  override UpdateItem(row: CFG_ArenaWeekRankAward, index = 0): void {
    super.UpdateItem(row, index);
    const { minRank, maxRank, awards } = row;
    // The first place of the range decides. A row for place 1 gets its own picture, and one that
    // starts at 4 isn't in ROWS and falls back to the common one.
    this.rankBg.setSpriteFrame(`${Bundles.ARENA}arena`, ROWS[minRank] ?? 'list_jjc_011');
    showPlace(this.rankIcon, this.rankLab, minRank, maxRank);
    // The awards are stored in the table's own form, so itemsOf has to turn them into items before
    // the cells can show them.
    fillCells(this.awards, itemsOf(awards));
  }
}
