import { CFG_FuWenUnlock } from '../../autoCFG/ConfigInterface';

/** The rune holes of relics, by the kind of the relic and the number of the hole. */
export class CFG_FuWenUnlockCfg extends CFG_FuWenUnlock {
  static getFuWenUnlockCfg(kind: number, hole: number): CFG_FuWenUnlockCfg | null {
    const missing = `找不到符文解锁配置, pos:${kind}`;
    return CFG_FuWenUnlockCfg.findByKeys([kind, hole], [missing, `${missing}, type:${hole}`]);
  }
}
