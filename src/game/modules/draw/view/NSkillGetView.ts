/*
 * Presents newly gained skills one at a time. At the start the gains are filtered into a queue,
 * and the first is shown at once; every tap takes the next from the queue and redraws the same
 * nodes for it. When the queue is empty, the view closes, after passing on the news of a new
 * drawing level if the skills came from a draw.
 */
import { App } from '../../../../App';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import type { LoopingLight } from '../../commonComp/lights/LoopingLight';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import { showElement, showSkillIcon, showSkillKind } from '../../commonComp/skills/skillPictures';
import { tellDrawLevel } from '../model/drawLevel';
import { DRAW_ATLAS } from './DrawStar';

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
  ball!: ResSprite;
  star!: ResSprite;
  light!: LoopingLight;
  nameLab!: NamePlate;
  /** Name of its quality. */
  word!: ResSprite;
  descLab!: RichTextEx;
  /** "Only in the secret realm". */
  realmNote!: Node;
  /**
   * Skills still to be shown, without the one on screen. Each is removed as it is shown.
   */
  private left: { readonly skill: CFG_SkillLevel; readonly quality: number }[] = [];
  override showMask = true;
  override maskOpacity = 217;

  protected override start(): void {
    // Gifts may hold other things besides.
    this.left = this.viewData.data.flatMap(({ id, quality }) => {
      const skill = CFG_SkillLevel.getOrNull(id);
      // What isn't in the skill table is dropped. A quality of 0 counts as none and becomes 4.
      return skill ? [{ skill, quality: quality || QUALITY }] : [];
    });
    this.btn_closeBg.setOnClick(this.showNext, this);
    // The first skill needs no tap: of three, the second and third take one tap each, and another
    // tap closes the view. If no skill was among the gains, it closes straight away.
    this.showNext();
  }

  private showNext(): void {
    const next = this.left.shift();
    if (!next) return this.end();
    const { skill, quality } = next;
    showSkillIcon(this.icon, skill.icon);
    showElement(this.typeIcon, skill.attsType);
    showSkillKind(this.kindIcon, skill.skillSonType);
    this.nameLab.show(skill.name, quality);
    const color = ColorUtils.getColorByQuality(quality);
    this.ball.setSpriteFrame(DRAW_ATLAS, `jncj_ball_${StringUtils.getIdStr(quality)}`);
    this.star.setSpriteFrame(DRAW_ATLAS, `jncj_stard_${StringUtils.getIdStr(quality)}`);
    // These pictures are numbered two below the quality: 4 uses number 2, and anything up to 2
    // uses number 0.
    this.word.setSpriteFrame(Bundles.KIT, `txt_jncj_${StringUtils.getIdStr(Math.max(0, quality - 2))}`);
    this.light.show({ rays: color, glow: color });
    this.flash.color = color;
    this.descLab.string = describeSkill(skill, quality);
    this.realmNote.active = skill.skillSonType === FINISHING;
    // Comes last, when icon, name and description already hold the new skill, so that the old one
    // isn't what arrives.
    this.flash.arrive(this.icon.node, this.nameLab.node, this.descLab.node);
  }

  /**
   * Asks for the result view before closing this one.
   */
  private end(): void {
    // Skills also come from elsewhere, which teaches nothing about drawing.
    if (App.ViewManager.isOpened(ViewId.SKILL_LOTTERY_RESULT)) tellDrawLevel();
    this.close();
  }
}
