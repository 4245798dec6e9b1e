import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { AttrList } from '../../../src/config/struct/cells';
import { evaluateAttrs } from '../../../src/config/struct/formulas';
import { equipment } from '../../tables/items/equipment';
import { relics } from '../../tables/items/relics';
import { rowsOf, rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import type { Item } from './bags';
import { slotLevels } from './gear';
import { giving } from './growth';
import { wornOf } from './worn';

// The gear of the elements, which count physical, ice, fire, holy, dark, from 1. Other things count them in other orders.

const PLACES = [
  StdItemType.ELEMENT_EQUIP_BAG_PHY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_ICE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_FIRE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_HOLY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_DARK_TYPES,
] as const;
/** Where pieces of an element are worn. */
export const placesOf = (element: number): readonly number[] => PLACES[element - 1] ?? [];

/** Each power as an attribute and as a number of the hero. */
const POWERS = [
  [Attr.aPhysicalPower, Prop.PhysicalPower],
  [Attr.aForstPower, Prop.ForstPower],
  [Attr.aFlamePower, Prop.FlamePower],
  [Attr.aHolyPower, Prop.HolyPower],
  [Attr.aLightPower, Prop.LightPower],
] as const;
/** How far each power is tempered; the sixth is chaos. */
export const TEMPERED = [
  Prop.ElementTemperLv1,
  Prop.ElementTemperLv2,
  Prop.ElementTemperLv3,
  Prop.ElementTemperLv4,
  Prop.ElementTemperLv5,
  Prop.ElementTemperLv6,
] as const;

const STAGES = new Map(rowsOf(relics, 'CFG_ElementEquip').map((row) => [`${row.id} ${row.stage}`, row]));
const LEVELS = new Map(rowsOf(relics, 'CFG_ElementEquipStrong').map((row) => [`${row.id} ${row.level}`, row]));
const TEMPERING = new Map(rowsOf(relics, 'CFG_EleEquipTemper').map((row) => [row.id, row]));
const SUITS = rowsOf(equipment, 'CFG_Suit');
export const RULES = rulesIn(relics, 'CFG_ElementEquipBase');

export const stageRow = (id: number, stage: number) => STAGES.get(`${id} ${stage}`);
export const levelRow = (element: number, level: number) => LEVELS.get(`${element} ${level}`);
export const temperRow = (power: number) => TEMPERING.get(power);

const ELEMENTS = PLACES.map((_, i) => i + 1);
export const wornPieces = (actor: Actor, element: number): Item[] =>
  placesOf(element).flatMap((slot) => wornOf(actor).pieces.get(slot) ?? []);

const attributesOfPieces = (actor: Actor): AttrList =>
  ELEMENTS.flatMap((element) => wornPieces(actor, element)).flatMap(
    ({ id, strong = 1 }) => stageRow(id, strong)?.attr ?? [],
  );
const attributesOfPlaces = (actor: Actor): AttrList =>
  PLACES.flatMap((slots, i) => slots.flatMap((slot) => levelRow(i + 1, slotLevels(actor).get(slot) ?? 0)?.attr ?? []));
const tempered = (actor: Actor): AttrList =>
  TEMPERED.flatMap((property, i) => {
    const level = actor.properties.get(property) ?? 0;
    return level ? evaluateAttrs(temperRow(i + 1)!.attr, { method: 'tempering', level }) : [];
  });

/** Only one suit works at a time. Each step is as good as the weakest of the best pieces that make it up. */
function chosenSuit(actor: Actor): AttrList {
  const element = actor.properties.get(Prop.ElementEquipUseSuitId) ?? 0;
  if (!element) return [];
  const stages = wornPieces(actor, element)
    .map(({ strong = 1 }) => strong)
    .sort((a, b) => b - a);
  const suit = RULES.ele_suit_ids[element - 1];
  return SUITS.flatMap(({ id, lv, cnt, attr }) => (id === suit && stages[Number(cnt) - 1] === lv ? attr : []));
}

export const attributesOfElements = (actor: Actor): AttrList => [
  ...attributesOfPieces(actor),
  ...attributesOfPlaces(actor),
  ...tempered(actor),
  ...chosenSuit(actor),
];

export const elementGear = giving('elementGear', (actor) => [
  ...attributesOfPieces(actor),
  ...attributesOfPlaces(actor),
]);

/** By them the invasions tell who can stand up to an element. */
export function powersOf(actor: Actor): Readonly<Partial<Record<Prop, number>>> {
  const attributes = [...attributesOfPieces(actor), ...tempered(actor)];
  return Object.fromEntries(
    POWERS.map(([attribute, property]) => [
      property,
      attributes.reduce((sum, { type, value }) => (type === attribute ? sum + value : sum), 0),
    ]),
  );
}
