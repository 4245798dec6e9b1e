import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showElement, showSkillIcon, showSkillKind } from '../../commonComp/skills/skillPictures';

/** The picture of a skill that a weapon makes stronger. */
export class WeaponSkillItem extends BComponent {
  icon!: ResSprite;
  /** Damage type. */
  typeIcon!: ResSprite;
  typeImg: ResSprite | null = null;
  /** Whether it also says of what kind the skill is. */
  isShow = false;

  UpdateItem(skillId: number): void {
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(skillId, 1) ?? CFG_PassiveSkill_Int.getOrNull(skillId);
    if (!skill) return;
    showElement(this.typeIcon, skill.attsType);
    if (this.typeImg) {
      this.typeImg.node.active = this.isShow;
      if (this.isShow) showSkillKind(this.typeImg, skill.skillSonType);
    }
    showSkillIcon(this.icon, skill.icon);
  }
}
