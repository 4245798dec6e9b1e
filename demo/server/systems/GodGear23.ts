/*
 * Raises a part of the god gear by one star for its price.
 */
import { gameProto } from '#proto';
import { GOD_GEAR } from '../../tables/core/functions';
import { stepsOf } from '../../tables/journey';
import { strengthen } from '../hero/body';
import { high, GOD_GEAR as PARTS, pack } from '../hero/companions';
import { rowOf, setRow } from '../hero/records';
import { system } from './system';

const { ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;
const MOST = stepsOf('godGear');

/** God gear: the first star wakes a part. */
export const godGear23 = system(23, GOD_GEAR, {
  c_soul_god_equip_star_up_1(player, { id }) {
    const part = PARTS.get(id);
    // A part without a record has 0 stars, and the first payment makes it 1. `val` is packed, so
    // it is read with `high` and written with `pack`.
    const star = high(rowOf(player.actor, ADT_SoulGodEquip, id)?.val ?? 0);
    // Paying comes last, so an unknown or finished part costs nothing.
    if (!part || star >= MOST || !player.pay(part.level_consumes)) return;
    setRow(player.actor, ADT_SoulGodEquip, id, 0, { val: pack(star + 1) });
    strengthen(player.actor);
  },
});
