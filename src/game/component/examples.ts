import { App } from '../../App';
import { type Examples, ViewId } from '../../config/ViewConst';

/** Of the window, in the world: where the button of a tip would be. */
export const MIDDLE = { x: 683, y: 384 };

export const examples: Examples = {
  [ViewId.UIWaiting]: () => {
    App.gameScene?.showWaiting();
    return null;
  },
  [ViewId.HELP_VIEW]: () => ({ type: 1, position: MIDDLE, margin: 100 }),
  [`${ViewId.HELP_VIEW}#cr` as const]: () => {
    App.I18nManager.getLanDescribeById = () => '第一行文字很长很长\n第二行\n'.repeat(12) as never;
    return { type: 1, position: MIDDLE, margin: 100 };
  },
  [ViewId.NUM_CALCULATOR_VIEW]: () => ({
    position: MIDDLE,
    margin: 74,
    isLRType: false,
    isAuction: false,
    onAction: () => {},
  }),
};
