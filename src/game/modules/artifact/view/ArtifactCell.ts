/*
 * Fills a list cell for an owned artifact: picture, quality frame, stars, level and, if it is
 * placed, its battle slot. The row brings the id and one packed value, the config table brings the
 * quality, and the slot comes from the id's position in inBattle().
 */
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { Label } from '../../../../engine/components/Label';
import type { PlayerRow } from '../../../../neighbours';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { NumberUtils } from '../../../utils/NumberUtils';
import { CELLS, cellFrame } from '../../bag/model/itemPictures';
import { paint } from '../../commonComp/cells/cellParts';
import { starFrame, starTier } from '../../commonComp/growth/CollectionStarCell';
import { inBattle, SLOTS } from '../model/artifacts';

/** An artifact that the player may take into battle. */
export class ArtifactCell extends ItemBase<PlayerRow> {
  bg!: ResSprite;
  icon!: ResSprite;
  starBg!: ResSprite;
  starLab!: Label;
  lvLab!: Label;
  /** It is in battle, and where. */
  battle!: ResSprite;
  battleLab!: Label;

  override UpdateItem(row: PlayerRow, index = 0): void {
    super.UpdateItem(row, index);
    const artifact = CFG_ArtifactItemsEx.getOrNull(row.id);
    // An id without config leaves the cell as it was, with its former name and pictures.
    if (!artifact) return;
    const [star, level] = NumberUtils.parseClassAndLevel(row.val);
    // -1 when the artifact is in no slot; 0 is a real slot, hence the test for >= 0 below.
    const place = inBattle().indexOf(row.id);
    this.node.name = `artifactCell${index}`;
    this.UpdateSelectionUI();
    this.bg.setSpriteFrame(CELLS, cellFrame(artifact.quality));
    paint(this.icon, artifactPicture(row.id));
    this.starBg.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(star)));
    this.starLab.string = `${star}`;
    this.lvLab.string = `Lv.${level}`;
    this.battle.node.active = place >= 0;
    // Slot 0 has its own badge, while slots 1 and up share the other.
    if (place >= 0) this.battle.setSpriteFrame(`${Bundles.PET}pet`, place ? 'icon_cw_015' : 'icon_cw_014');
    // SLOTS[-1] is undefined, so the text of a reused cell is cleared.
    this.battleLab.string = SLOTS[place]?.name ?? '';
  }
}
