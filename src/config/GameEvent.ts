import type { Node } from '../engine/node/Node';
import type { Point } from '../engine/node/space';

/**
 * Classes of the rooms above that events carry. Their owners name them here, for example
 * `declare module '../../config/GameEvent' { interface EventRecords { unit: Unit } }`; until then they are unknown.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners fill it
export interface EventRecords {}

type RecordName =
  | 'unit'
  | 'item'
  | 'view'
  | 'tab'
  | 'achievement'
  | 'mail'
  | 'friend'
  | 'chatMessage'
  | 'abyssItem'
  | 'abyssCell'
  | 'gemCell'
  | 'materialCell'
  | 'petCell'
  | 'robTarget'
  | 'arenaRank';
type Owned<Name extends RecordName> = Name extends keyof EventRecords ? EventRecords[Name] : unknown;

type Unit = Owned<'unit'>;
type Item = Owned<'item'>;
type AbyssItem = Owned<'abyssItem'>;
type Friend = Owned<'friend'>;

/** Delays of the game server's answers in milliseconds. `last` is -1 before the first one. */
export interface LatencyStats {
  last: number;
  avg: number;
  min: number;
  max: number;
  samples: number;
  lossRate: number;
  seq: number;
}

interface ActorList {
  actors: readonly { actor_id: number; name: string }[];
}

/** An area or gate that is being paid for. */
export interface Opening {
  id: number;
  /** What was paid so far. */
  pay: readonly { readonly id: number; readonly count: number }[];
}

/** What a draw brought: a new skill or weapon, a fragment of something owned, a grand prize. */
export interface DrawnAward {
  type: number;
  id: number;
  count: number;
  quality?: number;
  isNew?: boolean;
  isFragment?: boolean;
  isBigAward?: boolean;
}

/** A boss appeared or fell, or somebody found something precious. */
export interface BossNews {
  boss_id?: number;
  item_id?: number;
  actor_name?: string;
  actor_ico?: number;
  actor_ico_frame?: number;
  actor_ico_url?: string;
  /** Of the item. */
  quality?: number;
  suit_id?: number;
  time?: number;
}

export interface GuildLogLine {
  eid: number;
  name: string;
  p0: string;
  tick: number;
}

interface PlayerSummary {
  aid: number;
  name: string;
  lv: number;
  emblemLv: number;
  guild: string;
  icon: { icon: number; icon_frame: number; icon_url: string } | null;
}

/** A reward card of the rift, from 1; `aid` is who turned it, 0 while it lies face down. */
export interface RiftCard {
  idx: number;
  aid: number;
  name: string;
}

declare const values: unique symbol;
interface Gives<Values extends unknown[]> {
  readonly [values]?: Values;
}
const gives = <Values extends unknown[]>(): Gives<Values> => ({});
const nothing = gives<[]>();
/** Not an event itself, but the beginning of the names of many. */
const family = 'family';

