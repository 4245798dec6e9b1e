/*
 * Shows an artifact in a reward card. UpdateItem hands the item to the base class, finds the
 * artifact's row by the item's config id, and fills the name, the owned state and the pictures
 * from that row. The row is kept, because showTip opens the tip view with it and not with the
 * item.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_ArtifactItems } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { namePlate } from '../notices/NamePlate';
import { RewardCard } from '../rewards/RewardCard';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARTIFACTUP_TIP_VIEW]: { readonly data: CFG_ArtifactItems };
  }
}

/** What an artifact turns into that the player has. */
const FRAGMENTS = 50;

/** An artifact. */
export class BagArtifactItem extends RewardCard {
  /**
   * Null until an item has matched a row; until then showTip does nothing.
   */
  private row: CFG_ArtifactItems | null = null;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    // Only this search goes by `itemId`. The player's data and the picture are asked for by the
    // artifact's own `row.id`.
    const row = CFG_ArtifactItems.getList().find(({ itemId }) => itemId === item.itemConfigId);
    if (!row) return console.error(`no artifact of item ${item.itemConfigId}`);
    this.row = row;
    const { ADT_Artifact } = gameProto.enum_def.ActorDataType;
    // Having data for this id is enough to count as owned; its content isn't read.
    const isOwned = !!neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(ADT_Artifact, row.id, 0);
    this.nameLab.string = row.name;
    this.showOwned(isOwned, { id: 0, type: row.piece, count: FRAGMENTS });
    this.imag.setSpriteFrame(artifactPicture(row.id));
    this.tipsBg.setSpriteFrame(namePlate(row.quality));
    this.typeIcon.setSpriteFrame(Bundles.ARTIFACT_BG, `bg_sq_dzpz_${StringUtils.getIdStr(row.quality)}`);
  }

  protected override showTip(): void {
    if (this.row) App.ViewManager.show(ViewId.ARTIFACTUP_TIP_VIEW, { data: this.row }, { single: true });
  }
}
