/*
 * Fills and places the tip that opens beside a tapped skill. The skill id and level from the view
 * data are joined with the config row and the global pet rules to write the present effect and the
 * next one, and the tip is positioned once its texts are set. Everything happens in onLoad, so the
 * tip shows the state at the moment of opening.
 */
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { StringUtils } from '../../../utils/StringUtils';
import { appearLater, SMALL_TIP_SECONDS } from '../../commonComp/notices/settleTip';
import { isPassive, petSkillRow, showPetSkillKind, showSkillPicture } from './PetSkillCell';

/** What a skill of a pet does, and when it becomes better. */
export class PetSkillTipView extends BaseView<DataOf<typeof ViewId.PET_SKILL_TIP_VIEW>> {
  itemnode!: Node;
  icon!: ResSprite;
  nameLab!: Label;
  typeLab!: Label;
  typeBg!: ResSprite;
  descLab!: RichTextEx;
  nextLab!: RichTextEx;

  protected override onLoad(): void {
    const { skillId, level, margin, position } = this.viewData;
    const row = petSkillRow(skillId);
    const rules = CFG_PetGlobalEx.getOrign();
    // Without a row or rules nothing is filled in and the tip isn't placed either.
    if (!row || !rules) return;
    const isTrait = isPassive(row);
    showSkillPicture(this.icon, row);
    showPetSkillKind(this.typeBg, this.typeLab, row);
    this.nameLab.string = isTrait ? row.name : `${row.name} ${level}级`;
    this.descLab.setImageString(markup`当前效果\n${StringUtils.formatWithN(row.desc, level)}`);
    const isFull = level >= rules.max_skill_lv;
    // A passive skill arrives with level 0 and has no next step to show, so this line is hidden
    // for it unless the maximum is reached.
    this.nextLab.node.active = isFull || !isTrait;
    // The pet level that unlocks the next skill level. With a difference of 10, a skill at level 2
    // needs pet level 10 * 3 = 30.
    const needed = rules.add_skill_lv_diff * (level + 1);
    const effect = StringUtils.formatWithN(row.desc, level + 1);
    this.nextLab.setImageString(
      isFull ? markup`已满级` : markup`下级效果\n${effect}\n（宠物<color=#30E57C>${needed}级</color>时解锁）`,
    );
    // The layout is brought up to date after the last text and before placing, since the texts
    // change how tall the tip is.
    ViewUtil.refreshLayout(this.itemnode.getComponent(Layout));
    this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position);
    appearLater(this, [this.itemnode], SMALL_TIP_SECONDS);
  }
}
