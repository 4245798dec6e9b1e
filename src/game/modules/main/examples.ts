import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { ConditionStd } from '../../../config/struct/ConditionStd';

export const examples: any = {
  [`${ViewId.RIGHT_FUNC_VIEW}#cr`]: () => {
    ConditionStd.isHide = () => false;
    return undefined;
  },
  [`${ViewId.MAINUI}#cr`]: () => {
    ConditionStd.isHide = () => false;
    (App.TimeManager as any).getDayZeroSecond = () => 50000;
    setTimeout(() => App.EventManager.emitEvent(GameEvent.ENTER_GAME), 3000);
    setTimeout(() => {
      App.EventManager.emitEvent(GameEvent.CHAT_MSG_BROADCAST, 8, '大公告：服务器将于今晚维护');
      App.EventManager.emitEvent(GameEvent.CHAT_MSG_BROADCAST, 2, '小公告：有人获得了神器');
    }, 4000);
    return undefined;
  },
};
