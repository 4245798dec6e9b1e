/*
 * Finds a rune's picture by type and quality, or gives null when the row or its icon is missing.
 */
import { CFG_FuWenIcon } from '../../autoCFG/ConfigInterface';

/** The pictures of runes. */
export class CFG_FuWenIconCfg extends CFG_FuWenIcon {
  static getFuWenIconCfg(type: number, quality: number): string | null {
    const missing = `找不到符文图标配置, type:${type}`;
    return CFG_FuWenIconCfg.findByKeys([type, quality], [missing, `${missing}, quality:${quality}`])?.icon ?? null;
  }
}
