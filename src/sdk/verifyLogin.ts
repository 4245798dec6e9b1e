import { App } from '../App';
import { AppConfig, type LoginReply } from '../AppConfig';
import { LoginEvent } from '../config/LoginEvent';
import { Store } from '../manager/settings/Store';
import { channelId } from './channelId';
import { TimingType } from './TimingType';

let attempts = 0;

/**
 * The channel says who the player is; only the back end can tell whether that is true. He may change his account while it
 * thinks: the answer for the last one counts.
 */
export function verifyLogin(account: string, reply: string, fail: () => void): void {
  const { NetManager, SdkManger, EventManager } = App;
  const attempt = ++attempts;
  const refuse = (): void => {
    if (attempt !== attempts) return;
    SdkManger.trackEvent(TimingType.REQ_SERVER_VERIFY_FAIL);
    fail();
  };
  const url = AppConfig.getLoginUrlByPublicaiton(account, reply, AppConfig.spId, channelId(), AppConfig.appVersion);
  console.log('requestLogin url: ', url.split('?', 1)[0]); // the rest holds the player's token
  NetManager.sendGet(
    url,
    (answer) => {
      if (attempt !== attempts) return;
      if (!AppConfig.initLogin(answer as LoginReply | null)) return refuse();
      SdkManger.trackEvent(TimingType.REQ_SERVER_VERIFY_SUCESS);
      Store.setItem('Guid', AppConfig.openId);
      EventManager.emitEvent(LoginEvent.REQUEST_SERVER_LIST);
    },
    refuse,
  );
  SdkManger.trackEvent(TimingType.REQ_SERVER_VERIFY_BEGIN);
}
