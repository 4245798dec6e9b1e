import type { BadgeReward, ConditionList, CostEntry, CostList, ModelCell, Ref, RewardList } from '../../struct/cells';

// Rows of shops, paid offers and privileges.

/** Rules of the shops. */
export interface StoreSettings {
  /** ad of the free refresh */
  mystic_ad_id: Ref<'CFG_ADSConfig'>;
  /** refresh price while refreshes done < vvv, rising */
  mystic_consume: readonly (CostEntry & { vvv: number })[];
  /** gift set of server day 1, 2, ... then again; not empty */
  seckill_openserver: readonly number[];
  /** offers of the six single gifts */
  seckill_rmb: readonly Ref<'CFG_StoreRmbItem'>[];
  /** offer for the whole set */
  seckill_once: Ref<'CFG_StoreRmbItem'>;
  /** full price in yuan, struck through */
  seckill_orign: number;
}

/** Goods of a shop. */
export interface StoreItemRow {
  /** store, first key: 1 general, 1000 guild, 1001 arena, 1002 pets, 1003 and 1005 exchange, 1004 and 1006 diamond gifts */
  id: number;
  /** row in the store, second key */
  idx: number;
  /** name */
  name: string;
  /** what one purchase gives, first entry, may carry quality and strong */
  item: RewardList;
  /** price, first entry; count 0 = free */
  price: CostList;
  /** old price; empty = none */
  show_price: number | string;
  /** tenths of the full price (2.5 = "2.5折"); empty = none */
  discount: number | string;
  /** 1 = hot mark */
  tag: number;
  /** needed to buy */
  buy_condition: ConditionList;
  /** needed to be listed */
  show_condition: ConditionList;
  /** 0 none, 1 day, 2 week, 3 month, 4 for ever */
  limit_type: number;
  /** purchases in the period; 0 or below = any */
  limit_cnt: number;
  /** free row bought by an ad; 0 = none */
  ad_id: Ref<'CFG_ADSConfig'>;
  /** order, ascending */
  sort: number;
}

/** A paid offer. */
export interface StoreRmbItemRow {
  /** offer id, unique over the table: every rmb column elsewhere holds it */
  id: number;
  /** pay type: 0 pack, 1 month card, 2 first charge, 3 seven days, 4 abyss fund, 7 open day, 8 plan, 10 to 12 activities */
  type: number;
  /** list that shows it: 0 recharge page, 10 launch, 11 physics, 12 soul celebration */
  subType: number;
  /** price in yuan; 0 = free */
  rmb: number;
  /** name, shown after the yuan sign on packs */
  name: string;
  /** content, first entry large */
  award: RewardList;
  /** extra on the first purchases; [] = none */
  rebate: RewardList;
  /** how many purchases get it */
  rebate_times: number;
  /** purchases allowed; direct-buy lists treat 0 as sold out */
  limit: number;
  /** needed to be listed */
  show_limit: ConditionList;
  /** id of the offer in the channel's store */
  productId: string;
}

/** Goods of the mystic shop. */
export interface MysticShopRow {
  /** library, first key */
  id: number;
  /** slot, second key */
  idx: number;
  /** name */
  name: string;
  /** goods, first entry */
  awards: RewardList;
  /** price, first entry */
  consumes: CostList;
  /** purchase limit; 0 = none */
  limit: number;
}

/** A gift of the flash sale. */
export interface SeckillGiftRow {
  /** set, first key */
  id: number;
  /** 1 to 7, second key = claim bit; six single gifts, then the bonus */
  idx: number;
  /** name */
  name: string;
  /** met once bought = ready to take */
  condition: ConditionList;
  /** content */
  awards: RewardList;
}

/** A tier of the daily recharge. */
export interface DailyTotalRechargeRow {
  /** own id for the loader; keys: day of the cycle from 1, then index */
  id: number;
  /** tier from 1 = claim bit = second key */
  index: number;
  /** 1 free by ad, 2 by recharge */
  type: number;
  /** yuan recharged today, rising */
  total_rmb: number;
  /** ad of the free tier; 0 = none */
  ads_id: Ref<'CFG_ADSConfig'>;
  /** rewards */
  reward: RewardList;
}

/** A tier of the first recharge. */
export interface FirstPayGiftRow {
  /** tier 1 to 3, exactly three rows */
  id: number;
  /** offer of type 2 */
  rmb: Ref<'CFG_StoreRmbItem'>;
  /** claim bits: 10057 to 10059 */
  gift_flag: Ref<'CFG_PropId'>;
  /** hero advertised */
  hero_id: Ref<'CFG_HeroBaseConfig'>;
  /** weapon advertised */
  weapon_id: Ref<'CFG_Item_Int'>;
  /** offered while met */
  open_cond: ConditionList;
  /** text of the button before buying */
  icon_name: string;
  /** three rewards of the pop-up; desc and img = badge */
  award: readonly BadgeReward[];
}

