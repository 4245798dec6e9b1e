import { CFG_AbyssTriggerBase, CFG_Monster_Int, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { RewardList } from '../../../../config/struct/cells';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { AbyssTriggerFubenType as Kind, type TriggerFubenData } from './sideDungeons';

// What side dungeons bring, and how well one has done.

/** Wave by wave. */
export function wavesOf(kind: number): readonly RewardList[] {
  const base = CFG_AbyssTriggerBase.getOrign();
  if (kind === Kind.HORSE) return base?.ride_awards_list ?? [];
  return (kind === Kind.FUWEN ? base?.rune_awards_list : base?.pet_awards_list) ?? [];
}

/** All that the first waves bring, each thing once. */
export function awardsOfWaves(kind: number, passed: number): VoItemData[] {
  const sums = new Map<number, RewardList[number]>();
  for (const one of wavesOf(kind).slice(0, Math.max(0, passed)).flat())
    sums.set(one.id, {
      ...one,
      type: sums.get(one.id)?.type ?? one.type,
      count: one.count + (sums.get(one.id)?.count ?? 0),
    });
  return [...sums.values()]
    .sort((a, b) => a.id - b.id)
    .flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);
}

const ATLAS = `${Bundles.ABYSS}boxBag`;
const BEST_RATING = 6;
const FIRST_RATING = 4;
/** For one wave or more. Whoever passes more than six did as well as one can. */
export const ratingPicture = (passed: number): string =>
  `${ATLAS}/icon_tzfb_pj_${String(FIRST_RATING + Math.min(BEST_RATING, passed)).padStart(3, '0')}`;
export const ratePicture = (rate: number): string => `${ATLAS}/txt_tzfb_bl_${StringUtils.getIdStr(rate)}`;
/** As large as the dice that said it. */
export const largeRate = (rate: number): string => `${Bundles.ABYSS}rate_${StringUtils.getIdStr(rate)}`;
export const suitPicture = (suit: number): string => (suit ? `icon_suit_${suit}` : 'icon_common_suiji_001');

/** Without a floor it's the first. */
export const floorName = (floor: number): string => CFG_WonderlandLevel.getOrNull(floor || 1)?.id_name ?? '';

/** The card of one that has opened: its background, and who or what waits there. */
export function challengeFace({ id, monster }: TriggerFubenData): { readonly picture: string; readonly icon: string } {
  const picture = `bg_tzfb_rk_00${Math.min(3, id)}`;
  if (id === Kind.TREASURE) return { picture, icon: 'ui/common/common/box-ready' };
  if (id !== Kind.BOSS) {
    const [[first] = []] = wavesOf(id);
    return { picture, icon: `image/item/${CFG_Item.getOrNull(first?.id ?? 0)?.icon ?? ''}` };
  }
  const { icon } = CFG_Monster_Int.getOrNull(monster) ?? {};
  return { picture, icon: icon ? `image/monster/${icon}` : '' };
}
