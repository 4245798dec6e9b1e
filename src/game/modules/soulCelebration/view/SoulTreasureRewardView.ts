/*
 * Lists what the pool may give, in three parts: the great prizes with their names, a middle row,
 * and the rest in a scrolling list. The rows are read once at the start, and the same two helpers
 * turn each of them into an item and a chance, so all three parts show them alike.
 */
import { CFG_SoulCelebrationEx } from '../../../../config/newCfg/tasks/CFG_SoulCelebrationEx';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { CellRow } from '../../../component/lists/CellRow';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { BagItemText } from '../../commonComp/cells/BagItemText';

const POOL = 1;
const [GREAT, MIDDLE, OTHERS] = [1, 2, 3];
const GOLD = '#EED757';

/**
 * The number is a percentage already and isn't multiplied: 0.5 becomes 0.50%, and 12 becomes
 * 12.00%.
 */
const chanceOf = ({ show_pro }: CFG_SoulCelebrationEx): string => `${show_pro.toFixed(2)}%`;
const thingOf = ({ award: { id, type, count } }: CFG_SoulCelebrationEx) => GlobalFunc.parseItem(id, type, count);

/** A prize and its chance. */
export class SoulRewardCell extends ItemBase<CFG_SoulCelebrationEx> {
  prize!: BagItemText;

  /**
   * The base class gets the row first, then the cell draws it.
   */
  override UpdateItem(row: CFG_SoulCelebrationEx, index = 0): void {
    super.UpdateItem(row, index);
    this.prize.init(thingOf(row), chanceOf(row));
  }
}

/** What the treasury of souls may give, and how likely it is. */
export class SoulTreasureRewardView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;
  /** The two great prizes. Without both of them, the upper half stays empty. */
  upper!: Node;
  great: BagItemText[] = [];
  names: QualityLabel[] = [];
  middle!: CellRow<BagItemText>;
  list!: VirtualViewList<CFG_SoulCelebrationEx>;

  protected override start(): void {
    const prizesOn = (part: number) => CFG_SoulCelebrationEx.getAwardListByType(POOL, part) ?? [];
    const great = prizesOn(GREAT);
    // Measured against the cells that the layout holds: with two cells, one row hides the upper
    // half, and two or more show it. Rows beyond the cells aren't drawn.
    this.upper.active = great.length >= this.great.length;
    this.great.forEach((cell, i) => {
      const row = great[i];
      const thing = row && thingOf(row);
      // A cell without a row, or whose item can't be made, is left as it is.
      if (!thing) return;
      cell.init(thing, chanceOf(row), GOLD);
      // Names and cells go by the same index, so there has to be a name label for each great cell
      // that is filled.
      this.names[i]!.setName(thing.getName(), thing.getQuality());
    });
    this.middle.fill(prizesOn(MIDDLE), (cell, row) => cell.init(thingOf(row), chanceOf(row), GOLD));
    this.list.ShowData(prizesOn(OTHERS));
  }
}
