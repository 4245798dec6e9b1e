import type { gameProto } from '#proto';
import { UnitAnim } from '../config/GameDefine';
import type { Node } from '../engine/node/Node';
import type { FilterType } from './modules/bag/model/FilterType';
import type { VoItemData } from './modules/bag/model/VoItemData';
import type { EquipmentData } from './modules/equipment/model/EquipmentData';

/** An item that is offered to all players. `series` is its key. */
export interface AuctionItem {
  readonly series: string;
  readonly itemBase: { readonly status: gameProto.AuctionState };
}
/** Why the player hears of it. */
export interface AuctionNotice {
  readonly type: number;
  readonly item: AuctionItem;
}

/** An item in a weapon slot of the abyss. Its row names the item that it looks like. */
interface AbyssWeapon {
  getItemCfg(): { readonly item_id: number } | null;
}

/** What the game asks of features, by the names of their managers and screens, so that each fits as it is. */
export interface Neighbours {
  /** The tutorial. */
  GuideMgr: { readonly currentGuideId: number; canMove(): boolean; update(dt: number): void };
  /** The buttons of what goes on at present. */
  ActivityCom: { findBtnByFuncId(funcId: number): Node | null };

  // What the hero wears and does
  EquipmentManager: {
    /** The relic that the player took off last, until it is back in his bag. */
    takeOffRelicEquip: VoItemData | null;
    getWearEqDataByType(itemType: number): EquipmentData | null;
    /** The ids of the list's two choices; 0 is all. */
    getFilterTypeList(list: FilterType): readonly { readonly id: number }[];
    /** Key of the piece that was taken off last. */
    getLastOffSeries(): string | null;
    /** Tells what the player loses with the relic that he took off. */
    checkRelicChangeTips(itemType: number): void;
  };
  /** False while a skill holds the player in place. */
  SkillManager: { readonly canMove: boolean };
  GatherController: { update(dt: number): void };

  // The abyss, which is also the secret realm
  BoxBagMgr: {
    /** The run has ended. */
    readonly isOver: boolean;
    /** What the hero has gathered meanwhile: kept until the game was entered. */
    hangData: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'> | null;
    /** Whether the player has opened a chest of the present run. */
    isOpened(box: number): boolean;
    /** By slot, from 1. */
    getMultiWeaponMap(): ReadonlyMap<number, AbyssWeapon | null>;
    /** Puts the things in a bag where they lay before it grew. */
    resetPos(bag: number): void;
  };
  /** Works out which cells of a bag are open. */
  CFG_AbyssGridUnlockEx: { recalculate(bag: number): void };
  /** Plays the secret realm while the player looks on. */
  SecretRealmAutoExecuteController: { readonly isRunning: boolean; stopAutoExecute(): void };

  // Other players
  TeamManager: {
    isInMyTeam(roleId: number): boolean;
    /** Nobody else of the player's team is playing. */
    isOnlyMyselfInTeamOnline(): boolean;
    updateMyHp(percent: number): void;
    resetData(): void;
  };
  FriendManager: { isFriend(roleId: number): boolean };
  ChatManager: { clearChatDataByChannel(channel: number): void };
  ArenaMgr: { getCurrentEnemy(): { readonly name: string; readonly attack: number } | null };
  /** The player's side; 0 if he has none. */
  CampaignMgr: { readonly camp: number };
  /** The day that the oldest server of the player's group is in; 0 if he has none. */
  ElementBossMgr: { getMaxOpenDay(): number };
  /** Its gifts come by the clock: the server's time of the next one, and how the chest looks until then. */
  OpenServerBossMgr: {
    nextRewardShowTimeMs: number;
    getCurGatherLimitMonsterAnimation(): UnitAnim.idle | UnitAnim.idle2;
  };

  /** Testers can keep loot on the ground: 0. */
  GMMgr: { getAutoPickSt(): number };

  // Shop and auction
  /** Which surveys the player has answered, kept until the game was entered. */
  ShopMgr: { questionData: number };
  AuctionMgr: {
    initAuctionMyConcernData(): void;
    initDefaultSetting(): void;
    getAllAuctionItems(): readonly AuctionItem[];
    classifyAuctionItems(items: readonly AuctionItem[]): readonly AuctionNotice[];
  };
  /** Its notices wait here, by the item's key. */
  AuctionPopupCom: { readonly classifiedItems: Map<string, AuctionNotice> };
}

const nothing = (): void => {};

/**
 * These answers are those of a new account. A feature takes its place when it is built:
 * `neighbours.ArenaMgr = ArenaMgr.instance`. Its red dots it takes over with `answerRedPoints`, and with `GameData.onClear`
 * it forgets the player when he leaves.
 */
export const neighbours: Neighbours = {
  GuideMgr: { currentGuideId: 0, canMove: () => true, update: nothing },
  ActivityCom: { findBtnByFuncId: () => null },

  EquipmentManager: {
    takeOffRelicEquip: null,
    getWearEqDataByType: () => null,
    getFilterTypeList: () => [],
    getLastOffSeries: () => null,
    checkRelicChangeTips: nothing,
  },
  SkillManager: { canMove: true },
  GatherController: { update: nothing },

  BoxBagMgr: {
    isOver: false,
    hangData: null,
    isOpened: () => false,
    getMultiWeaponMap: () => new Map(),
    resetPos: nothing,
  },
  CFG_AbyssGridUnlockEx: { recalculate: nothing },
  SecretRealmAutoExecuteController: { isRunning: false, stopAutoExecute: nothing },

  TeamManager: {
    isInMyTeam: () => false,
    isOnlyMyselfInTeamOnline: () => true,
    updateMyHp: nothing,
    resetData: nothing,
  },
  FriendManager: { isFriend: () => false },
  ChatManager: { clearChatDataByChannel: nothing },
  ArenaMgr: { getCurrentEnemy: () => null },
  CampaignMgr: { camp: 0 },
  ElementBossMgr: { getMaxOpenDay: () => 0 },
  OpenServerBossMgr: { nextRewardShowTimeMs: 0, getCurGatherLimitMonsterAnimation: () => UnitAnim.idle },

  GMMgr: { getAutoPickSt: () => 1 },

  ShopMgr: { questionData: 0 },
  AuctionMgr: {
    initAuctionMyConcernData: nothing,
    initDefaultSetting: nothing,
    getAllAuctionItems: () => [],
    classifyAuctionItems: () => [],
  },
  AuctionPopupCom: { classifiedItems: new Map() },
};
