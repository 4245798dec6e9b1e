import type {
  AttrFormulaList,
  AttrList,
  ConditionList,
  CostFormulaList,
  CostList,
  DrawPrize,
  Formula,
  Ref,
  RewardList,
} from '../../struct/cells';

// Rows of artifacts, dress-ups, collections, talents and emblems.

/** An artifact. */
export interface ArtifactItemsRow {
  /** artifact 1 to 102 */
  id: number;
  /** name */
  name: string;
  /** item that stands for it (kind 1017), its icon is the artifact id */
  itemId: Ref<'CFG_Item_Int'>;
  /** fragment counter 40301 to 40402 */
  piece: Ref<'CFG_PropId'>;
  /** quality from 1 */
  quality: number;
  /** 1 = hidden from the collection */
  isShow: number;
  /** suit from 42, exactly three members each; 0 = none */
  suit_id: Ref<'CFG_Suit'>;
  /** stars needed per stage, on the first member */
  suit_star: readonly number[];
  /** price of the next level, "lv" = present level, rounded to round */
  level_consumes: CostFormulaList;
  /** "#" = level */
  level_attr: AttrFormulaList;
  /** "#" = star, 0 at star 0 */
  star_attr: AttrFormulaList;
  /** attributes in a battle slot, "#" = star */
  fight_attr: AttrFormulaList;
  /** special effect, first entry, "#" = level */
  task_attr1: AttrFormulaList;
  /** counts that make one effect, above 0 */
  task_cnt: number;
  /** most effects, "lv" = level; absent = no special effect */
  task_max?: Formula;
  /** name of the special effect */
  msg: string;
}

/** Rules of artifacts. */
export interface ArtifactSettings {
  /** highest level, 100 fits the preview */
  level_max: number;
  /** highest star, 50 fits the star table */
  star_max: number;
  /** universal fragment, index quality - 1 */
  niubi_id: readonly Ref<'CFG_Item_Int'>[];
  /** opens battle slots 0 to 2 */
  grid_unlock: readonly ConditionList[];
  /** function behind the lock text of slot 1; -1 = none */
  grid2_jump: Ref<'CFG_Function'>;
  /** lock text of slot 1 */
  grid2_msg: string;
  /** the same for slot 2 */
  grid3_jump: Ref<'CFG_Function'>;
  /** lock text of slot 2 */
  grid3_msg: string;
}

/** The price of a star of an artifact. */
export interface ArtifactStarRow {
  /** star 1 to 50, all of them */
  id: number;
  /** fragments to reach it; 1 = activation */
  consumes: number;
}

/** Prizes of the artifact draw. */
export interface ArtifactBookRow {
  /** tier = quality that colours its title */
  id: number;
  /** title */
  desc1: string;
  /** chance of the tier without the percent sign */
  desc2: string;
  /** prizes; book = chance in 1/1000 percent, 0 = not shown */
  item: readonly DrawPrize[];
}

/** Prizes of the collection draw. */
export interface CollectionBookRow {
  /** tier = quality that colours its title */
  id: number;
  /** title */
  desc1: string;
  /** chance of the tier without the percent sign */
  desc2: string;
  /** prizes; book = chance in 1/1000 percent, 0 = not shown */
  item: readonly DrawPrize[];
}

/** A dress-up. */
export interface DressUpRow {
  /** dress-up id below 10000; a hero's lowest skin has the hero's id; 55 to 57 earn currency */
  id: number;
  /** 1 hero skin, 2 weapon skin, 3 follower, 4 title */
  type: number;
  /** hero id, or the weapon's item id; 0 for followers and titles */
  owner: number;
  /** item id = picture under image/item/ */
  icon: number | string;
  /** name */
  name: string;
  /** quality */
  quality: number;
  /** hero or weapon model, follower or title number */
  model: number;
  /** titles: 1 moving, 2 still picture */
  show_tag: number;
  /** icon number of its skill; 0 = no skill */
  skill_icon: number;
  /** name of the skill */
  skill_name: string;
  /** text of the skill (rich text) */
  desc: string;
}

/** A star of a dress-up. */
export interface DressUpStarRow {
  /** dress-up */
  id: Ref<'CFG_DressUp'>;
  /** star from 1 (activation) without gaps */
  lv: number;
  /** price of the star, first entry */
  consume: CostList;
  /** total attributes, same kinds in the same order at every star */
  attr: AttrList;
}

