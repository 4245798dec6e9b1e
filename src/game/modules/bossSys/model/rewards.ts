import { gameProto } from '#proto';
import { App } from '../../../../App';
import { type CFG_BossKillTimes, CFG_FakeRecharge } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_BossFirstKillCfg, CFG_BossInfoEx, CFG_BossKillTimesCfg } from '../../../../config/newCfg/world/bosses';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { RewardState } from '../../commonComp/rewards/rewardState';
import { BossSysMgr } from './BossSysMgr';

// What victories over bosses bring: to whoever was first, to everybody after him, and for many of them.

const { ADT_BossKillData } = gameProto.enum_def.ActorDataType;
export const BOSS_TYPES = [CFG_BossInfoEx.NORMAL_BOSS, CFG_BossInfoEx.SOUL_BOSS] as const;

const canOpen = (id: FuncId): boolean => CFGFunction.canOpen(id, false);
const isOpen = (type: number): boolean =>
  canOpen(FuncId.FirstKillBoss) && canOpen(type === CFG_BossInfoEx.NORMAL_BOSS ? FuncId.Boss : FuncId.SoulCardBoss);
const isOpenFor = (bossId: number): boolean => isOpen(CFG_BossFirstKillCfg.getBossTypeByBossId(bossId));

/** How often the player has felled him, and what he has fetched for it: bit 0 is the gift for everybody. */
export function killsOf(bossId: number): { readonly kills: number; readonly taken: number } {
  const row = ActorDataStrategyFactory.getDataByIdAndIdx(ADT_BossKillData, bossId, 0);
  return { kills: row?.lv ?? 0, taken: row?.val ?? 0 };
}

export const firstKillOf = (bossId: number) => BossSysMgr.instance.getBossFirstKillInfo(bossId);
const isFirstKiller = (bossId: number): boolean =>
  !!App.acModel && firstKillOf(bossId)?.actor?.aid === App.acModel.roleId;

/** Once somebody has felled him, everybody may fetch a gift. */
export function stateOfGift(bossId: number): RewardState {
  if (!firstKillOf(bossId)?.actor) return 'later';
  if (NumberUtils.getIdxState(killsOf(bossId).taken, 0)) return 'taken';
  return isOpenFor(bossId) ? 'due' : 'later';
}
/** Of whoever was the first. */
export function stateOfFirst(bossId: number): RewardState {
  if (!isFirstKiller(bossId)) return 'later';
  if (firstKillOf(bossId)?.is_get) return 'taken';
  return isOpenFor(bossId) ? 'due' : 'later';
}
export function stateOfTier({ id, idx, times }: CFG_BossKillTimes): RewardState {
  const { kills, taken } = killsOf(id);
  if (NumberUtils.getIdxState(taken, idx)) return 'taken';
  return kills >= times && isOpenFor(id) ? 'due' : 'later';
}
export const dueTiers = (bossId: number): readonly CFG_BossKillTimes[] =>
  CFG_BossKillTimesCfg.getBossKillTimesList(bossId).filter((tier) => stateOfTier(tier) === 'due');

export const hasOwnReward = (bossId: number): boolean => stateOfFirst(bossId) === 'due' || dueTiers(bossId).length > 0;
export const hasReward = (bossId: number): boolean => stateOfGift(bossId) === 'due' || hasOwnReward(bossId);

/** The position of the first boss for whom something waits; -1 if there is none. */
export const dueBossOf = (type: number): number =>
  isOpen(type) ? CFG_BossFirstKillCfg.getBossListByType(type).findIndex((row) => hasReward(row.boss_id)) : -1;
export const hasAnyReward = (): boolean => BOSS_TYPES.some((type) => dueBossOf(type) >= 0);

// Welfare: gifts for all that was ever paid

export function stateOfWelfare({ id, condition }: CFG_FakeRecharge): RewardState {
  const hero = App.acModel;
  if (!hero) return 'later';
  if (NumberUtils.getIdxState(hero.fakeRechargeFlag, id - 1)) return 'taken';
  return hero.allRechargeCount >= (condition[0]?.value ?? 0) ? 'due' : 'later';
}
export const hasWelfare = (): boolean =>
  canOpen(FuncId.FirstKillBoss) && CFG_FakeRecharge.getList().some((tier) => stateOfWelfare(tier) === 'due');
