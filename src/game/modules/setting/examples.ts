/*
 * Prepares made-up player and server data for showing the settings and rename views. The settings
 * view also starts from default settings.
 */
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { StoreMgr } from '../../../manager/settings/StoreMgr';

/**
 * Returns undefined because these views are opened without data.
 */
const introduce = (): undefined => {
  Object.assign(App.UserController.userInfo, { name: '青岚', id: 1048576231 });
  Object.assign(AppConfig, { serverID: 256, serverName: '裂谷之门' });
};

export const examples: Examples = {
  [ViewId.SETTING_VIEW]: () => {
    StoreMgr.defaultSetting();
    return introduce();
  },
  [ViewId.CHANGENAME_VIEW]: introduce,
  [ViewId.CHANGE_NAME_SUCCESS_VIEW]: introduce,
};
