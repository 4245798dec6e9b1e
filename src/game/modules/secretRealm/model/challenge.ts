import { CFG_AbyssTriggerBase, CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { AbyssTriggerFubenType as Kind, type TriggerFubenData } from '../../boxBag/model/sideDungeons';

/** What materials a kind brings. */
function materialOf(id: number): string {
  const {
    ride_awards_list: mounts,
    rune_awards_list: runes,
    pet_awards_list: pets,
  } = CFG_AbyssTriggerBase.getConstants();
  const [[first] = []] = id === Kind.HORSE ? mounts : id === Kind.FUWEN ? runes : pets;
  return `image/item/${CFG_Item.getOrNull(first?.id ?? 0)?.icon ?? ''}`;
}

/** The card of a side dungeon that has opened: its background, and who or what waits there. */
export function challengeFace({ id, monster }: TriggerFubenData): { readonly picture: string; readonly icon: string } {
  const picture = `bg_tzfb_rk_00${Math.min(3, id)}`;
  if (id === Kind.TREASURE) return { picture, icon: 'ui/common/common/box-ready' };
  if (id !== Kind.BOSS) return { picture, icon: materialOf(id) };
  const { icon } = CFG_Monster_Int.getOrNull(monster) ?? {};
  return { picture, icon: icon ? `image/monster/${icon}` : '' };
}
