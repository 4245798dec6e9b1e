import type {
  AttrFormulaList,
  ConditionList,
  CostFormulaList,
  CostList,
  DrawPrize,
  Ref,
  RewardList,
} from '../../struct/cells';

// Rows of mounts and pets.

/** Prizes of the pet draw. */
export interface PetBookRow {
  /** tier = quality that colours its title */
  id: number;
  /** title */
  desc1: string;
  /** chance of the tier without the percent sign */
  desc2: string;
  /** prizes; book = chance in 1/1000 percent, 0 = not shown */
  item: readonly DrawPrize[];
}

/** A mount. */
export interface HorseConfigRow {
  /** mount id below 1000; keep it equal to quality */
  id: number;
  /** name */
  name: string;
  /** colour and id of its level rows */
  quality: number;
  /** highest star */
  max_star: number;
  /** price of activation and of every star, first entry; its item gives the icon */
  star_consume: CostList;
  /** "#" = star, 0 at star 0 */
  star_attr: AttrFormulaList;
  /** "#" = stage, 0 at stage 0 */
  break_attr: AttrFormulaList;
  /** highest stage, its level row must exist */
  max_stage: number;
  /** trait or skill ids; absent = none */
  skills?: readonly number[];
  /** [scale, x, y] on the mount screen */
  offset_view: readonly number[];
  /** parts mapThing/horse/M/M_1 (head) and M_2 (body) */
  model: string;
  /** effect under effect/horse/ on mounting; empty = none */
  mountEff: string;
  /** effect on dismounting; empty = none */
  dismountEff: string;
  /** px of the two parts in their holders */
  offset: { bodyX: number; bodyY: number; headX: number; headY: number };
  /** rider's clip; empty = ride */
  roleAni: string;
  /** icon of the ride button under image/item/ */
  headMini: string;
}

/** The level curve of a mount quality. */
export interface RideLevelUpRow {
  /** mount quality */
  id: number;
  /** stage from 0 to max_stage without gaps */
  stage: number;
  /** levels in the stage, then a breakthrough */
  max_lv: number;
  /** price of the next level, "lv" = present level */
  lv_consume: CostFormulaList;
  /** price of leaving the stage */
  break_consume: CostList;
  /** "#" = level */
  attr: AttrFormulaList;
}

/** A tier of the mount blessing. */
export interface RideBlessRow {
  /** training tier 1 to 4, all four */
  id: number;
  /** property with the level: 10069 to 10072 */
  var_id: Ref<'CFG_PropId'>;
  /** highest level */
  max_lv: number;
  /** price of a level, first entry */
  consume: CostList;
  /** "#" = level */
  attr: AttrFormulaList;
  /** five entries, "#" = level of random slot 1 to 5 (10073 to 10077); used on tier 1 */
  rand_attr: AttrFormulaList;
}

/** A pet. */
export interface PetConfigRow {
  /** pet kind */
  id: number;
  /** name */
  name: string;
  /** quality, its row must exist */
  quality: number;
  /** damage type 1 to 5 */
  attsType: number;
  /** monster whose model shows the pet */
  battle_id: Ref<'CFG_Monster_Int'>;
  /** item that stands for it (kind 1013), one kind each */
  pet_item: Ref<'CFG_Item_Int'>;
  /** skills in order */
  skills: readonly Ref<'CFG_Skill_Int'>[];
  /** talents shown in the tip */
  show_talent: readonly Ref<'CFG_PetTalent'>[];
  /** type text */
  pet_setting: string;
}

/** Rules of pets. */
export interface PetGlobalSettings {
  /** highest level = max_skill_lv x add_skill_lv_diff */
  max_lv: number;
  /** highest star */
  max_star: number;
  /** highest skill level */
  max_skill_lv: number;
  /** highest talent level */
  max_talent_lv: number;
  /** pet levels per skill level */
  add_skill_lv_diff: number;
  /** star from which talents are refined */
  unlock_refine_star: number;
  /** one condition per battle place 0 to 2 */
  pet_battle_condition: ConditionList;
  /** where to meet the condition, per battle place */
  openViewIds: readonly Ref<'CFG_Function'>[];
  /** price of a refining, first entry */
  refine_cost: CostList;
  /** item for locks, one per locked talent */
  refine_lock_cost: CostList;
  /** price of a reset, first entry */
  reset_cost: CostList;
  /** stars given back on reset, 1/10000 */
  reset_rate_1: number;
  /** levels given back on reset, 1/10000 */
  reset_rate_2: number;
  /** stars given back on release, 1/10000 */
  decompose_rate_1: number;
  /** levels given back on release, 1/10000 */
  decompose_rate_2: number;
  /** pets offered at once, at most 3 */
  summon_count: number;
  /** ad of the free redraw */
  update_summon_ads: Ref<'CFG_ADSConfig'>;
  /** price of a redraw, first entry */
  update_summon_cost: CostList;
  /** second number = redraws until the wished pet */
  update_summon_times: readonly number[];
  /** quality of the pets that may be wished */
  wish_quality: number;
  /** currency in the page header, first entry */
  cost_item2: CostList;
}

/** Level and star curves of a pet quality. */
export interface PetQualityRow {
  /** pet quality */
  id: number;
  /** "#" = level */
  lv_attr: AttrFormulaList;
  /** "#" = star */
  star_attr: AttrFormulaList;
  /** price of the next level, "lv" = present level */
  lv_consume: CostFormulaList;
  /** equal pets shown as needed for a star */
  star_consume: number;
  /** worth of one star, first entry */
  decompose_rewards: RewardList;
  /** price of an offered pet, first entry */
  summon_consume: CostList;
}

/** A talent of a pet. */
export interface PetTalentRow {
  /** talent */
  id: number;
  /** name on cells */
  name: string;
  /** name in the tip */
  name2: string;
  /** colour 1 to 6 */
  quality: number;
  /** points per talent level */
  point: number;
  /** order in the book */
  sort: number;
  /** "#" = talent level; first entry is shown */
  attr: AttrFormulaList;
}

/** Rules of the pet expedition. */
export interface PetAdventrueSettings {
  /** seconds cut per pet, index quality - 1 */
  pet_quality_reduce_time: readonly number[];
  /** accelerator item, first entry */
  speed_consume: CostList;
  /** seconds cut by one accelerator */
  adventrue_speed_time: number;
  /** robberies a day */
  max_energy: number;
  /** seconds of a robbery */
  rob_time: number;
}

/** A kind of pet expedition. */
export interface PetAdventrueMapRow {
  /** 1 plain, 2 advanced, 3 ultimate expedition, exactly these */
  id: number;
  /** duration in seconds */
  time: number;
  /** first entry = the kind's treasure map 2018, 2019, 2020 */
  consumes: CostList;
  /** full rewards */
  awards: RewardList;
  /** what is left after a robbery */
  last_awards: RewardList;
  /** what the robber gains */
  rob_awards: RewardList;
}

/** A queue of the pet expedition. */
export interface PetAdventrueQueueRow {
  /** grid number + 1, up to 6 */
  id: number;
  /** opens the grid; [] = open */
  cond: ConditionList;
}
