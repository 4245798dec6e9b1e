import type { Managers } from './App';
import { UnitAnim } from './config/GameDefine';

const nothing = (): void => {};
const no = (): boolean => false;

/**
 * Features that aren't built yet, as they answer somebody who has just come: no guild, nothing waits, nothing runs. Whoever
 * builds one deletes its lines here.
 */
export const newAccount = {
  GuideMgr: { currentGuideId: 0, canMove: () => true, update: nothing },
  ActivityCom: { findBtnByFuncId: () => null },
  GMMgr: { getAutoPickSt: () => 1, getShowQuickWearSt: () => 1 },

  BaoshiMgr: { findCanPlace: () => -1, checkBaoshiRedPoint: no, checkDrawRedPoint: no },
  EmblemMgr: { checkRedPoint: no, getEmAchiCfg: () => null, handleEmAchiNone: nothing, isLevelUpDue: no },

  BoxBagMgr: {
    isOver: false,
    hangData: null,
    isOpened: no,
    getMultiWeaponMap: () => new Map(),
    resetPos: nothing,
    checkRedPoint: no,
    checkRedPointSecretRealm: no,
    getFubenAdsOpenedKey: () => null,
  },
  CFG_AbyssGridUnlockEx: { recalculate: nothing },
  SecretRealmAutoExecuteController: { isRunning: false, stopAutoExecute: nothing },

  TeamManager: {
    teamId: 0,
    memberList: [],
    isLeader: false,
    isInMyTeam: no,
    isOnlyMyselfInTeamOnline: () => true,
    updateMyHp: nothing,
    resetData: nothing,
    checkApplyRedPoint: no,
  },
  FriendManager: { isFriend: no, checkApplyRedPoint: no },
  ChatManager: { clearChatDataByChannel: nothing, hasAnyFriendUnread: no },
  MailManager: { allMailRed: no },
  ArenaMgr: { getCurrentEnemy: () => null, checkArenaRed: no },
  GuildManager: {
    getMemberApplyRed: no,
    getAllDonateRed: no,
    getGuildBargainRed: no,
    getGuildBossAllRed: no,
    getTechTypeRedPoint: no,
  },

  ShopMgr: {
    questionData: 0,
    hasFaceOffer: no,
    firstChargeRedPoint: no,
    sevenDayLoginRedPoint: no,
    canGetInvestAward: no,
    getItemShopRedPoint: no,
    hasDirectPurchaseAwardRedDot: no,
    updateMonthCardData: no,
    getMysticFreeRedPoint: no,
    updateDailyRechargeRed: no,
    hasDailySeckillGiftRedPoint: no,
    hasAbyssFundRedDot: no,
    hasDiamondGiftRedPoint: no,
    hasDirectBuyRedPoint: no,
  },
  SponsorMgr: { checkRedPoint: no },
  AuctionMgr: {
    initAuctionMyConcernData: nothing,
    initDefaultSetting: nothing,
    getAllAuctionItems: () => [],
    classifyAuctionItems: () => [],
    isMyConcernItem: no,
    checkRedPoint: no,
  },

  OpenServerBossMgr: { nextRewardShowTimeMs: 0, getCurGatherLimitMonsterAnimation: () => UnitAnim.idle },
  OpenServerLaunchMgr: { hasDiceRedPoint: no },
  PhysicsActivityMgr: { hasPhysicsRedPoint: no },
  CycleActMgr: { checkRankRedPoint: no, checkPrayRedPoint: no, checkConsumeRedPoint: no, checkRechargeRedPoint: no },
  SoulCelebrationMgr: { hasSoulCelebrationTaskRedPoint: no, hasSoulCelebrationDrawRed: no },
  ElementBossMgr: { getMaxOpenDay: () => 0 },
  BossSysMgr: { updateFakeRechargeRed: no, getAllFirstBossKillRed: no },
  SpacetimeRiftMgr: { getFirstState: () => 0, getRewRemainCount: () => 0 },
  CampaignMgr: {
    camp: 0,
    getTaskDataList: () => [],
    checkDailySettlementRed: no,
    checkTaskRed: no,
    checkBoxRed: no,
    checkStrengthRed: no,
  },
} satisfies Partial<Managers>;
