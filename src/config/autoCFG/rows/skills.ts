import type {
  AttrFormulaList,
  AttrList,
  BuffPicture,
  ConditionList,
  CostFormulaList,
  CostList,
  EffectText,
  Ref,
  RewardList,
  SkillPicture,
} from '../../struct/cells';

// Rows of skills, their effects and bullets, buffs.

/** A buff: what it shows on the unit. */
export interface StdBuffRow {
  /** buff id */
  id: number;
  /** name */
  name: string;
  /** description (rich text) */
  desc: string;
  /** picture under image/buffIcon/; empty = no icon */
  icon: string;
  /** 2 = hit effect every interval, else 1 */
  type: number;
  /** buff group; 0 = none */
  group: number;
  /** packed name#seat#layer joined by |: seat 0 head 1 waist 2 foot, layer 1 front 2 back 3 body */
  effect: BuffPicture;
  /** effect priority (absent 0) and 1 = competes for the seat, 0 = never */
  sortParams?: { index?: number; replace?: number };
  /** unit states 0 to 40; such a buff shows no own effect and no text */
  state_params: readonly { type: number }[];
  /** 1 = floating text on gaining it */
  showTips: number;
  /** 1 = good buff, sorted first */
  isHealBuff: number;
  /** starting layers */
  initLayer: number;
  /** ground effect shown once; empty = none */
  mapEffect: string;
  /** seconds between hits of a type 2 buff */
  interval: number;
  /** look of a dropped buff ball */
  dropEffect: string;
  /** hit effect under mapThing/hit/; empty = none */
  hitModel: string;
  /** sound under sound/skill/; empty = none */
  hitSound: string;
}

/** A state of a unit, such as stunned. */
export interface StateTypeRow {
  /** unit state = bit 0 to 40 of the state property */
  id: number;
  /** floating text of the state */
  desc: string;
  /** 1 = show that text */
  showTips: number;
  /** packed name#seat#layer joined by |, as for buffs */
  effect: BuffPicture;
  /** as for buffs */
  sortParams: { index?: number; replace?: number };
}

/** A level of a skill. */
export interface SkillRow {
  /** skill id below 10000, first key; the highest level is the row found by id alone */
  id: number;
  /** level from 1, second key; level 1 must exist */
  level: number;
  /** name */
  name: string;
  /** picture under image/skill/; empty = none */
  icon: string;
  /** description, {0} and up filled from grow_desc */
  desc: string;
  /** growth values in key order, raised by the quality */
  grow_desc: Readonly<Record<string, number>>;
  /** short tags */
  tag: readonly string[];
  /** 1 normal attack, 3 growth skill (listed in the book), else 2 */
  skillFarType: number;
  /** 1 basic, 2 core (plays the ultimate cut-in), 3 tactical, 4 finishing */
  skillSonType: number;
  /** damage type 1 physical, 2 fire, 3 ice, 4 holy, 5 dark = row of the level curve; 0 = none */
  attsType: number;
  /** advanced form; 0 = none */
  ex_id: Ref<'CFG_Skill_Int'>;
  /** on an advanced row: its base skill */
  before_id: Ref<'CFG_Skill_Int'>;
  /** form that a privilege switches on; absent = none */
  privilege_ex?: { priv_id: number; ex_id: number; before_id: number };
  /** star ladder (its first key) */
  star: Ref<'CFG_SkillStar_Int'>;
  /** fragment property 40001 to 40088 that pays for stars */
  skillPiece: Ref<'CFG_PropId'>;
  /** base quality, from 1 */
  quality: number;
  /** exclusive weapon; 0 = none */
  weapon_id: Ref<'CFG_Item_Int'>;
  /** price of a cast; 1004 = bullets, 12 = mana, 1012 = share of health in 1/10000 */
  consume: CostList;
  /** effects run by a cast, in order */
  effectList: readonly Ref<'CFG_SkillEffect_Int'>[];
  /** range in px */
  atkRange: number;
  /** packed full ms # shortest ms # 1 breaks on a hit # 1 may move; under two fields = no charging */
  charge: string;
  /** packed start % # range bonus # effect bonus, bands joined by | */
  chargeEffect: string;
  /** packed effect entries name#node#direction#seat joined by | */
  chargeModel: SkillPicture;
  /** clip while charging */
  chargeAnimationName: string;
  /** clip of the cast; empty = the caster doesn't turn */
  skillAnimationName: string;
  /** ms until the first effect */
  raiseHandTime: number;
  /** ms of the body movement */
  actionTime: number;
  /** ms of the whole cast */
  skillTime: number;
  /** ms without walking */
  disableMoveTime: number;
  /** cooldown in ms */
  cdTime: number;
  /** cooldown in dungeons, ms; 0 = as outside */
  fb_cd: number;
  /** ms in which other skills are denied; 0 = none */
  orSkill: number;
  /** 1 = another action cuts the cast */
  orFinish: number;
  /** 1 = exempt from the shared cooldown */
  orCd: number;
  /** 1 = auto battle may cast it */
  auto_use: number;
  /** 1 = usable while skills are denied */
  ignore_denyuse: number;
  /** aim at 1 self, 2 friend, 3 enemy, 4 friend without self; 0 = none */
  preSelectType: number;
  /** 1 = button shows the icon of the trait that can fire */
  replaceIcon: number;
  /** 1 = goes on after the caster's death (column spelt so) */
  stillExcute: number;
  /** 1 = the move lock is shown as a named bar */
  guide: number;
  /** 1 = only above val/10000 of full health; absent = none */
  condition?: { type: number; val: number };
  /** attributes; kind 344 names a trait that the cast can set off */
  attrs: AttrList;
  /** casts in one dungeon; 0 = any */
  fb_use_limit: number;
  /** dungeons in which auto battle and slot 4 may use it; [] = all */
  fuben_limit: readonly Ref<'CFG_Fuben'>[];
  /** 1 = cast at one picked unit */
  lockTarget: number;
  /** radius px of the aim point; 0 = cast at full range */
  selectPoint: number;
  /** 1 = a passive cast fires at the angle sent by the server */
  passiveDir: number;
  /** aim mark: 0 none, 1 circle, 2 rect, 3 fan, 6 one unit */
  indicator: { type: number; val1: number; val2: number };
  /** textures under ui/skill/range/ joined by #; empty = default */
  indicatorTexture: string;
  /** 1 = left out of relic and suit tips */
  hideIcon: number;
}

