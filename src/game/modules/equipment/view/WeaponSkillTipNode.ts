/*
 * Builds the section with a weapon's effects from its item row: up to two cells, the normal attack
 * before the trait. initData clears what an earlier call left, writes the heading and adds a cell
 * for each list that isn't empty.
 */
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaseTipItemNode } from './BaseTipItemNode';
import { WeaponSkillTipItem } from './WeaponSkillTipItem';

/** What a weapon does besides its numbers: its normal attack and its trait. */
export class WeaponSkillTipNode extends BaseTipItemNode {
  private _data!: VoItemData;

  override initData(item: VoItemData): void {
    // Has to come before the cells are added, since addSkillItem reads it from here.
    this._data = item;
    this.contentNode.destroyChildren();
    this.begin('武器效果');
    // An item without a row, or a row without these lists, ends up with empty lists and therefore
    // no cells.
    const { skills = [], passiveSkill = [] } = CFG_Item.getOrNull(item.itemConfigId) ?? {};
    if (skills.length) this.addSkillItem(skills, true);
    if (passiveSkill.length) this.addSkillItem(passiveSkill, false);
  }

  addSkillItem(ids: readonly number[], isNormal: boolean): void {
    this.add(this.proItem1, WeaponSkillTipItem).setData(ids, isNormal, this._data);
  }
}
