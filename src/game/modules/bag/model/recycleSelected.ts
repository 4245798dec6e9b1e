/*
 * Turns the bag selection into one recycle request: each key is looked up, the items found are
 * sent as pairs of bag type and series, and the selection is cleared before the caller's callback
 * runs.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { Bag10 } from '../../../net/protocol/Bag10';
import { BagManager } from './BagManager';

const { single } = gameProto.c_rec_bag_item_3;

/** Gives away what the player has selected, as far as he still has it. */
export function recycleSelected(onSent: () => void): void {
  const manager = BagManager.instance;
  const keys = manager.getBagSelectList();
  if (!keys.length) return App.showTip('请选择回收道具');
  const { bagInfo } = App.UserController;
  // A key whose item has gone yields an empty array, which flatMap drops.
  const entries = keys
    .flatMap((key) => bagInfo.getThingItem(key) ?? [])
    .map((item) => single.create({ bag_type: StdItemType.getBagType(item.itemType), series: item.getSeriesStruct() }));
  Bag10.sendRecBagItem(entries);
  manager.clearSelect();
  onSent();
}
