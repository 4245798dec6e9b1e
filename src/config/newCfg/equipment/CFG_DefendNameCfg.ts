/*
 * Looks up the row for a kind and a colour and hands out its name or picture, with an empty string
 * when either is missing.
 */
import type { Markup } from '../../../engine/parts/markup';
import { CFG_DefendName } from '../../autoCFG/ConfigInterface';

/** Names and pictures of defence items by kind and colour. */
export class CFG_DefendNameCfg extends CFG_DefendName {
  static getDefendName(kind: number, colour: number): Markup {
    return CFG_DefendNameCfg.find(kind, colour)?.name ?? '';
  }

  static getDefendIcon(kind: number, colour: number): string {
    return CFG_DefendNameCfg.find(kind, colour)?.icon ?? '';
  }

  /**
   * Each message stands at the position of its key, kind before colour.
   */
  private static find(kind: number, colour: number): CFG_DefendNameCfg | null {
    return CFG_DefendNameCfg.findByKeys([kind, colour], [`找不到防具类型:${kind}`, `找不到防具品质色:${colour}`]);
  }
}
