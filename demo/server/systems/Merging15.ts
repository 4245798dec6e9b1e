/*
 * Turns materials into others by recipe, with a separate chance for each piece. All attempts are
 * paid for together, and the successes are given together.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { meets } from '../hero/meets';
import { system } from './system';

const CERTAIN = 10_000;
const RECIPES = rowsOf(tables, 'CFG_MaterialMerge');

/** Materials become others. */
export const merging15 = system(15, FuncId.Combine, {
  c_material_merge_25(player, { id, idx, cnt }) {
    const recipe = RECIPES.find((row) => row.id === id && row.idx === idx);
    // Payment comes last, so a request that fails an earlier check costs nothing.
    if (
      !recipe ||
      !Number.isInteger(cnt) ||
      !meets(player.actor, recipe.condition) ||
      !player.pay(recipe.consumes, cnt)
    )
      return;
    let made = 0;
    // A chance of 2500 succeeds one time in four, and 10000 cannot fail, since the random number
    // stays below 1.
    for (let i = 0; i < cnt; i++) if (Math.random() * CERTAIN < recipe.prop) made++;
    if (!made) return;
    player.gain(recipe.awards, made);
    player.send(gameProto.s_material_merge_success_23);
  },
});
