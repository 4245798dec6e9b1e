import type { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import type { Point } from '../../../../../engine/node/space';
import { FightUtils } from '../../../../skill/FightUtils';
import type { Unit } from '../../../../unit/base/Unit';
import { VoHero } from '../../../../unit/VoHero';

/** What floats beside a hero. Slots count from 1; others have none. */
export const weaponOfSlot = ({ data }: Unit, slot: number): CFG_Item | null =>
  slot && data instanceof VoHero ? FightUtils.getMultiWeaponItem(data.mulWeaponData.get(slot)?.item) : null;

/** Where it floats, seen from its hero, and by how much its own picture is shifted. */
export function placeOfSlot(unit: Unit, slot: number): { readonly place: Point; readonly shift: Point } {
  const { data } = unit;
  const item = weaponOfSlot(unit, slot);
  const shift = item ? FightUtils.getMultiWeaponPosOffset(item.id) : { x: 0, y: 0 };
  if (!slot || !(data instanceof VoHero)) return { place: shift, shift };
  const slots = data.getMulWeaponKeys();
  const { x, y } = FightUtils.getMultiWeaponPos(slots.length)[slots.indexOf(slot)] ?? { x: 0, y: 0 };
  return { place: { x: x + shift.x, y: y + shift.y }, shift };
}
