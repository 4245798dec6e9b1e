import { gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Bag10 } from '../../../net/protocol/Bag10';
import { MsgBox } from '../../msgBox/model/MsgBox';
import { BagManager } from './BagManager';
import type { VoItemData } from './VoItemData';

const { single } = gameProto.c_rec_bag_item_3;

/** Stars, refinement and blessings aren't paid back. */
const hasGrown = ({ star, refineLv, blessLv }: VoItemData): boolean => star > 0 || refineLv > 0 || blessLv > 0;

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
  const [grown] = items.filter(hasGrown);
  if (!grown) return send();
  const box = new MsgBox();
  box.showVertical(
    markup`选中的<color=#EED757>${grown.getName()}</color>等已经培养过，回收后星级、精炼和祝福都不会返还，确定回收吗？`,
  );
  box.setOKCallBack(send, manager);
  GlobalFunc.showMsgBox(box);
}