/** One effect of a skill: whom it hits and how. */
export interface SkillEffectRow {
  /** effect id */
  id: number;
  /** casting kind 1 to 99, decides how effect is read */
  dmgType: number;
  /** packed numbers joined by #, first = model id, or bullet id for kinds 5, 6, 7, 97 to 99 */
  effect: EffectText;
  /** element of the hit: 0 none, 1 physical, 2 fire, 3 ice, 4 holy, 5 dark */
  attType: number;
  /** effects run on a hit or tick; 0 = none */
  subEffect: number | readonly number[];
  /** n allows n + 1 runs of the sub-effects; 0 = no limit */
  subEffectTimes: number;
  /** shape: 0 attack range, 1 circle, 2 rect width length, 3 fan angle radius, 4 several rects, 8 centred rect; px, degrees */
  rangeWay:
    | { type: number; val1?: number; val2?: number; val3?: number; val4?: number; fire_offset?: number }
    | readonly number[];
  /** buff that widens the shape per layer; absent = none */
  addRangeWayByBuff?: { id: number; val1: number; val2: number; isTarget: number };
  /** most targets; max 0 and min above 0 = 1000, both 0 = 0 */
  targetLimit: { min: number; max: number };
  /** 1 self, 2 friend, 3 enemy, 4 friend without self, 99 nobody */
  targetType: number;
  /** start of the search: 1 nearest, 2 self, 3 target, 4 unit hit, 5 and 6 weakest friend, 7 dead friend, 8 parent's point, 9 cast point */
  selectType: number;
  /** 1 waist, 2 foot, 0 = not lifted */
  selectTypeHigh: number;
  /** 1 = caster's entity kind is in params; absent = always */
  trigger_conditions?: readonly { type: number; params: readonly number[] }[];
  /** kept on the row, read by nobody */
  conditions?: unknown;
  /** chance in 1/10000; 0 = always */
  triggerRate: number;
  /** 1 = takes over the drop points of its skill */
  inheritType: number;
  /** ms before this effect starts */
  delay: number;
  /** ms from start to the hit frame; 0 = at once */
  atkFrameBefore: number;
  /** ms to the hit frame's picture; 0 = with the hit */
  atkFrameEffDelay: number;
  /** clip of the caster for this effect; empty = the skill's */
  animationName: string;
  /** ground warning: packed kind (1 fill, 2 lines) # ms; empty = none */
  skillWarning: string;
  /** textures under ui/skill/range/ */
  warningTexture: { bg: string; fill: string };
  /** safe part of a warning: 1 quadrants, 2 at x, y with width (radius without height) and height, 3 the same where the server says */
  safe_area?: { type: number; params: readonly number[]; bg: string };
  /** 1 = targets don't play their hit clip */
  hideHitAni: number;
}

