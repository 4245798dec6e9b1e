/*
 * Holds one plain object that gives fixed answers under the names of managers: constants for their
 * fields, and functions that compute nothing and ignore whatever they are passed. The closing
 * `satisfies` checks each entry against the type of the real manager, so a misspelt name or a
 * wrong kind of answer fails to compile, while the object keeps its own narrower type. Only types
 * are imported, so loading it doesn't pull in App.
 */
import type { Managers } from './App';

/**
 * Shared by many entries. A function without parameters fits methods that take some, and the
 * surplus arguments are dropped.
 */
const nothing = (): void => {};
const no = (): boolean => false;

/**
 * Features that aren't built yet, as they answer somebody who has just come: no guild, nothing waits, nothing runs. Whoever
 * builds one deletes its lines here.
 */
export const newAccount = {
  GMMgr: { getAutoPickSt: () => 1, getShowQuickWearSt: () => 1, getChatBroadcastSt: () => 1 },

  BoxBagMgr: {
    isOver: false,
    gridSize: 62,
    hangData: null,
    isOpened: no,
    // A new map on each call: callers can look things up without a null check, and what one of
    // them puts in doesn't reach the next.
    getMultiWeaponMap: () => new Map(),
    resetPos: nothing,
    checkRedPoint: no,
    checkRedPointSecretRealm: no,
    getFubenAdsOpenedKey: () => null,
    getTriggerFubenData: () => null,
    fubenLeftTime: () => 0,
    curChapterId: 0,
  },
  CFG_AbyssGridUnlockEx: { recalculate: nothing },
  SecretRealmAutoExecuteController: { isRunning: false, stopAutoExecute: nothing },

  TeamManager: {
    teamId: 0,
    memberList: [],
    isLeader: false,
    isInMyTeam: no,
    // True where most answers here are false: it agrees with the empty member list, in which
    // nobody else can be online.
    isOnlyMyselfInTeamOnline: () => true,
    updateMyHp: nothing,
    resetData: nothing,
    invitedList: [],
    getTeamTargetName: () => '',
    checkApplyRedPoint: no,
  },
  FriendManager: { isFriend: no, checkApplyRedPoint: no, getApplyList: () => [] },
  ChatManager: {
    clearChatDataByChannel: nothing,
    hasAnyFriendUnread: no,
    // Goes with `hasAnyFriendUnread`, which says no: 0 is falsy.
    getFirstUnreadFriendAid: () => 0,
    getTwoNewChatList: () => [],
  },
  MailManager: { allMailRed: no },
  ArenaMgr: { getCurrentEnemy: () => null, checkArenaRed: no, getRank: () => 0, getLeftChallengeTimes: () => 0 },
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
    getFirstIcon: () => 0,
    hasOpenDayBuyGiftNewFlag: no,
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
    // Leaves its input aside, so the result is empty whatever list comes in.
    classifyAuctionItems: () => [],
    isMyConcernItem: no,
    checkRedPoint: no,
  },

  OpenServerLaunchMgr: { hasDiceRedPoint: no },
  PhysicsActivityMgr: { hasPhysicsRedPoint: no },
  CycleActMgr: {
    checkRankRedPoint: no,
    checkPrayRedPoint: no,
    checkConsumeRedPoint: no,
    checkRechargeRedPoint: no,
    getActBaseCfg: () => null,
  },
  SoulCelebrationMgr: { hasSoulCelebrationTaskRedPoint: no, hasSoulCelebrationDrawRed: no },
  ElementBossMgr: {
    getMaxOpenDay: () => 0,
    getTheme: () => 0,
    initSmallMapBossInfo: nothing,
    updateMapMonInfos: nothing,
    refMapMonInfos: nothing,
  },
  BossSysMgr: { updateFakeRechargeRed: no, getAllFirstBossKillRed: no },
  SpacetimeRiftMgr: { getFirstState: () => 0, getRewRemainCount: () => 0 },
  CampaignMgr: {
    camp: 0,
    // Not 0, which would be a valid index into a list.
    getEmptyGrid: () => -1,
    showSparkScore: false,
    getTaskDataList: () => [],
    checkDailySettlementRed: no,
    checkTaskRed: no,
    checkBoxRed: no,
    checkStrengthRed: no,
  },
} satisfies Partial<Managers>;
