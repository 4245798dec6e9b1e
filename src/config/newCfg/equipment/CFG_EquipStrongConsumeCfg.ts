import { CFG_EquipStrongConsume } from '../../autoCFG/ConfigInterface';

/** The materials of strengthening, by bands of levels. */
export class CFG_EquipStrongConsumeCfg extends CFG_EquipStrongConsume {
  /** The item that raises a slot of this item kind from this level. 0 beyond the last band. */
  static getStrongConsumeId(kind: number, level: number): number {
    const band = CFG_EquipStrongConsumeCfg.getGroup().find(({ vvv }) => level < vvv - 1);
    return band?.item_id[kind] ?? 0;
  }
}
