/*
 * Shows one skill record as a card. The pictures are left to the helpers for frame, icon and
 * damage type, while the card itself writes the name and passes the stars on.
 */
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { CollectionStarCell } from '../growth/CollectionStarCell';
import { showElement, showSkillFrame, showSkillIcon } from './skillPictures';

/** A skill in the frame of its quality, with its damage type, name and stars. */
export class SkillCard extends BComponent {
  /** Frame and icon. */
  face!: Node;
  frame!: ResSprite;
  icon!: ResSprite;
  element!: ResSprite;
  nameLab!: Label;
  stars!: CollectionStarCell;

  /**
   * The quality comes from the caller, not from the skill's record, and sets both the frame and
   * the colour of the name. Without a number of stars the star cell is told 0.
   */
  show({ icon, name, attsType }: Pick<CFG_SkillLevel, 'icon' | 'name' | 'attsType'>, quality: number, stars = 0): void {
    showSkillFrame(this.frame, quality);
    showSkillIcon(this.icon, icon);
    showElement(this.element, attsType);
    this.nameLab.string = name;
    this.nameLab.node.color = ColorUtils.getColorByQuality(quality);
    this.stars.UpdateStar(stars);
  }
}
