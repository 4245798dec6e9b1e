/*
 * Raises the levels of gear slots, the stars of weapons and their refinement, in three systems
 * that share the number 9. Slot levels are kept by slot, apart from the piece worn there, while
 * stars, experience and quality are written on the weapon itself. Materials pass through `offered`
 * before any is taken. Both weapon systems end in `refine` when the quality has to be worked out
 * again, since it depends on stars as well as experience.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { IRON_PILE } from '../../tables/items/things';
import { rowsOf, rulesIn } from '../../tables/table';
import { tables } from '../../tables/tables';
import { item } from '../../tables/words';
import { bagOf, type Item, isSame, type Series } from '../hero/bags';
import { strengthen } from '../hero/body';
import { count, reach } from '../hero/deeds';
import { slotLevels } from '../hero/gear';
import { ironIn } from '../hero/invested';
import type { Player } from '../hero/Player';
import { ITEMS, rollWithin } from '../hero/pieces';
import { bagTypeOf, findItem, setCount } from '../hero/piles';
import { wornOf } from '../hero/worn';
import { wake } from './SkillGrowth5';
import { system } from './system';

// What is done to weapons, and to the slots of weapon, armour and jewellery.

const { enBag_Weapon, enBag_Other } = gameProto.enum_def.BagType;
const { achieve_StrongEquip, achieve_StrongWeapon, achieve_WeaponRefined } = gameProto.enum_def.AchieveEventID;
const { Refined, RefinedExp } = gameProto.s_equip_attr_update_4.Type;
const [WEAPON, ARMOUR] = [1, 2];

/**
 * The key is kind and level: "2 5" is the step to level 5 for a slot that isn't a weapon's.
 */
const STEPS = new Map(rowsOf(tables, 'CFG_EquipStrongAttr').map((row) => [`${row.id} ${row.level}`, row]));
const STONES = rowsOf(tables, 'CFG_EquipStrongConsume');
const STARS = new Map(rowsOf(tables, 'CFG_EquipWeaponStar').map((row) => [row.id, row]));
const ROLLS = rowsOf(tables, 'CFG_EquipWeaponStarRandom');
const REFINEMENTS = rowsOf(tables, 'CFG_EquipWeaponRefined');
/**
 * Both lists go by colour counted from 1, so colour 4 is read at index 3.
 */
const { weapon_material: irons, weapon_eat_exp: meals } = rulesIn(tables, 'CFG_EquipBase');

const WORN: Series = { time: 0, series: 0, server: 0 };

/** A weapon from his bag, or the one in his hand. */
const weaponOf = ({ actor }: Player, series: Series | null): Item | undefined => {
  // Slot 0 is taken to be filled. The bag is searched only for a series that isn't the held
  // weapon's, and that search may find nothing.
  const held = wornOf(actor).pieces.get(0)!;
  return !series || isSame(series, WORN) || isSame(series, held.series) ? held : findItem(actor, enBag_Weapon, series);
};

/** What he gives away for something, each once. Undefined if any of it isn't his or doesn't fit. */
export function offered(
  find: (series: Series) => Item | undefined,
  materials: readonly Series[],
  isFit: (material: Item) => boolean,
): readonly Item[] | undefined {
  const found = materials.map(find);
  const fit = found.filter((one) => one !== undefined && isFit(one)) as Item[];
  // Compares different fitting items with the number asked for: A, A, B gives 2 against 3, and A
  // with something unknown gives 1 against 2, so both are refused. An empty list is refused too.
  return fit.length && new Set(fit).size === materials.length ? fit : undefined;
}

/** The level that its experience and its stars allow. */
const refinementOf = ({ refined_exp = 0, strong = 0 }: Item): number =>
  REFINEMENTS.findLast(({ exp, star_limit }) => exp <= refined_exp && star_limit <= strong)?.id ?? 0;

/**
 * An `experience` of 0 is allowed and just works out the quality and sends both values. Experience
 * beyond what the stars allow isn't lost: enough for level 5 with stars for level 3 gives 3 until
 * more stars come.
 */
export function refine(player: Player, weapon: Item, experience: number): void {
  weapon.refined_exp = (weapon.refined_exp ?? 0) + experience;
  // Takes the last row that fits, so the table has to be in rising order.
  weapon.quality = refinementOf(weapon);
  const { series } = weapon;
  player.send(gameProto.s_equip_attr_update_4, { type: RefinedExp, series, value: weapon.refined_exp });
  player.send(gameProto.s_equip_attr_update_4, { type: Refined, series, value: weapon.quality });
}

