import type { gameProto, PushesOf } from '#proto';
import { App } from './App';
import type { UnitAnim } from './config/GameDefine';
import type { CostList } from './config/struct/cells';
import type { Component } from './engine/node/Component';
import type { Node } from './engine/node/Node';
import type { WorldMap } from './game/map/WorldMap';
import type { FilterChoice, FilterType } from './game/modules/bag/model/FilterType';
import type { VoItemData } from './game/modules/bag/model/VoItemData';
import type { BossPos } from './game/modules/bossSys/model/BossPos';
import type { EquipmentData } from './game/modules/equipment/model/EquipmentData';
import type { ServerSwitch } from './game/net/socket/CloseFlag';
import type { VoUnit } from './game/unit/VoUnit';
import type { ItemRecord } from './manager/global/ItemRecord';
import type { MsgBoxModel } from './manager/global/MsgBoxModel';

type Answer = boolean | undefined;
type MakeItem = (id: number, type: number, count: number, quality: number, strong: number) => ItemRecord;

/** An item that is offered to all players. `series` is its key. */
export interface AuctionItem {
  readonly series: string;
  readonly itemBase: { readonly status: gameProto.AuctionState };
  readonly itemData: VoItemData;
}
/** Why the player hears of it. */
export interface AuctionNotice {
  readonly type: number;
  readonly item: AuctionItem;
}

/** What the player has of something: a hero, a costume, a collectible. What the other numbers mean depends on the kind. */
export interface PlayerRow {
  readonly id: number;
  readonly idx: number;
  readonly lv: number;
  readonly val: number;
}

/** How the bosses of a scene fare. */
type SceneBosses = PushesOf<15>['s_scene_boss_hp_info_13' | 's_scene_boss_hp_change_14'];

/** Somebody in the player's team. */
export type TeamMember = PushesOf<20>['s_team_info_1']['list'][number];
/** Somebody wants the player in his team. */
export interface TeamInvitation {
  /** The team. */
  readonly id: number;
  /** Who invites. */
  readonly aid: number;
  readonly name: string;
  readonly target: number;
  readonly sub_target: number;
}
/** An urgent task of the campaign. */
export interface CampaignTask {
  /** Its cell of the map. */
  readonly index: number;
  readonly taskData: {
    readonly id: number;
    /** 1: done, and the reward waits. */
    readonly state: number;
    readonly progress: number;
    readonly needMax: number;
    /** Its end, in the server's seconds. */
    readonly time: number;
    readonly grid: number;
  };
}

/** An item in a weapon slot of the abyss. Its row names the item that it looks like. */
export interface AbyssWeapon {
  getItemCfg(): { readonly item_id?: number } | null;
}

/**
 * What rooms ask of features that lie above or beside them, by the names of their managers, tables and protocols, so that
 * each fits as it is. A method that ends on `Red`, `RedPoint` or `RedDot` tells whether something waits for the player there.
 *
 * The record of a feature answers (`managers` in `game/Feature.ts`); for one that isn't built yet, `newAccount` does.
 */
export interface Neighbours {
  // What the rooms below the game ask of it
  VoItemData: { readonly parse: MakeItem };
  /** Equipment, relics and soul cards. */
  EquipmentData: { readonly parse: MakeItem };
  MsgBox: new () => MsgBoxModel;
  /** A window gets the numbers after its own; a teleport shows its guide on arrival. */
  HyperlinkHandler: {
    handleLink(link: string, more: { readonly numbers: readonly number[]; readonly showGuide: boolean }): unknown;
  };
  GlobalFunc: { checkIsEnough(costs: CostList): readonly [enough: boolean, missing: number] };
  Store: { getItemServer(bit: number): number };
  ActorDataStrategyFactory: {
    getDataList(kind: number): readonly PlayerRow[] | undefined;
    getDataByIdAndIdx(kind: number, id: number, idx: number): PlayerRow | undefined;
  };
  Misc15: { sendHangupData(): void; sendSetting(setting: Uint8Array): void };
  Spark104: { requestData(): void };

