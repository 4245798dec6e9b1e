import type { gameProto } from '#proto';
import type { Node } from '../../engine/node/Node';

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
export interface AbyssWeapon {
  getItemCfg(): { readonly item_id: number } | null;
}

/**
 * What the way into the game and its main screen ask of features beside them. The names are those of the feature's
 * managers, so that each fits as it is.
 */
export interface Neighbours {
  /** The tutorial. */
  GuideMgr: { canMove(): boolean; update(dt: number): void };
  /** False while a skill holds the player in place. */
  SkillManager: { readonly canMove: boolean };
  GatherController: { update(dt: number): void };
  /** Plays the secret realm while the player looks on. */
  SecretRealmAutoExecuteController: { readonly isRunning: boolean; stopAutoExecute(): void };
  BoxBagMgr: {
    /** The run through the abyss has ended. */
    readonly isOver: boolean;
    /** What the hero has gathered meanwhile: kept until the game was entered. */
    hangData: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'> | null;
    /** By slot, from 1. */
    getMultiWeaponMap(): ReadonlyMap<number, AbyssWeapon | null>;
  };
  /** The buttons of what goes on at present. */
  ActivityCom: { findBtnByFuncId(funcId: number): Node | null };
  ArenaMgr: { getCurrentEnemy(): { readonly name: string; readonly attack: number } | null };
  AuctionMgr: {
    initAuctionMyConcernData(): void;
    initDefaultSetting(): void;
    getAllAuctionItems(): readonly AuctionItem[];
    classifyAuctionItems(items: readonly AuctionItem[]): readonly AuctionNotice[];
  };
  /** Its notices wait here, by the item's key. */
  AuctionPopupCom: { readonly classifiedItems: Map<string, AuctionNotice> };
  /** Which surveys the player has answered, kept until the game was entered. */
  ShopMgr: { questionData: number };
}

const nothing = (): void => {};

export const neighbours: Neighbours = {
  GuideMgr: { canMove: () => true, update: nothing },
  SkillManager: { canMove: true },
  GatherController: { update: nothing },
  SecretRealmAutoExecuteController: { isRunning: false, stopAutoExecute: nothing },
  BoxBagMgr: { isOver: false, hangData: null, getMultiWeaponMap: () => new Map() },
  ActivityCom: { findBtnByFuncId: () => null },
  ArenaMgr: { getCurrentEnemy: () => null },
  AuctionMgr: {
    initAuctionMyConcernData: nothing,
    initDefaultSetting: nothing,
    getAllAuctionItems: () => [],
    classifyAuctionItems: () => [],
  },
  AuctionPopupCom: { classifiedItems: new Map() },
  ShopMgr: { questionData: 0 },
};