/** Rewards of a day of such a tier. */
export interface FirstPayGiftAwardsRow {
  /** tier; three rows each, in tier and day order */
  id: Ref<'CFG_FirstPayGift'>;
  /** day 1 to 3 */
  idx: number;
  /** first value = the day number */
  condition: ConditionList;
  /** rewards; desc and img = badge */
  awards: readonly BadgeReward[];
}

/** A month card. */
export interface MonthCardRow {
  /** 1 timed, 2 permanent, both rows */
  id: number;
  /** the same number */
  type: number;
  /** days of the timed card */
  days: number;
  /** offer of type 1 */
  recharge_id: Ref<'CFG_StoreRmbItem'>;
  /** privileges joined by # */
  desc: string;
  /** on buying */
  once_reward: RewardList;
  /** every day */
  daily_reward: RewardList;
}

/** A day of the seven-day login. */
export interface SevenDayLoginRow {
  /** row number */
  id: number;
  /** day 1 to 7 in order, seven rows */
  day: number;
  /** reward, first entry, may carry quality and strong */
  awards: RewardList;
  /** paid reward, first entry */
  exAwards: RewardList;
}

/** A gift of the opening days. */
export interface OpenDayBuyGiftRow {
  /** gift 1 to 31 = claim bit */
  id: number;
  /** tab */
  type: Ref<'CFG_LAD_OpenDayRes'>;
  /** offer of type 7 */
  rmb: Ref<'CFG_StoreRmbItem'>;
  /** offered while met */
  condition: ConditionList;
  /** content */
  awards: RewardList;
  /** caption */
  name: string;
  /** picture under image/item/ */
  icon: string;
  /** frame in ui/Activity/directPurchase */
  titleBg: string;
  /** one or two models */
  model: readonly ModelCell[];
}

/** A tab of the opening-day gifts. */
export interface LADOpenDayResRow {
  /** tab 1 to N */
  id: number;
  /** caption */
  text: string;
  /** frame in ui/common/common */
  icon: string;
  /** red dot id */
  red: string;
  /** picture under texture/ui/bigBg/ */
  bg: string;
}

/** A growth fund. */
export interface GrowUpFundRow {
  /** plan 1 to 6: mount, pet, expedition, gem, artifact, anomaly */
  id: number;
  /** offer of type 8 */
  rmb: Ref<'CFG_StoreRmbItem'>;
  /** function that shows the plan */
  func_id: Ref<'CFG_Function'>;
  /** free steps claimed: 10148 to 10150, 10157, 10158, 10163 */
  gift_flag: Ref<'CFG_PropId'>;
  /** paid steps claimed: 10151 to 10153, 10159, 10160, 10164 */
  ex_gift_flag: Ref<'CFG_PropId'>;
  /** progress: 10154 to 10156, 10161, 10162, 10165 */
  val_flag: Ref<'CFG_PropId'>;
  /** milestone totals, rising */
  val_arr: readonly number[];
  /** progress text, {0} = value */
  level_text: string;
}

/** A step of a growth fund. */
export interface GrowUpFundAwardsRow {
  /** plan */
  id: Ref<'CFG_GrowUpFund'>;
  /** step from 1, rows in this order */
  idx: number;
  /** step is reached */
  cond: ConditionList;
  /** number shown */
  requirement: number;
  /** free reward, first entry */
  awards: RewardList;
  /** paid rewards, at most two shown */
  exAwards: RewardList;
}

/** A questionnaire. */
export interface SurveyRow {
  /** survey 1 to 3, three rows */
  id: number;
  /** offered while met */
  show_condition: ConditionList;
  /** rewards */
  awards: RewardList;
  /** text */
  des: string;
}

/** A sponsor card. */
export interface SponsorRow {
  /** card from 1 to 8; card n = item 685 + n */
  id: number;
  /** an inactive card is visible while met */
  conds: ConditionList;
  /** price, first entry */
  consume: CostList;
  /** preview */
  award: RewardList;
  /** text on the page (rich text) */
  desc: string;
  /** look that comes with it; 0 = none */
  dressId: Ref<'CFG_DressUp'>;
  /** x, y, scale of the look; absent = as is */
  offset?: readonly number[];
  /** text in the login pop-up */
  desc2: string;
  /** the same there */
  offset2: readonly number[];
}

/** A privilege. */
export interface PrivilegeConfigRow {
  /** privilege 1 to 32 = active bit; 26 and 27 are the boss page's */
  id: number;
  /** kind 1 to 20 (4 and 7 free ads, 6 abyss seconds, 9 auto loot, 12 map teleport, 16 portrait) */
  type: number;
  /** value: added up for 2, 5, 6, 14, 15, largest for 4 and 8, hero id for 16; absent = just on */
  params?: number;
  /** description lines joined by // */
  desc2: string;
}
