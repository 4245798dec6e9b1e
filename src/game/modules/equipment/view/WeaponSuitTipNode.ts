/*
 * Shows the suit of one piece in three parts: a heading with suit name and grade, a row of slot
 * icons, and the bonus steps. The list of active slots, worked out once at the start, drives the
 * rest: an icon is lit if its slot is in the list, and a step is lit if the list is long enough.
 * Both containers are emptied before they are filled, so initData can be called again for another
 * piece.
 */
import { App } from '../../../../App';
import { CFG_EquipQualityAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { WeaponSuitTipIcon } from './WeaponSuitTipIcon';
import { WeaponSuitTipItem } from './WeaponSuitTipItem';

/** The suit of a piece of armour or jewellery: which slots belong to it, and what so many pieces give. */
export class WeaponSuitTipNode extends BComponent {
  qualityLab!: QualityLabel;
  iconLayout!: Node;
  contentLayout!: Node;
  descPrefab!: Prefab;
  iconPrefab!: Prefab;

  initData(piece: EquipmentData): void {
    const { series, itemType: own, suitId, itemQuality } = piece;
    const manager = EquipmentManager.instance;
    // If nothing of this series is worn, the shown piece counts alone, so the list has length 1.
    const active = manager.hasWearEquip(series) ? manager.getActiveSuitEquips(own, suitId, itemQuality) : [own];
    const quality = piece.getQuality();
    const grade = App.getLanCustom(`item_quality_${quality}`);
    this.qualityLab.setName(`${CFG_SuitCfg.getSuitName(suitId)}•${grade}${piece.getEquipClassStr()}`, quality);

    this.iconLayout.destroyChildren();
    const { DEFIND_TYPES1: armour, DEFIND_TYPES2: jewellery } = EquipmentManager;
    // Any type that isn't in the armour list gets the jewellery slots.
    const slots = armour.includes(own) ? armour : jewellery;
    for (const slot of slots) {
      // The piece's own slot takes the quality of the piece shown, not of the one worn there,
      // which may be a different piece.
      const worn = slot === own ? null : manager.getWearEqDataByType(slot);
      const icon = this.iconLayout.addChild(instantiate(this.iconPrefab)).getComponent(WeaponSuitTipIcon)!;
      // An empty slot falls back to the quality of the shown piece. For slots that aren't active
      // the icon ignores the quality.
      icon.setData(slot, active.includes(slot), worn?.getQuality() ?? quality);
    }

    this.contentLayout.destroyChildren();
    // The steps come from the suit level that belongs to this item quality, so the same suit can
    // list other values for a better piece.
    for (const { cnt, attr } of CFG_SuitCfg.getGroup(suitId, CFG_EquipQualityAttrCfg.getSuitLv(itemQuality))) {
      const [first] = ComAttr.toComAttrArray(attr);
      // A step is described by its first attribute; one without attributes is left out.
      if (!first) continue;
      const step = this.contentLayout.addChild(instantiate(this.descPrefab)).getComponent(WeaponSuitTipItem)!;
      // With three active slots, a step for 2 pieces is lit and a step for 4 stays grey.
      step.setData(first.getName(), ComAttr.getDesc(first.type, first.value), active.length >= Number(cnt));
    }
  }
}
