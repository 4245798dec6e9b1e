import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { ViewId } from '../../config/ViewConst';
import { Store } from '../settings/Store';
import type { MsgBoxModel } from './MsgBoxModel';

/** Asks the player, unless he has said today that the answer is yes. */
export function showMsgBox(
  box: MsgBoxModel,
  viewId: typeof ViewId.MsgBox | typeof ViewId.MsgBox2 = ViewId.MsgBox,
): void {
  const { recordKey, thingNum } = box;
  const kept = recordKey && Store.getItem(`${AppConfig.openId}${AppConfig.serverID}${recordKey}`);
  const [until = 0, most = 0] = [kept].flat().map(Number);
  if (until && App.TimeManager.serverTimeMs <= until && thingNum <= most) box.callOkCallback();
  else App.ViewManager.show(viewId, { msgbox: box });
}
