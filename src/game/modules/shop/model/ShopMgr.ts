import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_StoreBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { hasPop } from './loginOffers';

/** Something that the travelling merchant has with him. */
export interface MysticItemInfo {
  /** Its place in his list, from 0. */
  readonly id: number;
  /** Its row in his library. */
  readonly idx: number;
  readonly isBuy: boolean;
}
export interface MysticShopData {
  readonly libId: number;
  /** How often he was asked for other things today. */
  readonly refreshTimes: number;
  readonly itemInfoList: readonly MysticItemInfo[];
}
const NOTHING: MysticShopData = { libId: 1, refreshTimes: 0, itemInfoList: [] };

/**
 * What the server has told of the shops. Everything else is asked of the player's records: each kind of offer has its rules
 * in a file beside this one, and all are paid with `pay`.
 */
export class ShopMgr {
  static readonly instance = new ShopMgr();

  mysticData = NOTHING;
  /** Which surveys the player has answered, kept until the game was entered. */
  questionData = 0;

  readonly hasFaceOffer = hasPop;

  initMysticShopData({ lib, times, list }: PushesOf<4>['s_send_mystic_shop_1']): void {
    const itemInfoList = list.map(({ idx, is_buy }, id) => ({ id, idx, isBuy: is_buy }));
    this.mysticData = { libId: lib, refreshTimes: times, itemInfoList };
    App.EventManager.emitEvent(GameEvent.MYSTIC_SHOP_REFRESH);
  }

  /** Whether the merchant would bring other things for an advertisement. */
  getMysticFreeRedPoint(): boolean {
    const { mystic_ad_id } = CFG_StoreBase.getConstants();
    return CFGFunction.canOpen(FuncId.Shop, false) && App.SdkManger.getAdLeftCount(mystic_ad_id) > 0;
  }

  clear(): void {
    this.mysticData = NOTHING;
    this.questionData = 0;
  }
}
