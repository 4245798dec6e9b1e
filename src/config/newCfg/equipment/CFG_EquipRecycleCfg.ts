import { CFG_EquipRecycle } from '../../autoCFG/ConfigInterface';
import type { RewardList } from '../../struct/cells';

/** What recycled equipment gives on top of the item's own rewards. */
export class CFG_EquipRecycleCfg extends CFG_EquipRecycle {
  static getRecycleRewards(kind: number, quality: number): RewardList | null {
    const row = CFG_EquipRecycleCfg.findByKeys([kind, quality], [`找不到类型:${kind}`, `找不到品质:${quality}`]);
    return row?.awards ?? null;
  }
}
