import { CFG_AbyssGridUnlock } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';

interface Cells {
  readonly unlock: readonly CFG_AbyssGridUnlockEx[];
  readonly lock: readonly CFG_AbyssGridUnlockEx[];
}

/** The cells of the two bags of abyss and realm. Which of them are open is asked only when that may have changed. */
export class CFG_AbyssGridUnlockEx extends CFG_AbyssGridUnlock {
  private static readonly bags = new Map<number, Cells>();

  static recalculate(bag: number): void {
    const cells = CFG_AbyssGridUnlockEx.getList().filter(({ id }) => id === bag);
    const isOpen = ({ unlock }: CFG_AbyssGridUnlockEx): boolean => ConditionStd.checkAllMet(unlock);
    const unlock = cells.filter(isOpen);
    CFG_AbyssGridUnlockEx.bags.set(bag, { unlock, lock: cells.filter((cell) => !unlock.includes(cell)) });
  }

  /** Of all bags. They are counted when somebody asks. */
  static forget(): void {
    CFG_AbyssGridUnlockEx.bags.clear();
  }

  private static cellsOf(bag: number): Cells {
    if (!CFG_AbyssGridUnlockEx.bags.has(bag)) CFG_AbyssGridUnlockEx.recalculate(bag);
    return CFG_AbyssGridUnlockEx.bags.get(bag)!;
  }
  /** The same list until the next count. */
  static getUnlockBagList(bag: number): readonly CFG_AbyssGridUnlockEx[] {
    return CFG_AbyssGridUnlockEx.cellsOf(bag).unlock;
  }
  static getLockBagList(bag: number): readonly CFG_AbyssGridUnlockEx[] {
    return CFG_AbyssGridUnlockEx.cellsOf(bag).lock;
  }
}
