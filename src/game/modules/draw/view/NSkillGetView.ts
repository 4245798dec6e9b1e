import { App } from '../../../../App';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { describeSkill } from '../../commonComp/describeSkill';
import type { Flash } from '../../commonComp/Flash';
import { showElement, showSkillIcon, showSkillKind } from '../../commonComp/skillPictures';
import { tellDrawLevel } from '../model/drawLevel';

/** Of a skill that comes without one. */
const QUALITY = 4;
/** Its skills work in the secret realm only. */
const FINISHING = 4;

/** New skills, one after the other: each tap shows the next. */
export class NSkillGetView extends BaseView<ViewData[typeof ViewId.NSKILL_GET_VIEW]> {
  btn_closeBg!: UIButton;
  icon!: ResSprite;
  typeIcon!: ResSprite;
  kindIcon!: ResSprite;
  flash!: Flash;
  nameLab!: QualityLabel;
  gradeLab!: Label;
  descLab!: RichTextEx;
  /** "Only in the secret realm". */
  realmNote!: Node;
  private left: { readonly skill: CFG_SkillLevel; readonly quality: number }[] = [];
  override showMask = true;
  override maskOpacity = 217;

  protected override start(): void {
    // Gifts may hold other things besides.
    this.left = this.viewData.data.flatMap(({ id, quality }) => {
      const skill = CFG_SkillLevel.getOrNull(id);
      return skill ? [{ skill, quality: quality || QUALITY }] : [];
    });
    this.btn_closeBg.setOnClick(this.showNext, this);
    this.showNext();
  }

  private showNext(): void {
    const next = this.left.shift();
    if (!next) return this.end();
    const { skill, quality } = next;
    showSkillIcon(this.icon, skill.icon);
    showElement(this.typeIcon, skill.attsType);
    showSkillKind(this.kindIcon, skill.skillSonType);
    this.nameLab.setName(skill.name, quality);
    this.gradeLab.string = ColorUtils.getQualityName(quality);
    this.gradeLab.node.color = this.flash.color = ColorUtils.getColorByQuality(quality);
    this.descLab.string = describeSkill(skill, quality);
    this.realmNote.active = skill.skillSonType === FINISHING;
    this.flash.arrive(this.icon.node, this.nameLab.node, this.descLab.node);
  }

  private end(): void {
    // Skills also come from elsewhere, which teaches nothing about drawing.
    if (App.ViewManager.isOpened(ViewId.SKILL_LOTTERY_RESULT)) tellDrawLevel();
    this.close();
  }
}
