/*
 * Shows its body only while ConditionStd doesn't hide the function. It looks once on loading and
 * again after events that can open functions.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { opensFunctions } from '../model/openings';

/** A part of the main screen that is there once its function is. */
export class FunctionGate extends BComponent {
  funcId!: FuncId;
  body!: Node;

  protected override onLoad(): void {
    this.listen(GameEvent.ENTER_GAME, this.show);
    this.listen(GameEvent.ACHIEVE_UPDATE, this.show);
    // This event comes for other properties of the hero too, so opensFunctions() lets through just
    // those that can change the answer.
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => opensFunctions(id) && this.show());
    this.show();
  }

  private show(): void {
    this.body.active = !ConditionStd.isHide(this.funcId);
  }
}
