/*
 * Shows the relic now worn beside the former one and offers to go on to the exchange of their
 * blessings. The view data serves both as a list with the two relics and as an object with an
 * optional title and content.
 */
import { App } from '../../../../App';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { EquipStrengthType } from '../model/upgradeKinds';
import type { EquipmentItem } from '../view/EquipmentItem';

const EXCHANGE = 1;

/** The relic that the player has just put on is less blessed than the one before. */
export class RelicChangeTipsView extends BaseView<ViewData[typeof ViewId.RELIC_CHANGE_TIPS_VIEW]> {
  titleLab!: Label;
  contentLab!: Label;
  worn!: EquipmentItem;
  former!: EquipmentItem;
  btnGo!: UIButton;
  btnCancel!: UIButton;

  override showMask = true;

  override addUIBindEvents(): void {
    const { title, content } = this.viewData;
    const [worn, former] = this.viewData;
    if (title) this.titleLab.string = title;
    if (content) this.contentLab.string = content;
    this.worn.setData(worn);
    this.worn.setEquiped(true);
    this.former.setData(former);
    this.btnCancel.setOnClick(this.close, this);
    this.btnGo.setOnClick(() => {
      // The pair travels as the third element, where RelicExchangePanel looks for it on its first
      // showing and puts the worn relic left and the former one right.
      App.ViewManager.show(ViewId.EQUIPMENT_STRENGTH_MAIN, [EquipStrengthType.RILIC, EXCHANGE, [worn, former]]);
      this.close();
    }, this);
  }
}
