import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Bundles } from '../../../utils/Bundles';
import type { VoCharacter } from '../../VoCharacter';
import type { Actor } from './Actor';

const wanted = new WeakMap<object, number>();

/** Puts a weapon into a unit's hand. Of several requests the latest wins. */
export async function hangWeapon(unit: Actor<VoCharacter>, itemId: number, costume?: number): Promise<void> {
  const holder = unit.ske_weapon_node;
  const item = CFG_Item.getOrNull(itemId);
  const shape = item && (costume || item.shape);
  const request = (wanted.get(unit) ?? 0) + 1;
  wanted.set(unit, request);
  if (!holder) return;
  const weapon = shape ? await unit.getPrefabNode(`${Bundles.WEAPON}${shape}/${shape}`).catch(() => null) : null;
  const isLate = !unit.isValidUnit() || wanted.get(unit) !== request;
  if (!isLate)
    for (const old of [...holder.children]) {
      unit.clearSingleNodeAssetCount(old);
      old.destroy();
    }
  if (!weapon) return;
  if (isLate) {
    unit.clearSingleNodeAssetCount(weapon);
    weapon.destroy();
    return;
  }
  weapon.name = 'ske_weapon';
  holder.addChild(weapon);
  unit.weaponBone = weapon.getComponentInChildren(Skeleton)?.findBone('weapon') ?? null;
  unit.initialWeaponBoneY = unit.weaponBone?.pose.rotation ?? 0;
  unit.updateHand(item?.hand ?? 0);
  unit.playWeaponAnimation(unit.currentClipName, true);
}
