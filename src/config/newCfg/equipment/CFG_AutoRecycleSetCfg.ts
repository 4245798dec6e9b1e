import { CFG_AutoRecycleSet } from '../../autoCFG/ConfigInterface';

/** The presets of the automatic recycling. */
export class CFG_AutoRecycleSetCfg extends CFG_AutoRecycleSet {
  static getInfoByIndex(id: number): CFG_AutoRecycleSetCfg | null {
    return CFG_AutoRecycleSetCfg.getByKeys(id);
  }

  /** The preset for a player of that level; beyond all of them, the last. */
  static getInfoByLevel(level: number): CFG_AutoRecycleSetCfg | null {
    const presets = CFG_AutoRecycleSetCfg.getGroup();
    const fits = ({ lv_range: [lowest = 0, highest = 0] }: CFG_AutoRecycleSetCfg) =>
      lowest <= level && level <= highest;
    return presets.find(fits) ?? CFG_AutoRecycleSetCfg.getByKeys(presets.length);
  }

  /** The preset whose limit is that item level. 0 stands for no limit. */
  static getIndexByEquipLv(level: number): number {
    return CFG_AutoRecycleSetCfg.getGroup().find((row) => row.level === level)?.id ?? 0;
  }

  /** All quality limits, each once. */
  static getQualityList(): readonly number[] {
    return [...new Set(CFG_AutoRecycleSetCfg.getGroup().map(({ quality }) => quality))].filter(
      (quality) => quality > 0,
    );
  }
}
