import { CFG_DiamondStyle, CFG_ElementEquip } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_DefendNameCfg } from '../../../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import { CFG_FuWenIconCfg } from '../../../../config/newCfg/equipment/CFG_FuWenIconCfg';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from './VoItemData';

/** The colour of the frame. Pieces of an element's set have that of their stage. */
export function frameQuality(item: VoItemData): number {
  if (!StdItemType.isElementEquip(item.itemType)) return item.getQuality();
  return CFG_ElementEquip.getByKeys(item.itemConfigId, item.stageLv)?.color ?? 1;
}

/** Frames of cells lie in the atlas `CELLS`. */
export const CELLS = `${Bundles.COMMON}commonDb`;
export const cellFrame = (quality: number): string => `box_wpg_${StringUtils.getIdStr(quality)}`;

/** Under something that is sold. */
export const wareGround = (quality: number): string => `${Bundles.SHOP_BIG}bg_sc_${StringUtils.getIdStr(quality)}`;

/** The frame of what is drawn, or given by a guild. */
export const prizeFrame = (quality: number): string =>
  `${Bundles.WEAPONDRAWBG}weaponDraw/box_wqcj_qp_${StringUtils.getIdStr(quality)}`;

type Picture = (item: VoItemData, row: CFG_Item) => string;

const inFolder = (folder: Bundles, name: string | null): string => (name ? folder + name : '');
const own: Picture = ({ itemIcon }) => inFolder(Bundles.EQUIPMENT, itemIcon);

/** Where the picture of each kind comes from. The first that fits counts. */
const PICTURES: readonly (readonly [is: (kind: number) => boolean, picture: Picture])[] = [
  [
    StdItemType.isDefend,
    (item) => inFolder(Bundles.EQUIPMENT, CFG_DefendNameCfg.getDefendIcon(item.itemType, item.getQuality())),
  ],
  [
    StdItemType.isGod,
    ({ itemType, suitId }) => inFolder(Bundles.EQUIPMENT, CFG_RelicNameCfg.getRelicIcon(itemType, suitId)),
  ],
  [StdItemType.isWeapon, own],
  [StdItemType.isSoulCard, own],
  [StdItemType.isElementEquip, own],
  [StdItemType.isArtifact, (_, { icon }) => artifactPicture(icon)],
  [
    StdItemType.isBaoshi,
    ({ baoshiData: gem, itemIcon }, { attsType }) => {
      const style = gem && CFG_DiamondStyle.getByKeys(gem.quality, gem.styleId);
      return Bundles.BAOSHI_ICON + (style ? `${attsType}_${style.style_id}` : itemIcon);
    },
  ],
];

/** Path of the picture of this one item; empty if it has none. */
export function itemPicture(item: VoItemData): string {
  const row = CFG_Item.getOrNull(item.itemConfigId);
  if (!row) return inFolder(Bundles.SKILL_ICON, CFG_SkillLevel.getOrNull(item.skillId)?.icon ?? null);
  const special = PICTURES.find(([is]) => is(row.type));
  return special ? special[1](item, row) : inFolder(Bundles.ITEM, item.itemIcon);
}

/** The same picture for a stage. Things without a large one show their own. */
export const largePicture = (item: VoItemData): string =>
  StdItemType.isElementEquip(item.itemType) || StdItemType.isSoulCard(item.itemType)
    ? itemPicture(item)
    : itemPicture(item).replace(Bundles.EQUIPMENT, Bundles.LARGE);

/** Runes that aren't in the bag show their grade. Those of rewards have none yet, and come as the plainest. */
export function runePicture({ itemConfigId, itemQuality }: VoItemData): string {
  const type = CFG_FuWenCfg.getFuWenCfg(itemConfigId)?.type ?? 1;
  const icon = CFG_FuWenIconCfg.getFuWenIconCfg(type, itemQuality || 1);
  return inFolder(Bundles.ITEM, icon);
}
