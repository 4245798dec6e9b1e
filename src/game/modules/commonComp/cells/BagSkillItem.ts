/*
 * Shows a skill in a reward card. The skill's row is looked up from the card's item by the `skill`
 * getter, which both UpdateItem and showTip use, so the card and its tip tell of the same row.
 * Name, picture and signs come from that row, the frame and the fragments from the item's quality.
 */
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Point } from '../../../../engine/node/space';
import { showBeside } from '../../../../manager/global/showBeside';
import { neighbours } from '../../../../neighbours';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import { RewardCard } from '../rewards/RewardCard';
import { fragmentsOf } from '../skills/describeSkill';
import { showElement, showSkillFrame } from '../skills/skillPictures';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.HERO_SKILL_VIEW]: {
      readonly data: CFG_SkillLevel;
      readonly margin: number;
      readonly position: Point;
      readonly skillEx: boolean;
    };
  }
}

/** Signs of the kinds of skills. */
const FIRST_KIND = 38;

/** A skill. */
export class BagSkillItem extends RewardCard {
  iconType: ResSprite | null = null;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    const { itemQuality, skillId } = item;
    // Set before the skill is checked, so the frame fits the quality even if the skill has no
    // picture.
    showSkillFrame(this.tipsBg, itemQuality);
    const { skill } = this;
    if (!skill?.icon) return;
    this.imag.setSpriteFrame(Bundles.SKILL_ICON + skill.icon);
    this.nameLab.string = skill.name;
    this.showOwned(neighbours.SkillInfoManager.isActiveSkill(skillId), fragmentsOf(skillId, itemQuality));
    // A skillSonType of 1 gives 38 + 1, so `icon_common_039`.
    this.iconType?.setSpriteFrame(Bundles.KIT, `icon_common_0${FIRST_KIND + skill.skillSonType}`);
    showElement(this.typeIcon, skill.attsType);
  }

  private get skill(): CFG_SkillLevel | null {
    // The row of level 1 is taken whatever the item says. Null without an item.
    return this.mData && CFG_SkillLevel.getInSkillIdLevelIndex(this.mData.skillId, 1);
  }

  protected override showTip(): void {
    const data = this.skill;
    if (data) showBeside(this.node, ViewId.HERO_SKILL_VIEW, { data, skillEx: false }, 2 * this.node.width);
  }
}
