/*
 * Goes through a list of new weapons, one for each press on the background, and closes after the
 * last. refreshView fills names, skills, tags and colours at once from the tables, while initSp
 * loads the model in its own time. curIndex says which weapon is due, and shownId says which model
 * was asked for last, so that a late one is thrown away. The skill buttons open a tip beside the
 * view.
 */
import { CFG_HeadIcon, CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { Logger } from '../../../../framework/log/Logger';
import { showBeside } from '../../../../manager/global/showBeside';
import { BaseView } from '../../../component/base/BaseView';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';
import { WeaponSkillItem } from './WeaponSkillItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.WEAPON_GET_VIEW]: NewWeapons;
  }
}
/**
 * Only the ids are needed; everything else is looked up in the tables.
 */
interface NewWeapons {
  readonly data: readonly { readonly id: number }[];
}

/** Celebrates new weapons, one after the other. */
export class WeaponGetView extends BaseView<NewWeapons> {
  btn_closeBg!: UIButton;
  weaponNode!: Node;
  flash!: Flash;
  nameLab!: Label;
  /** For whom it is recommended, and why. */
  hero!: Node;
  tjImg!: ResSprite;
  TagsNode!: Node;
  /** The normal attack. */
  Z_skillBtn!: UIButton;
  pgSkillName!: Label;
  icon2!: ResSprite;
  typeIcon2!: ResSprite;
  /** The trait. */
  B_skillBtn!: UIButton;
  bdSkillName!: Label;
  icon1!: ResSprite;
  typeIcon1!: ResSprite;
  /** Skills that it makes stronger. */
  skillNode!: Node;

  override showMask = true;
  override shows = 'prizes' as const;

  private weaponVoList: NewWeapons['data'] = [];
  private curIndex = 0;
  /**
   * The weapon whose model was asked for last, compared again once a model has loaded.
   */
  private shownId = 0;

  protected override onLoad(): void {
    this.weaponVoList = this.viewData?.data ?? [];
    this.btn_closeBg.setOnClick(this.changeDataAndClose, this);
    this.refreshView();
  }

  changeDataAndClose(): void {
    // With three weapons the first two presses lead to index 1 and 2, and the third makes it 3 and
    // closes the view.
    this.curIndex++;
    if (this.curIndex < this.weaponVoList.length) this.refreshView();
    else this.close();
  }

  refreshView(): void {
    const id = this.weaponVoList[this.curIndex]?.id;
    // Reached with an empty list or without view data: there is nothing to celebrate, so the view
    // closes.
    if (id === undefined) return this.close();
    const weapon = CFG_Item.getOrNull(id);
    // The view stays open with what it showed before, and the next press moves on.
    if (!weapon) return Logger.error(`WeaponGetView: 找不到 weapon id=${id} 的配置`);
    // The first skill counts as the attack and the first passive one as the trait. A missing or
    // empty list gives 0, and where no row is found the name stays empty.
    const [attack = 0] = weapon.skills ?? [];
    const [trait = 0] = weapon.passiveSkill ?? [];
    this.nameLab.string = weapon.name;
    this.pgSkillName.string = CFG_SkillLevel.getByKeys(attack, 1)?.name ?? '';
    this.bdSkillName.string = CFG_PassiveSkill_Int.getOrNull(trait)?.name ?? '';
    // Set anew for each weapon, since the callbacks hold the skill ids of the one on show.
    this.Z_skillBtn.setOnClick(() => this.showSkillTip(attack));
    this.B_skillBtn.setOnClick(() => this.showSkillTip(trait));
    this.setSkillInfo(trait, this.typeIcon1, this.icon1, true);
    this.setSkillInfo(attack, this.typeIcon2, this.icon2, false);
    this.showExtraSkills(weapon.skill_ex ?? []);
    this.showTags(weapon);
    this.flash.color = ColorUtils.getColorByQuality(weapon.showColor);
    this.flash.arrive(this.weaponNode, this.nameLab.node);
    // Not waited for: names and skills are seen while the model is still loading, and a failed
    // load is handled inside.
    void this.initSp(id);
  }

  private showExtraSkills(skills: readonly number[]): void {
    // The cells are already in the node and are reused. With four cells and two skills the last
    // two are hidden; skills beyond the number of cells are not shown.
    this.skillNode.children.forEach((cell, i) => {
      const skill = skills[i];
      cell.active = skill !== undefined;
      if (skill === undefined) return;
      cell.getComponent(WeaponSkillItem)?.UpdateItem(skill);
      cell.getComponent(UIButton)?.setOnClick(() => this.showSkillTip(skill));
    });
  }

  private showTags({ WeaponTag: tag }: CFG_Item): void {
    // Without a tag, or without a picture for its id, the recommendation is hidden.
    const picture = tag && CFG_HeadIcon.getOrNull(tag.id)?.icon;
    this.hero.active = !!picture;
    if (picture) this.tjImg.setSpriteFrame(Bundles.ITEM + picture);
    this.TagsNode.children.forEach((row, i) => {
      const label = row.getChildByName('lab')?.getComponent(Label);
      // Rows count from 0 and the fields from 1, so the first row shows desc1. A row without its
      // text has its label hidden and emptied, which removes the words of the weapon before.
      const text = tag?.[`desc${i + 1}`];
      if (!label) return;
      label.node.active = !!text;
      label.string = text ?? '';
    });
  }

  setSkillInfo(skillId: number, typeIcon: ResSprite, icon: ResSprite, isTrait: boolean): void {
    // The two kinds live in different tables, and an active skill is read at level 1. The id alone
    // does not tell which kind it is, so the caller has to say.
    const skill = isTrait ? CFG_PassiveSkill_Int.getOrNull(skillId) : CFG_SkillLevel.getByKeys(skillId, 1);
    if (!skill) return;
    if (skill.attsType) showElement(typeIcon, skill.attsType);
    showSkillIcon(icon, skill.icon);
  }

  private showSkillTip(skillId: number): void {
    // One way for attack, trait and extra skills alike, because the tip finds out from the id
    // which kind it is.
    showBeside(this.node, ViewId.MOUNT_SKILL_TIP_VIEW, { skillId });
  }

  /** The player may be at the next weapon before the model has come. */
  async initSp(id: number): Promise<void> {
    const weapon = CFG_Item.getOrNull(id);
    if (!weapon) return;
    // Noted before the load starts, so that a load begun earlier finds another id here and gives
    // up its model.
    this.shownId = id;
    const { weaponNode } = this;
    // The old model goes at once, so it is not seen under the new name while the next one loads.
    weaponNode.destroyChildren();
    if (weapon.offset) {
      weaponNode.setPosition(weapon.offset.offsetX, weapon.offset.offsetY);
      weaponNode.angle = weapon.offset.rotate;
    }
    const { shape } = weapon;
    // The folder and the prefab share the name of the shape. A failed load becomes null, and the
    // weapon is shown without a model.
    const model = await this.getPrefabNode(`${Bundles.WEAPON}${shape}/${shape}`).catch(() => null);
    if (!model) return;
    // Three things can have happened during the load: the view was closed, another weapon was
    // asked for, or the node already holds a model because the same id was loaded twice. In each
    // case the new model has no parent to clean it up, so it is destroyed here.
    if (this.isValid && this.shownId === id && !weaponNode.children.length) weaponNode.addChild(model);
    else model.destroy();
  }
}
