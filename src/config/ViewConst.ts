/**
 * Every screen, dialog and panel that the view manager opens: the path of its prefab, by the name that tables and link
 * commands use. That is why the names keep their spelling. A few paths hold an invisible character, written \u200c.
 */
export const ViewId = {
  GM: 'ui/gm/GM',

  MAINUI: 'ui/mainUI/mainUI',
  TIPSUI: 'ui/mainUI/topUIView',
  RIGHT_FUNC_VIEW: 'ui/mainUI/rightFuncCom',
  BOSS_READY_VIEW: 'ui/mainUI/BossReadyView',

  OffLineUI: 'ui/offline/offlineUI',
  UIWaiting: 'ui/offline/UIWaiting',
  MsgBoxEx: 'ui/offline/MsgBoxEx',

  HELP_VIEW: 'prefabs/component/HelpCom',
  NUM_CALCULATOR_VIEW: 'prefabs/component/NumCalculatorView',

  SKILL_PAGE: 'ui/skill/NSkillPage',
  SKILL_VIEW: 'ui/skill/skillView',
  SKILL_DRAW: 'ui/skill/NPrizeDrawPage',
  SKILL_UP_LEVEL: 'ui/skill/SkillBookUpLevel',
  SKILL_UP_QUALITY: 'ui/skill/SkillQualityUpgrade',
  SKILL_LOTTERY_RESULT: 'ui/skill/NSkillLotteryResultView',
  NSKILL_GET_VIEW: 'ui/skill/NSkillGetView',
  ONEKEY_UP_VIEW: 'ui/skill/OneKeyUpSkillView',
  SKILL_STAR_VIEW: 'ui/skill/UpStarView',
  SKILL_WEAPON_VIEW: 'ui/skill/WeaponSkillView',
  SKILL_PREVIEW_PAGE: 'ui/skill/NSkillBookPreview',
  SKILL_UPPREVIEW_PAGE: 'ui/skill/NSkillUpPreview',

  HEROMANAGE_VIEW: 'ui/hero2/heroView',
  HEROSKILLTJ_VIEW: 'ui/hero2/skillITJView',
  HERO_POPUP: 'ui/hero2/heroPopup',

  MESSAGE_TIPS: 'ui/tips/MessageTip',
  AWARD_POP_VIEW: 'ui/tips/AwardPopView',
  QuickBuyMsgBox: 'ui/tips/QuickBuyMsgBox',
  ACTIVE_TIPS_VIEW: 'ui/tips/ActiveTipsView',
  GOTO_VIEW_TIPS: 'ui/tips/GotoViewTips',
  BRILLIANT_ACT_TIPS: 'ui/tips/BrilliantActTips',

  PROPERTY_VIEW: 'ui/bag/propertyView',
  ABYSS_PROPERTY_VIEW: 'ui/bag/abyssPropertyView',
  BAG_VIEW: 'ui/bag/bagUI',
  BAG_DEPOT: 'ui/bag/depotView',
  BAG_RECYLE: 'ui/bag/bagRecyleView',
  BAG_AUTO_REC: 'ui/bag/bagAutoRecView',
  RECYCLE_SET_VIEW: 'ui/bag/recycelSetView',
  SOUL_CARD_RECYLE: 'ui/bag/soulCardRecycleView',
  PRO_DETAIL_VIEW: 'ui/bag/proDetailView',
  RED_PACKET_USE_VIEW: 'ui/bag/redPocketView',

  EQUIPMENT_TIP_VIEW: 'ui/equipment/info/equipmentTipViewNew',
  BAOSHI_TIP_VIEW: 'ui/equipment/info/baoshiTipView',
  ITEM_TIPS_VIEW: 'ui/equipment/info/itemTipView',
  ITEM_TIPS_VIEW2: 'ui/equipment/info/itemTipView2',
  FUWEN_TIPS_VIEW: 'ui/equipment/info/fuwenTipsView',
  ABYSS_ITEM_TIPS_VIEW: 'ui/equipment/info/abyssItemTipView',
  ABYSS_BONDS_TIPS_VIEW: 'ui/equipment/info/abyssBondsTipView',
  WEAPON_SKILL_TIP_VIEW: 'ui/equipment/info/weaponSkillTipView',
  MOUNT_SKILL_TIP_VIEW: 'ui/equipment/info/MountSkillTipView',
  ITEM_GIFT_COMMON_VIEW: 'ui/equipment/info/itemGiftCommonView',
  ITEM_GIFT_OPTIONAL_VIEW: 'ui/equipment/info/itemGiftStepView',
  ITEM_NORMAL_USE_VIEW: 'ui/equipment/info/itemNormalUseView',
  BAG_ARRANGE_USE_VIEW: 'ui/equipment/info/bagArrangeUseView',
  MODEL_TIP_VIEW: 'ui/equipment/info/ModelAttrTipView',

  ASSET_COMP_VIEW: 'ui/common/prefab/AssetCompView',

  TRANSFER_VIEW: 'ui/transfer/transferView',

  EMBLEM_VIEW: 'ui/emblem/EmblemView',
  EMBLEM_UNLOCK_VIEW: 'ui/emblem/EmblemUnlockView',

  SETTING_VIEW: 'ui/setting/settingView',
  CHANGE_NAME_SUCCESS_VIEW: 'ui/setting/changeNameSuccessUI',
  CHANGENAME_VIEW: 'ui/setting/changeNameUI',
  CDKEY_BOX_VIEW: 'ui/setting/cdkeyBoxUI',

  MAIL_VIEW: 'ui/email/mailView',
  EMAIL_VIEW: 'ui/email/emailUI',
  EMAILINFO_VIEW: 'ui/email/emailDetail',

  SHOP_VIEW: 'ui/shop/shopView',
  ITEM_BUY_VIEW1: 'ui/shop/shopBuyView1',

  OPEN_SERVER_LAUNCH_VIEW: 'ui/openServerLaunch/OpenServerLaunchView',
  UNIVERSAL_DICE_VIEW: 'ui/openServerLaunch/UniversalDiceView',
  DICE_TASK_PAGE: 'ui/openServerLaunch/DiceTaskPage',
  DICE_ANIMATION_VIEW: 'ui/openServerLaunch/TouziView',
  ABYSS_FUBEN_TOUZI_VIEW: 'ui/openServerLaunch/fubenTouziView',

  PHYSIC_GAME_VIEW: 'ui/physicsActivity/PhysicsActivityView',
  PHYSICS_TASK_PAGE: 'ui/physicsActivity/NeedleTaskPage',
  PHYSICS_RESULT_WIN_PAGE: 'ui/physicsActivity/NeedleWinView',
  PHYSICS_RESULT_LOSE_PAGE: 'ui/physicsActivity/NeedleFailView',

  FACE_VIEW: 'ui/popup/ActivityPopUpView',
  FUNCTION_OPEN_WINDOW_VIEW: 'ui/popup/PopupView',
  QUESTIONNAIRE_VIEW: 'ui/popup/Questionnaire\u200cView',

  MAP_LOADING: 'ui/map/MapLoading',
  LOADING_HEIMU: 'ui/map/LoadingHeimu1',

  BOX_BAG_VIEW: 'ui/boxBag/BoxBagView',
  BOX_BAG_REWARD_VIEW: 'ui/boxBag/BoxBagGridView',
  ABYSS_WIN_VIEW: 'ui/boxBag/AbyssWinView',
  ABYSS_FAIL_VIEW: 'ui/boxBag/AbyssFailView',
  ABYSS_SETTLE_VIEW: 'ui/boxBag/AbyssSettleView',
  BOX_BAG_AWARD_VIEW: 'ui/boxBag/BoxBagAwardView',
  ABYSS_TIME_VIEW: 'ui/boxBag/AbyssTimeView',
  ABYSS_CAL_TIP_VIEW: 'ui/boxBag/AbyssCalTipsView',
  IDLE_VIEW: 'ui/boxBag/IdleView',
  IDLE_ADD_TIME_VIEW: 'ui/boxBag/IdleAddTimeView',
  ABYSS_BOSS_FUBEN_VIEW: 'ui/boxBag/bossFubenView',
  ABYSS_TREASURE_FUBEN_VIEW: 'ui/boxBag/treasureFubenView',
  ABYSS_MATERIAL_FUBEN_VIEW: 'ui/boxBag/materialFubenView',
  ABYSS_FUBEN_WEAPON_SELECT_VIEW: 'ui/boxBag/fubenSelectWeaponView',
  ADYSS_FUBEN_ADS_VIEW: 'ui/boxBag/abyssFubenAdsView',

  SECRET_REALM_VIEW: 'ui/abyss2/SecretRealmView',
  SECRET_ATTACH_VIEW: 'ui/abyss2/SecretAttachView',
  SECRET_ATTACH_REWARD_VIEW: 'ui/abyss2/SecretAttachRewardView',

  BOSS_SYS_VIEW: 'ui/bossSys/BossSysView',
  BOSS_SYS_ACTIVITY_VIEW: 'ui/bossSys/BossSysActivityView',
  BOSS_SYS_PRIVILEGE_VIEW: 'ui/bossSys/BossSysPrivilegeView',

  SPONSOR_VIEW: 'ui/sponsor/SponsorView',

  CHALLENGE_ENTER: 'ui/challenge/challenge',
  TOWER_DUP_ENTER: 'ui/challenge/towerEnter',
  TOWER_INFO: 'ui/challenge/towerInfo',
  TOWER_CD_TIME_VIEW: 'ui/challenge/towerLayer',

  DAILY_DUP_ENTER: 'ui/dailyDup/dailyDupEnter',
  DAILY_DUP_LAYER: 'ui/dailyDup/dailyDupLayer',
  DAILY_DUP_AID: 'ui/dailyDup/dailyDupAid',

  DAILYTASK_VIEW: 'ui/dailyweekly/DailyUiTaskView',

  MsgBox: 'ui/exchangeshop/msgBox',
  MsgBox2: 'ui/exchangeshop/msgBoxView2',

  MODULE_FUN_OPEN: 'ui/moduleFunOpen/moduleFunOpen',

  GOLDEN_CAVE: 'ui/goldenCave/GoldenCaveView',
  GOLDEN_CAVE_BATTLE_UI: 'ui/goldenCave/GoldenCaveBattleUI',

  HeroArray_VIEW: 'ui/heroEmbattle/heroArrayUI',

  HERO_SKILL_VIEW: 'ui/hero/SkillInfoView',
  BOND_VIEW: 'ui/hero/bondView',
  HERO_Detail_VIEW: 'ui/hero/heroDetailUI',
  HREO_UPPROWER_VIEW: 'ui/hero/heroUpAttr',
  WAKEN_ITEMSELECT_VIEW: 'ui/hero/wakenItemSelect',

  HOME_RESOURCE_VIEW: 'ui/homeResource/homeResourceUI',

  PUB_VIEW: 'ui/pub/pubUI',
  PubFlash_VIEW: 'ui/pub/flushUI',
  PubFlashTips_VIEW: 'ui/pub/flushTipsUI',

  TRAINING_VIEW: 'ui/training/trainingView',

  REFINE: 'ui/refine/refineView',
  REFINE_SELECT: 'ui/refine/refineSelectView',
  REFINE_BOOK: 'ui/refine/refineBookView',
  REFINE_BOOK_INFO: 'ui/refine/refineBookInfoView',

  WorldMap_VIew: 'ui/worldMap/worldMapUI',
  MINIMAP_DETAILS: 'ui/worldMap/MiniMapDetails',

  TARGET_HP_BAR: 'ui/TargetHpBar',

  TreasureBoxInfo: 'ui/treasureBox/TreasureBoxInfo',

  WHITE_FLASH_VIEW: 'ui/whiteFlash/whiteFlash',

  GONG_GAO: 'ui/login/noticeView',
  ADVISE: 'ui/login/advise',
  AGE_TIPS: 'ui/login/ageTips',
  LOADING_VIEW: 'ui/login/loading',
  LOGIN: 'ui/login/login',
  SELECT_SERVER: 'ui/login/selectServer',
  ACCOUNT_VIEW: 'ui/login/accountView',

  HERO_GAIN_VIEW: 'ui/heroGain/heroGain',

  GUIDE_COM: 'ui/guide/GuideCom',

  ZHENBAOGE_VIEW: 'ui/zhenbaoge/ZbgUiMain',

  EQUIPMENT_VIEW: 'ui/equipment/equipmentView',
  EQUIPMENT_DESTROY_VIEW: 'ui/equipment/equipmentDestroyView',
  EQUIPMENT_INFO_BAG_VIEW: 'ui/equipment/equipmentInfoBagView',

  FIRST_RECHARGE_VIEW: 'ui/firstCharge/FirstChargeView',

  TIME_LIMIT_PACK_VIEW: 'ui/timeLimitPack/timeLimitPackView',

  WX_QUN_VIEW: 'ui/sdkUI/wxQunView',
  SURVEY_VIEW: 'ui/sdkUI/surveyView',

  Login_REWARD_VIEW: 'ui/loginSign/loginRewardView',
  SignView: 'ui/loginSign/SignView',

  EnCampMainView: 'ui/enCamp/enCampTime',
  EnCampAwardView: 'ui/enCamp/campAward',
  EnCampAdvInfoView: 'ui/enCamp/campAdvInfo',

  ActivieMainView: 'ui/active/ActivieMainView',

  UpgradeView: 'ui/upgrade/upgradeView',

  CHAT_VIEW: 'ui/chat/chatView',

  GAME_OPEN: 'ui/map/open/GameOpen',

  DRESSUP_PAGE: 'ui/dressUp/DressUpPage',
  DRESSUPPREVIEW_VIEW: 'ui/dressUp/DressUpPreview',
  DRESSUP_GET_VIEW: 'ui/dressUp/DressUpPopup',

  MATERIALGET_WIN: 'ui/common/GetMaterialWin',
  BUFF_LIST_VIEW: 'ui/common/BuffListView',

  WEAPON_LOTTERY_RESULT: 'ui/weapon/NWeaponLotteryResultView',
  WEAPON_LOTTERY_BOOK_VIEW: 'ui/weapon/NWeaponLotteryBookView',
  WEAPON_GET_VIEW: 'ui/weapon/WeaponGetView',

  EQUIPMENT_STRENGTH_MAIN: 'ui/equipstrengthen/equipStrengthenMain',
  SELECT_WEAPON_VIEW: 'ui/equipstrengthen/selectWeaponView',
  RELIC_STRAIGHT_UP_VIEW: 'ui/equipstrengthen/relicStraightUp',
  RELIC_UPGRADE_SUCCESS_VIEW: 'ui/equipstrengthen/relicUpgradeSuccess',
  RELIC_CHANGE_TIPS_VIEW: 'ui/equipstrengthen/relicChangeTipsView',
  WEAPON_STAR_SUCCESS_VIEW: 'ui/equipstrengthen/weaponStarSucceed',
  FUWEN_MAIN_VIEW: 'ui/equipstrengthen/fuwenMainView',
  FUWEN_COMBINE_VIEW: 'ui/equipstrengthen/fuwenCombineView',
  SOUL_CARD_MAIN_VIEW: 'ui/equipstrengthen/soulCardMainView',
  SOUL_CARD_SUIT_VIEW: 'ui/equipstrengthen/soulcardSuitView',
  SOUL_CARD_STAR_UP_SUCCESS_VIEW: 'ui/equipstrengthen/soulcardStarUpSuccess',

  TALENT_VIEW: 'ui/talent/TalentPage',
  TALENT_UP_VIEW: 'ui/talent/TalentTipsView',
  TALENT_STUDY_VIEW: 'ui/talent/TalentStudyView',
  TALENT_PROPERTY_VIEW: 'ui/talent/TalentPropertyView',
  COLLECTIONUP_VIEW: 'ui/talent/CollectionUpView',
  COLLECTIONUP_TIP_VIEW: 'ui/talent/CollectionUpTipView',
  COLLECTIONUPPREVIEW_VIEW: 'ui/talent/CollectionUpPreview',
  COLLECTIONPROPERTY_VIEW: 'ui/talent/CollectionPropertyView',

  TALENT_EFF_VIEW: 'ui/newTalent/NewTalentEffView',

  ELEMENTAL_PREVIEW_VIEW: 'ui/elementalBoss/ElementalBossPreview\u200c',
  ELEMENTAL_DETAILS_VIEW: 'ui/elementalBoss/ElementalBossDetailsPage',
  ELEMENTAL_LAYERED_MAP_VIEW: 'ui/elementalBoss/LayeredMap\u200c',
  ELEMENT_RESULT_VIEW: 'ui/elementalBoss/ElementalResultView',

  COLLECTION_LOTTERY_RESULT: 'ui/collection/NCollectionLotteryResultView',
  COLLECTION_LOTTERY_BOOK_VIEW: 'ui/collection/NCollectionLotteryBookView',
  COLLECTION_GET_VIEW: 'ui/collection/CollectionGetView',

  GROWTH_FUND_VIEW: 'ui/Activity/GrowthFund\u200cView',
  INVEST_PLAN_RMB_GIFT: 'ui/Activity/InvestPlan\u200cRmbGift',
  OPEN_DAY_ACTIVITY_VIEW: 'ui/Activity/OpenDayActivityView',

  GUILD_APPLY_MAIN_VIEW: 'ui/guild/guildApplyMain',
  GUILD_MAIN_VIEW: 'ui/guild/guildMainView',
  GUILD_FLAG_SET_VIEW: 'ui/guild/guildFlagSetView',
  GUILD_ENTRANCE_VIEW: 'ui/guild/guildEntranceView',
  GUILD_APPLY_LIST_VIEW: 'ui/guild/guildApplyListView',
  GUILD_SETTING_VIEW: 'ui/guild/guildSetView',
  GUILD_LOG_VIEW: 'ui/guild/guildLogView',
  GUILD_RECRUIT_VIEW: 'ui/guild/guildRecruitView',
  GUILD_CHANGE_NAME_VIEW: 'ui/guild/ChangeName',
  GUILD_EXIT_TIPS: 'ui/guild/guildExitTips',
  GUILD_MEMBER_INFO_VIEW: 'ui/guild/guildMemberInfo',
  GUILD_DONATE_VIEW: 'ui/guild/guildDonateView',
  GUILD_SHOP_MAIN_VIEW: 'ui/guild/guildShopMainView',
  GUILD_APPOINT_VIEW: 'ui/guild/guildAppointView',
  GUILD_BOSS_VIEW: 'ui/guild/guildBossView',
  GUILD_BOSS_REWARD_VIEW: 'ui/guild/guildBossRewardView',
  GUILD_BOSS_FUBEN_RESULT_VIEW: 'ui/guild/GuildBossFubenResultView',
  GUILD_BARGAIN_VIEW: 'ui/guild/guildBargainView',
  GUILD_TECH_MAIN_VIEW: 'ui/guild/guildTechMainView',
  GUILD_TECH_DETAIL_VIEW: 'ui/guild/guildTechDetailView',

  MOUNT_BLESS_PAGE: 'ui/mount/MountBlessPage',
  MOUNT_VIEW: 'ui/mount/MountPage',
  MOUNTUPPREVIEW_VIEW: 'ui/mount/MountUpPreview',
  MOUNTUP_VIEW: 'ui/mount/MountUpPopup',
  BLESS_PAGE: 'ui/mount/BlessPage',

  TASK_NPC_DIALOG_VIEW: 'ui/task/taskNpcDialog',

  RELIVE_VIEW: 'ui/relive/ReliveView',

  SEVENDAYLOGIN_VIEW: 'ui/sevenDayLogin/SevenDayLoginView',

  PET_VIEW: 'ui/pet/PetPage',
  PET_UPSTAR_COST_VIEW: 'ui/pet/PetUpStarCostView',
  PET_TALENT_TIP_VIEW: 'ui/pet/PetTalentTipView',
  PET_REFINE_VIEW: 'ui/pet/PetTalentRefinedView',
  PET_RESET_VIEW: 'ui/pet/PetResetView',
  PET_TALENT_BOOK_VIEW: 'ui/pet/PetTalentBookView',
  PET_WISH_SET_VIEW: 'ui/pet/PetWishSetView',
  PET_FIGHT_VIEW: 'ui/pet/PetFightView',
  PET_ATTR_INFO_VIEW: 'ui/pet/petAttrInfo',
  PET_ATTR_TIP_VIEW: 'ui/pet/PetAttrTipView',
  PET_SKILL_TIP_VIEW: 'ui/pet/PetSkillTipView',
  PET_GET_POPUP: 'ui/pet/PetGetPopUp',
  PET_BATTLE_SELECT_VIEW: 'ui/pet/PetBattleSelectView',
  PET_EXPLORE_VIEW: 'ui/pet/PetExplore\u200cSelectView',
  PET_ACCELERATE_VIEW: 'ui/pet/PetAccelerate\u200cView',
  PET_LOG_VIEW: 'ui/pet/PetLogView',
  PET_SHOP_VIEW: 'ui/pet/PetShopView',
  PET_ADVENTURE_LOG_VIEW: 'ui/pet/PetAdventureLogView',
  PET_DISMISS_VIEW: 'ui/pet/PetDeport\u200cView',
  PET_WIN_VIEW: 'ui/pet/PetWinView',
  PET_FAIL_VIEW: 'ui/pet/PetFailView',
  PET_LEVEL_UP_POP_UP: 'ui/pet/PetLevelUpPopUp',

  ARTIFACT_PAGE: 'ui/Artifact\u200c/Artifact\u200cPage',
  ARTIFACT_UPGRADE_VIEW: 'ui/Artifact\u200c/ArtifactUpgradeView',
  ARTIFACT_PROPERTY_VIEW: 'ui/Artifact\u200c/ArtifactPropertyView',
  ARTIFACT_TIP_VIEW: 'ui/Artifact\u200c/ArtifactAttrView',
  ARTIFACT_LOTTERY_RESULT_VIEW: 'ui/Artifact\u200c/NArtifact\u200cLotteryResultView',
  ARTIFACT_GET_VIEW: 'ui/Artifact\u200c/ArtifactGetView',
  ARTIFACTUP_TIP_VIEW: 'ui/Artifact\u200c/ArtifactUpTipView',

  ABYSS_ACTIVITY_VIEW: 'ui/abyssActivity/abyssActivityRmbGift',

  AUCTION_VIEW: 'ui/auction/auctionView',
  AUCTION_BUY_VIEW: 'ui/auction/AuctionBuyView',
  AUCTION_BID_VIEW: 'ui/auction/AuctionBidView',
  AUCTION_LAUNCH_TIP_VIEW: 'ui/auction/AuctionLaunchTipView',

  ARENA_VIEW: 'ui/arena/ArenaView',
  ARENA_AWARD_VIEW: 'ui/arena/ArenaAwardView',
  ARENA_FIGHT_READY_VIEW: 'ui/arena/ArenaFightReadyView',
  ARENA_LOG_VIEW: 'ui/arena/ArenaLogView',
  ARENA_RANK_VIEW: 'ui/arena/ArenaRankView',
  ARENA_FAIL_VIEW: 'ui/arena/ArenaFailView',
  ARENA_WIN_VIEW: 'ui/arena/ArenaWinView',
  ARENA_SHOP_VIEW: 'ui/arena/ArenaShopView',

  CYCLE_ACT_VIEW: 'ui/cycleAct/CycleActView',
  CYCLE_ACT_RANK_DESC_TIP: 'ui/cycleAct/CycleActRankDescTip',
  CYCLE_ACT_RANK_DETAIL_VIEW: 'ui/cycleAct/CycleActRankDetailView',
  CYCLE_ACT_PRAY_RATE_VIEW: 'ui/cycleAct/CycleActPrayRateView',
  CYCLE_ACT_PRAY_RANK_VIEW: 'ui/cycleAct/CycleActPrayRankView',
  CYCLE_ACT_BIG_AWARD_VIEW: 'ui/cycleAct/CycleActBigAwardView',

  CAMPAIGN_VIEW: 'ui/campaign/CampaignMainView',
  CAMPAIGN_AWARD_VIEW: 'ui/campaign/CampaignAwardView',
  CAMPAIGN_RANK_VIEW: 'ui/campaign/CampaignRankView',
  CAMPAIGN_RANDOM_EVENT_VIEW: 'ui/campaign/CamRandomEventView',
  CAMPAIGN_FIGHT_READY_VIEW: 'ui/campaign/CampaignFightReadyView',
  CAMPAIGN_LOG_VIEW: 'ui/campaign/CampaignLogView',

  CAMPAIGN_GRID_TIP_VIEW: 'ui/campaign/tipView/CampaignGridTipView',
  CAMPAIGN_BUILD_TIP_VIEW: 'ui/campaign/tipView/CampaignBuildTipView',
  CAMPAIGN_MAIN_TIP_VIEW: 'ui/campaign/tipView/CampaignMainTipView',
  CAMPAIGN_DRAGON_TIP_VIEW: 'ui/campaign/tipView/CampaignDragonTipView',

  CAMPAIGN_RESULT_WIN: 'ui/campaign/result/CampaignResultWin',
  CAMPAIGN_RESULT_FAIL: 'ui/campaign/result/CampaignResultFail',

  CAMPAIGN_OPEN_BOX_VIEW: 'ui/campaign/openBox/CampaignOpenBoxView',

  TEAM_CREATE_VIEW: 'ui/team/TeamCreateView',
  TEAM_JOIN_VIEW: 'ui/team/teamJoinView',
  TEAM_SETTING_VIEW: 'ui/team/teamSetView',
  TEAM_APPLY_VIEW: 'ui/team/teamApplyView',
  TEAM_INVITE_VIEW: 'ui/team/teamInviteView',
  TEAM_MEMBER_INFO_VIEW: 'ui/team/teamMemberInfoView',

  BAOSHI_VIEW: 'ui/baoshi/BaoshiView',
  BAOSHI_COMPOSE_VIEW: 'ui/baoshi/BaoshiComposeView',
  BAOSHI_AUTO_COMPOSE_VIEW: 'ui/baoshi/BaoshiAutoComposeView',

  FRIEND_MAIN_VIEW: 'ui/friend/friendMainView',

  SPACETIME_RIFT_VIEW: 'ui/spacetimeRift/SpacetimeRiftView',
  SPACETIME_MATCH_VIEW: 'ui/spacetimeRift/SpacetimeMatchView',
  SPACETIME_CARD_VIEW: 'ui/spacetimeRift/SpacetimeCardView',
  SPACETIME_REPLAY_VIEW: 'ui/spacetimeRift/SpacetimeReplayView',
  SPACETIME_FAIL_VIEW: 'ui/spacetimeRift/SpacetimeFailView',

  ELEMENT_EQUIP_MAIN_VIEW: 'ui/elementEquip/elementEquipView',
  ELEMENT_EQUIP_SUIT_VIEW: 'ui/elementEquip/elementEquipSuitView',
  ELEMENT_EQUIP_REFINE_VIEW: 'ui/elementEquip/elementEquipRefineView',
  ELEMENT_EQUIP_RECYCEL_VIEW: 'ui/elementEquip/elementRecyleView',
  ELEMENT_EQUIP_RECYCEL_SET_VIEW: 'ui/elementEquip/elementRecycelSetView',
  ELEMENT_COMBINE_VIEW: 'ui/elementEquip/elementCombineView',

  GOD_GEAR_VIEW: 'ui/godGear/GodGearView',
  GOD_GEAR_SKILL_VIEW: 'ui/godGear/GodGearSkillView',
  GOD_GEAR_SKILL_SUIT_TIPS: 'ui/godGear/GodGearSkillSuitTips',
  GOD_GEAR_STATE_TIPS: 'ui/godGear/GodGearStateTips',
  GOD_GEAR_TIPS: 'ui/godGear/GodGearTips',

  SOUL_CELEBRATION_MAIN_VIEW: 'ui/soulCelebration/soulCelebrationMainView',
  SOUL_TASK_VIEW: 'ui/soulCelebration/soulTaskPage',
  SOUL_TREASURE_REWARD_VIEW: 'ui/soulCelebration/soulTreasureRewardView',

  OPEN_SERVER_BOSS_VIEW: 'ui/openServerBoss/OpenServerBossView',
} as const;
/**
 * The paths themselves as a union, under the same name as the object: types and values live apart
 * in TypeScript, so one import serves both. It holds the paths, not the keys:
 * 'ui/relive/ReliveView' fits, 'RELIVE_VIEW' does not and has to go through `findViewId` first.
 * This rests on the `as const` above; without it each path would widen to plain `string` and any
 * text would pass. A path typed by hand without its invisible character is refused, for example
 * 'ui/popup/QuestionnaireView', so take it from the object.
 */
