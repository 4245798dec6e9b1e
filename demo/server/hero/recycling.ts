/*
 * Turns gear into goods and keeps a daily tally of it. The worth of each pile is worked out from
 * its item row, its grade and what was put into it, then all piles are summed, cut to whole
 * numbers and handed to the hero. The tally is kept per hero and starts again when the day
 * changes. Nothing here takes items out of a bag, so callers must have done that before they pay.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { type Actor, keep } from '../accounts/Accounts';
import { today } from '../clock';
import type { Item } from './bags';
import { count } from './deeds';
import { gain } from './goods';
import { investedIn } from './invested';
import { ITEMS } from './pieces';
import { change } from './presence';
import { hasPrivilege } from './privilege';
import { unwantedIn } from './settings';
import { owns } from './wardrobe';

const { achieve_RecverEquip, achieve_RecverRelic } = gameProto.enum_def.AchieveEventID;
const { PT_EquipRecycleAdd, PT_RecycleItemRateAdd } = gameProto.enum_def.PrivilegeType;
const { enBag_Weapon, enBag_Defence, enBag_Relic } = gameProto.enum_def.BagType;
const { isDefend, isGod, isWeapon } = StdItemType;

const GRADES = rowsOf(tables, 'CFG_EquipRecycle');
const COLOURS = new Map(rowsOf(tables, 'CFG_EquipQualityAttr').map(({ id, color }) => [id, color]));
const GEAR: readonly number[] = [enBag_Weapon, enBag_Defence, enBag_Relic];
const recycledOf = keep('recycled', () => ({ day: 0, pieces: 0 }));

type Goods = Pick<Item, 'id' | 'count' | 'quality' | 'strong' | 'refined_exp' | 'iron'>;

/**
 * An item without `rec`, or with an empty one, can't be recycled. The id itself must be in ITEMS,
 * or this throws.
 */
export const canRecycle = ({ id }: Goods): boolean => !!ITEMS.get(id)!.rec?.length;

/** What a pile is worth to him, with what he has put into it. */
function worthOf(actor: Actor, goods: Goods): readonly RewardEntry[] {
  const { id, count: pieces, quality } = goods;
  const { type: kind, rec = [] } = ITEMS.get(id)!;
  const isWorn = isDefend(kind) || isGod(kind);
  const more = isWorn ? GRADES.find((row) => row.id === kind && row.quality === quality)?.awards : null;
  const [privilege, title] = isGod(kind) ? [PT_RecycleItemRateAdd, 61] : [PT_EquipRecycleAdd, 60];
  // Either one is enough, and having both gives no more.
  const hasBoost = hasPrivilege(actor, privilege) || owns(actor, title);
  const factor = !isWorn || !hasBoost ? 1 : isGod(kind) ? 2 : 1.5;
  // Counts may be fractions here: 1 piece with a reward of 1 and a factor of 1.5 gives 1.5. They
  // have to pass through `sumRewards` before they are paid.
  const worth = [...rec, ...(more ?? [])].map((reward) => ({ ...reward, count: reward.count * pieces * factor }));
  // What was invested is added after the factor, so no boost raises it.
  return [...worth, ...investedIn(goods)];
}

/** One entry of each kind, so that halves add up before they are cut. */
export function sumRewards(rewards: readonly RewardEntry[]): RewardEntry[] {
  const total = new Map<string, RewardEntry>();
  for (const reward of rewards) {
    const key = `${reward.type} ${reward.id}`;
    total.set(key, { ...reward, count: reward.count + (total.get(key)?.count ?? 0) });
  }
  // Cutting comes last: two entries of 1.5 give 3, while cutting each first would give 2.
  return [...total.values()].map((reward) => ({ ...reward, count: Math.floor(reward.count) }));
}

/** Pays for what has left his bags. */
export function payWorth(actor: Actor, items: readonly Goods[]): void {
  gain(actor, sumRewards(items.flatMap((item) => worthOf(actor, item))));
  countRecycled(actor, items);
}

/** Who recycles much is offered help with it: the count begins anew each day. */
export function countRecycled(actor: Actor, items: readonly Goods[]): void {
  // Each entry counts once here, however large its `count` is.
  const kinds = items.map(({ id }) => ITEMS.get(id)!.type);
  const relics = kinds.filter(isGod).length;
  const pieces = kinds.filter((kind) => isDefend(kind) || isWeapon(kind)).length;
  if (pieces) count(actor, achieve_RecverEquip, null, pieces);
  if (relics) count(actor, achieve_RecverRelic, null, relics);
  const recycled = recycledOf(actor);
  // The reset comes before the check for an empty list, so a call without items still clears
  // yesterday's number and tells the hero 0. On the same day such a call changes nothing.
  if (recycled.day !== today()) Object.assign(recycled, { day: today(), pieces: 0 });
  else if (!items.length) return;
  recycled.pieces += pieces + relics;
  change(actor, { [Prop.DailyRecycleEquipCount]: recycled.pieces });
}

/** Whether he wants only the worth of such gear. Weapons have the colour of their row, all other gear that of its grade. */
export function isUnwanted(actor: Actor, item: Goods): boolean {
  const { type: kind, showColor } = ITEMS.get(item.id)!;
  const bag = StdItemType.getBagType(kind);
  // Without a known quality, the colour of the row stands in.
  const colour = isWeapon(kind) ? showColor : (COLOURS.get(item.quality ?? 0) ?? showColor);
  // A colour equal to the hero's setting for that bag is still unwanted.
  return GEAR.includes(bag) && canRecycle(item) && colour <= unwantedIn(actor, bag);
}
