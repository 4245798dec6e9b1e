import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { type Examples, ViewId, type ViewPath } from '../../config/ViewConst';
import type { BComponent } from './base/BComponent';

/** Of the window, in the world: where the button of a tip would be. */
export const MIDDLE = { x: 683, y: 384 };

/** Does something when a screen has been open for some seconds. */
export function afterOpened(path: ViewPath, seconds: number, act: (view: BComponent) => void): void {
  App.EventManager.on(GameEvent.VIEW_SHOW, (view) => {
    if (view.url === path) view.scheduleOnce(() => act(view as unknown as BComponent), seconds);
  });
}

/** What soon closes by itself stays as it is then, for its picture. */
export const hold = (path: ViewPath): void =>
  afterOpened(path, 0.8, (view) => {
    view.unscheduleAll();
    view.stopAllTrackedTweens();
  });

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
