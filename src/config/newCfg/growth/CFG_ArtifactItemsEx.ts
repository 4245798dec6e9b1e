import { gameProto } from '#proto';
import { App } from '../../../App';
import { Utils } from '../../../framework/utils/Utils';
import { neighbours, type PlayerRow } from '../../../neighbours';
import { CFG_ArtifactBase, CFG_ArtifactItems, CFG_ArtifactStar, CFG_LotterySys } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import type { AttrEntry, CostEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';
import { canPay } from '../canPay';
import { CFG_PropId_Const as Prop } from '../core/CFG_PropId_Const';
import { CFGFunction } from '../core/CFGFunction';
import { FuncId } from '../core/FuncId';
import { groupBy } from '../groupBy';
import { once } from '../once';
import { playerRow } from './playerRow';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;

/** What can be raised about an artifact. */
export enum ArtifactWay {
  Level = 0,
  Star = 1,
}

const FIRST_SUIT = 42;
const SUIT_SIZE = 3;
const LAST_STAR_ROW = 50;
/** What a preview of the best shows. */
const [BEST_LEVEL, BEST_STAR] = [100, 50];
const SLOTS = [0, 1, 2] as const;
const ARTIFACT_DRAW = 3;

// The server packs level and star into one number.
const levelOf = (own: PlayerRow | null): number => (own?.val ?? 0) & 0xffff;
const starOf = (own: PlayerRow | null): number => (own ? own.val >> 16 : 1);
const isOpen = (): boolean => CFGFunction.isOpen(FuncId.Artifact);

/** Artifacts: what they cost, what they give, and whether anything can be done about them. */
export class CFG_ArtifactItemsEx extends CFG_ArtifactItems {
  private static readonly qualities = once(() => {
    const shown = CFG_ArtifactItemsEx.getList().filter(({ isShow, quality }) => isShow !== 1 && quality >= 1);
    return [...groupBy(shown, ({ quality }) => quality)].sort(([a], [b]) => a - b).map(([, rows]) => rows);
  });
  private static readonly suits = once(() => {
    const suits: CFG_ArtifactItemsEx[][] = [];
    for (const row of CFG_ArtifactItemsEx.getList())
      if (row.suit_id) (suits[row.suit_id - FIRST_SUIT] ??= []).push(row);
    return suits;
  });

  // One artifact

  /** From level L to the next it costs what the formula says of L. Only who owns it may pay a star with universal pieces. */
  canUpgrade(id: number, way: number, piece: number): boolean {
    const limits = CFG_ArtifactBase.getConstants();
    const own = playerRow(ADT_Artifact, id);
    if (way === ArtifactWay.Level)
      return !!own && levelOf(own) < limits.level_max && canPay(this.getConsumeTransform(levelOf(own)));
    if (own && starOf(own) >= limits.star_max) return false;
    const price = this.getConsumeStarTransform(own ? starOf(own) + 1 : 1, piece);
    const universal = { type: Prop.Item, id: limits.niubi_id[this.quality - 1] ?? 0, count: price[0]!.count };
    return canPay(price) || (!!own && canPay([universal]));
  }

  getCanUpgradeList(way: number): CFG_ArtifactItemsEx[] {
    return CFG_ArtifactItemsEx.getList().filter((row) => row.canUpgrade(row.id, way, row.piece));
  }

  getConsumeTransform(level: number | null, placeholder?: string): CostEntry[] {
    return evaluateCosts(this.level_consumes, { method: 'getConsumeTransform', level, placeholder });
  }
  getConsumeStarTransform(star: number, piece: number): CostEntry[] {
    const row = CFG_ArtifactStar.getOrThrow(Math.min(star || 1, LAST_STAR_ROW));
    return [{ type: piece, id: 0, count: row.consumes }];
  }

  getAttrTransformByLevel(level: number | null, placeholder?: string): AttrEntry[] {
    return evaluateAttrs(this.level_attr, { method: 'getAttrTransformByLevel', level, placeholder });
  }
  getAttrTransformByStar(star: number | null, placeholder?: string): AttrEntry[] {
    return evaluateAttrs(this.star_attr, {
      method: 'getAttrTransformByStar',
      level: star,
      placeholder,
      zeroAtZero: true,
    });
  }
  /** What it adds in a battle slot. */
  getAttrFightTransformByStar(star: number | null, placeholder?: string): AttrEntry[] {
    return evaluateAttrs(this.fight_attr, { method: 'getAttrFightTransformByStar', level: star, placeholder });
  }
  /** What it adds for every so many deeds. */
  getAttrTaskTransform(level: number | null, placeholder?: string): AttrEntry[] {
    return evaluateAttrs(this.task_attr1, { method: 'getAttrTaskTransform', level, placeholder });
  }

  // All that one gives, from its row and what the player has of it. Nothing for an artifact that doesn't exist

  static getAttrBaseTotal(id: number, own: PlayerRow | null): AttrEntry[] {
    const row = CFG_ArtifactItemsEx.getOrNull(id);
    if (!row) return [];
    const stacks = row.task_cnt && Math.floor((own?.lv ?? 0) / row.task_cnt);
    const [task] = row.getAttrTaskTransform(levelOf(own));
    const all = [
      ...row.getAttrTransformByLevel(levelOf(own)),
      ...row.getAttrTransformByStar(starOf(own)),
      ...(stacks && task ? [{ type: task.type, value: task.value * stacks }] : []),
    ];
    return [...groupBy(all, ({ type }) => type)].map(([type, attrs]) => ({
      type,
      value: attrs.reduce((sum, { value }) => sum + value, 0),
    }));
  }
  /** Of its star. `isMax`: at its best. */
  static getAttrBaseTotal1(id: number, own: PlayerRow | null, isMax = false): AttrEntry[] {
    return CFG_ArtifactItemsEx.getOrNull(id)?.getAttrTransformByStar(isMax ? BEST_STAR : starOf(own)) ?? [];
  }
  /** Of its level. */
  static getAttrBaseTotal2(id: number, own: PlayerRow | null, isMax = false): AttrEntry[] {
    return CFG_ArtifactItemsEx.getOrNull(id)?.getAttrTransformByLevel(isMax ? BEST_LEVEL : levelOf(own)) ?? [];
  }
  static getSpecialAttr(id: number, own: PlayerRow | null, isMax = false): AttrEntry | null {
    return CFG_ArtifactItemsEx.getOrNull(id)?.getAttrTaskTransform(isMax ? BEST_LEVEL : levelOf(own))[0] ?? null;
  }
  static getSpecialAttrTotal(id: number, own: PlayerRow | null): AttrEntry[] {
    return CFG_ArtifactItemsEx.getOrNull(id)?.getAttrFightTransformByStar(starOf(own)) ?? [];
  }
  /** How often the deeds can count. */
  static getTaskMax(id: number, level: number, placeholder = 'lv'): number {
    return Utils.calculateFormula(CFG_ArtifactItemsEx.getOrNull(id)?.task_max ?? '', placeholder, level);
  }

  // Finding them

  static getArtifactIcon(itemId: number): string | null {
    const row = CFG_ArtifactItemsEx.getArtifactCfgById(itemId);
    return row && `icon_sq_shenqi_${String(row.id).padStart(3, '0')}`;
  }
  static getArtifactCfg(piece: number): CFG_ArtifactItemsEx | null {
    return CFG_ArtifactItemsEx.getList().find((row) => row.piece === piece) ?? null;
  }
  static getArtifactCfgById(itemId: number): CFG_ArtifactItemsEx | null {
    return CFG_ArtifactItemsEx.getList().find((row) => row.itemId === itemId) ?? null;
  }
  /** Those that are shown, a list for each quality that there is. */
  static getListByQuality(): readonly (readonly CFG_ArtifactItemsEx[])[] {
    return CFG_ArtifactItemsEx.qualities();
  }
  /** The three members of each suit. */
  static getSuitList(): readonly (readonly CFG_ArtifactItemsEx[])[] {
    return CFG_ArtifactItemsEx.suits();
  }
  /** The stage that all three have reached, from 1; −1 for none. */
  static getSuitData(suit: number): number {
    const members = (CFG_ArtifactItemsEx.suits()[suit - FIRST_SUIT] ?? []).slice(0, SUIT_SIZE);
    const owned = members.map(({ id }) => playerRow(ADT_Artifact, id));
    if (!members.length || owned.includes(null)) return -1;
    const lowest = Math.min(...owned.map(starOf));
    return members[0]!.suit_star.findLastIndex((star) => lowest >= star) + 1 || -1;
  }

  // Red dots

  /** 0 both ways, 1 stars, 2 levels. */
  static checkRedPoint(mode: number): boolean {
    const ways = [[ArtifactWay.Level, ArtifactWay.Star], [ArtifactWay.Star], [ArtifactWay.Level]][mode] ?? [];
    return (
      isOpen() &&
      CFG_ArtifactItemsEx.getList().some((row) => ways.some((way) => row.canUpgrade(row.id, way, row.piece)))
    );
  }

  /** An open battle slot is empty, and there is an artifact for it. */
  static checkFightRedPoint(slot: number): boolean {
    const hero = App.acModel;
    if (!hero || !isOpen() || !ConditionStd.checkAllMet(CFG_ArtifactBase.getConstants().grid_unlock[slot]))
      return false;
    const placed = SLOTS.map((one) => hero.getPropValueAsNumber(Prop.ArtifactGrid1 + one));
    if (placed[slot]) return false;
    return (
      neighbours.ActorDataStrategyFactory.getDataList(ADT_Artifact)?.some(({ id }) => !placed.includes(id)) ?? false
    );
  }
  static checkFightTotalRedPoint(): boolean {
    return SLOTS.some(CFG_ArtifactItemsEx.checkFightRedPoint);
  }

  static checkArtifactDrawRedPoint(): boolean {
    return isOpen() && canPay(CFG_LotterySys.getOrNull(ARTIFACT_DRAW)?.conusmes[0] ?? []);
  }
}
