import type { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { Node } from '../../../../engine/node/Node';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import { FightUtils } from '../../../skill/FightUtils';
import { Bundles } from '../../../utils/Bundles';

/** One of the places around the hero. */
interface Anchor {
  readonly node: Node;
  /** Of the weapon that floats there, or is on its way; 0 for none. */
  itemId: number;
}

/** The player's weapons of the abyss, which float around his hero on a screen. */
export abstract class MultiWeaponCom extends BComponent {
  protected showMulti = false;
  private readonly anchors = new Map<number, Anchor>();

  /** Empty places for all slots, behind the hero. */
  initMultiWeaponNode(): void {
    for (const { node } of this.anchors.values()) node.destroy();
    FightUtils.getMultiWeaponPos().forEach(({ x, y }, index) => {
      const node = this.node.addChild(new Node(`MultiWeaponNode_${index + 1}`), index);
      node.setPosition(x, y);
      this.anchors.set(index + 1, { node, itemId: 0 });
    });
  }

  updateMultiWeapons(): void {
    if (!this.showMulti) return;
    for (const slot of neighbours.BoxBagMgr.getMultiWeaponMap().keys()) this.updateMultiWeaponByIndex(slot);
  }

  updateMultiWeaponByIndex(slot: number): void {
    const anchor = this.anchors.get(slot);
    if (!anchor) return;
    this.updateMultiWeaponNodePos();
    const item = FightUtils.getMultiWeaponItem(neighbours.BoxBagMgr.getMultiWeaponMap().get(slot));
    if (anchor.itemId === (item?.id ?? 0)) return;
    anchor.itemId = item?.id ?? 0;
    anchor.node.destroyChildren();
    if (item) void this.showWeapon(slot, anchor, item);
  }

  private async showWeapon(slot: number, anchor: Anchor, item: CFG_Item): Promise<void> {
    const { id, shape, fbWeaponScale = 1, fbWeaponSkillAlpha = 255 } = item;
    const weapon = await this.getPrefabNode(`${Bundles.WEAPON}${shape}/${shape}`).catch(() => null);
    // Another may hang there by now, also one of the same kind.
    const isWanted = this.isValid && anchor.node.isValid && anchor.itemId === id && !anchor.node.children.length;
    if (!weapon || !isWanted) {
      if (!weapon && anchor.itemId === id) anchor.itemId = 0;
      return weapon?.destroy();
    }
    anchor.node.addChild(weapon);
    weapon.name = `mul_weapon_${slot}`;
    const { x, y } = FightUtils.getMultiWeaponPosOffset(id);
    weapon.setPosition(x, y);
    weapon.scale = fbWeaponScale;
    weapon.opacity = fbWeaponSkillAlpha;
  }

  /** However many there are, they stand evenly. */
  updateMultiWeaponNodePos(): void {
    const filled = [...neighbours.BoxBagMgr.getMultiWeaponMap()].filter(([, weapon]) => weapon);
    const places = FightUtils.getMultiWeaponPos(filled.length);
    filled.forEach(([slot], index) => {
      const { x, y } = places[index] ?? { x: 0, y: 0 };
      this.anchors.get(slot)?.node.setPosition(x, y);
    });
  }
}
