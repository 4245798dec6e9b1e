import type { Fields, gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { Bag10 } from '../../../net/protocol/Bag10';
import { BagManager } from './BagManager';

/** Gives away what the player has selected, as far as he still has it. False if he has selected nothing. */
export function recycleSelected(): boolean {
  const manager = BagManager.instance;
  const keys = manager.getBagSelectList();
  if (!keys.length) {
    App.showTip('请选择回收道具');
    return false;
  }
  const { bagInfo } = App.UserController;
  const items = keys.flatMap((key): Fields<gameProto.c_rec_bag_item_3.single>[] => {
    const item = bagInfo.getThingItem(key);
    return item ? [{ bag_type: StdItemType.getBagType(item.itemType), series: item.getSeriesStruct() }] : [];
  });
  Bag10.sendRecBagItem(items);
  manager.clearSelect();
  return true;
}
