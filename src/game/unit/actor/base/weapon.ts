/*
 * Loads the weapon for an item and hangs it in the unit's holder through hang, then sets the hand
 * and restarts the current clip on it. Without a shape it empties the holder instead.
 */
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { Bundles } from '../../../utils/Bundles';
import type { VoCharacter } from '../../VoCharacter';
import type { Actor } from './Actor';
import { clearHolder, hang } from './hang';

export const weaponPath = (shape: number): string => `${Bundles.WEAPON}${shape}/${shape}`;

/** Puts a weapon into a unit's hand, or none. */
export async function hangWeapon(unit: Actor<VoCharacter>, itemId: number, costume?: number): Promise<void> {
  const holder = unit.ske_weapon_node;
  const item = CFG_Item.getOrNull(itemId);
  // A costume of 0 counts as none, so the item's own shape is used.
  const shape = item && (costume || item.shape);
  // A rider holds the reins.
  const hold = (hand: number): void => {
    if (!unit.data.isRide) unit.updateHand(hand);
  };
  if (!shape) {
    hold(0);
    return clearHolder(holder);
  }
  const weapon = await hang(unit, holder, weaponPath(shape));
  // Null means no holder, a failed load, a unit that has gone or a later request that won, so hand
  // and clip stay as they are.
  if (!weapon) return;
  weapon.name = 'ske_weapon';
  hold(item.hand ?? 0);
  unit.playWeaponAnimation(unit.currentClipName, !unit.isDie());
}
