/*
 * Draws one talent from a TalentLook, for the rows of talents as well as for the branches of the
 * tree. It holds no state of its own: updataView sets the look, and choose sets the mark apart
 * from it. Parts that some layouts lack may be null and are then passed over.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import type { TalentLook } from '../model/talents';

const UNTOUCHED = 0x838790;
const UNDER_WAY = 0xffffff;
const FULL = 0x30e57c;

/** A talent: its picture, and how far it is learned. */
export class NewTalentNode extends BComponent {
  icon!: ResSprite;
  LvLab!: Label;
  nameLab: Label | null = null;
  /** Round the one that is chosen. */
  activeImg: Node | null = null;
  /** Until it has its first level. */
  zzNode: Node | null = null;
  eff: Flash | null = null;

  updataView({ icon, lv, lvMax, isClosed, name }: TalentLook): void {
    this.icon.setSpriteFrame(Bundles.TALENT_ICON + icon);
    this.LvLab.string = `${lv}/${lvMax}`;
    // Full is tested first, so 0 of 0 also gets its colour. showAttr repaints the label afterwards
    // while levels remain.
    this.LvLab.node.color = lv >= lvMax ? FULL : lv ? UNDER_WAY : UNTOUCHED;
    // A look without a name leaves the label as it is.
    if (this.nameLab && name !== undefined) this.nameLab.string = name;
    CommonUtils.setNodeSpriteGray(this.node, isClosed);
    if (!this.zzNode) return;
    this.zzNode.active = !lv;
    // Comes after the whole node was greyed, so that this part keeps its colour on a closed
    // talent.
    CommonUtils.setNodeSpriteGray(this.zzNode, false);
  }

  choose(isChosen: boolean): void {
    if (this.activeImg) this.activeImg.active = isChosen;
  }

  /** It has just been learned. */
  playEff(): void {
    this.eff?.play();
  }
}