/** Every event of the game, by area, with what its listeners receive. */
const events = {
  // Connection
  SOCKET_CONNECTING: nothing,
  SOCKET_ONCLOSE: nothing,
  SOCKET_CONNECTED: nothing,
  SOCKET_ONERROR: nothing,
  /** A heartbeat was answered, whatever the name says. */
  SOCKET_HEARTBEAT_TIMEOUT: gives<[tick: number]>(),
  SOCKET_NET_LATENCY_UPDATED: gives<[latency: LatencyStats]>(),
  SOCKET_SEND_MSG: nothing,
  RECONNECT_START: nothing,
  RECONNECT_SUCCESS: nothing,

  // Game entry, views and application life
  ENTER_GAME: nothing,
  SELECT_WEAPON_OVER: nothing,
  VIEW_SHOW: gives<[view: Owned<'view'>]>(),
  VIEW_CLOSE: gives<[viewId: string]>(),
  WINDOW_CLOSE: nothing,
  TOP_PLACES_CHANGE: nothing,
  VIEW_COMPLETE_ANI: nothing,
  APP_PAUSE: gives<[detail?: unknown]>(),
  APP_RESUME: gives<[detail?: unknown]>(),
  APP_NEED_RELOAD: nothing,

  // Activity lists, physics game and soul celebration
  ACTIVITY_LIST_UPDATE: nothing,
  PHYSICS_SCORE_CHANGE: nothing,
  PHYSICS_CHANGE: nothing,
  PHYSICS_TASK_CHANGE: nothing,
  SOUL_CELEBRATION_TASK_CHANGE: nothing,
  SOUL_CELEBRATION_COUNT_CHANGE: nothing,

  // Actor data and entities
  COMATTR_CHANGE: nothing,
  HIDE_TARGET_NODE: nothing,
  /** Followed by the kind of the data, see `dynEvent`. */
  ACTOR_DATA_CHANGE: family,
  CHANGE_NAME_SUCCESS: nothing,
  ENTITY_DISAPPEAR: gives<[handle: string]>(),
  ENTITY_APPEAR: nothing,
  ENTITY_VEST_CHANGE: gives<[handle: string]>(),

  // Game state, waiting mark, settings, NPC state and property tips
  Game_Start: nothing,
  Game_Back_Home: nothing,
  WAITING_SHOW: nothing,
  WAITING_HIDE: nothing,
  GAME_SETTING_FINISH: nothing,
  GAME_SET_SHOW_INFO: nothing,
  NPC_STATE_CHECK: nothing,
  ShowPropTips: gives<[tip: [touch: Point, name: string, origin: unknown, picture: unknown]]>(),

  // Login, off-line and role creation
  LOGIN_SUCCESS: gives<[answer: ActorList]>(),
  ForceOffLine: nothing,
  LOGIN_DATA_FINISH: nothing,
  SHOWED_OFFLINE_VIEW: nothing,
  CREATE_RAND_NAME: gives<[name: string]>(),
  SHOW_CREATE_VIEW: nothing,
  FINISH_LOADING: nothing,

  // Actor properties and shared selectors
  /** Followed by the id of the property, see `dynEvent`. Told for every unit: ask whose `handle` it is. */
  ACMODEL_PROP: family,
  /** Any property of the player's own hero. */
  MY_ACMODEL_PROP: gives<[propertyId: number, value: string, change: number, fromBuff?: boolean]>(),
  TAB_LIST_DATA: gives<[tab: Owned<'tab'>]>(),
  RANGE_SELECTOR_LEFT_CLICK: gives<[value: number]>(),
  RANGE_SELECTOR_RIGHT_CLICK: gives<[value: number]>(),

  // Map data, role creation and main screen
  MapData_Get_Success: nothing,
  MapData_Update_Zone: nothing,
  MapData_Enter_Zone: nothing,
  CREATE_ROLE_SUCCESS: nothing,
  ADD_MONSTER_FINISH: nothing,
  MainUI_Update: nothing,
  MainUI_Hide_Node: gives<[nodes?: readonly string[]]>(),
  MainUI_Show_Node: gives<[nodes?: readonly string[]]>(),

  // Hero list, bag and mail red dots, auction setting
  HeroList_Update: nothing,
  HeroList_LevelUp: nothing,
  HeroList_WeekUp: nothing,
  WakenUp_Select: nothing,
  RedPoint_Bag: nothing,
  RedPoint_Email: nothing,
  AUCTION_SETTING_TOGGLE: nothing,

  // Items, bag, questionnaire, gift steps, dice click and special tips
  ITEM_INIT: nothing,
  ITEM_CHANGE: nothing,
  /** Nothing stands for an item of the depot. */
  ITEM_UPDATE: gives<[item: Item | null, count: number, change: number]>(),
  ITEM_ADD: gives<[item: Item | null, bagType: number]>(),
  ITEM_DEL: gives<[item: Item | null, bagType: number]>(),
  QUESTIONNAIRE_CHANGE: nothing,
  GIFT_ITEM_STEP_CHANGE: nothing,
  UNIVERSAL_DICE_CLICK: gives<[face: number]>(),
  ADD_SPECIAL_TIP: gives<[tip?: { type: number; data?: unknown }]>(),
  ITEM_DEPOT_UPDATE: nothing,
  BAG_ITEM_SELECT: gives<[item: Item, selected: boolean, inBag: boolean, cleared: boolean]>(),
  BAG_TYPE_SELECT: gives<[bagType: number]>(),
  BAG_RECYLE_UPDATE: nothing,

  // Hero death, achievements and emblems
  Battle_MainHero_Die: nothing,
  ACHIEVE_UPDATE: gives<[changed: readonly Owned<'achievement'>[]]>(),
  ACHIEVE_INIT: gives<[changed: readonly Owned<'achievement'>[]]>(),
  EMBLEM_SELECT_TASK: nothing,
  EMBLEM_UNLOCK: nothing,
  EMBLEM_AWARD_GET: gives<[level: number]>(),

  // Tasks, home buildings and NPC services
  RESPONSE_KILL_MONSTER: nothing,
  MAIN_LINE_TASK_START: nothing,
  TASK_CHANGE_MESSAGE: nothing,
  NEW_TASK_CHANGE_MESSAGE: nothing,
  OPEN_CROSS_MAP_MESSAGE: gives<[scene: { currSceneId: number; currOpenNext: boolean }]>(),
  TASK_CHANGE_FINISH: nothing,
  HOME_UP_LEVEL: nothing,
  UNLOCK_VILLAGE: nothing,
  NPC_HOME_ACTIVE_PAYMENT: gives<[building: { active: boolean }]>(),
  NPC_TASK_ACTIVE_PAYMENT: gives<[npcId: number]>(),
  NPC_FOG_ACTIVE_PAYMENT: gives<[fog: { unlockFog: number; openingFog: Opening | null }]>(),
  NPC_TELEPROT_ACTIVE_PAYMENT: gives<[gate: { unlockTeleport: number; openingTeleport: Opening | null }]>(),
  BUILDING_INFO_UPDATE: nothing,

  // Equipment
  EQUIPMENT_INIT: nothing,
  EQUIPMENT_WEAR: gives<[item: Item | null]>(),
  EQUIPMENT_OFF: nothing,
  /** True if a piece's refining rose. */
  EQUIPMENT_UPDATE: gives<[refined?: boolean]>(),
  EQUIPMENT_GRID_STRONG_UPDATE: gives<[position: number, slots: readonly { pos: number; strong: number }[]]>(),
  SELECT_EQUIPMENT_FINISH: gives<[choice: { data: Item; viewType: number }]>(),
  SELECT_EQUIPMENT_MATERIAL: gives<[cell: Owned<'materialCell'>, index: number]>(),
  EQUIPMENT_UPGRADE_STAR_RET: nothing,
  EQUIPMENT_STAR_UP_ATTR_UPDATE: nothing,
  EQUIPMENT_DESTROY: nothing,
  EQUIPMENT_LOCK_SWITCH: nothing,
  EQUIPMENT_APPRAISE: nothing,
  BAG_EQUIP_DESTROY_CLOSE: nothing,

  // Player level and function opening
  USER_LEVEL_UPDATE: nothing,
  USER_VIP_LEVEL_UPDATE: nothing,
  MODULE_OPEN_SHOW_NEW: nothing,
  HAND_MODULE_OPEN_SHOW_NEW: nothing,
  MODULE_OPEN_NEW: nothing,
  MODULE_OPEN_NEW_LIST: nothing,
  MODULE_OPEN_SHOW_NEW_COMP: nothing,

  // Server time
  INIT_SERVER_TIME: gives<[serverTime: number]>(),
  SYNC_SERVER_TIME: nothing,
  CROSS_DAY: nothing,

  // Dice and exchange
  DICE_CIRCLE_CHANGE: nothing,
  OPEN_SERVER_INFO_UPDATE: nothing,
  DICE_MOVE_START: nothing,
  DICE_MOVE_COMPLETE: nothing,
  OPEN_EXCHANGE_MAIN_VIEW: nothing,
  OPEN_EXCHANGE_VIEW: nothing,
  EXCHANGE_SUCCESS: nothing,
  EXCHANGE_REDPOINT_CHANGE: nothing,

  // Joystick, skill bar, revival and first-charge pop-up
  HIDE_JOYSTICK: nothing,
  JOYSTICK_TOUCH: nothing,
  SKILL_BAR_SHOW_GUIDE: gives<[guide: { obj: string; showGuide: boolean }]>(),
  HERO_REBORN_SITU: nothing,
  HERO_REBORN_SAFE: nothing,
  SHOW_FIRST_CHARGE_POPUP: nothing,

  // Auction
  AUCTION_ITEM_DATA_CHANGE: nothing,
  AUCTION_RECORD_DATA_CHANGE: nothing,

  // Areas, daily dungeons and main screen visibility
  ENTER_AREA_SAFE: nothing,
  ENTER_AREA_OUTSIDE: nothing,
  OPEN_DAILY_DUP_VIEW: nothing,
  ENTER_DAILY_DUP: gives<[dungeonId: number]>(),
  DAILY_DUP_DROP_EFFIECT: nothing,
  Gold_PIG_DROP_EFFIECT: nothing,
  HIDE_MAIN_UI: nothing,
  SHOW_MAIN_UI: nothing,
  ENTER_DAILY_DUP_SCENE_SUCC: nothing,
  LEAVE_DAILY_DUP_SCENE_SUCC: nothing,
  DAILY_DUP_LOAD_END: nothing,
  ENTER_NEW_DUP_FLOOR: nothing,

  // Deaths, hit points and mana
  MONSTER_DIE: nothing,
  UNIT_DIE: gives<[unit: Unit]>(),
  PET_DIE: nothing,
  /** Rises from the node of the unit; the bus never carries it. */
  HP_CHANGE: nothing,
  MANA_CHANGE: gives<[unit: Unit]>(),
  DROP_BOOK: nothing,

  // Server selection, challenges, heroes and NPC rewards
  SELECT_SERVER_VIEW_CLOSED: nothing,
  OPEN_CHALLENGE_VIEW: nothing,
  OPEN_SELECT_TOWER_VIEW: nothing,
  OPEN_TOWER_VIEW: nothing,
  LOADING_PROGRESS: nothing,
  UPDATE_FORMATION_INFO: nothing,
  CHALLENGE_ONE_MORE_TIME: nothing,
  CLOSE_HER_GAIN_VIEW: nothing,
  OPEN_GAIN_NEW_HERO_VIEW: nothing,
  UPDATE_PUB_REDPOINT: gives<[shown: boolean]>(),
  TRAINING_CAMP_ACTIVATE: nothing,
  SWITCH_BATTLE_HERO: nothing,
  ONCE_POWER_TIP_FINISH: nothing,
  ONCE_COMMON_TIP_FINISH: nothing,
  NPC_PRODUCE_REWARD: nothing,
  NPC_EXCHANGE_REWARD: nothing,
  CLOSE_REWARD_VIEW: nothing,

  // World units and NPC services
  ADD_UNIT: gives<[unit: Unit]>(),
  REMOVE_UNIT: gives<[unit: Unit]>(),
  ENTER_WORLD_COMP: nothing,
  REQUEST_GOLDEN_PIG_BATTLE: nothing,
  DAILY_DUP_NPC_RED_POINT: nothing,
  EQUIP_VERIFY_SUCCESS: nothing,
  EQUIP_WEAR_SUCCESS: nothing,
  EQUIP_UPDATE_SUCCESS: nothing,
  CLOSE_DUP_AID_ETNER_VIEW: nothing,
  GUIDE_PUB_FIRST_DOOR_FINISH: nothing,
  GUIDE_PUB_DOOR_FINISH: nothing,

  // Time-limited packs, sign-in and GM button
  UPDATE_TIME_LIMIT_PACK: nothing,
  UPDATE_TIME_LIMIT_PACK_RED: nothing,
  TIME_LIMIT_BUY_SUCCEED: nothing,
  TIME_LIMIT_PACK_CLOSE: nothing,
  COMMON_FIY_ICON: nothing,
  SURVEY_Jump_ACTIVE: nothing,
  HERO_LOAD_SUCCESS: nothing,
  UPDATE_LOGIN_PACK: nothing,
  UPDATE_Day_SIGN: nothing,
  MAINUI_OPEN_GM: nothing,

  // Camps, treasure boxes and bosses
  REQ_BEGIN_ON_CAMP: nothing,
  REQ_END_ON_CAMP: nothing,
  CAMP_STATUS_CHANGE: nothing,
  REQ_OPEN_ADV_CAMP: nothing,
  ADV_CAMP_STATUS_CHANGE: nothing,
  UPDATE_QUICK_BUY_RES: nothing,
  ADD_TASK_TARGET_GUIDE_ARROW: nothing,
  REQ_TREASURE_BOX: nothing,
  REQ_RECEIVE_TREASURE_BOX: nothing,
  RECEIVE_TREASURE_BOX_SUCCESS: nothing,
  CREATE_TREASURE_BOX: nothing,
  BOSS_BE_CHALLENGE: nothing,
  BOSS_BE_RANGSKILL: nothing,
  NPC_UNLOCK: nothing,
  MAIN_UI_SHOW: nothing,

  // Boss system, head frames, payment, plot, binding and guide
  BOSS_SYS_INFO: nothing,
  ACTIVE_HEAD_LIST_INIT: nothing,
  ACTIVE_HEAD_UPDATE: nothing,
  MAIN_HIDE_GM: nothing,
  SDK_RECHARGE_END: gives<[paid: boolean]>(),
  CLOSE_PLOT_VIEW: nothing,
  CLOSE_BIND_TIPS: gives<[propertyId: number]>(),
  OPEN_VIEW_MAIN_UI_SHOW: gives<[shown: boolean]>(),
  OPEN_GAME_END_CREATROLE: gives<[shown: boolean]>(),
  ACTOR_BUFF_CHANGE: gives<[handle: string]>(),
  JUMP_CUR_GUIDE_GROUP: nothing,

  // Skills, draws and artifacts
  SKILLDATA_CHANGE: nothing,
  SKILLSTARDATA_CHANGE: nothing,
  SKILLQUALITYDATA_CHANGE: nothing,
  SKILLFRAGMENT_CHANGE: nothing,
  SKILL_DRAW_LV_CHANGE: gives<[level: number]>(),
  HERO_LIST_CHANGE: nothing,
  LUCKY_DICE_AWARD_POP_VIEW: gives<[items: readonly Item[]]>(),
  SKILL_LOTTERY_RESULT_CHANGE: gives<[awards: readonly DrawnAward[]]>(),
  WEAPON_LOTTERY_RESULT_CHANGE: gives<[awards: readonly DrawnAward[]]>(),
  COLLECTION_LOTTERY_RESULT_CHANGE: gives<[awards: readonly DrawnAward[]]>(),
  ARTIFACT_LOTTERY_RESULT_CHANGE: gives<[awards: readonly DrawnAward[]]>(),
  ACHIEVE_REWARD: nothing,
  AWARD_POP_VIEW_DESTROY: nothing,
  SKILL_DRAW_SKIP_MC: nothing,
  DICE_ANIMATION_TEN_MC: nothing,
  WEAPON_DRAW_SKIP_MC: nothing,
  ARTIFACT_DRAW_SKIP_MC: nothing,
  ARTIFACT_FRAGMENT_CHANGE: nothing,
  ARTIFACT_LIST_CHANGE: nothing,
  ARTIFACT_EFFECT_COUNT_CHANGE: gives<[artifactId: number]>(),

  // Mail
  UPDATE_MAIL_LIST: nothing,
  READ_MAIL: gives<[index: number, mail: Owned<'mail'>]>(),
  UPDATE_MAIL_RED_RED: nothing,
  UPDATE_MAIL_REWARD: gives<[keys: readonly string[]]>(),
  MAIL_DEL: gives<[keys?: readonly string[]]>(),

  // Abyss grid dungeon
  ABYSS_ITEM_PLACE: gives<[drop: { item: AbyssItem; worldPos: Point; cell: Owned<'abyssCell'> }]>(),
  ABYSS_ITEM_PREVIEW_UPDATE: gives<[drag: { worldPos: Point; cell: Owned<'abyssCell'> }]>(),
  ABYSS_BAG_DATA_CHANGED: nothing,
  ABYSS_BOX_SHOW_OPEN_BOX: gives<[shown: boolean]>(),
  ABYSS_ITEM_CHANGE_QUALITY: gives<[item?: AbyssItem]>(),
  ABYSS_FUBEN_STATUS: nothing,
  ABYSS_AWARD_STATUS: gives<[items: readonly Item[]]>(),
  ABYSS_BOX_STATUS_CHANGE: nothing,
  ABYSS_COMBINE_LINE_SHOW: gives<[match: { dragItem: AbyssItem; combineItems: readonly AbyssItem[] }]>(),
  ABYSS_COMBINE_LINE_CLEAR: nothing,
  ABYSS_COMBINE_LINE_UPDATE: nothing,
  ABYSS_CELL_CLICKED: nothing,
  ABYSS_AUTOREXECUTE_STATUS_CHANGE: gives<[shown: boolean]>(),
  ABYSS_TRIGGER_DATA_UPDATE: nothing,
  ABYSS_TRIGGER_RATE_UPDATE: gives<[rate: number]>(),
  ABYSS_MATERIAL_FUBEN_SETTLE: nothing,
  ABYSS_FUBEN_ADS_CLICK: nothing,
  ABYSS_FUBEN_COUNT_DOWN_START: nothing,

  // Elemental boss
  EMIT_GO_PLANET: nothing,
  ELEMENTALCNT_CHANGE: nothing,
  ELEMENTALSMALLINFO_CHANGE: nothing,
  ELEMENTALBOSSINFO_CHANGE: nothing,
  ELEMENTALSERVERINFO_CHANGE: nothing,
  ELEMENTAL_BOSS_THEME_CHANGE: nothing,

  // Guide drag, dress-up, growth fund, talents and collections
  GUIDE_DRAG_RETURN_STEP1: gives<[drag: { cell: Node }]>(),
  DRESS_SELECTINDEX_CHANGE: nothing,
  GROW_UP_FUND_CHANGE: nothing,
  TALENTPROP_CHANGE: nothing,
  TALENT_NODE_CLICK: gives<[place: readonly [row: number, node: number]]>(),
  COLLECTION_LIST_CHANGE: nothing,
  COLLECTION_FRAGMENT_CHANGE: nothing,

  // Pets and pet expeditions
  PET_INFO_UPDATE: nothing,
  PET_LEVEL_UPDATE: gives<[petId: number]>(),
  PET_LIST_UPDATE: nothing,
  PET_TALENT_UPDATE: nothing,
  PET_REFINE_UPDATE: gives<[changed: boolean]>(),
  PET_BATTLE_UPDATE: nothing,
  PET_SERISE_UPDATE: gives<[petIds: readonly number[]]>(),
  PET_RELEASE: gives<[petIds: readonly number[]]>(),
  PET_BATTLE: nothing,
  PET_SUMMON_UPDATE: nothing,
  PET_PAGERED_UPDATE: nothing,
  PET_ADVENTURE_DATA_CHANGE: nothing,
  PET_BATTLE_SELECT: gives<[cell: Owned<'petCell'>, position: number]>(),
  PET_BATTLE_SELECT_CONFIRM: gives<[pets: readonly { id: number; pid: number }[]]>(),
  PET_BATTLE_CELL_CLICK: nothing,
  PET_EXPLORE_SELECT_TYPE: gives<[kind: number]>(),
  PET_ADVENTURE_ROB_DATA_CHANGE: gives<[targets: readonly Owned<'robTarget'>[] | null, page: number]>(),
  PET_ADVENTURE_OTHER_DATA_CHANGE: gives<[targets: readonly Owned<'robTarget'>[] | null, page: number]>(),
  PET_ADVENTURE_LOG_DATA_CHANGE: nothing,
  PET_ADVENTURE_COUNT_CHANGE: nothing,
  PET_ADVENTURE_BATTLE_CELL_CLICK: nothing,
  PET_BATTLE_INFO: nothing,
  PET_BATTLE_RESULT_CHANGE: gives<[result: { name: string; win: number }]>(),
  PET_ADVENTURE_RED_POINT_REFRESH: nothing,

  // Questionnaire, offers, advertisements and abyss combining
  QUESTIONNAIRE_REFRESH: nothing,
  OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH: nothing,
  AD_DATA_CHANGE: nothing,
  FACE_SHOT_JUMP: nothing,
  CLOSE_POPUP: nothing,
  ABYSS_ITEM_COMBINE_SUCCESS: gives<[item?: AbyssItem]>(),

  // Equipment upgrades and talent study
  EQUIPMENT_RELIC_BLESS_UPDATE: gives<[rose: boolean, outcome: number, value: number]>(),
  EQUIPMENT_RELIC_BLESS_EXCHANGE_UPDATE: nothing,
  EQUIPMENT_REFINE_MATERIAL_EXPLODE: nothing,
  EQUIPMENT_RELIC_STRAIGHT_UP_UPDATE: nothing,
  EQUIPMENT_SOUL_CARD_UP_STAR_FAIL: nothing,
  EQUIPMENT_SOUL_CARD_INLAY_STATUS: gives<[itemKey: string]>(),
  EQUIPMENT_SOUL_CARD_EXIT_INLAY_STATUS: nothing,
  TALENT_STUDY: gives<[place: readonly [row: number, node: number]]>(),

  // Map boss info, chat, dress-up and broadcasts
  MAP_BOSSINFO_CHANGE: nothing,
  CHAT_SELECT_EMOJ: gives<[emojiId: number]>(),
  CHAT_SELECT_BAG_ITEM: gives<[item: Item]>(),
  /** Nothing if several came at once. */
  ADD_NEW_CHAT_MSG: gives<[message?: Owned<'chatMessage'>]>(),
  CHAT_MSG_BROADCAST: gives<[place: number, text: string]>(),
  DRESSUP_DATA_CHANGE: nothing,
  DRESSUP_WEAPON_CHANGE: nothing,
  BOSS_BROADCAST_MSG: gives<[kind: number, news: BossNews]>(),
  RANDOM_CHAT: nothing,
  SET_GM_ICON_OPEN: gives<[shown: boolean]>(),

  // Riding, mini map and mounts
  RIDE_STATE_CHANGE: nothing,
  CLICK_RIDE_ON_MINI_MAP: nothing,
  RIDE_PREPARE_ACTION: gives<[milliseconds: number]>(),
  CANCEL_RIDE_PREPARE_ACTION: nothing,
  PASSIVE_CANCEL_RIDE: nothing,
  CLICK_BOSS_ON_MINI_MAP_TIP: nothing,
  WONDERLAND_MONSTER_FLY_ENERGY: gives<[unit: Unit]>(),
  MOUNT_DATA_CHANGE: nothing,
  MOUNT_DATA_SORT: nothing,

  // Tasks, gift bags, transfer and quick use
  TASK_ACCEPT: nothing,
  TASK_FINISH: nothing,
  GIFTBAG_DATA_CHANGE: nothing,
  START_TRANSFER: gives<[teleportId: number, done?: () => void, owner?: unknown]>(),
  CANCEL_TRANSFER: nothing,
  QUICKLY_USE_ITEM: nothing,
  BAG_ARRANGE_USE: nothing,
  CLICK_BAG_ITEM: nothing,
  CLOSE_QUICKLY_WEAR_EQUIP: nothing,
  MONTH_CARD_REWARD: nothing,

  // Guild
  GUILD_BASIC_INFO_CHANGE: nothing,
  APPLY_GUILD_LIST: nothing,
  GUILD_TOP_NAME_SORT: gives<[column: number, sorted: boolean]>(),
  GUILD_FLAG_SET_CHANGE: nothing,
  GUILD_MEMBER_LIST_CHANGE: nothing,
  GUILD_EVENT_LIST_CHANGE: gives<[log: { list: readonly GuildLogLine[] }]>(),
  GUILD_MEMBER_APPLY_LIST_CHANGE: nothing,
  GUILD_SETTING_CHANGE: nothing,
  GUILD_BOSS_INFO_CHANGE: nothing,
  GUILD_BOSS_FUBEN_STATUS_CHANGE: gives<[fight: { bossIdx: number; fb_create_tick: number; box: number }]>(),
  GUILD_BOSS_FUBEN_DAMAGE_CHANGE: gives<[damage: number, boxes: number]>(),
  GUILD_BOSS_TOTAL_DAMAGE_CHANGE: gives<[damage: number]>(),
  GUILD_GIFT_BARGAIN_CHANGE: gives<[bargain: { lastMoney: number; isInit: boolean }]>(),
  GUILD_TECH_INFO_CHANGE: gives<[asked?: boolean]>(),
  GUILD_BIG_TECH_IS_NEW_CHANGE: gives<[techId: number]>(),

  // Runes
  EQUIPMENT_FUWEN_COMBINE_UPDATE: nothing,
  EQUIPMENT_FUWEN_LIST_UPDATE: nothing,
  EQUIPMENT_FUWEN_INLAY_UPDATE: nothing,
  EQUIPMENT_FUWEN_INLAY_STATUS: gives<[runeId: number, quality: number]>(),
  EQUIPMENT_FUWEN_EXIT_INLAY_STATUS: nothing,

  // Arena
  ARENA_INIT_INFO: nothing,
  ARENA_SELECT_LIST_CHANGE: nothing,
  ARENA_LOGS_CHANGE: nothing,
  ARENA_RANK_CHANGE: gives<[ranks: readonly Owned<'arenaRank'>[]]>(),
  ARENA_BATTLE_RESULT_CHANGE: nothing,
  ARENA_BATTLE_INFO: nothing,

  // Cycle activity
  LOOP_ACT_ID_CHANGE: nothing,
  LOOP_ACT_RANK_CHANGE: nothing,
  LOOP_ACT_RANK_REACH: nothing,
  LOOP_ACT_PRAY_CHANGE: nothing,
  LOOP_ACT_GIFT_CHANGE: nothing,
  LOOP_ACT_CONSUME_CHANGE: nothing,
  LOOP_ACT_RECHARGE_CHANGE: nothing,

  // Recycling filters and boss kills
  BAG_EQUIP_FILTER_CHANGE: nothing,
  BAG_RECYLE_FILTER_UPDATE: nothing,
  OPEN_BAG_AUTO_RECYCLE: nothing,
  ELEMENT_EQUIP_RECYLE_FILTER_UPDATE: nothing,
  BOSS_KILL_ADT_DATA_CHANGE: nothing,
  FIRST_BOSS_KILL_Data_CHANGE: nothing,

  // Campaign
  CAMPAIGN_MAP_POSITION: gives<[cell: number, animated: boolean]>(),
  CAMPAIGN_RANK_CHANGE: nothing,
  CAMPAIGN_INFO: nothing,
  /** -1 stands for all cells. */
  CAMPAIGN_TASK_CHANGE: gives<[cell: readonly [index: number]]>(),
  CAMPAIGN_BOSS_CHANGE: nothing,
  /** -1 stands for all cells. */
  CAMPAIGN_GRID_CHANGE: gives<[cell: readonly [index: number]]>(),
  CAMPAIGN_TOP_INFO_CHANGE: nothing,
  CAMPAIGN_SETTLEMENT_CHANGE: nothing,
  CAMPAIGN_BOSS_ENTER_SCENE: nothing,
  CAMPAIGN_BUILD_CHANGE: nothing,
  CAMPAIGN_DRAGON_ENTER_SCENE: nothing,

  // Material merging, mystic shop and gems
  MATERIAL_MERGE_SUCCESS: nothing,
  MYSTIC_SHOP_REFRESH: nothing,
  BAOSHI_ITEM_PLACE: gives<[drag: { item: Item; worldPos: Point; cell: Owned<'gemCell'> }]>(),
  BAOSHI_ITEM_PREVIEW_UPDATE: gives<[drag: { item: Item; worldPos: Point; cell: Owned<'gemCell'> }]>(),
  BAOSHI_ITEM_PREVIEW_END: nothing,
  BAOSHI_UNLOAD_REQUEST: nothing,
  BAOSHI_SELECT_CHANGE: nothing,
  BAOSHI_VIEW_PAGE_CHANGE: gives<[page: number]>(),

  // Team
  TEAM_INFO_UPDATE: gives<[what?: string]>(),
  TEAM_SETTING_UPDATE: nothing,
  TEAM_INVITE_LIST_UPDATE: gives<[kind: number, players: readonly PlayerSummary[]]>(),
  TEAM_APPLY_LIST_UPDATE: nothing,
  TEAM_JOIN_LIST_UPDATE: nothing,
  TEAM_HAS_APPLYED: nothing,
  TEAM_NOTICE_INVITE: nothing,
  TEAM_UPDATE_CALL_CD: gives<[cooldown: number]>(),
  TEAM_INVITED_SUCCESS: gives<[playerId: number]>(),

  // Friends
  FRIEND_LIST_UPDATE: nothing,
  FRIEND_SEARCH_RESULT_UPDATE: nothing,
  DELETE_FRIEND_PRIVITE_CHAT: gives<[friend: Friend]>(),
  SELECT_FRIEND_PRIVITE_CHAT_TAB: gives<[channel: number, friend: Friend]>(),
  FRIEND_CHAT_UNREAD_CHANGE: gives<[playerId: number]>(),
  FRIEND_APPLY_SUCCESS: gives<[playerId: number]>(),

  // Spacetime rift
  SPACETIME_MATCH_UPDATE: nothing,
  SPACETIME_MATCH_SUCC: nothing,
  SPACETIME_REPLAY: nothing,
  SPACETIME_HELP: nothing,
  SPACETIME_FUBEN: nothing,
  SPACETIME_REW_CARD: nothing,
  SPACETIME_REW_CARD_UPDATE: gives<[cards: readonly RiftCard[]]>(),
  SPACETIME_FIRST_REW: nothing,
  /** Sent with `dispatchEvent`: the event's name comes first. */
  SPACETIME_MATCH_SHOW_STATE: gives<[name: string, state: number]>(),

  // Frame rate, open-server boss, limited tasks and gathering
  FPS_DURATION_ERROR: nothing,
  OPEN_SERVER_BOSS_STATECHANGE: nothing,
  LIMIT_ACT_TASK_UPDATE: nothing,
  START_GATHER_MONSTER: gives<[handle: string, milliseconds: number]>(),
  SHOW_GATHER_BUTTON: gives<[shown: boolean, point: Unit | null]>(),
  SERVER_OPERATOR_RESULT: gives<[succeeded: boolean, operation: number, breakOff: boolean]>(),
};

type Events = typeof events;

type GameEventMap = {
  [Name in keyof Events as Events[Name] extends Gives<unknown[]> ? Name : never]: Events[Name] extends Gives<
    infer Values
  >
    ? Values
    : never;
};

declare module '../manager/event/EventMap' {
  interface EventMap extends GameEventMap {
    [property: `ACMODEL_PROP${number}`]: [handle: string, value: string, change: number];
    [data: `ACTOR_DATA_CHANGE${number}`]: [kind: number];
  }
}

/** The names of the events. Each is its own text, letter for letter. */
export const GameEvent = Object.fromEntries(Object.keys(events).map((name) => [name, name])) as {
  readonly [Name in keyof Events]: Name;
};

/** The event of one property or one kind of data: `dynEvent(GameEvent.ACMODEL_PROP, 10)` is 'ACMODEL_PROP10'. */
export const dynEvent = <Family extends string>(family: Family, id: number | `${number}`): `${Family}${number}` =>
  `${family}${id}` as `${Family}${number}`;
