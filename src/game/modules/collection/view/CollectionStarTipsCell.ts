/*
 * Draws one row of a collectible's list of milestones, either as reached or as still locked. The
 * row itself says which by isActive, and the frame, the two marks, the outline and the text colour
 * all follow from that one flag. Both cases set the same properties, so a cell that is filled
 * again for another row keeps nothing of the former one.
 */
import type { Milestone } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { starFrame, starTier } from '../../commonComp/growth/CollectionStarCell';

const LOCKED_OUTLINE = [2, 0x151517] as const;

/** What the first star of a colour gives besides. */
export class CollectionStarTipsCell extends ItemBase<Milestone> {
  face!: Sprite;
  star!: ResSprite;
  reached!: Node;
  lock!: Node;
  descLab!: Label;

  override UpdateItem(row: Milestone, index = 0): void {
    super.UpdateItem(row, index);
    const { isActive, lv, desc1 } = row;
    this.face.picture = `${Bundles.KIT}/${isActive ? 'panel-card-selected' : 'panel-card'}`;
    this.star.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(lv)));
    this.reached.active = isActive;
    this.lock.active = !isActive;
    // Takes the outline out of the current style and keeps the rest. Without this, a cell that
    // showed a locked row before would carry its dark outline over to a reached one.
    const { outline: _, ...style } = this.descLab.style;
    this.descLab.style = isActive ? style : { ...style, outline: LOCKED_OUTLINE };
    this.descLab.string = desc1;
    this.descLab.node.color = isActive ? ColorUtils.WHITE : 0x838790;
  }
}
