type Answer = boolean | undefined;

/**
 * What the red dots ask of the features: whether something waits for the player. The names are those of the feature's
 * managers and tables, so that each fits as it is.
 */
export interface Features {
  // Bag, mail, friends, team and chat
  BagManager: { checkAllItemBagRed(): Answer; checkBagArrangeRed(): Answer };
  MailManager: { allMailRed(): Answer };
  FriendManager: { checkApplyRedPoint(): Answer };
  ChatManager: { hasAnyFriendUnread(): Answer };
  TeamManager: { checkApplyRedPoint(): Answer };

  // Skills, draws, talents and collections
  SkillInfoManager: {
    checkDrawRedPoint(): Answer;
    checkWeaponDrawRedPoint(): Answer;
    checkCollectionDrawRedPoint(): Answer;
    /** These two get the place of a row in the table of the skill grid. */
    checkzpAllRedPoint(place: number): Answer;
    checkSkillBookAllRedPoint(place: number): Answer;
  };
  CFG_TalentLevelEx: { checkRedPoint(): Answer };
  CFG_CollectionStarEx: { checkRedPoint(type: number): Answer };

  // Equipment
  EquipmentManager: {
    /** 0 strengthening, 1 refinement, 2 stars. */
    getWeaponTabRed(tab: number): Answer;
    getEquipStrongRed(itemType: number): Answer;
    getRelicBlessRed(itemType: number): Answer;
    getCombineRedByGroupIdAndSubId(group: number, recipe: number): Answer;
    getFuwenCombineRed(): Answer;
    /** Holes count from 1. */
    getFuwenHoleAndItemRed(relicType: number, hole: number): Answer;
    getSoulCardHoleRed(slot: number): Answer;
    getSoulCardUpgradeRed(slot: number): Answer;
    checkElementEquipStrongRed(element: number): Answer;
    checkElementPutonRedPoint(element: number): Answer;
    checkElementCombineRed(element: number): Answer;
    checkElementEquipRefineRed(element: number): Answer;
    checkElementAllSuitRed(): Answer;
  };

  // Heroes, mounts, god gear and blessings
  /** Blessings: 0 for heroes, 1 pets, 2 gems, 3 artifacts. */
  CFG_ElixirEx: { checkRedPointByTypeAndId(kind: number, place: number): Answer };
  CFG_RideBlessEx: { checkRedPoint(id: number): Answer };
  /** The first one is about stars, the second about levels. */
  CFG_HorseConfigEx: { checkRedPoint1(id: number): Answer; checkRedPoint2(id: number): Answer };
  GodGearMgr: { isCanActiveOrUpStar(id: number): Answer };

  // Pets
  PetDataManager: { canAllPetUpgrade(): Answer; getBattleRedPointAll(): Answer; getSummonRedPoint(): Answer };
  PetAdventrueDataManager: { getAdventrueRedPoint(grid: number): Answer; getRobRedPoint(): Answer };

  // Gems, artifacts, dress-up and emblems
  BaoshiMgr: { checkBaoshiRedPoint(): Answer; checkDrawRedPoint(): Answer };
  CFG_ArtifactItemsEx: {
    /** 0 both ways to upgrade, 1 and 2 one each. */
    checkRedPoint(way: number): Answer;
    checkFightTotalRedPoint(): Answer;
    checkArtifactDrawRedPoint(): Answer;
  };
  CFG_DressUpStarEx: { checkRedPointByType(type: number): Answer };
  EmblemMgr: { checkRedPoint(place: number): Answer };

  // Abyss and secret realm
  BoxBagMgr: {
    checkRedPoint(place: number): Answer;
    checkRedPointSecretRealm(place: number): Answer;
    /** Under which the device remembers that the player has seen today's advertisements. */
    getFubenAdsOpenedKey(): string;
  };

  // Shop and offers
  ShopMgr: {
    firstChargeRedPoint(place: number): Answer;
    sevenDayLoginRedPoint(place: number): Answer;
    canGetInvestAward(fund: number): Answer;
    getItemShopRedPoint(store: number): Answer;
    hasDirectPurchaseAwardRedDot(type: number): Answer;
    updateMonthCardData(): Answer;
    getMysticFreeRedPoint(): Answer;
    updateDailyRechargeRed(): Answer;
    hasDailySeckillGiftRedPoint(): Answer;
    hasAbyssFundRedDot(): Answer;
    /** 1 the offers of the server's opening, 2 those of the carnival. */
    hasDiamondGiftRedPoint(event: number): Answer;
    hasDirectBuyRedPoint(event: number): Answer;
  };
  SponsorMgr: { checkRedPoint(): Answer };

  // Timed activities
  OpenServerLaunchMgr: { hasDiceRedPoint(): Answer };
  PhysicsActivityMgr: { hasPhysicsRedPoint(): Answer };
  CycleActMgr: {
    checkRankRedPoint(): Answer;
    checkPrayRedPoint(): Answer;
    checkConsumeRedPoint(): Answer;
    checkRechargeRedPoint(): Answer;
  };
  SoulCelebrationMgr: { hasSoulCelebrationTaskRedPoint(): Answer; hasSoulCelebrationDrawRed(draws: number): Answer };

  // Guild, arena and auction
  GuildManager: {
    getMemberApplyRed(): Answer;
    getAllDonateRed(): Answer;
    getGuildBargainRed(): Answer;
    getGuildBossAllRed(): Answer;
    getTechTypeRedPoint(type: number): Answer;
  };
  ArenaMgr: { checkArenaRed(): Answer };
  /** 1 the player's offers, 2 his records. */
  AuctionMgr: { checkRedPoint(page: number): Answer };

  // Bosses and campaign
  BossSysMgr: { updateFakeRechargeRed(): Answer; getAllFirstBossKillRed(): Answer };
  SpacetimeRiftMgr: {
    /** 0 not passed, 1 the reward waits, 2 taken. */
    getFirstState(level: number): number;
    getRewRemainCount(): number;
  };
  CampaignMgr: {
    checkDailySettlementRed(): Answer;
    checkTaskRed(): Answer;
    checkBoxRed(): Answer;
    checkStrengthRed(): Answer;
  };
}

/** Those that have arrived. The dots of all others stay hidden. */
export const features: Partial<Features> = {};

/** A feature takes over its dots, for example `answerRedPoints({ MailManager: MailManager.instance })`. */
export function answerRedPoints(answers: Partial<Features>): void {
  Object.assign(features, answers);
}
