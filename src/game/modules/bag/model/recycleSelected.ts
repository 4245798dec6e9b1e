import { gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { markup } from '../../../../engine/parts/markup';
import { Bag10 } from '../../../net/protocol/Bag10';
import { askToLose, hasGrown, isTreasure } from './askToLose';
import { BagManager } from './BagManager';

const { single } = gameProto.c_rec_bag_item_3;

/** Gives away what the player has selected, as far as he still has it. */
export function recycleSelected(onSent: () => void): void {
  const manager = BagManager.instance;
  const keys = manager.getBagSelectList();
  if (!keys.length) return App.showTip('请选择回收道具');
  const { bagInfo } = App.UserController;
  const items = keys.flatMap((key) => bagInfo.getThingItem(key) ?? []);
  const send = (): void => {
    const entries = items.map((item) =>
      single.create({ bag_type: StdItemType.getBagType(item.itemType), series: item.getSeriesStruct() }),
    );
    Bag10.sendRecBagItem(entries);
    manager.clearSelect();
    onSent();
  };
  askToLose(
    items.filter((item) => hasGrown(item) || isTreasure(item)),
    markup`回收`,
    send,
  );
}
