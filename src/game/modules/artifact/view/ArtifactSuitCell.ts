/*
 * Draws one artifact as a small suit member, with its frame chosen by quality and its picture by
 * id. What else is seen depends on ownedOf: an artifact the player has shows its stars, one he
 * lacks shows a bar and a count of pieces.
 */
import type { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { artifactPicture } from '../../../utils/itemIcon';
import { CELLS, cellFrame } from '../../bag/model/itemPictures';
import { paint } from '../../commonComp/cells/cellParts';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { ownedOf } from '../model/artifacts';

/** A member of a suit, small. */
export class ArtifactSuitCell extends ItemBase<CFG_ArtifactItemsEx> {
  di!: ResSprite;
  imag!: ResSprite;
  star!: CollectionStarCell;
  track!: Node;
  pb!: ProgressBar;
  lblProgress!: Label;

  override UpdateItem(artifact: CFG_ArtifactItemsEx, index = 0): void {
    super.UpdateItem(artifact, index);
    const { row, star, pieces, needed } = ownedOf(artifact);
    this.di.setSpriteFrame(CELLS, cellFrame(artifact.quality));
    paint(this.imag, artifactPicture(artifact.id));
    this.star.node.active = !!row;
    this.track.active = !row;
    if (row) return this.star.UpdateStar(star);
    // Pieces can exceed the need, so the bar is capped while the text isn't: 30 of 20 would be
    // 1.5, drawn as a full bar beside 30/20.
    this.pb.value = Math.min(1, pieces / needed);
    this.lblProgress.string = `${pieces}/${needed}`;
  }
}
