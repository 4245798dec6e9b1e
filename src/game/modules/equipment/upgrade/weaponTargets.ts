import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';

/** How the server names the weapon in the hero's hand. */
const IN_HAND = '0';
const manager = EquipmentManager.instance;

export const elementOf = ({ itemConfigId }: EquipmentData): number => CFG_Item.getOrNull(itemConfigId)?.attsType ?? 0;

/** The weapon in his hand, then all in his bag in an order. */
export function weaponTargets(order: (a: EquipmentData, b: EquipmentData) => number): EquipmentData[] {
  const { enBag_Weapon } = gameProto.enum_def.BagType;
  const lying = App.UserController.bagInfo.getAllEquips(enBag_Weapon).toSorted(order);
  return [...manager.wornIn(StdItemType.WEAPON_BAG_TYPES), ...lying];
}

export function keyOf({ series }: EquipmentData): string {
  const [held] = manager.wornIn(StdItemType.WEAPON_BAG_TYPES);
  return held?.series === series ? IN_HAND : series;
}
