import type { AttrList, ConditionList, CostList, Ref, RewardEntry, RewardList } from '../../struct/cells';

// Rows of items and where they come from.

/** A bag. */
export interface BagRow {
  /** bag type + 1: 1 weapon, 2 defence, 3 relic, 4 other, 5 depot, 7 soul card, 8 gem, 9 chessboard, 11 to 15 elements */
  id: number;
  /** slots everybody has */
  default: number;
  /** slots reachable by buying, at least default */
  max: number;
  /** property that counts bought slots */
  cnt_prop: Ref<'CFG_PropId'>;
  /** price of one slot, first entry; n slots at once cost n times as much */
  consume: CostList;
}

/** An item, worn or not. */
export interface ItemRow {
  /** item id; fixed: 100 rename card, 686 to 693 privilege cards, 694 any soul card, 2428 to 2430 gem tickets, 3001 first element item */
  id: number;
  /** name; defence items and relics take theirs from the name tables */
  name: string;
  /** kind: 0 weapon, 1 to 9 defence, 10 to 15 relic, 16 to 21 soul card, 22 to 91 element set, 1000 to 1019 others */
  type: number;
  /** kind within the kind; weapons 1 to 17 (2 gun, 3 magic, 14 flying sword, 16 darts); 0 = none */
  sub_type: number;
  /** weapons: 1 melee, 2 middle, 3 far; 0 = none */
  range_type?: number;
  /** damage type 1 to 5, also gems and chessboards; 0 = none shown */
  attsType: number;
  /** picture under image/equipment/ for worn kinds, else image/item/ */
  icon: number | string;
  /** description (rich text) */
  desc: string;
  /** second description, empty = none */
  desc_1: string;
  /** quality 1 to 10, colours name and frame */
  showColor: number;
  /** effect on the ground; empty = light beam of the quality */
  dropEffect: string;
  /** what recycling gives; absent = not recyclable by itself */
  rec?: RewardList;
  /** first value = level to use it, the level term of auction prices too; every worn item needs it */
  conds?: ConditionList;
  /** fixed attributes (column spelt so); 325 = magazine size, 19 = reload ms */
  staitcAttrs?: AttrList;
  /** stack size; 1 or absent = one a slot */
  dup?: number;
  /** 1 = offered for use when the bag is arranged */
  sortUse: number;
  /** corner tag: icon_common_026, icon_common_122 or empty */
  itemTag: string;
  /** level printed on the icon; 0 = none */
  show_level: number;
  /** 1 = new ones carry a red dot */
  isRedBag: number;
  /** 1 = the quick-use window may offer it */
  hintUse: number;
  /** [1] = use, [2, function id, ...] = go there, [3, function id] = open it */
  hintButton?: readonly number[];
  /** 1 = uses the whole stack at once, 0 = opens the use dialog */
  usePopup: number;
  /** seconds until it is used by itself; 0 = never */
  autoUse: number;
  /** weapons: model folder mapThing/weapon/N; 3100000 and 3107010 must exist as models */
  shape?: number;
  /** weapons: hand picture MODEL_handN; 0 = hand hidden */
  hand?: number;
  /** weapons: normal attack, one skill a swing in order */
  skills?: readonly Ref<'CFG_Skill_Int'>[];
  /** weapons: base skills that it awakens, same order as awake_star_limit */
  skill_ex?: readonly Ref<'CFG_Skill_Int'>[];
  /** weapons: traits, the first is shown */
  passiveSkill?: readonly Ref<'CFG_PassiveSkill_Int'>[];
  /** px shift as an extra weapon (column spelt so); absent = none */
  fbWeaponPoin?: { offsetX: number; offsetY: number };
  /** size as an extra weapon; absent = 1 */
  fbWeaponScale?: number;
  /** opacity 0 to 255 as an extra weapon; absent = 255 */
  fbWeaponSkillAlpha?: number;
  /** size of its skill effects as an extra weapon; absent = 1 */
  fbWeaponSkillScale?: number;
  /** placement on the weapon reveal */
  offset?: { offsetX: number; offsetY: number; rotate: number };
  /** recommendation tag: hero id for the picture, then texts; absent = none */
  WeaponTag?: { id: number; [desc: `desc${number}`]: string };
}

/** One thing inside a gift. */
export interface ItemGiftRow {
  /** gift item; one row per thing inside */
  id: Ref<'CFG_Item_Int'>;
  /** number of the entry in the gift, from 1 */
  index: number;
  /** weight among the entries; kind 1018: chance in 1/10000, 10000 = certain */
  weight: number;
  /** what it gives; strong = suit or stage */
  reward: RewardEntry;
  /** shown type instead; 0 = the reward's */
  item_showtype: number;
  /** shown id instead; 0 = the reward's */
  item_show: number;
  /** player level from which it is offered; 0 = always */
  level: number;
}

/** A red packet. */
export interface ItemRedPacketRow {
  /** red packet item */
  id: Ref<'CFG_Item_Int'>;
  /** what it pays, first entry */
  reward: RewardList;
  /** offer whose price is shown as its worth */
  recharge_id: Ref<'CFG_StoreRmbItem'>;
}

/** What the tip of an item with a model shows. */
export interface ItemTipsRow {
  /** item with a model preview; the first row of an id counts */
  id: Ref<'CFG_Item_Int'>;
  /** attributes granted */
  attr: AttrList;
  /** icon numbers of the skills attached */
  skillicon: readonly number[];
  /** skill names joined by // */
  skillname: string;
  /** skill texts joined by //, same order */
  skilldesc: string;
  /** description (rich text) */
  desc: string;
  /** [kind, id, scale x, scale y, x, y]: 1 hero skin, 2 weapon skin, 3 mount, 4 pet, 5 follower, 6 title, 7 weapon */
  model: readonly number[];
}

/** Where a material comes from. */
export interface MaterialItemRow {
  /** row number for the loader */
  id: number;
  /** materials covered; a later row wins */
  struct: readonly { id: number; type: number }[];
  /** where to get it: picture, text, 1 = recommended, function id */
  source: readonly { icon: string; desc: string; hot: number; showWin: number }[];
}

/** A draw. */
export interface LotterySysRow {
  /** 1 weapon draw, 2 collection draw, 3 artifact draw */
  id: number;
  /** price of one draw, of ten draws, first entry each (column spelt so) */
  conusmes: readonly CostList[];
  /** property that counts the draws (10036, 10065, 10166) */
  times_record: Ref<'CFG_PropId'>;
  /** draw 1: weapon families shown */
  weapon_show: readonly (readonly Ref<'CFG_Item_Int'>[])[];
}
