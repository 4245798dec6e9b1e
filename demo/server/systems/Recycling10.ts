/*
 * Recycles what the player picks from his bags. The choice is first narrowed to things that exist
 * and may be recycled; then they leave the bags, the client is told, and their worth is paid.
 * Refining experience of recycled weapons passes to the weapon he wears.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { takeOut } from '../hero/bags';
import { strengthen } from '../hero/body';
import { findItem } from '../hero/piles';
import { canRecycle, countRecycled, payWorth } from '../hero/recycling';
import { tip } from '../hero/tip';
import { wornOf } from '../hero/worn';
import { refine } from './Forge9';
import { system } from './system';

const { enBag_Depot, enBag_Weapon } = gameProto.enum_def.BagType;

/** Turning things into what they are worth. */
export const recycling10 = system(
  10,
  FuncId.BagRecycle,
  {
    c_rec_bag_item_3(player, { items }) {
      // Keyed by the item itself, so a thing named twice is taken out and paid once. Whatever lies
      // in the depot is left alone.
      const chosen = new Map(
        items.flatMap(({ bag_type, series }) => {
          const item = bag_type === enBag_Depot ? undefined : findItem(player.actor, bag_type, series);
          return item && canRecycle(item) ? [[item, bag_type] as const] : [];
        }),
      );
      if (!chosen.size) return;
      for (const [item, type] of chosen) takeOut(player.actor, type, item);
      const gone = [...chosen].map(([{ series }, bag_type]) => ({ bag_type, series }));
      player.send(gameProto.s_rec_bag_item_7, { items: gone });
      payWorth(player.actor, [...chosen.keys()]);
      // Only weapons hand on their experience: a weapon with 70 and a relic with 3 give 70.
      const experience = [...chosen].reduce(
        (sum, [{ refined_exp = 0 }, type]) => sum + (type === enBag_Weapon ? refined_exp : 0),
        0,
      );
      if (!experience) return;
      refine(player, wornOf(player.actor).pieces.get(0)!, experience);
      strengthen(player.actor);
      tip(player, '精炼经验已传给手中的武器');
    },
  },
  { enter: ({ actor }) => countRecycled(actor, []) },
);
