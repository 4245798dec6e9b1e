import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { tables } from '../../tables/tables';
import { keep } from '../Accounts';
import { today } from '../clock';
import type { Player } from '../Player';
import { system } from '../system';
import { rowsOf } from '../world/rowsOf';
import { bagOf, findItem, type Item } from './Bag10';
import { count } from './deeds';
import { hasPrivilege } from './privilege';

const { enBag_Depot } = gameProto.enum_def.BagType;
const { achieve_RecverEquip, achieve_RecverRelic } = gameProto.enum_def.AchieveEventID;
const { PT_EquipRecycleAdd, PT_RecycleItemRateAdd } = gameProto.enum_def.PrivilegeType;
const { isDefend, isGod, isWeapon } = StdItemType;

const ITEMS = new Map(rowsOf(tables, 'CFG_Item_Int').map((row) => [row.id, row]));
const GRADES = rowsOf(tables, 'CFG_EquipRecycle');
const recycledOf = keep('recycled', () => ({ day: 0, pieces: 0 }));

/** What a pile is worth to this player. */
function worthOf(player: Player, { id, count: pieces, quality }: Item): readonly RewardEntry[] {
  const { type: kind, rec = [] } = ITEMS.get(id)!;
  const isWorn = isDefend(kind) || isGod(kind);
  const more = isWorn ? GRADES.find((row) => row.id === kind && row.quality === quality)?.awards : null;
  const hasBoost = hasPrivilege(player, isGod(kind) ? PT_RecycleItemRateAdd : PT_EquipRecycleAdd);
  const factor = !isWorn || !hasBoost ? 1 : isGod(kind) ? 2 : 1.5;
  return [...rec, ...(more ?? [])].map((reward) => ({ ...reward, count: reward.count * pieces * factor }));
}

/** One entry of each kind, so that halves add up before they are cut. */
function sum(rewards: readonly RewardEntry[]): RewardEntry[] {
  const total = new Map<string, RewardEntry>();
  for (const reward of rewards) {
    const key = `${reward.type} ${reward.id}`;
    total.set(key, { ...reward, count: reward.count + (total.get(key)?.count ?? 0) });
  }
  return [...total.values()].map((reward) => ({ ...reward, count: Math.floor(reward.count) }));
}

/** Turning things into what they are worth. */
export const recycling10 = system(
  10,
  {
    c_rec_bag_item_3(player, { items }) {
      const chosen = new Map(
        items.flatMap(({ bag_type, series }) => {
          const item = bag_type === enBag_Depot ? undefined : findItem(player, bag_type, series);
          return item && ITEMS.get(item.id)!.rec?.length ? [[item, bag_type] as const] : [];
        }),
      );
      if (!chosen.size) return;
      for (const [item, type] of chosen) {
        const bag = bagOf(player, type);
        bag.splice(bag.indexOf(item), 1);
      }
      const gone = [...chosen].map(([{ series }, bag_type]) => ({ bag_type, series }));
      player.send(gameProto.s_rec_bag_item_7, { items: gone });
      player.gain(sum([...chosen.keys()].flatMap((item) => worthOf(player, item))));
      note(player, [...chosen.keys()]);
    },
  },
  { enter: (player) => note(player, []) },
);

/** Who recycles much is offered help with it: the count begins anew each day. */
function note(player: Player, items: readonly Item[]): void {
  const kinds = items.map(({ id }) => ITEMS.get(id)!.type);
  const relics = kinds.filter(isGod).length;
  const pieces = kinds.filter((kind) => isDefend(kind) || isWeapon(kind)).length;
  if (pieces) count(player, achieve_RecverEquip, null, pieces);
  if (relics) count(player, achieve_RecverRelic, null, relics);
  const recycled = recycledOf(player.actor);
  if (recycled.day !== today()) Object.assign(recycled, { day: today(), pieces: 0 });
  else if (!items.length) return;
  recycled.pieces += pieces + relics;
  player.hero.change({ [Prop.DailyRecycleEquipCount]: recycled.pieces });
}
