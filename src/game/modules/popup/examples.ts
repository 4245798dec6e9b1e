import { CFG_PopupFuncEx } from '../../../config/newCfg/core/CFG_PopupFuncEx';
import { type Examples, ViewId } from '../../../config/ViewConst';

export const examples: Examples = {
  [ViewId.FUNCTION_OPEN_WINDOW_VIEW]: () => ({ popupId: CFG_PopupFuncEx.getList()[0]!.id }),
};
