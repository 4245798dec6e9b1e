import { gameProto } from '#proto';
import { CFG_EquipRandomSuit } from '../../autoCFG/ConfigInterface';
import { StdItemType } from '../items/StdItemType';

const { enBag_Defence, enBag_Relic } = gameProto.enum_def.BagType;
const KINDS: Readonly<Record<number, readonly number[]>> = {
  [enBag_Defence]: StdItemType.DEFEND_BAG_TYPES,
  [enBag_Relic]: StdItemType.GOD_BAG_TYPES,
};

/** Which suits a piece of equipment can belong to. */
export class CFG_EquipRandomSuitCfg extends CFG_EquipRandomSuit {
  static getSuitIdsByEquipType(kind: number): readonly number[] {
    return CFG_EquipRandomSuitCfg.findByKeys([kind], [`找不到装备部位的套装:${kind}`])?.suits ?? [];
  }

  /** The suits of all kinds in the bag of defence items or relics. None at all if one of the kinds has no row. */
  static getAllSuitIdsByEequipType(bag: number): readonly number[] {
    const suits = (KINDS[bag] ?? []).map((kind) => CFG_EquipRandomSuitCfg.getByKeys(kind)?.suits);
    return suits.includes(undefined) ? [] : [...new Set(suits.flatMap((list) => list ?? []))];
  }
}
