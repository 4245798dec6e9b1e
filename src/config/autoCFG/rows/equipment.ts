import type { AttrList, ConditionList, CostList, DrawPrize, QualityAttr, Ref, RewardList } from '../../struct/cells';

// Rows of equipment, its upgrades and the auction.

/** A recipe. */
export interface MaterialMergeRow {
  /** recipe group, first key */
  id: number;
  /** recipe in the group from 1, second key */
  idx: number;
  /** group caption, taken from the first offered recipe */
  name1: string;
  /** recipe caption */
  name2: string;
  /** product, first entry */
  awards: RewardList;
  /** price of one, at most three, currency last */
  consumes: CostList;
  /** success rate in 1/10000 */
  prop: number;
  /** recipe is offered while met */
  condition: ConditionList;
}

/** The red dot of a recipe group. */
export interface MaterialMergeRedTypeRow {
  /** recipe group */
  id: number;
  /** red dot id of the group, unique */
  redType: string;
}

/** A quality of equipment. */
export interface EquipQualityAttrRow {
  /** quality grade of a defence item or relic, from 1, no gaps */
  id: number;
  /** colour 1 to 10: frame, name, text item_quality_N */
  color: number;
  /** tier within the colour, shown as "N阶"; 0 = none */
  class: number;
  /** suit level the item counts for, its rows must exist in CFG_Suit */
  suit_level: number;
  /** power added when it belongs to a suit; absent = 0 */
  suit_score?: number;
}

/** Name and picture of a piece of defence by colour. */
export interface DefendNameRow {
  /** item kind 1 to 9, first key */
  id: number;
  /** colour 1 to 10, second key */
  quality: number;
  /** name of that kind in that colour */
  name: string;
  /** picture under image/equipment/ */
  icon: string;
}

/** The range of a random attribute. */
export interface EquipRandomAttrRow {
  /** own id for the loader; keys: display group (show_type), quality, attribute kind */
  id: number;
  /** lowest roll */
  min: number;
  /** highest roll, above min */
  max: number;
}

/** Suits that a kind of equipment can carry. */
export interface EquipRandomSuitRow {
  /** item kind 1 to 15; all nine defence and all six relic kinds must be there */
  id: number;
  /** suits that the kind can carry */
  suits: readonly Ref<'CFG_Suit'>[];
}

/** What recycling gives. */
export interface EquipRecycleRow {
  /** item kind 1 to 15, first key */
  id: number;
  /** quality grade, second key */
  quality: number;
  /** what recycling gives on top of the item's own */
  awards: RewardList;
}

/** A preset of the automatic recycling. */
export interface AutoRecycleSetRow {
  /** preset, 1 to N in order */
  id: number;
  /** lowest and highest player level, no gaps between presets */
  lv_range: readonly number[];
  /** recycles items up to this level */
  level: number;
  /** and up to this quality grade; distinct values run on without gaps from 2 */
  quality: number;
}

/** A step of a suit. */
export interface SuitRow {
  /** suit id, first key; artifact suits from 42 without gaps */
  id: number;
  /** suit level from 1, second key */
  lv: number;
  /** step from 1, third key; god gear: id of the god gear skill */
  idx: number;
  /** items worn that switch the step on */
  cnt: number | string;
  /** bonus; 343 and 344 = a skill, a trait */
  attr: AttrList;
  /** name, on level 1 step 1 */
  suit_name: string;
  /** badge in ui/common/common, on level 1 step 1; empty = none */
  suit_icon: string;
}

/** A damage type of weapons. */
export interface WeaponAttrTypeRow {
  /** damage type 1 to 5 */
  id: number;
  /** weapon kinds 1 to 17 of that type, for the bag filter */
  weaponSubType: readonly number[];
}

/** Rules of equipment. */
export interface EquipSettings {
  /** star material, index quality - 1 */
  weapon_material: readonly Ref<'CFG_Item_Int'>[];
  /** refine experience of an eaten weapon, index quality - 1 */
  weapon_eat_exp: readonly number[];
  /** highest weapon quality offered as food by the red dot */
  weapon_quality: number;
  /** weapon stars that awaken skill_ex 1 to 4, rising */
  awake_star_limit: readonly number[];
}

