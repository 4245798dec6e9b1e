import { CFG_MaterialMergeRedType } from '../../autoCFG/ConfigInterface';

/** The red dots of the recipe groups. */
export class CFG_MaterialMergeRedTypeCfg extends CFG_MaterialMergeRedType {
  static getRedTypeById(group: number): string {
    return CFG_MaterialMergeRedTypeCfg.findByKeys([group], ['找不到材料合成配置'])?.redType ?? '';
  }
}
