/*
 * Draws one entry of the wardrobe's lists and keeps it up to date while it is on show. UpdateItem
 * hands the entry to the base class, sets the pictures and texts that come from the entry itself,
 * and then calls refresh for what the player's own data decides: lock, stars and the in-use mark.
 * Later events go straight to refresh, or to showRed when nothing but the red point can have
 * changed.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { starFrame, starTier } from '../../commonComp/growth/CollectionStarCell';
import { canGrow, type DressEntry, starOf } from '../model/looks';

const WORN = [Prop.TitleId, Prop.DressUpHead] as const;

/** Somebody or something that can be dressed, or one of the looks for it. */
export class DressCell extends ItemBase<DressEntry> {
  bg!: ResSprite;
  imag!: ResSprite;
  lock!: Node;
  /** Only a look has stars of its own. */
  starNode!: Node;
  starBg!: ResSprite;
  starLab!: Label;
  /** Not on the looks of a hero or a weapon. */
  inUse: Node | null = null;
  inUseLab: Label | null = null;
  redPoint!: Node;
  nameLab: QualityLabel | null = null;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showRed);
    this.listen(GameEvent.DRESSUP_DATA_CHANGE, this.refresh);
    this.listenOwn(WORN, this.refresh);
  }

  override UpdateItem(entry: DressEntry, index = 0): void {
    // This goes first, because refresh and showRed take no argument and read the entry from mData.
    super.UpdateItem(entry, index);
    this.node.name = `dress_${entry.id}`;
    this.bg.setSpriteFrame(`${Bundles.COMMON}commonDb`, `box_wpg_${StringUtils.getIdStr(entry.quality, 3)}`);
    this.imag.setSpriteFrame(entry.icon);
    if (this.inUseLab) this.inUseLab.string = entry.inUse;
    this.nameLab?.setName(entry.name, entry.quality);
    this.refresh();
  }

  private refresh(): void {
    const entry = this.mData;
    // An event can arrive before the cell has been given an entry.
    if (!entry) return;
    const isHave = entry.isHave();
    // An entry without a name counts as having 0 stars, which hides starNode and leaves its
    // background frame as it was.
    const star = entry.name ? starOf(entry.id) : 0;
    this.lock.active = !isHave;
    if (this.inUse) this.inUse.active = entry.isInUse();
    this.starNode.active = star > 0;
    if (star) this.starBg.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(star)));
    this.starLab.string = `${star}`;
    this.showRed();
  }
  private showRed(): void {
    this.redPoint.active = !!this.mData && canGrow(this.mData);
  }
}
