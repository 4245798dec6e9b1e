import type { AttrList, ConditionList, CostEntry, CostList, Ref, RewardList } from '../../struct/cells';

// Rows of the guild.

/** Rules of guilds. */
export interface GuildSettings {
  /** who may found a guild */
  create_limit: ConditionList;
  /** price of founding, at least one entry */
  create_consume: CostList;
  /** longest name, characters */
  name_long: number;
  /** longest notice */
  memo_long: number;
  /** longest recruit text in the settings */
  recruit_memo_long: number;
  /** recruit text at first */
  recruit_memo_txt: string;
  /** longest recruit message */
  recruit_msg_long: number;
  /** price of a new name, first entry */
  change_name: CostList;
  /** seconds before joining again */
  exit_cd: number;
  /** ad of the free donation */
  ad_id: Ref<'CFG_ADSConfig'>;
  /** technology speed-ups at most */
  speed_count: number;
  /** currency and full price of the bargain gift */
  gift_init_consume: CostEntry;
}

/** A guild level. */
export interface GuildLevelRow {
  /** guild level from 1, every level */
  id: number;
  /** member limit */
  member: number;
  /** experience to the next level; 0 = highest */
  exp: number;
}

/** A position in a guild. */
export interface GuildPosRow {
  /** 1 member, 2 group leader, 3 supervisor, 4 vice leader, 5 leader */
  id: number;
  /** name */
  name: string;
  /** rights: 1 basics, 2 recruiting, 3 notice, 4 appointing, 5 expelling */
  auth: readonly number[];
  /** how many may hold it; 9999 = any */
  limit: number;
}

/** A way to donate. */
export interface GuildDonateRow {
  /** tier 1 to 3 */
  id: number;
  /** name */
  name: string;
  /** donations a day, at most 255 */
  times: number;
  /** price, first entry; [] = free or by ad */
  consume: CostList;
  /** 1 with an empty price = by watching an ad */
  consumeType: number;
  /** rewards */
  awards: RewardList;
}

/** A colour or a badge of guild flags. */
export interface GuildFlagRow {
  /** own id for the loader; keys: 1 colours or 2 badges, then 1 to N in order */
  id: number;
  /** number that a guild stores = second key */
  idx: number;
  /** colour as # and six hex digits, or frame in ui/guild/guild */
  val: string;
  /** unlocks the choice; [] = open */
  condition: ConditionList;
}

/** A level of a guild technology. */
export interface GuildTechRow {
  /** big technology from 1 without gaps, at most 50, first key */
  id: number;
  /** small technology from 1 without gaps, second key; third key = level from 1 */
  subId: number;
  /** tab 1 to 5 */
  techType: number;
  /** name of the big one */
  techLinename: string;
  /** name of the small one */
  techName: string;
  /** description */
  techMsg: string;
  /** picture under image/guildTech/ */
  icon: string;
  /** picture of the small one */
  icon_sub: string;
  /** attributes at the level */
  attrs: AttrList;
  /** points to fill the level */
  progress: number;
  /** seconds of study */
  time: number;
  /** price of an investment, first entry */
  consume: CostList;
  /** divisor of the investment: count / once requests, above 0 */
  once: number;
  /** big technology and summed level needed; absent = open */
  unlock?: readonly { id: number; value: number }[];
}

/** Rules of the guild boss. */
export interface GuildBossSettings {
  /** free fights a day */
  count: number;
  /** fights to buy a day */
  maxbuycount: number;
  /** price of the 1st, 2nd, ... purchase */
  buycountconsume: CostList;
  /** box paid by a sweep, first entry */
  sweepboxshow: RewardList;
  /** seconds after midnight of the daily reset */
  resetTime: number;
  /** rules (rich text) */
  rule_desc: string;
  /** seconds of a fight */
  fuben_time: number;
}

/** A guild boss. */
export interface GuildBossMonsterRow {
  /** boss of the day */
  id: number;
  /** monster (race 28) */
  monsterId: Ref<'CFG_Monster_Int'>;
  /** weakness, first entry */
  desc_obj: readonly { icon: string; desc: string }[];
  /** reward preview */
  rewardShow: RewardList;
}

/** A box that the guild boss leaves. */
export interface GuildBossBoxRow {
  /** box 1 to N in order */
  id: number;
  /** damage in one fight, counted from its start, rising */
  blood: number;
}

/** A step of the damage dealt to the guild boss. */
export interface GuildBossProgressRow {
  /** box 1 to N in order */
  id: number;
  /** damage of the whole guild, rising */
  damage: number;
  /** rewards */
  awards: RewardList;
}

/** A gift that a guild bargains for. */
export interface GuildGiftBagRow {
  /** row number in order */
  id: number;
  /** first and last server day, no gaps */
  range: readonly number[];
  /** content of the bargain gift */
  awards: RewardList;
}

/** A cut in the price of that gift. */
export interface GuildGiftBargainRow {
  /** cut 1 to N; N = cuts possible */
  id: number;
  /** price left after the cut, server rule */
  lastNum: number;
}
