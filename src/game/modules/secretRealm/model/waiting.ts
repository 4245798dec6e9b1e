import { App } from '../../../../App';
import { CFG_AbyssTriggerFuben } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { Store } from '../../../../manager/settings/Store';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';

const HOUR = 3600;

/** A side dungeon has opened by chance, and is open yet. */
export function hasChallenge(): boolean {
  const dungeon = BoxBagMgr.instance.getTriggerFubenData();
  return !!dungeon?.id && App.TimeManager.getLeftTimeBySerEnd(dungeon.time) > 0;
}

/** The hero has gathered for a full hour while the player was away. */
export function hasIdleGains(): boolean {
  const hero = App.acModel;
  if (!hero || !CFGFunction.isOpen(FuncId.AbyssHangupReward)) return false;
  return hero.getPropValueAsNumber(Prop.hangUpFinishCount) >= HOUR;
}

/**
 * An advertisement would open a side dungeon of the abyss, and the player hasn't looked since he logged in: the device
 * remembers that under this key.
 */
export function hasUnseenAdverts(key: string | null): boolean {
  if (!key || !CFGFunction.canOpen(FuncId.AbyssFubenAds, false)) return false;
  if (!App.acModel?.isFirstLogin()) return false;
  if (Number(Store.getItem(key)) === 1) return false;
  return CFG_AbyssTriggerFuben.getList().some(({ ad_id }) => App.SdkManger.getAdLeftCount(ad_id) > 0);
}
