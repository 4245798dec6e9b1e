/*
 * Gives the window for a newly opened function sample data, using the first row of the table of
 * notices.
 */
import { CFG_PopupFuncEx } from '../../../config/newCfg/core/CFG_PopupFuncEx';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { hold } from '../../component/examples';

export const examples: Examples = {
  [ViewId.FUNCTION_OPEN_WINDOW_VIEW]: () => {
    hold(ViewId.FUNCTION_OPEN_WINDOW_VIEW);
    return { popupId: CFG_PopupFuncEx.getList()[0]!.id };
  },
};
