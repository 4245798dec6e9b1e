import { CFG_BossInfo } from '../../../../config/autoCFG/ConfigInterface';
import { BossSysMgr } from './BossSysMgr';

/** One of several scenes of the same land, where the boss lives as well. */
export interface BossLine {
  readonly mid: number;
  readonly scene: number;
  /** The teleport that leads there. */
  readonly tp: number;
}

/** Lines that have closed are left out. */
export function linesOf(mid: number): BossLine[] {
  const row = CFG_BossInfo.getList().find((boss) => boss.mid === mid);
  const lines = row?.scene.map((scene, i) => ({ mid, scene, tp: row.tp[i] ?? 0 })) ?? [];
  return lines.filter(({ scene }) => BossSysMgr.instance.getLeftTimeIn(scene) >= 0);
}
