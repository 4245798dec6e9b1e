/*
 * Shows one row of the table of suggestions as a cell with name, icon and button. The name comes
 * from the row itself, while funcId leads to both the icon and the view that opens.
 */
import type { CFG_DeadViewFunc } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import type { RichText } from '../../../../engine/components/RichText';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

/** A way to become stronger. */
export class ReliveFuncItem extends ItemBase<CFG_DeadViewFunc> {
  icon!: ResSprite;
  title!: RichText;
  button!: UIButton;

  override UpdateItem(row: CFG_DeadViewFunc, index = 0): void {
    super.UpdateItem(row, index);
    this.title.string = row.name;
    this.icon.setSpriteFrame(`${Bundles.MODULEICON}${CFGFunction.getOrNull(row.funcId)?.icon}`);
    // The closure keeps this row, so the button has to be set on each update together with the
    // texts.
    this.button.setOnClick(() => CFGFunction.openView(row.funcId));
  }
}
