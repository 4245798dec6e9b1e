import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaseTipItemNode } from './BaseTipItemNode';
import { WeaponSkillAwakeTipItem } from './WeaponSkillAwakeTipItem';

/** The skills that a weapon raises to their advanced form, each from a star on. */
export class WeaponSkillAwakeTipNode extends BaseTipItemNode {
  subTitleLab!: Label;
  private _data!: VoItemData;

  override initData(item: VoItemData): void {
    this._data = item;
    this.contentNode.destroyChildren();
    this.begin('技能觉醒');
    this.subTitleLab.string = '技能达到指定星级后可觉醒以下技能';
    CFG_Item.getOrNull(item.itemConfigId)?.skill_ex?.forEach((id, i) => {
      const advanced = CFG_SkillLevel.getInSkillIdLevelIndex(id, 1)?.ex_id;
      if (advanced) this.addAwakeItem(advanced, i);
    });
  }

  /** `index`: its place among the skills of the weapon, which says from which star on it is awake. */
  addAwakeItem(skillId: number, index: number): void {
    this.add(this.proItem1, WeaponSkillAwakeTipItem).setData(skillId, index, this._data.star);
  }
}
