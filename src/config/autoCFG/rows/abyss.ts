import type {
  AttrFormulaList,
  AttrList,
  ConditionEntry,
  ConditionList,
  CostEntry,
  CostList,
  GridShape,
  QualityAttr,
  Ref,
  RewardList,
} from '../../struct/cells';

// Rows of abyss, secret realm, rift and training.

/** A tier of an elixir. */
export interface ElixirRow {
  /** tier id, unique over the table */
  id: number;
  /** 0 hero, 1 pet, 2 gem, 3 artifact; four rows each, in order */
  type: number;
  /** property with the level: 10167 to 10182 */
  prop_id: Ref<'CFG_PropId'>;
  /** highest level */
  max_lv: number;
  /** price of a level, first entry */
  consume: CostList;
  /** "#" = level */
  attr: AttrFormulaList;
}

/** Rules of the abyss. */
export interface AbyssSettings {
  /** weapons in the fight bag before bonuses */
  max_weapon: number;
  /** seconds used today: abyss, secret realm */
  time_prop: readonly Ref<'CFG_PropId'>[];
  /** seconds a day before privileges */
  day_seconds: number;
  /** seconds of a run */
  fuben_time: number;
  /** monsters that don't count as wave monsters (boxes) */
  collect_monster: readonly { id: number }[];
  /** text beside the time left (rich text) */
  time_desc: string;
  /** cells that an ad adds: 388 fight bag, 389 safe box */
  ad_attr: AttrList;
  /** gate of hosted play */
  auto_funId: Ref<'CFG_Function'>;
  /** gate of the run rate */
  rate_funId: Ref<'CFG_Function'>;
  /** suits offered by a triggered dungeon, 0 first = random */
  trigger_suit_list: readonly number[];
}

/** A bond between the weapons carried into the abyss. */
export interface AbyssBondsRow {
  /** 1 damage type, 2 weapon kind, first key */
  id: number;
  /** damage type 1 to 5 or weapon kind 1 to 17, second key; third key = step from 1 */
  type: number;
  /** weapons carried that the step needs */
  count: number;
  /** effect, first entry */
  attr: AttrList;
}

/** A lane of the abyss fund. */
export interface AbyssFundRow {
  /** lane: 1 free, 2 and 3 paid */
  id: number;
  /** paid offer of type 4; 0 = free */
  rmb: Ref<'CFG_StoreRmbItem'>;
  /** property that counts claimed steps: 10103 to 10105 */
  gift_flag: Ref<'CFG_PropId'>;
}

/** A step of a lane. */
export interface AbyssFundAwardsRow {
  /** lane; three rows a step in lane order */
  id: Ref<'CFG_AbyssFund'>;
  /** step from 1 without gaps */
  idx: number;
  /** first value = secret realm level to clear */
  condition: ConditionList;
  /** rewards, first entry shown */
  awards: RewardList;
  /** 1 = model in the carousel */
  show_id: number;
  /** 1 = milestone of the pinned showcase */
  exhibition: number;
  /** [kind, id, scale x, scale y, x, y]: 1 hero skin, 2 weapon skin, 3 mount */
  modelNews: readonly number[];
}

/** A cell of an abyss bag. */
export interface AbyssGridUnlockRow {
  /** bag: 1 fight (rows of 12 cells), 2 safe box (rows of 8), first key */
  id: number;
  /** cell from 1, row by row from the top left, second key */
  idx: number;
  /** opens the cell; [] = open */
  unlock: ConditionList;
}

/** The shape of an item in an abyss bag. */
export interface AbyssItemStyleRow {
  /** shape */
  id: number;
  /** cells from the top, 1 = filled */
  idx: GridShape;
}

/** A thing that the abyss holds. */
export interface AbyssItemsRow {
  /** grid item; weapons of one kind: ids fall by 1 as quality rises (merging gives id - 1) */
  id: number;
  /** name */
  name: string;
  /** description with placeholders for the attributes */
  desc: string;
  /** picture among the abyss items */
  pic: string;
  /** 1 weapon, 2 boost, 3 valuable, 4 collectible */
  type: number;
  /** weapons: the real item */
  item_id?: Ref<'CFG_Item_Int'>;
  /** weapons: quality 1 to 10 */
  quality?: number;
  /** shape */
  style: Ref<'CFG_AbyssItemStyle'>;
  /** 1 = attrs count as attributes */
  attr_type: number;
  /** value = v0 + v1 x (quality - 1); absent = none */
  attrs?: readonly QualityAttr[];
  /** award lists; collectibles take the first with vvv above their star, else (and all others) the first */
  awards: readonly { award: RewardList; vvv: number }[];
  /** collectibles: whose star picks the award; 0 = none */
  collection: Ref<'CFG_CollectionItems'>;
  /** award count added per quality above 1 */
  quality_add_award: number;
  /** boosts neighbours: 0 any weapon, 1 to 5 damage type; absent = none */
  effect_weapontype?: number;
  /** one condition of the boost; absent = none */
  condition?: ConditionEntry;
}

