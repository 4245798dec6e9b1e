import { gameProto } from '#proto';
import { GameEvent } from '#src/config/GameEvent';
import { ConditionStd } from '#src/config/struct/ConditionStd';
import { BComponent } from '#src/game/component/base/BComponent';

const { emAC_Achieve } = gameProto.enum_def.ActorCondition;

/** Its node is seen from the moment on when the player has achieved something. */
export class Awaited extends BComponent {
  achievement = 0;

  protected override onLoad(): void {
    this.listen(GameEvent.ACHIEVE_UPDATE, this.check);
    this.check();
  }
  private check(): void {
    this.node.active = ConditionStd.checkMet({ type: emAC_Achieve, value: this.achievement });
  }
}
