import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { ViewId } from '../../../../../config/ViewConst';
import type { Node } from '../../../../../engine/node/Node';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { blow, GREAT } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { request } from '../../../../net/protocol/request';
import { largeRate } from '../../model/sideAwards';
import { splitRate, type TriggerFubenData } from '../../model/sideDungeons';
import type { AutoLootAdvice } from './AutoLootAdvice';
import { SideEntryView } from './SideEntryView';

/** Two dice say how many times as much it brings. Only then one can go there. */
export abstract class DiceEntryView extends SideEntryView {
  /** They wait to be thrown. */
  dice!: Node;
  rollBtn!: UIButton;
  /** What they have said. */
  rate!: ResSprite;
  advice!: AutoLootAdvice;
  private isThrown = false;

  protected override start(): void {
    this.rollBtn.setOnClick(this.roll, this);
    this.listen(GameEvent.ABYSS_TRIGGER_RATE_UPDATE, this.throwDice);
    this.listen(GameEvent.DICE_MOVE_COMPLETE, this.showRate);
    this.advice.nudge();
  }

  protected show({ rate }: TriggerFubenData): void {
    const hasRate = rate > 0 && !this.isThrown;
    this.dice.active = rate <= 0;
    this.rollBtn.node.active = !hasRate;
    this.rate.node.active = this.goBtn.node.active = hasRate;
    if (hasRate) this.rate.setSpriteFrame(largeRate(rate));
  }

  private roll(): Promise<unknown> | undefined {
    if (this.bags.hasTriggerFuben() && !this.isThrown)
      return request(() => Abyss100.sendTriggerRanRate(), 's_abyss_trigger_rate_12');
  }
  private readonly throwDice = (rate: number): void => {
    const [point1, point2] = splitRate(rate) ?? [0, 0];
    this.isThrown = true;
    this.dice.active = false;
    App.ViewManager.show(ViewId.ABYSS_FUBEN_TOUZI_VIEW, { point1, point2 });
  };
  private readonly showRate = (): void => {
    if (!this.isThrown) return;
    this.isThrown = false;
    this.refresh();
    blow(this.rate.node, GREAT);
  };
}
