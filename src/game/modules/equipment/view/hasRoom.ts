import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';

/** Small notices would lie over the buttons of a window, or over the picture of a journey. The bar of a boss has none. */
export const hasRoom = (): boolean =>
  !App.ViewManager.hasViewOpened(ViewId.TARGET_HP_BAR) && !App.ViewManager.isOpened(ViewId.MAP_LOADING);
