/*
 * Fills the section of a tip that tells about an element suit: a heading with the suit's name and
 * stage, and below it a row for each step that has an attribute. The pieces are counted before the
 * rows are built, because the count decides which rows are marked as reached. A new call replaces
 * the rows of the last one.
 */
import { CFG_ElementEquip, CFG_ElementEquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { WeaponSuitTipItem } from './WeaponSuitTipItem';

/** The suit of a piece of element equipment, at the piece's stage. */
export class ElementSuitTipNode extends BComponent {
  qualityLab!: QualityLabel;
  contentLayout!: Node;
  descPrefab!: Prefab;

  initData({ series, itemType, itemConfigId, stageLv }: EquipmentData): void {
    const manager = EquipmentManager.instance;
    const element = StdItemType.getElementEquipType(itemType);
    // A piece that isn't worn counts as 1, whatever else the player wears, so a step of 2 pieces
    // shows as not reached.
    const count = manager.hasWearEquip(series)
      ? manager.getActiveSuitElementEquips(element, itemType, stageLv).length
      : 1;
    this.contentLayout.destroyChildren();
    // Elements count from 1 and the list from 0: element 3 reads index 2.
    const suit = CFG_ElementEquipBase.getOrign()?.ele_suit_ids[element - 1];
    if (suit === undefined) return;
    const name = CFG_SuitCfg.getSuitName(suit);
    this.qualityLab.setName(`${name}•${stageLv}阶`, CFG_ElementEquip.getByKeys(itemConfigId, stageLv)?.color ?? 1);
    for (const { cnt, attr } of CFG_SuitCfg.getGroup(suit, stageLv)) {
      const [first] = ComAttr.toComAttrArray(attr);
      if (!first) continue;
      const step = this.contentLayout.addChild(instantiate(this.descPrefab)).getComponent(WeaponSuitTipItem)!;
      const gain = markup`${first.getName()}${first.getValueStr()}`;
      step.setData(markup`${Number(cnt)}件套`, gain, count >= Number(cnt));
    }
  }
}
