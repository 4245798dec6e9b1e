import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { ComAttr } from '../../../../config/struct/ComAttr';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { StringUtils } from '../../../utils/StringUtils';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';

/** A skill that a relic lends. */
export class BlessSkillItem extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  desc!: RichTextEx;
  /** Damage type. */
  iconSpr!: ResSprite;
  /** Badge of skills that work by themselves. */
  normal!: Node;
  /** Badge of skills that are cast. */
  passiveNode!: Node;

  /** The better the relic, the stronger the skill. */
  updateInfo({ type, value }: ComAttr, quality: number): void {
    const isActive = type === Attr.aLearnActiveSkill;
    if (!isActive && type !== Attr.aLearnPassiveSkill) return;
    const skill = isActive ? CFG_SkillLevel.getInSkillIdLevelIndex(value, 1) : CFG_PassiveSkill_Int.getOrNull(value);
    if (!skill) return;
    this.passiveNode.active = isActive;
    this.normal.active = !isActive;
    showElement(this.iconSpr, skill.attsType);
    showSkillIcon(this.icon, skill.icon);
    this.nameLab.string = skill.name;
    this.desc.setImageString(quality > 0 ? StringUtils.formatWithN(skill.desc, quality) : skill.desc);
    // The text may be longer than the picture is high.
    this.node.height = Math.max(this.node.height, this.desc.node.height - this.desc.node.y);
  }
}
