/*
 * Lets the player choose what a die shows. A tap checks that one special die is at hand, closes
 * the view and emits the number; the view itself sends nothing to the server.
 */
import { App } from '../../../../App';
import { CFG_OpenServerBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { AssetComp } from '../../commonComp/prices/AssetComp';

/** The die that obeys: each face is a button. */
export class UniversalDiceView extends PlainView {
  faces: UIButton[] = [];
  price!: AssetComp;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const price = { type: Prop.Item, id: CFG_OpenServerBase.getOrign()?.special ?? 0, count: 1 };
    this.price.setData(price);
    // Buttons count from 0 and numbers from 1, so the first button gives 1. The order of faces
    // must follow the numbers.
    this.faces.forEach((button, i) => button.setOnClick(() => this.choose(i + 1, price)));
  }

  private choose(face: number, price: { type: Prop; id: number; count: number }): void {
    if (!GlobalFunc.isEnough(price, TIPS_TYPE.matrial)[0]) return;
    this.close();
    App.EventManager.emitEvent(GameEvent.UNIVERSAL_DICE_CLICK, face);
  }
}
