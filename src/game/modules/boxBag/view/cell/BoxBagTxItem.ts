import { App } from '../../../../../App';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import { CommonUtils } from '../../../../utils/CommonUtils';
import type { Bond } from '../../model/BagWorth';
import { bondFace } from '../../model/bonds';

/** A bond needs more than one. */
const FIRST_STEP = 2;

/** A bond between weapons, and how many of them are carried. A tap tells what it gives. */
export class BoxBagTxItem extends BComponent {
  btn!: UIButton;
  /** The ground of an empty place. */
  bgSpr!: Node;
  content!: Node;
  icon!: ResSprite;
  lab!: Label;
  nameLab!: Label;
  private bond: Bond | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(() => this.bond && App.ViewManager.show(ViewId.ABYSS_BONDS_TIPS_VIEW, this.bond), this);
  }

  setData(bond: Bond | null): void {
    this.bond = bond;
    this.content.active = !!bond;
    this.bgSpr.active = !bond;
    if (!bond) return;
    const { name, icon } = bondFace(bond);
    this.icon.setSpriteFrame(Bundles.KIT, icon);
    this.nameLab.string = name;
    this.lab.string = `${bond.count}`;
    CommonUtils.setNodeSpriteGray(this.content, bond.count < FIRST_STEP);
  }
}
