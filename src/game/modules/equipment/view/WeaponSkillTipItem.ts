/*
 * Shows one effect of a weapon as an icon with a name, either from the skill table or from the
 * passive table, depending on isNormal. setData stores its three arguments and draws the first id;
 * the tap handler later passes the stored values on, so that the detail view gets the whole list
 * and not just the skill drawn here.
 */
import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { Logger } from '../../../../framework/log/Logger';
import { showBeside } from '../../../../manager/global/showBeside';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';

/** The normal attack or the trait of a weapon. A tap tells more. */
export class WeaponSkillTipItem extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  normalNode!: Node;
  passiveNode!: Node;
  /** Damage type. */
  iconSpr!: ResSprite;

  private _skillIds: readonly number[] = [];
  private _isNormal = true;
  private _data!: VoItemData;

  /** The first of the skills is shown. */
  setData(ids: readonly number[], isNormal: boolean, item: VoItemData): void {
    this._skillIds = ids;
    this._isNormal = isNormal;
    this._data = item;
    // An empty list gives id 0, which then goes through the same lookup and the same exits as an
    // unknown id.
    const [id = 0] = ids;
    const skill = isNormal ? CFG_SkillLevel.getInSkillIdLevelIndex(id, 1) : CFG_PassiveSkill_Int.getOrNull(id);
    if (!skill) {
      // A missing normal attack is logged, while a missing trait is passed over silently.
      if (isNormal) Logger.error(`error skillId${id}`);
      return;
    }
    if (!skill.icon) return;
    showSkillIcon(this.icon, skill.icon);
    showElement(this.iconSpr, skill.attsType);
    this.nameLab.string = skill.name;
    // Exactly one of the two nodes is on, so a cell that is filled again with the other kind
    // switches over completely.
    this.normalNode.active = isNormal;
    this.passiveNode.active = !isNormal;
    // Registered last, after every early return: a cell that couldn't be drawn gets no handler
    // from this call.
    this.getComponent(UIButton)?.setOnClick(this.showTip, this);
  }

  private showTip(): void {
    const { _data: data, _skillIds: skills, _isNormal: isNormal } = this;
    showBeside(this.node, ViewId.WEAPON_SKILL_TIP_VIEW, { data, skills, isNormal });
  }
}
