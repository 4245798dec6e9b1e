/*
 * Shows the recommended build of a hero, its weapon above its skills, and puts it to use with one
 * button. start fills the view from the hero it was opened with, greying what the player lacks,
 * and a tap on a skill opens its details beside the cell. use reads the same hero again and
 * answers with a tip in each case.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { showBeside } from '../../../../manager/global/showBeside';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { isInBattle } from '../../hero/model/heroes';
import { applyBuild, buildOf, hasWeapon } from '../model/builds';
import { SkillInfoManager } from '../model/SkillInfoManager';

/**
 * Read by position in the list, so the order of a build's skills decides which role each one is
 * given. A position past the end gets an empty label.
 */
const ROLES = ['基础', '战术', '核心', '终结技'];

/** A skill of a build, and the place for which it's meant. */
export class skillTypeCell extends ItemBase<CFG_SkillLevel> {
  face!: Node;
  icon!: ResSprite;
  typeIcon!: ResSprite;
  nameLab!: Label;
  notHave!: Node;

  override UpdateItem(skill: CFG_SkillLevel, index = 0): void {
    super.UpdateItem(skill, index);
    // Ownership is asked anew with each update, and drives both the grey face and the mark for a
    // missing skill.
    const isOwned = SkillInfoManager.instance.isActiveSkill(skill.id);
    showSkillIcon(this.icon, skill.icon);
    showElement(this.typeIcon, skill.attsType);
    CommonUtils.setNodeSpriteGray(this.face, !isOwned);
    this.nameLab.string = ROLES[index] ?? '';
    this.notHave.active = !isOwned;
  }
}

/** How a hero fights best: a weapon and four skills, which one button puts in their places. */
export class skillITJView extends BaseView<ViewData[typeof ViewId.HEROSKILLTJ_VIEW]> {
  groupLab!: Label;
  weapon!: bagItem;
  list!: VirtualViewList<CFG_SkillLevel>;
  useBtn!: UIButton;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { data: hero } = this.viewData;
    // Made from the hero's configured weapon with a count of 1, so it can be drawn whether or not
    // the player has it. The grey below tells the difference.
    const weapon = EquipmentData.parse(hero.weapon, Prop.ShowItem, 1);
    this.groupLab.string = hero.groupName;
    this.weapon.initForShow(weapon, true);
    CommonUtils.setNodeSpriteGray(this.weapon.node, !hasWeapon(hero.weapon));
    this.list.itemClickEvents = [
      (node, _, __, data) => node && data && showBeside(node, ViewId.HERO_SKILL_VIEW, { data, skillEx: false }),
    ];
    this.list.ShowData(buildOf(hero));
    this.useBtn.setOnClick(this.use, this);
  }

  /**
   * A hero outside the battle is turned away before anything is changed. After that the result of
   * applyBuild picks the tip: applied, or nothing to replace.
   */
  private use(): void {
    const { data: hero } = this.viewData;
    if (!isInBattle(hero)) return App.showTip('该英雄未上阵');
    App.showTip(applyBuild(hero) ? '应用成功' : '没有可替换的');
  }
}
