import { type Examples, ViewId } from '../../../config/ViewConst';

export const examples: Examples = {
  [ViewId.FUNCTION_OPEN_WINDOW_VIEW]: () => ({ popupId: 3 }),
};
