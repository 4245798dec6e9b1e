import { CFG_MaterialMerge } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import { groupBy } from '../groupBy';

/** The recipes that turn materials into other items. */
export class CFG_MaterialMergeCfg extends CFG_MaterialMerge {
  static getCombineCfg(group: number, recipe: number): CFG_MaterialMergeCfg | null {
    return CFG_MaterialMergeCfg.findByKeys(
      [group, recipe],
      [`找不到材料合成配置大类id ${group}`, `找不到材料合成配置小类id ${recipe}`],
    );
  }

  /** The recipes that are offered now, by their group. */
  static getBigGroupList(): ReadonlyMap<number, readonly CFG_MaterialMergeCfg[]> {
    const offered = CFG_MaterialMergeCfg.getList().filter(({ condition }) => ConditionStd.checkAllMet(condition));
    return groupBy(offered, ({ id }) => id);
  }

  /** All recipes of a group, offered or not. */
  static getSubGroupList(group: number): readonly CFG_MaterialMergeCfg[] {
    return CFG_MaterialMergeCfg.getGroup(group);
  }

  /** Where to look for recipes that use an item: the last such group, and the place of the first recipe in it. */
  static getGroupIdByItemId(item: number): [group: number, place: number] {
    let found: [number, number] = [0, 0];
    for (const [group, recipes] of CFG_MaterialMergeCfg.getBigGroupList()) {
      const place = recipes.findIndex(({ consumes }) => consumes.some(({ id }) => id === item));
      if (place >= 0) found = [group, place];
    }
    return found;
  }
}