/** A chapter of the abyss. */
export interface AbyssLevelRow {
  /** level 1 to N in order */
  id: number;
  /** name of the level (column named type) */
  type: string;
  /** short title */
  id_name: string;
  /** opens the level */
  condition: ConditionList;
  /** drop preview */
  awards: RewardList;
  /** first clear, first entry */
  first_awards: RewardList;
  /** quick clear, first entry */
  quick_awards: RewardList;
  /** rule lines, icon in ui/common/common */
  desc_obj: readonly { icon: string; desc: string }[];
  /** monster counts per wave */
  monster_num: readonly (readonly number[])[];
  /** seconds of a quick clear */
  quick_time: number;
  /** level whose clear also counts as quick; 0 = none */
  quick_level: number;
}

/** Rules of dungeons that open by chance. */
export interface AbyssTriggerSettings {
  /** suits of the boss dungeon, suit n stands at position n, 0 = random */
  trigger_suit_list: readonly number[];
  /** monsters of the treasure dungeon */
  coin_monster_list: readonly Ref<'CFG_Monster_Int'>[];
  /** pet dungeon, one list a wave */
  pet_awards_list: readonly RewardList[];
  /** mount dungeon, one list a wave */
  ride_awards_list: readonly RewardList[];
  /** rune dungeon, one list a wave */
  rune_awards_list: readonly RewardList[];
}

/** A dungeon that opens by chance. */
export interface AbyssTriggerFubenRow {
  /** kind of side dungeon: 1 boss, 2 treasure, 3 mount, 4 pet, 5 rune; five rows */
  id: number;
  /** name */
  name: string;
  /** potion is offered while met */
  cond: ConditionList;
  /** ad of the potion */
  ad_id: Ref<'CFG_ADSConfig'>;
  /** potion shown */
  itemId: Ref<'CFG_Item_Int'>;
  /** name on the picker */
  itemName: string;
  /** background frame */
  bgRes: string;
  /** icon frame */
  icon: string;
}

/** A level of the secret realm. */
export interface WonderlandLevelRow {
  /** level 1 to N in order */
  id: number;
  /** short title */
  id_name: string;
  /** name of the level (column named type) */
  type: string;
  /** tab picture in ui/boxBag/boxBag */
  bg: string;
  /** opens the level */
  condition: ConditionList;
  /** drop preview */
  awards: RewardList;
  /** rule lines */
  desc_obj: readonly { icon: string; desc: string }[];
  /** first clear, first entry */
  first_awards: RewardList;
  /** quick clear, first entry */
  quick_awards: RewardList;
  /** seconds of a quick clear */
  quick_time: number;
  /** level whose clear also counts as quick; 0 = none */
  quick_level: number;
  /** progress of the curse steps, rising, last = 10000 */
  step_value: readonly number[];
}

/** What training gives, by the realm level that was cleared. */
export interface HangUpRow {
  /** highest realm level cleared */
  id: Ref<'CFG_WonderlandLevel'>;
  /** experience a minute */
  expAward: number;
  /** highest level of dropped defence items */
  dropItemLevel: number;
}

/** Rules of training. */
export interface HangUpSettings {
  /** seconds that idle rewards gather at first */
  initTotalAwardNum: number;
  /** function that opens idle rewards */
  sys_open_id: Ref<'CFG_Function'>;
}

/** A task that lengthens the training. */
export interface HangUpShowRow {
  /** task that lengthens idle time */
  id: number;
  /** 1 = month card task, other = property count */
  type: number;
  /** property counted */
  propId: Ref<'CFG_PropId'>;
  /** value to reach, above 0 */
  abyssIndex: number;
  /** time gained */
  timeDesc: string;
  /** task */
  desc: string;
  /** function of the go button */
  link: Ref<'CFG_Function'>;
}

/** Rules of the rift. */
export interface TeamdungeonSettings {
  /** function of the rift, an id that the code does not name */
  func_id: Ref<'CFG_Function'>;
  /** rewarded runs a day */
  count: number;
  /** helping runs a day */
  help_count: number;
  /** seconds of the ready check */
  replay_time: number;
  /** seconds it stays after a refusal */
  replay_close_time: number;
  /** reward cards laid out */
  award_item_num: number;
  /** rules (rich text) */
  rule_desc: string;
}

/** A difficulty of the rift. */
export interface TeamdungeonRow {
  /** floor 1 to N in order */
  id: number;
  /** name */
  id_name: string;
  /** opens the floor */
  condition: ConditionList;
  /** first clear */
  first_awards: RewardList;
  /** preview, show = corner mark */
  awards_show: readonly (CostEntry & { show?: number })[];
  /** award library = id in CFG_TeamdungeonAward */
  award_lib: number;
  /** monsters per wave, length = waves */
  monster_step_num: readonly number[];
}

/** A reward card of the rift. */
export interface TeamdungeonAwardRow {
  /** library */
  id: number;
  /** entry from 1 */
  idx: number;
  /** reward of the card */
  award: CostEntry;
}
