import { gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { VoItemData } from '../../bag/model/VoItemData';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ITEM_GIFT_COMMON_VIEW]: UseDialog;
    [ViewId.ITEM_GIFT_OPTIONAL_VIEW]: UseDialog;
    [ViewId.ITEM_NORMAL_USE_VIEW]: UseDialog;
  }
}
export interface UseDialog {
  /** A stack in the bag. */
  readonly data: VoItemData;
  /** The offer to use it waits until the dialog is closed. */
  readonly isQuicklyUse?: boolean;
}

/** Asks how many of a stack the player wants to use, and of some gifts also which contents. */
export function openUseDialog(data: VoItemData, isQuicklyUse = false): void {
  const { itemType: kind } = data;
  const view =
    kind === gameProto.enum_def.ItemType.itOptionalGift
      ? ViewId.ITEM_GIFT_OPTIONAL_VIEW
      : StdItemType.isGiftItem(kind)
        ? ViewId.ITEM_GIFT_COMMON_VIEW
        : ViewId.ITEM_NORMAL_USE_VIEW;
  App.ViewManager.show(view, { data, isQuicklyUse });
}
