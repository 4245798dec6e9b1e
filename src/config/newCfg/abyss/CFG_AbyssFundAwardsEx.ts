import { CFG_AbyssFundAwards, CFG_PropId } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import type { RewardEntry, RewardList } from '../../struct/cells';
import { groupBy } from '../groupBy';
import { CFG_Item } from '../items/CFG_Item';
import { once } from '../once';

const BY_QUALITY = 1_000_000;

/** What the abyss fund gives, step by step, in each of its lanes. */
export class CFG_AbyssFundAwardsEx extends CFG_AbyssFundAwards {
  private static readonly lanes = once(() => groupBy(CFG_AbyssFundAwardsEx.getList(), ({ id }) => id));
  private static readonly steps = once(() => [...groupBy(CFG_AbyssFundAwardsEx.getList(), ({ idx }) => idx).values()]);

  static getListByType(lane: number): readonly CFG_AbyssFundAwardsEx[] {
    return CFG_AbyssFundAwardsEx.lanes().get(lane) ?? [];
  }
  static getListByTypeCanGet(lane: number): readonly CFG_AbyssFundAwardsEx[] {
    return CFG_AbyssFundAwardsEx.getListByType(lane).filter(({ condition }) => ConditionStd.checkAllMet(condition));
  }
  /** Those that stand on the stage. */
  static getListByNeedIcon(): readonly CFG_AbyssFundAwardsEx[] {
    return CFG_AbyssFundAwardsEx.getList().filter(({ show_id }) => show_id === 1);
  }
  /** The rows of each step. */
  static getlistByIdx(): readonly (readonly CFG_AbyssFundAwardsEx[])[] {
    return CFG_AbyssFundAwardsEx.steps();
  }
  /** What a lane gives by now, and what it gives in all. */
  static getListById(lane: number): readonly [now: RewardList, all: RewardList] {
    return [
      CFG_AbyssFundAwardsEx.mergeAwards(CFG_AbyssFundAwardsEx.getListByTypeCanGet(lane)),
      CFG_AbyssFundAwardsEx.mergeAwards(CFG_AbyssFundAwardsEx.getListByType(lane)),
    ];
  }

  /** One entry for each thing, the best first. */
  static mergeAwards(rows: readonly Pick<CFG_AbyssFundAwardsEx, 'awards'>[]): RewardList {
    const merged = groupBy(
      rows.flatMap(({ awards }) => awards),
      ({ type, id }) => `${type} ${id}`,
    );
    // Currencies have no id, but an item that stands for them.
    const rank = ({ type, id }: RewardEntry): number =>
      (CFG_Item.getOrNull(id || (CFG_PropId.getOrNull(type)?.item ?? 0))?.getShowColor() ?? 0) * BY_QUALITY + id;
    return [...merged.values()]
      .map((same) => ({ ...same[0]!, count: same.reduce((sum, { count }) => sum + count, 0) }))
      .sort((a, b) => rank(b) - rank(a));
  }
}
