import { CFG_FirstPayGift } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import type { Node } from '../../../../../engine/node/Node';
import { tween } from '../../../../../engine/tween/Tween';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { hasBuyFirstCharge } from '../../../shop/model/firstRecharge';

const SWING = 12;
const SWING_SECONDS = 0.5;
const SHOWN_SECONDS = 5;

/** Much lies on the ground in side dungeons. Whoever has paid once needn't pick it up. */
export class AutoLootAdvice extends BComponent {
  panel!: Node;
  /** Moves when it wants to be seen. */
  hint!: Node;
  btn!: UIButton;
  private hasHidden = false;

  protected override onLoad(): void {
    this.btn.setOnClick(() => CFGFunction.openView(FuncId.FirstRecharge), this);
    this.listen(GameEvent.GIFTBAG_DATA_CHANGE, this.refresh);
    this.refresh();
  }

  private get isOffered(): boolean {
    const [first] = CFG_FirstPayGift.getList();
    const conditions = CFGFunction.getOrNull(FuncId.FirstRecharge)?.conditons ?? [];
    return !!first && !hasBuyFirstCharge(first.id) && ConditionStd.checkAllMet(conditions);
  }
  private readonly refresh = (): void => {
    this.panel.active = this.isOffered;
    if (!this.isOffered) this.rest();
  };
  private readonly rest = (): void => {
    this.stopAllTrackedTweens();
    this.hint.active = false;
  };

  nudge(): void {
    this.stopAllTrackedTweens();
    if (!this.isOffered) return;
    const { hint } = this;
    hint.active = true;
    hint.x = 0;
    this.trackTween(
      tween(hint)
        .forever((way) => way.to(SWING_SECONDS, { x: -SWING }).to(SWING_SECONDS, { x: 0 }))
        .start(),
    );
    if (!this.hasHidden) this.scheduleOnce(this.rest, SHOWN_SECONDS);
    this.hasHidden = true;
  }
}
