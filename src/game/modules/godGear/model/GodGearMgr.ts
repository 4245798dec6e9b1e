/*
 * Answers what the god gear's parts and suit are worth and queues news about them. Stars come from
 * the player's records and the rest from config tables, worked out anew on each call, so only the
 * map from items to parts is kept. The number of awake parts decides which skills are active, and
 * their sorted stars decide the level. News wait in a list and open one at a time; a flag bars the
 * next until it is lifted and checkShowStateTips is called again.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SoulGodEquipBase, CFG_SoulGodSkill } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_SoulGodEquipItemsEx } from '../../../../config/newCfg/equipment/CFG_SoulGodEquipItemsEx';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { AttrEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import { joinMarkup, type Markup, markup } from '../../../../engine/parts/markup';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { GodGear23 } from '../../../net/protocol/GodGear23';
import { requestRecord } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { NumberUtils } from '../../../utils/NumberUtils';
import { StringUtils } from '../../../utils/StringUtils';

const { ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;

export enum GodGearState {
  NotActive = 0,
  Active = 1,
  MaxStar = 2,
}
export enum GodGearTipsState {
  /** A part was awakened. */
  ActiveGear = 0,
  UpStar = 1,
  /** With it, the next skill of the suit. */
  ActiveSkill = 2,
}
export enum GodGearItemType {
  Small = 0,
  Big = 1,
}

/** News of a part, shown one after the other. */
export interface GodGearNews {
  readonly oldLv: number;
  readonly currLv: number;
  readonly type: GodGearTipsState;
  readonly partId: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GOD_GEAR_STATE_TIPS]: { readonly data: GodGearNews };
  }
}

const FRAMES: Readonly<Record<GodGearItemType, string>> = {
  [GodGearItemType.Small]: 'box_lhsz_xiaopinzhikuang_',
  [GodGearItemType.Big]: 'box_lhsz_dapinzhikuang_',
};
/**
 * See getGodGearQuality for how stars become a quality.
 */
const STARS_PER_QUALITY = 3;
const BEST_QUALITY = 10;
const YELLOW = markup`#eed757`;
/** These say what a skill does, and add nothing that could be summed up. */
const WORDS: readonly number[] = [Attr.aLearnPassiveSkill, Attr.aSoulStealRate];

/** The god gear: twelve parts with stars, whose suit learns skills as more of them awaken. */
export class GodGearMgr {
  static readonly instance = new GodGearMgr();
  private _itemMap: Map<number, number> | null = null;
  private readonly _stateTipsDataList: GodGearNews[] = [];
  private _showingStateTips = false;

  // Parts

  private get parts(): readonly CFG_SoulGodEquipItemsEx[] {
    return CFG_SoulGodEquipItemsEx.getList();
  }
  getStarLv(part: number): number {
    // The record packs two numbers into one, and the first of them is the star. A part without a
    // record counts as 0.
    return NumberUtils.parseClassAndLevel(playerRow(ADT_SoulGodEquip, part)?.val ?? 0)[0];
  }
  getMaxStarLv(): number {
    return CFG_SoulGodEquipBase.getConstants().star_max;
  }
  getNextStarLv(part: number): number {
    return Math.min(this.getStarLv(part) + 1, this.getMaxStarLv());
  }
  isMaxLv(part: number): boolean {
    return this.getStarLv(part) >= this.getMaxStarLv();
  }
  getGodGearState(part: number): GodGearState {
    if (this.getStarLv(part) <= 0) return GodGearState.NotActive;
    return this.isMaxLv(part) ? GodGearState.MaxStar : GodGearState.Active;
  }
  getGodGearActiveCount(): number {
    return this.parts.filter(({ id }) => this.getStarLv(id) > 0).length;
  }
  getGodGearCfg(part: number): CFG_SoulGodEquipItemsEx | null {
    return CFG_SoulGodEquipItemsEx.getOrNull(part);
  }
  getGodGearAttr(part: number, star: number): AttrEntry[] {
    return CFG_SoulGodEquipItemsEx.getAttrByStarLv(part, star);
  }
  getGodGearIdByItemId(item: number): number | undefined {
    // Built at the first question and then kept, as it rests on config alone. Only the first item
    // of a part's cost counts, the same one that getItemIdByGodGearId gives.
    this._itemMap ??= new Map(this.parts.map(({ id, level_consumes }) => [level_consumes[0]?.id ?? 0, id]));
    return this._itemMap.get(item);
  }
  getItemIdByGodGearId(part: number): number {
    return this.getGodGearCfg(part)?.level_consumes[0]?.id ?? 0;
  }
  getGodGearQuality(star: number): number {
    // Stars 1 to 3 give quality 1, star 4 gives 2 and star 10 gives 4. No star still gives 1, and
    // from 28 stars on it stays at 10.
    return Math.min(BEST_QUALITY, Math.max(1, Math.ceil(star / STARS_PER_QUALITY)));
  }
  getGodGearBg(star: number, size = GodGearItemType.Small): string {
    return FRAMES[size] + StringUtils.getIdStr(this.getGodGearQuality(star));
  }

  /** It can be awakened, or gain a star. */
  isCanActiveOrUpStar(part: number): boolean {
    const row = this.getGodGearCfg(part);
    // The cost is looked at last: an unknown part, one with all its stars or a hidden feature says
    // no, however much the player owns.
    if (!row || this.isMaxLv(part) || ConditionStd.isHide(CFG_SoulGodEquipBase.getConstants().func_id)) return false;
    return canPay(row.level_consumes);
  }
  haveCanActiveOrUpStar(): boolean {
    return this.parts.some(({ id }) => this.isCanActiveOrUpStar(id));
  }
  upStar(part: number): unknown {
    const row = this.getGodGearCfg(part);
    // Only prepared here and handed to afford along with the cost. An unknown part gives null, and
    // no request is made.
    const raise = () =>
      requestRecord(() => GodGear23.sendUpStar(part), gameProto.enum_def.ActorDataType.ADT_SoulGodEquip, part);
    return row && afford(row.level_consumes, TIPS_TYPE.matrial, raise);
  }

