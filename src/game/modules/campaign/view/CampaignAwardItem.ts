/*
 * Draws one row of an award list, either for a span of places or for a share of the land. Which of
 * the two it is depends on whether the row has a range field, and that decides the background and
 * whether the medal or a percentage is set up. The award cells are filled in the same way for
 * both.
 */
import type {
  CFG_SparkExpDailyAward,
  CFG_SparkExpDayRankAward,
  CFG_SparkExpWeekAward,
  CFG_SparkExpWeekRankAward,
} from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { showPlace } from '../../commonComp/heroes/showPlace';
import { itemsOf } from '../../shop/model/awards';

/** By places, or by how much of the land a town has lit. */
export type AwardRow =
  CFG_SparkExpDayRankAward | CFG_SparkExpWeekRankAward | CFG_SparkExpDailyAward | CFG_SparkExpWeekAward;

const [BEST, OTHER] = ['list_jjc_008', 'list_jjc_011'];
const ROWS: Readonly<Record<number, string>> = { 1: BEST, 2: 'list_jjc_009', 3: 'list_jjc_010' };
/** Shares are hundredths of a percent above it. */
const NO_SHARE = 1000;
/**
 * Compared after NO_SHARE is taken off: a rate of 6000 leaves 5000, which is 50%.
 */
const GREAT_SHARE = 5000;

/** What some places or a share of the land bring. */
export class CampaignAwardItem extends ItemBase<AwardRow> {
  bg!: ResSprite;
  medal!: ResSprite;
  rankLab!: Label;
  awards!: CellRow<bagItem>;

  override UpdateItem(row: AwardRow, index = 0): void {
    super.UpdateItem(row, index);
    if ('range' in row) this.showPlaces(row.range);
    else this.showShare(row.rate - NO_SHARE);
    fillCells(this.awards, itemsOf(row.awards));
  }

  /**
   * A range of one number, such as [4], counts as 4 to 4. The background goes by the first place
   * alone, so 4 to 10 gets the common one.
   */
  private showPlaces([first = 0, last = first]: readonly number[]): void {
    this.bg.setSpriteFrame(`${Bundles.ARENA}arena`, ROWS[first] ?? OTHER);
    showPlace(this.medal, this.rankLab, first, last);
  }
  /**
   * A rate of 3550 arrives here as 2550 and reads 25%+. The medal and label are switched each
   * time, as the item may have shown places before.
   */
  private showShare(share: number): void {
    this.bg.setSpriteFrame(`${Bundles.ARENA}arena`, share >= GREAT_SHARE ? BEST : OTHER);
    this.medal.node.active = false;
    this.rankLab.node.active = true;
    this.rankLab.string = `${Math.floor(share / 100)}%+`;
  }
}
