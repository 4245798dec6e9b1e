/*
 * Introduces an item that awakens a part: its name and picture, the attributes it brings, and the
 * skills of the suit. All of it is set once in start from the item id in viewData.
 */
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Bundles } from '../../../utils/Bundles';
import { GodGearMgr } from '../model/GodGearMgr';
import type { GodGearSkillItem } from './GodGearSkillItem';

const model = GodGearMgr.instance;

/** What awakens the god gear, and what that brings. */
export class GodGearTips extends BaseView<ViewData[typeof ViewId.GOD_GEAR_TIPS]> {
  nameLab!: QualityLabel;
  icon!: ResSprite;
  attrs!: VirtualViewList<AttrEntry>;
  skills: GodGearSkillItem[] = [];

  protected override start(): void {
    const { itemId } = this.viewData;
    const item = CFG_Item.getOrThrow(itemId);
    this.nameLab.setName(item.name, item.showColor);
    this.icon.setSpriteFrame(Bundles.ITEM + item.getIcon());
    // Star 1 is the state right after awakening, so these are the first attributes the part gives.
    // An item without a part is looked up as part 0.
    this.attrs.ShowData(model.getGodGearAttr(model.getGodGearIdByItemId(itemId) ?? 0, 1));
    // Skill ids are taken to run from 1 in the order of the rows, so the row at index 0 introduces
    // skill 1.
    this.skills.forEach((row, i) => {
      row.introduce(i + 1);
    });
  }
}
