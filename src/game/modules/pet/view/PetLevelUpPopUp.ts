/*
 * Celebrates a new level with the pet's portrait, the step from the old level to the new one, the
 * attributes and the skills. All of it is filled once from the view's data; the attribute rows
 * arrive ready made from whoever opens the view.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { land } from '../../../component/pictures/blow';
import { bringRows, type GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import type { LevelView } from '../../commonComp/growth/LevelView';
import type { PetPortrait } from './PetPortrait';
import type { PetSkillCell } from './PetSkillCell';

/** A pet has reached a level that also makes its skills better. */
export class PetLevelUpPopUp extends BaseView<DataOf<typeof ViewId.PET_LEVEL_UP_POP_UP>> {
  override showMask = true;
  override canClickBgClose = true;
  portrait!: PetPortrait;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  skills: PetSkillCell[] = [];

  protected override start(): void {
    const { petData: pet, list } = this.viewData;
    this.portrait.setPet(pet.id);
    // The old level is derived, not passed in: level 10 is shown as 9 to 10, even if several
    // levels were gained at once.
    this.level.setLevel(pet.level - 1, true, pet.level, '级');
    this.attrs.ShowData(list);
    land(this.level.next.node);
    // The rows have to be given to the list before they can be brought in.
    bringRows(this.attrs);
    const known = CFG_PetConfig.getOrNull(pet.id)?.skills ?? [];
    this.skills.forEach((cell, i) => {
      const skillId = known[i];
      cell.setData(skillId ? { skillId, level: pet.skill_lvs[0] ?? 0 } : null);
    });
  }
}
