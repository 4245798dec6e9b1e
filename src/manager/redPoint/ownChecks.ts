import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { CFG_AbyssTriggerFuben, CFG_Function } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../config/struct/ConditionStd';
import { neighbours } from '../../neighbours';
import { Store } from '../settings/Store';

const HOUR = 3600;

export const checkEmailRedPoint = (): boolean => !!neighbours.MailManager.allMailRed();

/** Once a day: the questionnaire, when it's opened, notes the next midnight. */
export function checkQuestionnaireRedPoint(): boolean {
  const until = Store.getItem(`${AppConfig.openId}${AppConfig.serverID}QUESTIONNAIRE_TIME`);
  return until === '' || App.TimeManager.serverTimeMs > Number(until);
}

/** The hero has gathered for a full hour while the player was away. */
export function hasIdleGains(): boolean {
  const hero = App.acModel;
  if (!hero || !ConditionStd.checkAllMet(CFG_Function.getOrNull(FuncId.AbyssHangupReward)?.conditons)) return false;
  return hero.getPropValueAsNumber(CFG_PropId_Const.hangUpFinishCount) >= HOUR;
}

/** An advertisement would open a side dungeon of the abyss, and the player hasn't looked since he logged in. */
export function getTriggerFubenAdsRed(): boolean {
  const key = neighbours.BoxBagMgr.getFubenAdsOpenedKey();
  if (!key || !CFGFunction.canOpen(FuncId.AbyssFubenAds, false)) return false;
  if (!App.acModel?.isFirstLogin()) return false;
  if (Number(Store.getItem(key)) === 1) return false;
  return CFG_AbyssTriggerFuben.getList().some(({ ad_id }) => App.SdkManger.getAdLeftCount(ad_id) > 0);
}
