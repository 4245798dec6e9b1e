import { gameProto } from '#proto';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { valueAt } from '../../../src/game/modules/boxBag/model/loot';
import { equipment } from '../../tables/items/equipment';
import { relics } from '../../tables/items/relics';
import { weapons } from '../../tables/items/weapons';
import { rowsOf } from '../../tables/table';
import { type Actor, keep } from '../accounts/Accounts';
import type { Item } from './bags';
import { giving, growing } from './growth';
import { rowsOfKind } from './records';
import type { Source } from './strength';
import { wornOf } from './worn';

// What is done to the things that a hero wears, and to the slots in which he wears them.

const { ADT_FuWenInlayData } = gameProto.enum_def.ActorDataType;
const { DEFEND_BAG_TYPES, GOD_BAG_TYPES, SOUL_CARD_BAG_TYPES } = StdItemType;

const strengthenedOf = keep('strengthened', () => ({ levels: new Map<number, number>() }));
/** Whatever lies in a slot is so much stronger. */
export const slotLevels = (actor: Actor): Map<number, number> => strengthenedOf(actor).levels;

const levelsOf =
  (slots: readonly number[]) =>
  (actor: Actor): number[] =>
    slots.map((slot) => slotLevels(actor).get(slot) ?? 0);
/** A number of each piece in some slots. */
const piecesOf =
  (slots: readonly number[], numberOf: (piece: Item) => number | undefined) =>
  (actor: Actor): number[] =>
    slots.flatMap((slot) => {
      const piece = wornOf(actor).pieces.get(slot);
      return piece ? [numberOf(piece) ?? 0] : [];
    });

const RUNES = new Map(rowsOf(relics, 'CFG_FuWen').map((row) => [row.id, row]));
const runeAttrs = (actor: Actor): AttrList =>
  rowsOfKind(actor, ADT_FuWenInlayData).flatMap(({ lv: id, val: level }) =>
    id ? evaluateAttrs(RUNES.get(id)!.attrs, { method: 'runes', level }) : [],
  );

/** The lines of what makes him stronger, by the names that the journey gives them. */
export const gear: readonly Source[] = [
  growing('weaponStrength', levelsOf([0])),
  growing('armourStrength', levelsOf(DEFEND_BAG_TYPES)),
  growing(
    'weaponRefine',
    piecesOf([0], ({ quality }) => quality),
  ),
  growing(
    'weaponStar',
    piecesOf([0], ({ strong }) => strong),
  ),
  growing(
    'relicBless',
    piecesOf(GOD_BAG_TYPES, ({ refined_exp }) => refined_exp),
  ),
  growing('soulSlot', levelsOf(SOUL_CARD_BAG_TYPES)),
  // The rolled attributes of worn cards count with the cards.
  growing('soulStar', () => []),
  giving('rune', runeAttrs),
];

const REFINED = new Map(rowsOf(equipment, 'CFG_EquipWeaponRefined').map((row) => [row.id, row.attr]));
const STARS = rowsOf(equipment, 'CFG_EquipWeaponStarAttr');
const WEAPONS = new Map(weapons.map((row) => [row.id, row]));
function attributesOfStars({ id, strong }: Item): AttrList {
  const weapon = WEAPONS.get(id);
  const row = weapon && strong ? STARS.find((one) => one.id === weapon.attsType && one.star === strong) : null;
  return (row?.attr ?? []).map((one) => ({ type: one.type, value: valueAt(one, weapon!.showColor) }));
}

/** What runes, and the refinement and the stars of his weapon give besides. */
export function attributesOfGear(actor: Actor): AttrList {
  const weapon = wornOf(actor).pieces.get(0);
  return [
    ...runeAttrs(actor),
    ...(REFINED.get(weapon?.quality ?? 0) ?? []),
    ...(weapon ? attributesOfStars(weapon) : []),
  ];
}
