/*
 * Fills one cell of a weapon tip with an advanced skill: its pictures, its name and the star at
 * which it awakes. setData gets the skill id, the skill's place in the weapon's list and the
 * weapon's stars; the place picks the star limit, and the limit decides between grey and full
 * colour. The id is kept, so that a tap can look up the same row again for the detail view.
 */
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { showBeside } from '../../../../manager/global/showBeside';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { CommonUtils } from '../../../utils/CommonUtils';
import { showElement, showSkillIcon, showSkillKind } from '../../commonComp/skills/skillPictures';

const ASLEEP = 210;
const KINDS = 4;

/** An advanced skill of a weapon: grey until it has enough stars. A tap tells more. */
export class WeaponSkillAwakeTipItem extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  starLab!: Label;
  /** Damage type. */
  iconSpr!: ResSprite;
  /** Badge of the kind of skill. */
  skillType!: ResSprite;

  private _skillId = 0;
  private _index = 0;

  setData(skillId: number, index: number, star: number): void {
    this._skillId = skillId;
    this._index = index;
    // A place without an entry in the list counts as 0 stars, so such a skill is awake from the
    // start.
    const needed = CFG_EquipBase.getOrign()?.awake_star_limit[this._index] ?? 0;
    this.starLab.string = `${needed}`;
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(skillId, 1);
    // The star number is already written here. Without a row or an icon the rest of the cell stays
    // as it was, and no tap is registered.
    if (!skill?.icon) return;
    showSkillIcon(this.icon, skill.icon);
    this.nameLab.string = skill.name;
    if (skill.skillSonType >= 1 && skill.skillSonType <= KINDS) showSkillKind(this.skillType, skill.skillSonType);
    showElement(this.iconSpr, skill.attsType);
    // Reaching the limit is enough: with a limit of 3, star 2 gives grey at opacity 210, star 3
    // gives colour at 255.
    const isAsleep = star < needed;
    CommonUtils.setNodeSpriteGray(this.node, isAsleep);
    this.node.opacity = isAsleep ? ASLEEP : 255;
    this.getComponent(UIButton)?.setOnClick(this.showTip, this);
  }

  private showTip(): void {
    const data = CFG_SkillLevel.getInSkillIdLevelIndex(this._skillId, 1);
    if (data) showBeside(this.node, ViewId.HERO_SKILL_VIEW, { data, skillEx: true });
  }
}