  // What units ask of the map, and maps of whoever plays
  WorldMap: new () => WorldMap;
  MapManager: {
    /** A monster or pet has died and faded: it leaves the map for good. */
    bury(unit: VoUnit): void;
    /** In the abyss, the guide arrow of the player turns to this unit. */
    pointAt(handler: string): void;
  };
  CrossController: ServerSwitch;
  GameController: { isCanControlPlayer(): boolean; canTakeOrders(): boolean };
  /** Whether this townsperson has cleared the fog around himself. */
  NpcManager: { isActiveFogNpc(id: number): boolean };
  /** The tutorial. */
  GuideMgr: {
    readonly currentGuideId: number;
    /** It leads to a boss. */
    readonly isMonsterGuide: boolean;
    canMove(): boolean;
    update(dt: number): void;
  };
  /** The main screen, while it is there. Its button opens the menu. */
  MainUIControler: {
    readonly btnNav: Component;
    /** The player is in the game. */
    readonly isEnterGameFinish: boolean;
  } | null;
  /** The buttons of what goes on at present. A guide unfolds them. */
  ActivityCom: { findBtnByFuncId(funcId: number): Node | null; setState(isExpanded: boolean): void } | null;
  GatherController: {
    /** The hero is busy with it. */
    readonly gatheringMonster: boolean;
    update(dt: number): void;
  };
  GMMgr: {
    /** Testers can keep loot on the ground: 0. */
    getAutoPickSt(): number;
    /** They can also hide what pops up over the main screen. */
    getShowQuickWearSt(): number;
    /** And what runs through the picture. */
    getChatBroadcastSt(): number;
  };

