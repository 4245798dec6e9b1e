import type { gameProto, PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_GuildBossBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_GuildDonateCfg, CFG_GuildPosCfg } from '../../../../config/newCfg/guild/guild';
import { CFG_GuildBossProgressCfg } from '../../../../config/newCfg/guild/guildBoss';
import { CFG_GuildGiftBargainCfg } from '../../../../config/newCfg/guild/guildGift';
import { CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import { count } from '../../../../manager/redPoint/describe';
import { Store } from '../../../../manager/settings/Store';
import { Friend14 } from '../../../net/protocol/Friend14';
import { Guild11 } from '../../../net/protocol/Guild11';
import { type GuildApplyVo, GuildData, type GuildTechVo } from './GuildData';

type Pushes = PushesOf<11>;
type Unlock = CFG_GuildTechCfg['unlock'];

/** Milliseconds in which the lists hardly change. */
const FRESH = 10_000;
const DONATION_TIERS = [1, 2, 3] as const;
const TECH_TYPES = [1, 2, 3, 4, 5] as const;

const isMember = (): boolean => (App.acModel?.guildId ?? 0) > 0;

/** Whether the player's position gives him a right. */
export const hasRight = (right: gameProto.GuildAuthDef, position = App.acModel?.guildPos ?? 0): boolean =>
  position > 0 && !!CFG_GuildPosCfg.getGuildPositionAuth(position)?.includes(right);

/** How often the player has donated in a way today, from 1. Each has its byte. */
export const donationsOf = (tier: number): number => ((App.acModel?.guildDonateFlag ?? 0) >> (8 * (tier - 1))) & 255;

/** The player's guild, and those that he may join: what is known of them, and the rules that screens and dots share. */
export class GuildManager {
  static readonly instance = new GuildManager();
  /** The flag that is being made. It outlives the screens. */
  static selectIconIdx = 1;
  static selectColorIdx = 1;
  /** A fight that was just bought begins as soon as the server knows of it. */
  static buyAndEnterFight = false;

  readonly guildData = new GuildData();
  private lastFetchApplyGuildListTime = 0;

  resetData(): void {
    this.guildData.resetData();
    this.lastFetchApplyGuildListTime = 0;
  }

  /** Several screens ask for the guilds and the friends in them. Nothing is sent again so soon. */
  ensureApplyGuildListFetched(minGap = FRESH): void {
    if (Date.now() - this.lastFetchApplyGuildListTime < minGap) return;
    this.lastFetchApplyGuildListTime = Date.now();
    Guild11.sendGetGuildList();
    Friend14.sendRequestFriendList();
  }

  updateGuildSetting(push: Pushes['s_update_guild_setting_7']): void {
    const { guildData } = this;
    if (push.id === guildData.guildId) guildData.updateGuildSetting(push);
    else guildData.updateApplyGuildInfo(push);
  }

  /** He may answer them no more, or the server is about to name them all again. */
  forgetApplicants(): void {
    this.guildData.memberApplyList = [];
    App.EventManager.emitEvent(GameEvent.GUILD_MEMBER_APPLY_LIST_CHANGE);
  }

  // What others ask

  getGuildId = (): number => this.guildData.guildId;
  getGuildName = (): string => this.guildData.guildName;
  getGuildLv = (): number => this.guildData.guildLv;
  getApplyGuildById = (id: number): GuildApplyVo | null =>
    this.guildData.applyList.find(({ guildId }) => guildId === id) ?? null;

  /** How many hold a position besides one member. */
  getGuildPosCunt(position: number, except: number): number {
    return this.guildData.memberList.filter((one) => one.position === position && one.playerId !== except).length;
  }
  getTotalBargainMoney(): number {
    return this.guildData.bargainInfoList.reduce((sum, { money }) => sum + money, 0);
  }

  // Technologies

  getGuildTechData(big: number, small: number): GuildTechVo | null {
    return this.guildData.techInfoList[big - 1]?.[small - 1] ?? null;
  }
  getTechBigAllLv(big: number): number {
    return this.guildData.techLevels[big - 1] ?? 0;
  }

  private isUnlocked(unlock: Unlock): boolean {
    const rule = unlock?.[0];
    return !rule || this.getTechBigAllLv(rule.id) >= rule.value;
  }
  isTechOpen(big: number, small: number): boolean {
    const tech = isMember() ? this.getGuildTechData(big, small) : null;
    if (!tech) return false;
    if (tech.lv >= CFG_GuildTechCfg.getTechMaxLv(big, small)) return true;
    const next = CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(big, small, tech.lv + 1);
    return !!next && this.isUnlocked(next.unlock);
  }
  isBigTechOpen(big: number): boolean {
    if (!isMember() || !this.getGuildTechData(big, 1)) return false;
    const first = CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(big, 1, 1);
    return !!first && this.isUnlocked(first.unlock);
  }
  /** After a step of one, the next may have opened. Its mark stays until the player has seen it. */
  setBigTechNewState(big: number): void {
    if (big + 1 > CFG_GuildTechCfg.getTotalBigTechNum()) return;
    if (Store.getItemServer(Store.GUILD_TECH_NEW_HIDE_BEGIN + big)) return;
    Store.setItemServer(Store.GUILD_TECH_IS_NEW_BEGIN + big, Number(this.isBigTechOpen(big + 1)));
  }

  // Where something waits for the player

  getMemberApplyRed(): boolean {
    return isMember() && this.guildData.memberApplyList.length > 0;
  }
  /** Only what costs nothing calls him. */
  guildDonateRedByType(tier: number): boolean {
    const way = isMember() ? CFG_GuildDonateCfg.getGuildDonateInfoByType(tier) : null;
    return !!way && !way.consume?.length && way.times > donationsOf(tier);
  }
  getAllDonateRed(): boolean {
    return DONATION_TIERS.some((tier) => this.guildDonateRedByType(tier));
  }

  getGuildBossFightRed(): boolean {
    const boss = isMember() ? this.guildData.bossInfo : null;
    const rules = CFG_GuildBossBase.getOrign();
    return !!boss && !!rules && boss.count < rules.count + boss.buycount;
  }
  getSingleBoxRed(box: number): boolean {
    const boss = isMember() ? this.guildData.bossInfo : null;
    const step = CFG_GuildBossProgressCfg.getBossProgressCfgById(box);
    return !!boss && !!step && boss.guildDamage >= step.damage && boss.awardIndex < box;
  }
  getAllBoxRed(): boolean {
    return (
      isMember() &&
      count(CFG_GuildBossProgressCfg.getBossProgressList().length).some((i) => this.getSingleBoxRed(i + 1))
    );
  }
  getGuildBossAllRed(): boolean {
    return this.getGuildBossFightRed() || this.getAllBoxRed();
  }

  getGuildBargainRed(): boolean {
    if (!isMember() || App.acModel?.guildBargainBuy === 1) return false;
    const { bargainLastMoney, bargainInfoList } = this.guildData;
    if (bargainLastMoney <= 0) return true;
    return !App.acModel?.guildBargainStatus && bargainInfoList.length < CFG_GuildGiftBargainCfg.getMaxBargainTimes();
  }

  getSmallTechRed(big: number, small: number): boolean {
    const tech = this.getGuildTechData(big, small);
    if (!tech || !this.isTechOpen(big, small) || tech.lv >= CFG_GuildTechCfg.getTechMaxLv(big, small)) return false;
    const next = CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(big, small, tech.lv + 1);
    return !!next && tech.progress < next.progress && canPay(next.consume);
  }
  getBigTechRed(big: number): boolean {
    return isMember() && CFG_GuildTechCfg.getTechAllSubIdByBigId(big).some((small) => this.getSmallTechRed(big, small));
  }
  getTechTypeRedPoint(type: number): boolean {
    return isMember() && bigTechsOf(type).some((big) => this.getBigTechRed(big));
  }
  /** The tab and the place in it of the first that has just opened. */
  getTechTypeWithByNew(): readonly [type: number, place: number] {
    return findTech((big) => Store.getItemServer(Store.GUILD_TECH_IS_NEW_BEGIN + big - 1) > 0) ?? [0, 0];
  }
  /** Where the player can put in points. */
  getTechTypeByTechRed(): readonly [type: number, place: number] {
    return findTech((big) => this.getBigTechRed(big)) ?? [1, 0];
  }
}

const bigTechsOf = (type: number): readonly number[] =>
  CFG_GuildTechCfg.getTechListByTechType(type).map((big) => big[1]![1]!.id);

function findTech(isWanted: (big: number) => boolean): readonly [type: number, place: number] | null {
  for (const type of TECH_TYPES) {
    const place = bigTechsOf(type).findIndex(isWanted);
    if (place >= 0) return [type, place];
  }
  return null;
}
