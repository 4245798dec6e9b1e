/*
 * Draws one part from the star count the model holds for it. refreshItem sets all that is visible
 * in a single pass, so the same cell can be given another part, and its owner calls it again once
 * the data has changed.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import { GodGearMgr, GodGearState } from '../model/GodGearMgr';
import type { GodGearIconItem } from './GodGearIconItem';

const model = GodGearMgr.instance;
const ASLEEP = 0x838790;

/** A part of the god gear in the circle. */
export class GodGearItem extends BComponent {
  /** Where one of them is chosen. There it also tells what waits. */
  btn: UIButton | null = null;
  face!: Node;
  bgRes!: ResSprite;
  icon!: GodGearIconItem;
  star!: Node;
  starLabel!: Label;
  nameLabel: Label | null = null;
  lock!: Node;
  /** Behind a part with all its stars. */
  glory!: Node;
  /**
   * The part drawn last, or 1 as long as refreshItem has not run.
   */
  private _partId = 1;

  refreshItem(part: number): void {
    this._partId = part;
    const star = model.getStarLv(part);
    this.starLabel.string = `${star}`;
    if (this.nameLabel) {
      this.nameLabel.string = model.getGodGearCfg(part)?.name ?? '';
      // Zero stars means that the part is still asleep: grey name and face, lock shown, star
      // hidden. From one star on, each of these is reversed.
      this.nameLabel.node.color = star ? ColorUtils.WHITE : ASLEEP;
    }
    // Cells without a button are plain display and get no red point.
    if (this.btn) this.changeRedPoint(RedPointType.GOD_GEAR_ITEM_RED, part);
    this.bgRes.setSpriteFrame(`${Bundles.GOD_GEAR}godGear`, model.getGodGearBg(star));
    this.icon.setData(part);
    this.star.active = star > 0;
    this.lock.active = !star;
    this.glory.active = model.getGodGearState(part) === GodGearState.MaxStar;
    CommonUtils.setNodeSpriteGray(this.face, !star);
  }
  getPartId(): number {
    return this._partId;
  }
}
