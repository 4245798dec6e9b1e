import type {
  AttrFormulaList,
  AttrList,
  ConditionList,
  CostEntry,
  CostFormulaList,
  CostList,
  GridShape,
  Ref,
} from '../../struct/cells';

// Rows of runes, gems, soul cards, element equipment and god gear.

/** A rune. */
export interface FuWenRow {
  /** rune = its item (kind 1010) */
  id: Ref<'CFG_Item_Int'>;
  /** rune type (text fuwenTypeN) */
  type: number;
  /** name */
  name: string;
  /** effect text, {0} = first attribute */
  desc: string;
  /** short label on the icon */
  tag: string;
  /** attributes, "#" = quality */
  attrs: AttrFormulaList;
}

/** The picture of a rune by type and quality. */
export interface FuWenIconRow {
  /** own id for the loader; keys: rune type, quality */
  id: number;
  /** picture under image/item/ */
  icon: string;
}

/** A rune hole of a relic. */
export interface FuWenUnlockRow {
  /** own id for the loader; keys: relic kind 10 to 15, hole 1 to 5 */
  id: number;
  /** must be met before the hole can open */
  unlock_conditions: ConditionList;
  /** price, first entry; [] = opens by itself */
  cost: CostList;
  /** bit (from 1) of a bought hole, unique over the table */
  unlock_status: number;
}

/** Rules of soul cards. */
export interface SoulCardSettings {
  /** highest star, index quality - 1 */
  star_limit: readonly number[];
  /** bond suit of damage types 1 to 5: step 1 for three cards, step 2 for six */
  suitIds: readonly Ref<'CFG_Suit'>[];
}

/** A slot for soul cards. */
export interface SoulCardGridRow {
  /** slot 1 to 6 */
  id: number;
  /** price of the slot, first entry */
  unlock: CostList;
}

/** A level of such a slot. */
export interface SoulCardGridLevelRow {
  /** slot 1 to 6, first key */
  id: number;
  /** level from 1 without gaps, second key */
  level: number;
  /** total attributes at the level */
  attr: AttrList;
  /** price of the level */
  consumes: CostList;
}

/** A star of a soul card. */
export interface SoulCardStarRow {
  /** star from 1 */
  id: number;
  /** cards eaten to reach it */
  consume: number;
  /** two prices: item, then currency */
  consume_item: CostList;
  /** random attributes at the star, never falling */
  attr_cnt: number;
  /** success chance in 1/10000 */
  rate: number;
}

/** The range of an attribute that a star rolls. */
export interface SoulCardStarAttrLibRow {
  /** own id for the loader; keys: star, attribute kind */
  id: number;
  /** lowest roll */
  min: number;
  /** highest roll, above min */
  max: number;
}

/** A stage of a piece of element equipment. */
export interface ElementEquipRow {
  /** element item (kind 22 to 91), first key; 3001 must exist */
  id: Ref<'CFG_Item_Int'>;
  /** stage from 1 without gaps, second key */
  stage: number;
  /** quality colour */
  color: number;
  /** player level to wear it */
  on_lv: number;
  /** attributes with one element power (430 to 434) */
  attr: AttrList;
}

/** Rules of element equipment. */
export interface ElementEquipSettings {
  /** function of elements 1 to 5 (physical, ice, fire, holy, dark) */
  ele_func_ids: readonly Ref<'CFG_Function'>[];
  /** suit of each element */
  ele_suit_ids: readonly Ref<'CFG_Suit'>[];
  /** items worn that open suit tiers 1, 2, ... */
  ele_suit_num: readonly number[];
  /** highest temper level */
  max_temper_lv: number;
  /** most results of one combining; absent = 50 */
  max_combine_count?: number;
  /** what breaking gives, by element */
  break_items: readonly Ref<'CFG_Item_Int'>[];
}

/** A strengthening level of an element. */
export interface ElementEquipStrongRow {
  /** element 1 to 5, first key */
  id: number;
  /** level from 1 without gaps, second key */
  level: number;
  /** total attributes of a slot */
  attr: AttrList;
  /** price of the level */
  consume: CostList;
}

/** The tempering curve of an element power. */
export interface EleEquipTemperRow {
  /** power 1 to 6: physical, frost, flame, holy, dark, chaos */
  id: number;
  /** attributes, "#" = level */
  attr: AttrFormulaList;
  /** price of a level, "lv" = the level to reach */
  consumes: CostFormulaList;
}

/** Which rule breaks the items of a slot. */
export interface ElementEquipBreakIdsRow {
  /** own id for the loader; keys: element 1 to 5, slot 1 to 14 */
  id: number;
  /** break rule, first key of CFG_ElementEquipBreak, above 0 */
  rule_idx: number;
}

/** What breaking an item gives. */
export interface ElementEquipBreakRow {
  /** own id for the loader; keys: break rule, stage */
  id: number;
  /** break items given */
  count: number;
}

/** The shape of a gem. */
export interface DiamondStyleRow {
  /** quality, first key */
  id: number;
  /** shape, second key, also in gem picture names */
  style_id: number;
  /** shape from the top, 1 = filled; no empty outer row or column */
  style: GridShape;
  /** outline: picture number, angle, scale x, scale y */
  frame_obj: readonly number[];
  /** size in tips */
  scale: number;
}

/** What a cell of a gem gives. */
export interface DiamondAttrsRow {
  /** damage type 1 to 5, first key */
  id: number;
  /** quality, second key */
  quality: number;
  /** attributes per filled cell */
  attr: AttrList;
}

/** A gem board. */
export interface ChessBoardAttrsRow {
  /** damage type 1 to 5, first key */
  id: number;
  /** quality, second key */
  quality: number;
  /** attributes; 406 to 410 are board rates and stay out of the tip */
  attr: AttrList;
  /** board effect (rich text) */
  tip_desc: string;
}

/** A gem library. */
export interface DiamondLibRow {
  /** only column read, keys free; no screen uses the table */
  id: number;
}

/** Rules of gems. */
export interface DiamondSettings {
  /** most combinings proposed at once */
  max_combine_count: number;
  /** names of the three draws */
  draw_name: readonly string[];
  /** per draw: price of one, price of ten */
  buy_consume: readonly (readonly [one: CostEntry, ten: CostEntry])[];
}

/** Rules of god gear. */
export interface SoulGodEquipSettings {
  /** highest star of every item */
  star_max: number;
  /** function of the feature, an id that the code does not name */
  func_id: Ref<'CFG_Function'>;
}

/** A piece of god gear. */
export interface SoulGodEquipItemsRow {
  /** 1 to 12 in order */
  id: number;
  /** name */
  name: string;
  /** number in picture names */
  icon_id: number;
  /** suit of the set, the same on all twelve */
  suit_id: Ref<'CFG_Suit'>;
  /** price of activation and of every star; first entry = the item's own material (kind 1019) */
  level_consumes: CostList;
  /** "#" = star */
  star_attr: AttrFormulaList;
}

/** A skill of god gear. */
export interface SoulGodSkillRow {
  /** 1, 2, 3, ... = step of the suit, rising with its cnt */
  id: number;
  /** name */
  name: string;
  /** number in the icon name */
  icon: number;
  /** text before the bonus text; empty = none */
  desc: string;
}