  // The suit

  getSuitId(): number {
    // Part 1 speaks for all parts. Without its row the suit is 0.
    return this.getGodGearCfg(1)?.suit_id ?? 0;
  }
  getSuitNeedCount(skill: number): number {
    // The count is taken from the row of level 1, so it doesn't depend on how far the skill has
    // risen.
    return Number(CFG_SuitCfg.getSuitCfg(this.getSuitId(), 1, skill)?.cnt ?? 0);
  }
  getSuitCountList(): number[] {
    return CFG_SoulGodSkill.getList().map(({ id }) => this.getSuitNeedCount(id));
  }
  getSuitMaxCount(): number {
    // Takes the last count for the greatest, which holds as long as the skills are listed by
    // rising need.
    return this.getSuitCountList().at(-1) ?? 0;
  }
  isActiveSkill(skill: number): boolean {
    return this.getGodGearActiveCount() >= this.getSuitNeedCount(skill);
  }
  getActiveSkills(): number[] {
    return this.skillsWhere(true);
  }
  getNotAciveSkills(): number[] {
    return this.skillsWhere(false);
  }
  private skillsWhere(isActive: boolean): number[] {
    const active = this.getGodGearActiveCount();
    // The place in the list plus one stands for the skill's id, so the table must count its ids
    // from 1 without gaps. With needs of 3, 6 and 12 and 7 awake parts, true gives skills 1 and 2,
    // and false gives 3.
    return this.getSuitCountList().flatMap((need, i) => (need <= active === isActive ? [i + 1] : []));
  }
  /** That of the weakest part among the best that make it up. */
  getSkillLv(skill: number): number {
    // Sorts a fresh array, so the config list keeps its order.
    const stars = this.parts.map(({ id }) => this.getStarLv(id)).sort((a, b) => b - a);
    // With stars 10, 5, 4, 3, 2, 2, 1 and otherwise 0, a skill that needs three parts has level 4
    // and one that needs six has level 2. One that needs eight meets a sleeping part and gets 0.
    return stars[this.getSuitNeedCount(skill) - 1] ?? 0;
  }
  getSkillCfg(skill: number): CFG_SoulGodSkill | null {
    return CFG_SoulGodSkill.getOrNull(skill);
  }
  getLastSkillId(): number {
    return CFG_SoulGodSkill.getList().at(-1)?.id ?? 0;
  }
  getSkillIcon(skill: number): string {
    return `${Bundles.SKILL_ICON}skill_icon_${StringUtils.getIdStr(this.getSkillCfg(skill)?.icon ?? 0)}`;
  }
  getSkillDesc(skill: number, level: number): Markup {
    const suit = CFG_SuitCfg.getSuitDesc(this.getSuitId(), level, skill, YELLOW);
    return joinMarkup([this.getSkillCfg(skill)?.desc ?? '', suit], '');
  }

  /** All that parts and suit give together. */
  getAllAttri(): AttrEntry[] {
    const sums = new Map<number, number>();
    const ofSuit = CFG_SoulGodSkill.getList().flatMap(({ id }) => {
      const level = this.getSkillLv(id);
      // A skill at level 0 isn't learned yet and adds nothing. The level also picks the row of the
      // suit.
      return level > 0 ? (CFG_SuitCfg.getSuitCfg(this.getSuitId(), level, id)?.attr ?? []) : [];
    });
    const all = [
      ...this.parts.flatMap(({ id }) => this.getGodGearAttr(id, this.getStarLv(id))),
      ...ofSuit.filter(({ type }) => !WORDS.includes(type)),
    ];
    // Entries of one type become one sum: 100 and 50 give 150. A value that is missing or NaN
    // counts as 0, so it can't spoil the total. Types keep the order in which they first appear,
    // those of the parts in front.
    for (const { type, value } of all) sums.set(type, (sums.get(type) ?? 0) + (value || 0));
    return [...sums].map(([type, value]) => ({ type, value }));
  }

  // News

  addStateTipsData(news: GodGearNews): void {
    // Goes to the end of the list even if nothing is open, so that news keep their order; the
    // check then opens the oldest.
    this._stateTipsDataList.push(news);
    this.checkShowStateTips();
  }
  checkShowStateTips(): void {
    if (this._showingStateTips) return;
    const data = this._stateTipsDataList.shift();
    if (!data) return;
    // Set before the view is asked for. If the failure were reported at once, a later line would
    // overwrite the lifted flag and block all further news.
    this._showingStateTips = true;
    // News that can't be shown don't hold up the next ones.
    const onFailed = (): void => this.setShowingStateTips(false);
    App.ViewManager.show(ViewId.GOD_GEAR_STATE_TIPS, { data }, { onFailed });
  }
  setShowingStateTips(isShowing: boolean): void {
    // Lifts or sets the bar and opens nothing by itself. The next news come with the next call of
    // checkShowStateTips.
    this._showingStateTips = isShowing;
  }
  /** The player has left, and with his last news the next ones have begun to open. */
  clear(): void {
    this._stateTipsDataList.length = 0;
    // A flag left standing would keep the news of the next player from opening.
    this._showingStateTips = false;
  }
}