/** Levels of the slots: see `slotLevels`. */
export const forge9 = system(
  9,
  FuncId.DefenceStrength,
  {
    c_equip_grid_strength_4(player, { pos }) {
      const { actor } = player;
      const levels = slotLevels(actor);
      const level = levels.get(pos) ?? 0;
      const isWeapon = StdItemType.isWeapon(pos);
      const next = STEPS.get(`${isWeapon ? WEAPON : ARMOUR} ${level + 1}`);
      // The first row with `vvv` more than one above the level is used: a `vvv` of 11 serves
      // levels 0 to 9. The stone is then picked by slot.
      const stone = STONES.find(({ vvv }) => level < vvv - 1)?.item_id[pos];
      // Tested before paying: an empty slot or one at its last level costs nothing.
      if (!next || !stone || !wornOf(actor).pieces.has(pos)) return;
      const { count: stones, consume: money } = next;
      // The id 0 is only a default, which an id in `money` replaces.
      if (!player.pay([item(stone, stones), { id: 0, ...money }])) return;
      levels.set(pos, level + 1);
      player.send(gameProto.s_equip_grid_data_5, { grids: [{ pos, strong: level + 1 }] });
      strengthen(actor);
      reach(actor, isWeapon ? achieve_StrongWeapon : achieve_StrongEquip, level + 1);
    },
  },
  {
    enter(player) {
      const grids = [...slotLevels(player.actor)].map(([pos, strong]) => ({ pos, strong }));
      if (grids.length) player.send(gameProto.s_equip_grid_data_5, { grids });
    },
  },
);

export const weaponStars9 = system(9, FuncId.WeaponStar, {
  c_weapon_star_up_3(player, { series, materials }) {
    const weapon = weaponOf(player, series);
    // At the highest star there is no next row, and the request ends here.
    const next = weapon && STARS.get((weapon.strong ?? 0) + 1);
    if (!next || materials.length !== next.material_cnt) return;
    const iron = irons[ITEMS.get(weapon.id)!.showColor - 1];
    const find = (wanted: Series) =>
      findItem(player.actor, enBag_Weapon, wanted) ?? findItem(player.actor, enBag_Other, wanted);
    // A twin is another weapon of the same id without stars.
    const isTwin = (one: Item): boolean => one !== weapon && one.id === weapon.id && !one.strong;
    const eaten = offered(find, materials, (one) => one.id === iron || isTwin(one));
    if (!eaten) return;
    // A pile of iron counts once, however small: the smallest ones go.
    const piles = bagOf(player.actor, enBag_Other).filter(({ id }) => id === iron);
    piles.sort((a, b) => a.count - b.count);
    // Offered piles of 50 and 80 are swapped for 10 and 50 if he also has one of 10. Twins go as
    // they were offered.
    const gone = eaten.map((one) => (one.id === iron ? piles.shift()! : one));
    // Iron counts with its real amount and a twin as a full `IRON_PILE`, on top of what is already
    // in the weapon. Summed before the piles are emptied below.
    weapon.iron = gone.reduce((sum, { id, count }) => sum + (id === iron ? count : IRON_PILE), ironIn(weapon));
    for (const one of gone) setCount(player.actor, bagTypeOf(one.id), one, 0);
    // Experience in the twins passes to the weapon.
    const inherited = eaten.reduce((sum, one) => sum + (one.id === iron ? 0 : (one.refined_exp ?? 0)), 0);
    weapon.strong = next.id;
    // The thousands of the id are the star: 3002 belongs to star 3.
    const ranges = ROLLS.filter(({ id }) => Math.floor(id / 1000) === next.id);
    weapon.attr = rollWithin(ranges, next.attr_cnt, weapon.attr);
    const { strong: star, attr } = weapon;
    player.send(gameProto.s_weapon_star_up_ret_6, { series: weapon.series, star, attr });
    // The new star is already set, so the quality can rise without any new experience.
    if (inherited || refinementOf(weapon) !== (weapon.quality ?? 0)) refine(player, weapon, inherited);
    strengthen(player.actor);
    wake(player);
  },
});

export const refining9 = system(9, FuncId.WeaponRefine, {
  c_weapon_refined_5(player, { series, materials }) {
    const weapon = weaponOf(player, series);
    if (!weapon) return;
    // Full means that no higher level is open to its stars; then no material is taken.
    const isFull = !REFINEMENTS.some(
      ({ id, star_limit }) => id > (weapon.quality ?? 0) && star_limit <= (weapon.strong ?? 0),
    );
    const find = (wanted: Series) => findItem(player.actor, enBag_Weapon, wanted);
    // Weapons with stars can't be used up, nor can the weapon itself.
    const eaten = isFull ? undefined : offered(find, materials, (one) => one !== weapon && !one.strong);
    // He waits for an answer in any case.
    if (!eaten) return refine(player, weapon, 0);
    for (const one of eaten) setCount(player.actor, enBag_Weapon, one, 0);
    // Each weapon brings the amount for its colour and its own experience: two worth 100, one of
    // them holding 250, add 450.
    refine(
      player,
      weapon,
      eaten.reduce((sum, one) => sum + meals[ITEMS.get(one.id)!.showColor - 1]! + (one.refined_exp ?? 0), 0),
    );
    strengthen(player.actor);
    // Counts once for each request that used something up, however many weapons went in.
    count(player.actor, achieve_WeaponRefined);
  },
});
