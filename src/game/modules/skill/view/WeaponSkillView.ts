/*
 * Compares a skill with the form its weapon gives it, side by side at the same quality. start gets
 * the weapon, the advanced row, the stars needed and the rule from awakeningOf, and closes the
 * view if there is none. The opener decides through flag whether the weapon counts as held; the
 * view doesn't check that itself.
 */
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { CELLS, cellFrame } from '../../bag/model/itemPictures';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import type { SkillCard } from '../../commonComp/skills/SkillCard';
import { awakeningOf } from '../model/awakening';
import { SkillInfoManager } from '../model/SkillInfoManager';

/**
 * All of it comes from the opener. The page of skills sets flag when the form it shows differs
 * from the plain row.
 */
interface Opening {
  readonly skillData: CFG_SkillLevel;
  /** Of the player's copy. */
  readonly quality: number;
  /** He holds the weapon, with enough stars. */
  readonly flag: boolean;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_WEAPON_VIEW]: Opening;
  }
}

/** What a skill becomes in the hand of somebody who holds its weapon. */
export class WeaponSkillView extends BaseView<Opening> {
  weaponBg!: ResSprite;
  icon!: ResSprite;
  linkDes!: RichTextEx;
  /** The weapon is in his hand, or isn't. */
  flag1!: Node;
  flag2!: Node;
  flag2Lab!: Label;
  /** Each first for the plain skill, then for the advanced one. */
  skills: SkillCard[] = [];
  levels: Label[] = [];
  texts: RichTextEx[] = [];
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { skillData: skill, quality, flag } = this.viewData;
    const awakening = awakeningOf(skill, quality);
    if (!awakening) return this.close();
    const { weapon, advanced, stars, rule } = awakening;
    this.weaponBg.setSpriteFrame(CELLS, cellFrame(weapon.showColor));
    this.icon.setSpriteFrame(Bundles.EQUIPMENT + weapon.icon);
    this.linkDes.string = rule;
    this.flag1.active = flag;
    this.flag2.active = !flag;
    this.flag2Lab.string = `未穿戴${stars}星专武`;
    const own = SkillInfoManager.instance.getSkillById(skill.id);
    // The order must match the cards, labels and texts: plain at 0, advanced at 1. Stars and level
    // come from the one copy the player has, looked up by the plain id, so both sides show the
    // same. Without a copy both levels read lv.0.
    [skill, advanced].forEach((row, i) => {
      this.skills[i]!.show(row, quality, own?.skillStar);
      this.levels[i]!.string = `lv.${own?.skillLv ?? 0}`;
      this.texts[i]!.string = describeSkill(row, quality);
    });
  }
}
