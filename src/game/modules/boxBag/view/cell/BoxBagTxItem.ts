import { App } from '../../../../../App';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { ImgPathMgr } from '../../../../../manager/res/ImgPathMgr';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import { CommonUtils } from '../../../../utils/CommonUtils';
import { type Bond, BondKind } from '../../model/BagWorth';

/** A bond needs more than one. */
const FIRST_STEP = 2;

/** A bond between weapons, and how many of them are carried. A tap tells what it gives. */
export class BoxBagTxItem extends BComponent {
  btn!: UIButton;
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
    if (!bond) return;
    const { kind, type, count } = bond;
    const isElement = kind === BondKind.Element;
    const picture = isElement ? ImgPathMgr.getAttrsTypePng(type) : ImgPathMgr.getWeaponTypePng(type);
    this.icon.setSpriteFrame(Bundles.KIT, picture);
    this.nameLab.string = App.getLanCustom(`item_${isElement ? 'attr' : 'sub'}_type_${type}`);
    this.lab.string = `${count}`;
    CommonUtils.setNodeSpriteGray(this.content, count < FIRST_STEP);
  }
}
