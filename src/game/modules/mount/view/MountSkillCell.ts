/*
 * Shows the icon of one mount skill and opens its explanation beside the cell on a tap. The id
 * from setData is kept because the tap needs it later.
 */
import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import { showBeside } from '../../../../manager/global/showBeside';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

const MARGIN = 100;

/** What a mount can do. A tap tells more. */
export class MountSkillCell extends BComponent {
  btn!: UIButton;
  icon!: ResSprite;
  private skillId = 0;

  protected override onLoad(): void {
    this.btn.setOnClick(this.explain, this);
  }

  setData(skillId: number): void {
    this.skillId = skillId;
    // An id may belong to either table: the first level in CFG_SkillLevel is tried first, and the
    // passive skills only if there is no such row.
    const icon = (CFG_SkillLevel.getByKeys(skillId, 1) ?? CFG_PassiveSkill_Int.getOrNull(skillId))?.icon;
    // Without an icon the former picture stays.
    if (icon) this.icon.setSpriteFrame(Bundles.SKILL_ICON + icon);
  }

  private explain(): void {
    showBeside(this.node, ViewId.MOUNT_SKILL_TIP_VIEW, { skillId: this.skillId }, MARGIN);
  }
}
