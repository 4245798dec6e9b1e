/*
 * Describes one skill or one trait on the same icon, name and text. `setSkill` and `setTrait` look
 * the id up in different tables, and each overwrites what the other wrote.
 */
import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { describeSkill } from './describeSkill';
import { showElement } from './skillPictures';

/** A skill that somebody brings along, with what it does. */
export class SkillLine extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  descLab!: RichTextEx;
  /** Sign of the damage type. */
  element: ResSprite | null = null;

  setSkill(id: number): void {
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(id, 1);
    // An unknown id changes nothing, so the line keeps what it showed before.
    if (!skill) return;
    this.icon.setSpriteFrame(Bundles.SKILL_ICON + skill.icon);
    this.nameLab.string = skill.name;
    this.descLab.setImageString(describeSkill(skill));
    showElement(this.element, skill.attsType);
  }

  /** False if there is none. Some traits look like the skill beside them. */
  setTrait(id: number, besides = 0): boolean {
    const trait = CFG_PassiveSkill_Int.getOrNull(id);
    if (!trait) return false;
    // The trait's own icon wins; an empty one gives way to the icon of the record `besides`. That
    // is looked up directly by its id, not by skill and level as in `setSkill`. If neither has
    // one, the old picture stays.
    const icon = trait.icon || CFG_SkillLevel.getOrNull(besides)?.icon;
    if (icon) this.icon.setSpriteFrame(Bundles.SKILL_ICON + icon);
    this.nameLab.string = trait.name;
    this.descLab.setImageString(trait.desc);
    return true;
  }
}
