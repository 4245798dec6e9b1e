import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import { GodGearMgr } from '../model/GodGearMgr';

const model = GodGearMgr.instance;

/** A skill of the suit: what it does, and how many parts it takes. */
export class GodGearSkillItem extends BComponent {
  iconRes!: ResSprite;
  nameLabel!: Label;
  countLabel!: Label;
  lvLabel: Label | null = null;
  descRText!: RichTextEx;

  /** `level`: as it was when it awoke. Without it the row says how far the suit is now. */
  refreshItem(skill: number, level = 0): void {
    const need = model.getSuitNeedCount(skill);
    const count = level ? need : Math.min(need, model.getGodGearActiveCount());
    const shown = level || Math.max(1, model.getSkillLv(skill));
    this.nameLabel.string = model.getSkillCfg(skill)?.name ?? '';
    this.countLabel.string = `（${count}/${need}）`;
    this.countLabel.node.color = count >= need ? ColorUtils.GREEN : ColorUtils.RED;
    if (this.lvLabel) this.lvLabel.string = `${shown}级`;
    this.descRText.string = model.getSkillDesc(skill, shown);
    this.iconRes.setSpriteFrame(model.getSkillIcon(skill));
    CommonUtils.setNodeSpriteGray(this.iconRes.node, count < need);
  }

  /** What it is from the start, for somebody who may have no part yet. */
  introduce(skill: number): void {
    this.refreshItem(skill, 1);
    this.countLabel.string = `穿戴${model.getSuitNeedCount(skill)}件灵魂神装`;
    this.countLabel.node.color = ColorUtils.YELLOW;
  }
}
