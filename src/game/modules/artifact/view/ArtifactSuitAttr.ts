/*
 * Fills one row of a suit's stage list. The stage at one star carries the name label, later stages
 * show their star count instead, and the text comes from stageText. Set isInTip before UpdateItem
 * runs, since the text is built there.
 */
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { type SuitStage, stageText } from '../model/suits';

/** What a suit gives from so many stars on. The first stage only asks for all three. */
export class ArtifactSuitAttr extends ItemBase<SuitStage> {
  isInTip = false;
  nameLab!: Label;
  star!: CollectionStarCell;
  attrLab!: RichTextEx;

  override UpdateItem(stage: SuitStage, index = 0): void {
    super.UpdateItem(stage, index);
    const { star, isReached } = stage;
    const isFirst = star === 1;
    this.nameLab.node.active = isFirst;
    this.star.node.active = !isFirst;
    this.star.UpdateStar(star);
    this.attrLab.string = stageText(stage, this.isInTip);
    // Reached stages turn green, others grey; the name takes the colour even while hidden.
    for (const { node } of [this.nameLab, this.attrLab]) node.color = isReached ? ColorUtils.GREEN : ColorUtils.GRAY2;
  }
}
