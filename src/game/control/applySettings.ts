/*
 * Pushes the player's stored choices into sound, unit budget and frame rate; a choice without an
 * entry in the limit table gives a budget of 0.
 */
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { stage } from '../../engine/node/Stage';
import { VisibleLodManager } from '../unit/VisibleLodManager';

/** What the player has chosen takes effect. */
export function applySettings(): void {
  const { userInfo } = App.UserController;
  App.SoundManager.init();
  VisibleLodManager.instance.setBudget(AppConfig.screenUnitCountLimit[userInfo.SCREEN_UNIT_COUNT] ?? 0);
  stage.frameRate = userInfo.highFrameRate ? 60 : 30;
}