  // Bag and equipment
  BagManager: {
    /** Places of a bag. */
    getMaxNum(bag: number): number;
    isFull(bag: number): boolean;
    checkCanPutInBag(item: VoItemData | null): boolean;
    checkAllItemBagRed(): Answer;
    checkBagArrangeRed(): Answer;
    getBagAllFullRed(): Answer;
    getBagAllNewRedPoint(): Answer;
    /** False while a draw plays: nothing pops up then. */
    getEquipPop(): boolean;
  };
  EquipmentManager: {
    /** The relic that the player took off last, until it is back in his bag. */
    takeOffRelicEquip: VoItemData | null;
    getWearEqDataByType(itemType: number): EquipmentData | null;
    /** Skills that a full suit of relics, or a piece of armour, gives to whoever wears them. */
    getRelicSuitSkill(): number | null;
    getDefendType2Skill(): number | null;
    /** The list's two choices. */
    getFilterTypeList(list: FilterType): readonly FilterChoice[];
    setFilterTypeList(list: FilterType, first: FilterChoice, second: FilterChoice): void;
    /** Key of the piece that was taken off last. */
    getLastOffSeries(): string | null;
    /** Tells what the player loses with the relic that he took off. */
    checkRelicChangeTips(itemType: number): void;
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

  // Skills, draws, talents and collections
  /** False while a skill holds the player in place. */
  SkillManager: { readonly canMove: boolean };
  SkillInfoManager: {
    /** Before gifts are opened: what the player has now isn't shown as new. */
    noteSkills(): void;
    /** Of the skill that he had then; null if it was new to him. */
    getNotedQuality(skill: number): number | null;
    /** The player has learned it. */
    isActiveSkill(skill: number): boolean;
    checkDrawRedPoint(): Answer;
    checkWeaponDrawRedPoint(): Answer;
    checkCollectionDrawRedPoint(): Answer;
    /** These two get the place of a row in the table of the skill grid. */
    checkzpAllRedPoint(place: number): Answer;
    checkSkillBookAllRedPoint(place: number): Answer;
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
  PetAdventrueDataManager: {
    getAdventrueRedPoint(grid: number): Answer;
    getRobRedPoint(): Answer;
    /** When the first robbery and the first expedition end, in the server's seconds; 0 without any. */
    readonly MinRobTime: number;
    readonly MinAdventrueTime: number;
  };

  // Gems, artifacts, dress-up and emblems
  BaoshiMgr: {
    /** The server's number of the first cell where a gem fits; −1 if there is none. */
    findCanPlace(gem: VoItemData): number;
    checkBaoshiRedPoint(): Answer;
    checkDrawRedPoint(): Answer;
  };
  EmblemMgr: {
    /** Its window is open, and shows the rewards of all claims together. This is what one has brought. */
    collect(items: readonly VoItemData[]): void;
    checkRedPoint(place: number): Answer;
    /** The task that the tracker shows. One whose reward was taken makes way for the next. */
    getEmAchiCfg(): { readonly achieve: number } | null;
    /** Chooses one, if there is none. */
    handleEmAchiNone(): void;
    /** No task is left, and the day of the next emblem has come. */
    isLevelUpDue(): boolean;
  };

  // The abyss, which is also the secret realm
  BoxBagMgr: {
    /** The run has ended. */
    readonly isOver: boolean;
    /** Side of a cell of the bag, in pixels. */
    readonly gridSize: number;
    /** What the hero has gathered meanwhile: kept until the game was entered. */
    hangData: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'> | null;
    /** Whether the player has opened a chest of the present run. */
    isOpened(box: number): boolean;
    /** By slot, from 1. */
    getMultiWeaponMap(): ReadonlyMap<number, AbyssWeapon | null>;
    /** Puts the things in a bag where they lay before it grew. */
    resetPos(bag: number): void;
    checkRedPoint(place: number): Answer;
    checkRedPointSecretRealm(place: number): Answer;
    /** A dungeon that has opened by chance, until then. Times in the server's seconds. */
    getTriggerFubenData(): { readonly id: number; readonly time: number } | null;
    /** Seconds of today: 1 for the abyss, 2 for the secret realm. */
    fubenLeftTime(kind: number): number;
    readonly curChapterId: number;
    /** Under which the device remembers that the player has seen today's advertisements. Without a key there are none. */
    getFubenAdsOpenedKey(): string | null;
  };
  /** Works out which cells of a bag are open. */
  CFG_AbyssGridUnlockEx: { recalculate(bag: number): void };
  /** Plays the secret realm while the player looks on. */
  SecretRealmAutoExecuteController: { readonly isRunning: boolean; stopAutoExecute(): void };

  // Other players
  TeamManager: {
    /** 0 without a team. */
    readonly teamId: number;
    /** Who came first stands first. */
    readonly memberList: readonly TeamMember[];
    /** The player leads it. */
    readonly isLeader: boolean;
    isInMyTeam(roleId: number): boolean;
    /** Nobody else of the player's team is playing. */
    isOnlyMyselfInTeamOnline(): boolean;
    updateMyHp(percent: number): void;
    resetData(): void;
    /** Who wants the player in his team. Whoever was answered leaves the list. */
    invitedList: readonly TeamInvitation[];
    getTeamTargetName(target: number, subTarget: number): string;
    checkApplyRedPoint(): Answer;
  };
  FriendManager: {
    isFriend(roleId: number): boolean;
    checkApplyRedPoint(): Answer;
    getApplyList(): readonly unknown[];
  };
  ChatManager: {
    clearChatDataByChannel(channel: number): void;
    hasAnyFriendUnread(): Answer;
    /** 0 for nobody. */
    getFirstUnreadFriendAid(): number;
    /** The last two messages, the older one first. */
    getTwoNewChatList(): readonly unknown[];
  };
  MailManager: { allMailRed(): Answer };
  ArenaMgr: {
    getCurrentEnemy(): { readonly name: string; readonly attack: number } | null;
    checkArenaRed(): Answer;
    getRank(): number;
    getLeftChallengeTimes(): number;
  };
  GuildManager: {
    getMemberApplyRed(): Answer;
    getAllDonateRed(): Answer;
    getGuildBargainRed(): Answer;
    getGuildBossAllRed(): Answer;
    getTechTypeRedPoint(type: number): Answer;
  };

  // Shop, offers and auction
  ShopMgr: {
    /** Which surveys the player has answered, kept until the game was entered. */
    questionData: number;
    /** Whether there is a page of offers to show after the login. */
    hasFaceOffer(): boolean;
    /** How far the player is with the first purchase: 0 to 2. */
    getFirstIcon(): number;
    /** A reward of the opening days that he hasn't seen yet. */
    hasOpenDayBuyGiftNewFlag(): Answer;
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
  AuctionMgr: {
    initAuctionMyConcernData(): void;
    initDefaultSetting(): void;
    getAllAuctionItems(): readonly AuctionItem[];
    classifyAuctionItems(items: readonly AuctionItem[]): readonly AuctionNotice[];
    /** It is what the player has said he looks for. */
    isMyConcernItem(item: AuctionItem): boolean;
    /** 1 the player's offers, 2 his records. */
    checkRedPoint(page: number): Answer;
  };
  /** Its notices wait here, by the item's key. There is one as long as there is a main screen. */
  AuctionPopupCom: {
    readonly classifiedItems: Map<string, AuctionNotice>;
    /** Kinds of notices of which the player wants to hear no more: overtaken bids, what he follows, better equipment. */
    readonly type1_bool: boolean;
    readonly type2_bool: boolean;
    readonly type3_bool: boolean;
  } | null;

  // Timed activities, bosses and the campaign
  /** Its gifts come by the clock: the server's time of the next one, and how the chest looks until then. */
  OpenServerBossMgr: {
    nextRewardShowTimeMs: number;
    readonly isOpen: boolean;
    /** The player has seen that the boss is there. The server's next word of him clears it. */
    isShowedGotoComp: boolean;
    getCurGatherLimitMonsterAnimation(): UnitAnim.idle | UnitAnim.idle2;
  };
  OpenServerLaunchMgr: { hasDiceRedPoint(): Answer };
  PhysicsActivityMgr: { hasPhysicsRedPoint(): Answer };
  CycleActMgr: {
    checkRankRedPoint(): Answer;
    checkPrayRedPoint(): Answer;
    checkConsumeRedPoint(): Answer;
    checkRechargeRedPoint(): Answer;
    /** The feast that runs. */
    getActBaseCfg(): {
      readonly act_icon: string;
      readonly act_name: string;
      /** The first one is the grand prize. */
      readonly pray_awards: CostList;
    } | null;
  };
  SoulCelebrationMgr: { hasSoulCelebrationTaskRedPoint(): Answer; hasSoulCelebrationDrawRed(draws: number): Answer };
  /** The day that the oldest server of the player's group is in; 0 if he has none. */
  ElementBossMgr: {
    getMaxOpenDay(): number;
    /** The element of these days, 1 to 5. */
    getTheme(): number;
    /** Those on one of the small maps. */
    initSmallMapBossInfo(bosses: readonly BossPos[]): void;
    /** All bosses of the scene, or those that have changed. */
    updateMapMonInfos(bosses: SceneBosses, isBigMap: boolean): void;
    refMapMonInfos(bosses: SceneBosses, isBigMap: boolean): void;
  };
  BossSysMgr: { updateFakeRechargeRed(): Answer; getAllFirstBossKillRed(): Answer };
  SpacetimeRiftMgr: {
    /** 0 not passed, 1 the reward waits, 2 taken. */
    getFirstState(level: number): number;
    getRewRemainCount(): number;
  };
  CampaignMgr: {
    /** The player's side; 0 if he has none. */
    readonly camp: number;
    /** An empty cell that he can reach, -1 without one. */
    getEmptyGrid(): number;
    /** Whether its score is told when it grows. */
    readonly showSparkScore: boolean;
    /** Those that are done come first. */
    getTaskDataList(): readonly CampaignTask[];
    checkDailySettlementRed(): Answer;
    checkTaskRed(): Answer;
    checkBoxRed(): Answer;
    checkStrengthRed(): Answer;
  };
}

/** Each is asked for anew whenever somebody needs it: a manager may have been destroyed and made again. */
export const neighbours = new Proxy({} as Neighbours, { get: (_, name) => App.ask(name as keyof Neighbours) });
