/*
 * Handles trainings that raise one property of the hero by one level for a price. Both systems
 * find a row by the id asked for, let train check the limit and take the price, and strengthen the
 * hero only if that worked.
 */
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostList } from '../../../src/config/struct/cells';
import { propertyOf, strengthen } from '../hero/body';
import { MOUNT_TRAININGS, TRAININGS } from '../hero/companions';
import { mayUse } from '../hero/functions';
import type { Player } from '../hero/Player';
import { ALWAYS, system } from './system';

/** The first training of mounts also teaches one of so many other things. */
const LUCKY_TRAINING = 1;

/**
 * True only if the level has risen. The limit is checked before the price is taken, so a full
 * training costs nothing.
 */
function train(player: Player, property: Prop, limit: number, price: CostList): boolean {
  const level = propertyOf(player.actor, property);
  if (level >= limit || !player.pay(price)) return false;
  player.hero.change({ [property]: level + 1 });
  return true;
}

export const mountTrainings15 = system(15, FuncId.Mount, {
  c_ride_bless_15(player, { id }) {
    const row = MOUNT_TRAININGS.get(id);
    if (!row || !train(player, row.var_id, row.max_lv, row.consume)) return;
    if (id === LUCKY_TRAINING) {
      // The properties from RideBlessRandProp1 on must have consecutive ids, one for each entry of
      // rand_attr. With 4 entries and a roll of 0.6, floor(2.4) picks the third.
      const lucky: Prop = Prop.RideBlessRandProp1 + Math.floor(Math.random() * row.rand_attr.length);
      player.hero.change({ [lucky]: propertyOf(player.actor, lucky) + 1 });
    }
    strengthen(player.actor);
  },
});

/** Whom the other trainings are for, by their types. */
const TRAINED = [FuncId.Hero, FuncId.Pet, FuncId.Baoshi, FuncId.Artifact];

export const trainings15 = system(15, ALWAYS, {
  c_user_elixir_36(player, { id }) {
    const row = TRAININGS.get(id);
    // The type is an index into TRAINED, so 0 asks for FuncId.Hero. Training pays, hence it stands
    // behind the other checks.
    if (row && mayUse(player, TRAINED[row.type]!) && train(player, row.prop_id, row.max_lv, row.consume))
      strengthen(player.actor);
  },
});
