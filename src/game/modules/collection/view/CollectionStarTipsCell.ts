import type { Milestone } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { starFrame, starTier } from '../../commonComp/CollectionStarCell';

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
    this.descLab.string = desc1;
    this.descLab.node.color = isActive ? ColorUtils.WHITE : 0x838790;
  }
}
