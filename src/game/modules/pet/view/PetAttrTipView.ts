/*
 * Shows a pet as it would be with everything at its maximum, taken from the configuration and not
 * from a pet the player owns. The item's id leads to the kind of pet, and the global limits supply
 * level, star, skills and talents.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import { CFG_Item_TipsEx } from '../../../../config/newCfg/items/CFG_Item_TipsEx';
import type { ModelCell } from '../../../../config/struct/cells';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { NormalModelCom } from '../../commonComp/heroes/NormalModelCom';
import { petDataManager } from '../model/PetDataManager';
import { PetAttrBaseView } from './PetAttrBaseView';

/** The tip of an item that stands for a pet: what becomes of it in the end. */
export class PetAttrTipView extends PetAttrBaseView<DataOf<typeof ViewId.PET_ATTR_TIP_VIEW>> {
  modelCom!: NormalModelCom;

  protected override onLoad(): void {
    const { id } = this.viewData.data;
    // The item's id is compared with pet_item, as a kind has an id of its own; that one is used
    // for the attributes below.
    const kind = CFG_PetConfig.getList().find(({ pet_item }) => pet_item === id);
    const most = CFG_PetGlobalEx.getOrign();
    // An item that belongs to no pet leaves the tip unfilled.
    if (!kind || !most) return;
    this.modelCom.setData(CFG_Item_TipsEx.getCfg(id)?.model as ModelCell);
    this.showPet({
      kind,
      level: most.max_lv,
      star: most.max_star,
      attrs: petDataManager.getPetAttrMax(kind.id),
      skills: kind.skills.map((skillId) => ({ skillId, level: most.max_skill_lv })),
      talents: kind.show_talent.map((id) => ({ id, level: most.max_talent_lv })),
    });
  }
}
