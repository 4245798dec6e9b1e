/*
 * Ties the god gear to the red dots and to the clean-up when a player leaves. Each part in the
 * table has a dot, which asks the manager whether the part can be awakened or raised when its
 * record or the items change.
 */
import { gameProto } from '#proto';
import { CFG_SoulGodEquipItems } from '../../../config/autoCFG/ConfigInterface';
import { data, dot, group, ids } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { GodGearMgr } from './model/GodGearMgr';

const { ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;

/** God gear. */
export const godGear = {
  // biome-ignore format: a table
  dots: () => [
    group('GOD_GEAR_RED'),
    dot('GOD_GEAR_ITEM_RED', 'GOD_GEAR_RED', (id) => GodGearMgr.instance.isCanActiveOrUpStar(id),
      [data(ADT_SoulGodEquip), 'ITEM_CHANGE'], ids(CFG_SoulGodEquipItems)),
  ],
  // Behind a gate the player reads on.
  forgets: { 'GodGearMgr.clear': (isGate) => isGate || GodGearMgr.instance.clear() },
} satisfies Feature;
