import { gameProto, type PushesOf } from '#proto';
import { Int64Utils, type Int64Value } from '../../../utils/Int64Utils';
import type { Brief } from '../../commonComp/heroes/HeadItem';

type Pushes = PushesOf<11>;
type Settings = NonNullable<Pushes['s_update_guild_setting_7']['info']>;
type MemberRecord = Pushes['s_guild_member_list_10']['info'][number];

export enum GuildPositionDef {
  MEMBER = 1,
  GROUP_LEADER,
  SUPERVISOR,
  VICE_LEADER,
  LEADER,
}
export const { GuildAuthDef } = gameProto;

/** What officers decide, as the guild and the list of guilds keep it. */
interface GuildRules {
  recruit: string;
  guildFlagIcon: number;
  guildFlagColor: number;
  /** 1: whoever fits comes in at once. 2: an officer answers. */
  guildEnterType: number;
  /** 0: none. */
  guildLvLimit: number;
}
const rulesOf = ({ recruit, flag_icon, flag_color, enter_type, lv_limit }: Settings): GuildRules => ({
  recruit,
  guildFlagIcon: flag_icon,
  guildFlagColor: flag_color,
  guildEnterType: enter_type,
  guildLvLimit: lv_limit,
});

/** A guild that the player may join. */
export interface GuildApplyVo extends GuildRules {
  readonly guildId: number;
  readonly guildName: string;
  readonly guildLv: number;
  readonly guildMember: number;
  readonly leaderName: string;
  /** Server seconds, as all times here. */
  readonly guildCreateTime: number;
  /** He waits for an answer. */
  applied: boolean;
}
export interface GuildMemberVo {
  readonly playerId: number;
  readonly info: Brief | null;
  readonly contrib: number;
  /** 0 while he is there, else when he left. */
  readonly online: number;
  readonly sceneId: number;
  position: number;
}
export interface GuildApplicantVo {
  readonly playerId: number;
  readonly info: Brief;
}
export interface GuildBossInfoVo {
  /** Row of today's boss. */
  readonly bossIdx: number;
  /** The highest box of the guild that he has taken. */
  readonly awardIndex: number;
  /** Fights bought and used today. */
  readonly buycount: number;
  readonly count: number;
  /** Of today: all of the guild's, and his best fight. */
  guildDamage: number;
  readonly maxDamage: number;
}
export interface GuildBossFubenVo {
  readonly bossIdx: number;
  readonly fbCreateTime: number;
  damage: number;
  /** Boxes reached in this fight. */
  boxNum: number;
}
export interface GuildBargainVo {
  readonly playerId: number;
  readonly playerName: string;
  readonly money: number;
  readonly time: number;
}
export interface GuildTechVo {
  /** 0: not learnt. */
  readonly lv: number;
  /** Toward the next one. */
  readonly progress: number;
  /** When the study that runs ends. */
  readonly time: number;
}

const numberOf = (value: Int64Value): number => Number(Int64Utils.longToString(value));

const memberOf = ({ info, contrib, online, scene_id, pos }: MemberRecord): GuildMemberVo => ({
  playerId: info?.aid ?? 0,
  info: info ?? null,
  contrib,
  online,
  sceneId: scene_id,
  position: pos,
});

/** Who is there stands first, by position; then whoever left last. */
const byPresence = (a: GuildMemberVo, b: GuildMemberVo): number =>
  Number(a.online > 0) - Number(b.online > 0) || b.online - a.online || b.position - a.position;
const bySize = (a: GuildApplyVo, b: GuildApplyVo): number =>
  b.guildLv - a.guildLv || b.guildMember - a.guildMember || a.guildCreateTime - b.guildCreateTime;

/** All that the server tells of guilds: the player's own, and those that he may join. Full lists that are empty change nothing. */
export class GuildData {
  guildId = 0;
  guildName = '';
  leaderName = '';
  /** Toward the next level. */
  guildExp = 0;
  guildMember = 0;
  guildContrib = 0;
  guildLv = 0;
  guildMemo = '';
  guildFlagIcon = 0;
  guildFlagColor = 0;
  guildRecruit = '';
  guildEnterType = 0;
  guildLvLimit = 0;
  /** The next new name is free while it is 0. */
  freeChangeNameCnt = 0;

  applyList: readonly GuildApplyVo[] = [];
  /** The guilds that he has asked. */
  applyedIds: readonly number[] = [];
  memberList: readonly GuildMemberVo[] = [];
  memberApplyList: readonly GuildApplicantVo[] = [];

  bossInfo: GuildBossInfoVo | null = null;
  bossFubenInfo: GuildBossFubenVo | null = null;

  /** What the gift of the day still costs, and who has cut its price. */
  bargainLastMoney = 0;
  bargainInfoList: readonly GuildBargainVo[] = [];

  /** By the number of the big technology and of the small one, both less 1. */
  techInfoList: readonly (readonly GuildTechVo[] | undefined)[] = [];
  /** The levels of each big one together. Whoever asks for dots adds them up again and again. */
  techLevels: readonly number[] = [];

  resetData(): void {
    Object.assign(this, new GuildData());
  }

