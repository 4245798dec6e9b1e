import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { neighbours } from '../../../../neighbours';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import type { VoItemData } from './VoItemData';

const { enBag_Defence, enBag_Relic } = gameProto.enum_def.BagType;

/** The first pieces of an element's set are the great ones, with settings of their own. */
const GREAT_PIECES = 6;

export const canRecycle = ({ itemConfigId }: VoItemData): boolean => !!CFG_Item.getOrNull(itemConfigId)?.rec?.length;

/** Whether the player's settings let a piece of defence or a relic go. */
export function isCheap(item: VoItemData): boolean {
  const { itemType: kind, itemConfigId, itemQuality, suitId, blessLv } = item;
  const settings = App.UserController.userInfo;
  const { bagRecyLevelChoice: maxLevel, bagRecyQualityChoice: maxQuality } = settings;
  const level = CFG_Item.getOrNull(itemConfigId)?.conds?.[0]?.value ?? 0;
  return (
    canRecycle(item) &&
    blessLv === 0 &&
    (maxLevel <= 0 || level <= maxLevel) &&
    (maxQuality <= 0 || itemQuality <= maxQuality) &&
    !(settings.bagRecyRetainHighScore && beatsWorn(item)) &&
    !(StdItemType.isDefend(kind) && suitId > 0 && settings.getBagRecyDefenceSuit(suitId)) &&
    !(StdItemType.isGod(kind) && suitId > 0 && settings.bagRecyRetainSuitRelic)
  );
}

/** The bags from which things go by themselves. */
export const SELF_RECYCLING: readonly number[] = [enBag_Defence, enBag_Relic];

export const isCheapInBag = (item: VoItemData): boolean => SELF_RECYCLING.includes(item.bagType) && isCheap(item);

/** The same for a piece of an element's set. */
export function isCheapElement(item: EquipmentData): boolean {
  const { elementEquipAutoChecked, elementEquipLevelChoice, elementEquipRetainHighScore } = App.UserController.userInfo;
  const slot = StdItemType.getElementEquipIndex(item.itemType);
  const isGreat = slot >= 0 && slot < GREAT_PIECES;
  if (isGreat && !elementEquipAutoChecked) return false;
  if (isGreat && elementEquipLevelChoice > 0 && item.stageLv > elementEquipLevelChoice) return false;
  return !(elementEquipRetainHighScore && beatsWorn(item));
}

/**
 * Whether the player would be better off with it. So he is if he wears nothing of its kind. Pieces of an element's set are
 * compared by their stage, unless their own attributes are asked for.
 */
export function beatsWorn(item: VoItemData, byStage = true): boolean {
  const worn = neighbours.EquipmentManager.getWearEqDataByType(item.itemType);
  if (!worn) return true;
  return byStage && item instanceof EquipmentData && StdItemType.isElementEquip(item.itemType)
    ? worn.getElementScore() < item.getElementScore()
    : worn.getScore() < item.getScore();
}
