/*
 * Copies the server's bytes into the buffer that Store holds, then looks at the GAME_SET flag in
 * them. If it is 0, the flag is set and the defaults are assigned through the user controller and
 * the sound manager. Without bytes nothing changes.
 */
import { App } from '../../App';
import { Store } from './Store';

const HALF = 0.5;

/** Takes over the settings that the server keeps for the player, and sets up those of a new one. */
export class StoreMgr {
  static initServerSetting(bytes?: Uint8Array | null): void {
    if (!bytes) return;
    // Clears first, so that a short message leaves no bytes of earlier settings behind it.
    const setting = Store.serverSetting.fill(0);
    // Cut to the buffer's length, because set throws when the source is longer.
    setting.set(bytes.subarray(0, setting.length));
    if (!Store.getItemServer(Store.GAME_SET)) StoreMgr.defaultGame();
  }

  static getServerSetting(): Uint8Array {
    return Store.serverSetting;
  }

  static defaultGame(): void {
    Store.setItemServer(Store.GAME_SET, 1);
    StoreMgr.defaultSetting();
  }

  static defaultSetting(): void {
    const { userInfo } = App.UserController;
    userInfo.bgMusicSwitch = true;
    userInfo.audioEffectSwitch = true;
    App.SoundManager.setBgVolume(HALF);
    App.SoundManager.setEffectVolume(HALF);
    userInfo.hitTipSwitch = 2;
    userInfo.priorityTargetChecked = true;
    userInfo.priorityTarget = 0;
    userInfo.priorityTargetArr = [1, 2, 3];
    userInfo.playerInfoShow = 2;
    userInfo.SCREEN_UNIT_COUNT = 2;
    userInfo.highFrameRate = true;
    userInfo.unshowOtherSkillEffect = false;
    userInfo.unshowOtherHanging = false;
    userInfo.unshowOtherPet = false;
    Store.syncServerSetting();
  }
}