  initData(guild: Pushes['s_guild_basic_data_12']): void {
    this.guildId = guild.id;
    this.guildName = guild.name;
    this.leaderName = guild.leader;
    this.guildExp = guild.exp;
    this.guildMember = guild.member;
    this.guildContrib = guild.contrib;
    this.guildLv = guild.level;
    this.guildMemo = guild.memo;
    this.guildFlagIcon = guild.flag_icon;
    this.guildFlagColor = guild.flag_color;
    this.guildRecruit = guild.recruit;
    this.guildEnterType = guild.enter_type;
    this.guildLvLimit = guild.enter_limit;
    this.freeChangeNameCnt = guild.change_name_free_cnt;
    this.applyedIds = [];
  }
  updateGuildSetting({ info }: Pushes['s_update_guild_setting_7']): void {
    if (!info) return;
    const { recruit: guildRecruit, ...rules } = rulesOf(info);
    Object.assign(this, rules, { guildRecruit });
  }
  updateGuildMemo({ memo }: Pushes['s_update_guild_memo_9']): void {
    if (memo) this.guildMemo = memo;
  }

  // Guilds to join

  initApplyGuildList({ list }: Pushes['s_guild_list_1']): void {
    if (!list.length) return;
    const toVo = ({ enter_limit: lv_limit, ...guild }: (typeof list)[number]): GuildApplyVo => ({
      guildId: guild.id,
      guildName: guild.name,
      guildLv: guild.level,
      guildMember: guild.member,
      leaderName: guild.master_name,
      guildCreateTime: guild.create_time,
      applied: guild.applied,
      ...rulesOf({ ...guild, lv_limit }),
    });
    this.applyList = list.map(toVo).sort(bySize);
  }
  updateApplyStatus({ id }: Pushes['s_apply_join_success_13']): void {
    for (const guild of this.applyList) if (id.includes(guild.guildId)) guild.applied = true;
  }
  updateApplyGuildInfo({ id, info }: Pushes['s_update_guild_setting_7']): void {
    const guild = this.applyList.find(({ guildId }) => guildId === id);
    if (guild && info) Object.assign(guild, rulesOf(info));
  }

  // Members

  initMemberList({ info }: Pushes['s_guild_member_list_10']): void {
    if (info.length) this.memberList = info.map(memberOf).sort(byPresence);
  }
  /** Nothing as long as nobody has asked for the list. */
  updateMemberList({ aid, type, info }: Pushes['s_guild_member_change_6']): void {
    if (!aid || !this.memberList.length) return;
    const others = this.memberList.filter(({ playerId }) => playerId !== aid);
    if (type === 0) this.memberList = others;
    else if (info && others.length === this.memberList.length) this.memberList = [...others, memberOf(info)];
  }
  updateMemberGuildPos({ aid, pos }: Pushes['s_guild_member_pos_change_8']): void {
    const member = this.memberList.find(({ playerId }) => playerId === aid);
    if (member) member.position = pos;
  }
  updateMemberApplyList({ info }: Pushes['s_apply_join_guild_3']): void {
    this.memberApplyList = [...this.memberApplyList, ...info.map((one) => ({ playerId: one.aid, info: one }))];
  }
  deleteMemberApply(aid: number): void {
    const first = this.memberApplyList.find(({ playerId }) => playerId === aid);
    this.memberApplyList = this.memberApplyList.filter((one) => one !== first);
  }

  // The boss

  initBossInfo({ guildDamage, maxDamage, ...boss }: Pushes['s_guild_boss_init_15']): void {
    this.bossInfo = { ...boss, guildDamage: numberOf(guildDamage), maxDamage: numberOf(maxDamage) };
  }
  updateBossFubenStatus(fight: Pushes['s_guild_boss_fuben_status_16']): void {
    const { bossIdx, fb_create_tick: fbCreateTime, damage, box: boxNum } = fight;
    this.bossFubenInfo = { bossIdx, fbCreateTime, damage: numberOf(damage), boxNum };
  }
  updateBossFubenData({ damage, box }: Pushes['s_guild_boss_sync_progress_17']): void {
    if (this.bossFubenInfo) Object.assign(this.bossFubenInfo, { damage: numberOf(damage), boxNum: box });
  }
  updateBossTotalDamage({ guilddamage }: Pushes['s_guild_boss_notice_damage_19']): void {
    if (this.bossInfo) this.bossInfo.guildDamage = numberOf(guilddamage);
  }

  // The gift and the technologies

  updateGiftBargain({ lastMoney, isInit, list }: Pushes['s_guild_gift_data_22']): void {
    const cuts = list.map(({ aid, name, money, time }) => ({ playerId: aid, playerName: name, money, time }));
    this.bargainLastMoney = lastMoney;
    this.bargainInfoList = [...(isInit ? [] : this.bargainInfoList), ...cuts];
  }

  initGuildTechData({ info }: Pushes['s_guild_tech_init_data_20']): void {
    if (info.length) this.setTechs(info.map(({ item }) => (item.length ? [...item] : undefined)));
  }
  updateGuildTechData({ id, sub_id, lv, progress, time }: Pushes['s_guild_tech_update_21']): void {
    if (!this.techInfoList[id - 1]?.[sub_id - 1]) return;
    const change = (one: GuildTechVo, i: number): GuildTechVo => (i === sub_id - 1 ? { lv, progress, time } : one);
    this.setTechs(this.techInfoList.map((big, i) => (i === id - 1 ? big?.map(change) : big)));
  }
  private setTechs(techs: typeof this.techInfoList): void {
    this.techInfoList = techs;
    this.techLevels = techs.map((big) => (big ?? []).reduce((sum, { lv }) => sum + lv, 0));
  }
}
