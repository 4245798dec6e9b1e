import type { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { AttrEntry } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { pick } from '../luck';
import { anyShape } from './gems';

/** What sets a piece of equipment apart from others of its row. */
export interface Rolls {
  /** Star of a weapon or a soul card, suit of armour and relics, stage of an element's gear, shape of a gem. */
  strong?: number;
  /** Grade, or how far a weapon is refined. */
  quality?: number;
  attr?: readonly Rolled[];
  bullets?: number;
  /** Experience of a weapon, blessing of a relic, cell of a gem on the board. */
  refined_exp?: number;
}
interface Rolled {
  readonly type: number;
  readonly value: number;
  readonly show_type: number;
}

export const ITEMS = new Map(rowsOf(tables, 'CFG_Item_Int').map((row) => [row.id, row]));
export const kindOf = (id: number): gameProto.enum_def.ItemType => ITEMS.get(id)?.type ?? 0;

const GRADES = rowsOf(tables, 'CFG_EquipQualityAttr');
const SUITS = new Map(rowsOf(tables, 'CFG_EquipRandomSuit').map(({ id, suits }) => [id, suits]));
/** The group in which the tips show rolled attributes. */
const GROUP = 1;
/** What can be rolled at each grade. The ids of the rows are made of group, grade and attribute. */
const RANGES = groupBy(
  rowsOf(tables, 'CFG_EquipRandomAttr').filter(({ id }) => Math.floor(id / 1e6) === GROUP),
  ({ id }) => Math.floor(id / 1000) % 1000,
);

/** Plain pieces have no rolled attribute, then each colour has one more, up to three. */
const MOST_ROLLS = 3;
/** From this colour on every second piece belongs to a suit. */
const FIRST_SUIT_COLOUR = 3;

/** The attribute is the last part of the id. */
interface Range {
  readonly id: number;
  readonly min: number;
  readonly max: number;
}

/** So many attributes, each within its range. What the piece has already is rolled anew, but never gets worse. */
export function rollWithin(ranges: readonly Range[], count: number, before: readonly Rolled[] = []): Rolled[] {
  const left = [...ranges];
  const valueFor = ({ min, max }: Range): number => Math.round(min + Math.random() * (max - min));
  const grown = before.map((attr) => {
    const range = left.find(({ id }) => id % 1000 === attr.type);
    if (!range) return attr;
    left.splice(left.indexOf(range), 1);
    return { ...attr, value: Math.max(attr.value, valueFor(range)) };
  });
  const added = Array.from({ length: Math.min(count - grown.length, left.length) }, () => {
    const [range] = left.splice(Math.floor(Math.random() * left.length), 1);
    return { type: range!.id % 1000, value: valueFor(range!), show_type: GROUP };
  });
  return [...grown, ...added];
}

/** A new piece, as luck will have it. What is given stays. Of things that aren't worn nothing is rolled. */
export function rolled({
  id,
  quality = 0,
  strong = 0,
}: {
  readonly id: number;
  quality?: number;
  strong?: number;
}): Rolls {
  const { type: kind, showColor, staitcAttrs = [] } = ITEMS.get(id)!;
  if (StdItemType.isWeapon(kind)) {
    const magazine = staitcAttrs.find(({ type }: AttrEntry) => type === Attr.aReloadNums);
    return { quality, strong, bullets: magazine?.value ?? 0 };
  }
  if (StdItemType.isElementEquip(kind)) return { quality, strong: strong || 1 };
  if (StdItemType.isBaoshi(kind)) return { quality: quality || 1, strong: strong || anyShape(quality || 1) };
  if (StdItemType.isChessboard(kind)) return { quality: quality || 1, strong };
  if (!StdItemType.isDefend(kind) && !StdItemType.isGod(kind)) return { quality, strong };
  const grade = GRADES.find((row) => row.id === quality) ?? GRADES.find(({ color }) => color === showColor)!;
  const isOfSuit = grade.color >= FIRST_SUIT_COLOUR && Math.random() < 0.5;
  return {
    quality: grade.id,
    strong: strong || (isOfSuit ? pick(SUITS.get(kind) ?? [0]) : 0),
    attr: rollWithin(RANGES.get(grade.id) ?? [], Math.min(MOST_ROLLS, grade.color - 1)),
  };
}
