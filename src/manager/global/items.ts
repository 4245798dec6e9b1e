import { CFG_ArtifactItems } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import type { RewardList } from '../../config/struct/cells';
import { neighbours } from '../../neighbours';
import type { ItemAmount, ItemRecord } from './ItemRecord';

/** So many fragments are shown as the artifact that they make. */
const ARTIFACT_PIECES = 50;

export const isItem = (type: number): boolean => type === CFG_PropId_Const.Item || type === CFG_PropId_Const.ShowItem;

/** The record of a reward or a cost. Null for an item that the tables don't have. */
export function parseItem(
  id: number,
  type: number,
  count: number,
  quality = 0,
  strong = 0,
  convertArtifact = true,
): ItemRecord | null {
  if (isItem(type)) {
    const kind = id > 0 ? CFG_Item.getOrNull(id)?.type : undefined;
    if (kind === undefined) return null;
    const isWorn = StdItemType.isEquip(kind) || StdItemType.isSoulCard(kind);
    return neighbours[isWorn ? 'EquipmentData' : 'VoItemData'].parse(id, type, count, quality, strong);
  }
  const item = neighbours.VoItemData.parse(id, type, count, quality, strong);
  if (!convertArtifact || count !== ARTIFACT_PIECES || !StdItemType.isArtifact(item.itemType)) return item;
  const whole = CFG_Item.getOrNull(CFG_ArtifactItems.getList().find(({ piece }) => piece === type)?.itemId ?? 0);
  return whole ? neighbours.VoItemData.parse(whole.id, whole.type, 1, quality, strong) : item;
}

/** In order, with null where an item isn't in the tables. */
export const parseItems = (records: RewardList): (ItemRecord | null)[] =>
  records.map(({ id, type, count, quality, strong }) => parseItem(id, type, count, quality, strong));

/** One entry for each item, in order of appearance. The first of each takes the counts of the others. */
export function mergeSameItem<Item extends ItemAmount>(items: readonly Item[] | null | undefined): Item[] {
  const merged = new Map<string, Item>();
  for (const item of items ?? []) {
    const key = `${item.id}_${item.type}`;
    const first = merged.get(key);
    if (first) first.count += item.count;
    else merged.set(key, item);
  }
  return [...merged.values()];
}
