import { gameProto } from '#proto';
import type { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_Item_Gift_List } from '../../../../config/newCfg/items/CFG_Item_Gift_List';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { Tool } from '../../../../framework/utils/Tool';

/** One thing in a gift, as it is shown. */
export interface GiftEntry {
  readonly type: number;
  readonly id: number;
  readonly count: number;
  readonly quality: number;
  readonly strong: number;
  /** Its chance as a text. */
  readonly weight: string | null;
  readonly giftId: number;
  readonly giftIndex: number;
}

/** Gifts whose entries are drawn one by one give them with so many chances of 10,000. */
const CERTAIN = 10_000;
const NONE: readonly GiftEntry[] = [];

/** What is in an item. Nothing, unless it is a gift. */
export function giftContents({ id, type }: CFG_Item): readonly GiftEntry[] {
  if (!StdItemType.isGiftItem(type)) return NONE;
  const isDrawnSingly = type === gameProto.enum_def.ItemType.itIndepRateRandGift;
  const total = isDrawnSingly ? CERTAIN : CFG_Item_Gift_List.getTotalWeight(id);
  return CFG_Item_Gift_List.getCfgById(id).map(({ reward, weight, item_show, item_showtype, index }) => ({
    type: item_showtype || reward.type,
    id: item_show || reward.id,
    count: reward.count,
    quality: reward.quality ?? 0,
    strong: reward.strong ?? 0,
    weight: weight ? chance(weight, total, isDrawnSingly) : null,
    giftId: id,
    giftIndex: index,
  }));
}

const chance = (weight: number, total: number, isDrawnSingly: boolean): string =>
  isDrawnSingly && weight >= CERTAIN ? '必定获得' : Tool.calculatePercentage(total, weight);
