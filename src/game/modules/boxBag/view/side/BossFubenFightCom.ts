import { GameEvent } from '../../../../../config/GameEvent';
import type { Node } from '../../../../../engine/node/Node';
import { drop } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import { ratePicture, suitPicture } from '../../model/sideAwards';
import { type TriggerFubenSyncData, TriggerStep } from '../../model/sideDungeons';
import type { AutoLootAdvice } from './AutoLootAdvice';
import { SideFightCom } from './SideFightCom';

/** So long one sees that he has lost. */
const LOST_SECONDS = 1.5;

/** One boss, with his health where everybody looks. */
export class BossFubenFightCom extends SideFightCom {
  rate!: ResSprite;
  suit!: ResSprite;
  lost!: Node;
  advice!: AutoLootAdvice;
  /** Whoever leaves by himself knows it. */
  private tellsLoss = true;

  override initUI(): void {
    super.initUI();
    this.lost.active = false;
    this.listen(GameEvent.SELECT_WEAPON_OVER, () => this.advice.nudge());
  }

  protected show({ rate, step, win }: TriggerFubenSyncData): void {
    this.rate.setSpriteFrame(ratePicture(rate));
    this.suit.setSpriteFrame(Bundles.KIT, suitPicture(this.bags.getTriggerFubenData()?.suit ?? 0));
    const hasLost = step === TriggerStep.Over && !win && this.tellsLoss;
    if (hasLost === this.lost.active) return;
    this.lost.active = hasLost;
    if (!hasLost) return;
    drop(this.lost, () => {});
    this.scheduleOnce(this.exit, LOST_SECONDS);
  }

  protected override quit(): void {
    this.tellsLoss = false;
    super.quit();
  }
}