/** How a skill looks and sounds. */
export interface SkillModelRow {
  /** presentation id */
  id: number;
  /** packed entries name#node#direction#seat joined by |, ${heroId} allowed; absent = none */
  selfModel?: SkillPicture;
  /** the same, played at the target */
  targetModel: SkillPicture;
  /** hit effect under mapThing/hit/; 0 or empty = none */
  hitModel: string;
  /** seat of the hit effect: 0 head, 1 waist, 2 foot */
  targetSeat: number;
  /** px for caster effect, then target effect; missing = [0, 0] */
  offset: readonly (readonly [x: number, y: number])[];
  /** cast sound under sound/skill/; empty = none */
  skillSound: string;
  /** hit sound under sound/skill/; empty = none */
  hitSound: string;
  /** ms before the cast sound */
  soundDelay: number;
  /** 1 = quieter with distance */
  distance: number;
  /** kind of floating text; default "" */
  floaterType?: string;
  /** 1 = caster effect only for the own hero */
  otherNotShow: number;
  /** screen shake on a hit; 0 = none */
  shake: number;
}

/** A bullet. */
export interface SkillBulletRow {
  /** bullet id */
  id: number;
  /** ends: 0 first hit or range, 1 range, 2 first hit, 3 first hit or time, 4 hops from unit to unit, 5 homing hit */
  vanishType: number;
  /** range in px for 0 and 1, lifetime in ms for 3 and for homing ones */
  parameter: number;
  /** packed start speed # acceleration # turn degrees/s # ms before turning; speeds in px a step of 1/30 s, of arcs in px/s, of orbits in degrees/s */
  bulletExpression: string;
  /** prefab under mapThing/bullet/; empty = nothing is fired */
  bulletModel: string;
  /** hit effect; 0 or empty = none */
  hitModel: string;
  /** launch sound; 0 or empty = none */
  skillSound: string;
  /** hit sound; empty = none */
  hitSound: string;
  /** seat of the hit effect: 0 head, 1 waist, 2 foot */
  targetSeat: number;
  /** 1 = the picture doesn't turn */
  keepDir: number;
  /** 1 = mirrored when flying left */
  skew: number;
}

/** A slot of the skill bar. */
export interface SkillGridRow {
  /** slot of the skill bar, 1 to 4 */
  id: number;
  /** skill kind of the slot (skillSonType), each of 1 to 4 once */
  type: number;
  /** unlocks the slot; [] = open */
  condition: ConditionList;
}

/** A star of a skill. */
export interface SkillStarRow {
  /** star ladder, first key */
  id: number;
  /** star from 1 without gaps, second key */
  level: number;
  /** total attributes at this star, not the increase */
  attr: AttrList;
  /** price of reaching the star in the skill's own fragments */
  consume: readonly { id: number; count: number }[];
}

/** The level curve of a damage type. */
export interface SkillUpLevelRow {
  /** damage type 1 to 5: all its skills share the curve */
  id: number;
  /** highest level */
  max: number;
  /** price of a level, "lv" = the level to reach, rounded to tens */
  consume: CostFormulaList;
  /** attributes at a level, "#" = level, always 0 at level 0 */
  attr: AttrFormulaList;
}

/** Rules of skills. */
export interface SkillSettings {
  /** levels allowed per star (times star + 1); 0 = no star cap */
  star_lv_limit: number;
  /** draw ticket, first entry; one draw 1, ten draws 10 */
  consumes: CostList;
  /** draws until the guaranteed quality, above 0 */
  bd_times: number;
  /** bonus on grow_desc in 1/10000, index quality - 1 */
  quality_rate: readonly number[];
}

/** The reward for the first copy of a skill. */
export interface SkillActAwardRow {
  /** skill id */
  id: Ref<'CFG_Skill_Int'>;
  /** reward for the first copy, first entry (column named type) */
  type: RewardList;
}

/** A level of the skill draw. */
export interface SkillDrawLibLvRow {
  /** draw level; the i-th row is shown as level i */
  id: number;
  /** first count = experience to leave the level */
  consume: CostList;
  /** quality that colours the page */
  quality1: number;
  /** guaranteed quality */
  quality2: number;
  /** lowest quality with the big reveal */
  quality3: number;
  /** description (rich text) */
  desc1: string;
  /** odds in percent */
  desc2: readonly { quality: number; desc: number }[];
}

/** What a duplicate of a skill turns into. */
export interface SkillBreakRow {
  /** skill id; one row per skill and quality */
  id: Ref<'CFG_Skill_Int'>;
  /** quality of the duplicate */
  quality: number;
  /** what a duplicate turns into, first entry */
  award: RewardList;
}

/** A trait that works by itself. */
export interface PassiveSkillRow {
  /** trait id */
  id: number;
  /** name */
  name: string;
  /** description (rich text) */
  desc: string;
  /** picture under image/skill/ */
  icon: string;
  /** damage type 1 to 5 */
  attsType: number;
  /** skill kind, read by the weapon reveal */
  skillSonType: number;
  /** 1 = left out of relic tips */
  hideIcon: number;
  /** 2 = hero has buff p0 with p1 layers, 10 = no buff of group p0; select 1 marks the ones tested */
  target_conds: readonly { type: number; select: number; params: readonly number[] }[];
}
