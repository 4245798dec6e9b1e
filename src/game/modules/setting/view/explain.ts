import { App } from '../../../../App';
import type { CFG_Describe_Const } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { ViewId } from '../../../../config/ViewConst';
import { toWorld } from '../../../../engine/node/space';
import type { UIButton } from '../../../component/buttons/UIButton';

/** Between the button and its text. */
const MARGIN = 30;

/** A tap on the button shows a help text beside it. */
export const explain = (button: UIButton, type: CFG_Describe_Const): void =>
  button.setOnClick(() => {
    const position = toWorld(button.node, { x: 0, y: 0 });
    App.ViewManager.show(ViewId.HELP_VIEW, { type, margin: MARGIN, position });
  }, button);