/** A collectible. */
export interface CollectionItemsRow {
  /** collectible */
  id: number;
  /** item that stands for it */
  itemId: Ref<'CFG_Item_Int'>;
  /** tab 0 to 4 */
  type: number;
  /** level curve */
  lv_lib: Ref<'CFG_CollectionLvLib'>;
  /** fragment counter 40201 to 40240 */
  piece: Ref<'CFG_PropId'>;
  /** effect (rich text) */
  desc: string;
  /** selling price before activation, abyss money */
  price: number;
  /** looping light behind; empty = none */
  effect1: string;
  /** looping light in front; empty = none */
  effect2: string;
}

/** A level curve of collectibles. */
export interface CollectionLvLibRow {
  /** level curve */
  id: number;
  /** two prices, "lv" = the level to reach, rounded to round */
  consume: CostFormulaList;
  /** "#" = level, 0 at level 0 */
  attr: AttrFormulaList;
}

/** A star of a collectible. */
export interface CollectionStarRow {
  /** collectible */
  id: Ref<'CFG_CollectionItems'>;
  /** star from 1 (activation) without gaps; 1, 6, 11, ... are milestones */
  lv: number;
  /** price of the star, first entry its fragments */
  consume: CostList;
  /** total attributes at the star */
  attr: AttrList;
  /** milestone text */
  desc1: string;
  /** selling price at the star, abyss money */
  price: number;
}

/** Rules of collections. */
export interface CollectionSettings {
  /** levels per star */
  star_lv_limit: number;
  /** highest level */
  lv_max: number;
  /** highest star, rows up to it must exist */
  star_lv_max: number;
  /** fragments that an owned copy turns into */
  break_cnt: number;
}

/** A step of the talents. */
export interface TalentLevelRow {
  /** learning order 1, 2, 3, ...: big node, all levels of slot 1, of slot 2, ..., next big node */
  id: number;
  /** 0 big node, 1 small node */
  owner_type: number;
  /** slot 1 to 5 of a small node; 0 on big nodes */
  owner_index: number;
  /** what the step adds; one kind a slot over the whole table */
  attr: AttrList;
  /** big nodes: first entry also a property id and amount */
  condition: ConditionList;
  /** small nodes: price, first entry */
  consumes: CostList;
  /** big nodes: text (rich text) */
  desc: string;
  /** picture under image/talent/ */
  icon: string;
  /** [kind, count] of the pop-up; absent = none */
  effect?: readonly number[];
  /** level within the slot */
  lv: number;
}

/** A node of the talent tree. */
export interface TalentNodeRow {
  /** branch 1 to 3 (tree without a screen) */
  id: number;
  /** tier from 1; every branch has every tier */
  lv: number;
  /** text of the box (rich text) */
  desc: string;
  /** icon_tftb_big_NNN */
  icon: number;
}

/** A level of a growth attribute. */
export interface TalentNodeLvRow {
  /** growth attribute 1 to 15 */
  id: number;
  /** level, counting on over the tiers */
  lv: number;
  /** branch 1 to 3 */
  owner: number;
  /** tier of the level */
  owner_lv: number;
  /** first entry: total at the level */
  attr: AttrList;
  /** first entry; that of the very first row is the currency in the talent window's top bar */
  consume: CostList;
}

/** An emblem level. */
export interface EmblemGroupRow {
  /** emblem level 1 to N in order */
  id: number;
  /** name */
  name: string;
  /** server day from which it can be reached */
  open_day: number;
  /** picture in texture/ui/emblem/bg */
  bg: string;
  /** picture in texture/ui/emblem/icon */
  icon: string;
  /** functions unlocked; [] = none */
  funcIds: readonly Ref<'CFG_Function'>[];
  /** rewards of the level */
  awards: RewardList;
}

/** A task of an emblem level. */
export interface EmblemAchieveRow {
  /** emblem level, first key */
  id: Ref<'CFG_EmblemGroup'>;
  /** task from 1 (0 can't be tracked), second key */
  idx: number;
  /** achievement */
  achieve: Ref<'CFG_Achieve'>;
}
