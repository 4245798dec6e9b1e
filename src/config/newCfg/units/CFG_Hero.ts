import { gameProto } from '#proto';
import { neighbours } from '../../../neighbours';
import { CFG_HeroBaseConfig } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import { canPay } from '../canPay';

const { ActorDataType } = gameProto.enum_def;

/** The heroes. */
export class CFG_Hero extends CFG_HeroBaseConfig {
  // Set by the hero screen.
  isHave = false;
  isIntoBattle = false;

  /** Whether the hero may be unlocked, apart from the price. */
  checkAchieve(): boolean {
    return ConditionStd.checkAllMet(this.unlock);
  }

  /** Whether a hero that the player lacks could be unlocked now. */
  static checkRedPoint(id: number): boolean {
    const row = CFG_Hero.getOrNull(id);
    if (!row?.consumes || neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(ActorDataType.ADT_HeroList, id, 0))
      return false;
    return row.checkAchieve() && canPay(row.consumes);
  }
}
