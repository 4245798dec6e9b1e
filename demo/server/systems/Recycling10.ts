import { gameProto } from '#proto';
import { canRecycle, countRecycled, payWorth } from '../hero/recycling';
import { bagOf, findItem } from './Bag10';
import { system } from './system';

const { enBag_Depot } = gameProto.enum_def.BagType;

/** Turning things into what they are worth. */
export const recycling10 = system(
  10,
  {
    c_rec_bag_item_3(player, { items }) {
      const chosen = new Map(
        items.flatMap(({ bag_type, series }) => {
          const item = bag_type === enBag_Depot ? undefined : findItem(player.actor, bag_type, series);
          return item && canRecycle(item) ? [[item, bag_type] as const] : [];
        }),
      );
      if (!chosen.size) return;
      for (const [item, type] of chosen) {
        const bag = bagOf(player.actor, type);
        bag.splice(bag.indexOf(item), 1);
      }
      const gone = [...chosen].map(([{ series }, bag_type]) => ({ bag_type, series }));
      player.send(gameProto.s_rec_bag_item_7, { items: gone });
      payWorth(player.actor, [...chosen.keys()]);
    },
  },
  { enter: ({ actor }) => countRecycled(actor, []) },
);
