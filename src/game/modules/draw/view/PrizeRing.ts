import { CFG_ArtifactItems, CFG_CollectionItems } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { BComponent } from '../../../component/base/BComponent';
import type { DiagonalLayout } from '../../../component/lists/DiagonalLayout';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { shuffled } from '../../../map/MapHelper';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';

/** Of skills. */
const KINDS = [1, 2, 3, 4];

/** Pictures of what a draw is about: the first stands in the middle if it has a place, six others go round. */
const PRIZES = {
  skill: () =>
    shuffled(KINDS.flatMap((kind) => CFG_SkillLevel.getSkillsByFarType(kind))).map(
      ({ icon }) => Bundles.SKILL_ICON + icon,
    ),
  collection: () =>
    shuffled(CFG_CollectionItems.getList()).map(({ id }) => `${Bundles.COLLECTION_ICON}collection_${id}`),
  /** Around one of the best. */
  artifact() {
    const all = CFG_ArtifactItems.getList();
    const best = Math.max(...all.map(({ quality }) => quality));
    const [first] = shuffled(all.filter(({ quality }) => quality === best));
    return [...(first ? [first] : []), ...shuffled(all.filter((one) => one !== first))].map(({ id }) =>
      artifactPicture(id).replace(Bundles.ITEM, Bundles.LARGE),
    );
  },
};

/** Some of what a draw may bring goes round. */
export class PrizeRing extends BComponent {
  kind: keyof typeof PRIZES = 'skill';
  ring!: DiagonalLayout;
  centre: ResSprite | null = null;

  protected override onLoad(): void {
    const prizes = PRIZES[this.kind]();
    if (this.centre) this.centre.setSpriteFrame(prizes.shift() ?? '');
    this.ring.setScaleRange(0.75, 1.15);
    this.ring.updateData(prizes);
  }
}
