import { CFG_TalentNodeLv } from '../../autoCFG/ConfigInterface';
import type { AttrEntry } from '../../struct/cells';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** The levels of what grows on the tree with three branches. They count on from tier to tier. */
export class CFG_TalentNodeLvEx extends CFG_TalentNodeLv {
  private static readonly byId = once(() => groupBy(CFG_TalentNodeLvEx.getList(), ({ id }) => id));

  private static at(id: number, level: number): CFG_TalentNodeLvEx | undefined {
    return CFG_TalentNodeLvEx.byId()
      .get(id)
      ?.find(({ lv }) => lv === level);
  }

  /** Levels in a tier. */
  static getMaxLv(id: number, tier: number): number {
    return (CFG_TalentNodeLvEx.byId().get(id) ?? []).filter(({ owner_lv }) => owner_lv === tier).length;
  }

  /** The levels, tier by tier. */
  static getInfo(id: number): CFG_TalentNodeLvEx[][] {
    const tiers = groupBy(CFG_TalentNodeLvEx.byId().get(id) ?? [], ({ owner_lv }) => owner_lv);
    return [...tiers].sort(([a], [b]) => a - b).map(([, rows]) => rows);
  }

  /** How far a level is in its tier, from 1; 0 if it lies in another one. */
  static getlv(tier: number, level: number, id: number): number {
    const rows = CFG_TalentNodeLvEx.getInfo(id)[Math.max(0, tier - 1)] ?? [];
    return 1 + rows.findIndex(({ lv }) => lv === level);
  }

  /** What the next level adds; at the top, what the last one has added. */
  static getAttr(id: number, level: number): AttrEntry {
    const [before, now, next] = [-1, 0, 1].map((step) => CFG_TalentNodeLvEx.at(id, level + step)?.attr[0]);
    if (!now) return { type: 0, value: 0 };
    if (!before) return now;
    return next
      ? { type: next.type, value: next.value - now.value }
      : { type: now.type, value: now.value - before.value };
  }

  /** The next level. */
  static getCfg(id: number, level: number): CFG_TalentNodeLvEx | undefined {
    return CFG_TalentNodeLvEx.at(id, level + 1);
  }
}
