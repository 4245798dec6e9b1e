/*
 * Draws one relic slot as an entry of the list: the relic worn there with its name, and for each
 * hole a lock, a rune or nothing. It keeps no state of its own, so the main view calls setData
 * again whenever something may have changed, and sets the tap handler and the selection mark
 * itself.
 */
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { runePicture } from '../../bag/model/itemPictures';
import { paint, show } from '../../commonComp/cells/cellParts';
import { EquipmentManager } from '../model/EquipmentManager';
import { HOLES, HoleState, holeState } from '../model/runes';
import type { EquipmentItem } from '../view/EquipmentItem';
import { runeIn, runeItem } from './FuwenHoleItem';

/** A relic slot in the list, with its holes: one sees where room is. */
export class RelicFuwenItem extends BComponent {
  relicItem!: EquipmentItem;
  labName!: Label;
  btn!: UIButton;
  select!: Node;
  icons: ResSprite[] = [];
  locks: Node[] = [];

  setData(slot: number): void {
    // May be null for a slot without a relic. The name is then blank and its colour that of
    // quality 0, but the holes are still drawn, because they are looked up by slot.
    const relic = EquipmentManager.instance.getWearEqDataByType(slot);
    this.relicItem.setData(relic, false);
    this.relicItem.setShadowType(slot, !relic);
    this.labName.string = relic ? CFG_RelicNameCfg.getRelicName(relic.itemType, relic.suitId) : '';
    this.labName.node.color = ColorUtils.getColorByQuality(relic?.getQuality() ?? 0);
    // icons[i] and locks[i] belong to HOLES[i], so both arrays must follow that order.
    HOLES.forEach((hole, i) => {
      const isOpen = holeState(slot, hole) === HoleState.Open;
      const rune = isOpen ? runeIn(slot, hole) : null;
      show(this.locks[i], !isOpen);
      // The empty path is painted too, so that a rune taken out does not leave its picture behind.
      paint(this.icons[i]!, rune ? runePicture(runeItem(rune)) : '');
    });
  }
}
