/*
 * Shows a collectible in a reward card. UpdateItem finds the row by the item's collectionId and
 * takes from it the name, the light and the pictures, while the piece count and the top star level
 * come from constants shared by all collectibles. showTip passes on the item itself, so the view
 * gets the player's item and not the row.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_CollectionBase, CFG_CollectionItems } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import { starTier } from '../growth/CollectionStarCell';
import { collectibleLights } from '../lights/collectibleLights';
import type { LoopingLight } from '../lights/LoopingLight';
import { namePlate } from '../notices/NamePlate';
import { RewardCard } from '../rewards/RewardCard';

/**
 * Added to a collectible's type to get the number of its background: type 1 gives
 * `bg_cpyc_cplb_013`.
 */
const FIRST_KIND = 12;

/** A collectible. */
export class BagCollectItem extends RewardCard {
  light: LoopingLight | null = null;

  override UpdateItem(item: VoItemData, index = 0): void {
    super.UpdateItem(item, index);
    const row = CFG_CollectionItems.getOrNull(item.collectionId);
    if (!row) return console.error(`no collectible ${item.collectionId}`);
    const { break_cnt, star_lv_max } = CFG_CollectionBase.getConstants();
    const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
    const isOwned = !!neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(ADT_CollectionData, row.id, 0);
    this.nameLab.string = App.getLanCustom(`collection_name_${row.id}`);
    this.showOwned(isOwned, { id: 0, type: row.piece, count: break_cnt });
    this.light?.show(collectibleLights(row));
    this.typeIcon.setSpriteFrame(`${Bundles.COLLECTION_IMGS}collection`, `bg_cpyc_cplb_0${row.type + FIRST_KIND}`);
    this.imag.setSpriteFrame(`${Bundles.COLLECTION_ICON}collection_${row.id}`);
    // The plate comes from the highest star level and not from the player's own, so it is the same
    // for each collectible.
    this.tipsBg.setSpriteFrame(namePlate(starTier(star_lv_max - 1)));
  }

  protected override showTip(): void {
    if (this.mData) App.ViewManager.show(ViewId.COLLECTIONUP_TIP_VIEW, { data: this.mData }, { single: true });
  }
}
