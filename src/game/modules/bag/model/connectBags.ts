import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { framework } from '../../../../framework/Framework';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { answerRedPoints } from '../../../../manager/redPoint/features';
import { Bag10 } from '../../../net/protocol/Bag10';
import { Login255, MAX_ACTORS } from '../../../net/protocol/Login255';
import { CloseFlag } from '../../../net/socket/CloseFlag';
import { surroundings } from '../../../unit/surroundings';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { BagManager } from './BagManager';
import { receiveBags } from './receiveBags';
import { VoItemData } from './VoItemData';

/** After the login, in milliseconds. */
const DOTS_DELAY = 1500;

/** Ties the bags to the server, and tells the shared functions about items. Once, at the start of the game. */
export function connectBags(): void {
  GlobalFunc.register({
    item: VoItemData.parse,
    equipment: EquipmentData.parse,
    ownedCount: (itemId) => App.UserController.bagInfo.getItemNumById(itemId),
  });
  answerRedPoints({ BagManager: BagManager.instance });
  surroundings.roomIn = (bag) => BagManager.instance.getMaxNum(bag) - App.UserController.bagInfo.getBagCount(bag);
  surroundings.isBagFull = (itemType) => BagManager.instance.isFull(StdItemType.getBagType(itemType));
  surroundings.canPutInBag = (item) => BagManager.instance.checkCanPutInBag(item as VoItemData);
  Bag10.receive(receiveBags);
  Login255.receive(() => ({
    s_actor_list_2: ({ actor_cnt }) => {
      // Moving between servers is no login: the player hasn't looked yet.
      const isLogin = App.Socket.getDoClose() === CloseFlag.Default && actor_cnt <= MAX_ACTORS;
      if (isLogin) framework.timer.once(DOTS_DELAY, BagManager.instance, clearDots);
    },
  }));
}

function clearDots(): void {
  BagManager.instance.clearBagItemRedRecord();
}
