import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { type Examples, ViewId, type ViewPath } from '../../config/ViewConst';
import { framework } from '../../framework/Framework';
import type { View } from '../../manager/views/View';
import type { BComponent } from './base/BComponent';

/** Of the window, in the world: where the button of a tip would be. */
export const MIDDLE = { x: 683, y: 384 };

/** What soon closes by itself stays as it is then, for its picture. */
export function hold(path: ViewPath): void {
  const owner = {};
  const wait = (view: View): void => {
    if (view.url !== path) return;
    App.EventManager.targetOff(owner);
    framework.timer.clearAll(view); // it counts real time, however slowly the page draws
    const screen = view as unknown as BComponent;
    screen.scheduleOnce(() => {
      screen.unscheduleAll();
      screen.stopAllTrackedTweens();
    }, 0.8);
  };
  App.EventManager.on(GameEvent.VIEW_SHOW, wait, owner);
}

export const examples: Examples = {
  [ViewId.UIWaiting]: () => {
    App.gameScene?.showWaiting();
    return null;
  },
  [ViewId.HELP_VIEW]: () => ({ type: 1, position: MIDDLE, margin: 100 }),
  [ViewId.NUM_CALCULATOR_VIEW]: () => ({
    position: MIDDLE,
    margin: 74,
    isLRType: false,
    isAuction: false,
    onAction: () => {},
  }),
};
