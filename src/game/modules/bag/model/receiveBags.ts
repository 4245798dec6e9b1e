import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Int64Utils } from '../../../utils/Int64Utils';
import { BagInfo } from './BagInfo';
import { BagManager } from './BagManager';
import type { VoItemData } from './VoItemData';

type Page = PushesOf<10>['s_push_bag_item_1'];
/** The pages of a bag that have come, by their number, and how many there will be. */
interface Pages {
  readonly total: number;
  readonly received: Map<number, Page>;
}

const { enBag_Depot, enBag_Hangup, enBag_Other, enBag_Relic } = gameProto.enum_def.BagType;

const manager = BagManager.instance;

const lists = new Map<number, Pages>();
/** What has just left the depot comes into its bag as a new item. */
let lastKept = '';

/** Each time the player enters the game, all lists come anew, also after a lost connection. */
export const forgetPages = (): void => lists.clear();

/** What the server says about the bags. Screens hear of it through the events. */
export function receiveBags(): Receivers<10> {
  return {
    s_push_bag_item_1(page) {
      const pages = lists.get(page.type) ?? { total: page.all_page, received: new Map() };
      lists.set(page.type, pages);
      pages.received.set(page.cur_page, page);
      if (pages.received.size !== pages.total) return;
      lists.delete(page.type);
      fillBag(page.type, pages.received);
    },

    s_bag_add_new_item_2(message) {
      const { type } = message;
      const item = bags().addItem(message);
      if (item) {
        // What the player has kept on purpose isn't thrown away, nor what he has just taken off.
        const isKept = [lastKept, neighbours.EquipmentManager.getLastOffSeries()].includes(item.series);
        if (!isKept) manager.checkAutoRec(item);
        manager.updateNewRedPoint(item, type);
        if (type === enBag_Relic) compareRelic(item);
      }
      if (type === enBag_Hangup) return;
      const { EventManager } = App;
      EventManager.emit(GameEvent.ITEM_ADD, item, type);
      EventManager.emit(GameEvent.ITEM_CHANGE);
    },

    s_bag_item_num_change_3({ type, series, cnt }) {
      if (!bags().hasStore(type)) return;
      const key = Int64Utils.getInt64Struct(series);
      // What lies in the depot isn't at hand.
      const item = type === enBag_Depot ? null : bags().getThing(type, key);
      const isEquipment = BagInfo.isEquipmentBag(type);
      const growth = item && (isEquipment || type === enBag_Other) ? cnt - item.count : 0;
      bags().updateThing(type, key, cnt);
      if (isEquipment && growth > 0) manager.checkAutoRec(item);
      App.EventManager.emit(GameEvent.ITEM_UPDATE, item, cnt, growth);
      App.EventManager.emit(GameEvent.ITEM_CHANGE);
    },

    s_bag_delete_item_4({ type, series }) {
      if (!series || !remove(type, series)) return;
      if (type === enBag_Depot) lastKept = Int64Utils.getInt64Struct(series);
      App.EventManager.emit(GameEvent.ITEM_CHANGE);
    },

    // What moves between bag and depot also comes as new, changed and deleted items.
    s_bag_to_depot_5() {},
    s_depot_to_bag_6() {},

    s_rec_bag_item_7({ items }) {
      for (const { bag_type, series } of items) if (series) remove(bag_type, series);
      App.EventManager.emit(GameEvent.ITEM_CHANGE);
    },
  };
}

const bags = (): BagInfo => App.UserController.bagInfo;

function fillBag(type: number, pages: ReadonlyMap<number, Page>): void {
  const log = (text: string): void => Logger.logBusiness(`背包类型 ${type} ${text}`, '', 'Bag10');
  if (!pages.has(1)) return log('缺少第1页数据');
  const numbers = [...pages.keys()].sort((a, b) => a - b);
  const list = numbers.flatMap((number) => pages.get(number)!.list);
  bags().init({ type, list });
  App.EventManager.emit(GameEvent.ITEM_INIT);
  App.EventManager.emit(GameEvent.ITEM_CHANGE);
  log(`数据合并完成，共 ${list.length} 个道具`);
}

/** A relic that the player has just taken off is back. */
function compareRelic({ series, itemType }: VoItemData): void {
  const { EquipmentManager } = neighbours;
  if (EquipmentManager.takeOffRelicEquip?.series !== series) return;
  EquipmentManager.checkRelicChangeTips(itemType);
  EquipmentManager.takeOffRelicEquip = null;
}

/** False if there is no such bag. */
function remove(bag: number, series: gameProto.proto_common.Series): boolean {
  if (!bags().hasStore(bag)) return false;
  const item = bags().deletItem(bag, series);
  manager.deleteEquipNewRedPoint(Int64Utils.getInt64Struct(series), bag);
  App.EventManager.emit(GameEvent.ITEM_DEL, item, bag);
  return true;
}
