/*
 * Hands `ConditionStd` its answers about privileges, servers, artifacts and hidden functions. This
 * happens as a side effect of importing the module, which exports nothing. The answers are
 * functions, so they read the managers when somebody asks and not while the module loads.
 */
import { gameProto } from '#proto';
import { App } from '../../App';
import { FuncId } from '../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../config/struct/ConditionStd';
import { neighbours } from '../neighbours';
import { ActivityId, ActivityManager } from './ActivityManager';
import { ActorDataStrategyFactory } from './ActorDataStrategyFactory';
import { PrivilegeMgr } from './PrivilegeMgr';

const { ActorCondition, ActorDataType } = gameProto.enum_def;

/** What the tables ask of the player's records. */
ConditionStd.answer({
  met: {
    [ActorCondition.emAC_PrivilegeByType]: ({ value }) =>
      PrivilegeMgr.instance.getPrivilegeParamsByType(value) !== null,
    [ActorCondition.emAC_NeedInCross]: () => App.UserController.userInfo.isCrossSrv,
    [ActorCondition.emAC_NotInCross]: () => !App.UserController.userInfo.isCrossSrv,
    // Of all servers whose heroes meet, the oldest one counts.
    [ActorCondition.emAC_CrossOpen]: ({ value }) =>
      (neighbours.ElementBossMgr.getMaxOpenDay() || App.TimeManager.getOpenDay()) >= value,
    [ActorCondition.emAC_ArtifactCnt]: ({ value }) =>
      ActorDataStrategyFactory.getDataLength(ActorDataType.ADT_Artifact) >= value,
  },
  hidden: {
    // Without a hero model the optional call gives undefined, which `!!` turns into false: the
    // function isn't hidden then.
    [FuncId.BossKillRecharge]: () => !!App.acModel?.isAllGetBossKillReward(),
    [FuncId.SoulActivity]: () => ActivityManager.instance.isActivityClose(ActivityId.SoulCelebration),
  },
});