export type ViewId = (typeof ViewId)[keyof typeof ViewId];

/**
 * With what each screen is opened. Its line stands beside its class, for example
 * `declare module '../../../../config/ViewConst' { interface ViewData { [ViewId.RELIVE_VIEW]: Death } }`, or with whoever
 * opens it from a lower room. A screen without a line is opened with its id alone.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it
export interface ViewData {}

/** Screens that no table names are known by their line alone. */
export type ViewPath = ViewId | keyof ViewData;
/**
 * Looks the path up among the lines that the screens add to `ViewData`. With the line from the
 * example above, `DataOf<'ui/relive/ReliveView'>` is `Death`; a path without a line gives
 * `undefined`, not an error, so a forgotten line shows only where data is handed over. The keys
 * are paths because `[ViewId.RELIVE_VIEW]` stands for its literal value. The condition is taken
 * for each member of a union by itself: for two paths the result is the data of the one or of the
 * other, which no longer says which belongs to which.
 */
export type DataOf<Path extends ViewPath> = Path extends keyof ViewData ? ViewData[Path] : undefined;

/**
 * What screens show on their pictures, by view id. They stand beside their feature, in its file `examples.ts`. Further
 * examples of a screen stand under its id with "#" and a word. One that gives null has shown itself: a tip, for instance.
 */
export type Examples = {
  /**
   * Each path yields two kinds of key: the path itself, and the path followed by "#" and any text,
   * so both 'ui/relive/ReliveView' and 'ui/relive/ReliveView#second' must give the data of that
   * screen or null. For a screen without a line in `ViewData` that leaves undefined or null. The
   * second half admits every other key, for pieces that are no screens, and asks nothing of what
   * they give. A path that is misspelt therefore counts as a piece and its data goes unchecked;
   * write the key as `[ViewId.RELIVE_VIEW]` to keep the check.
   */
  readonly [Path in ViewPath as Path | `${Path}#${string}`]?: () => DataOf<Path> | null;
} & { readonly [piece: string]: () => unknown };

/** The path of the screen that a table or a link command names. */
export const findViewId = (name: string): ViewId | undefined =>
  Object.hasOwn(ViewId, name) ? ViewId[name as keyof typeof ViewId] : undefined;