/** A strengthening level. */
export interface EquipStrongAttrRow {
  /** 1 weapon, 2 defence items, first key */
  id: number;
  /** level from 1 without gaps, second key */
  level: number;
  /** total attributes of the slot at that level */
  attr: AttrList;
  /** materials to reach the level */
  count: number;
  /** currency to reach the level */
  consume: { type: number; count: number };
}

/** Materials of a strengthening level. */
export interface EquipStrongConsumeRow {
  /** band number, rising with vvv */
  id: number;
  /** band serves current levels below vvv - 1 */
  vvv: number;
  /** material by item kind 0 to 9 */
  item_id: Readonly<Record<number, number>>;
}

/** A refining level of weapons. */
export interface EquipWeaponRefinedRow {
  /** refine level from 1 without gaps */
  id: number;
  /** experience counted from level 0, rising */
  exp: number;
  /** lowest weapon star that allows the level, never falling */
  star_limit: number;
  /** total attributes at the level */
  attr: AttrList;
}

/** A star of a weapon: its price. */
export interface EquipWeaponStarRow {
  /** star from 1 */
  id: number;
  /** materials to reach the star */
  material_cnt: number;
  /** random attributes at that star, never falling */
  attr_cnt: number;
}

/** What a star gives a weapon. */
export interface EquipWeaponStarAttrRow {
  /** damage type of the weapon 1 to 5, first key */
  id: number;
  /** star from 1 without gaps, second key */
  star: number;
  /** value = v0 + v1 x (quality - 1); both 0 = still locked */
  attr: readonly QualityAttr[];
}

/** The range of an attribute that a star rolls. */
export interface EquipWeaponStarRandomRow {
  /** own id for the loader; keys: star, attribute kind */
  id: number;
  /** lowest roll */
  min: number;
  /** highest roll, above min */
  max: number;
}

/** Name and picture of a relic by suit. */
export interface RelicNameRow {
  /** relic kind 10 to 15, first key; at most six kinds */
  id: number;
  /** suit, second key; suit 0 must exist for every kind; at most 8 a kind */
  suitId: number;
  /** name */
  name: string;
  /** picture under image/equipment/ */
  icon: string;
  /** caption of the kind, on suit 0 */
  nameType: string;
}

/** A blessing level of relics. */
export interface EquipRelicBlessRow {
  /** bless level from 1 without gaps */
  id: number;
  /** total attributes at the level */
  attr: AttrList;
  /** two prices: gold, then the blessing item or currency */
  consume: CostList;
  /** outcomes: 1 level change by value, 2 damage; prob in percent, sum 100 */
  result: readonly { type: number; value: number; prob: number }[];
  /** coupon against losing levels; [] or count 0 = not offered */
  lv_protect: CostList;
  /** coupon against damage; [] or count 0 = not offered */
  item_protect: CostList;
  /** gold for swapping bless levels, first entry */
  exchange: CostList;
}

/** Prizes of the weapon draw. */
export interface WeaponBookRow {
  /** tier = quality that colours its title */
  id: number;
  /** title */
  desc1: string;
  /** chance of the tier without the percent sign */
  desc2: string;
  /** prizes; book = chance in 1/1000 percent, 0 = not shown */
  item: readonly DrawPrize[];
}

/** Rules of the auction. */
export interface AuctionSettings {
  /** own listings at once */
  cnt_limit: number;
  /** lowest quality that may be listed */
  min_quality: number;
  /** or lowest bless level */
  min_blessing: number;
  /** the two currencies, order of all price pairs */
  money_type: readonly Ref<'CFG_PropId'>[];
  /** level choices of the range pickers, rising */
  follow_level: readonly number[];
  /** bless levels of the watch filter */
  relicbless: readonly number[];
  /** note on the records page */
  record_msg: string;
}

/** What players of a level are suggested to watch. */
export interface AuctionFollowRow {
  /** player level, every level */
  id: number;
  /** suggested lowest and highest watched level */
  recommend: readonly number[];
}

/** What a property adds to the price of a relic. */
export interface AuctionPriceRow {
  /** 10000 + item level, 20000 + quality, 30000 + bless level, 40000 + suit */
  id: number;
  /** amount in the first and second currency, added up over the four */
  price: readonly number[];
}
