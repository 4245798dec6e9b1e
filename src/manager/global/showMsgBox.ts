import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { ViewId } from '../../config/ViewConst';
import { Store } from '../settings/Store';
import type { MsgBoxModel } from './MsgBoxModel';

/** Asks the player, unless he has said today that the answer is yes. `onGone`: the box has closed, or never came. */
export function showMsgBox(
  box: MsgBoxModel,
  viewId: typeof ViewId.MsgBox | typeof ViewId.MsgBox2 = ViewId.MsgBox,
  onGone?: () => void,
): void {
  const { recordKey } = box;
  const until = recordKey ? Number(Store.getItem(`${AppConfig.openId}${AppConfig.serverID}${recordKey}`)) : 0;
  if (until && App.TimeManager.serverTimeMs <= until) box.callOkCallback();
  else App.ViewManager.show(viewId, { msgbox: box }, { onGone });
}
