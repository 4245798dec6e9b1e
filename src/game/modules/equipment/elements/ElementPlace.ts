/*
 * Fills one element slot from what EquipmentManager holds: the cell gets the worn piece or null,
 * and only an empty slot goes on to paint the picture of what it takes.
 */
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { paint } from '../../commonComp/cells/cellParts';
import type { Flash } from '../../commonComp/lights/Flash';
import { EquipmentManager } from '../model/EquipmentManager';
import type { EquipmentItem } from '../view/EquipmentItem';

/** Where a piece of an element is worn. Without one it shows what belongs there, and keeps its strength. */
export class ElementPlace extends BComponent {
  cell!: EquipmentItem;
  strongLab!: Label;
  flash!: Flash;

  setSlot(slot: number): void {
    const manager = EquipmentManager.instance;
    const piece = manager.getWearEqDataByType(slot);
    const strong = manager.getEquipGridStrong(slot);
    this.cell.setData(piece);
    // An empty slot of strength 3 reads +3; at strength 0, or with a piece in it, the label is
    // blank.
    this.strongLab.string = !piece && strong > 0 ? `+${strong}` : '';
    if (piece) return;
    // The slot number is also the item type, so the first item of that type in the table lends its
    // icon.
    const icon = CFG_Item.getList().find(({ type }) => type === slot)?.icon;
    paint(this.cell.shadowType, icon ? Bundles.EQUIPMENT + icon : '');
  }
}
