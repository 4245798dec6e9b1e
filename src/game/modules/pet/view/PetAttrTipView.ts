import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import { petDataManager } from '../model/PetDataManager';
import { PetAttrBaseView } from './PetAttrBaseView';

/** The tip of an item that stands for a pet: what becomes of it in the end. */
export class PetAttrTipView extends PetAttrBaseView<DataOf<typeof ViewId.PET_ATTR_TIP_VIEW>> {
  protected override onLoad(): void {
    const kind = CFG_PetConfig.getList().find(({ pet_item }) => pet_item === this.viewData.data.id);
    const most = CFG_PetGlobalEx.getOrign();
    if (!kind || !most) return;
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
