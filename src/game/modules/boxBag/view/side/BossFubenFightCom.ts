import { dynEvent, GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../../engine/components/Label';
import type { ProgressBar } from '../../../../../engine/components/ProgressBar';
import type { Node } from '../../../../../engine/node/Node';
import { drop } from '../../../../component/pictures/blow';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { Unit } from '../../../../unit/base/Unit';
import { VoMonster } from '../../../../unit/VoMonster';
import { Bundles } from '../../../../utils/Bundles';
import type { MonsterFace } from '../../../commonComp/MonsterFace';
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
  face!: MonsterFace;
  bar!: ProgressBar;
  barLab!: Label;
  lost!: Node;
  advice!: AutoLootAdvice;
  private boss: VoMonster | null = null;
  /** Whoever leaves by himself knows it. */
  private tellsLoss = true;

  override initUI(): void {
    super.initUI();
    this.lost.active = false;
    this.listen(GameEvent.ADD_UNIT, this.notice);
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), (handle) => {
      if (handle === this.boss?.acModel.handler) this.showHealth();
    });
    this.listen(GameEvent.SELECT_WEAPON_OVER, () => this.advice.nudge());
  }

  private readonly notice = (unit: Unit): void => {
    const { data } = unit;
    if (unit.isDie() || !(data instanceof VoMonster) || !data.isBoss) return;
    this.boss = data;
    this.face.show(data.idExcel);
    this.showSceneInfo();
  };

  protected show({ rate, step, win }: TriggerFubenSyncData): void {
    this.rate.setSpriteFrame(ratePicture(rate));
    this.suit.setSpriteFrame(Bundles.KIT, suitPicture(this.bags.getTriggerFubenData()?.suit ?? 0));
    this.showHealth();
    const hasLost = step === TriggerStep.Over && !win && this.tellsLoss;
    if (hasLost === this.lost.active) return;
    this.lost.active = hasLost;
    if (!hasLost) return;
    drop(this.lost, () => {});
    this.scheduleOnce(this.exit, LOST_SECONDS);
  }
  private showHealth(): void {
    const { hp = 0, maxHp = 0 } = this.boss?.acModel ?? {};
    const share = maxHp > 0 ? hp / maxHp : 0;
    this.bar.value = share;
    this.barLab.string = `${Math.floor(100 * share)}%`;
  }

  protected override quit(): void {
    this.tellsLoss = false;
    super.quit();
  }
}
