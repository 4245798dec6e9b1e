import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import type { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ItemBase } from '../../../../component/base/ItemBase';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';

/** Something that goes on, and the function that it leads to. */
export interface Banner {
  readonly icon: string;
  readonly funcId: FuncId;
}

/** A page of what the menu announces. */
export class BannerItem extends ItemBase<Banner> {
  icon!: ResSprite;
  btn!: UIButton;

  override UpdateItem(banner: Banner, index = 0): void {
    super.UpdateItem(banner, index);
    const { icon, funcId } = banner;
    this.icon.setSpriteFrame(`${Bundles.MAIN_UI}mainUI2`, icon);
    this.btn.setOnClick(() => CFGFunction.openView(funcId));
  }
}
