/*
 * Draws a large artifact in its shrine from a config row and a stage. A null stage means asleep:
 * the lights, stars and level are hidden, and the name plate gets quality 0 in place of the real
 * one. The shrine and the picture are drawn the same way in both cases.
 */
import type { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { paint } from '../../commonComp/cells/cellParts';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { largeArtifact, shrine } from '../model/artifacts';

/** How far an artifact has come. Without stars it still sleeps. */
interface Stage {
  readonly star: number;
  readonly level: string;
}

/** An artifact in its shrine, in the light of its quality. */
export class ArtifactFace extends BComponent {
  lights: Node[] = [];
  shrine!: Sprite;
  icon!: ResSprite;
  nameLab!: NamePlate;
  star!: CollectionStarCell;
  lvLab!: Label;

  show({ id, name, quality }: CFG_ArtifactItemsEx, stage: Stage | null): void {
    for (const light of this.lights) {
      light.active = !!stage;
      light.color = ColorUtils.getColorByQuality(quality);
    }
    this.shrine.picture = shrine(quality);
    paint(this.icon, largeArtifact(id));
    this.nameLab.show(name, stage ? quality : 0);
    // Set before the early return, so a face that showed an awake artifact earlier hides its old
    // stars and level.
    this.star.node.active = this.lvLab.node.active = !!stage;
    // Stars and level text keep their former content here, which doesn't show while their nodes
    // are inactive.
    if (!stage) return;
    this.star.UpdateStar(stage.star);
    this.lvLab.string = stage.level;
  }
}
