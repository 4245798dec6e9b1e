import { App } from '../../../../App';
import { CFG_Item_Gift_List } from '../../../../config/newCfg/items/CFG_Item_Gift_List';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { GiftEntry } from '../../bag/model/giftContents';
import type { VoItemData } from '../../bag/model/VoItemData';

/** Few things stand in the middle of their row, which otherwise begins at the left and scrolls. */
export function centreRow(row: Node): void {
  const layout = row.getComponent(Layout)!;
  ViewUtil.refreshLayout(layout);
  const [top, right, bottom, left] = layout.padding;
  const room = row.parent!.width - row.width;
  if (room > 0) layout.padding = [top, right, bottom, left + room / 2];
}

export interface ShownGift {
  readonly entry: GiftEntry;
  readonly item: VoItemData;
}

/** What a gift holds for this player: some things come only at a higher level. */
export function shownGifts(gift: VoItemData): ShownGift[] {
  const level = App.acModel?.lv ?? 0;
  return gift.getGiftData().flatMap((entry) => {
    const row = CFG_Item_Gift_List.getCfgByIndex(entry.giftId, entry.giftIndex);
    if ((row?.level ?? 0) > level) return [];
    const item = GlobalFunc.parseItem(entry.id, entry.type, entry.count, entry.quality, entry.strong);
    return item ? [{ entry, item }] : [];
  });
}
